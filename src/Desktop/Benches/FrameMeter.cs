namespace Pelmora.Desktop;

using System.Diagnostics;
using Pelmora.Engine;

/// <summary>Measures frames of a window that runs as fast as it can.</summary>
sealed class FrameMeter
{
    readonly DesktopHost host;
    readonly List<double> frames = new(4096);
    readonly List<double> updates = new(4096);
    readonly List<double> allocations = new(4096);
    readonly List<double> works = new(4096);
    long? frameStart;
    double drawCalls;

    public FrameMeter(DesktopHost host)
    {
        this.host = host;
        host.IsDriven = true;
        host.World.On(FramePhase.Layout, NoteUpdate);
    }

    public void Measure(int count)
    {
        for (int i = 0; i < count; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            TimeSpan worked = Environment.CpuUsage.TotalTime;
            frameStart = Stopwatch.GetTimestamp();
            host.Step();
            frames.Add(Stopwatch.GetElapsedTime(frameStart.Value).TotalMilliseconds);
            frameStart = null;
            works.Add((Environment.CpuUsage.TotalTime - worked).TotalMilliseconds);
            allocations.Add(GC.GetAllocatedBytesForCurrentThread() - before);
            drawCalls += host.World.DrawCalls;
        }
    }

    public void Forget()
    {
        frames.Clear();
        updates.Clear();
        works.Clear();
        allocations.Clear();
        drawCalls = 0;
    }

    public double LastFrameTime => frames[^1];

    public double FrameTime => At(frames, 0.5);

    public IEnumerable<(string Name, double Value)> Results =>
    [
        ("frame_ms", FrameTime),
        ("frame_p95_ms", At(frames, 0.95)),

        // The time of all cores together, which other work on the machine hardly changes.
        ("cpu_ms", At(works, 0.5)),
        ("cpu_p95_ms", At(works, 0.95)),
        ("update_ms", At(updates, 0.5)),
        ("alloc_bytes", allocations.Sum() / frames.Count),

        // Among a few hundred frames, one that opens a popup or sends a request decides the mean.
        ("alloc_median_bytes", At(allocations, 0.5)),
        ("draw_calls", drawCalls / frames.Count),
        ("memory_mb", Environment.WorkingSet / 1048576.0),
    ];

    public static double At(List<double> values, double share) => values.Order().ElementAt((int)(share * (values.Count - 1)));

    /// <summary>Frames may run between those that are measured.</summary>
    void NoteUpdate()
    {
        if (frameStart is { } start)
            updates.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }
}
