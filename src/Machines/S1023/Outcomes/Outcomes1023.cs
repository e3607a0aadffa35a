namespace Pelmora.Server.Machines;

using Pelmora.Contract;

/// <summary>Big symbols, the link around a big coin, and a grand that only a spin's own grid wins: the client plays no respins before it.</summary>
public sealed class Outcomes1023(MachineSheet sheet) : CoinRecordMachine(sheet)
{
    /// <summary>The nine cells of the three middle reels.</summary>
    const long BigCells = 0b01110_01110_01110;
    const double FullGridChance = 1 / 40_000.0;

    /// <summary>The cells of the link around a big coin, whose own column is one cell.</summary>
    static readonly int[] cellsAroundBigCoin = [0, 1, 2, 3, 4, 5, 6, 8, 9, 10, 11, 13, 14];
    static readonly (double Worth, int Weight)[] bigValues = [(4, 45), (5, 40), (6, 35), (7, 30), (8, 25), (13, 10), (15, 8), (20, 5), (25, 3)];

    protected override int[] Draw(Round round)
    {
        if (DrawFullGrid(round, Sheet1023.FullGrid, FullGridChance) is { } full)
            return full;
        if (round.Kind != RoundKind.Free)
            return base.Draw(round);
        int big = round.Wants(Scenario.Link) ? Sheet1023.Coin : round.Wants(Scenario.FreeSpins) ? Sheet1023.Scatter : round.Dice.Pick(Sheet1023.BigSymbols);
        int[] cells;
        // Six small coins start nothing in free spins, so they aren't shown.
        do
            cells = Grid.With(Main.Draw(round.Dice), BigCells, big);
        while (big != Sheet1023.Coin && StartsLink(cells));
        return cells;
    }

    protected override long CoinCellsOf(Round round) =>
        round.Kind == RoundKind.Free ? base.CoinCellsOf(round) & (~BigCells | 1L << Sheet1023.BigCoinCell) : base.CoinCellsOf(round);

    protected override void StartLink(Round round)
    {
        if (Count(round.Cells, SymbolKinds.Link) < round.Cells.Length)
        {
            base.StartLink(round);
            return;
        }
        LinkPlan standing = new() { FullPrize = TakeJackpot(round, CoinRecord.Grand) };
        standing.Landings.AddRange(PlanLink(round).Landings.Where(landing => landing.Order == 0));
        PayPlannedLink(round, standing);
    }

    protected override LinkPlan PlanLink(Round round)
    {
        if (round.Kind != RoundKind.Free)
            return base.PlanLink(round);
        LinkSheet link = Sheet.Link!;
        LinkPlan plan = LinkPlan.Make(
            round.Dice, cellsAroundBigCoin, Grid.CellsOf(CoinCellsOf(round)), link.LandingChance,
            cell => cell == Sheet1023.BigCoinCell ? DrawCoin(round, bigValues, [(1, 1), (2, 5), (3, 15)]) : CoinOf(round, Sheet1023.Coin));
        // The landings are in the order of their respins, and the big coin is among the first.
        if (plan.Landings.Count > Sheet1023.EnoughSmallCoins)
        {
            int lastRespin = plan.Landings[Sheet1023.EnoughSmallCoins].Order;
            plan.Landings.RemoveAll(landing => landing.Order > lastRespin);
        }
        return plan;
    }
}
