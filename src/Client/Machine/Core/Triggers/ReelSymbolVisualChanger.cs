namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Gives a symbol another look as soon as it counts towards a feature, or doesn't any more.</summary>
public sealed class ReelSymbolVisualChanger : Component
{
    public enum TriggerType
    {
        Appeared = 0,
        Canceled = 1,
    }

    /// <summary>The reel modes in which it works.</summary>
    public enum ReelModeTarget
    {
        All = 0,
        Regular = 1,
        Free = 2,
    }

    /// <summary>Without one it is that of the machine above.</summary>
    [Authored(Optional = true)] public ReelGroup? reelGroup;

    /// <summary>Without one it is that of this object.</summary>
    [Authored(Optional = true)] public ReelEffectSymbolTrigger? symbolTrigger;

    public TriggerType symbolTriggerType;
    public ReelModeTarget reelModeTarget;

    /// <summary>The symbol that has triggered.</summary>
    public string targetSymbolID = "";

    /// <summary>Other symbols that may lie in its place by then.</summary>
    [Authored(Optional = true)] public string[] additionalTargetIDs = [];

    public SymbolVisualType symbolVisualType;
    public int symbolVisualTypeIndex;

    /// <summary>Further looks of the same kind, shown on top.</summary>
    [Authored(Optional = true)] public int[] addVisualIndices = [];

    public BoundEvent<ReelEffect.TriggeredInfo> OnExecuteEvent = new();

    SlotMachine? slotMachine;

    protected override void Awake()
    {
        slotMachine = GetComponentInParent<SlotMachine>();
        slotMachine?.OnChangeReelMode.Add(OnChangeReelMode);
        reelGroup ??= slotMachine?.GetComponentInChildren<ReelGroup>(true);
        symbolTrigger ??= GetComponent<ReelEffectSymbolTrigger>();
        if (symbolTriggerType == TriggerType.Appeared)
            symbolTrigger?.onSymbolAppeared.Add(Execute);
        else
            symbolTrigger?.onSymbolCanceled.Add(Execute);
    }

    protected override void OnDestroy()
    {
        slotMachine?.OnChangeReelMode.Remove(OnChangeReelMode);
        if (symbolTriggerType == TriggerType.Appeared)
            symbolTrigger?.onSymbolAppeared.Remove(Execute);
        else
            symbolTrigger?.onSymbolCanceled.Remove(Execute);
    }

    void OnChangeReelMode(ReelMode mode) => Enabled = reelModeTarget switch
    {
        ReelModeTarget.Regular => mode is ReelMode.Regular or ReelMode.RespinOnRegular,
        ReelModeTarget.Free => mode is ReelMode.Free or ReelMode.RespinOnFree,
        _ => true,
    };

    void Execute(ReelEffect.TriggeredInfo[] infos)
    {
        foreach (ReelEffect.TriggeredInfo info in infos)
            Execute(info);
    }

    void Execute(ReelEffect.TriggeredInfo info)
    {
        ReelEffect.SymbolInfo place = info.symbolInfo;
        if (!Enabled || place.id != targetSymbolID || reelGroup?.GetReel(place.column) is not { } reel)
            return;
        Symbol symbol = reel.GetMainSymbol(place.row);
        if (symbol.id != targetSymbolID && !additionalTargetIDs.Contains(symbol.id))
            return;
        symbol.SetVisual(symbolVisualType, symbolVisualTypeIndex);
        foreach (int index in addVisualIndices)
            if (index != symbolVisualTypeIndex)
                symbol.SetVisual(symbolVisualType, index);
        OnExecuteEvent.Invoke(info);
    }
}
