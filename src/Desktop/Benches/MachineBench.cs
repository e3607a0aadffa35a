namespace Pelmora.Desktop;

using Pelmora.DevTools;
using Pelmora.Engine;

/// <summary>A machine that spins by itself, wins and popups included.</summary>
static class MachineBench
{
    const int Machine = 1012;
    const int WarmUp = 240;
    const int Frames = 1800;

    public static IEnumerable<(string, double)> Run(DesktopHost host)
    {
        Scenes.Load($"{MachineStage.Prefix}{Machine}");
        FrameMeter meter = new(host);
        meter.Measure(WarmUp);
        meter.Forget();
        meter.Measure(Frames);
        return meter.Results;
    }
}
