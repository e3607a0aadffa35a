namespace Pelmora.Server.Machines;

/// <summary>Symbols that stay where they are while the reels turn below them, by their cell.</summary>
public sealed class StickyCells : Dictionary<int, int>
{
    /// <summary>The cells, as a mask over the grid.</summary>
    public long Mask() => Keys.Aggregate(0L, (mask, cell) => mask | 1L << cell);

    /// <summary>Holds the symbols in the cells of a mask, unless one is held there already.</summary>
    /// <param name="symbol">What they turn into; none when they stay what they are.</param>
    public void Hold(int[] cells, long mask, int? symbol = null)
    {
        foreach (int cell in Grid.CellsOf(mask))
            TryAdd(cell, symbol ?? cells[cell]);
    }

    /// <summary>A grid with the held symbols laid over it; the grid itself when there are none.</summary>
    public int[] Over(int[] cells)
    {
        if (Count == 0)
            return cells;
        int[] covered = [.. cells];
        foreach ((int cell, int symbol) in this)
            covered[cell] = symbol;
        return covered;
    }
}
