namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Measures a line in space, so that it can be walked at an even pace.</summary>
sealed class PathMeasure
{
    readonly float[] marks;
    readonly int resolution;

    /// <param name="point">The line by its own running number, from 0 to the number of segments.</param>
    /// <param name="resolution">Into how many straight pieces each segment is cut for measuring.</param>
    public PathMeasure(int segments, int resolution, Func<float, Vector3> point)
    {
        this.resolution = Math.Max(1, resolution);
        marks = new float[segments * this.resolution + 1];
        Vector3 last = point(0);
        for (int i = 1; i < marks.Length; i++)
        {
            Vector3 next = point(i / (float)this.resolution);
            marks[i] = marks[i - 1] + Vector3.Distance(last, next);
            last = next;
        }
    }

    public float Length => marks[^1];

    /// <summary>The running number of the place that lies so far along the line.</summary>
    public float Find(float distance)
    {
        if (!(distance > 0))
            return 0;
        distance = MathF.Min(distance, Length);
        int next = Array.BinarySearch(marks, distance);
        if (next >= 0)
            return next / (float)resolution;
        next = ~next;
        float from = marks[next - 1];
        return (next - 1 + (distance - from) / (marks[next] - from)) / resolution;
    }
}
