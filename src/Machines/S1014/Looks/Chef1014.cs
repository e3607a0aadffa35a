/*
 * Draws the parts of the chef's body as sprites, which Looks1014 stacks and animates together with
 * icons for the head and the pan. Each method paints from back to front on its own canvas, so
 * later shapes cover earlier ones. DrawPaw serves both the jacket's arm and the separate paw.
 */
namespace Pelmora.Content.S1014;

using Pelmora.Engine;
using SkiaSharp;

/// <summary>What Bruno wears in his kitchen.</summary>
static class Chef1014
{
    static SKColor Edge => Ink.Rgb("2a2440");

    static SKColor Fur => Ink.Rgb("80584e");

    /// <summary>A white jacket with golden buttons, an apron and a scarf.</summary>
    public static Sprite Jacket() => Art.Draw(new Picture("bruno-jacket", 164, 160, c =>
    {
        // Drawn first, so that the hem of the left sleeve, at y 92 to 100, covers the paw's top,
        // which reaches up to 104 - 17 = 87.
        DrawPaw(c, 21, 104);
        Cloth("M46 10Q16 20 8 92L36 100L56 56ZM118 10Q148 20 156 76L130 90L108 56Z", "ffffff", "b8c8e8");
        Cloth("M46 10Q82 -2 118 10L134 146Q82 162 30 146Z", "ffffff", "c4d2ee");
        Cloth("M42 84Q82 94 122 84L132 147Q82 161 32 147Z", "f0523a", "a8201c");
        Cloth("M62 108H102V128Q82 138 62 128Z", "ff7a5a", "c8341e");
        Cloth("M44 10Q82 34 120 10L114 30Q82 50 50 30Z", "ff6a4a", "c42a1c");
        Cloth("M76 34H90L100 62L84 56L72 64Z", "ff6a4a", "c42a1c");
        foreach (float x in (ReadOnlySpan<float>)[58, 108])
            foreach (float y in (ReadOnlySpan<float>)[52, 72])
                c.Disc(x, y, 4.5f, Ink.Round(x - 1, y - 1, 6, Ink.Rgb("fff2a0"), Ink.Rgb("d98a10")));

        // The gradient spans the picture's full height of 160 and not the piece, so all the pieces
        // are shaded alike: one from y 108 to 128 shows only the stretch from 0.68 to 0.8 of the
        // way to its bottom colour.
        void Cloth(string outline, string top, string bottom)
        {
            using SKPath shape = Shapes.Svg(outline);
            c.Draw(shape, Ink.Down(0, 160, Ink.Rgb(top), Ink.Rgb(bottom)));
            c.Draw(shape, Ink.Line(Edge, 3));
        }
    }));

    /// <summary>Checked trousers and clogs, which only a high window shows.</summary>
    public static Sprite Legs() => Art.Draw(new Picture("bruno-legs", 124, 106, c =>
    {
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
        {
            float x = 62 + side * 23;
            SKRect leg = new(x - 18, 0, x + 18, 84);
            c.Box(leg.Grown(1.5f), 5, Ink.Fill(Edge));
            c.Box(leg.Grown(-1.5f), 4, Ink.Shade(Ink.Across(leg.Left, 0, leg.Right, 0, Ink.Rgb("e8eefc"), Ink.Rgb("ffffff"), Ink.Rgb("a8b8d8"))));
            // Even rows fill columns 0 and 2 and odd rows column 1; 7 rows of 12 make up the leg's
            // height of 84.
            for (int row = 0; row < 7; row++)
                for (int i = row % 2; i < 3; i += 2)
                    c.Box(SKRect.Create(leg.Left + 2 + i * 11, row * 12, 11, 12), 0, Ink.Fill(Ink.Rgb("3a4a80", 0.75f)));
            using SKPath clog = Shapes.Traced($"M{x - 19} 78 H{x + 19} Q{x + 21 + side * 7} 84 {x + 20 + side * 9} 100 H{x - 20 + side * 9} Q{x - 21 + side * 7} 84 {x - 19} 78 Z");
            c.Draw(clog, Ink.Down(78, 100, Ink.Rgb("d86a3c"), Ink.Rgb("8a3418")));
            c.Draw(clog, Ink.Line(Edge, 3));
        }
    }));

    /// <summary>Holds the pan.</summary>
    public static Sprite Paw() => Art.Draw(new Picture("bruno-paw", 38, 38, c => DrawPaw(c, 19, 19)));

    static void DrawPaw(SKCanvas c, float x, float y)
    {
        // The smaller disc on top leaves a rim of 17 - 14.5 = 2.5 as the outline.
        c.Disc(x, y, 17, Ink.Fill(Edge));
        c.Disc(x, y, 14.5f, Ink.Round(x - 4, y - 5, 20, Fur.Lighter(0.25f), Fur));
        foreach (float toe in (ReadOnlySpan<float>)[-5, 0, 5])
            c.Box(SKRect.Create(x + toe - 1, y + 5, 2, 7), 1, Ink.Fill(Edge.Fade(0.7f)));
    }
}
