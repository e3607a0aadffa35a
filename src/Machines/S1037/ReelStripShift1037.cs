namespace SlotGame.Machine.s1037;

using Pelmora.Engine;

/// <summary>Lets no further symbols pass while a reel of its group lands.</summary>
public sealed class ReelStripShift1037 : Component
{
    const int StripPassCount = 0;

    ReelGroup? reelGroup;

    protected override void Awake()
    {
        reelGroup = GetComponent<ReelGroup>();
        if (reelGroup is null)
            DestroyComponent();
    }

    protected override void Start() => reelGroup?.OnStateStart.Add(OnReelStateStart);

    static void OnReelStateStart((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state == ReelState.Slowdown)
            change.reel.SetPassStripCount(StripPassCount);
    }
}
