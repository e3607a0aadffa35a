/*
 * Moves the camera between reels and wheel, and scales the machine while a wedge is shown. The
 * entry and wheel states run these routines, either waiting for them or letting them run
 * alongside. One tween is remembered for the camera and one for the scale, so that a new move can
 * end the one before.
 */
namespace SlotGame.Machine.S1050;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>The camera looks up to the wheel, and the machine grows towards the wedge that has won.</summary>
partial class SlotMachine1050
{
    [AuthoredRecord]
    public sealed class CameraMoveInfo
    {
        public float moveY;
        public float moveDelay;
        public float moveDuration = 1;
        public Curve moveAnimationCurve = Curve.EaseInOut();
    }

    [AuthoredRecord]
    public sealed class ScaleInfo
    {
        public float scale = 1;
        public float delay;
        public float duration = 0.6f;
        public Curve animationCurve = Curve.EaseInOut();
    }

    const float VignetteTime = 0.3f;

    /// <summary>The scene's, unless one is given.</summary>
    [NotAuthored] public Camera? slotCamera;

    /// <summary>The camera's ways count in its scale.</summary>
    public Transform portraitTransform;
    public Transform machineRoot;
    public Image topVignetting;
    public CameraMoveInfo introLookUp = new();
    public CameraMoveInfo introLookDown = new();
    public CameraMoveInfo wheelLookUp = new();
    public CameraMoveInfo wheelLookDown = new();
    public CameraMoveInfo wheelMoveWithScaleUp = new();
    public ScaleInfo wheelScaleUp = new();
    public ScaleInfo wheelScaleDown = new();

    /// <summary>
    /// Taken from the image when the machine awakes, before any fade changes it. Looking back down
    /// fades to this value.
    /// </summary>
    float topVignettingDefaultAlpha;
    Tween? cameraTween;
    Tween? machineScaleTween;
    BarSwitch? bars;

    /// <summary>The camera isn't the machine's, and may outlive it.</summary>
    protected override void OnDestroy()
    {
        // Ended first, or it could go on moving a camera that has just been put back.
        cameraTween?.Kill();
        if (slotCamera.Exists())
            slotCamera.Transform.LocalPosition = slotCamera.Transform.LocalPosition with { Y = 0 };
        base.OnDestroy();
    }

    void ControlTopAndBottomUI(bool isOn, bool top, bool bottom, bool other, float delay) => (bars ??= new(this)).Set(isOn, top, bottom, delay, other);

    IEnumerator MoveCamera(float alpha, float alphaDuration, CameraMoveInfo moveInfo)
    {
        // The wheel starts moves without waiting for them, and two tweens must not pull at the
        // same height.
        cameraTween?.Kill();
        topVignetting.TweenFade(alpha, alphaDuration);
        // The target grows with the portrait scale: a moveY of 10 at scale 0.8 ends at 8. Without
        // a camera there is no tween to wait for, but the fade still runs.
        yield return cameraTween = slotCamera.OrNull()?.Transform.TweenLocalMoveY(moveInfo.moveY * portraitTransform.LocalScale.Y, moveInfo.moveDuration)
            .SetDelay(moveInfo.moveDelay).SetEase(moveInfo.moveAnimationCurve);
    }

    IEnumerator PlayScaleAnimation(ScaleInfo scaleInfo)
    {
        machineScaleTween?.Kill();
        yield return machineScaleTween = machineRoot.TweenScale(new Vector3(scaleInfo.scale, scaleInfo.scale, 1), scaleInfo.duration)
            .SetDelay(scaleInfo.delay).SetEase(scaleInfo.animationCurve);
    }
}
