namespace Pelmora.Server.Machines;

using Pelmora.Contract;

/// <summary>
/// Reels that spin together. What they show is always a window of each strip, because that is what the player sees pass by.
/// </summary>
public sealed class ReelSet
{
    readonly int[][] strips, freeStrips;
    readonly string[] texts, freeTexts;
    readonly int reels, rows;

    public ReelSet(MachineSheet machine, ReelSetSheet sheet)
    {
        Sheet = sheet;
        reels = sheet.SingleCells ? sheet.Columns * sheet.Rows : sheet.Columns;
        rows = sheet.SingleCells ? 1 : sheet.Rows;
        texts = TextsOf(false);
        freeTexts = TextsOf(true);
        strips = Read(false);
        freeStrips = Read(true);
        for (int cell = 0; cell < CellCount; cell++)
            if (cell / sheet.Columns >= sheet.RowsOf(cell % sheet.Columns))
                HiddenCells |= 1L << cell;
        PayTable = new PayTable(machine, sheet.Columns, machine.LinesOf(sheet), HiddenCells);
    }

    public ReelSetSheet Sheet { get; }

    public PayTable PayTable { get; }

    public int ReelCount => reels;

    public int CellCount => reels * rows;

    /// <summary>The cells below reels that are shorter than others.</summary>
    public long HiddenCells { get; }

    /// <summary>The cells of a column.</summary>
    public long MaskOf(int column) => Enumerable.Range(0, Sheet.RowsOf(column)).Sum(row => 1L << (column + row * Sheet.Columns));

    public int[] StripOf(int reel, bool free = false) => (free ? freeStrips : strips)[reel];

    /// <summary>The strips as texts, in the form that clients read.</summary>
    public string[] Texts(bool free) => [.. free ? freeTexts : texts];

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
            Show(reel, free, (stop + strip.Length - dice.Below(Math.Min(rows, Sheet.RowsOf(reel)))) % strip.Length, cells);
        }
        return cells;
    }

    /// <summary>Writes into a grid what a reel shows when this place of its strip is at the top.</summary>
    public void Show(int reel, bool free, int stop, int[] cells)
    {
        int[] strip = StripOf(reel, free);
        for (int row = 0; row < rows; row++)
        {
            cells[reel + row * reels] = strip[stop];
            stop = stop + 1 == strip.Length ? 0 : stop + 1;
        }
    }

    string[] TextsOf(bool free) => [.. Enumerable.Range(0, reels).Select(reel => Sheet.StripOf(reel, free))];

    int[][] Read(bool free) => [.. Texts(free).Select(text => text.Split(',').Select(int.Parse).ToArray())];
}
