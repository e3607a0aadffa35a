namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>
/// Joins neighbouring reels for a feature, so that they turn as one wide reel with symbols as high as they are wide. The
/// first reel draws the big symbols, and the cells that they cover stay empty.
/// </summary>
public sealed partial class BigSymbolReelMaker
{
    readonly SlotMachine slotMachine;
    readonly ReelGroup reelGroup;
    readonly ReelStripHelper reelStripHelper = new();
    readonly ReelStrip bigReelStrip = new();

    /// <summary>From a normal id to that of its big symbol.</summary>
    readonly Dictionary<string, string> bigSymbolIDMap = [];

    readonly List<int> syncReelIndices = [];
    readonly List<Symbol> visualChangedSymbolList = [];

    /// <summary>Empty cells that each reel still needs after a smooth stop.</summary>
    readonly Dictionary<BaseReel, int> smoothCountMap = [];

    string nullSymbolID = "";
    int startIndex;
    int lastIndex = -1;

    /// <summary>The width of the area, and the height of its symbols.</summary>
    int symbolSize;

    /// <summary>How much of the current big symbol has come in on the first reel.</summary>
    int addedConsecutiveCount;

    public BigSymbolReelMaker(SlotMachine slotMachine, ReelGroup reelGroup)
    {
        this.slotMachine = slotMachine;
        this.reelGroup = reelGroup;
        slotMachine.OnStateChange.Add(OnMachineState);
        slotMachine.OnReelGroupStopSpin.Add(MoveStops);
        reelGroup.OnStateStart.Add(OnReelState);
    }

    public bool IsActivated() => startIndex >= 0 && symbolSize > 0;

    /// <summary>The id of covered cells.</summary>
    public BigSymbolReelMaker SetNullSymbol(string id)
    {
        nullSymbolID = id;
        return this;
    }

    public BigSymbolReelMaker SetArea(int start, int size)
    {
        startIndex = start;
        symbolSize = size;
        lastIndex = start + size - 1;
        return this;
    }

    /// <summary>What the area spins, in normal ids; each as often as the area is wide.</summary>
    public BigSymbolReelMaker SetReelStrip(string[] symbolIDs)
    {
        bigReelStrip.Setup(symbolIDs);
        return this;
    }

    /// <summary>From normal to big ids.</summary>
    public BigSymbolReelMaker SetBigSymbolIDMap(Dictionary<string, string>? map)
    {
        if (map is null)
            return this;
        bigSymbolIDMap.Clear();
        foreach ((string normalID, string bigID) in map)
            SetBigSymbolID(normalID, bigID);
        return this;
    }

    public BigSymbolReelMaker SetBigSymbolID(string normalID, string bigID)
    {
        if (normalID.Length > 0)
            bigSymbolIDMap[normalID] = bigID;
        return this;
    }

    /// <summary>The id itself when it has no big symbol.</summary>
    public string GetBigSymbolID(string normalID) => bigSymbolIDMap.GetValueOrDefault(normalID, normalID);

    public bool IsBigSymbol(string symbolID) => symbolID != nullSymbolID && bigSymbolIDMap.ContainsValue(symbolID);

    /// <summary>The strip index of what comes in next.</summary>
    public int GetNextShowingSymbolIndex(BaseReel reel) => reel.GetNewSymbolIndex(reel.reelStrip.CurrentIndex) + 1;

    public string GetNextShowingSymbolID(BaseReel reel) => reel.reelStrip.GetID(GetNextShowingSymbolIndex(reel));

    public void ResetReelStrip() => bigReelStrip.Reset();

    /// <summary>The reel's column of the result, the top row first.</summary>
    public List<string> GetBigReelSyms(int reelIndex) =>
        slotMachine.Info.GetSyms() is { } syms ? SlotMachineUtils.ConvertSymsToList(syms, reelGroup.Column, reelGroup.Row)[reelIndex] : [];

    /// <summary>How often the last id stands at the end of the list.</summary>
    public int GetResultConsecutiveCount(List<string> syms)
    {
        int count = 1;
        while (count < syms.Count && syms[^(count + 1)] == syms[^1])
            count++;
        return count;
    }

    /// <summary>A list in which every id comes in runs of the given length.</summary>
    public static List<string> ConvertToStable(List<string> source, int size)
    {
        List<string> stable = [.. source];
        if (size <= 1)
            return stable;
        for (int start = 0; start < stable.Count; start += size)
        {
            int run = 1;
            while (run < size && start + run < stable.Count && stable[start + run] == stable[start])
                run++;
            stable.InsertRange(start, Enumerable.Repeat(stable[start], size - run));
        }
        return stable;
    }
}
