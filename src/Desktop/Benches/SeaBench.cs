namespace Pelmora.Desktop;

/// <summary>The fullest sea with its menus, in the real game. The way there is neither drawn nor measured.</summary>
sealed class SeaBench(DesktopHost window) : JourneyBench(window)
{
    const int FramesSettling = 120;
    const int Frames = 900;

    public static IEnumerable<(string, double)> Run(DesktopHost window, CommandLine line) => new SeaBench(window).Measure(line, "full-sea");

    public override void Step() => Window.StepUndrawn();

    public override void Look(string label)
    {
        if (label != "at rest")
            return;
        Meter.Measure(FramesSettling);
        Meter.Forget();
        Meter.Measure(Frames);
    }
}
