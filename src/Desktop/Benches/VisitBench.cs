namespace Pelmora.Desktop;

using System.Diagnostics;
using Pelmora.Content;
using Pelmora.DevTools;
using Pelmora.Engine;

/// <summary>
/// How long it takes to the first lobby and to a machine, on the very first start and once it has been there. The driven clock runs
/// through the flow's own waits in next to no time, so what remains is what a player waits beyond them.
/// </summary>
sealed class VisitBench(HeadlessHost host) : HeadlessJourneyHost(host)
{
    readonly List<(string, double)> results = [];
    string chapter = "";
    long start;
    TimeSpan worked;

    static TimeSpan Work => Environment.CpuUsage.TotalTime + DrawingProcess.Work;

    public static IEnumerable<(string, double)> Run(CommandLine line)
    {
        DirectoryInfo nothing = Directory.CreateTempSubdirectory("pelmora-visits-");
        Environment.SetEnvironmentVariable(ContentStore.FolderVariable, nothing.FullName);
        try
        {
            using HeadlessHost host = new(line.Seed, Journey.Beginning);
            VisitBench bench = new(host);
            JourneyRun.Travel(line, "visits", bench);
            return bench.results;
        }
        finally { nothing.Delete(true); }
    }

    public override void BeginChapter(string name)
    {
        if (chapter != "")
            results.AddRange([($"{chapter}_s", Stopwatch.GetElapsedTime(start).TotalSeconds), ($"{chapter}_cpu_s", (Work - worked).TotalSeconds)]);
        (chapter, start, worked) = (name, Stopwatch.GetTimestamp(), Work);
    }
}
