/*
 * Paints a mountain scene from back to front, so each call in Paint lies over what came before it.
 * The sky, sun, clouds and far ridge come first, then the four peaks and the flag, then mist,
 * nearer ridges, beams and vignette. DrawPeak and DrawFlag draw straight onto the landscape's
 * canvas and keep nothing between calls.
 */
namespace Pelmora.Content.S1052;

using SkiaSharp;

/// <summary>High above the clouds: snowy peaks, a flag on the highest, and the last firs.</summary>
static class Summit1052
{
    public static void Paint(Landscape l)
    {
        l.Haze = Ink.Rgb("d4e8ff");
        l.Sky(Ink.Rgb("1458c8"), Ink.Rgb("4ca4f4"), Ink.Rgb("bce4ff"), Ink.Rgb("fff0d4"));
        Places.Sun(l, l.Left + 20, 150, 40, Ink.Rgb("fff0b0"));
        l.Clouds(SKColors.White, 80, 320, 2.2f, 1, 4);
        l.Ridge(430, 150, Ink.Rgb("7c94d0"), 0.55f, 0.95f, 230, SKColors.White);
        // Each entry holds a summit's x, its y and half its width; only the width follows l.Share.
        // The last has the smallest y, 176, so it stands highest, and being drawn last it covers
        // its neighbours where they overlap.
        foreach ((float x, float top, float half) in (ReadOnlySpan<(float, float, float)>)[(l.Left - 70, 330, 190), (l.Right - 110, 310, 180), (l.Left + 40, 392, 170), (l.Right + 20, 176, 230)])
            DrawPeak(l, x, top, half * l.Share);
        // Takes the x of the last peak, and 178 lies 2 below that summit at 176, so flag and peak
        // must move together.
        DrawFlag(l, l.Right + 20, 178);
        l.Mist(430, 640, 0.75f, SKColors.White);
        l.Ridge(604, 46, Ink.Rgb("5c7c9c"), 0.05f, 0.7f, 240, SKColors.White, 1, edge => Places.Row(l, edge, ["evergreen-tree"], 22, 60, 120, 0.12f));
        l.Ridge(676, 26, Ink.Rgb("e4f0ff"), 0, 0.05f, 380, SKColors.White, 0.3f);
        l.Beams(6, Ink.Rgb("fff6d0"), 0.2f);
        l.Vignette(Ink.Rgb("102c74"), 0.4f);
    }

    /// <summary>One side in the sun, one in the shade, and snow down to a ragged line.</summary>
    static void DrawPeak(Landscape l, float x, float top, float half)
    {
        const float Foot = 640;
        float high = Foot - top;
        using SKPath rock = Shapes.Traced($"M{x - half} {Foot} L{x - half * 0.62f} {top + high * 0.56f} L{x - half * 0.4f} {top + high * 0.42f} L{x - half * 0.16f} {top + high * 0.1f} L{x} {top} L{x + half * 0.14f} {top + high * 0.14f} L{x + half * 0.36f} {top + high * 0.34f} L{x + half * 0.6f} {top + high * 0.62f} L{x + half} {Foot} Z");
        using SKPath shade = Shapes.Traced($"M{x} {top} L{x + half * 0.06f} {top + high * 0.2f} L{x - half * 0.06f} {top + high * 0.4f} L{x + half * 0.12f} {top + high * 0.66f} L{x} {Foot} H{x + half} V{top} Z");
        using SKPath snow = Shapes.Traced($"M{x - half} {top - 9} H{x + half} V{top + high * 0.34f} L{x + half * 0.3f} {top + high * 0.44f} L{x + half * 0.2f} {top + high * 0.3f} L{x + half * 0.06f} {top + high * 0.5f} L{x - half * 0.08f} {top + high * 0.3f} L{x - half * 0.22f} {top + high * 0.46f} L{x - half * 0.34f} {top + high * 0.36f} L{x - half} {top + high * 0.5f} Z");
        SKColor stone = Ink.Rgb("6c88bc");
        l.Canvas.Draw(rock, Ink.Around(Ink.Rgb("28447c"), 2.5f));
        l.Canvas.Draw(rock, Ink.Down(top, Foot, stone.Lighter(0.2f), stone));
        // Snow starts 9 above the summit, and both shapes run past the slopes to the full half
        // width, so they need the rock as their limit.
        l.Canvas.Within(rock, () =>
        {
            l.Canvas.Draw(snow, Ink.Down(top, top + high * 0.5f, SKColors.White, Ink.Rgb("e0f0ff")));
            l.Canvas.Draw(shade, Ink.Fill(Ink.Rgb("2c4c9c", 0.42f)));
        });
    }

    /// <summary>
    /// The pole is 4 wide and sinks 4 below foot; the cloth starts at the pole's right edge, x + 2.
    /// </summary>
    static void DrawFlag(Landscape l, float x, float foot)
    {
        using SKPath cloth = Shapes.Traced($"M{x + 2} {foot - 50} q16 -9 28 0 t28 -2 v24 q-16 7 -28 0 t-28 2 Z");
        l.Canvas.Box(new SKRect(x - 2, foot - 54, x + 2, foot + 4), 2, Ink.Fill(Ink.Rgb("5c3418")));
        l.Canvas.Draw(cloth, Ink.Around(Ink.Rgb("8c1428"), 2));
        l.Canvas.Draw(cloth, Ink.Down(foot - 56, foot - 24, Ink.Rgb("ff6a5c"), Ink.Rgb("d8243c")));
    }
}
