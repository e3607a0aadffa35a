/*
 * Moves named followers along timed paths by the clock. Setup enters a follower under its name,
 * and UpdateDistance, called again and again, turns the time since it began into a distance, a
 * position and a rotation. At the end of a path the repeat mode picks the next one or finishes the
 * run. The caller does the moving, from the FlockPathInfo it gets back.
 */
namespace Keltro.Ocean;

using Pelmora.Engine;

public enum FlockWaypointRepeat
{
    OnceInOrder = 0,
    LoopInOrder = 1,
    LoopInRandom = 2,
    None = 3,
}

public enum FlockWaypointType
{
    /// <summary>Followers are put onto the path instead of steering for it.</summary>
    OnTheRoad = 0,
}

/// <summary>Timed paths that any number of followers run along, each known by its name.</summary>
public sealed class FlockWaypoint : Component
{
    public List<PathPreset> pathPresets = [];
    public float maxDelayToNextPath = 3;
    public FlockWaypointRepeat repeat;
    public FlockWaypointType type;

    /// <summary>
    /// Callers get these objects themselves, not copies, and Setup reuses the one a name already
    /// has. Two followers with the same name would share one run.
    /// </summary>
    readonly Dictionary<string, FlockPathInfo> pathInfos = [];

    public float MaxDelayToNextPath => maxDelayToNextPath;
    public FlockWaypointType Type => type;
    public float TotalDuration => pathPresets.Sum(path => path.TotalDuration);
    public int PathCount => pathPresets.Count;

    /// <param name="timeBegin">Above 0 for a follower that has been under way since then.</param>
    public void Setup(string flockName, int pathIndex, float timeBegin)
    {
        if (!pathInfos.TryGetValue(flockName, out FlockPathInfo? info))
            pathInfos[flockName] = info = new FlockPathInfo();
        info.timeBegin = timeBegin;
        info.pathIndex = pathIndex;
        info.nodeIndex = FlockPathInfo.None;
        info.timeEnd = 0;
        info.distance = 0;
        // A begin of 0 means not started: the node index stays at None, and the first
        // UpdateDistance sets the clock.
        if (timeBegin != 0)
            Advance(info);
        SetPositionAndRotation(info);
    }

    public FlockPathInfo GetPathInfo(string flockName) => pathInfos[flockName];

    /// <summary>
    /// Must not be called again once the info is finished, because the path index is then -1 and
    /// the lookup would throw.
    /// </summary>
    public FlockPathInfo UpdateDistance(string flockName)
    {
        FlockPathInfo info = pathInfos[flockName];
        if (!info.IsRunning)
            info.timeBegin = Clock.Now;
        Advance(info);
        if (info.distance >= pathPresets[info.pathIndex].TotalDistance)
        {
            // None makes the next call restart the clock for the next path.
            info.nodeIndex = FlockPathInfo.None;
            info.timeEnd = Clock.Now;
            info.pathIndex = PathAfter(info.pathIndex);
            // A finished follower keeps the position and rotation of the update before.
            if (info.IsFinished)
                return info;
            info.distance = 0;
        }
        SetPositionAndRotation(info);
        return info;
    }

    /// <summary>
    /// Needs a running follower, as the node index is -1 before the first update and between paths.
    /// A node of 6 units in 2 seconds gives 3; one without duration gives 0 instead of a division
    /// by zero.
    /// </summary>
    public float GetSpeed(string flockName)
    {
        FlockPathInfo info = pathInfos[flockName];
        PathNodePreset node = pathPresets[info.pathIndex].nodes[info.nodeIndex];
        return node.duration > 0 ? node.distance / node.duration : 0;
    }

    public float GetDuration(string flockName) => pathPresets[pathInfos[flockName].pathIndex].TotalDuration;

    public void SetPositionAndRotation(FlockPathInfo info)
    {
        SplinePath spline = pathPresets[info.pathIndex].SplinePath;
        info.position = spline.PointAt(info.distance);
        info.rotation = spline.RotationAt(info.distance);
    }

    public void Clear() => pathInfos.Clear();

    void Advance(FlockPathInfo info)
    {
        PathPreset path = pathPresets[info.pathIndex];
        info.distance = path.GetDistanceByTime(info.timeBegin);
        info.nodeIndex = path.GetIndexOfDistance(info.distance);
    }

    /// <summary>
    /// With three paths, index 2 is followed by 0 when looping in order, while going once in order
    /// ends there with None.
    /// </summary>
    int PathAfter(int index) => repeat switch
    {
        FlockWaypointRepeat.OnceInOrder when index + 1 < PathCount => index + 1,
        FlockWaypointRepeat.LoopInOrder => (index + 1) % PathCount,
        FlockWaypointRepeat.LoopInRandom => Chance.Range(0, PathCount),
        _ => FlockPathInfo.None,
    };
}
