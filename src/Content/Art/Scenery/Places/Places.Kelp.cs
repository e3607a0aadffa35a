/*
 * Paints a kelp forest in three layers from far to near, then sand, four large strands at the
 * sides and grass in the corners. Strand draws a single plant and tints it towards l.Haze by its
 * depth.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Kelp(Landscape l)
    {
        Water(l, "eaffb0", "7fe0a0", "1f9f8a", "0c5f6c", "063c4c");
        l.Beams(12, Ink.Rgb("f4ffc0"), 0.45f);
        foreach ((float depth, int count, float size) in (ReadOnlySpan<(float, int, float)>)[(0.85f, 16, 0.7f), (0.6f, 12, 1.1f), (0.34f, 8, 1.7f)])
        {
            // Each strand gets a random place within its own slot of Width / count, so they spread
            // without clumping.
            for (int i = 0; i < count; i++)
                Strand(l, l.Width * (i + l.Random.NextSingle()) / count, 680, size, depth);
            l.Mist(300, 700, 0.28f);
        }
        l.Shoal(l.Width * 0.7f, 190, 30, 90, Ink.Rgb("0f6a6a"));
        Sand(l, 650, "f4f0b0", "2a9080");
        foreach (float x in (ReadOnlySpan<float>)[0.02f, 0.09f, 0.92f, 0.985f])
            Strand(l, l.Width * x, 740, 2.6f, 0);
        Corners(l, (x, y, size, side) => l.Stand(x, y, size * 0.7f, 0, c => Flora.Grass(c, Shades.Of(l.Random.Next(3) == 0 ? Tone.Coral : Tone.Green), l.Random)), 8);
        Finish(l);
    }

    static void Strand(Landscape l, float x, float y, float size, float depth)
    {
        using SKPaint far = new() { ColorFilter = Colors.Haze(l.Haze, depth * 0.9f) };
        // The filter works on the finished layer when Restore merges it, so the whole plant is
        // hazed at once.
        l.Canvas.SaveLayer(new SKRect(x - 110 * size, 0, x + 110 * size, Landscape.Height), far);
        l.Canvas.Translate(x, y);
        l.Canvas.Scale(size);
        // Dividing by size cancels the scale above, so the length comes out as 760 on the canvas
        // at any size.
        Flora.Kelp(l.Canvas, new Shades(Ink.Rgb("f4ff9a"), Ink.Rgb("b4d83a"), Ink.Rgb("5c9a28"), Ink.Rgb("2a6030"), Ink.Rgb("0c3030")), l.Random, 760 / size);
        l.Canvas.Restore();
    }
}
