/*
 * Paints a backdrop from back to front, so each call covers what earlier ones left and the order
 * of calls is the depth of the picture. Paint lays down the sky, a far ridge, glowing domes and an
 * antenna, then a nearer ridge, craters and a vignette over all of it. DrawDome and DrawCrater
 * work in their own small shapes and keep no state.
 */
namespace Pelmora.Content.S1019;

using SkiaSharp;

/// <summary>The invaders' base on a cratered moon, below the planets.</summary>
static class Moon1019
{
    const float Ground = 560;

    public static void Paint(Landscape l)
    {
        SKCanvas c = l.Canvas;
        Places.Draw(c, new Theme("Sky over the base") { Scenery = Scenery.Space, Time = l.OtherHour ?? TimeOfDay.Night }, l.Width, Landscape.Height);
        l.Haze = Ink.Rgb("5a2c7c");
        l.Ridge(Ground - 30, 40, Ink.Rgb("5c3a8c"), 0.35f, 0.5f, 240, Ink.Rgb("d0a8ff"));
        foreach ((float x, float size) in (ReadOnlySpan<(float, float)>)[(l.Left - 66, 120), (l.Left + 40, 170), (l.Right - 64, 130), (l.Right + 50, 180)])
        {
            l.Light(x, Ground - 20, size * 0.9f, Ink.Rgb("8aff4a"), 0.45f);
            l.Stand(x, Ground + 6, size, 0.05f, DrawDome);
        }
        l.Stand(l.Left - 20, Ground + 16, 90, 0, "satellite-antenna");
        l.Ridge(Ground + 24, 12, Ink.Rgb("7a4ca8"), 0, 0.1f, 300, Ink.Rgb("e8c8ff"));
        // Next excludes its upper bound, so craters lie 50 to 149 below Ground and measure 16 to
        // 49.
        for (int i = 0; i < 16; i++)
            DrawCrater(c, l.Random.NextSingle() * l.Width, Ground + 50 + l.Random.Next(100), 16 + l.Random.Next(34));
        l.Vignette(Ink.Rgb("0a0420"), 0.5f);
    }

    /// <summary>A green glass over lit storeys.</summary>
    static void DrawDome(SKCanvas c)
    {
        using SKPath glass = Shapes.Svg("M-42 -8 A42 46 0 0 1 42 -8 Z");
        for (int i = -2; i <= 2; i++)
        {
            // The towers step down from the middle: the tops are at -36, then -25, then -14. With
            // a row every 5 units above -10, that gives five, three and one lit storeys.
            SKRect tower = SKRect.Create(i * 14 - 5, -14 - (2 - Math.Abs(i)) * 11, 10, 60);
            c.Box(tower, 2, Ink.Fill(Ink.Rgb("2c2468")));
            for (float y = tower.Top + 3; y < -10; y += 5)
                c.Box(SKRect.Create(tower.Left + 2, y, 6, 2), 0, Ink.Fill(Ink.Rgb("f0ff8a")));
        }
        c.Draw(glass, Ink.Down(-54, -8, Ink.Rgb("c8ffa0", 0.55f), Ink.Rgb("5ae84a", 0.25f), Ink.Rgb("5ae84a", 0.4f)));
        c.Draw(glass, Ink.Line(Ink.Rgb("d8ffb0"), 1.6f));
        c.Box(new SKRect(-47, -10, 47, 6), 4, Ink.Down(-10, 6, Ink.Rgb("b0a8e0"), Ink.Rgb("5c5098"), Ink.Rgb("2c2460")));
        for (int i = -4; i <= 4; i++)
            c.Disc(i * 10, -3, 2, Ink.Fill(Ink.Rgb("a8ff5a")));
    }

    static void DrawCrater(SKCanvas c, float x, float y, float size)
    {
        c.Oval(x, y, size, size * 0.3f, Ink.Fill(Ink.Rgb("d8b0ff", 0.5f)));
        // The dark oval is smaller and sits 2 lower, which leaves the pale one showing as a rim
        // along the upper edge.
        c.Oval(x, y + 2, size * 0.92f, size * 0.26f, Ink.Down(y - size * 0.3f, y + size * 0.3f, Ink.Rgb("2c1450"), Ink.Rgb("6a3c98")));
    }
}
