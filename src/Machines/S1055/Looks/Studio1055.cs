/*
 * Paints the backdrop of the machine from back to front: a gradient, arches with bulbs, light
 * beams, a lit floor, two rows of audience and a vignette. Paint fixes that order, and each later
 * layer covers or tints what is under it, so moving a call changes what is seen. The audience
 * takes its places from the landscape's random numbers, so the order of those two calls matters as
 * well.
 */
namespace Pelmora.Content.S1055;

using SkiaSharp;

/// <summary>The studio that the offers are made in: arches of bulbs around the board, and the audience before them.</summary>
static class Studio1055
{
    const float Middle = 430, Floor = 500;

    public static void Paint(Landscape l)
    {
        SKCanvas c = l.Canvas;
        c.Box(new SKRect(0, 0, l.Width, Landscape.Height), 0, Ink.Down(0, Landscape.Height, Ink.Rgb("14083c"), Ink.Rgb("4c1688"), Ink.Rgb("b02c94"), Ink.Rgb("34104c")));
        DrawArches(l);
        // Three beams a side, mirrored about the middle. The innermost leans outward (150 to 330)
        // and the outermost inward (410 to 210), so they cross.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int i = 0; i < 3; i++)
                DrawBeam(l, l.Width / 2 + side * (150 + i * 130), l.Width / 2 + side * (330 - i * 60), i);
        c.Oval(l.Width / 2, Floor + 70, 520, 84, Ink.Down(Floor, Floor + 150, Ink.Rgb("ffd88a"), Ink.Rgb("c8508c"), Ink.Rgb("3c1058")));
        // The farther row comes first, smaller and lighter, so that the nearer one overlaps it.
        DrawAudience(l, 520, 30, Ink.Rgb("4a1470"));
        DrawAudience(l, 552, 40, Ink.Rgb("22083c"));
        l.Vignette(Ink.Rgb("0c0420"), 0.5f);
    }

    static void DrawArches(Landscape l)
    {
        const int Arches = 3;
        // Largest first, with radii 514, 422 and 330, because each disc is filled and would hide a
        // smaller one drawn before it.
        for (int i = Arches - 1; i >= 0; i--)
        {
            float radius = 330 + i * 92;
            Shades wall = Shades.Of(i % 2 == 0 ? Tone.Purple : Tone.Pink);
            l.Canvas.Disc(l.Width / 2, Middle, radius, Ink.Round(l.Width / 2, Middle, radius, wall.Main, wall.Main, wall.Dark, wall.Edge));
            l.Canvas.Disc(l.Width / 2, Middle, radius - 9, Ink.Line(Ink.Rgb("ffc84a"), 16));
            // The narrower dark line over the gold one leaves a gold rim on both sides of the
            // track where the bulbs sit.
            l.Canvas.Disc(l.Width / 2, Middle, radius - 9, Ink.Line(Ink.Rgb("8a3c10"), 10));
            // The count grows with the radius to keep the spacing nearly even: 50 bulbs at 330 and
            // 79 at 514.
            int bulbs = (int)(radius / 6.5f);
            for (int bulb = 0; bulb < bulbs; bulb++)
            {
                (float sin, float cos) = MathF.SinCos(MathF.Tau * bulb / bulbs);
                float x = l.Width / 2 + cos * (radius - 9), y = Middle + sin * (radius - 9);
                l.Light(x, y, 17, Ink.Rgb("ffe08a"), 0.8f);
                l.Canvas.Disc(x, y, 4.4f, Ink.Fill(Ink.Rgb("fffbe0")));
            }
        }
    }

    static void DrawBeam(Landscape l, float from, float to, int number)
    {
        Shades s = Shades.Of(number switch { 0 => Tone.Gold, 1 => Tone.Teal, _ => Tone.Pink });
        using SKPath beam = Treasures.Polygon([new(from - 8, 60), new(from + 8, 60), new(to + 84, 560), new(to - 84, 560)]);
        // Screen blending can only lighten what is behind, and the fade lets the beam die out
        // toward the floor.
        l.Canvas.Draw(beam, Ink.Down(60, 560, s.Light.Fade(0.6f), s.Main.Fade(0.04f)).Soft(5).With(SKBlendMode.Screen));
    }

    static void DrawAudience(Landscape l, float y, float size, SKColor color)
    {
        // Figures stand 1.35 sizes apart and are 1.24 sizes wide, so a narrow gap stays between
        // them. Running one size past the width fills the right edge whatever the random start.
        for (float x = l.Random.Next(20); x < l.Width + size; x += size * 1.35f)
        {
            float top = y + l.Random.Next(12);
            l.Canvas.Disc(x, top, size * 0.42f, Ink.Fill(color));
            l.Canvas.Box(new SKRect(x - size * 0.62f, top + size * 0.42f, x + size * 0.62f, Landscape.Height), size * 0.4f, Ink.Fill(color));
        }
    }
}
