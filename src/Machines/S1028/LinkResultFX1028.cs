/*
 * Moves a spark in stages that the caller runs in turn: Ready places it at scale 0, Spread lets it
 * grow and spring out, Move sends it along a curve, and DisAppear shrinks it. The trail's length
 * in time is switched between 0 and its authored value, so that it shows only on the flight.
 */
namespace SlotGame.Machine.S1028;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>A spark that springs out of a place, and then flies off with a coloured trail.</summary>
public sealed class LinkResultFX1028 : Component
{
    public TrailRenderer trail;
    public CurveMovement curve;
    [Authored(Min = 1)] public Gradient[] trailColors = [];

    float trailTime;

    public void Ready(Vector3 start)
    {
        trail.time = 0;
        Transform.Position = start;
        Transform.LocalScale = Vector3.Zero;
        Transform.LocalRotation = Quaternion.Identity;
        trail.line.colors = GetTrailColor();
    }

    public IEnumerator Spread(Vector3 localPosition, float duration, Ease ease)
    {
        trail.time = 0;
        Transform.TweenScale(1, duration);
        yield return Transform.TweenLocalMove(localPosition, duration).SetEase(ease);
    }

    public IEnumerator Move(Vector3 destination, float duration, float curveMin, float curveMax)
    {
        trail.time = trailTime;
        (curve.duration, curve.min, curve.max) = (duration, curveMin, curveMax);
        curve.Move(destination);
        yield return Wait.Seconds(duration);
    }

    public IEnumerator DisAppear(float duration, Ease ease)
    {
        yield return Transform.TweenScale(0, duration).SetEase(ease);
    }

    public void ClearFX() => trail.Clear();

    /// <summary>
    /// Keeps the authored trail time before Ready sets it to 0; Move could not restore it
    /// otherwise.
    /// </summary>
    protected override void Awake() => trailTime = trail.time;

    Gradient GetTrailColor() => Chance.Pick(trailColors);
}
