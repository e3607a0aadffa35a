/*
 * Shows the rewards for the step just claimed and, when the day has no further step, a closing
 * message on the same panel. Setup must come before UpdateContent, which writes the stored step
 * number. The popup calls Next for the closing message, and OpenButton with "next" fades in the
 * continue button that Release fades out.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The rewards of one mission, and the word that the day is finished.</summary>
public class DailyMissionItemRewardPanel : BaseDailyMissionRewardPanel
{
    public const int INDEX_NEXT_STEP_IS_EMPTY = 1;

    public Text stepText;
    public AnimatorParser nextAnimation;
    public VisibleToggle nextTitleVisibleToggle;
    public Text nextMissionText;
    public Text continueText;
    public Button continueButton;
    public CanvasGroup continueButtonGroup;
    public AnimatorParser continueAnimation;

    int prevStep;

    /// <summary>
    /// The popup's CheckNextRoutine reads step 0 in here as a finished day and then calls Next.
    /// </summary>
    public DailyMissionInfo? NextQuestInfo { get; private set; }

    public void Setup(int prevStep, DailyMissionInfo? nextQuestInfo, List<RewardInfo> rewardInfos, Action<string> onAnimationEvent)
    {
        this.prevStep = prevStep;
        NextQuestInfo = nextQuestInfo;
        Setup(rewardInfos, onAnimationEvent);
    }

    public override void Reset()
    {
        base.Reset();
        Hide(continueButton, continueButtonGroup);
        nextTitleVisibleToggle.TurnOff();
        stepText.Content = nextMissionText.Content = "";
    }

    /// <summary>
    /// The continue button opens a second way back, for the closing message; GoBack then acts as a
    /// click on it.
    /// </summary>
    public override bool CanBack() => base.CanBack() || (!Popups.IsLoading() && continueButton.Interactable);

    public override void GoBack()
    {
        if (continueButton.Interactable)
            continueButton.clicked.Invoke();
        else
            base.GoBack();
    }

    public override IEnumerator UpdateContent()
    {
        stepText.Content = $"{prevStep}";
        return base.UpdateContent();
    }

    public override void OpenButton(string name)
    {
        base.OpenButton(name);
        if (name == "next")
            Fade(continueButton, continueButtonGroup, true);
    }

    public IEnumerator Next()
    {
        // The title is picked by position, so the constant must match the order of the titles in
        // the toggle.
        nextTitleVisibleToggle.TurnOnByIndexInMultiple(INDEX_NEXT_STEP_IS_EMPTY);
        nextMissionText.Content = "You finished all quests for today.";
        continueText.Content = "OK";
        nextAnimation.SetTrigger();
        yield return nextAnimation.WaitForDuration(0);
    }

    public override IEnumerator Release()
    {
        Fade(continueButton, continueButtonGroup, false);
        continueAnimation.SetTrigger();
        yield return continueAnimation.WaitForDuration(0);
    }
}
