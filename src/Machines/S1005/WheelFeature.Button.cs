/*
 * Shows and hides the wheel's spin button, and a tooltip that rises into place, stays for a while
 * and fades. Each change first stops the animations still running on the same object, so quick
 * changes of grade can't leave two of them pulling at it.
 */
namespace SlotGame.Machine.S1005;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>The spin button, and the tooltip that it shows for a locked grade.</summary>
partial class WheelFeature
{
    const float TooltipDrop = 20, TooltipFade = 0.3f;

    public CanvasGroup spinButton;
    public Image spinButtonImage;

    /// <summary>Its tint while a grade is selected that can't be spun.</summary>
    public Color lockedButtonColor = Color.Hex("70708a");

    public Curve spinButtonAnimCurve = Curve.EaseInOut();
    public float spinButtonAnimDuration = 0.5f;
    public Image needMorePointsTooltip;

    /// <summary>
    /// Both movements are measured from this resting place and not from the current one, so a
    /// tooltip cut off midway doesn't drift.
    /// </summary>
    Vector3 needMorePointsTooltipDefaultPos;

    void SetEnableSpinButton(bool isOn)
    {
        spinButton.blocksTouches = spinButton.interactable = isOn;
        // A growth still running would go on changing the scale that is set below.
        Tweens.Kill(spinButton.Transform);
        spinButton.SceneObject.SetActive(isOn);
        spinButton.Transform.LocalScale = isOn ? new Vector3(0.3f, 0.3f, 1) : Vector3.One;
        if (!isOn)
            return;
        spinButton.alpha = 0;
        spinButton.TweenFade(1, spinButtonAnimDuration);
        spinButton.Transform.TweenScale(Vector3.One, spinButtonAnimDuration).SetEase(spinButtonAnimCurve);
    }

    void ShowNeedMorePointsTooltip()
    {
        StopTooltip();
        // Started by name, so that StopTooltip can find it by the same name.
        StartRoutine(nameof(ShowNeedMorePointsTooltipRoutine));
    }

    void HideNeedMorePointsTooltip()
    {
        StopTooltip();
        needMorePointsTooltip.TweenFade(0, TooltipFade);
        needMorePointsTooltip.Transform.TweenLocalMoveY(needMorePointsTooltipDefaultPos.Y - TooltipDrop, TooltipFade).SetEase(Ease.OutQuint);
    }

    void StopTooltip()
    {
        StopRoutine(nameof(ShowNeedMorePointsTooltipRoutine));
        // The fade runs on the image and the movement on its transform, so each has to be stopped
        // separately.
        Tweens.Kill(needMorePointsTooltip);
        Tweens.Kill(needMorePointsTooltip.Transform);
    }

    IEnumerator ShowNeedMorePointsTooltipRoutine()
    {
        needMorePointsTooltip.TweenFade(1, TooltipFade);
        needMorePointsTooltip.Transform.LocalPosition = needMorePointsTooltipDefaultPos - Vector3.UnitY * TooltipDrop;
        needMorePointsTooltip.Transform.TweenLocalMoveY(needMorePointsTooltipDefaultPos.Y, 0.5f).SetEase(Ease.OutBack);
        yield return Wait.Seconds(3);
        // This also stops the routine it is called from, so it has to remain the last step.
        HideNeedMorePointsTooltip();
    }
}
