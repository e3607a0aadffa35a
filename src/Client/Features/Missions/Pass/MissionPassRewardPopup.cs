/*
 * Lays out a list of claimed rewards, plays the opening, and sends the rewards off when the player
 * presses or a countdown ends. Open prepares everything and calls Show only if asked to; other
 * callers start Show themselves. ShowRoutine and CollectAll both end in CollectRoutine, which
 * closes the popup, and isCollecting keeps a press from starting it a second time.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>Shows claimed rewards, and lets them fly to the bars on a press or after a while.</summary>
public class MissionPassRewardPopup : HighlightPopup
{
    public const int REWARD_GRID_MAX_COUNT = 14;
    public const int REWARD_GRID_ROW_COUNT = 7;

    public TitleInfo[] titleInfoList = [];
    public SimpleRewardItemCollector rewardItemCollector;
    public GridLayout rewardGrid;
    public Button collectButton;
    public Button benefitButton;
    public float shortDuration = 3;
    public float longDuration = 8;
    public AnimatorParser collectAnimation;
    public AnimatorParser openAnimation;
    public SoundPlayer commonSound;
    public SoundPlayer missionClearSound;

    List<RewardInfo> rewardInfos = [];
    TitleType titleType;
    Routine? showing;
    /// <summary>
    /// Stops the countdown in ShowRoutine while the full list is open, and keeps that list from
    /// being opened twice.
    /// </summary>
    bool waitForSeeMore;
    bool isInit;
    bool isCollecting;

    public enum TitleType
    {
        MissionPassFree = 0,
        MissionPassBonus = 1,
        TidorBlitzPointReward = 2,
        TidorBlitzMissionReward = 3,
    }

    public SimpleRewardItemCollector RewardItemCollector => rewardItemCollector;

    public bool RunAsFake
    {
        get => rewardItemCollector.RunAsFake;
        set => rewardItemCollector.RunAsFake = value;
    }

    public void Open(TitleType titleType, List<RewardInfo> rewardInfos, SimpleRewardItemValueType valueType, bool openAsShow)
    {
        this.titleType = titleType;
        // This is the caller's own list, not a copy: Close releases its rewards and empties it.
        this.rewardInfos = rewardInfos;
        // The collector is initialised only on the first Open of this instance.
        if (!isInit)
            rewardItemCollector.Init();
        isInit = true;
        waitForSeeMore = false;
        collectButton.Interactable = false;
        foreach (TitleInfo title in titleInfoList)
            title.view.SetActive(title.type == titleType);

        rewardGrid.constraint = GridConstraint.FixedRows;
        // Seven rewards fit in one row; the eighth brings a second.
        rewardGrid.constraintCount = rewardInfos.Count > REWARD_GRID_ROW_COUNT ? 2 : 1;
        rewardItemCollector.LayOut(rewardInfos, valueType, REWARD_GRID_MAX_COUNT, benefitButton);
        if (openAsShow)
            Show();
    }

    public void Show() => showing = StartRoutine(ShowRoutine());

    /// <summary>For callers that play something of their own before <see cref="Show"/>.</summary>
    public void Run(float delay, IEnumerator routine, Action? onComplete)
    {
        StartRoutine(Steps());

        IEnumerator Steps()
        {
            yield return Wait.Seconds(delay);
            yield return routine;
            onComplete?.Invoke();
        }
    }

    public void CollectAll()
    {
        if (isCollecting)
            return;
        // Stopping the routine ends its countdown, which would otherwise go on to collect as well.
        showing?.Stop();
        StartRoutine(CollectRoutine());
    }

    public void OpenSeeMorePopup()
    {
        if (rewardInfos.Count == 0 || isCollecting || waitForSeeMore)
            return;
        waitForSeeMore = true;
        Popups.MissionPassSeeMore(rewardInfos, MissionPassSeeMorePopup.TitleType.MissionPass).Async().OnClose(() => waitForSeeMore = false);
    }

    /// <summary>
    /// The button is only interactable between the end of the opening and the start of collecting,
    /// so going back is possible just then, and GoBack collects instead of merely closing.
    /// </summary>
    public override bool CanBack() => !Popups.IsLoading() && collectButton.Interactable && allowBackButton;

    public override void GoBack() => CollectAll();

    public override void Close()
    {
        rewardItemCollector.Release();
        rewardInfos.ReleaseAll();
        base.Close();
    }

    IEnumerator ShowRoutine()
    {
        (titleType == TitleType.TidorBlitzMissionReward ? missionClearSound : commonSound).Play();
        openAnimation.SetTrigger();
        // The end time is noted before the items open, so the two run side by side and the button
        // waits for whichever takes longer.
        float opened = Clock.Now + openAnimation.Duration;
        yield return rewardItemCollector.OpenRoutine();
        yield return Wait.Until(() => Clock.Now >= opened);
        collectButton.Interactable = true;

        // Up to 13 rewards stay for shortDuration, 14 or more for longDuration. While the full
        // list is open a frame takes off 0, so the player doesn't lose time by reading it.
        for (float left = rewardInfos.Count < REWARD_GRID_MAX_COUNT ? shortDuration : longDuration; left > 0; left -= waitForSeeMore ? 0 : Clock.Delta)
            yield return null;
        yield return CollectRoutine();
    }

    IEnumerator CollectRoutine()
    {
        isCollecting = true;
        collectButton.Interactable = false;
        // The start positions are registered before the collect animation is triggered and the
        // rewards set off.
        rewardItemCollector.RegisterAllStartPosition(rewardGrid.Transform.FlatPosition());
        collectAnimation.SetTrigger();
        yield return rewardItemCollector.CollectRoutine();
        isCollecting = false;
        // Closing releases the rewards, so it has to wait until the collector's routine is done
        // with them.
        Close();
    }

    [AuthoredRecord]
    public class TitleInfo
    {
        public TitleType type;
        public SceneObject view;
    }
}
