/*
 * Turns the state and a played round into what the client is sent. Enter completes the record for
 * a player who comes in, Amend corrects the record of a round in which a mini game was begun or
 * played, and Extras lists the values of card, bingo and game. Extras also runs without a round,
 * for BetExtras, and then describes the state alone. WriteCard and WriteRun fill in their parts of
 * the same writer.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1053;

partial class Outcomes1053
{
    public override EnterData Enter(MachineState state, Dice dice)
    {
        // Has to happen before the base record is made, so that it is built with the open game's
        // grid in the state.
        if (Own(state).OpenBingo is { } bingo)
            state.Cells = [.. bingo.Run.Cells];
        EnterData record = base.Enter(state, dice);

        // The client counts the open bingo by itself.
        record.free_coin -= Own(state).OpenBingo?.Total ?? 0;
        // The two lists run in parallel: FirstBomb + 2 stands at the same place as BombPays[2],
        // and the coins follow in the same way.
        record.direct_pays = new DirectPayData
        {
            syms = [.. Enumerable.Range(FirstBomb, BombPays.Length), .. Enumerable.Range(FirstCoin, CoinPays.Length)],
            pays = [.. BombPays, .. CoinPays],
        };
        (record.link_respin, record.link_respin_cnt) = PurpleCounts(state);
        return record;
    }

    /// <summary>
    /// The product is 0 until a record carries FinalEnd, so the bingo's total is shown only once,
    /// when its last game is over.
    /// </summary>
    public override long ShownWinOf(SpinData record, int feature) => FinalEnd.In(record.extras) * BingoWin.In(record.extras);

    protected override long[]? BetExtras(MachineState state) => Extras(state, null);

    protected override void Amend(Round round)
    {
        // Colours count from 1, so 0 means that the bingo has begun no mini game and the record
        // needs no change.
        if (round.Find<Bingo1053>() is not { } bingo || bingo.Run.Colour == 0)
            return;
        if (Own(round).OpenBingo is null)
        {
            // The client credits this sum in place of its parts, which statistics and missions have counted.
            round.Record.pays = [.. round.Pays, new() { ori = bingo.Total, pay = bingo.Total, mul = 1, feature = BingoTotalPay, jp = -1 }];
            round.Record.earn += bingo.Total;
            // The mini grid gives way to the reels on which the bingo was won.
            round.State.Cells = bingo.CellsBelow;
        }

        (round.Record.link_respin, round.Record.link_respin_cnt) = PurpleCounts(round.State);
        // The reels can change only when a bingo opens its first game or a game ends; other
        // respins go on with the same set.
        if (round.Kind != RoundKind.Respin || round.Find<Finished>() is not null)
            round.Record.next_reels = ReelsOf(round.State).Texts(false);
    }

    protected override long[] Extras(MachineState state, Round? round)
    {
        State1053 own = Own(state);
        Card1053 kept = own.Cards.Of(state);
        // After the last game the state no longer holds the bingo, but the round that ended it
        // does.
        Bingo1053? bingo = own.OpenBingo ?? round?.Find<Bingo1053>();

        // Free spins below the gauge's bet must not pass for mega or super ones.
        bool isOffGauge = state.IsInFreeSpins && BenefitGrade(state) == 0;
        // The steps are sent counting from 1, which leaves 0 free for free spins off the gauge:
        // GaugeStep 0 is sent as 1.
        ExtrasWriter extras = NewExtras()
            .Set(Step, isOffGauge ? 0 : own.GaugeStep + 1).Set(AverageBet, state.BetInForce).Set(WheelMultiples, WheelPays)
            .Set(WildMultiple, round?.Find<WildDraw>()?.Multiple ?? 1)
            .Set(RestoredIds, kept.ListIds()).Set(RestoredMultiples, kept.Multiples);
        WriteCard(extras, own, round);
        if (round?.Find<Refresh>() is { } refresh)
            extras.Set(RefreshCells, refresh.Dropped.Select(drop => (long)drop.Cell)).Set(RefreshIds, refresh.Dropped.Select(drop => (long)drop.Symbol));
        if (bingo is null)
            return extras;

        // The start is reported only by the spin that won the bingo, not by its respins and not
        // when there is no round.
        extras.Set(BingoStart, round is { Kind: not RoundKind.Respin }).Set(BingoWin, bingo.Total).Set(WheelResults, bingo.WheelPrizes).Set(WonJackpots, bingo.JackpotPrizes);
        MiniGameRun1053? finished = round?.Find<Finished>()?.Run;
        if (finished is not null)
            WriteRun(extras, finished).Set(GameWin, finished.Win).Set(own.OpenBingo is null ? FinalEnd : NextGame, true);
        if (own.OpenBingo is null)
            return extras;
        // A cell of two lines is played twice; after its first game this restores that win. For a
        // cell not yet played it is 0.
        if (round is null)
            extras.Set(GameWin, bingo.GameWins.GetValueOrDefault(bingo.GameCells[0]));

        // A finished game still needs its place when the next one has its colour; only purple frames are shown before a spin.
        if (finished?.Colour != bingo.Run.Colour || finished.Colour == Purple)
            WriteRun(extras, bingo.Run);
        return extras.Set(Game, bingo.Run.Colour);
    }

    /// <summary>In a spin's record, the cells of random symbols name what has dropped, and the neighbours of bombs what they gain.</summary>
    static void WriteCard(ExtrasWriter extras, State1053 state, Round? round)
    {
        // The card in play may already have been cleared and dealt anew by GoOn, so a spin's
        // record shows the card as the landing left it.
        Landing? landing = round?.Find<Landing>();
        Card1053 card = landing?.After ?? state.CardInPlay();
        long[] ids = card.ListIds(), multiples = [.. card.Multiples];
        // Cells whose games are over show their win in place of the ball. The cell now in play
        // keeps its ball, even if its first game has been won already.
        foreach ((int cell, long win) in state.OpenBingo?.GameWins ?? [])
            if (cell != state.OpenBingo!.GameCells[0])
                ids[cell] = win;
        if (landing is not null)
        {
            // ListIds gives every coin cell the id FirstBomb. On the opening card each such cell
            // holds exactly one bomb's pay, so its place in BombPays leads back to the symbol: a
            // cell with BombPays[3] becomes FirstBomb + 3.
            if (IsOpening(state))
                ids = [.. landing.Before.ListIds().Select((id, cell) => id == FirstBomb ? id + Array.IndexOf(BombPays, landing.Before.Multiples[cell]) : id)];
            foreach ((int cell, int symbol) in landing.Dropped)
                ids[cell] = symbol;
            // These cells carry the gain alone, not the new total that the card holds.
            foreach ((int cell, long multiple) in landing.Spread)
                multiples[cell] = multiple;
            extras.Set(DropCount, landing.Dropped.Count).Set(DropCells, landing.Dropped.Select(drop => (long)drop.Cell));
        }

        extras.Set(CardIds, ids).Set(CardMultiples, multiples).Set(CardGames, card.Balls.Select(ball => ball >= FirstGame ? ball : 0L));
    }

    /// <summary>
    /// Held coins are marked with -1, held blue symbols with their own id, and a cell that is free
    /// to spin with 0.
    /// </summary>
    static ExtrasWriter WriteRun(ExtrasWriter extras, MiniGameRun1053 run) => run.Colour switch
    {
        Red => extras.Set(RedMultiples, run.Multiples).Set(RedCoins, run.Coins).Set(RedTotal, RedSpins).Set(RedPlayed, run.Played).Set(RedRemain, RedSpins - run.Played),
        Purple => extras.Set(PurpleHeld, run.Cells.Select(id => id >= FirstCoin ? -1L : 0)).Set(PurpleMultiples, run.Multiples),
        Blue => extras.Set(BlueHeld, run.Cells.Select(id => id >= FirstHigh ? id : 0L)),
        _ => extras.Set(GreenPlayed, run.Played).Set(GreenWin, run.Win),
    };

    /// <summary>
    /// Both counts are 0 unless a purple game is open, which also clears them in the record after
    /// such a game.
    /// </summary>
    static (int Left, int Played) PurpleCounts(MachineState state) => Own(state).OpenBingo?.Run is { Colour: Purple } run ? (run.Left, run.Played) : (0, 0);
}
