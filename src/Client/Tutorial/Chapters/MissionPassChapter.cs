/*
 * Takes the MissionPassPanel in the scene through four PlayStep calls, or ends at once when there
 * is none. Each step's routine shows a panel, the later ones with a highlighted part, or calls
 * SkipStep; PlayStep then waits for OnNextStep unless the step was skipped. highlightObjectInfo
 * carries a highlight over to the following step, which takes it back before making its own, and
 * OnDestroy does so when the chapter goes. HoldBeforeClose is set before the first step and
 * cleared by way of OpenUnlock after the last.
 */
namespace Keltro.Tutorial;

using System.Collections;
using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;

/// <summary>Explains the mission pass when it is first seen, by lifting one part after the other out of the dark.</summary>
public class MissionPassChapter : BaseTutorial
{
    /// <summary>
    /// Indexes into the inherited stepList, whose panels must stand in this order.
    /// </summary>
    public const int STEP_INTRO = 0, STEP_LEVEL = 1, STEP_REWARDITEM = 2, STEP_OPEN_UNLOCK = 3;

    /// <summary>The child of the first panel that stays for the second.</summary>
    public const string GuideName = "guide";

    const float HighlightFadeTime = 0.3f;

    /// <summary>A touch anywhere on it goes on.</summary>
    public SceneObject skipPanel;

    public float skipPanelDelay = 0.5f;
    public HighlightPanel highlightPanel;

    /// <summary>Which of the steps in sight shows what a reward is.</summary>
    public int activeRewardItemIndex = 1;

    HighlightObjectInfo? highlightObjectInfo;
    MissionPassPanel missionPassPanel;
    Transform? guide;

    public void OnNextStep() => NextStep();

    protected override void Awake()
    {
        base.Awake();
        skipPanel.SetActive(false);
    }

    /// <summary>The hub is kept for the next time, so it needs its parts back also when the chapter is broken off.</summary>
    protected override void OnDestroy() => highlightObjectInfo?.SetCloneActive(false, false);

    protected override IEnumerator PlaySteps()
    {
        skipPanel.SetActive(false);
        if (SceneObject.FindFirst<MissionPassPanel>() is not { } panel)
            yield break;
        missionPassPanel = panel;
        panel.JumpToFirst();
        panel.HoldBeforeClose = true;
        yield return PlayStep(Intro());
        yield return PlayStep(HighlightLevel());
        yield return PlayStep(HighlightRewardItem());
        yield return PlayStep(HighlightUnlock(), () => OpenUnlock(() => panel.HoldBeforeClose = false));
    }

    IEnumerator Intro()
    {
        Show(STEP_INTRO);
        yield return ShowSkipPanelWithDelay();
        Transform intro = GetStep(STEP_INTRO)!.Transform;
        guide = intro.FindChild(GuideName);
        // PlayStep fades the whole intro panel when the player goes on, so the guide is moved out
        // to the panel's parent to stay in view.
        MoveGuide(intro.Parent!);
    }

    IEnumerator HighlightLevel()
    {
        // The guide goes in before Show, so it appears with this panel and later fades with it.
        MoveGuide(GetStep(STEP_LEVEL)!.Transform);
        skipPanel.SetActive(false);
        Show(STEP_LEVEL);
        Highlight(missionPassPanel.GetLevelRoot(), HighlightVisibleType.Active);
        yield return ShowSkipPanelWithDelay();
    }

    IEnumerator HighlightRewardItem()
    {
        skipPanel.SetActive(false);
        yield return HideHighlightObject();
        if (missionPassPanel.GetActiveRewardItem(activeRewardItemIndex)?.GetComponent<MissionPassItemContainer>() is not { } item)
        {
            // PlayStep reads this flag when the routine ends and goes on without a touch, though
            // it still waits for hideDuration.
            SkipStep();
            yield break;
        }
        Show(STEP_REWARDITEM);
        Highlight(item.BasicItem.BonusElement.RectTransform, HighlightVisibleType.Alpha);
        yield return ShowSkipPanelWithDelay();
    }

    IEnumerator HighlightUnlock()
    {
        // Unlike in the earlier steps skipPanel isn't switched on again, so a touch just anywhere
        // doesn't go on here.
        skipPanel.SetActive(false);
        yield return HideHighlightObject();
        if (MyInfo.MissionPassProduct.HasPurchasedPass)
        {
            SkipStep();
            yield break;
        }
        Show(STEP_OPEN_UNLOCK);
        MissionPassUnlockButton unlock = missionPassPanel.UnlockButton;
        unlock.animator.Enabled = false;
        Highlight(unlock.RectTransform, HighlightVisibleType.Active);
        unlock.animator.Enabled = true;
    }

    void OpenUnlock(Action onPurchaseClose)
    {
        // A skipped step still runs this, so with a pass already bought the hold is released here
        // without the purchase popup.
        if (MyInfo.MissionPassProduct.HasPurchasedPass)
        {
            onPurchaseClose();
            return;
        }
        highlightPanel.Dispose();
        missionPassPanel.OpenPurchasePopup(null, onPurchaseClose);
    }

    IEnumerator ShowSkipPanelWithDelay()
    {
        skipPanel.SetActive(false);
        yield return Wait.Seconds(skipPanelDelay);
        skipPanel.SetActive(true);
    }

    IEnumerator HideHighlightObject()
    {
        highlightObjectInfo?.SetCloneActive(false, true);
        // Leaves time for the fade before Dispose: with the defaults, 0.2 s of hiding the old
        // panel and 0.3 s here put the next one 0.5 s after the touch.
        yield return Wait.Seconds(HighlightFadeTime);
        highlightPanel.Dispose();
    }

    void Highlight(RectTransform part, HighlightVisibleType visibleType)
    {
        highlightPanel.Register(highlightObjectInfo = new HighlightObjectInfo(part, visibleType, initialActive: true));
        // The copy still takes no touches, but its buttons keep their colours.
        highlightObjectInfo.clonedTransform!.GetComponent<CanvasGroup>()!.interactable = true;
    }

    void MoveGuide(Transform parent)
    {
        guide?.SetParent(parent, false);
        guide?.SetAsFirstSibling();
    }
}
