/*
 * Tests what a player sees through the requests: balance, bets, levels, prices, locked machines
 * and news. The usual pattern is that ClientBooks adds up the answers as a client would, and its
 * sum has to equal the balance on the server after each step. Where a test needs a player far
 * along, server.Change edits the stored state directly, and Restart shows what has been kept on
 * the disk. Many tests pass a cheat number or forced symbols to get a known spin, which works only
 * while the server is for developers.
 */
namespace Pelmora.Server.Tests;

using System.Text.Json.Nodes;
using Keltro;
using Keltro.Net.Client;
using Pelmora.Contract;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Players;
using SlotGame.Machine;

/// <summary>A player at the machines: balance, bets, levels, and series that outlive leaving and restarts.</summary>
public class PlayTests
{
    [Fact]
    public void ASeriesGoesOnAfterLeavingAndARestart()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        player.Enter(1001);
        player.Bet(1001, 2_000);
        ClientBooks books = new(player.Coins);
        // This scenario starts at least eight free spins. The bet of 2,000 is paid here, once for
        // the whole series.
        SpinData start = player.Spin(1001, cheat: 1).data!;
        books.Spin(start, 2_000);
        Assert.True(start.free_start && start.free_total >= 8);
        Assert.Equal(books.Coins, player.Coins);

