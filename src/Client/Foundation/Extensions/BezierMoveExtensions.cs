/*
 * Takes the object's place at the time of the call as the first control point, then tweens a
 * parameter from 0 to 1 and puts the object at that point of the Bezier curve, in world or parent
 * space.
 */
namespace SlotGame;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Moves objects along a single curve that all way points pull at.</summary>
public static class BezierMoveExtensions
{
    public static Tween BezierMove(this Transform transform, Vector3[] wayPoints, float duration) =>
        transform.BezierMove(wayPoints, duration, false);

    public static Tween BezierLocalMove(this Transform transform, Vector3[] wayPoints, float duration) =>
        transform.BezierMove(wayPoints, duration, true);

    public static Tween BezierMove(this Transform transform, Vector3[] wayPoints, float duration, bool localPosition)
    {
        Vector3[] points = [localPosition ? transform.LocalPosition : transform.Position, .. wayPoints];
        Vector3[] work = new Vector3[points.Length];
        float value = 0;
        return Tweens.To(() => value, Move, 1, duration).SetTarget(transform);

        void Move(float newValue)
        {
            value = newValue;
            // FindPoint overwrites what it is given, so each step needs a fresh copy; otherwise
            // the curve would change while the object moves.
            points.CopyTo(work, 0);
            Vector3 place = FindPoint(work, Math.Clamp(value, 0, 1));
            if (localPosition)
                transform.LocalPosition = place;
            else
                transform.Position = place;
        }
    }

    /// <summary>Draws the points together, pair by pair, until one is left.</summary>
    static Vector3 FindPoint(Span<Vector3> points, float t)
    {
        // With 0, 10, 0 and t = 0.5 the first pass leaves 5, 5 and the second 5.
        for (; points.Length > 1; points = points[..^1])
            for (int i = 0; i + 1 < points.Length; i++)
                points[i] += (points[i + 1] - points[i]) * t;
        return points[0];
    }
}
