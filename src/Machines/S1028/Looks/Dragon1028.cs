/*
 * Paints the long wild in a fixed space of 140 by 390, which Draw scales to the wanted size and
 * DrawOnSquare only shifts. Paint works from back to front: banner, glow, clouds and body inside
 * the banner's outline, then frame, face and word over them.
 */
namespace Pelmora.Content.S1028;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>The long wild: a golden dragon that winds up through the clouds of a jade banner.</summary>
static class Dragon1028
{
    const float Width = 140, Height = 390;
    const int Rings = 46;

    /// <summary>
    /// The size is part of the picture's name, so pictures of different sizes have different names.
    /// </summary>
    public static Sprite Draw(Vector2 size) => Art.Draw(new Picture($"long-dragon-{size.X}x{size.Y}", size.X, size.Y, c =>
    {
        c.Scale(size.X / Width, size.Y / Height);
        Paint(c);
    }));

    /// <summary>Over and under a square of 100, for the pay table.</summary>
    public static void DrawOnSquare(SKCanvas c)
    {
        // Shifts by -20 and -145, which puts the centre at 50, 50. The banner then reaches 20 past
        // the square on the left and right and 145 above and below.
        c.Translate(50 - Width / 2, 50 - Height / 2);
        Paint(c);
    }

    static void Paint(SKCanvas c)
    {
        Shades gold = Shades.Of(Tone.Gold), jade = Shades.Of(Ink.Rgb("0e8a62"));
        using SKPath banner = Shapes.Rounded(new SKRect(6, 6, Width - 6, Height - 6), 14);
        c.Draw(banner, Ink.Down(0, Height, jade.Main, jade.Dark, jade.Edge));
        c.Within(banner, () =>
        {
            c.Disc(Width / 2, 66, 90, Ink.Round(Width / 2, 66, 90, gold.Shine, gold.Light.Fade(0.4f), gold.Light.Fade(0)));
            // Five clouds from y 140 to 316, by turns at x 24 and 116. Each has three puffs, with
            // the outer two smaller and 5 lower.
            for (int cloud = 0; cloud < 5; cloud++)
                for (int puff = -1; puff <= 1; puff++)
                    c.Disc(24 + cloud % 2 * 92 + puff * 14, 140 + cloud * 44 + Math.Abs(puff) * 5, puff == 0 ? 15 : 11, Ink.Fill(jade.Light.Fade(0.3f)));
            DrawBody(c, gold);
        });
        // The narrower light line leaves a dark edge on both sides of it.
        c.Draw(banner, Ink.Line(gold.Edge, 8));
        c.Draw(banner, Ink.Line(gold.Light, 4));
        // Comes after the body, so the face covers its upper end, whose first ring sits at y 96.
        Things.Picture(c, "dragon-face:gold", new SKRect(10, 10, Width - 10, 130));
        using SKPath word = Lettering.Fit("WILD", new SKRect(16, Height - 58, Width - 16, Height - 18));
        // The widest outline goes first, so each later layer leaves a rim of the one below.
        c.Draw(word, Ink.Around(SKColors.White, 12));
        c.Draw(word, Ink.Around(Shades.Of(Tone.Red).Dark, 9));
        c.Draw(word, Ink.Down(word.Bounds.Top, word.Bounds.Bottom, SKColors.White, gold.Light, gold.Main));
    }

    /// <summary>From the tail up, so that each scale overlaps the one behind it.</summary>
    static void DrawBody(SKCanvas c, Shades gold)
    {
        (float X, float Y, float Radius)[] rings = [.. Enumerable.Range(0, Rings).Select(i => 1 - i / (Rings - 1f))
            .Select(along => (Width / 2 + 33 * MathF.Sin(along * 3.3f * MathF.PI), 96 + along * 228, float.Lerp(21, 7, along * along)))];
        // A mane on every second ring, 23 in all. They have a loop of their own before the rings,
        // so that no mane covers a scale.
        foreach ((float x, float y, float radius) in rings.Where((_, i) => i % 2 == 0))
        {
            using SKPath mane = Shapes.Star(x, y, radius + 9, 7, 0.6f, y);
            c.Draw(mane, Ink.Fill(Shades.Of(Tone.Red).Main));
        }
        // The value along runs from 1 at the tail, y 324 and radius 7, to 0 at the head, y 96 and
        // radius 21. The sine swings x up to 33 to either side of the middle.
        foreach ((float x, float y, float radius) in rings)
        {
            c.Disc(x, y, radius + 1.2f, Ink.Fill(gold.Edge));
            c.Disc(x, y, radius, Ink.Round(x - 3, y + 3, radius * 1.3f, gold.Shine, gold.Light, gold.Main, gold.Dark));
        }
    }
}
