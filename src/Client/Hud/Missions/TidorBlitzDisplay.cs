/*
 * Turns the current mission's points into a fraction and passes it to all radial gauges. Show
 * settles the lock state first, since the countdown runs only in Idle, and Hide stops that
 * countdown. TidorBlitzIcon reads Progress to tell whether the mission is full.
 */
namespace Keltro.UI;

using Keltro.User;
using Nibo.UI;
using Pelmora.Engine;

/// <summary>How far the point event's mission on the slot being played is.</summary>
public class TidorBlitzDisplay : BaseMissionDisplay
{
    public List<RadialGauge> radialGauges = [];

    TidorBlitzDisplayAnimState animState;

    public enum TidorBlitzDisplayAnimState
    {
        Lock = 0,
        Idle = 1,
    }

    public float Progress { get; private set; }

    public override void Reset()
    {
        foreach (RadialGauge gauge in radialGauges)
            gauge.SetProgress(0, false);
    }

    public override void Show(bool isProgressive, Action? onComplete = null)
    {
        UpdateAnimState();
        UpdateContent(isProgressive, onComplete);
        if (animState == TidorBlitzDisplayAnimState.Idle)
            UpdateNextTime(() => MyInfo.TidorBlitz.MissionEndRemainingSec, nextTimeText, null, loadMission: true, show: true);
    }

    public override void Hide() => StopUpdateNextTime();

    public void UpdateAnimState() => animState = IsFeatureInLock ? TidorBlitzDisplayAnimState.Lock : TidorBlitzDisplayAnimState.Idle;

    /// <param name="onComplete">Called by each gauge that has moved, when it is there.</param>
    public void UpdateContent(bool isProgressive, Action? onComplete)
    {
        // With no slot or no mission, Progress and the gauges keep their values and onComplete
        // isn't passed on.
        if (MyInfo.SlotGame.currentSlotID.Length == 0 || MyInfo.TidorBlitz.GetCurrentMissionInfo() is not { } mission)
            return;
        // Not capped: 3 of 4 gives 0.75 and 5 of 4 gives 1.25, so fullness is tested with >= 1.
        Progress = mission.all > 0 ? (float)mission.curr / mission.all : 0;
        foreach (RadialGauge gauge in radialGauges)
            gauge.SetProgress(Progress, isProgressive, onComplete);
    }
}
