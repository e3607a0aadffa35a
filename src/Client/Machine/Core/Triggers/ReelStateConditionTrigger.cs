/*
 * Passes on the end of a reel's state, first to one general event and then to the conditions that
 * fit. The mode is followed through the machine's own event and kept here, ready for when a reel's
 * state ends. Both subscriptions last from Awake to OnDestroy.
 */
namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Tells which reel has left a state, with an event for each reel and mode that matters.</summary>
public sealed class ReelStateConditionTrigger : Component
{
    [AuthoredRecord]
    public sealed class ReelCondition
    {
        public int reelIndex;

        /// <summary>None for any.</summary>
        public ReelMode reelMode;
        public BoundEvent OnFit = new();
    }

    public SlotMachine slotMachine;
    public ReelGroup reelGroup;
    public ReelState targetReelState = ReelState.Slowdown;
    public ReelCondition[] conditions = [];
    public BoundEvent<int> OnReelStateMatched = new();

    /// <summary>Nothing is told otherwise.</summary>
    public bool isActive = true;

    ReelMode currentReelMode;

    public void Active() => isActive = true;

    public void Deactive() => isActive = false;

    protected override void Awake()
    {
        currentReelMode = slotMachine.CurrentReelMode;
        slotMachine.OnChangeReelMode.Add(OnChangeReelMode);
        reelGroup.OnStateEnd.Add(OnReelStateEnd);
    }

    protected override void OnDestroy()
    {
        slotMachine.OnChangeReelMode.Remove(OnChangeReelMode);
        reelGroup.OnStateEnd.Remove(OnReelStateEnd);
    }

    /// <summary>
    /// Runs even while isActive is false, so the mode is up to date after Active.
    /// </summary>
    void OnChangeReelMode(ReelMode reelMode) => currentReelMode = reelMode;

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (!isActive || change.state != targetReelState)
            return;
        OnReelStateMatched.Invoke(change.reelIndex);
        // A condition with reelIndex 2 and Free fires when reel 2 ends the state in Free, but not
        // in RespinOnFree. isActive isn't read again, so a listener above that calls Deactive
        // doesn't stop these.
        foreach (ReelCondition condition in conditions)
            if (condition.reelIndex == change.reelIndex && (condition.reelMode == ReelMode.None || condition.reelMode == currentReelMode))
                condition.OnFit.Invoke();
    }
}
