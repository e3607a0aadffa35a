namespace Keltro.Ocean;

using System.Numerics;
using Pelmora.Engine;

/// <summary>How far one follower has come on a waypoint's paths.</summary>
public sealed class FlockPathInfo
{
    public const int None = -1;

    public int pathIndex;
    public int nodeIndex;
    public float distance;
    public Quaternion rotation;
    public Vector3 position;

    /// <summary>When the last path ended; 0 before.</summary>
    public float timeEnd;

    public float timeBegin;

    public bool IsFinished => pathIndex == None;

    public bool IsRunning => nodeIndex != None;

    /// <summary>Brings a follower these shares of the way to its point on the path.</summary>
    public void Pull(Transform follower, float positionShare, float rotationShare)
    {
        follower.Position = Vector3.Lerp(follower.Position, position, Math.Clamp(positionShare, 0, 1));
        follower.Rotation = Quaternion.Lerp(follower.Rotation, rotation, Math.Clamp(rotationShare, 0, 1));
    }
}
