namespace Pelmora.Engine.Tests;

using System.Diagnostics;
using System.Runtime.InteropServices;

/// <summary>
/// Measures work against other work, by the time that the processor spends on it, so that a limit holds on slow and busy machines as
/// well.
/// </summary>
static partial class Yardstick
{
    /// <summary>What the other work takes on the machine that the limits are meant for.</summary>
    const double Usual = 0.5;

    const int Links = 20_000;
    const int ThreadClock = 3;

    /// <summary>Code gets faster after a while, and a busy machine takes long over that.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(15);

    /// <summary>Fails when not even the shortest of many runs is under the limit, in milliseconds of the machine that it is meant for.</summary>
    public static void AssertUnder(double limit, Action work, Action? afterwards = null)
    {
        double best = double.MaxValue, other = double.MaxValue;
        long start = Stopwatch.GetTimestamp();
        for (int run = 0; run < 10 || best * Usual / other > limit; run++)
        {
            Assert.True(Stopwatch.GetElapsedTime(start) < patience, $"{best:0.000} ms, while the yardstick takes {other:0.000} ms");
            best = Math.Min(best, Time(work));
            afterwards?.Invoke();
            other = Math.Min(other, Time(Walk));
        }
        TestContext.Current.SendDiagnosticMessage($"{best:0.000} ms, while the yardstick takes {other:0.000} ms");
    }

    /// <summary>Fails when none of many runs makes do with so many bytes. Code that isn't compiled for good yet needs more.</summary>
    public static void AssertAllocates(long most, Action work)
    {
        long bytes = long.MaxValue, start = Stopwatch.GetTimestamp();
        while (bytes > most)
        {
            Assert.True(Stopwatch.GetElapsedTime(start) < patience, $"{bytes} bytes each time");
            long before = GC.GetAllocatedBytesForCurrentThread();
            work();
            bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    static double Time(Action work)
    {
        double start = Now();
        work();
        return Now() - start;
    }

    /// <summary>Milliseconds that this thread has worked, where the system can tell.</summary>
    static double Now() => OperatingSystem.IsLinux() && ReadClock(ThreadClock, out Moment time) == 0
        ? time.Seconds * 1000.0 + time.Nanoseconds / 1e6
        : Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out Moment time);

    struct Moment
    {
        public nint Seconds, Nanoseconds;
    }

    /// <summary>Follows links through memory, as frames and copies do.</summary>
    static void Walk()
    {
        for (int i = 0, place = 0; i < Links * 10; i++)
            place = chain[place];
    }

    static readonly int[] chain = Shuffle();

    static int[] Shuffle()
    {
        int[] order = [.. Enumerable.Range(1, Links - 1)], links = new int[Links];
        new Random(1).Shuffle(order);
        int place = 0;
        foreach (int next in order)
            place = links[place] = next;
        return links;
    }
}
