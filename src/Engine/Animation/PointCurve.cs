/*
 * Answers where a line lies, and which way it runs, at a distance along it. Place works on a
 * running number whose whole part names the segment and whose fraction the way through it;
 * PathMeasure samples Place once, then turns distances into such numbers.
 */
namespace Pelmora.Engine;

using System.Numerics;

/// <summary>A line through points, smooth or straight, by distance.</summary>
sealed class PointCurve
{
    readonly IReadOnlyList<Vector3> points;
    readonly bool closed;
    readonly bool straight;
    readonly int segments;
    readonly PathMeasure measure;

    public PointCurve(IReadOnlyList<Vector3> points, bool closed, bool straight, int resolution)
    {
        this.points = points;
        this.closed = closed;
        this.straight = straight;
        // Four points make three segments when open and four when closed, the last leading back to
        // the start.
        segments = Math.Max(0, closed ? points.Count : points.Count - 1);
        // Place is called during this construction, so all other fields must be set before. A
        // straight segment is measured exactly in one piece.
        measure = new PathMeasure(segments, straight ? 1 : resolution, Place);
    }

    public float Length => measure.Length;

    public Vector3 PointAt(float distance) => Place(measure.Find(distance));

    public Vector3 DirectionAt(float distance)
    {
        const float Near = 0.01f;
        float at = measure.Find(distance);
        // At the ends one of the two samples is clamped, leaving a one-sided difference.
        Vector3 way = Place(MathF.Min(at + Near, segments)) - Place(MathF.Max(at - Near, 0));
        return way.LengthSquared() < 1e-12f ? Vector3.UnitZ : Vector3.Normalize(way);
    }

    Vector3 Place(float at)
    {
        if (segments == 0)
            return points.Count == 0 ? default : points[0];
        // The very end falls into the last segment with t = 1, not into one beyond.
        int segment = Math.Clamp((int)at, 0, segments - 1);
        float t = at - segment;
        Vector3 from = Point(segment), to = Point(segment + 1);
        if (straight)
            return from + (to - from) * t;
        Vector3 before = Point(segment - 1), after = Point(segment + 2);
        return 0.5f * (2 * from + (to - before) * t + (2 * before - 5 * from + 4 * to - after) * (t * t) + (3 * from - before - 3 * to + after) * (t * t * t));
    }

    /// <summary>Beyond the ends of an open line it goes on as it came.</summary>
    Vector3 Point(int index)
    {
        if (closed)
            return points[(index + points.Count) % points.Count];
        // Mirrors the neighbour: points at 0 and 3 give -3 before the start.
        if (index < 0)
            return 2 * points[0] - points[1];
        return index < points.Count ? points[index] : 2 * points[^1] - points[^2];
    }
}
