/*
 * Answers distance queries for spheres, boxes and capsules through one operation, the nearest
 * point of a shape in world space. Physics.OverlapSphere measures from that point to its centre,
 * and Physics.SphereCast goes through Cast, which marches along the ray using the same operation.
 * A shape must hand back the given point itself when it lies inside, or distances there would not
 * be 0.
 */
namespace Pelmora.Engine;

using System.Numerics;

/// <summary>A shape that can be found by queries. Nothing collides by itself.</summary>
[Tracked]
public abstract class Collider : Component
{
    public Vector3 center;

    /// <summary>The point of the shape that lies nearest; the point itself when it lies inside.</summary>
    public abstract Vector3 ClosestPoint(Vector3 point);

    /// <summary>The distance along the ray at which a sphere first touches the shape, or null.</summary>
    internal float? Cast(Ray ray, float radius, float limit)
    {
        // No surface is nearer than the gap, so each step may go that far, provided the ray's
        // direction has length 1. With radius 1 and a surface 9.5 ahead it steps 8.5, finds no gap
        // and returns 8.5.
        float distance = 0;
        for (int step = 0; step < 128 && distance <= limit; step++)
        {
            Vector3 at = ray.At(distance);
            float gap = Vector3.Distance(ClosestPoint(at), at) - radius;
            if (gap < 1e-3f)
                return distance;
            distance += gap;
        }
        return null;
    }

    private protected Vector3 WorldCenter => Transform.TransformPoint(center);

    private protected float WorldScale
    {
        get
        {
            // The largest axis scales every radius, without its sign: (1, -3, 2) gives 3.
            Vector3 scale = Vector3.Abs(Transform.LossyScale);
            return MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
        }
    }
}

public sealed class SphereCollider : Collider
{
    public float radius = 0.5f;

    public override Vector3 ClosestPoint(Vector3 point)
    {
        Vector3 middle = WorldCenter, away = point - middle;
        float reach = radius * WorldScale, distance = away.Length();
        return distance <= reach ? point : middle + away * (reach / distance);
    }
}

public sealed class BoxCollider : Collider
{
    public Vector3 size = Vector3.One;

    public override Vector3 ClosestPoint(Vector3 point)
    {
        Vector3 local = Transform.InverseTransformPoint(point);
        Vector3 inside = Vector3.Clamp(local, center - size / 2, center + size / 2);
        return inside == local ? point : Transform.TransformPoint(inside);
    }
}

/// <summary>An upright line with a thickness.</summary>
public sealed class CapsuleCollider : Collider
{
    public float radius = 0.5f;
    public float height = 2;

    public override Vector3 ClosestPoint(Vector3 point)
    {
        // Height includes the round ends: 2 with radius 0.5 leaves a line from -0.5 to 0.5, and
        // anything below twice the radius leaves a point.
        float half = MathF.Max(0, height / 2 - radius);
        Vector3 low = Transform.TransformPoint(center - new Vector3(0, half, 0)), high = Transform.TransformPoint(center + new Vector3(0, half, 0));
        Vector3 line = high - low;
        // A line without length would divide by zero.
        float share = line.LengthSquared() < 1e-12f ? 0 : Math.Clamp(Vector3.Dot(point - low, line) / line.LengthSquared(), 0, 1);
        Vector3 nearest = low + line * share, away = point - nearest;
        float reach = radius * WorldScale, distance = away.Length();
        return distance <= reach ? point : nearest + away * (reach / distance);
    }
}
