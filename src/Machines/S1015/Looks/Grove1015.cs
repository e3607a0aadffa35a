/*
 * Draws the backdrop and two kinds of reel ground straight onto a canvas from computed colours and
 * shapes. Paint fills the landscape from back to front, so each call may cover what came before:
 * sky, moon, far ridge, mist, buildings, near ridge, canes, trees and vignette. PaintLitScreen and
 * PaintSilk each fill the rectangle they are given; Looks1015 uses the first as the reel ground
 * and lays the second over it as a sprite. Paint and PaintSilk change colours with the kind of
 * spins, the lit screen does not.
 */
namespace Pelmora.Content.S1015;

using SkiaSharp;

/// <summary>A night under a great moon: red for the base game, blue for free spins. Its paper screens glow when twins light them.</summary>
static class Grove1015
{
    public static void Paint(Landscape l)
    {
        SKCanvas c = l.Canvas;
        // The kind of spins is read from the other hour: any value but Night selects the blue
        // palette.
        bool isFree = l.OtherHour != TimeOfDay.Night;
        string[] sky = isFree ? ["04103e", "0c3c9c", "2a8cd8", "a0f0f0"] : ["14083e", "5a1482", "d42a72", "ff9a4a"];
        Shades near = Shades.Of(Ink.Rgb(isFree ? "0c2c6c" : "4a1058"));
        l.Haze = Ink.Rgb(isFree ? "3a9ad8" : "d04a82");
        c.Box(new SKRect(0, 0, l.Width, Landscape.Height), 0, Ink.Down(0, 600, [.. sky.Select(color => Ink.Rgb(color))]));
        DrawMoon(l, l.Width * 0.9f, 236, 96, Ink.Rgb(isFree ? "c8f4ff" : "ffe08a"));
        l.Ridge(430, 130, Ink.Rgb(isFree ? "1c5cb0" : "9c2878"), 0.4f, 0.8f, 190);
        l.Mist(340, 560, 0.5f);
        l.Stand(l.Width * 0.93f, 596, 300, 0.06f, "japanese-castle");
        l.Stand(l.Width * 0.09f, 600, 250, 0.06f, "shinto-shrine");
        l.Ridge(604, 20, near.Main, 0, 0, 320, near.Light);
        // Places are fractions of the width, so the canes keep to the edges however wide the
        // landscape is.
        foreach (float x in (ReadOnlySpan<float>)[0.008f, 0.05f, 0.985f])
            DrawCane(l, l.Width * x, 9 * l.Share, near);
        foreach ((float x, float size) in (ReadOnlySpan<(float, float)>)[(0.03f, 130), (0.16f, 110), (0.84f, 120), (0.98f, 140)])
            l.Stand(l.Width * x, 660, size, 0, "cherry-blossom");
        l.Vignette(Ink.Rgb("0a0226"), 0.45f);
    }

    static void DrawMoon(Landscape l, float x, float y, float radius, SKColor color)
    {
        l.Light(x, y, radius * 2.9f, color, 0.8f);
        l.Canvas.Disc(x, y, radius, Ink.Round(x - 24, y - 30, radius * 1.5f, SKColors.White, color, color.Darker(0.2f)));
        foreach ((float dx, float dy, float size) in (ReadOnlySpan<(float, float, float)>)[(-34, 20, 17), (18, -34, 12), (30, 26, 21), (-8, -8, 9)])
            l.Canvas.Disc(x + dx, y + dy, size, Ink.Fill(color.Darker(0.25f).Fade(0.45f)));
    }

    static void DrawCane(Landscape l, float x, float half, Shades s)
    {
        const float Joint = 104;
        // The first joint starts 0 to 89 above the top, so canes don't have their joints at one
        // height. As that is less than a joint's 104, no cane begins below the edge. Each box ends
        // 2 short of the next, which leaves the gap that reads as a knot.
        for (float y = -l.Random.Next(90); y < Landscape.Height; y += Joint)
            l.Canvas.Box(new SKRect(x - half, y, x + half, y + Joint - 2), 5, Ink.Shade(Ink.Across(x - half, 0, x + half, 0, s.Edge, s.Light, s.Main, s.Edge)));
    }

    /// <summary>Paper with the light behind it, in a frame of laths.</summary>
    public static void PaintLitScreen(SKCanvas c, SKRect reel)
    {
        const float Laths = 3;
        c.Box(reel, 0, Ink.Round(reel.MidX, reel.MidY, reel.Height * 0.6f, Ink.Rgb("fffbe0"), Ink.Rgb("ffe9a4"), Ink.Rgb("ffc65a"), Ink.Rgb("f09030")));
        // Starting at 1 leaves out the reel's own edge: with 3 laths, two strips stand at one
        // third and two thirds of the width. Laths is a float, but i times the width is one
        // already, so nothing is rounded.
        for (int i = 1; i < Laths; i++)
            c.Box(new SKRect(reel.Left + reel.Width * i / Laths - 1.5f, reel.Top, reel.Left + reel.Width * i / Laths + 1.5f, reel.Bottom), 0, Ink.Fill(Ink.Rgb("b05c1c", 0.28f)));
        for (float y = reel.Top + 32; y < reel.Bottom; y += 65)
            c.Box(new SKRect(reel.Left, y - 1.5f, reel.Right, y + 1.5f), 0, Ink.Fill(Ink.Rgb("b05c1c", 0.28f)));
    }

    /// <summary>Silk with golden waves, drawn before the paper while no light is behind it.</summary>
    public static void PaintSilk(SKCanvas c, SKRect reel, bool isFree)
    {
        SKColor main = Ink.Rgb(isFree ? "0c4cc0" : "6a1cb4"), deep = Ink.Rgb(isFree ? "061c64" : "2a0a62"), gold = Ink.Rgb("ffd27a", 0.2f);
        c.Box(reel, 0, Ink.Round(reel.MidX, reel.MidY, reel.Height * 0.62f, main.Lighter(0.08f), main, deep));
        float wave = reel.Width / 3;
        // Rows lie half a wave apart and odd rows start half a wave further left, which makes the
        // scales interlock. With waves 80 wide, rows are 40 apart and nested arcs have radii 40,
        // 33, 26, 19 and 12. Both loops run one wave past the reel, because arcs rise from their
        // base line and would otherwise leave the lower and right edges bare.
        for (int row = 0; row * wave / 2 < reel.Height + wave; row++)
            for (float x = reel.Left - row % 2 * wave / 2; x < reel.Right + wave; x += wave)
                for (float radius = wave / 2; radius > 6; radius -= 7)
                    c.DrawArc(x, reel.Top + row * wave / 2, radius, gold);
        foreach (float x in (ReadOnlySpan<float>)[reel.Left, reel.Right])
            c.Box(new SKRect(x - 3, reel.Top, x + 3, reel.Bottom), 0, Ink.Shade(Ink.Across(x - 3, 0, x + 3, 0, Ink.Rgb("8a4a10"), Ink.Rgb("ffe08a"), Ink.Rgb("8a4a10"))));
    }

    /// <summary>
    /// The path starts at the left end and sweeps over the top to the right, so y is the base line
    /// and the arc reaches up to y - radius.
    /// </summary>
    static void DrawArc(this SKCanvas c, float x, float y, float radius, SKColor color)
    {
        using SKPath arc = Shapes.Traced($"M{x - radius} {y} a{radius} {radius} 0 0 1 {radius * 2} 0");
        c.Draw(arc, Ink.Line(color, 1.3f));
    }
}
