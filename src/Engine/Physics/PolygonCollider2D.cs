namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Thin walls from point to point, which hold a <see cref="Body2D"/> for as long as they are enabled.</summary>
[Tracked]
public sealed class PolygonCollider2D : Component
{
    /// <summary>In the object's own space. The last isn't joined to the first.</summary>
    public Vector2[] points = [];

    internal int EdgeCount => points.Length - 1;

    internal Vector2 ClosestPoint(int edge, Vector2 place)
    {
        Vector2 from = InWorld(edge), line = InWorld(edge + 1) - from;
        return from + line * Math.Clamp(Vector2.Dot(place - from, line) / line.LengthSquared(), 0, 1);
    }

    Vector2 InWorld(int index)
    {
        Vector3 point = Transform.TransformPoint(new Vector3(points[index], 0));
        return new Vector2(point.X, point.Y);
    }
}
