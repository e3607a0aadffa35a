namespace Keltro.Ocean;

using Pelmora.Engine;

/// <summary>A way through the sea in timed stretches, so that a swimmer can speed up and slow down along it.</summary>
[AuthoredRecord]
public sealed class PathPreset
{
    public SplinePath splinePath;
    public List<PathNodePreset> nodes = [];
    public float totalDuration;
    public float totalDistance;

    public SplinePath SplinePath => splinePath;
    public float TotalDuration => totalDuration;
    public float TotalDistance => totalDistance;

    public float GetDistanceAt(int index) => nodes[index].distance;

    public float GetDurationAt(int index) => nodes[index].duration;

    /// <summary>How far one has come who set out then. A stretch that takes no time counts as passed.</summary>
    public float GetDistanceByTime(float timeBegin)
    {
        float left = MathF.Max(0, Clock.Now - timeBegin), distance = 0;
        foreach (PathNodePreset node in nodes)
        {
            if (left < node.duration)
                return distance + node.distance * left / node.duration;
            left -= node.duration;
            distance += node.distance;
        }
        return distance;
    }

    public int GetIndexOfDistance(float distance)
    {
        int index = 0;
        while (index < nodes.Count - 1 && distance >= nodes[index].distance)
            distance -= nodes[index++].distance;
        return index;
    }
}

public record struct PathNodePreset(float duration, float distance);
