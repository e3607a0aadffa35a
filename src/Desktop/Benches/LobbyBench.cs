/*
 * Opens a lobby of sixty cards, waits until its manager reaches the Execute state, then times the
 * frames while one finger flicks sideways, first left and later back.
 */
namespace Pelmora.Desktop;

using System.Numerics;
using Keltro.Lobby;
using Pelmora.DevTools;
using Pelmora.Engine;

/// <summary>A finger flicks through a lobby of sixty cards, there and back.</summary>
static class LobbyBench
{
    const int Cards = 60;
    const int Flicks = 24;
    const int FlicksToTheEnd = 12;
    const int FramesDown = 8;
    const int FramesGliding = 40;
    const float Step = 70;
    const double Patience = 60;

    static readonly Vector2 middle = new(640, 380);

    public static IEnumerable<(string, double)> Run(DesktopHost host)
    {
        // Names that the stand doesn't know fall through to the built-in scenes; this has to be
        // set before Load asks.
        Scenes.Source = name => LobbyStand.Find(name) ?? BuiltIn.Load<SceneObject>(name);
        Scenes.Load(LobbyStand.Prefix + Cards);
        FrameMeter meter = new(host);
        while (SceneObject.FindFirst<LobbyManager>() is not { CurrentState: LobbyManager.State.Execute })
        {
            meter.Measure(1);
            if (Clock.RealNow > Patience)
                throw new TimeoutException("The lobby doesn't open");
        }
        meter.Measure(60);
        // The first two flicks are forgotten, which leaves 24 * (8 + 40) = 1152 frames.
        for (int flick = -2; flick < Flicks; flick++)
        {
            if (flick == 0)
                meter.Forget();
            // Flicks -2 to 11 go left, 12 to 23 right. Each travels 8 * 70 = 560, so x ends at 80
            // or 1200.
            float way = flick < FlicksToTheEnd ? -Step : Step;
            host.Input.SetFinger(1, true, middle);
            for (int i = 1; i <= FramesDown; i++)
            {
                meter.Measure(1);
                host.Input.MoveFinger(1, middle + new Vector2(i * way, 0));
            }
            host.Input.SetFinger(1, false, middle + new Vector2(FramesDown * way, 0));
            meter.Measure(FramesGliding);
        }
        return meter.Results;
    }
}
