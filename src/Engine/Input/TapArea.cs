namespace Pelmora.Engine;

using System.Numerics;

public enum TapShape
{
    Box,
    Circle,
    Polygon,
}

/// <summary>Makes an object of the world answer pointers, in a flat shape of its own space. Whichever camera sees its layer counts.</summary>
[Tracked]
public sealed class TapArea : Component
{
    public TapShape shape;
    public Vector2 center;

    /// <summary>For a box.</summary>
    public Vector2 size = Vector2.One;

    /// <summary>For a circle.</summary>
    public float radius = 0.5f;

    /// <summary>The corners of a polygon, one after the other.</summary>
    public Vector2[] points = [];

    public bool Contains(Vector2 local)
    {
        local -= center;
        return shape switch
        {
            TapShape.Circle => local.LengthSquared() <= radius * radius,
            TapShape.Box => MathF.Abs(local.X) <= size.X / 2 && MathF.Abs(local.Y) <= size.Y / 2,
            _ => IsInside(local),
        };
    }

    bool IsInside(Vector2 at)
    {
        bool inside = false;
        for (int i = 0, j = points.Length - 1; i < points.Length; j = i++)
        {
            Vector2 a = points[i], b = points[j];
            if (a.Y > at.Y != b.Y > at.Y && at.X < (b.X - a.X) * (at.Y - a.Y) / (b.Y - a.Y) + a.X)
                inside = !inside;
        }
        return inside;
    }
}
