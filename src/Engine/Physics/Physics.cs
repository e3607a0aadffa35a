namespace Pelmora.Engine;

using System.Numerics;

public readonly record struct ColliderHit(Collider Collider, Vector3 Point, float Distance);

/// <summary>Questions about the shapes of the loaded scenes.</summary>
public static class Physics
{
    /// <summary>Every active shape on these layers that a sphere touches.</summary>
    public static int OverlapSphere(Vector3 center, float radius, int layerMask, List<Collider> found)
    {
        found.Clear();
        TrackedList? colliders = World.Current?.Tracked(typeof(Collider));
        for (int i = 0; i < colliders?.Count; i++)
            if (IsOn(colliders[i], layerMask) && colliders[i] is Collider collider && Vector3.DistanceSquared(collider.ClosestPoint(center), center) <= radius * radius)
                found.Add(collider);
        return found.Count;
    }

    /// <summary>Every active shape that a sphere meets on its way along the ray, nearest first.</summary>
    public static int SphereCast(Ray ray, float radius, int layerMask, List<ColliderHit> hits, float limit = 1000)
    {
        hits.Clear();
        TrackedList? colliders = World.Current?.Tracked(typeof(Collider));
        for (int i = 0; i < colliders?.Count; i++)
            if (IsOn(colliders[i], layerMask) && colliders[i] is Collider collider && collider.Cast(ray, radius, limit) is { } distance)
                hits.Add(new ColliderHit(collider, collider.ClosestPoint(ray.At(distance)), distance));
        hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        return hits.Count;
    }

    static bool IsOn(Component component, int layerMask) => (layerMask & 1 << component.SceneObject.Layer) != 0;
}
