namespace Pelmora.Desktop;

using System.Diagnostics;
using Pelmora.Content;
using Pelmora.DevTools;
using Pelmora.Engine;

/// <summary>
/// How long it takes on the very first start from the program's beginning to the lobby, half a minute later to a machine, and to the
/// same machine once more. The driven clock runs through the flow's own waits in next to no time, so what remains is what a player
/// waits beyond them.
/// </summary>
sealed class VisitBench(HeadlessHost host) : HeadlessJourneyHost(host)
{
    static readonly TimeSpan lookAround = TimeSpan.FromSeconds(30);

    readonly List<(string, double)> results = [];
    string chapter = "";
    DateTime start;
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
        DateTime now = DateTime.Now;
        if (chapter != "")
            results.AddRange([($"{chapter}_s", (now - start).TotalSeconds), ($"{chapter}_cpu_s", (Work - worked).TotalSeconds)]);
        if (chapter == "lobby")
            Thread.Sleep(lookAround);
        using Process program = Process.GetCurrentProcess();
        (chapter, start, worked) = name == "lobby" ? (name, program.StartTime, TimeSpan.Zero) : (name, DateTime.Now, Work);
    }
}
