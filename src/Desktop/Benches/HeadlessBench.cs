namespace Pelmora.Desktop;

using System.Diagnostics;
using Pelmora.DevTools;
using Pelmora.Engine;

/// <summary>How much faster than real time the game runs without a window: a machine alone, and the whole game on a first visit.</summary>
static class HeadlessBench
{
    const int Machine = 1012;
    const double Seconds = 180;

    public static IEnumerable<(string, double)> Run(CommandLine line)
    {
        yield return ("speedup", SpeedOfMachine(line));
        yield return ("game_speedup", SpeedOfGame(line));
        yield return ("memory_mb", Environment.WorkingSet / 1048576.0);
    }

    static double SpeedOfMachine(CommandLine line)
    {
        using HeadlessHost host = new(line.Seed, DateTimeOffset.UtcNow);
        Scenes.Load($"{MachineStage.Prefix}{Machine}");
        host.Run(10);
        return Speed(() => host.Run(Seconds));
    }

    /// <summary>The first run on a machine also builds the content.</summary>
    static double SpeedOfGame(CommandLine line)
    {
        using HeadlessHost host = new(line.Seed, Journey.Beginning);
        return Speed(() => JourneyRun.Headless(line, "first-visit", host));
    }

    static double Speed(Action run)
    {
        double before = Clock.RealNow;
        long start = Stopwatch.GetTimestamp();
        run();
        return (Clock.RealNow - before) / Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
