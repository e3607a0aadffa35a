namespace Pelmora.Desktop;

using Pelmora.DevTools;

/// <summary>A journey in the real game, of which some frames are drawn and measured.</summary>
abstract class JourneyBench : JourneyHost
{
    protected JourneyBench(DesktopHost window) : base(window)
    {
        Window = window;
        Meter = new FrameMeter(window);
        window.DrivenTime = Journey.Beginning;
        window.World.SoundOutput = null;
    }

    public override DateTimeOffset UtcNow
    {
        get => Window.DrivenTime!.Value;
        set => Window.DrivenTime = value;
    }

    public override bool IsShow => true;

    protected DesktopHost Window { get; }

    protected FrameMeter Meter { get; }

    /// <exception cref="NotSupportedException">The journey doesn't arrive.</exception>
    protected IEnumerable<(string, double)> Measure(CommandLine line, string journey)
    {
        Travel(line, journey);
        return Meter.Results;
    }

    /// <exception cref="NotSupportedException">The journey doesn't arrive.</exception>
    protected void Travel(CommandLine line, string journey)
    {
        if (JourneyRun.Travel(line, journey, this) != 0)
            throw new NotSupportedException("Nothing was measured.");
    }
}
