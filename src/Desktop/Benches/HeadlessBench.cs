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
        (double machine, double machineWork) = SpeedOfMachine(line);
        (double game, double gameWork) = SpeedOfGame(line);
        return
        [
            ("speedup", machine),
            ("game_speedup", game),

            // By the processor time of all threads, which other work on the machine hardly changes.
            ("cpu_speedup", machineWork),
            ("game_cpu_speedup", gameWork),
            ("memory_mb", Environment.WorkingSet / 1048576.0),
        ];
    }

    static (double, double) SpeedOfMachine(CommandLine line)
    {
        using HeadlessHost host = new(line.Seed, DateTimeOffset.UtcNow);
        Scenes.Load($"{MachineStage.Prefix}{Machine}");
        host.Run(10);
        return Speed(() => host.Run(Seconds));
    }

    /// <summary>The first run on a machine also builds the content.</summary>
    static (double, double) SpeedOfGame(CommandLine line)
    {
        using HeadlessHost host = new(line.Seed, Journey.Beginning);
        return Speed(() => JourneyRun.Headless(line, "first-visit", host));
    }

    static (double ByClock, double ByWork) Speed(Action run)
    {
        double before = Clock.RealNow;
        TimeSpan worked = Environment.CpuUsage.TotalTime;
        long start = Stopwatch.GetTimestamp();
        run();
        double passed = Clock.RealNow - before;
        return (passed / Stopwatch.GetElapsedTime(start).TotalSeconds, passed / (Environment.CpuUsage.TotalTime - worked).TotalSeconds);
    }
}
