namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Tells when any reel enters or leaves a state.</summary>
public sealed class ReelStateTrigger : Component
{
    /// <summary>Without one it is that of the machine above.</summary>
    [Authored(Optional = true)] public ReelGroup? reelGroup;

    public ReelState targetReelState;
    public ReelStateTiming targetTiming;
    public BoundEvent onReelStateChanged = new();

    protected override void Awake()
    {
        reelGroup ??= GetComponentInParent<SlotMachine>()?.GetComponentInChildren<ReelGroup>(true);
        (targetTiming == ReelStateTiming.Start ? reelGroup?.OnStateStart : reelGroup?.OnStateEnd)?.Add(OnReelState);
    }

    void OnReelState((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state == targetReelState)
            onReelStateChanged.Invoke();
    }
}
