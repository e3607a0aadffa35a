/*
 * Loads a scene of lists and flicks one finger over it again and again, while FrameMeter draws and
 * times the frames between the finger's moves.
 */
namespace Pelmora.Desktop;

using System.Numerics;
using Pelmora.Engine;

/// <summary>A finger flicks through a list of ten thousand entries.</summary>
static class ListBench
{
    const int Flicks = 20;
    const int FramesDown = 9;
    const int FramesGliding = 36;
    const float Step = 30;

    static readonly Vector2 start = new(215, 230);

    public static IEnumerable<(string, double)> Run(DesktopHost host)
    {
        Scenes.Load("gallery-lists");
        FrameMeter meter = new(host);
        meter.Measure(90);
        // Flicks -3 to -1 only warm up; the 20 after them leave 20 * (9 + 36) = 900 measured
        // frames.
        for (int flick = -3; flick < Flicks; flick++)
        {
            if (flick == 0)
                meter.Forget();
            host.Input.SetFinger(1, true, start);
            for (int i = 1; i <= FramesDown; i++)
            {
                meter.Measure(1);
                host.Input.MoveFinger(1, start + new Vector2(0, i * Step));
            }
            host.Input.SetFinger(1, false, start + new Vector2(0, FramesDown * Step));
            meter.Measure(FramesGliding);
        }
        return meter.Results;
    }
}
