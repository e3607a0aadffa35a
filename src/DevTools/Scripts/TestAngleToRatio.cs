namespace Pelmora.DevTools;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Raises a target to an angle above its source, at the distance and in the direction that it had at first.</summary>
public sealed class TestAngleToRatio : Component
{
    const float Shortest = 1e-5f;

    public Transform source;
    public Transform target;
    public float angleTarget = 45;

    Vector3 diff;
    float hLength;

    protected override void Start()
    {
        diff = target.Position - source.Position;
        hLength = new Vector2(diff.X, diff.Z).Length();
    }

    protected override void Update()
    {
        Vector3 direction = diff with { Y = MathF.Tan(float.DegreesToRadians(angleTarget)) * hLength };
        target.Position = source.Position + (direction.Length() > Shortest ? Vector3.Normalize(direction) : Vector3.Zero) * diff.Length();
    }
}
