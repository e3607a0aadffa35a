/*
 * Paints glows, rays, bubbles and water as white of varying transparency, with Shadow as the dark
 * exception. Most shapes are gradients or blurred paths, while Caustics computes its pixels one by
 * one. Sparkle builds on Glow. The random generators have fixed seeds, so a picture comes out the
 * same each time it is drawn.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Draws light, air and water: white, so that the game tints them.</summary>
static class Lights
{
    static readonly SKColor white = SKColors.White;

    public static void Glow(SKCanvas c, float size)
    {
        // The strength follows a cosine raised to 2.2, so it starts full in the middle and drops
        // quickly: halfway out, at i = 4, it is about 0.47.
        SKColor[] steps = new SKColor[9];
        for (int i = 0; i < steps.Length; i++)
            steps[i] = white.Fade(MathF.Pow(MathF.Cos(i / 8f * MathF.PI / 2), 2.2f));
        c.Disc(size / 2, size / 2, size / 2, Ink.Round(size / 2, size / 2, size / 2, steps));
    }

    public static void Rays(SKCanvas c, float size, int count = 14)
    {
        float middle = size / 2;
        // Each ray takes four evenly spaced colours: clear, strong, strong, clear. The gap to the
        // next ray's clear start stays empty, so a quarter of the circle is dark; with 14 rays
        // each gap is about 6.4 degrees.
        SKColor[] colors = new SKColor[count * 4 + 1];
        Random random = new(5);
        for (int i = 0; i < count; i++)
        {
            float strength = 0.55f + 0.45f * random.NextSingle();
            (colors[i * 4], colors[i * 4 + 1], colors[i * 4 + 2], colors[i * 4 + 3]) = (white.Fade(0), white.Fade(strength), white.Fade(strength), white.Fade(0));
        }
        // The extra last colour equals the first, so the sweep closes without a seam.
        colors[^1] = white.Fade(0);
        using SKPaint mask = new();
        c.SaveLayer(mask);
        c.Disc(middle, middle, middle, Ink.Shade(SKShader.CreateSweepGradient(new(middle, middle), colors)));
        // DstIn keeps what is already drawn only as far as this gradient is opaque, which fades
        // the rays outwards. It needs the layer opened above, or it would also erase the canvas
        // beneath.
        c.Box(new SKRect(0, 0, size, size), 0, Ink.Round(middle, middle, middle, white, white.Fade(0.75f), white.Fade(0.35f), white.Fade(0.1f), white.Fade(0)).With(SKBlendMode.DstIn));
        c.Restore();
    }

    public static void Sparkle(SKCanvas c, float size)
    {
        Glow(c, size);
        c.SaveLayer(null);
        Treasures.Twinkle(c, size / 2, size / 2, size / 2);
        c.Restore();
    }

    public static void Bubble(SKCanvas c, float size)
    {
        float r = size / 2;
        // Almost clear up to 62 percent of the radius, brightest at 95 percent, then clear again,
        // which leaves a thin shell.
        c.Disc(r, r, r * 0.94f, Ink.Shade(SKShader.CreateRadialGradient(new(r, r), r * 0.94f,
            [white.Fade(0.02f), white.Fade(0.08f), white.Fade(0.42f), white.Fade(0.75f), white.Fade(0)], [0, 0.62f, 0.88f, 0.95f, 1], SKShaderTileMode.Clamp)));
        c.Save();
        // Turns the highlight from straight above the centre to the upper left.
        c.RotateDegrees(-40, r, r);
        c.Oval(r, r * 0.42f, r * 0.3f, r * 0.14f, Ink.Fill(white.Fade(0.95f)));
        c.Restore();
        c.Disc(r * 1.42f, r * 1.45f, r * 0.1f, Ink.Fill(white.Fade(0.7f)));
    }

    public static void Shaft(SKCanvas c)
    {
        using SKPath beam = Shapes.Svg("M150 -20 L205 -20 L130 620 L12 620 Z");
        // The beam starts at -20, so its blurred upper end lies above the picture, and it has
        // faded out at 620, where the path ends.
        c.Draw(beam, Ink.Down(0, 620, white.Fade(0.85f), white.Fade(0.35f), white.Fade(0)).Soft(9));
    }

    public static void Trail(SKCanvas c)
    {
        using SKPath tail = Shapes.Svg("M4 16 Q120 4 176 5 A11 11 0 0 1 176 27 Q120 28 4 16 Z");
        c.Draw(tail, Ink.Shade(Ink.Across(0, 0, 188, 0, white.Fade(0), white.Fade(0.35f), white)).Soft(2));
    }

    /// <summary>
    /// The blur needs the empty margin of 22 around the box to fade out in.
    /// </summary>
    public static void Shadow(SKCanvas c) => c.Box(new SKRect(22, 22, 74, 74), 20, Ink.Fill(Ink.Night.Fade(0.75f)).Soft(9));

    /// <summary>Bright lines between cells around scattered points, which tile without a seam.</summary>
    public static unsafe void Caustics(SKCanvas c, int size)
    {
        const int Cells = 5;
        Random random = new(11);
        SKPoint[] points = new SKPoint[Cells * Cells];
        // Each point stays within the middle 80 percent of its own cell, which spreads them
        // evenly. Point 7, in column 2 and row 1, gets an x from 0.42 to 0.58.
        for (int i = 0; i < points.Length; i++)
            points[i] = new((i % Cells + 0.1f + 0.8f * random.NextSingle()) / Cells, (i / Cells + 0.1f + 0.8f * random.NextSingle()) / Cells);
        using SKBitmap net = new(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        uint* pixels = (uint*)net.GetPixels();
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++)
            {
                // The wobble makes whole numbers of turns across the tile, 3 and 2, so opposite
                // edges still match. Both new values are computed from the old u and v.
                float u = x / (float)size, v = y / (float)size, wave = 0.012f;
                (u, v) = (u + wave * MathF.Sin(v * MathF.Tau * 3), v + wave * MathF.Sin(u * MathF.Tau * 2 + 1));
                float nearest = 9, second = 9;
                foreach (SKPoint point in points)
                {
                    // Distances wrap round the tile: from 0.95 to 0.05 is 0.9 directly but 0.1
                    // across the edge. Without this a seam would show.
                    float dx = MathF.Abs(u - point.X) % 1, dy = MathF.Abs(v - point.Y) % 1;
                    (dx, dy) = (MathF.Min(dx, 1 - dx), MathF.Min(dy, 1 - dy));
                    float distance = MathF.Sqrt(dx * dx + dy * dy);
                    if (distance < nearest)
                        (nearest, second) = (distance, nearest);
                    else if (distance < second)
                        second = distance;
                }
                // On the border between two cells both distances are equal and edge is 1; it
                // reaches 0 where they differ by about 0.174. Strength varies from 0.1 to 1, also
                // in whole turns.
                float edge = MathF.Max(0, 1 - (second - nearest) * Cells * 1.15f), strength = 0.55f + 0.45f * MathF.Sin(u * MathF.Tau + 1) * MathF.Sin(v * MathF.Tau * 2);
                uint level = (uint)(255 * MathF.Min(1, (MathF.Pow(edge, 7) * 0.8f + MathF.Pow(edge, 3) * 0.25f) * strength));
                // White multiplied by its alpha has the same value in all four channels, as the
                // premultiplied format demands.
                pixels[y * size + x] = level << 24 | level << 16 | level << 8 | level;
            }
        c.DrawBitmap(net, 0, 0, SKSamplingOptions.Default);
    }
}
