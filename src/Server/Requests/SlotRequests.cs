/*
 * Answers what a client asks while its player is at a machine. Entering, betting and playing start
 * with Find, which refuses unknown or locked machines and hands out the player's state with its
 * time set anew. A playing request then has Begin make a round, lets the machine play it, and
 * passes it to Book, which alters the balance. Missions count the booked play before the reply is
 * put together, so that the reply shows the new progress.
 */
namespace Pelmora.Server.Requests;

using Keltro;
using Keltro.Net.Client;
using Pelmora.Contract;
using Pelmora.Server.Data;
using Pelmora.Server.Features;
using Pelmora.Server.Features.Missions;
using Pelmora.Server.Features.Seas;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Machines;
using Pelmora.Server.Players;
using SlotGame.Machine;

/// <summary>Playing a machine.</summary>
static class SlotRequests
{
    public static GameEnterResponse Enter(Call call)
    {
        (SheetMachine machine, MachineState state) = Find(call);
        SettleForgotten(call, machine, state);
        // Taking the machine out first keeps it from being listed twice: after 5, 7, 9, entering 9
        // gives 9, 5, 7.
        call.Player.RecentMachines.Remove(machine.Sheet.Id);
        call.Player.RecentMachines.Insert(0, machine.Sheet.Id);
        return new GameEnterResponse
        {
            slotid = machine.Sheet.Id.ToString(),
            data = machine.Enter(state, call.Server.Dice),
            challenge = SlotMissions.Challenge(call),
            daily_quest = SlotMissions.Daily(call),
            spin_quest = SlotMissions.SpinQuest(call),
            quest_clam = SlotMissions.QuestClam(call),
            tidor_blitz_mission = SlotMissions.PointEvent(call, machine.Sheet.Id),
        };
    }

    /// <summary>
    /// Changes the bet. A bet above the player's level, or in the middle of a series, leaves it as it is, and the reply says so.
    /// </summary>
    public static GameBetResponse Bet(Call call)
    {
        (SheetMachine machine, MachineState state) = Find(call);
        long bet = call.Body.Long("bet");
        int index = BetTable.IndexOf(bet);
        if (index < 0)
            throw Refusal.UnknownBet;
        int neededLevel = BetTable.Levels[index];
        bool isLocked = neededLevel > call.Player.Level;
        if (!isLocked && !state.IsInSeries && bet != state.Bet)
        {
            state.Bet = bet;
            call.Player.ChosenBet = bet;
        }
        // Made after any change, the offer goes by the bet in force. Only a locked bet brings a
        // level with it; one turned down because of a running series comes back with 0.
        BetData offer = machine.Offer(state);
        offer.unlock_level = isLocked ? neededLevel : 0;
        return new GameBetResponse { slotid = machine.Sheet.Id.ToString(), data = offer };
    }

    public static GameSpinResponse Spin(Call call)
    {
        (SheetMachine machine, MachineState state) = Find(call);
        Player player = call.Player;
        // Forgotten wins reach the balance first, so they can help to pay for this spin.
        SettleForgotten(call, machine, state);
        if (state.WaitsForPlayer)
            throw Refusal.MustChoose;
        string feature = call.Body.Text("buy", "");
        // Noted before the round is played, since playing may begin or end a series.
        bool isPaid = !state.IsInSeries;
        // At a bet of 100 a plain spin costs 100 and one within a series nothing. A bought feature
        // costs what PriceOf says, which refuses to sell during a series.
        long price = feature != "" ? PriceOf(machine, state, feature) : isPaid ? state.Bet : 0;
        if (price > player.Coins)
            throw Refusal.NotEnoughCoins;

        Round round = Begin(call, machine, state, feature);
        machine.Play(round);

        // Price and bet go in separately: a bought feature takes its own price from the balance,
        // but the play and the level count only the bet.
        Play play = Book(call, machine, round, price, isPaid ? state.Bet : 0);
        player.Spins++;
        long levelBefore = player.Level;
        LevelData level = Progress.Count(player, isPaid ? state.Bet : 0, call.Server.Machines, call.Now);
        if (player.Level > levelBefore)
            SeaGifts.TellLevelUp(call, level, levelBefore);
        SlotMissions.Count(play);
        // Read this late so that it includes whatever booking, progress and missions have done to
        // the balance.
        round.Record.coin = player.Coins;
        return new GameSpinResponse
        {
            slotid = machine.Sheet.Id.ToString(),
            data = round.Record,
            level = level,
            challenge = SlotMissions.Challenge(call),
            daily_quest = SlotMissions.Daily(call),
            spin_quest = SlotMissions.SpinQuest(call),
            quest_clam = SlotMissions.QuestClam(call),
            tidor_blitz_mission = SlotMissions.PointEvent(call, machine.Sheet.Id),
            noti = SlotMissions.News(call, state),
            random_bonus = SeaGifts.Draw(play),
            piggy_bank = PiggyBank.Fill(play),
        };
    }

