/*
 * Drives the enlarged view of the story's bar, where one bubble tells what the next unreached
 * marker still needs and clicked markers tell their reward. Refresh has to run when the view
 * opens: it fills the bar from the player's points and keeps the next target, which later updates
 * read. Marker clicks arrive through the handler that Awake adds to the bar. Clicks, page turns,
 * the info button and the first drag raise onInteractionBegin, which the HUD uses to call off its
 * automatic hiding.
 */
namespace Keltro.UI;

using System.Globalization;
using System.Numerics;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The closer look at the story's bar: what the next marker still needs, and what each one brings.</summary>
public class SeaStoryDetailView : Component
{
    const float PageTime = 0.6f;

    public SeaStoryProgressBar progressBar;
    public SeaStoryTooltip goalTooltip, bonusTooltip, nextTooltip;
    public float goalToolTipLimitMin;
    public float bonusToolTipLimitMax;
    public string nextToolTipPrefix = "Need+ ";
    public float nextToolTipBonusOffsetY = 0.6f;
    public float nextToolTipGoalOffsetY = 2.4f;
    public string msgCollected = "", msgBonusCoin = "", msgBubbleParty = "", msgLastGoal = "";

    int currentIndex;
    /// <summary>
    /// Armed by Refresh and spent by the first drag, so that dragging reports an interaction once
    /// per refresh and not in each frame.
    /// </summary>
    bool listViewDragCheckOnce;
    SeaStoryProgressBar.NextBonusInfo nextBonusInfo;

    public event Action? onInteractionBegin;

    enum Logged
    {
        Info = 1,
        Bonus = 2,
        Goal = 3,
    }

    public static string GetRewardMessage(string format, int chapterIndex, int stepIndex, bool useKMB)
    {
        long reward = MyInfo.Ocean.CurrentSeaStory.GetReward(chapterIndex, stepIndex);
        return string.Format(CultureInfo.InvariantCulture, format, useKMB ? reward.ToKMB(StringUtils.GeneralKMBOption(0)) : reward.ToComma());
    }

    public void Refresh()
    {
        listViewDragCheckOnce = true;
        HideAllBonusTooltips();
        progressBar.Initialize(MyInfo.Ocean.CurrentSeaStory.Point);
        // The target depends on the points and pages that Initialize has just set, so it is read
        // only afterwards.
        nextBonusInfo = progressBar.GetNextTarget();
        UpdateNextToolTip();
        progressBar.SetEffectActive(true);
    }

    public void HideAllBonusTooltips()
    {
        goalTooltip.Hide();
        bonusTooltip.Hide();
    }

    public void UpdateNextToolTip()
    {
        // Target and offset go in before Show, because Show places the bubble at once.
        nextTooltip.target = nextBonusInfo.target;
        nextTooltip.offset = new Vector2(0, nextBonusInfo.isGoal ? nextToolTipGoalOffsetY : nextToolTipBonusOffsetY);
        if (nextBonusInfo.IsValid)
            nextTooltip.Show(nextToolTipPrefix + nextBonusInfo.remainPointText, false);
        else
            nextTooltip.Hide();
    }

    public void OnBonusClickHandler(int chapterIndex, int stepIndex, SeaStoryBonusState state, RectTransform target)
    {
        onInteractionBegin?.Invoke();
        HideAllBonusTooltips();
        bool isGoal = stepIndex == SeaStoryChapterInfo.Goal;
        // Any state but Idle counts as collected. An idle goal of the last chapter has its own
        // text; other goals give the reward in short form, and plain steps in comma form.
        string message = state != SeaStoryBonusState.Idle ? msgCollected
            : isGoal && chapterIndex == MySeaStory.CHAPTER_COUNT - 1 ? msgLastGoal
            : GetRewardMessage(isGoal ? msgBubbleParty : msgBonusCoin, chapterIndex, stepIndex, useKMB: isGoal);
        SeaStoryTooltip tooltip = isGoal ? goalTooltip : bonusTooltip;
        tooltip.target = target;
        tooltip.Show(message, GetTooltipFlip(target, isGoal));
        KeltroGameLog.Quenlo.ButtonSeaDetails((int)(isGoal ? Logged.Goal : Logged.Bonus));
    }

    /// <summary>
    /// A goal's bubble flips at or left of its limit, a bonus's bubble at or right of its own.
    /// </summary>
    public bool GetTooltipFlip(RectTransform target, bool isGoalTooltip) =>
        isGoalTooltip ? target.Position.X <= goalToolTipLimitMin : target.Position.X >= bonusToolTipLimitMax;

    public void Next() => Turn(1);

    public void Prev() => Turn(-1);

    public void OpenInfo()
    {
        onInteractionBegin?.Invoke();
        Popups.SeaStoryInfo();
        KeltroGameLog.Quenlo.ButtonSeaDetails((int)Logged.Info);
    }

    protected override void Awake() => progressBar.onBonusClick += OnBonusClickHandler;

    protected override void Update()
    {
        if (progressBar.ListView.IsDragging)
        {
            HideAllBonusTooltips();
            if (listViewDragCheckOnce)
                onInteractionBegin?.Invoke();
            listViewDragCheckOnce = false;
        }
        // The bubble hides itself when its marker's page goes inactive, so it is shown again here
        // once the marker is back.
        if (!nextTooltip.SceneObject.ActiveSelf && nextBonusInfo.target?.SceneObject.ActiveInHierarchy == true)
            UpdateNextToolTip();
    }

    /// <summary>
    /// Picks the active page nearest to the origin; inactive pages get the largest distance. Turn
    /// asks for it anew, since a drag may have moved the pages.
    /// </summary>
    void UpdateCurrentIndex() => currentIndex = progressBar.pages.Index().MinBy(page => page.Item.SceneObject.ActiveSelf ? page.Item.Transform.FlatPosition().Length() : float.MaxValue).Index;

    void Turn(int pages)
    {
        onInteractionBegin?.Invoke();
        UpdateCurrentIndex();
        // The ends do not wrap: with five pages, Next on index 4 gives 5 and is held at 4.
        progressBar.ListView.GoTo(Math.Clamp(currentIndex + pages, 0, progressBar.pages.Length - 1), PageTime);
    }
}
