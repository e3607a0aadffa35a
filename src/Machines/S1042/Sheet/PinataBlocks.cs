namespace Pelmora.Contract;

using System.Numerics;

/// <summary>A size that piñatas can grow to, and the symbol that shows it.</summary>
public sealed record PinataKind(int Id, int Rows, int Columns)
{
    public string Name => $"{Rows}x{Columns}";

    public int Cells => Rows * Columns;

    /// <summary>Every place on the grid where it fits, from the top left.</summary>
    public IEnumerable<long> Places =>
        from row in Enumerable.Range(0, PinataBlocks.Rows - Rows + 1)
        from column in Enumerable.Range(0, PinataBlocks.Columns - Columns + 1)
        select Enumerable.Range(row, Rows).Sum(line => (1L << Columns) - 1 << line * PinataBlocks.Columns + column);
}

/// <summary>How piñatas grow together. A block is a mask over the cells, row by row from the top left.</summary>
public static class PinataBlocks
{
    public const int Columns = 5, Rows = 3;

    /// <summary>Blocks of so many cells or more hold a reel of prizes.</summary>
    public const int LeastWithReel = 4;

    public static readonly PinataKind[] Kinds =
    [
        new(19, 1, 1), new(20, 2, 1), new(21, 3, 1), new(22, 2, 2), new(23, 2, 3), new(24, 2, 4), new(25, 2, 5), new(26, 3, 2), new(27, 3, 3), new(28, 3, 4), new(29, 3, 5),
    ];

    static readonly (long Mask, PinataKind Kind)[] largestFirst = [.. Kinds.OrderByDescending(kind => kind.Cells).SelectMany(kind => kind.Places.Select(mask => (mask, kind)))];

    /// <summary>Null for cells that form no block.</summary>
    public static PinataKind? KindOf(long mask) => Array.Find(largestFirst, place => place.Mask == mask).Kind;

    /// <summary>The largest blocks that the held cells make. One that has grown is never cut: it stays, or goes whole into a larger one.</summary>
    /// <returns>Single piñatas too.</returns>
    public static long[] Merge(long held, IReadOnlyCollection<long> grown)
    {
        List<long> blocks = [];
        foreach ((long mask, _) in largestFirst)
            if ((held & mask) == mask && grown.All(block => (block & mask) == 0 || (block & mask) == block))
            {
                blocks.Add(mask);
                held &= ~mask;
            }

        return [.. blocks];
    }

    /// <summary>The best jackpot that a block can hold, by the number of stars that win it on the reels; 0 for none.</summary>
    public static int AvailableJackpot(int cells) => cells switch
    {
        4 => 5,
        6 => 6,
        8 or 9 => 7,
        10 or 12 => 8,
        15 => 9,
        _ => 0,
    };

    public static int SizeOf(long mask) => BitOperations.PopCount((ulong)mask);
}
