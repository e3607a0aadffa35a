namespace Pelmora.Desktop;

using Keltro.Popup;
using Pelmora.Engine;

/// <summary>The mission pass, scrolled from end to end. The way there is neither drawn nor measured.</summary>
sealed class PassBench(DesktopHost window) : JourneyBench(window)
{
    public static IEnumerable<(string, double)> Run(DesktopHost window, CommandLine line) => new PassBench(window).Measure(line, "pass-scroll");

    public override void Step()
    {
        // The pass is drawn while it stands too: the first picture of a run makes the sheet of letters and all shapes, five megabytes.
        if (SceneObject.FindFirst<MissionPassPanel>() is not { } pass)
            Window.StepUndrawn();
        else if (pass.itemListView.IsEnabledMoveWithTime())
            Meter.Measure(1);
        else
            Window.Step();
    }
}
