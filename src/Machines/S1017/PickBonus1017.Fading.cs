/*
 * Fades the intro, the pick screen and the background of the current stage in and out, as
 * coroutines that the rest of the class waits for. FadeViewInitialize makes the groups
 * transparent, ShowIntro leads from the intro to the pick screen, and FadeAway ends the bonus.
 * currentStage must be set beforehand, since Background chooses its group by it.
 */
namespace SlotGame.Machine.S1017;

using System.Collections;
using Pelmora.Engine;

/// <summary>How the screens of the money-box pick come and go. Figures fade with the group that they are in.</summary>
partial class PickBonus1017
{
    public CanvasGroup regularBG;
    public CanvasGroup finalBG;
    public CanvasGroup introStep;
    public CanvasGroup pickStep;
    public float fadeInTime = 1;
    public float fadeOutTime = 0.5f;

    Stage currentStage;

    CanvasGroup Background => currentStage == Stage.Final ? finalBG : regularBG;

    void FadeViewInitialize()
    {
        introStep.alpha = pickStep.alpha = regularBG.alpha = finalBG.alpha = 0;
        introStep.SceneObject.SetActive(false);
        pickStep.SceneObject.SetActive(false);
        regularBG.SceneObject.SetActive(currentStage == Stage.Regular);
        finalBG.SceneObject.SetActive(currentStage == Stage.Final);
    }

    IEnumerator ShowIntro(SlotMachine.HoldType holdType)
    {
        introStep.SceneObject.SetActive(true);
        introStep.TweenFade(1, fadeInTime);
        Background.TweenFade(1, fadeInTime);
        // Twice the fade: at the default of 1 the intro takes 1 s to appear and stands for
        // another. A touch meanwhile has already set isIntroTouch, and then no timed start is
        // needed.
        yield return Wait.Seconds(2 * fadeInTime);
        if (!isIntroTouch)
            autoPick.Start(this, holdType, holdTypeOffWaitingTime, startBtn.clicked.Invoke);
        while (!isIntroTouch)
            yield return null;
        introStep.TweenFade(0, fadeOutTime);
        yield return Wait.Seconds(fadeOutTime);
        introStep.SceneObject.SetActive(false);
        pickStep.SceneObject.SetActive(true);
        bgmSound.Play();
        pickStep.TweenFade(1, fadeInTime);
    }

    IEnumerator FadeAway()
    {
        pickStep.TweenFade(0, fadeOutTime);
        Background.TweenFade(0, fadeOutTime);
        bgmSound.Stop();
        closeSound.Play();
        yield return Wait.Seconds(fadeOutTime);
    }
}
