/*
 * Paints a sunken palace: three distant temples behind mist, then sand, four tall columns and
 * coral in the corners. Temple and Column draw around x = 0 with the foot near y = 0 and upwards
 * into negative y, and Stand puts them in place. The order matters, as the mist must veil the
 * temples but not the columns.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Palace(Landscape l)
    {
        Water(l, "fff6d0", "8feaf0", "2f9fe0", "2058b4", "2a3c94");
        l.Light(l.Width / 2, 60, 620, Ink.Rgb("fff0b0"), 0.7f);
        l.Beams(11, Ink.Rgb("fff8d0"), 0.4f);
        // Gold would turn green behind so much water.
        foreach ((float x, float size, float depth) in (ReadOnlySpan<(float, float, float)>)[(0.5f, 470, 0.66f), (0.2f, 300, 0.72f), (0.8f, 300, 0.72f)])
            l.Stand(l.Width * x, 560, size, depth, c => Temple(c, Tone.Purple));
        l.Mist(430, 650, 0.5f);
        Sand(l, 610, "fff6d8", "5aa4e0");
        // Nearer columns stand lower: depth 0.38 puts the foot at 643, depth 0.04 at 667. The far
        // pair comes first so that the near pair can cover it.
        foreach ((float x, float size, float depth) in
            (ReadOnlySpan<(float, float, float)>)[(0.21f, 400, 0.38f), (0.79f, 400, 0.38f), (0.055f, 620, 0.04f), (0.945f, 620, 0.04f)])
            l.Stand(l.Width * x, 600 + (1 - depth) * 70, size, depth, c => Column(c, Shades.Of(Tone.White)));
        Corners(l, (x, y, size, side) => Coral(l, x, y, size * 0.75f, 0), 5);
        Finish(l);
    }

    /// <summary>
    /// With the canvas as its only parameter, this overload can be handed to Stand by name.
    /// </summary>
    static void Temple(SKCanvas c) => Temple(c, Tone.Gold);

    /// <summary>A temple front with columns and steps.</summary>
    static void Temple(SKCanvas c, Tone tone)
    {
        Shades stone = Shades.Of(Tone.White), roofs = Shades.Of(tone);
        c.Box(new SKRect(-56, -4, 56, 6), 1, Ink.Down(-4, 6, stone.Light, stone.Dark));
        c.Box(new SKRect(-50, -10, 50, -3), 1, Ink.Down(-10, -3, stone.Light, stone.Dark));
        // The dark hall goes behind the columns and shows as shadow between them.
        c.Box(new SKRect(-42, -58, 42, -8), 0, Ink.Fill(stone.Edge));
        c.Box(new SKRect(-9, -42, 9, -8), 9, Ink.Down(-42, -8, roofs.Shine, roofs.Main));
        // The inner columns leave 17 free between them, and the doorway is 18 wide, so its sides
        // tuck under them.
        foreach (float x in (ReadOnlySpan<float>)[-40, -25, -12.5f, 12.5f, 25, 40])
            c.Box(new SKRect(x - 4, -58, x + 4, -8), 1, Ink.Shade(Ink.Across(x - 4, 0, x + 4, 0, stone.Dark, stone.Light, stone.Main, stone.Dark)));
        using SKPath roof = Shapes.Svg("M-52 -58 L-52 -64 L0 -88 L52 -64 L52 -58 Z"), gable = Shapes.Svg("M-38 -64 L0 -81 L38 -64 Z");
        c.Draw(roof, Ink.Down(-88, -58, stone.Shine, stone.Main, stone.Dark));
        c.Draw(gable, Ink.Fill(stone.Dark));
        c.Disc(0, -70, 5, Ink.Round(-1, -72, 6, roofs.Shine, roofs.Main, roofs.Dark));
        using SKPath dome = Shapes.Svg("M-18 -80 Q-18 -104 0 -108 Q18 -104 18 -80 Z");
        // The dome starts at -80, below the roof's peak at -88, so drawn last it covers the point.
        c.Draw(dome, Ink.Down(-108, -80, roofs.Shine, roofs.Light, roofs.Main));
    }

    static void Column(SKCanvas c, Shades stone)
    {
        SKRect shaft = new(-8, -92, 8, 0);
        // A box half a unit larger on each side leaves a thin dark outline around the shaft.
        c.Box(shaft.Grown(0.5f), 0, Ink.Fill(stone.Edge));
        c.Box(shaft, 0, Ink.Shade(Ink.Across(-8, 0, 8, 0, stone.Dark, stone.Light, SKColors.White, stone.Main, stone.Dark)));
        for (float x = -6; x <= 6; x += 3)
            c.Box(new SKRect(x - 0.35f, -90, x + 0.35f, -2), 0, Ink.Fill(stone.Edge.Fade(0.35f)));
        // Two slabs form the capital, from -98 to -90, and two the base, from -3 to 5. The wide
        // ones lie outside, and they come after the shaft to cover its ends.
        foreach ((float y, float wide) in (ReadOnlySpan<(float, float)>)[(-98, 13), (-94, 10.5f), (-3, 10.5f), (1, 13)])
        {
            c.Box(new SKRect(-wide - 0.5f, y - 0.5f, wide + 0.5f, y + 4.5f), 1.2f, Ink.Fill(stone.Edge));
            c.Box(new SKRect(-wide, y, wide, y + 4), 1, Ink.Down(y, y + 4, SKColors.White, stone.Main, stone.Dark));
        }
    }
}
