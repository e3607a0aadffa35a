namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>
/// Keeps tall symbols, stacks and groups whole on reels whose strips know only single cells, and lets symbols and blanks
/// alternate where a strip begins anew.
/// </summary>
public sealed partial class ReelConverter : Component
{
    /// <summary>Joins the symbols that the reels begin with.</summary>
    public bool initializeWhenEnter = true;

    /// <summary>Does nothing while its object is inactive.</summary>
    public bool freezeOnDisable = true;

    /// <summary>Symbols and blanks take turns on the reels.</summary>
    public bool isBlank;
    public string blankSymbolID = "";

    public Converter converter = new();

    /// <summary>Other looks for the cells of long symbols.</summary>
    public SubstituteVisualInfo[] substituteVisualInfos = [];

    /// <summary>The cells of a long symbol leave their looks to its head.</summary>
    public bool useVisualDelegate;

    /// <summary>Answers true for a reel's cells that <see cref="SetCustomDelegateTrigger"/> leaves alone.</summary>
    public Func<int, int, bool>? LongSymbolCondition;

    readonly LongSymbolVisuals longSymbolVisuals = new(keepsSubstitutes: true);
    string[] randomList = [];
    string[][] groups = [];
    SlotMachine slotMachine;
    ReelGroup reelGroup;
    ReelStripHelper? reelStripHelper;
    bool isInitialized;

    LongSymbol LongSymbol => new(converter.longSymbolID, converter.emptySymbolID, converter.count);

    bool IsLong => converter.convertType == ConvertType.Long;

    bool IsFrozen => freezeOnDisable && !SceneObject.ActiveInHierarchy;

    /// <summary>Connects the cells of long symbols anew, but for those that <see cref="LongSymbolCondition"/> leaves out.</summary>
    public void SetCustomDelegateTrigger() => ConnectLongSymbols(LongSymbolCondition);

    public void RemoveDelegateTrigger() => longSymbolVisuals.Release();

    protected override void Awake()
    {
        if (GetComponent<ReelGroup>() is not { } group || GetComponentInParent<SlotMachine>() is not { } machine)
        {
            DestroyComponent();
            return;
        }
        reelGroup = group;
        slotMachine = machine;
        randomList = Split(converter.randomIds);
        groups = Array.ConvertAll(converter.groupingSymbolIDs, Split);
        blocks = new SymbolBlocks(FindBlock, _ => converter.count, id => IsLong && id == converter.longSymbolID);
        machine.OnStateChange.Add(OnMachineState);
        machine.OnJumpReelStripChange.Add(JoinNewStrip);
        group.OnStateStart.Add(OnReelState);
    }

    protected override void OnEnable() => ShareLongSymbol();

    protected override void OnDisable()
    {
        if (IsLong)
            reelStripHelper?.ClearConvertReplacetID();
    }

    static string[] Split(string ids) => ids.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    /// <summary>The result names every cell of a long symbol by its id, and is to be found on the joined strip.</summary>
    void ShareLongSymbol()
    {
        if (!IsLong)
            return;
        reelStripHelper ??= slotMachine.OrNull()?.reelStripHelper;
        reelStripHelper?.AddConvertReplaceID(converter.longSymbolID, converter.emptySymbolID);
    }

    void OnMachineState(string state)
    {
        if (IsFrozen || !IsLong)
            return;
        switch (state)
        {
            case SlotMachineState.ENTER:
                Enter();
                break;
            case SlotMachineState.SPIN_START:
                longSymbolVisuals.Release();
                break;
            case SlotMachineState.SPIN_STOP:
                LongSymbol.MoveStops(slotMachine.Info, reelGroup, converter.reelIndexes, reelStripHelper!);
                break;
            case SlotMachineState.SPIN_END:
                ConnectLongSymbols(null);
                break;
        }
    }

    void OnReelState((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (IsFrozen)
            return;
        if (change.state == ReelState.Slowdown)
            JoinResult(change.reelIndex, change.reel);
        else if (change.state == ReelState.Stop)
            ClearNudgedRows(change.reel);
    }

    void Enter()
    {
        foreach (int reelIndex in converter.reelIndexes)
        {
            BaseReel reel = reelGroup.GetReel(reelIndex)!;
            if (initializeWhenEnter && !isInitialized)
                LongSymbol.JoinCells(reel);
            LongSymbol.JoinStrip(reel.reelStrip);
        }
        isInitialized = true;
        ShareLongSymbol();
    }

    void ConnectLongSymbols(Func<int, int, bool>? condition)
    {
        longSymbolVisuals.Clear();
        foreach (int reelIndex in converter.reelIndexes)
            longSymbolVisuals.Connect(
                reelGroup.GetReel(reelIndex)!, LongSymbol, substituteVisualInfos, useVisualDelegate,
                condition is null ? null : cell => condition(reelIndex, cell));
    }
}
