/*
 * Runs an extra reel group beside the main reels and keeps the spin open until both are at rest.
 * Its reel's stop is looked up on the strip from the first three extras, once on entering and
 * again as each spin stops. UpdateEnableReelGroupList adds the group to the enabled ones, and
 * SpinStopState stops the main reels before this one.
 */
namespace SlotGame.Machine;

using System.Collections;

/// <summary>A machine with one more reel, which stops after the others. The extras begin with the ids that it lands on.</summary>
public abstract class FollowerReelMachine : SlotMachine
{
    protected const int EXTRA_REEL_INDEX = 0, EXTRA_VALUE_MAINSYMBOL_COUNT = 3;

    public ReelGroup extraReelGroup;

    /// <summary>
    /// Set in ReelStripJumpToStartIndex, so FindExtraStop can't be used before that has run.
    /// </summary>
    protected BaseReel extraReel;

    readonly List<ReelStopInfo> reelStopInfos = [];

    public override void StartSpin()
    {
        if (extraReelGroup.IsBusy)
            extraReelGroup.ignoreInterval = true;
        base.StartSpin();
    }

    /// <summary>Who comes back finds what has landed last.</summary>
    protected override void ReelStripJumpToStartIndex(EnterData enterData)
    {
        base.ReelStripJumpToStartIndex(enterData);
        extraReel = extraReelGroup.GetReel(EXTRA_REEL_INDEX)!;
        // With fewer than three extras there is nothing to look up, and the reel stays where it
        // is.
        if (Info.GetExtrasCount() >= EXTRA_VALUE_MAINSYMBOL_COUNT)
            extraReel.reelStrip.Jump(FindExtraStop());
    }

    protected override void UpdateEnableReelGroupList()
    {
        base.UpdateEnableReelGroupList();
        enableReelGroupList.Add(extraReelGroup);
    }

    protected override IEnumerator SpinStopState()
    {
        DispatchReelGroupStopSpin();
        machineGroup.StopSpin(Info.SpinResult.ReelStopInfoList);
        ExtraSpinEndState();
        while (machineGroup.IsBusy || extraReelGroup.IsBusy)
            yield return null;
        NextState(SlotMachineState.SPIN_END);
    }

    /// <summary>
    /// The strip is searched by text, so extras 7, 2, 5, 9 are looked up as "7", "2", "5".
    /// </summary>
    protected int FindExtraStop() =>
        reelStripHelper.FindStopIndexOnReelStrip(extraReel.reelStrip, [.. Info.extras.Take(EXTRA_VALUE_MAINSYMBOL_COUNT).Select(id => $"{id}")]);

    protected void StopExtraReel(int stripIndex)
    {
        reelStopInfos.Clear();
        reelStopInfos.Add(new ReelStopInfo(0, EXTRA_REEL_INDEX, stripIndex, 0));
        extraReelGroup.StopSpin(reelStopInfos);
    }

    void ExtraSpinEndState() => StopExtraReel(FindExtraStop());
}
