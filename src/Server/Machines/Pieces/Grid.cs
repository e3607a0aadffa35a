namespace Pelmora.Server.Machines;

using System.Numerics;

/// <summary>Grids and masks over them. Cells count row by row from the top left.</summary>
public static class Grid
{
    public static IEnumerable<int> CellsOf(long mask)
    {
        for (; mask != 0; mask &= mask - 1)
            yield return BitOperations.TrailingZeroCount(mask);
    }

    /// <summary>The cells that show a symbol.</summary>
    public static long MaskOf(int[] cells, int symbol)
    {
        long mask = 0;
        for (int cell = 0; cell < cells.Length; cell++)
            if (cells[cell] == symbol)
                mask |= 1L << cell;
        return mask;
    }

    /// <summary>A copy with a symbol in the cells of a mask.</summary>
    public static int[] With(int[] cells, long mask, int symbol)
    {
        int[] changed = [.. cells];
        foreach (int cell in CellsOf(mask))
            changed[cell] = symbol;
        return changed;
    }
}
