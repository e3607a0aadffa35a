namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>
/// The one-cell reels of a link whose respins come from the server: which cells are held, which still turn, and in what order they stop.
/// Cells count row by row from the top left. What a landing means, and how it looks, is left to the feature that owns the grid.
/// </summary>
public sealed class LinkGrid
{
    readonly SlotMachine machine;
    readonly MachineItem item;
    readonly List<ReelStopInfo> stops = [];

    /// <param name="item">The window that the cells take over; the main one by default.</param>
    public LinkGrid(SlotMachine machine, ReelGroup cells, int columns, MachineItem? item = null)
    {
        this.machine = machine;
        this.item = item ?? machine.MainMachine;
        Cells = cells;
        Columns = [.. Enumerable.Range(0, columns).Select(column => Enumerable.Range(0, cells.Column / columns).Select(row => column + row * columns).ToArray())];
        Order = [.. Columns.SelectMany(column => column)];
    }

    public ReelGroup Cells { get; }

    /// <summary>The cells of each column, from the top.</summary>
    public int[][] Columns { get; }

    /// <summary>All cells, column by column.</summary>
    public int[] Order { get; }

    /// <summary>In the order in which they were taken.</summary>
    public List<int> Held { get; } = [];

    /// <summary>The cells of the next or running respin, in the order of their stops. A feature may take out further ones, such as locked rows.</summary>
    public List<int> Free { get; } = [];

    /// <summary>The item's place among those that are awake, by which records count.</summary>
    int MachineIndex => machine.machineItems.TakeWhile(other => other != item).Count(other => !other.IsSleeping);

    public BaseReel ReelAt(int cell) => Cells.GetReel(cell)!;

    /// <summary>What is seen in a cell: the held symbol if there is one.</summary>
    public Symbol SymbolAt(int cell) => ReelAt(cell).GetMainSymbol(0, true);

    /// <summary>Every cell is free again.</summary>
    public void Reset()
    {
        Held.Clear();
        Free.Clear();
        Free.AddRange(Order);
    }

    /// <summary>The item plays on the cells, and its own reels hide.</summary>
    public void TakeOver() => item.SetOverrideReelGroup(Cells, true);

    /// <summary>Gives the cells, which have to be shown by now, the server's strips in force.</summary>
    /// <param name="defaultStrip">For each cell that the server has sent none for.</param>
    public void Feed(ReelStripFeed feed, string defaultStrip)
    {
        string[] sent = machine.Info.GetReelsAt(MachineIndex) ?? [];
        feed.Feed([.. Enumerable.Range(0, Cells.Column).Select(cell => sent.ElementAtOrDefault(cell) is { Length: > 0 } strip ? strip : defaultStrip)]);
    }

    /// <summary>Fills reels that have never shown anything from their strips.</summary>
    public void Initialize()
    {
        foreach (ReelGroup.ReelInfo info in Cells.reelInfoList)
            info.reel.Initialize();
    }

    /// <summary>Puts a symbol into each cell, without any motion.</summary>
    public void Show(Func<int, string> idOfCell)
    {
        for (int cell = 0; cell < Cells.Column; cell++)
            ReelAt(cell).ChangeMainSymbol(0, idOfCell(cell));
    }

    /// <summary>Lays a copy of the cell's symbol over it, which stays to the end.</summary>
    /// <param name="container">Lies outside of the cells' windows, so that the copy isn't cut.</param>
    /// <param name="blankId">What the reel shows below the copy.</param>
    public Symbol Hold(int cell, Transform container, string blankId)
    {
        BaseReel reel = ReelAt(cell);
        Symbol held = reel.AddStickyMainSymbol(0);
        held.SetAdditionalSortingOrder(cell);
        held.Transform.SetParent(container, true);
        // The reel's own symbol may still be on its way to rest.
        held.Transform.Position = reel.Transform.Position with { Z = held.Transform.Position.Z };
        reel.ChangeMainSymbol(0, blankId);
        Held.Add(cell);
        return held;
    }

    /// <summary>The cells that are held by now take no part in further respins.</summary>
    public void DropHeldCells() => Free.RemoveAll(Held.Contains);

    /// <summary>Whether no free cell lies below this one in its column.</summary>
    public bool IsLowestFree(int cell) => Array.FindLastIndex(Columns[cell % Columns.Length], Free.Contains) == cell / Columns.Length;

    /// <summary>The next spins start the free cells only.</summary>
    public void SpinFreeCells() => machine.SetSpinReelIndexAt(item.index, Free);

    /// <summary>Lets the free cells of each column move as one. A full column hands its pause on to the next one that turns.</summary>
    /// <param name="pauseOf">Seconds before a column stops.</param>
    public void JoinColumns(Func<int, float> pauseOf) => JoinColumns(Cells, Free, Columns.Length, pauseOf);

    /// <inheritdoc cref="JoinColumns(Func{int, float})"/>
    public static void JoinColumns(ReelGroup cells, List<int> free, int columns, Func<int, float> pauseOf)
    {
        cells.RemoveReelSetAll();
        float pause = 0;
        for (int column = 0; column < columns; column++)
        {
            pause += pauseOf(column);
            List<int> joined = [.. free.Where(cell => cell % columns == column)];
            if (joined.Count == 0)
                continue;
            cells.AddReelSet(joined);
            foreach (int cell in joined)
                cells.reelInfoList[cell].stopIntervalDefault = pause;
            pause = 0;
        }
    }

    /// <summary>Gives the first of the joined columns another pause.</summary>
    public void SetFirstPause(float pause)
    {
        foreach (int cell in Free.Where(cell => cell % Columns.Length == Free[0] % Columns.Length))
            Cells.reelInfoList[cell].stopIntervalDefault = pause;
    }

    /// <summary>Before the reels stop: of the result's stops only those of the free cells remain, in their order.</summary>
    public void StopFreeCells()
    {
        // Without a list of reels the machine has started all of them, so all have to stop.
        if (Free.Count == 0)
            return;
        SpinResult result = machine.Info.SpinResult;
        int index = MachineIndex;
        stops.Clear();
        foreach (int cell in Free)
            stops.Add(result.GetStopInfo(cell, index));
        result.ReelStopInfoList.RemoveAll(stop => stop.machineIndex == index);
        result.ReelStopInfoList.AddRange(stops);
    }

    /// <summary>Empties the hidden rows above and below a cell.</summary>
    public void BlankNeighbours(int cell, string blankId)
    {
        BaseReel reel = ReelAt(cell);
        reel.ChangeSymbol(0, blankId);
        reel.ChangeSymbol(reel.AllSymbolsLength - 1, blankId);
    }

    /// <summary>The held symbols go, and the item plays on its own reels again, on all of them.</summary>
    public void Release()
    {
        foreach (int cell in Held)
        {
            SymbolAt(cell).SetAdditionalSortingOrder(0);
            ReelAt(cell).RemoveAllStickySymbols(true);
        }
        Held.Clear();
        item.ClearOverrideReelGroup(true);
        machine.ResetSpinReelIndexAt(item.index);
        Cells.RemoveReelSetAll();
    }
}
