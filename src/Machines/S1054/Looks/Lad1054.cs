/*
 * Draws one tall figure on a jewelled plate, out of vector shapes and ready-made pictures. Draw
 * sets the origin and passes DrawFigure to a Relief, which adds edge, light and shadow. DrawFigure
 * works from back to front, so the order of its calls decides what covers what. Cloth gives the
 * garments their shared outline and shading.
 */
namespace Pelmora.Content.S1054;

using SkiaSharp;

/// <summary>The lucky lad from hat to boots. Each of his three cells has something to see, as often only one of them shows.</summary>
static class Lad1054
{
    static readonly SKColor skin = Ink.Rgb("f4d4b8"), night = Ink.Rgb("06301c");

    /// <summary>From the middle of a square of 100 over three cells.</summary>
    public static void Draw(SKCanvas c)
    {
        // Puts the origin in the middle of the square; the plate then runs from -183 to 189, far
        // past the square's own 100.
        c.Translate(50, 50);
        Plates.DrawJewelled(c, new SKRect(-69, -183, 69, 189), Shades.Of(Tone.Pink));
        new Relief { Edge = 2.6f, EdgeColor = night, Light = 2.2f, Shade = 5, Shadow = 4 }.Draw(c, DrawFigure, new SKRect(-62, -180, 62, 184));
    }

    static void DrawFigure(SKCanvas c)
    {
        // Leg and sleeve are drawn for the right side and mirrored by a scale of -1. Save and
        // Restore keep the mirroring from the parts that follow. They come first, so that the coat
        // covers their upper ends.
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
        {
            c.Save();
            c.Scale(side, 1);
            DrawLeg(c);
            Cloth(c, "M26 -58 Q54 -50 56 -14 L54 18 L33 18 L30 -18 Z", "2cc25a", "0c7434");
            c.Restore();
        }
        Cloth(c, "M-30 -62 H30 Q40 0 40 72 Q22 86 0 70 Q-22 86 -40 72 Q-40 0 -30 -62 Z", "38d068", "0a6a30");
        Cloth(c, "M-15 -62 H15 L9 26 H-9 Z", "ffffff", "d8e4f0");
        Cloth(c, "M-39 22 H39 L40 42 H-40 Z", "3c2a24", "1a100e");
        c.Box(new SKRect(-15, 17, 15, 47), 4, Ink.Down(17, 47, Ink.Rgb("fff2a0"), Ink.Rgb("e89a12")));
        c.Box(new SKRect(-8, 24, 8, 40), 2, Ink.Fill(Ink.Rgb("2a1c18")));
        foreach (float y in (ReadOnlySpan<float>)[-26, -4])
            c.Disc(0, y, 4.5f, Ink.Round(-1, y - 1, 6, Ink.Rgb("fff2a0"), Ink.Rgb("d98a10")));
        Things.Picture(c, "violin", SKRect.Create(-67, -24, 62, 62));
        Things.Picture(c, "beer-mug", SKRect.Create(8, -22, 54, 54));
        // The hands come after violin and mug, so that they lie over what they hold.
        foreach (float x in (ReadOnlySpan<float>)[-46, 46])
            c.Disc(x, 20, 9, Ink.Round(x - 3, 17, 12, skin.Lighter(0.4f), skin.Darker(0.1f)));
        Things.Picture(c, "man-elf-light-skin-tone + top-hat:jade@hat", SKRect.Create(-58, -162, 116, 116));
        // The beard comes after the face picture and covers its chin.
        Cloth(c, "M-30 -100 Q-35 -58 0 -38 Q35 -58 30 -100 Q25 -74 10 -72 Q0 -70 -10 -72 Q-25 -74 -30 -100 Z", "ffa040", "d4540c");
    }

    /// <summary>Breeches, a striped stocking and a boot with a buckle.</summary>
    static void DrawLeg(SKCanvas c)
    {
        const float Stripe = 9, Knee = 100, Ankle = 152;
        Cloth(c, $"M0 66 H38 L35 {Knee + 4} H5 L0 92 Z", "12884a", "06502a");
        // Steps of 9 from 100 stay below 152 six times, white first. The last stripe ends at 158,
        // and the boot, which starts at 148, hides the excess.
        for (int i = 0; Knee + i * Stripe < Ankle; i++)
            c.Box(SKRect.Create(10, Knee + 4 + i * Stripe, 20, Stripe), 0, Ink.Fill(i % 2 == 0 ? SKColors.White : Ink.Rgb("28b454")));
        Cloth(c, $"M7 {Ankle - 4} H33 Q36 158 50 162 Q56 168 54 177 H7 Z", "5a4038", "241614");
        c.Box(SKRect.Create(14, Ankle + 4, 16, 13), 2, Ink.Fill(Ink.Rgb("ffc83a")));
        c.Box(SKRect.Create(18, Ankle + 8, 8, 5), 1, Ink.Fill(Ink.Rgb("3a2620")));
    }

    static void Cloth(SKCanvas c, string outline, string top, string bottom)
    {
        using SKPath shape = Shapes.Svg(outline);
        // The outline goes down first, so the fill covers whatever part of it falls inside the
        // shape.
        c.Draw(shape, Ink.Around(night, 2.4f));
        c.Draw(shape, Ink.Down(shape.Bounds.Top, shape.Bounds.Bottom, Ink.Rgb(top), Ink.Rgb(bottom)));
    }
}
