namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Lets symbols and blanks take turns where a reel goes over to another strip or to its result.</summary>
public sealed class BlankConverter : Component
{
    /// <summary>Symbols that stay together.</summary>
    [AuthoredRecord]
    public sealed class GroupingSymbol
    {
        /// <summary>In cells.</summary>
        public int count;
        public string[] groupingSymbolIDs = [];
    }

    const char SEPARATOR = ',';

    public string blankSymbolID = "";

    /// <summary>Lists of ids that may follow each other when a reel lands.</summary>
    public string[] groupingSymbolIDs = [];

    /// <summary>Kept whole when a strip is replaced.</summary>
    public List<GroupingSymbol> groups = [];

    string[][] groupingIDsList = [];
    SymbolBlocks blocks;
    ReelGroup reelGroup;

    /// <summary>The strip's index at the top of the reel.</summary>
    public int GetShowingSymbolIndex(BaseReel reel) => reel.GetNewSymbolIndex(reel.reelStrip.CurrentIndex);

    public string GetShowingSymbolID(BaseReel reel) => reel.reelStrip.GetID(GetShowingSymbolIndex(reel));

    /// <summary>The first list with this id.</summary>
    public string[]? FindRelativeGroupingIds(string symbolID) => Array.Find(groupingIDsList, ids => ids.Contains(symbolID));

    /// <summary>Whether one may follow the other.</summary>
    public bool IsGrouping(string currentID, string newID) => FindRelativeGroupingIds(currentID)?.Contains(newID) ?? false;

    /// <summary>The index of the symbol's group, or -1.</summary>
    public int IsGrouping(string symbolID) => groups.FindIndex(group => group.groupingSymbolIDs.Contains(symbolID));

    /// <summary>Moves a strip index to where the group at the top of the reel goes on, or a whole one begins.</summary>
    /// <param name="slowdown">Reads the top from the strip at <paramref name="lastIndex"/> instead of from the reel.</param>
    /// <param name="lastIndex">The top of the reel, as its row or as a strip index.</param>
    public int GetGroupingCount(BaseReel reel, bool slowdown, int lastIndex, int newIndex)
    {
        ReelStrip strip = reel.reelStrip;
        int missing = blocks.CountMissing(GetIdBelow, slowdown ? strip.Length : lastIndex + 1);
        blocks.Join(strip, IsGrouping(GetIdBelow(0)), missing, ref newIndex);
        return newIndex;

        string GetIdBelow(int rows) => slowdown ? strip.GetID(lastIndex - rows) : reel.GetSymbol(lastIndex - rows).id;
    }

    protected override void Awake()
    {
        if (GetComponent<ReelGroup>() is not { } group)
        {
            DestroyComponent();
            return;
        }
        reelGroup = group;
        groupingIDsList = Array.ConvertAll(groupingSymbolIDs, ids => ids.Split(SEPARATOR));
        blocks = new SymbolBlocks(IsGrouping, group => groups[group].count);
    }

    protected override void Start()
    {
        GetComponentInParent<SlotMachine>()?.OnJumpReelStripChange.Add(JoinNewStrip);
        if (GetComponent<LongSymbolConverter>() is { } longSymbolConverter)
            longSymbolConverter.OnStateEnd.Add(JoinResult);
        else
            reelGroup.OnStateStart.Add(change =>
            {
                if (change.state == ReelState.Slowdown)
                    JoinResult(change.reel);
            });
    }

    void JoinNewStrip(BaseReel reel)
    {
        if (reelGroup.GetReelIndex(reel) < 0)
            return;
        ReelStrip strip = reel.reelStrip;
        int rowsBelowTop = GetShowingSymbolIndex(reel) + 1 - strip.CurrentIndex, top = reel.AllSymbolsLength - 1;
        string topId = reel.GetSymbol(top).id;
        int next = GetGroupingCount(reel, false, top, strip.CurrentIndex + rowsBelowTop);
        bool goesOn = IsGrouping(topId) >= 0 && IsGrouping(topId) == IsGrouping(strip.GetID(next));
        if (!goesOn)
            next = SymbolBlocks.FindTurn(strip, blankSymbolID, IsBlank(topId), next);
        strip.Jump(next - rowsBelowTop);
    }

    void JoinResult(BaseReel reel)
    {
        ReelStrip strip = reel.reelStrip;
        if (!IsBlank(strip.GetID(0)) && !IsBlank(strip.GetID(-1)))
            strip.AddID(blankSymbolID);
        string current = GetShowingSymbolID(reel);
        string entering = strip.GetID(reel.StopIndexOnReelStrip + reel.NudgeCount - reel.PassStripCount - reel.SubSymbolsHalfLength);
        if (IsBlank(entering) != IsBlank(current) || IsGrouping(current, entering))
            return;
        reel.SetPassStripCount(reel.PassStripCount + (IsBlank(entering) ? -1 : 1));
    }

    bool IsBlank(string id) => id == blankSymbolID;
}
