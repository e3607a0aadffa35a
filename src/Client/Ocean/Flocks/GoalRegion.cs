namespace Keltro.Ocean;

using System.Numerics;
using Pelmora.Engine;

/// <summary>A goal, and when it was set.</summary>
public readonly record struct GoalPosition(Vector3 value, float timeCreated)
{
    public GoalPosition(Vector3 value) : this(value, Clock.Now)
    {
    }
}

/// <summary>One of the places along the rim of a school's goal cylinder between which it wanders.</summary>
public sealed class GoalRegion
{
    Vector3 originCenter;
    Vector2 originHeightRange;
    float offsetZ;

    public Vector3 center { get; private set; }
    public float radius { get; private set; }
    public Vector2 heightRange { get; private set; }

    public void Update(Vector3 center, Vector2 heightRange, float radius)
    {
        this.center = originCenter = center;
        this.heightRange = originHeightRange = heightRange;
        this.radius = radius;
        offsetZ = 0;
    }

    /// <returns>Whether anything has changed; only the depth is compared.</returns>
    public bool UpdateCenter(float z, float y)
    {
        if (z == offsetZ)
            return false;
        offsetZ = z;
        center = originCenter + new Vector3(0, y, z);
        heightRange = originHeightRange + new Vector2(y);
        return true;
    }
}
