/*
 * Shows a tooltip with one of two animation pairs, chosen by whether the week's points are
 * complete. Open activates the object and its close button before it triggers the animation. An
 * animation event named "close" starts CloseRoutine, which plays the closing animation, waits for
 * it and then deactivates the object. The remaining time is written from outside through
 * RemainingTimeText.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>Explains the week's points, or says that their reward was taken.</summary>
public class DailyMissionInfoTooltip : Component
{
    public AnimatorParser openAnimation_InProgress;
    public AnimatorParser closeAnimation_InProgress;
    public AnimatorParser openAnimation_Complete;
    public AnimatorParser closeAnimation_Complete;
    public Button closeButton;
    public Text remainingTimeText;

    public Text RemainingTimeText => remainingTimeText;

    /// <summary>
    /// Read afresh at each use, so it follows the state of the moment; a missing PointInfo counts
    /// as in progress.
    /// </summary>
    AnimationInfo Current => MyInfo.DailyMission.PointInfo?.state == DailyMissionPointState.Complete
        ? new(openAnimation_Complete, closeAnimation_Complete)
        : new(openAnimation_InProgress, closeAnimation_InProgress);

    public void Reset() => SceneObject.SetActive(false);

    public void Open()
    {
        SceneObject.SetActive(true);
        closeButton.SceneObject.SetActive(true);
        Current.open.SetTrigger();
    }

    public void Close() => Current.close.SetTrigger();

    public void OnAnimationEvent(string name)
    {
        if (name == "close")
            StartRoutine(CloseRoutine());
    }

    protected override void OnDisable() => closeButton.SceneObject.SetActive(false);

    IEnumerator CloseRoutine()
    {
        closeButton.SceneObject.SetActive(false);
        Close();
        yield return Current.close.WaitForDuration(0);
        Reset();
    }

    readonly record struct AnimationInfo(AnimatorParser open, AnimatorParser close);
}
