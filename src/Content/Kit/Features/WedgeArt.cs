/*
 * Paints the wedges of a ring, the light around the winning one, and the disc and hoop that lie on
 * the wheel. Wedges and outline share a path: Draw builds the ring segment from two radii and the
 * count, moves the origin to the wheel's middle and hands canvas and shape to a painter. The
 * sprite's pivot is that same point, so a wedge placed at the middle only has to be turned.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>The pictures of a <see cref="PrizeWheel"/>. Wedges point up, and turn around the wheel's middle.</summary>
public static class WedgeArt
{
    /// <param name="from">The ring's inner radius.</param>
    /// <param name="count">How many make a ring.</param>
    public static Sprite Of(Wedge wedge, float from, float to, int count) => Draw($"wedge-{wedge}", from, to, count, 3, (c, shape) =>
    {
        Shades s = Shades.Of(wedge.Tone), gold = Shades.Of(Tone.Gold);
        c.Draw(shape, Ink.Down(-to, -from, s.Light, s.Main, s.Main, s.Dark, s.Edge));
        c.Draw(shape, Ink.Line(gold.Edge, 5));
        c.Draw(shape, Ink.Line(gold.Light, 2));
        // The top of the room that is left. It starts 9% of the ring's depth inside the rim, and
        // icon and letters move it inwards by their height.
        float radius = to - (to - from) * 0.09f;
        if (wedge.Icon is not null)
        {
            float side = MathF.Min(WidthAt(radius, count) * 0.72f, (to - from) * 0.42f);
            c.Save();
            c.Translate(-side / 2, -radius);
            c.Scale(side / 100);
            Things.Icon(c, wedge.Icon);
            c.Restore();
            radius -= side;
        }
        // Letters share 92% of the rest: with 180 left, four get 41.4 each. Max keeps the divisor
        // above zero when there are no words.
        float tallest = (radius - from) * 0.92f / Math.Max(1, wedge.Words.Length);
        foreach (char letter in wedge.Words)
        {
            float high = MathF.Min(tallest, WidthAt(radius, count) * 0.6f);
            using SKPath path = Lettering.Fit($"{letter}", new SKRect(-high / 2, -radius, high / 2, high * 0.88f - radius));
            c.Draw(path, Ink.Around(s.Edge, high * 0.16f));
            c.Draw(path, Ink.Down(-radius, high - radius, SKColors.White, SKColors.White, gold.Light));
            radius -= high;
        }
    });

    internal static Sprite Outline(float from, float to, int count) => Draw("outline", from, to, count, 30, (c, shape) =>
    {
        c.Draw(shape, Ink.Line(Ink.Rgb("ffc83a"), 16).Soft(9));
        c.Draw(shape, Ink.Line(SKColors.White, 5));
    });

    /// <summary>
    /// White and 128 across because PrizeWheel tints it, and scales it by the ring's diameter over
    /// 128.
    /// </summary>
    internal static Sprite Disc() => Art.Draw(new Picture("disc", 128, 128, c => c.Disc(64, 64, 64, Ink.Fill(SKColors.White))));

    internal static Sprite Hoop(float radius) => Art.Draw(new Picture($"hoop-{radius}", 2 * radius + 24, 2 * radius + 24, c =>
    {
        Shades gold = Shades.Of(Tone.Gold);
        c.Disc(radius + 12, radius + 12, radius, Ink.Line(gold.Edge, 15));
        c.Disc(radius + 12, radius + 12, radius, Ink.Line(Ink.Across(0, 0, 0, 2 * radius, gold.Shine, gold.Main, gold.Dark), 10));
    }));

    static float WidthAt(float radius, int count) => 2 * radius * MathF.Sin(MathF.PI / count);

    /// <param name="draw">With the wheel's middle at 0, 0.</param>
    static Sprite Draw(string name, float from, float to, int count, float margin, Action<SKCanvas, SKPath> draw)
    {
        float width = WidthAt(to, count) + 2 * margin, height = to + margin, half = 180f / count;
        return Art.Draw(new Picture($"{name}-{from}-{to}-{count}", width, height, c =>
        {
            using SKPathBuilder builder = new();
            // Skia counts degrees clockwise from the right, so -90 is up. With 12 wedges the outer
            // arc runs from -105 to -75 and the inner one back again; the lines that join them are
            // the sides.
            builder.ArcTo(new SKRect(-to, -to, to, to), -90 - half, 2 * half, true);
            builder.ArcTo(new SKRect(-from, -from, from, from), -90 + half, -2 * half, false);
            builder.Close();
            using SKPath shape = builder.Detach();
            c.Translate(width / 2, height);
            draw(c, shape);
        })
        { Pivot = new Vector2(0.5f, 0) });
    }
}
