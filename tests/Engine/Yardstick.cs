namespace Pelmora.Engine.Tests;

using System.Diagnostics;

/// <summary>Measures work against other work of the same kind, so that a limit holds on slow and busy machines as well.</summary>
static class Yardstick
{
    /// <summary>What the other work takes on the machine that the limits are meant for.</summary>
    const double Usual = 0.5;

    const int Links = 20_000;

    /// <summary>The shortest of several runs, in milliseconds of that machine.</summary>
    public static double Measure(int rounds, Action work, Action? afterwards = null)
    {
        double best = double.MaxValue, other = double.MaxValue;
        for (int i = 0; i < rounds; i++)
        {
            best = Math.Min(best, Time(work));
            afterwards?.Invoke();
            other = Math.Min(other, Time(Walk));
        }
        TestContext.Current.SendDiagnosticMessage($"{best:0.000} ms, while the yardstick takes {other:0.000} ms");
        return best * Usual / other;
    }

    static double Time(Action work)
    {
        long start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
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
