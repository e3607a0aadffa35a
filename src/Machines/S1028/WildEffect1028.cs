/*
 * Appear sets the effect down and starts its trails, Move waits out the flight, and Disappear
 * stops the trails; they are run in that order.
 */
namespace SlotGame.Machine.S1028;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>A wild on its way into the pot.</summary>
public sealed class WildEffect1028 : Component
{
    const float FadeTime = 1.5f;

    public CurveMovement curve;
    public Particles[] particles = [];
    public float durationMove = 0.7f;

    public void Appear(Vector3 start)
    {
        Transform.Position = start;
        Array.ForEach(particles, trail => trail.Play());
    }

    /// <summary>
    /// The column picks the curve's range: 0 and 4 get 0.7 to 1, 1 and 3 get 0.4 to 0.6, the others
    /// -0.3 to 0.3.
    /// </summary>
    public IEnumerator Move(Vector3 destination, int col)
    {
        (curve.min, curve.max) = col switch { 0 or 4 => (0.7f, 1), 1 or 3 => (0.4f, 0.6f), _ => (-0.3f, 0.3f) };
        curve.duration = durationMove;
        curve.Move(destination);
        yield return Wait.Seconds(durationMove);
    }

    public IEnumerator Disappear()
    {
        Array.ForEach(particles, trail => trail.Stop());
        // Gives the last particles time to die out before the caller goes on.
        yield return Wait.Seconds(FadeTime);
    }
}
