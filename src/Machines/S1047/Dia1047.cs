/*
 * Moves, fades and scales one diamond on separate tweens, so that EffectPlayer1047 can run them
 * side by side. Appear has to come first on each use, because a diamond from the pool still has
 * the place, scale and alpha of its last flight.
 */
namespace SlotGame.Machine.S1047;

using System.Numerics;
using Pelmora.Engine;

/// <summary>A diamond on its way to the gauge.</summary>
public sealed class Dia1047 : Component
{
    public SkeletonAnimation skeleton;
    public CurveMovement curveMove;

    Tween? skeletonColorTween;
    Tween? skeletonScaleTween;

    public void Appear(Vector3 start)
    {
        Transform.Position = start;
        Transform.LocalScale = Vector3.One;
        SetSkeletonAlpha(1);
    }

    /// <returns>What to wait for.</returns>
    public object Move(Vector3 end, float duration, Curve curve) => Transform.TweenMove(end, duration).SetEase(curve);

    /// <returns>What to wait for.</returns>
    public object CurveMove(Vector3 end, float duration, Curve curve, float min, float max)
    {
        // The mover reads its settings from its fields, so they are set before the move starts.
        curveMove.animationCurve = curve;
        curveMove.duration = duration;
        curveMove.min = min;
        curveMove.max = max;
        return curveMove.WaitForMoveComplete(end);
    }

    public void Fade(float end, float duration, Curve curve)
    {
        // An older fade would go on writing the colour against the new one. The new fade starts
        // from full alpha.
        skeletonColorTween?.Kill();
        SetSkeletonAlpha(1);
        skeletonColorTween = skeleton.TweenFade(end, duration).SetEase(curve);
    }

    public void Scale(float end, float duration, Curve curve)
    {
        // Unlike Fade, this starts from the present scale, which Appear sets to 1.
        skeletonScaleTween?.Kill();
        skeletonScaleTween = Transform.TweenScale(end, duration).SetEase(curve);
    }

    void SetSkeletonAlpha(float alpha) => skeleton.color = skeleton.color.WithAlpha(alpha);
}
