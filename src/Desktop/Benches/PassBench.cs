namespace Pelmora.Desktop;

using Keltro.Popup;
using Pelmora.Engine;

/// <summary>The mission pass, scrolled from end to end. The way there is neither drawn nor measured.</summary>
sealed class PassBench(DesktopHost window) : JourneyBench(window)
{
    public static IEnumerable<(string, double)> Run(DesktopHost window, CommandLine line) => new PassBench(window).Measure(line, "pass-scroll");

    public override void Step()
    {
        if (SceneObject.FindFirst<MissionPassPanel>()?.itemListView.IsEnabledMoveWithTime() == true)
            Meter.Measure(1);
        else
            Window.StepUndrawn();
    }
}
