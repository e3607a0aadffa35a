/*
 * Draws the ground, socket, shade and arrows of a control bar. Each method gives Art.Draw a
 * Picture with a name, a size and the code that paints it; the name contains the tone or size, so
 * that different results have different names. Within a picture the order of the calls matters,
 * because later shapes cover earlier ones. Socket works out its measures from the size, while
 * Shade and Arrows draw in fixed units and scale the canvas.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>What the control bars are built from.</summary>
static class BarArt
{
    /// <summary>The console itself, to be sliced: a dark body under a golden edge.</summary>
    public static Sprite Ground(Tone tone) => Art.Draw(new Picture($"bar-ground-{tone}", 96, 128, canvas =>
    {
        Shades body = Shades.Of(tone), gold = Shades.Of(Tone.Gold);
        // The deep tone runs from a lighter mix down to Dark; the others start between Main and
        // Dark and end in Edge.
        SKColor top = tone == Tone.Deep ? Ink.Mix(body.Light, body.Main, 0.55f) : Ink.Mix(body.Main, body.Dark, 0.7f), bottom = tone == Tone.Deep ? body.Dark : body.Edge;
        // Only the part of this shadow above 16 remains visible, since the gold covers the rest.
        canvas.Box(new SKRect(0, 4, 96, 40), 0, Ink.Down(4, 20, Ink.Rgb("020a2a", 0), Ink.Rgb("020a2a", 0.5f)));
        // Fills everything from 16 down, but shows only as thin dark lines at 16 to 18 and 25 to
        // 26.5, on both sides of the bright gold.
        canvas.Box(new SKRect(0, 16, 96, 128), 0, Ink.Fill(gold.Edge));
        canvas.Box(new SKRect(0, 18, 96, 25), 0, Ink.Down(18, 25, gold.Shine, gold.Light, gold.Main, gold.Dark));
        canvas.Box(new SKRect(0, 26.5f, 96, 128), 0, Ink.Down(26, 128, top, Ink.Mix(top, bottom, 0.3f), Ink.Mix(top, bottom, 0.7f), bottom));
        canvas.Box(new SKRect(0, 26.5f, 96, 29), 0, Ink.Fill(body.Shine.Fade(0.7f)));
        canvas.Box(new SKRect(0, 30, 96, 62), 0, Ink.Down(30, 62, SKColors.White.Fade(0.16f), SKColors.White.Fade(0)));
    })
    { Border = new Vector4(8, 40, 8, 44) });

    /// <summary>A golden ring with pearls, in which the spin button sits.</summary>
    public static Sprite Socket(float size) => Art.Draw(new Picture($"bar-socket-{size}", size, size, canvas =>
    {
        const int Pearls = 16;
        Shades gold = Shades.Of(Tone.Gold);
        // The margin of 8 leaves room for the shadow: at size 200 the radius is 92, and the
        // shadow, 94 wide and 4 lower, reaches 198 before it is blurred.
        float middle = size / 2, radius = middle - 8;
        canvas.Disc(middle, middle + 4, radius + 2, Ink.Fill(Ink.Rgb("020a2a", 0.6f)).Soft(4));
        canvas.Disc(middle, middle, radius, Ink.Fill(gold.Edge));
        canvas.Disc(middle, middle, radius - 2, Ink.Down(0, size, gold.Shine, gold.Light, gold.Main, gold.Dark, gold.Main));
        canvas.Disc(middle, middle, radius - 15, Ink.Fill(gold.Edge));
        canvas.Disc(middle, middle, radius - 17, Ink.Fill(Ink.Rgb("04123c")));
        for (int i = 0; i < Pearls; i++)
        {
            (float sine, float cosine) = MathF.SinCos(i * MathF.Tau / Pearls);
            // A pearl covers the distances from radius - 13 to radius - 3.8, and so lies within
            // the golden ring, which runs from radius - 15 to radius - 2.
            Treasures.Pearl(canvas, middle + cosine * (radius - 8.4f), middle + sine * (radius - 8.4f), 4.6f, Tone.White);
        }
    }));

    /// <summary>Covers a round button of this size.</summary>
    public static Sprite Shade(float size) => Art.Draw(new Picture($"bar-shade-{size}", size, size, canvas =>
    {
        // The shape is laid out for a size of 76, so 152 doubles every measure.
        canvas.Scale(size / 76);
        canvas.Box(new SKRect(2, 1, 74, 71), 35, Ink.Fill(Ink.Rgb("04123c")));
    }));

    /// <summary>Two arrows that chase each other.</summary>
    public static Sprite Arrows(float size) => Art.Draw(new Picture($"bar-arrows-{size}", size, size, canvas =>
    {
        canvas.Scale(size / 100);
        using SKPathBuilder bow = new();
        // The arc begins at 188 degrees and sweeps 118 clockwise to 306, which is about (66, 27),
        // inside the triangle of the head. Changing either angle means moving the head as well.
        bow.AddArc(new SKRect(22, 22, 78, 78), 188, 118);
        using SKPath arc = bow.Detach(), head = Shapes.Svg("M60 8 L88 31 L55 46 Z");
        new Relief { Edge = 3, EdgeColor = Ink.Rgb("0b3c12"), Light = 0, Shade = 2, ShadeStrength = 0.25f, Shadow = 2 }.Draw(canvas, k =>
        {
            // One arrow is enough: the second is the same one after half a turn about the middle.
            foreach (float turn in (ReadOnlySpan<float>)[0, 180])
            {
                // Without saving and restoring, the turn would stay on the canvas for whatever is
                // drawn next.
                k.Save();
                k.RotateDegrees(turn, 50, 50);
                k.Draw(arc, Ink.Line(SKColors.White, 13));
                k.Draw(head, Ink.Fill(SKColors.White));
                k.Restore();
            }
        });
    }));
}
