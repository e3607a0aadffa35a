namespace Keltro.Ocean;

using System.Numerics;
using Pelmora.Engine;

/// <summary>An agent with the shape of the collider on its object.</summary>
public class ColliderAgent : BaseAgent
{
    public Collider? CachedCollider => field ??= GetComponent<Collider>();

    public override Vector3 ClosestPoint(Vector3 from) => CachedCollider?.ClosestPoint(from) ?? Transform.Position;
}

/// <summary>Something that fish swim around.</summary>
public class ObstacleAgent : ColliderAgent;

/// <summary>Something that fish chase.</summary>
public class TargetAgent : ColliderAgent;

/// <summary>A flat agent, which only ever pushes along the depth.</summary>
public class Collider2DAgent : BaseAgent
{
    public Collider? CachedCollider => field ??= GetComponent<Collider>();

    public override Vector3 ClosestPoint(Vector3 from) => new(from.X, from.Y, Transform.Position.Z);
}

public class Obstacle2DAgent : Collider2DAgent;
