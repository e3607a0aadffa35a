namespace Keltro.User;

using System.Numerics;

/// <summary>Where a fish swam when the sea was left.</summary>
public class FlockLocationInfo(Vector3 position, Quaternion rotation)
{
    public Vector3 position { get; } = position;

    public Quaternion rotation { get; } = rotation;
}
