/*
 * Paints a winter night from back to front: stars, two auroras, three ridges of growing
 * brightness, pictures on the snow and falling flakes over it all. Winter places the auroras
 * before the ridges so that the mountains cut them off below. Aurora draws a single curtain of
 * light around a given x and takes its wave from l.Random.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Winter(Landscape l)
    {
        l.Haze = Ink.Rgb("b8dcf8");
        l.Sky(Ink.Rgb("0c1e58"), Ink.Rgb("2a5cae"), Ink.Rgb("7cc0ee"), Ink.Rgb("e8f6ff"));
        l.Specks(140, SKColors.White, 0.5f, 2, 0, 260);
        foreach ((string color, float x) in (ReadOnlySpan<(string, float)>)[("4affc0", 0.3f), ("6a9aff", 0.62f)])
            Aurora(l, Ink.Rgb(color), l.Width * x);
        l.Ridge(380, 170, Ink.Rgb("7aa8dc"), 0.55f, 0.95f, 280, SKColors.White);
        l.Ridge(480, 50, Ink.Rgb("c8e4fa"), 0.4f, 0.1f, 320, SKColors.White, 0.3f, edge => Row(l, edge, ["evergreen-tree"], 20, 70, 130, 0.5f));
        l.Ridge(560, 44, Ink.Rgb("dcf0ff"), 0.1f, 0, 360, SKColors.White, 0.3f, edge => Row(l, edge, ["evergreen-tree"], 12, 130, 230, 0.2f));
        l.Ridge(650, 24, Ink.Rgb("eef8ff"), 0, 0, 420, SKColors.White, 0.3f);
        foreach ((float x, float size, string picture) in
            (ReadOnlySpan<(float, float, string)>)[(0.07f, 190, "snowman-without-snow"), (0.93f, 380, "evergreen-tree:ice")])
            l.Stand(l.Width * x, 630, size, 0, picture);
        // Larger flakes than the stars above, 1 to 5.5 against 0.5 to 2, and spread down to 720.
        // They come after the pictures so that snow also falls in front of them.
        l.Specks(220, SKColors.White, 1, 5.5f, 0, 720, 0.25f);
        l.Vignette(Ink.Rgb("0a2050"), 0.5f);
    }

    /// <summary>
    /// The curtain is 840 wide at any scene width, from x - 420 to x + 420, and climbs 50 on its
    /// way to the right. Both strokes use Screen, which lightens what lies below, so it shows best
    /// on a dark sky.
    /// </summary>
    internal static void Aurora(Landscape l, SKColor color, float x)
    {
        using SKPathBuilder curtain = new();
        // Picks a stretch of noise for this curtain, so that two of them do not wave alike.
        int own = l.Random.Next(1000);
        for (float t = 0; t <= 1; t += 0.02f)
        {
            SKPoint point = new(x - 420 + t * 840, 170 + 70 * Noise.Line(t * 3, own, 2) - t * 50);
            if (t == 0)
                curtain.MoveTo(point);
            else
                curtain.LineTo(point);
        }
        using SKPath path = curtain.Detach();
        l.Canvas.Draw(path, Ink.Line(color.Fade(0.35f), 120).Soft(34).With(SKBlendMode.Screen));
        l.Canvas.Draw(path, Ink.Line(color.Lighter(0.3f).Fade(0.6f), 20).Soft(14).With(SKBlendMode.Screen));
    }
}
