/*
 * Connects the mission of the current slot with its display and celebrates when it is full.
 * UpdateInfoRoutine lets the gauges move and ends at once; they report back through
 * OnUpdateInfoComplete, which starts Full. CacheMissionInfo and DiffMissionInfo work as a pair:
 * the first keeps a copy, the second compares the present mission with it.
 */
namespace Keltro.UI;

using System.Collections;
using Keltro.User;
using SlotGame;
using SlotGame.Sound;

/// <summary>The icon of the point event's mission on the slot being played.</summary>
public class TidorBlitzIcon : BaseMissionIcon
{
    public TidorBlitzDisplay display;
    public SoundPlayer fullSound;
    public AnimatorParser fullAnimation;

    TidorBlitzMissionInfo? prevMissionInfo;
    bool isPlayingFull;

    public override MissionIconType Type => MissionIconType.TidorBlitz;

    public override BaseMissionDisplay Display => display;

    public override bool IsInFull => display.Progress >= 1;

    static TidorBlitzMissionInfo? Mission => MyInfo.TidorBlitz.GetCurrentMissionInfo();

    public override void UpdateInfo(bool isProgressive) => display.Show(isProgressive);

    public override IEnumerator UpdateInfoRoutine()
    {
        display.Show(true, OnUpdateInfoComplete);
        yield break;
    }

    public override IEnumerator BeginRoutine()
    {
        // Nothing is introduced when the display is locked, there is no mission, or its goal is
        // already reached.
        if (!display.IsInLock() && Mission is { IsReached: false, missionFormatInfo: { } mission })
            yield return NextRoutine(mission);
    }

    /// <summary>
    /// A clone, because a kept reference would change along with the mission and never show a
    /// difference.
    /// </summary>
    public override void CacheMissionInfo() => prevMissionInfo = Mission?.Clone();

    /// <summary>
    /// False when either side is missing, so a mission without a cached predecessor doesn't count
    /// as changed.
    /// </summary>
    public override bool DiffMissionInfo() => Mission is { } mission && prevMissionInfo is { } before && !before.Equals(mission);

    public override MissionFormatInfo? GetMissionFormatInfo() => Mission?.missionFormatInfo;

    /// <summary>However many gauges tell that they are full, it is celebrated once.</summary>
    public override void Full()
    {
        if (isPlayingFull)
            return;
        isPlayingFull = true;
        StartRoutine(FullRoutine());
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // A FullRoutine cut short by disabling would leave the flag set, and Full would then
        // return at once ever after.
        isPlayingFull = false;
    }

    void OnUpdateInfoComplete()
    {
        if (IsInFull)
            Full();
    }

    IEnumerator FullRoutine()
    {
        // A hidden icon stays silent, but its animation still runs and the flag is still cleared.
        if (IsVisible)
            fullSound.Play();
        fullAnimation.SetTrigger();
        yield return fullAnimation.WaitForDuration(0);
        isPlayingFull = false;
    }
}
