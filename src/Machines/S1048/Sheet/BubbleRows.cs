namespace Pelmora.Contract;

/// <summary>How bubbles sink, and which rows they fill. Cells count row by row from the top left.</summary>
public static class BubbleRows
{
    public const int Columns = 5, Rows = 3;

    /// <summary>In each column the lowest first, so that every bubble finds its cell free.</summary>
    public static List<(int From, int To)> Falls(Func<int, bool> holdsBubble)
    {
        List<(int, int)> falls = [];
        for (int column = 0; column < Columns; column++)
            for (int cell = column + (Rows - 1) * Columns, floor = cell; cell >= 0; cell -= Columns)
            {
                if (!holdsBubble(cell))
                    continue;
                if (cell != floor)
                    falls.Add((cell, floor));
                floor -= Columns;
            }

        return falls;
    }

    /// <summary>The cells of all full rows, from the top left: the order in which they pay.</summary>
    public static int[] FullCells(Func<int, bool> holdsBubble) => [.. Enumerable.Range(0, Columns * Rows).Chunk(Columns).Where(row => row.All(holdsBubble)).SelectMany(row => row)];
}
