namespace Pelmora.Desktop;

using Keltro.Popup;
using Pelmora.DevTools;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>The frames of a journey in the real game, while what is to be measured is shown.</summary>
sealed class JourneyBench : JourneyHost
{
    const string UsualMachine = "1012";

    readonly DesktopHost host;
    readonly FrameMeter meter;
    readonly Func<bool> isMeasured;

    JourneyBench(DesktopHost host, Func<bool> isMeasured) : base(host)
    {
        this.host = host;
        this.isMeasured = isMeasured;
        meter = new FrameMeter(host);
        host.DrivenTime = Journey.Beginning;
        host.World.SoundOutput = null;
    }

    public override DateTimeOffset UtcNow
    {
        get => host.DrivenTime!.Value;
        set => host.DrivenTime = value;
    }

    public override bool IsShow => true;

    /// <summary>All scenarios of a machine, wins and popups included.</summary>
    public static IEnumerable<(string, double)> Machine(DesktopHost host, CommandLine line) =>
        Run(host, line, line.Slot ?? UsualMachine, () => SceneObject.FindFirst<SlotMachine>() is not null);

    /// <summary>The mission pass, scrolled from end to end.</summary>
    public static IEnumerable<(string, double)> Pass(DesktopHost host, CommandLine line) =>
        Run(host, line, "pass-scroll", () => SceneObject.FindFirst<MissionPassPanel>()?.itemListView.IsEnabledMoveWithTime() == true);

    /// <summary>The way there is neither drawn nor measured.</summary>
    public override void Step()
    {
        if (!isMeasured())
            host.StepUndrawn();
        else
            meter.Measure(1);
    }

    /// <exception cref="NotSupportedException">The journey doesn't arrive.</exception>
    static IEnumerable<(string, double)> Run(DesktopHost host, CommandLine line, string journey, Func<bool> isMeasured)
    {
        JourneyBench bench = new(host, isMeasured);
        return JourneyRun.Travel(line, journey, bench) == 0 ? bench.meter.Results : throw new NotSupportedException("Nothing was measured.");
    }
}
