namespace Pelmora.Engine;

using System.Numerics;

/// <summary>
/// A smooth line through anchors whose control points place themselves: opposite each other, along the way from the anchor
/// before to the one after. It leaves its first anchor towards the second, and comes into the last from the one before.
/// </summary>
public sealed class BezierPath
{
    const int Resolution = 16;

    readonly Vector3[] points;
    readonly PathMeasure measure;

    public BezierPath(params ReadOnlySpan<Vector3> anchors)
    {
        if (anchors.Length < 2)
            throw new ArgumentException("A path needs two anchors");
        Segments = anchors.Length - 1;
        points = new Vector3[Segments * 3 + 1];
        for (int i = 0; i < anchors.Length; i++)
        {
            Vector3 before = i == 0 ? default : anchors[i] - anchors[i - 1], after = i == Segments ? default : anchors[i + 1] - anchors[i];
            Vector3 direction = Unit(Unit(before) + Unit(after));
            points[i * 3] = anchors[i];
            if (i > 0)
                points[i * 3 - 1] = anchors[i] - direction * (before.Length() / 3);
            if (i < Segments)
                points[i * 3 + 1] = anchors[i] + direction * (after.Length() / 3);
        }
        measure = new PathMeasure(Segments, Resolution, Place);
    }

    public int Segments { get; }

    public float Length => measure.Length;

    /// <param name="fraction">Of the length; beyond 0 and 1 the ends hold.</param>
    public Vector3 PointAt(float fraction) => Place(measure.Find(fraction * Length));

    /// <summary>Where the line leads at that fraction of its length.</summary>
    public Vector3 DirectionAt(float fraction)
    {
        (int first, float t) = Locate(measure.Find(fraction * Length));
        Vector3 a = points[first + 1] - points[first], b = points[first + 2] - points[first + 1], c = points[first + 3] - points[first + 2];
        float u = 1 - t;
        return Unit(a * (u * u) + b * (2 * u * t) + c * (t * t));
    }

    Vector3 Place(float at)
    {
        (int first, float t) = Locate(at);
        float u = 1 - t;
        return points[first] * (u * u * u) + points[first + 1] * (3 * u * u * t) + points[first + 2] * (3 * u * t * t) + points[first + 3] * (t * t * t);
    }

    (int First, float Share) Locate(float at)
    {
        int segment = Math.Clamp((int)at, 0, Segments - 1);
        return (segment * 3, at - segment);
    }

    static Vector3 Unit(Vector3 v) => v.LengthSquared() < 1e-12f ? default : Vector3.Normalize(v);
}
