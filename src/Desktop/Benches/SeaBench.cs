namespace Pelmora.Desktop;

using Pelmora.DevTools;
using Pelmora.Engine;

/// <summary>Sixty fish swim about in the reef.</summary>
static class SeaBench
{
    const double Patience = 240;
    const int FramesSettling = 300;
    const int Frames = 900;

    public static IEnumerable<(string, double)> Run(DesktopHost host)
    {
        Scenes.Load("sea-1");
        FrameMeter meter = new(host);
        while (SceneObject.FindFirst<SeaStage>() is not { IsReady: true })
        {
            meter.Measure(1);
            if (Clock.RealNow > Patience)
                throw new TimeoutException("The sea doesn't open");
        }
        meter.Measure(FramesSettling);
        meter.Forget();
        meter.Measure(Frames);
        return meter.Results;
    }
}
