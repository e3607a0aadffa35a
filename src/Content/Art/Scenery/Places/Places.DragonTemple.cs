/*
 * Paints a temple scene in red evening light, with a distant pagoda at the left and a nearer one
 * at the right, and petals strewn across it. Pagoda draws one tower around its foot for Stand to
 * place; the bamboo scene uses it as well. Petals draws straight onto the canvas, late in the
 * order, so that petals fall in front of the buildings.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void DragonTemple(Landscape l)
    {
        l.Haze = Ink.Rgb("e88a6a");
        l.Sky(Ink.Rgb("3c0c2e"), Ink.Rgb("96203a"), Ink.Rgb("ec6a3c"), Ink.Rgb("ffd27a"));
        Sun(l, l.Right - 20, 240, 110, Ink.Rgb("ffe0a0"));
        l.Clouds(Ink.Rgb("ffb080"), 60, 380, 2.2f, 0.9f, 4);
        l.Ridge(400, 150, Ink.Rgb("8a3a50"), 0.7f, 0.9f, 260, Ink.Rgb("ffd0a0"));
        l.Mist(330, 560, 0.6f);
        l.Stand(l.Left, 590, 260, 0.3f, Pagoda);
        l.Stand(l.Right + 10, 575, 360, 0.08f, Pagoda);
        l.Ridge(585, 34, Ink.Rgb("7a2438"), 0.15f, 0.3f, 300, Ink.Rgb("ffb070"));
        Edge(l, ["cherry-blossom", "lotus", "cherry-blossom"], 100);
        Petals(l, 46, Ink.Rgb("ffc0d8"));
        l.Vignette(Ink.Rgb("24041c"), 0.65f);
    }

    internal static void Pagoda(SKCanvas c)
    {
        Shades red = Shades.Of(Tone.Red), gold = Shades.Of(Tone.Gold);
        // Five storeys from the ground up, 19 apart, with half widths from 36 down to 14.4. Going
        // upward lets each body cover the top of the roof below it, as if it stood there.
        for (int i = 0; i < 5; i++)
        {
            // The roof's path below is built from these two values in invariant format, since a
            // decimal comma would break the path data.
            float y = -i * 19, wide = 36 - i * 5.4f;
            c.Box(new SKRect(-wide * 0.66f, y - 16, wide * 0.66f, y + 2), 0, Ink.Shade(Ink.Across(-wide, 0, wide, 0, red.Dark, red.Main, red.Dark)));
            c.Box(new SKRect(-5, y - 12, 5, y), 0, Ink.Fill(gold.Light));
            using SKPath roof = Shapes.Svg(FormattableString.Invariant($"M{-wide - 7} {y - 17} Q{-wide * 0.7f} {y - 17} {-wide * 0.46f} {y - 25} L{wide * 0.46f} {y - 25} Q{wide * 0.7f} {y - 17} {wide + 7} {y - 17} Q{wide} {y - 12} {wide * 0.8f} {y - 13} L{-wide * 0.8f} {y - 13} Q{-wide} {y - 12} {-wide - 7} {y - 17} Z"));
            c.Draw(roof, Ink.Down(y - 25, y - 12, Ink.Rgb("3c7a6c"), Ink.Rgb("103a40")));
            c.Draw(roof, Ink.Line(gold.Main, 0.9f));
        }
        // The top roof ends at -101, so a spire that starts at -96 is rooted in it.
        c.Box(new SKRect(-1, -112, 1, -96), 1, Ink.Fill(gold.Main));
    }

    /// <summary>
    /// Scatters count copies of one petal over the full width and the upper 700 units; a count of 0
    /// draws nothing.
    /// </summary>
    static void Petals(Landscape l, int count, SKColor color)
    {
        using SKPath petal = Shapes.Svg("M0 -5 Q5 -3 4 3 L0 5 L-4 3 Q-5 -3 0 -5 Z");
        for (int i = 0; i < count; i++)
        {
            l.Canvas.Save();
            l.Canvas.Translate(l.Random.NextSingle() * l.Width, l.Random.NextSingle() * 700);
            l.Canvas.RotateDegrees(l.Random.Next(360));
            // The scale is set after the rotation, so it stretches a petal along its own axes: 0.7
            // to 2.1 across and 0.7 to 1.4 along.
            l.Canvas.Scale(0.7f + 1.4f * l.Random.NextSingle(), 0.7f + 0.7f * l.Random.NextSingle());
            l.Canvas.Draw(petal, Ink.Fill(color.Fade(0.6f + 0.4f * l.Random.NextSingle())));
            l.Canvas.Restore();
        }
    }
}
