namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1039;

/// <summary>One grid of the pumpkin link, and what the symbols of a respin do on it.</summary>
public sealed class PumpkinGrid
{
    public int[] Shown { get; set; } = [.. Enumerable.Repeat(1, Cells)];

    /// <summary>In line bets; 0 for jackpots and for cells without a pumpkin.</summary>
    public long[] Points { get; set; } = new long[Cells];

    public bool IsFull => Array.TrueForAll(Shown, IsPumpkin);

    public int[] FreeCells => [.. Enumerable.Range(0, Cells).Where(cell => !IsPumpkin(Shown[cell]))];

    /// <summary>The free cells take what has landed. Then ghost pumpkins take their sums, and at last the spells multiply.</summary>
    public void Land(int[] cells)
    {
        int[] free = FreeCells;
        foreach (int cell in free)
        {
            Shown[cell] = cells[cell];
            Points[cell] = SymbolOf(cells[cell]).Worth;
        }

        long sum = Points.Sum();
        foreach (int cell in free.Where(cell => Shown[cell] == SumPumpkin))
            Points[cell] = sum;
        foreach (int cell in free)
            foreach (int neighbour in Around(cell).Where(neighbour => neighbour >= 0))
                Points[neighbour] *= SymbolOf(Shown[cell]).Multiplier;
    }

    public int CountOf(int symbol) => Shown.Count(id => id == symbol);

    static SymbolSheet SymbolOf(int id) => Sheet.FindSymbol(id)!;

    static bool IsPumpkin(int id) => SymbolOf(id).Is(SymbolKinds.Link);
}
