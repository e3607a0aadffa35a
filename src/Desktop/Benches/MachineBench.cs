namespace Pelmora.Desktop;

using Pelmora.DevTools;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>All scenarios of a machine in the real game scene, wins and popups included.</summary>
sealed class MachineBench : JourneyHost
{
    const string UsualMachine = "1012";

    readonly DesktopHost host;
    readonly FrameMeter meter;

    MachineBench(DesktopHost host) : base(host)
    {
        this.host = host;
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

    /// <exception cref="NotSupportedException">The machine doesn't get through its scenarios.</exception>
    public static IEnumerable<(string, double)> Run(DesktopHost host, CommandLine line)
    {
        MachineBench bench = new(host);
        return JourneyRun.Travel(line, line.Slot ?? UsualMachine, bench) == 0 ? bench.meter.Results : throw new NotSupportedException("Nothing was measured.");
    }

    /// <summary>The way to the machine is neither drawn nor measured.</summary>
    public override void Step()
    {
        if (SceneObject.FindFirst<SlotMachine>() is null)
            host.StepUndrawn();
        else
            meter.Measure(1);
    }
}
