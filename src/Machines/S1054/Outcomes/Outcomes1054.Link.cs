/*
 * Starts, draws and pays the link. PlayReels begins it with the board whose frames won it, either
 * in the same spin or through BeginWaitingLink once the free spins have run out. The coins then
 * lie in the state's LinkCells, from which PayLink reads the final pay.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1054;

/// <summary>The link of the frames' coins, at once or behind free spins.</summary>
partial class Outcomes1054
{
    const int FirstCoin = Sheet1054.Coin;
    const double LandingChance = 0.062;

    static readonly (int Symbol, int Weight)[] coins =
    [
        (FirstCoin, 3600), (FirstCoin + 1, 3000), (FirstCoin + 2, 1400), (FirstCoin + 3, 900), (FirstCoin + 4, 550), (FirstCoin + 5, 260), (FirstCoin + 6, 80), (FirstCoin + 7, 20),
        (JackpotCoin + 2, 130), (JackpotCoin + 1, 45), (JackpotCoin, 8),
    ];

    /// <summary>
    /// Answers only for the last respin, when none is left but some were counted. Jackpot coins are
    /// left out of the sum.
    /// </summary>
    public override long ShownWinOf(SpinData record, int feature) => record is { link_respin: 0, link_respin_cnt: > 0 }
        ? record.syms!.Where(id => id is >= FirstCoin and < JackpotCoin).Sum(id => CoinValues.In(record.extras, id - FirstCoin)) * Multiple.In(record.extras)
        : 0;

    protected override int[] DrawLink(Round round)
    {
        bool isFull = round.Wants(Scenario.FullLink);
        return [.. Enumerable.Range(0, Cells).Select(_ => isFull || round.Dice.Hits(LandingChance) ? round.Dice.Pick(coins) : round.Dice.Between(1, LastOrdinary))];
    }

    /// <summary>The client knows one amount for each grade, and takes the last pay's grade for that of the link.</summary>
    protected override void PayLink(Round round)
    {
        MachineState state = round.State;
        SymbolSheet[] held = [.. state.LinkCells.Select(id => Sheet.FindSymbol(id)!).Where(symbol => symbol.Is(SymbolKinds.Link))];
        // Worth is in hundredths of the bet, so coins of 50 and 150 at a bet of 1000 pay 200 *
        // 1000 / 100 = 2000. Dividing after the sum rounds only once.
        if (held.Sum(coin => coin.Worth) * state.BetInForce / 100 is > 0 and long sum)
            round.PayFeature(CoinFeature, sum * state.FreeMultiplier);
        foreach (IGrouping<int, SymbolSheet> grade in held.Where(coin => coin.Jackpot >= 0).GroupBy(coin => coin.Jackpot))
            PayJackpots(round, grade.Key, grade.Count());
        if (held.Length < Cells)
            return;
        round.Mark(Scenario.FullLink);
        PayJackpots(round, 0, 1);
    }

    protected override void Amend(Round round) => LinkStrips.Announce(round.Record, LinkSet, ReelsOf(round.State), round.State.IsInFreeSpins);

    /// <summary>The free spins are over and credited before the link that has waited for them.</summary>
    protected override void Settle(Round round, bool wasFree)
    {
        // Takes the respins out of the state while the base class settles, and adds them back to
        // whatever it leaves. Without the mark this is zero and changes nothing.
        int waiting = round.HasMark(WaitingLink) ? round.State.LinkLeft : 0;
        round.State.LinkLeft -= waiting;
        base.Settle(round, wasFree);
        round.State.LinkLeft += waiting;
    }

    void PayJackpots(Round round, int grade, int count)
    {
        // Taken once for a grade and paid for each of its coins, so two Mini coins win the same
        // prize.
        long prize = TakeJackpot(round, grade) * round.State.FreeMultiplier;
        for (int i = 0; i < count; i++)
            round.PayFeature(JackpotFeature, prize, jackpot: grade);
    }

    void BeginLink(Round round, State1054.FrameBoard board)
    {
        // The round's grid is lent to the link and put back at the end. Symbols above LastOrdinary
        // give way to ordinary ones chosen by cell, such as 1 + 12 % 9 = 4 in cell 12, so that
        // only coins from the frames can count as held.
        int[] paid = round.Cells;
        round.Cells = Over([.. paid.Select((id, cell) => id <= LastOrdinary ? id : 1 + cell % LastOrdinary)], board, id => id != Wild);
        BeginLink(round);
        round.State.LinkCells = round.Cells;
        round.Cells = paid;
    }

    void BeginWaitingLink(Round round)
    {
        round.Mark(WaitingLink);
        Own(round).LinkWaits = false;
        BeginLink(round, Own(round).Boards.Of(round.State));
    }
}
