namespace Pelmora.Server.Machines;

using Pelmora.Contract;

/// <summary>
/// Reels that spin together. What they show is always a window of each strip, because that is what the player sees pass by.
/// </summary>
public sealed class ReelSet
{
    readonly int[][] strips, freeStrips;
    readonly int reels, rows;

    public ReelSet(ReelSetSheet sheet)
    {
        Sheet = sheet;
        reels = sheet.SingleCells ? sheet.Columns * sheet.Rows : sheet.Columns;
        rows = sheet.SingleCells ? 1 : sheet.Rows;
        strips = Read(sheet.Strips);
        freeStrips = sheet.FreeStrips is { } free ? Read(free) : strips;
    }

    public ReelSetSheet Sheet { get; }

    public int CellCount => reels * rows;

    public int[] StripOf(int reel, bool free = false) => (free ? freeStrips : strips)[reel];

    /// <summary>The strips as texts, in the form that clients read.</summary>
    public string[] Texts(bool free) => free && Sheet.FreeStrips is { } own ? own : Sheet.Strips;

    /// <summary>What the reels show when each stops anywhere: row by row from the top left.</summary>
    public int[] Draw(Dice dice, bool free = false)
    {
        int[] cells = new int[CellCount];
        for (int reel = 0; reel < reels; reel++)
            Show(reel, free, dice.Below(StripOf(reel, free).Length), cells);
        return cells;
    }

    /// <summary>Like <see cref="Draw(Dice, bool)"/>, but most reels stop where one of the given symbols is in sight.</summary>
    public int[] DrawTowards(Dice dice, bool free, Func<int, bool> isWelcome)
    {
        int[] cells = new int[CellCount];
        for (int reel = 0; reel < reels; reel++)
        {
            int[] strip = StripOf(reel, free);
            int stop = dice.Below(strip.Length);
            if (dice.Hits(0.85))
                for (int tries = 0; tries < strip.Length && !isWelcome(strip[stop]); tries++)
                    stop = (stop + 1) % strip.Length;
            Show(reel, free, (stop + strip.Length - dice.Below(rows)) % strip.Length, cells);
        }
        return cells;
    }

    void Show(int reel, bool free, int stop, int[] cells)
    {
        int[] strip = StripOf(reel, free);
        for (int row = 0; row < rows; row++)
        {
            cells[reel + row * reels] = strip[stop];
            stop = stop + 1 == strip.Length ? 0 : stop + 1;
        }
    }

    /// <summary>Reels beyond the last text share its strip.</summary>
    int[][] Read(string[] texts)
    {
        int[][] read = [.. texts.Select(text => text.Split(',').Select(int.Parse).ToArray())];
        return [.. Enumerable.Range(0, reels).Select(reel => read[Math.Min(reel, read.Length - 1)])];
    }
}
