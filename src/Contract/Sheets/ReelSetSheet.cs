namespace Pelmora.Contract;

/// <summary>What a set other than the first is there for.</summary>
public enum ReelSetRole
{
    /// <summary>It takes the place of the main reels in a feature.</summary>
    Feature,

    /// <summary>It spins with the main reels and stops after them. What it shows travels in the extras.</summary>
    Following,

    /// <summary>It is a window of its own, with its own wins.</summary>
    Window,
}

/// <summary>A group of reels that spin together.</summary>
public sealed record ReelSetSheet
{
    public string Name { get; init; } = "main";

    public required int Columns { get; init; }

    public required int Rows { get; init; }

    /// <summary>How many of its top rows each reel shows, where they differ. The cells below are sent, but count for nothing.</summary>
    public int[] ReelRows { get; init; } = [];

    public ReelSetRole Role { get; init; }

    /// <summary>Whether it pays by the sheet's second lines.</summary>
    public bool HasSecondLines { get; init; }

    /// <summary>
    /// One text per reel: symbol numbers from top to bottom, separated by commas without blanks. Reels beyond the last text share it.
    /// </summary>
    public required string[] Strips { get; init; }

    /// <summary>The strips during free spins, where they differ.</summary>
    public string[]? FreeStrips { get; init; }

    /// <summary>Whether every cell is a reel of its own, numbered row by row from the top left.</summary>
    public bool SingleCells { get; init; }

    public int RowsOf(int reel) => reel < ReelRows.Length ? ReelRows[reel] : Rows;

    public string StripOf(int reel, bool free = false)
    {
        string[] strips = free && FreeStrips is { } own ? own : Strips;
        return strips[Math.Min(reel, strips.Length - 1)];
    }
}
