namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;

/// <summary>The scarabs' coins count for the link, but the grid is sent and paid as the reels have stopped.</summary>
public sealed class Outcomes1020(MachineSheet sheet) : CoinRecordMachine(sheet)
{
    /// <summary>How often one scarab finds a cell.</summary>
    const double BeetleChance = 0.36;

    sealed record Flight(int[] Cells);

    protected override bool ShowsLink(SpinData record) =>
        Count(record.syms!, SymbolKinds.Link) + Sheet1020.BeetleCells.AllIn(record.extras).Count(cell => cell >= 0) >= Sheet.Link!.Needed;

    protected override Func<int[], bool>? FitFor(Round round) =>
        round.Wanted is Sheet1020.Beetles or Sheet1020.LostBeetles ? cells => CallsBeetles(cells) && IsQuiet(round, cells) : base.FitFor(round);

    protected override void StartLink(Round round)
    {
        int[] stopped = round.Cells;
        if (round.Kind == RoundKind.Free && CallsBeetles(stopped))
        {
            int[] found = round.Keep(Fly(round)).Cells;
            round.Cells = Grid.With(stopped, found.Where(cell => cell >= 0).Sum(cell => 1L << cell), Sheet1020.Coin);
        }
        base.StartLink(round);
        round.Cells = stopped;
    }

    protected override ExtrasWriter LeadingExtras(Round? round) => NewExtras().Set(Sheet1020.BeetleCells, round?.Find<Flight>()?.Cells ?? [-1, -1, -1]);

    bool CallsBeetles(int[] cells) => Count(cells, SymbolKinds.Link) is >= Sheet1020.FewestForBeetles and <= Sheet1020.MostForBeetles;

    /// <summary>Scatters are left alone, since they may still have to bring their spins.</summary>
    Flight Fly(Round round)
    {
        round.Mark("scarabs");
        double chance = round.Wants(Sheet1020.Beetles) ? 1 : round.Wants(Sheet1020.LostBeetles) ? 0 : BeetleChance;
        int[] free = round.Dice.Shuffled(Enumerable.Range(0, round.Cells.Length).Where(cell => round.Cells[cell] != Sheet1020.Coin && !Is(round.Cells[cell], SymbolKinds.Scatter)));
        return new Flight([.. free.Take(Sheet1020.BeetleCells.Length).Select(cell => round.Dice.Hits(chance) ? cell : -1)]);
    }
}
