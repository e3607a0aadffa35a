namespace Pelmora.Desktop;

using System.Diagnostics;
using Pelmora.Engine;

/// <summary>
/// What the program holds in memory on a walk through every machine and sea. Some frames of each second are drawn, so that every
/// picture that shows gets its copy on the graphics side.
/// </summary>
sealed class MemoryBench(DesktopHost window) : JourneyBench(window)
{
    const int FramesBetweenDrawn = 20;

    /// <summary>Then the pictures of the scene before may go, as they do in a game that draws all the time.</summary>
    const int DrawnAtBeginning = 8;
    const double Megabyte = 1048576;

    string chapter = "start";
    double most;
    string scene = "";
    int frame;

    public static IEnumerable<(string, double)> Run(DesktopHost window, CommandLine line)
    {
        MemoryBench bench = new(window);
        bench.Travel(line, "many-visits");
        bench.BeginChapter("end");
        using Process process = Process.GetCurrentProcess();
        return
        [
            ("memory_mb", Environment.WorkingSet / Megabyte),
            ("peak_mb", process.PeakWorkingSet64 / Megabyte),
            ("drawing_peak_mb", DrawingProcess.PeakMemory / Megabyte),
        ];
    }

    public override void BeginChapter(string name)
    {
        Console.WriteLine($"{chapter}: at most {most:0} MB, {Environment.WorkingSet / Megabyte:0} in the end");
        (chapter, most) = (name, 0);
    }

    public override void Step()
    {
        most = Math.Max(most, Environment.WorkingSet / Megabyte);
        if (scene != Scenes.Active)
            (scene, frame) = (Scenes.Active, 0);
        if (++frame < DrawnAtBeginning || frame % FramesBetweenDrawn == 0)
            Window.Step();
        else
            Window.StepUndrawn();
    }
}
