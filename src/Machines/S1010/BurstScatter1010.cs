/*
 * Moves one spark through its life, which the caller drives in the order Ready, Appear, Move,
 * DisAppear, waiting for what each step returns. The steps start tweens and return at once, so the
 * waits are what keeps them from overlapping.
 */
namespace SlotGame.Machine.S1010;

using System.Numerics;
using Pelmora.Engine;

/// <summary>A spark that leaps off a scatter and follows it to the clock. Each step answers how long to wait for it.</summary>
public sealed class BurstScatter1010 : Component
{
    const float LeastBend = 0.1f;

    public TrailRenderer trail;
    public CurveMovement curve;
    public float curveMax = 0.5f;
    public float initScale, startSacle = 1, disappearSacle;
    public float durationAppear = 0.3f, durationMove = 0.7f, durationDisappear = 0.5f;
    public Ease easeAppear = Ease.OutQuint, easeDisappear = Ease.OutCubic;
    public Gradient[] trailColors = [];

    public Gradient GetTrailColor() => Chance.Pick(trailColors);

    public void Ready(Transform parent, Vector3 startPos)
    {
        Transform.SetParent(parent, true);
        Transform.Position = startPos;
        // With initScale left at 0 the spark can't be seen until Appear scales it up.
        Transform.LocalScale = new Vector3(initScale);
        Transform.LocalEuler = Vector3.Zero;
        trail.line.colors = GetTrailColor();
    }

    public Wait Appear(Vector3 posLocal)
    {
        Transform.TweenLocalMove(posLocal, durationAppear).SetEase(easeAppear);
        Transform.TweenScale(startSacle, durationAppear);
        return Wait.Seconds(durationAppear);
    }

    public Wait Move(Vector3 dest, float curveFactor)
    {
        curve.duration = durationMove;
        // Equal bounds fix the bend to one drawn value. A factor of 1 gives 0.1 to 0.5, and -1 the
        // same to the other side.
        curve.min = curve.max = Chance.Range(LeastBend, curveMax) * curveFactor;
        curve.Move(dest);
        return Wait.Seconds(durationMove);
    }

    public Tween DisAppear() => Transform.TweenScale(disappearSacle, durationDisappear).SetEase(easeDisappear);

    protected override void OnDisable() => trail.Clear();
}
