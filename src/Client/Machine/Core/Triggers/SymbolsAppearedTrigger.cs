namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Tells when a reel lands with certain symbols one above the other.</summary>
public sealed class SymbolsAppearedTrigger : Component
{
    /// <summary>Without one it is that of the machine above.</summary>
    [Authored(Optional = true)] public ReelGroup? reelGroup;

    /// <summary>The ids from the lowest up, separated by commas.</summary>
    public string targetSymbolChunk = "";

    public BoundEvent<int> onSymbolsAppeared = new();

    string[] targetSymbols = [];

    protected override void Start()
    {
        targetSymbols = targetSymbolChunk.Split(',', StringSplitOptions.RemoveEmptyEntries);
        reelGroup ??= GetComponentInParent<SlotMachine>()?.GetComponentInChildren<ReelGroup>(true);
        reelGroup?.OnStateEnd.Add(OnReelStateEnd);
    }

    protected override void OnDestroy() => reelGroup?.OnStateEnd.Remove(OnReelStateEnd);

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state == ReelState.Slowdown && Appear(change.reel))
            onSymbolsAppeared.Invoke(change.reelIndex);
    }

    bool Appear(BaseReel reel)
    {
        for (int start = 0; start + targetSymbols.Length <= reel.mainSymbolsLength; start++)
            if (AppearAt(reel, start))
                return true;
        return false;
    }

    bool AppearAt(BaseReel reel, int start)
    {
        for (int i = 0; i < targetSymbols.Length; i++)
            if (reel.GetMainSymbol(start + i).id != targetSymbols[i])
                return false;
        return true;
    }
}
