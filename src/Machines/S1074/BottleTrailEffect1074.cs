/*
 * Flies a multiplier badge from one point to another, then lingers for a moment. Play is a
 * coroutine that restarts the object and moves it, while Stop hides it, which also ends a flight
 * under way.
 */
namespace SlotGame.Machine.S1074;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>Carries the multiplier from its bottle to a winning symbol.</summary>
public sealed class BottleTrailEffect1074 : Component
{
    public MultiplyView1074 multiplyView;
    public float bottleTrailTime = 0.8f;
    public Curve bottleTrailAnimCurve = Curve.Linear();
    public float bottleTrailAfterDelay = 0.3f;

    public IEnumerator Play(int multiply, Vector2 startPos, Vector2 endPos)
    {
        multiplyView.Set(multiply);
        Stop();
        // Placed while hidden, so that it does not show for a moment where the last flight ended.
        // Switching it on again also starts its clip over.
        Transform.Position = new Vector3(startPos, 0);
        SceneObject.SetActive(true);
        Tween flight = Transform.TweenMove(new Vector3(endPos, 0), bottleTrailTime).SetEase(bottleTrailAnimCurve);
        // Hiding this object or a parent kills the tween at its next update, so that Stop need not
        // know of the flight.
        yield return flight.OnUpdate(() =>
        {
            if (!SceneObject.ActiveInHierarchy)
                flight.Kill();
        });
        yield return Wait.Seconds(bottleTrailAfterDelay);
    }

    public void Stop() => SceneObject.SetActive(false);
}
