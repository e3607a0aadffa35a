/*
 * Cuts drawn shapes to a rectangle that may stand at any angle in the world. Set reduces the
 * rectangle to two unit axes and a range along each, so that every later test is a pair of dot
 * products. Nested rectangles merge into one range while their axes agree; otherwise the outer one
 * stays reachable through Outer, and Contains, MissesAll and Cut do not look at it, so callers
 * must follow that chain themselves.
 */
namespace Pelmora.Engine;

using System.Numerics;

/// <summary>A rectangle standing in the world that drawings in its plane are cut to.</summary>
sealed class Clip
{
    /// <summary>Four corners, cut at four edges.</summary>
    public const int MostCorners = 8;

    Vector3 right;
    Vector3 up;
    Vector2 min;
    Vector2 max;

    /// <summary>Another one to be cut to as well, turned differently.</summary>
    public Clip? Outer { get; private set; }

    /// <summary>Takes the rectangle, narrowed by an outer one where both are turned alike.</summary>
    public void Set(Rect area, Transform transform, Clip? outer)
    {
        Vector3 corner = transform.TransformPoint(new Vector3(area.Min, 0));
        Vector3 alongX = transform.TransformPoint(new Vector3(area.XMax, area.YMin, 0)) - corner;
        Vector3 alongY = transform.TransformPoint(new Vector3(area.XMin, area.YMax, 0)) - corner;
        float width = alongX.Length(), height = alongY.Length();
        Outer = null;
        if (width < 1e-9f || height < 1e-9f)
        {
            min = max = Vector2.Zero;
            return;
        }
        right = alongX / width;
        up = alongY / height;
        // Ranges are measured from the world's origin, not from the corner, so two clips with
        // equal axes can be compared directly.
        min = new Vector2(Vector3.Dot(corner, right), Vector3.Dot(corner, up));
        max = min + new Vector2(width, height);
        if (outer is null)
            return;
        // Ranges along different axes can't be intersected. Axes both turned by 0.0001 radians
        // already differ by about 2e-8 and count as different.
        if (Vector3.DistanceSquared(right, outer.right) + Vector3.DistanceSquared(up, outer.up) > 1e-8f)
        {
            Outer = outer;
            return;
        }
        // Rectangles that don't overlap leave min above max, which no point satisfies.
        min = Vector2.Max(min, outer.min);
        max = Vector2.Min(max, outer.max);
        Outer = outer.Outer;
    }

    public bool Contains(Vector3 point)
    {
        float x = Vector3.Dot(point, right), y = Vector3.Dot(point, up);
        return x >= min.X && x <= max.X && y >= min.Y && y <= max.Y;
    }

    /// <summary>Whether all corners lie beyond the same edge.</summary>
    public bool MissesAll(ReadOnlySpan<Vertex> corners)
    {
        // One bit per edge, and each corner keeps only the edges it is beyond too: 5 (left and
        // below) and then 4 (below) leaves 4. False doesn't prove an overlap, as a shape may pass
        // a corner of the rectangle diagonally.
        int beyond = 15;
        foreach (ref readonly Vertex v in corners)
        {
            float x = Vector3.Dot(v.Position, right), y = Vector3.Dot(v.Position, up);
            beyond &= (x <= min.X ? 1 : 0) | (x >= max.X ? 2 : 0) | (y <= min.Y ? 4 : 0) | (y >= max.Y ? 8 : 0);
            if (beyond == 0)
                return false;
        }
        return true;
    }

    /// <summary>Cuts a shape edge by edge and returns how many corners remain.</summary>
    public int Cut(ReadOnlySpan<Vertex> shape, Span<Vertex> result)
    {
        Span<Vertex> other = stackalloc Vertex[MostCorners];
        // The passes alternate between the two buffers, so the fourth ends in result. Upper limits
        // are tested with both signs turned, since -x >= -max means x <= max.
        int count = CutEdge(shape, other, right, min.X);
        count = CutEdge(other[..count], result, -right, -max.X);
        count = CutEdge(result[..count], other, up, min.Y);
        return CutEdge(other[..count], result, -up, -max.Y);
    }

    static int CutEdge(ReadOnlySpan<Vertex> shape, Span<Vertex> result, Vector3 inward, float edge)
    {
        int count = 0;
        for (int i = 0; i < shape.Length; i++)
        {
            ref readonly Vertex a = ref shape[i];
            ref readonly Vertex b = ref shape[i + 1 < shape.Length ? i + 1 : 0];
            float from = Vector3.Dot(a.Position, inward) - edge, to = Vector3.Dot(b.Position, inward) - edge;
            if (from >= 0 && count < result.Length)
                result[count++] = a;
            // The side changes here, so from and to differ and the division is sound: 3 and -1
            // give 0.75 of the way from a to b.
            if (from >= 0 != to >= 0 && count < result.Length)
                result[count++] = Between(a, b, from / (from - to));
        }
        return count;
    }

    static Vertex Between(in Vertex a, in Vertex b, float t)
    {
        uint color = a.Color;
        if (color != b.Color)
        {
            color = 0;
            for (int shift = 0; shift < 32; shift += 8)
            {
                // Each byte is blended alone, so none carries into its neighbour; adding 0.5
                // rounds, and 0 to 255 halfway gives 128.
                float from = a.Color >> shift & 0xff, to = b.Color >> shift & 0xff;
                color |= (uint)(from + (to - from) * t + 0.5f) << shift;
            }
        }
        return new Vertex { Position = Vector3.Lerp(a.Position, b.Position, t), Uv = Vector2.Lerp(a.Uv, b.Uv, t), Color = color };
    }
}
