/*
 * Fills the tab from the shared data in MyInfo.TidorBlitz: the gauge, one row for each mission,
 * and the remaining times. UpdateContent redraws everything, while OnTimeUpdate, subscribed only
 * while the tab is enabled, keeps the times and buttons current. When a time runs out, the watcher
 * asks the hub either to close or to refresh, and the next UpdateContent consumes that timeout to
 * choose the matching animation. Claims run in the other half of the class and hold back both the
 * watcher and going back.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Keltro.Scene;
using Keltro.UI;
using Keltro.User;
using Nibo;
using Pelmora.Engine;
using SlotGame;

/// <summary>The hub's tab of the point event: a mission for each of several machines, and the rewards that their points reach.</summary>
public partial class TidorBlitzPanel : BaseMissionPassContentPanel
{
    const int RowsAtFirst = 5;

    public Text pointEndRemainingText;
    public Text missionEndRemainingText;
    public TidorBlitzPointGauge pointGauge;
    public RectTransform missionItemContent;
    public RectTransform missionItemPoolRoot;
    public TidorBlitzMissionItem missionItemRef;
    public TidorBlitzPointRewardTooltip pointRewardTooltip;

    readonly List<TidorBlitzMissionItem> missionItems = [];
    readonly TimeoutWatcher<TidorBlitzRemainingTime> timeoutWatcher = new();
    SceneObjectPool<TidorBlitzMissionItem> missionItemPool;

    public override Vector2 PointGaugePosition => pointGauge.PointIconPosition;

    static MyTidorBlitz Blitz => MyInfo.TidorBlitz;

    public override void Init()
    {
        pointRewardTooltip.Init();
        // The row in the scene serves only as the template of the pool and is not shown itself.
        missionItemRef.SceneObject.SetActive(false);
        missionItemPool = missionItemRef.CreatePool("MissionItemPool", missionItemPoolRoot, RowsAtFirst, autoPooling: true, autoActivating: true);
    }

    public override void Reset()
    {
        pointGauge.Reset();
        pointRewardTooltip.Close();
        pointEndRemainingText.Content = missionEndRemainingText.Content = "";
        // The rows stay in the list but forget their missions, so they are drawn without a change
        // animation when the tab opens again.
        missionItems.ForEach(row => row.Reset());
    }

    /// <summary>
    /// The first call closes an open list of rewards and returns false; with no list open it
    /// returns true, and the tab may close.
    /// </summary>
    public override bool Close()
    {
        bool isListShown = pointRewardTooltip.SceneObject.ActiveSelf;
        pointRewardTooltip.Close();
        return !isListShown;
    }

    /// <summary>
    /// Leaving in mid-claim would cut short the routine that shows the rewards and turns input on
    /// again.
    /// </summary>
    public override bool CanBack() => !IsClaiming;

    public override IEnumerator UpdateContent(UpdateContentType updateType)
    {
        pointGauge.UpdateContent(false, timeoutWatcher.Consume(TidorBlitzRemainingTime.Point), false);
        // Read once before the loop, so that all rows play the same animation: refresh after a
        // timeout, renewal for a mission replaced in any other way.
        bool refreshed = timeoutWatcher.Consume(TidorBlitzRemainingTime.Mission);
        // Rows are only added. If five exist and the data holds three missions, the loop below
        // hides those at index 3 and 4.
        while (missionItems.Count < Blitz.MissionInfoCount)
        {
            missionItems.Add(missionItemPool.Get());
            missionItems[^1].Transform.SetParent(missionItemContent, false);
        }
        foreach ((int index, TidorBlitzMissionItem row) in missionItems.Index())
        {
            TidorBlitzMissionInfo? mission = Blitz.GetMissionInfo(index);
            row.SceneObject.SetActive(mission is not null);
            if (mission is null)
                continue;
            // Marks the mission last spun, but only while a game scene is active or the tab runs
            // on fake data.
            bool isInProgress = (SceneSystem.IsGameSceneInActive || RunAsFake) && index == Blitz.LatestMissionSpinIndex;
            row.Setup(refreshed, index, mission, isInProgress, OnMissionItemGoClick, OnMissionItemCollectClick);
            row.UpdateContent();
        }
        // Comes after the rows are made, so that new ones also get their buttons switched by the
        // remaining time.
        OnTimeUpdate();
        yield break;
    }

    public void OpenInfoPopup() => Popups.TidorBlitzInfo().Async();

    protected override void OnEnable()
    {
        Blitz.onTimeUpdate += OnTimeUpdate;
        timeoutWatcher.Add(TidorBlitzRemainingTime.Point, () => Blitz.PointEndRemainingSec);
        timeoutWatcher.Add(TidorBlitzRemainingTime.Mission, () => Blitz.MissionEndRemainingSec);
    }

    protected override void OnDisable() => Blitz.onTimeUpdate -= OnTimeUpdate;

    void OnMissionItemGoClick(string slotID) => OnGoToSlot?.Invoke(slotID, MissionPassPopupTab.TidorBlitz);

    void OnTimeUpdate()
    {
        pointEndRemainingText.Content = Blitz.PointEndRemainingSec.ToNDaysLeft();
        missionEndRemainingText.Content = Blitz.MissionEndRemainingSec.ToSummaryDHMS("");
        // At zero seconds the gauge and the mission buttons no longer take clicks, even while a
        // claim holds back the timeout.
        pointGauge.Interactable = Blitz.PointEndRemainingSec > 0;
        foreach (TidorBlitzMissionItem row in missionItems)
            row.Interactable = Blitz.MissionEndRemainingSec > 0;

        // New data in mid-claim would change the steps that it is walking through; it reloads at its end anyway.
        if (!IsClaiming)
            timeoutWatcher.Watch(OnTimeout);
    }

    /// <summary>
    /// The end of the points ends the event, so the tab closes; the end of the missions only calls
    /// for new ones.
    /// </summary>
    void OnTimeout(TidorBlitzRemainingTime type) => (type == TidorBlitzRemainingTime.Point ? OnClose : OnRefresh)?.Invoke();
}