    /// <summary>
    /// Passes no price and no bet, so Book only adds the credit. Unlike Spin, it counts neither a
    /// spin nor progress toward a level.
    /// </summary>
    public static GameChoiceResponse Choose(Call call)
    {
        (SheetMachine machine, MachineState state) = Find(call);
        Round round = Begin(call, machine, state);
        ChoiceData choice = machine.Choose(round, call.Body.Int("choice"));
        SlotMissions.Count(Book(call, machine, round));
        choice.slotid = machine.Sheet.Id.ToString();
        choice.coin = call.Player.Coins;
        return new GameChoiceResponse
        {
            slotid = choice.slotid,
            data = choice,
            daily_quest = SlotMissions.Daily(call),
            tidor_blitz_mission = SlotMissions.PointEvent(call, machine.Sheet.Id),
        };
    }

    public static GameSpecialResponse Act(Call call)
    {
        (SheetMachine machine, MachineState state) = Find(call);
        Round round = Begin(call, machine, state);
        SpecialData outcome = machine.Act(round, call.Body.Text("act"), call.Body.Ints("extras"));
        SlotMissions.Count(Book(call, machine, round));
        outcome.coin = call.Player.Coins;
        return new GameSpecialResponse
        {
            slotid = machine.Sheet.Id.ToString(),
            data = outcome,
            daily_quest = SlotMissions.Daily(call),
            tidor_blitz_mission = SlotMissions.PointEvent(call, machine.Sheet.Id),
        };
    }

    /// <summary>The client has celebrated a win; the records take the place of those that came with the spin.</summary>
    public static WinEventResponse Celebrate(Call call)
    {
        // This request alone names the machine by a text.
        int machine = int.TryParse(call.Body.Text("slotid", ""), out int id) ? id : 0;
        SlotMissions.CountCelebration(call, machine, call.Body.Text("win_type", ""));
        return new WinEventResponse { daily_quest = SlotMissions.Daily(call), tidor_blitz_mission = SlotMissions.PointEvent(call, machine) };
    }

    /// <summary>Bets to begin with: some for everybody, some for those with much to lose.</summary>
    public static CheckBetResponse SuggestBets(Call call)
    {
        long[] bets = BetTable.Amounts;
        // The popup has room for twelve of each kind.
        const int high = 12;
        // Amounts and Levels share their order and are cut at the same index: 0 to 11 for rookies,
        // the rest for high rollers, who need twenty times the bet, so 20,000 coins for 1,000.
        // Levels[12] belongs to the first high bet, so the table must have at least thirteen
        // entries.
        return new CheckBetResponse
        {
            data = new CheckBetData
            {
                rookies = bets[..high],
                min_levels = [.. BetTable.Levels[..high].Select(level => (long)level)],
                high_roller = bets[high..],
                min_coin = [.. bets[high..].Select(bet => bet * 20)],
                high_unlock_level = BetTable.Levels[high],
            },
        };
    }

    public static ClientResponse Leave(Call call) => new();

    public static GameResponse Clear(Call call) => new();

