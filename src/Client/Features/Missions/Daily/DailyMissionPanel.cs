/*
 * Shows the day's mission rows, the week's point gauge and the time left for both. UpdateContent
 * redraws them from MyInfo.DailyMission, while UpdateProgressiveContent animates what a claim has
 * changed. While the panel is enabled, onTimeUpdate drives OnTimeUpdate, which rewrites the time
 * texts and lets timeoutWatcher look for expired timers; OnTimeout then asks the hub to reload or
 * to close. UpdateContent consumes the watcher's result to decide whether to play the refresh.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Keltro.UI;
using Keltro.User;
using Nibo;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>The hub's tab of the day's chain of missions and the week's points.</summary>
public class DailyMissionPanel : BaseMissionPassContentPanel
{
    const int LineOfFinishedDay = 5;

    public DailyMissionInfoTooltip infoTooltip;
    public DailyMissionPointGauge pointGauge;
    public Text pointEndRemainingText;
    public Text missionEndRemainingText;
    public AnimatorParser refreshAnimation;
    public float refreshAnimationDelay = 0.8333333f;
    [Plays("Step1", "Step2", "Step3", "Step4", "Step5")] public Animator lineAnimator;
    public List<AnimatorParser> lineAnimations = [];
    public float lineAnimationDelay = 1.25f;
    public List<DailyMissionItem> missionItems = [];
    public SoundPlayer toCompleteZoomInSound;
    public SoundPlayer toCompleteZoomOutSound;
    public SoundPlayer toProgressZoomOutSound;

    readonly TimeoutWatcher<DailyMissionRemainingTime> timeoutWatcher = new();

    public override Vector2 PointGaugePosition => pointGauge.CrownIconPosition;
    public override RectTransform PointGaugeTransform => pointGauge.CachedTransform;

    static MyDailyMission Daily => MyInfo.DailyMission;

    /// <summary>
    /// Steps count from 1 and rows from 0; step 0 means that the day is finished. With step 3, rows
    /// 0 and 1 are complete, row 2 is in progress and later ones are locked; with step 0 all are
    /// complete.
    /// </summary>
    public static DailyMissionItemState StateOf(int row, int step) =>
        step == 0 || row + 1 < step ? DailyMissionItemState.Complete : row + 1 == step ? DailyMissionItemState.InProgress : DailyMissionItemState.Lock;

    public override void Init() => pointGauge.Init();

    public override void Reset()
    {
        infoTooltip.Reset();
        pointGauge.Reset();
        pointEndRemainingText.Content = missionEndRemainingText.Content = "";
        missionItems.ForEach(row => row.Reset());
    }

    public override bool Close() => true;

    public override bool CanBack() => true;

    public override IEnumerator UpdateContent(UpdateContentType updateType)
    {
        pointGauge.UpdateContent(false, timeoutWatcher.Consume(DailyMissionRemainingTime.Point));
        // Consumed once into a local, since both the delay and the rows below need the answer.
        bool refreshed = timeoutWatcher.Consume(DailyMissionRemainingTime.Mission);
        OnTimeUpdate(DailyMissionRemainingTime.Point);
        if (refreshed)
        {
            refreshAnimation.SetTrigger();
            yield return Wait.Seconds(refreshAnimationDelay);
        }

        // Without mission data the first row counts as current, and the rows get null and keep
        // their texts.
        int step = Daily.Info?.step ?? 1;
        foreach ((int index, DailyMissionItem row) in missionItems.Index())
            row.UpdateContent(refreshed, Daily.Info, index, StateOf(index, step));
        // A finished day has no trigger of its own, so step 0 fires Step5.
        lineAnimator.SetTrigger($"Step{(step == 0 ? LineOfFinishedDay : step)}");
        OnTimeUpdate(DailyMissionRemainingTime.Mission);
    }

    public override IEnumerator UpdateProgressiveContent(UpdateSpecificContentType contentType)
    {
        // PrevStep counts from 1, so PrevStep 2 ticks off row 1 and starts row 2. The 0 set after
        // a failed claim gives -1, for which no row is found, and the routine ends.
        int claimed = Daily.PrevStep - 1;
        if (contentType == UpdateSpecificContentType.Point)
            pointGauge.UpdateContent(false, false);
        if (contentType != UpdateSpecificContentType.Mission || missionItems.ElementAtOrDefault(claimed) is not { } done)
            yield break;

        // The day has ended meanwhile, and its rows with it.
        if (Daily.Info?.step == 1)
        {
            yield return UpdateContent(UpdateContentType.Refresh);
            yield return Wait.Seconds(lineAnimationDelay);
            yield break;
        }
        done.ToComplete();
        toCompleteZoomInSound.Play();
        toCompleteZoomOutSound.Play();
        yield return Wait.Seconds(lineAnimationDelay);
        if (lineAnimations.ElementAtOrDefault(claimed) is { } line)
        {
            line.SetTrigger();
            yield return line.WaitForDuration(0);
        }
        if (missionItems.ElementAtOrDefault(claimed + 1) is { } next)
        {
            // None leaves the animator alone, so that ToInProgress can play the change instead of
            // the row jumping to its new look.
            next.UpdateContent(false, Daily.Info, claimed + 1, DailyMissionItemState.None);
            toCompleteZoomInSound.Play();
            toProgressZoomOutSound.Play();
            yield return next.ToInProgress();
        }
    }

    protected override void OnEnable()
    {
        // Paired with OnDisable; without the removal there, a disabled panel would go on receiving
        // time updates.
        Daily.onTimeUpdate += OnTimeUpdate;
        timeoutWatcher.Add(DailyMissionRemainingTime.Point, () => Daily.PointEndRemainingSec);
        timeoutWatcher.Add(DailyMissionRemainingTime.Mission, () => Daily.MissionEndRemainingSec);
    }

    protected override void OnDisable() => Daily.onTimeUpdate -= OnTimeUpdate;

    void OnTimeUpdate(DailyMissionRemainingTime type)
    {
        if (type == DailyMissionRemainingTime.Point)
        {
            pointEndRemainingText.Content = Daily.PointEndRemainingSec.ToNDaysLeft();
            infoTooltip.RemainingTimeText.Content = Daily.PointEndRemainingSec.ToSummaryDHMS("TIME'S UP");
        }
        else
        {
            missionEndRemainingText.Content = Daily.MissionEndRemainingSec.ToSummaryDHMS("");
        }
        timeoutWatcher.Watch(OnTimeout);
    }

    /// <summary>The hub closes with the week, but not while it is the ground for a reward that was reached before.</summary>
    void OnTimeout(DailyMissionRemainingTime type)
    {
        // The end of the day reloads instead of closing: the hub's Refresh queues a load and then
        // an update.
        if (type == DailyMissionRemainingTime.Mission)
            OnRefresh?.Invoke();
        else if (!PopupSystem.Instance.IsOpen<DailyMissionRewardPopup>())
            OnClose?.Invoke();
    }
}