        // Leaves and enters again before each free spin, and restarts whenever the number left can
        // be divided by three. Nothing may depend on the server's memory or on the client having
        // stayed.
        for (int left = start.free_remained; left > 0;)
        {
            if (left % 3 == 0)
                server.Restart();
            EnterData entered = player.Enter(1001).data!;
            Assert.Equal(left, entered.free_remained);
            Assert.Equal(2_000, entered.bet);
            // New books each time, as a client that comes back knows only the balance and what
            // Enter tells it of the series.
            books = new ClientBooks(player.Coins);
            books.Enter(entered);
            SpinData spin = player.Spin(1001).data!;
            books.Spin(spin, 0);
            // Whoever enters again sees the symbols of the last spin.
            Assert.Equal(spin.syms!, player.Enter(1001).data!.syms!);
            left = spin.free_remained;
        }
        Assert.Equal(books.Coins, player.Coins);
        // Once the last free spin is played, the series is gone and not merely empty.
        Assert.Equal(0, player.Enter(1001).data!.free_total);
    }

    /// <summary>Through the requests. Every machine of the game has its books compared in <see cref="OutcomeTests"/>.</summary>
    [Fact]
    public void TheClientsSumsAreTheServersOverManySpins()
    {
        using TestServer server = new([.. TestMachines.BySheetAlone]);
        foreach (MachineSheet sheet in server.Options.Machines)
        {
            TestPlayer player = server.LogIn();
            EnterData entered = player.Enter(sheet.Id).data!;
            // The bet that the server confirms is the price of the first spin.
            long price = player.Bet(sheet.Id, entered.bet).data!.bet;
            ClientBooks books = new(player.Coins);
            books.Enter(entered);
            for (int spin = 0; spin < 300; spin++)
            {
                GameSpinResponse reply = player.Spin(sheet.Id);
                SpinData record = reply.data!;
                books.Spin(record, price);
                books.Collect(reply);
                // The machine waits for the player to choose; the choice is answered like a spin
                // and has to be booked, too.
                if (record.free_choice > 0)
                    books.Choose(player.Ask<GameChoiceResponse>("choice", new() { ["slotid"] = sheet.Id, ["choice"] = 1 }).data!);
                Assert.Equal(books.Coins, player.Coins);
                // The price of the next spin. If anything is still to be played, say two respins,
                // the sum is above 0 and the spin is free; otherwise the full bet is due.
                price = record.free_remained + record.free_choice + record.respin + record.link_respin > 0 ? 0 : entered.bet;
            }
        }
    }

    [Fact]
    public void LevelsOpenBetsAndPayABonusOnce()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        GameBetResponse locked = player.Bet(1012, 40_000);
        // A bet above the player's level isn't taken, and the answer names the level that opens
        // it.
        Assert.Equal(4, locked.data!.unlock_level);
        Assert.NotEqual(40_000, locked.data.bet);

        player.Bet(1012, 10_000);
        ClientBooks books = new(player.Coins);
        List<int> levelUps = [];
        for (int spin = 1; spin <= 40; spin++)
        {
            GameSpinResponse reply = player.Spin(1012, cheat: 6);
            Keltro.LevelData level = reply.level!;
            if (level.levelup_bonus > 0)
                levelUps.Add(spin);
            books.Spin(reply.data!, 10_000);
            books.Collect(reply);
            // Experience includes the start of the level and excludes its end, hence the minus one
            // in an inclusive range.
            Assert.InRange(level.xp, level.xp_base, level.next_xp - 1);
        }
        // Three rises from level 1 make level 4, the one that the bet of 40,000 asked for. Each
        // bonus shows in the answer of the spin that earned it and not again.
        Assert.Equal([6, 15, 25], levelUps);
        Assert.Equal(books.Coins, player.Coins);
        Assert.Equal(4, player.Ask<UserCoreResponse>("user_core").user!.level!.current);
        // An unlock level of 0 means that the bet was taken.
        Assert.Equal((40_000, 0), (player.Bet(1012, 40_000).data!.bet, player.Bet(1012, 40_000).data!.unlock_level));
    }

    /// <summary>Who has chosen none is offered what his balance bears.</summary>
    [Theory]
    [InlineData(0, 200_000, 200_000)]
    [InlineData(10_000, 10_000, 10_000)]
    [InlineData(1_000_000, 1_000_000, 200_000)]
    public void ANewMachineBeginsNoHigherThanThePlayerHasChosenElsewhere(long chosen, long there, long atNew)
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        // Level 30 with 50 million coins is offered 200,000. The cases: no choice keeps that
        // offer, a choice of 10,000 is carried over to the new machine, and a choice of a million
        // holds where it was made but not on the new one.
        server.Change(player, state => (state.Level, state.Coins) = (30, 50_000_000));
        // The client confirms what it is offered.
        player.Bet(1012, player.Enter(1012).data!.bet);
        if (chosen > 0)
            player.Bet(1012, chosen);
        // The choice has to come back from the disk.
        server.Restart();
        Assert.Equal(atNew, player.Enter(1001).data!.bet);
        Assert.Equal(there, player.Enter(1012).data!.bet);
    }

    [Fact]
    public void WhoeverBeganALevelWhenItTookLongerGetsAllThatIsDue()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        // More experience than level 3 now takes, in a level that began at 200,000. Until the next
        // spin the player stays at 3 and is shown a value within the level's range.
        server.Change(player, state => (state.Level, state.LevelBegan, state.Experience) = (3, 200_000, 490_000));
        LevelData level = player.Ask<UserCoreResponse>("user_core").user!.level!;
        Assert.Equal(3, level.current);
        Assert.InRange(level.xp, level.xp_base, level.next_xp - 1);

        player.Bet(1012, 1_000);
        level = player.Spin(1012, cheat: 6).level!;
        // One spin takes the player from 3 to 5, so the bonuses of both levels left behind are due
        // together.
        Assert.Equal((5, LevelTable.At(3).Bonus + LevelTable.At(4).Bonus), (level.current, level.levelup_bonus));
        // The spin adds its bet: 490,000 + 1,000.
        Assert.Equal(491_000, level.xp);
    }

    [Fact]
    public void APlayerFromBeforeTheUsualBetsLosesNothing()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        player.Enter(1012);
        // Builds a rich player at level 50 with a finished mission, 16 of 16. The file is then
        // rewritten as one from before the usual bets, and the restart has to carry it over
        // without loss.
        server.Change(player, state =>
        {
            (state.Level, state.LevelBegan, state.Experience, state.Coins) = (50, 3_000_000_000, 3_150_000_000, 200_000_000);
            state.Missions.SpinQuest.Mission = new() { Kind = "spins", Goal = 16, Count = 16, Stake = 200_000 };
        });
        player.Bet(1012, 1_000_000);
        string file = Path.Combine(server.Options.DataFolder, "players", $"{player.Id}.json");
        JsonObject old = JsonNode.Parse(File.ReadLines(file).Last())!.AsObject();
        // The missing mark is how an old state is known. The assertion makes sure that it was
        // there to be removed.
        Assert.True(old.Remove(nameof(Player.KnowsUsualBets)));
        old["Missions"]!["Clams"]!["Gold"]!["Stake"] = 200_000;
        TestServer.WriteAsOlderVersion(file, old);
        server.Restart();

        Assert.Equal((200_000_000, 1_000_000), (player.Coins, player.Enter(1012).data!.bet));
        // The reward goes by the stake stored in the old mission: at least 8 × 200,000 =
        // 1,600,000.
        Assert.InRange(player.Ask<CollectSpinQuestResponse>("spin_quest_claim").data!.reward_coin, 8 * 200_000, long.MaxValue);
        // The first spin ends level 50 and the second stays at 51, so the old experience doesn't
        // carry the player through several levels. The spin after the next restart shows that the
        // state isn't converted again.
        Assert.Equal([51, 51], [player.Spin(1012, cheat: 6).level!.current, player.Spin(1012, cheat: 6).level!.current]);
        server.Restart();
        Assert.Equal(51, player.Spin(1012, cheat: 6).level!.current);
    }

    /// <summary>Free spins belong to the spin that started them, and an offer to the one that opened its board.</summary>
    [Theory]
    [InlineData(1001, Scenario.FreeSpins)]
    [InlineData(1053, "red game")]
    [InlineData(1055, Sheet1055.Board)]
    public void TheProfileTellsOfAllThatASpinHasWonTogether(int machine, string scenario)
    {
        using TestServer server = new();
        // Switches off two other sources of coins, so that the balance changes by the bet and the
        // machine's wins.
        server.Restart(options => options with { Features = new() { Challenges = false, RandomBonus = false } });
        TestPlayer player = server.LogIn();
        // High enough to open the machines tested here.
        server.Change(player, state => Progress.Raise(state, 80));
        player.Enter(machine);
        long coins = player.Coins;
        SpinData spin = player.Spin(machine, MachineSheets.Find(machine)!.Scenarios.First(row => row.Name == scenario).Id).data!;
        // From here on it is the balance after the bet. With 100,000 coins, a bet of 1,000 and
        // 105,000 at the end, the win to be told is 6,000.
        coins -= spin.bet;
        if (machine == 1055)
            Assert.Equal(0, player.Ask<GameSpecialResponse>("special", new() { ["slotid"] = machine, ["act"] = Sheet1055.Take }).ret);
        // Plays until no free spin, respin or link respin is left, since the win is complete only
        // then.
        while (spin.free_remained + spin.respin + spin.link_respin > 0)
            spin = player.Spin(machine).data!;

        ProfileData profile = player.Ask<ProfileResponse>("profile").data!;
        Assert.InRange(player.Coins, coins + 1, long.MaxValue);
        // The player has won just once, so the largest win and the total are both the whole gain.
        Assert.Equal((player.Coins - coins, player.Coins - coins), (profile.max_win, profile.tot_win));
    }

    /// <summary>The popup has twelve places for each kind of bets, and leaves out what doesn't fit.</summary>
    [Fact]
    public void EveryBetIsThereToBeginWith()
    {
        using TestServer server = new();
        CheckBetData bets = server.LogIn().Ask<CheckBetResponse>("check_bet", new() { ["slotid"] = 1012 }).data!;
        Assert.Equal(BetTable.Amounts, bets.rookies!.Concat(bets.high_roller!));
        // The levels belong to the first list and the coins to the second, place by place, so
        // their lengths have to agree.
        Assert.Equal((bets.rookies!.Length, bets.high_roller!.Length), (bets.min_levels!.Length, bets.min_coin!.Length));
        Assert.InRange(Math.Max(bets.rookies.Length, bets.high_roller.Length), 1, 12);
    }

    [Fact]
    public void WhoeverCantPayTheBetIsRefusedAndGetsNothing()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        player.Bet(1012, 10_000);
        // Spins until the server refuses. The loop ends because these spins pay back less than
        // they cost.
        while (player.Spin(1012, cheat: 6) is { ret: 0 })
            continue;
        Assert.Equal("You don't have enough coins.", player.Spin(1012).error);
        player.Bet(1012, BetTable.Lowest);
        while (player.Spin(1012, cheat: 6) is { ret: 0 })
            continue;
        // Less than the lowest bet is left, and the balance never went below zero.
        Assert.InRange(player.Coins, 0, BetTable.Lowest - 1);
    }

    [Fact]
    public void FeaturesAreBoughtAtTheirPrice()
    {
        using TestServer server = new(TestMachines.Link);
        TestPlayer player = server.LogIn();
        player.Enter(5);
        BetData offer = player.Bet(5, 1_000).data!;
        // The prices are multiples of the bet: 40 and 30 times 1,000.
        Assert.Equal([("link", 40_000L), ("free spins", 30_000L)], offer.buy!.list!.Select(item => (item.feature!, item.coin)));

        long coins = player.Coins;
        GameSpinResponse buy(string feature) => player.Ask<GameSpinResponse>("spin", new() { ["slotid"] = 5, ["buy"] = feature });
        // Being on the list isn't enough: the free spins are refused here just as an unknown name
        // is, and neither costs anything.
        Assert.Equal("This isn't for sale right now.", buy("free spins").error);
        Assert.Equal("This isn't for sale right now.", buy("everything").error);
        Assert.Equal(coins, player.Coins);
        SpinData link = buy("link").data!;
        Assert.Equal(3, link.link_respin);
        Assert.Equal(coins - 40_000 + link.earn, player.Coins);
        // The link just bought still has its respins to play, so it can't be bought again.
        Assert.Equal("This isn't for sale right now.", buy("link").error);
    }

    [Fact]
    public void AMachineIsClosedUntilItsLevelUnlessAnotherWayHasLedThere()
    {
        const int Machine = 1075, Level = 51;
        const string Locked = "This machine opens at level 51.";
        using TestServer server = new();
        server.Restart(options => options with { IsForDevelopers = false });
        // Three ways to a locked machine: reaching its level, the host's option, and a notice
        // whose target is the machine. The notice file is read while the server runs, as no
        // restart follows its writing.
        string notices = Path.Combine(server.Options.DataFolder, Announcements.FileName);
        (string Way, Action<TestPlayer> Open)[] ways =
        [
            ("level", player => server.Change(player, state => Progress.Raise(state, Level))),
            ("host", _ => server.Restart(options => options with { OpenMachine = Machine })),
            ("notice", _ => File.WriteAllText(notices, $$"""{"notices":[{"id":100,"target1":1000,"target2":{{Machine}}}]}""")),
        ];
        foreach ((string way, Action<TestPlayer> open) in ways)
        {
            TestPlayer player = server.LogIn(way);
            long coins = player.Coins;
            // The way is part of both sides so that a failure names it. Entering, spinning and
            // betting are refused alike.
            Assert.Equal((way, Locked, Locked, Locked), (way, player.Enter(Machine).error, player.Spin(Machine).error, player.Bet(Machine, 1_000).error));
            Assert.Equal(coins, player.Coins);
            open(player);
            Assert.Equal((way, 0, 0), (way, player.Enter(Machine).ret, player.Spin(Machine).ret));

            // What was begun there can be finished.
            File.Delete(notices);
            // Takes the option and the notice away again. Having played there is enough to be let
            // in, and the next way starts from a closed machine.
            server.Restart(options => options with { OpenMachine = 0 });
            Assert.Equal((way, 0, 0), (way, player.Enter(Machine).ret, player.Spin(Machine).ret));
        }
    }

    [Fact]
    public void ScenariosAreForDevelopersOnly()
    {
        using TestServer server = new();
        server.Restart(options => options with { IsForDevelopers = false });
        TestPlayer player = server.LogIn();
        long coins = player.Coins;
        // Each key is tried with each of three requests, and the answer has to be code 18 before a
        // coin moves.
        foreach ((string key, object value) in new (string, object)[] { ("cheat", 1), ("syms", new[] { 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1 }) })
            foreach (string request in new[] { "spin", "choice", "special" })
                Assert.Equal((key, request, 18), (key, request, player.Ask<ClientResponse>(request, new() { ["slotid"] = 1012, ["choice"] = 0, ["act"] = "pick", [key] = value }).ret));
        Assert.Equal(coins, player.Coins);
        // A cheat of -1 and an empty list of symbols ask for nothing, so they pass as an ordinary
        // spin.
        Assert.Equal(0, player.Ask<ClientResponse>("spin", new() { ["slotid"] = 1012, ["cheat"] = -1, ["syms"] = Array.Empty<int>() }).ret);
    }

    [Fact]
    public void ForcedSymbolsAreShownAndPaid()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        // Fifteen symbols, row by row in fives. The middle row is 1, 1, 10, 1, 1, and the 10
        // counts along with the four others.
        int[] grid = [8, 7, 6, 8, 7, 1, 1, 10, 1, 1, 9, 6, 7, 5, 6];
        player.Bet(1012, 2_000);
        SpinData spin = player.Ask<GameSpinResponse>("spin", new() { ["slotid"] = 1012, ["syms"] = grid }).data!;
        Assert.Equal(grid, spin.syms!);
        SpinData.Pay pay = Assert.Single(spin.pays!);
        // The mask has bits 5 to 9 set, the places of the middle row. The pay is 1,000 × 2,000 /
        // 20 = 100,000.
        Assert.Equal((1, 0b000001111100000L, 1000 * 2_000 / 20), (pay.line, pay.pos, pay.pay));
    }

    [Fact]
    public void NewsComeOnceAndAClapPaysOnce()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        // The first poll sets the point from which news counts; what it returns isn't used.
        player.Ask<NotiResponse>("notis");
        List<Keltro.NotiData> news = [];
        for (int poll = 0; poll < 50; poll++)
        {
            server.Time += TimeSpan.FromSeconds(30);
            news.AddRange(player.Ask<NotiResponse>("notis").data!);
            // Asking again at the same moment brings nothing, as the news up to now has been told.
            Assert.Empty(player.Ask<NotiResponse>("notis").data!);
        }
        Assert.InRange(news.Count, 10, 80);
        // A clap names its news by the time, so no two may share one.
        Assert.Equal(news.Count, news.DistinctBy(item => item.ts).Count());

        long coins = player.Coins;
        ClapResponse clap() => player.Ask<ClapResponse>("clap", new() { ["uid"] = news[^1].uid, ["ts"] = news[^1].ts });
        Assert.Equal(Rivals.ClapBonus, clap().data!.bonus);
        Assert.Equal(0, clap().data!.bonus);
        // Times close before the latest news that were never told, and one from long ago. A clap
        // for them pays nothing, so a made-up time earns no coins.
        foreach (long untold in Enumerable.Range(1, 50).Select(ago => news[^1].ts - ago).Except(news.Select(told => told.ts)).Append(1))
            Assert.Equal(0, player.Ask<ClapResponse>("clap", new() { ["uid"] = 1, ["ts"] = untold }).data!.bonus);
        Assert.Equal(coins + Rivals.ClapBonus, player.Coins);

        server.Change(player, state => Progress.Raise(state, 30));
        ClapResponse later = player.Ask<ClapResponse>("clap", new() { ["uid"] = news[^2].uid, ["ts"] = news[^2].ts });
        // The bonus grows with the level by a percentage: a table value of 250 would make it two
        // and a half times as large. This news is the last but one, which hasn't been clapped for
        // yet.
        Assert.Equal(Rivals.ClapBonus * GrowthTable.At(30) / 100, later.data!.bonus);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(60)]
    [InlineData(200)]
    public void NewsTellOfWinsThatAreBigAtThePlayersBets(int level)
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        server.Change(player, state => state.Level = level);
        List<long> wins = [];
        // Polls once a minute until there are a hundred wins, enough for the smallest to say
        // something.
        while (wins.Count < 100)
        {
            server.Time += TimeSpan.FromSeconds(60);
            wins.AddRange(player.Ask<NotiResponse>("notis").data!.Select(told => told.win));
        }
        // Measured against the usual bet at the player's level, so that a win worth telling at
        // level 1 isn't passed off as news at level 200.
        Assert.True(wins.Min() >= 8 * BetTable.UsualAt(level), $"{wins.Min()} is no news at level {level}");
    }

    [Fact]
    public void SpecialMachinesOpenTheListAndTheFeaturedOneChangesDaily()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        // One text for each machine, the mark and then the id, such as "featured 1012".
        string[] Marks(string sort) => [.. player.Ask<SlotListResponse>("slot_list", new() { ["sort"] = sort }).data!.list!.Select(slot => $"{slot.mark} {slot.slotid}")];
        string[] today = Marks("default");
        Assert.Equal(MachineSheets.All.Count, today.Length);
        // The two special machines come first, in either order.
        Assert.Equal(["featured", "new"], today.Take(2).Select(mark => mark.Split(' ')[0]).Order());
        Assert.All(today.Skip(2).Concat(Marks("popular")), mark => Assert.StartsWith("normal", mark));
        server.Time += TimeSpan.FromDays(1);
        // Single also checks that just one machine is featured on each of the two days.
        Assert.NotEqual(today.Single(mark => mark.StartsWith("featured")), Marks("default").Single(mark => mark.StartsWith("featured")));
    }
}
