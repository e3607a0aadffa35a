/*
 * Paints a sunny lagoon from back to front: a far green ridge, the sea, then a beach whose ridge
 * covers the water's lower end, with palms and shells on it. Sea is a helper that other places use
 * too.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Lagoon(Landscape l)
    {
        l.Haze = Ink.Rgb("bdeeff");
        l.Sky(Ink.Rgb("1f86e0"), Ink.Rgb("5cc4f6"), Ink.Rgb("c8f4ff"), Ink.Rgb("fff2d0"));
        Sun(l, l.Width * 0.86f, 150, 46, Ink.Rgb("fff6c0"));
        l.Clouds(SKColors.White, 40, 330, 2.4f, 1.1f, 3);
        l.Ridge(380, 80, Ink.Rgb("3f9a7a"), 0.66f, 0.5f, 300, Ink.Rgb("e8ffc0"));
        Sea(l, 405, 600, "1aa9d8", "0d6fb4");
        l.Ridge(608, 18, Ink.Rgb("f6d996"), 0, 0, 380, Ink.Rgb("fff6d8"));
        foreach ((float x, float size, float tilt) in (ReadOnlySpan<(float, float, float)>)[(0.06f, 470, 8), (0.17f, 330, -6), (0.94f, 490, -8), (0.83f, 310, 5)])
            l.Stand(l.Width * x, 690, size, 0, "palm-tree", x > 0.5f, tilt: tilt);
        l.Stand(l.Width * 0.24f, 692, 84, 0, "coconut");
        l.Stand(l.Width * 0.77f, 700, 90, 0, "spiral-shell", tilt: -12);
        Edge(l, ["hibiscus", "hibiscus", "herb"], 105);
        l.Vignette(Ink.Rgb("0a3a80"), 0.5f);
    }

    internal static void Sea(Landscape l, float top, float bottom, string near, string far)
    {
        SKCanvas c = l.Canvas;
        // The water runs 40 past bottom, where the gradient has ended, so the ground drawn next
        // can overlap it without a gap.
        SKRect water = new(0, top, l.Width, bottom + 40);
        c.Box(water, 0, Ink.Down(top, bottom, Ink.Mix(Ink.Rgb(far), l.Haze, 0.4f), Ink.Rgb(far), Ink.Rgb(near), Ink.Rgb("8af0e8")));
        for (int i = 0; i < 170; i++)
        {
            // The power crowds the glints towards the horizon: a draw of 0.5 gives t = 0.33. Lower
            // ones grow wider and thicker, which gives the sea its depth.
            float t = MathF.Pow(l.Random.NextSingle(), 1.6f), y = top + 4 + t * (bottom - top), wide = 6 + t * 46 * l.Random.NextSingle();
            c.Oval(l.Random.NextSingle() * l.Width, y, wide, 0.7f + t * 1.8f, Ink.Fill(SKColors.White.Fade(0.18f + 0.4f * l.Random.NextSingle())));
        }
    }
}
