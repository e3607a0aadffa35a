namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Tells when a landing reel brings a symbol that counts towards a feature, or ends the hope for it.</summary>
public class ReelEffectSymbolTrigger : Component
{
    public BoundEvent<ReelEffect.TriggeredInfo[]> onSymbolCanceled = new();

    /// <summary>Tells only of the symbol <see cref="id"/>.</summary>
    public bool allowedID;
    public string id = "";

    /// <summary>Leaves out cells where a symbol sticks.</summary>
    public bool ignoreSticky;
    public BoundEvent<ReelEffect.TriggeredInfo> onSymbolAppeared = new();

    ReelEffect? reelEffect;

    protected override void Start()
    {
        reelEffect = GetComponentInParent<SlotMachine>()?.GetComponentInChildren<ReelEffect>(true);
        reelEffect?.ReelGroup.OnStateEnd.Add(OnReelStateEnd);
    }

    protected override void OnDestroy() => reelEffect?.ReelGroup.OnStateEnd.Remove(OnReelStateEnd);

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Slowdown)
            return;
        ReelEffect.TriggeredInfo[] triggered = [.. reelEffect!.GetTriggeredSymbols(change.reelIndex)];
        foreach (ReelEffect.TriggeredInfo info in triggered)
            if ((!allowedID || info.symbolInfo.id == id) && (!ignoreSticky || !change.reel.IsStickyMainSymbol(info.symbolInfo.row)))
                onSymbolAppeared.Invoke(info);
        if (triggered.Length == 0)
            onSymbolCanceled.Invoke([.. reelEffect.GetCanceledSymbols(change.reelIndex)]);
    }
}
