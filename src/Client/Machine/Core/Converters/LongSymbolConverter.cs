namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>
/// Makes symbols that are several cells high out of single ones, with room on the strips for all of their cells.
/// </summary>
public sealed partial class LongSymbolConverter : Component
{
    public ReelGroup? reelGroup;

    /// <summary>Joins the symbols that the reels begin with.</summary>
    public bool initializeWhenEnter = true;

    public string longSymbolID = "";
    public string emptySymbolID = "";

    /// <summary>In cells.</summary>
    public int symbolHeight;

    /// <summary>The reels that have such symbols.</summary>
    public List<int> reelIndexes = [];

    /// <summary>Other looks for the cells of long symbols.</summary>
    public SubstituteVisualInfo[] substituteVisualInfos = [];

    /// <summary>The strips hold symbols that stand for others.</summary>
    public bool useVariableSymbols;

    /// <summary>The cells of a long symbol leave their looks to its head.</summary>
    public bool useVisualDelegate = true;

    /// <summary>Does nothing while its object is inactive.</summary>
    public bool freezeOnDisable;

    /// <summary>A reel is about to land, and knows how many symbols have to pass.</summary>
    public BoundEvent<BaseReel> OnStateEnd = new();

    readonly ReelStripHelper reelStripHelper = new();
    readonly LongSymbolVisuals longSymbolVisuals = new(keepsSubstitutes: false);

    /// <summary>By reel, the cells that a long symbol at the top still lacks.</summary>
    readonly Dictionary<int, int> needEmptyCount = [];
    SlotMachine slotMachine;

    LongSymbol LongSymbol => new(longSymbolID, emptySymbolID, symbolHeight);

    bool IsFrozen => freezeOnDisable && !SceneObject.ActiveInHierarchy;

    /// <summary>What the strip has at the top of the reel.</summary>
    public string GetCurrentShowingSymbolID(BaseReel reel) => reel.reelStrip.GetID(GetNextShowingIndex(reel) - 1);

    /// <summary>What comes in next.</summary>
    public string GetNextShowingSymbolID(BaseReel reel) => reel.reelStrip.GetID(GetNextShowingIndex(reel));

    protected override void Awake()
    {
        if (!reelGroup.Exists())
            DestroyComponent();
    }

    protected override void OnEnable() => reelStripHelper.AddConvertReplaceID(longSymbolID, emptySymbolID);

    protected override void OnDisable() => reelStripHelper.ClearConvertReplacetID();

    protected override void Start()
    {
        if (!reelGroup.Exists() || GetComponentInParent<SlotMachine>() is not { } machine)
            return;
        slotMachine = machine;
        machine.OnStateChange.Add(OnMachineState);
        machine.OnReelStripChanged.Add(StretchStrips);
        reelGroup.OnStateStart.Add(OnReelStateStart);
        reelGroup.OnStateEnd.Add(OnReelStateEnd);
    }

    static int GetNextShowingIndex(BaseReel reel) => reel.GetNewSymbolIndex(reel.reelStrip.CurrentIndex) + 1;

    void OnMachineState(string state)
    {
        if (IsFrozen)
            return;
        switch (state)
        {
            case SlotMachineState.ENTER:
                // Otherwise the machine, which looks for the result first, would add it to the strips.
                slotMachine.reelStripHelper.AddConvertReplaceID(longSymbolID, emptySymbolID);
                if (initializeWhenEnter)
                    ForEachReel(LongSymbol.JoinCells);
                break;
            case SlotMachineState.SPIN_START:
                longSymbolVisuals.Release();
                StretchStrips();
                break;
            case SlotMachineState.SPIN_STOP:
                StretchStrips();
                ForEachReel(SkipLongSymbol);
                LongSymbol.MoveStops(slotMachine.Info, reelGroup!, reelIndexes, reelStripHelper);
                break;
            case SlotMachineState.SPIN_END:
                longSymbolVisuals.Clear();
                ForEachReel(reel => longSymbolVisuals.Connect(reel, LongSymbol, substituteVisualInfos, useVisualDelegate));
                break;
        }
    }

    void OnReelStateStart((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (!IsFrozen && change.state == ReelState.Slowdown && reelIndexes.Contains(change.reelIndex))
            PrepareLanding(change.reelIndex, change.reel);
    }

    /// <summary>The strip was changed for this landing only. Until the nudge is over, symbols still come in from it.</summary>
    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (IsFrozen || change.state != ReelState.Nudge || needEmptyCount.GetValueOrDefault(change.reelIndex) <= 0)
            return;
        needEmptyCount[change.reelIndex] = 0;
        change.reel.reelStrip.Reset();
        if (useVariableSymbols)
            slotMachine.UpdateVariableSymbols(reelGroup!);
    }

    void StretchStrips()
    {
        if (!IsFrozen)
            ForEachReel(reel => LongSymbol.StretchStrip(reel.reelStrip));
    }

    void SkipLongSymbol(BaseReel reel)
    {
        if (GetNextShowingSymbolID(reel) == longSymbolID)
            reel.reelStrip.Jump(reel.reelStrip.CurrentIndex + symbolHeight);
    }

    /// <summary>
    /// A long symbol that has begun to come in gets its remaining cells first. When the result begins with such cells,
    /// either they are these, or the symbol that they belong to comes in from its head on.
    /// </summary>
    void PrepareLanding(int reelIndex, BaseReel reel)
    {
        int first = reel.StopIndexOnReelStrip + reel.NudgeCount - reel.SubSymbolsHalfLength;
        int missing = CountEmptyCells(reel.reelStrip, GetNextShowingIndex(reel)), given = CountEmptyCells(reel.reelStrip, first);
        int cellsBelow = given > missing ? symbolHeight - given : 0;
        if (cellsBelow == 0)
            missing -= given;
        for (int i = 1; i <= missing; i++)
            reel.reelStrip.SetID(first - cellsBelow - i, emptySymbolID);
        needEmptyCount[reelIndex] = missing;
        reel.SetPassStripCount(missing + cellsBelow);
        OnStateEnd.Invoke(reel);
    }

    int CountEmptyCells(ReelStrip strip, int index)
    {
        int count = 0;
        while (count < symbolHeight - 1 && strip.GetID(index + count) == emptySymbolID)
            count++;
        return count;
    }

    void ForEachReel(Action<BaseReel> action)
    {
        foreach (int reelIndex in reelIndexes)
            action(reelGroup!.GetReel(reelIndex)!);
    }
}