    static (SheetMachine, MachineState) Find(Call call)
    {
        SheetMachine machine = call.Server.Machines.Find(call.Body.Int("slotid")) ?? throw Refusal.UnknownSlot;
        // Asked before Open, because IsOpen lets in whoever already has the machine, and opening
        // first could make that true of a locked one.
        if (!IsOpen(call, machine.Sheet))
            throw Refusal.LockedSlot(machine.Sheet.UnlockLevel);
        MachineState state = call.Player.Machines.Open(machine);
        state.Now = call.Server.NowInMilliseconds;
        // A bet that the table doesn't list is replaced. The player's ChosenBet is the ceiling; 0
        // means that he has chosen none, and long.MaxValue then sets no limit.
        if (BetTable.IndexOf(state.Bet) < 0)
            state.Bet = FirstBetOf(call.Player);
        return (machine, state);
    }

    /// <summary>At a machine that is new to him nobody plays higher than he has chosen elsewhere.</summary>
    static long FirstBetOf(Player player) =>
        BetTable.ComfortableFor(player.Coins, player.Level, player.ChosenBet > 0 ? player.ChosenBet : long.MaxValue);

    /// <summary>Whoever has played a machine may go on, whichever way has led there.</summary>
    static bool IsOpen(Call call, MachineSheet machine) =>
        machine.UnlockLevel <= call.Player.Level || call.Player.Machines.Has(machine.Id)
        || call.Server.Options.IsForDevelopers || call.Server.Options.OpenMachine == machine.Id || Notices.LeadTo(call.Server, machine.Id);

    static long PriceOf(SheetMachine machine, MachineState state, string feature)
    {
        BuySheet? buy = Array.Find(machine.Sheet.Buys, buy => buy.Feature == feature);
        // LowestBet is an index in the bet table, not an amount: with 4, the bets at 0 to 3 can't
        // buy.
        if (buy is null || state.IsInSeries || BetTable.IndexOf(state.Bet) < buy.LowestBet)
            throw Refusal.NotForSale;
        return SheetMachine.PriceOf(buy, state.Bet);
    }

    /// <summary>Takes the price, pays what has been won, and remembers the win.</summary>
    static Play Book(Call call, SheetMachine machine, Round round, long price = 0, long bet = 0)
    {
        Player player = call.Player;
        Play play = new(call, machine, round, bet);
        // Has to come before Paid is read below, so that HighestWin takes this play into account.
        player.Missions.Winnings.Add(play);
        // With a price of 100 and a credit of 250 the balance grows by 150, but TotalWin by the
        // full 250.
        player.Coins += round.Credit - price;
        player.TotalWin += round.Credit;
        player.HighestWin = Math.Max(player.HighestWin, player.Missions.Winnings.Paid);
        return play;
    }

    /// <summary>
    /// Goes past Book: the coins count toward the balance and TotalWin, but this adds nothing to
    /// Winnings or HighestWin.
    /// </summary>
    static void SettleForgotten(Call call, SheetMachine machine, MachineState state)
    {
        long won = machine.SettleForgotten(state, call.Server.Dice);
        call.Player.Coins += won;
        call.Player.TotalWin += won;
    }

    /// <summary>With what a developer wants to see, the player has bought, or a newcomer's first spin shows.</summary>
    static Round Begin(Call call, SheetMachine machine, MachineState state, string feature = "")
    {
        // Scenario 0 can be asked for, so -1 stands for none.
        int scenario = call.Body.Int("cheat", -1);
        int[] forced = call.Body.Ints("syms");
        if ((scenario >= 0 || forced.Length > 0) && !call.Server.Options.IsForDevelopers)
            throw Refusal.NoTools;
        // A bought feature outranks the scenario, and an unknown scenario wants nothing. Symbols
        // that were sent along outrank the welcome spin, which appears only when nothing else is
        // wanted.
        string wanted = feature != "" ? feature : Array.Find(machine.Sheet.Scenarios, row => row.Id == scenario)?.Name ?? "";
        return new Round(state, call.Server.Dice)
        {
            Wanted = wanted,
            Forced = forced.Length > 0 ? forced : wanted == "" && Welcome.IsAtFirstSpin(call.Player, machine.Sheet.Id) ? Welcome.FirstSpin : null,
        };
    }
}
