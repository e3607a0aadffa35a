/*
 * Paints a western street: mesas in the haze, four wooden houses closing in from both sides, then
 * the road and a few pictures in front. West sets l.Haze before it calls Mesa, which mixes that
 * colour into its rock by depth. It also computes place, foot and width for WoodenHouse, which
 * draws in units of a hundredth of the house width. The road comes after the houses because it has
 * to cover their feet.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void West(Landscape l)
    {
        l.Haze = Ink.Rgb("f0c89a");
        l.Sky(Ink.Rgb("2a8ac8"), Ink.Rgb("8ad0e8"), Ink.Rgb("ffe8b8"), Ink.Rgb("ffc070"));
        l.Light(l.Width * 0.5f, 330, 480, Ink.Rgb("fff6d0"), 0.8f);
        l.Clouds(SKColors.White, 40, 300, 2, 1, 4);
        foreach ((float x, float wide, float top, float depth) in
            (ReadOnlySpan<(float, float, float, float)>)[(0.1f, 190, 230, 0.5f), (0.9f, 170, 190, 0.4f), (0.46f, 90, 340, 0.7f)])
            Mesa(l, l.Width * x, wide * l.Share, top, depth);
        l.Ridge(470, 24, Ink.Rgb("d88a4c"), 0.35f, 0.1f, 380, Ink.Rgb("fff0c0"));
        float house = 210 * l.Share;
        string[] signs = ["SALOON", "BANK", "HOTEL", "STORE"];
        // i / 2 is a whole number, 0 0 1 1, and so makes two rows, while even and odd choose the
        // left or right side. With Share at 1 the front pair is 210 wide with its foot at 600 and
        // starts at -21 and Width - 189; the back pair is 159.6 wide with its foot at 574 and
        // starts at 151.2 and Width - 361.2.
        for (int i = 0; i < 4; i++)
            WoodenHouse(l, i % 2 == 0 ? (i / 2 * 0.82f - 0.1f) * house : l.Width - (i / 2 * 0.82f + 0.9f) * house, 600 - i / 2 * 26, house * (1 - i / 2 * 0.24f), signs[i], i);
        // The front walls reach 12 units below their foot, to about 625 at a width of 210, so a
        // road at 606 hides their lower edge.
        l.Ridge(606, 16, Ink.Rgb("d09050"), 0.05f, 0, 460, Ink.Rgb("ffe8b0"));
        foreach ((float x, string picture, float size) in
            (ReadOnlySpan<(float, string, float)>)[(0.07f, "cactus", 210), (0.2f, "wood", 100), (0.93f, "cactus", 230), (0.8f, "horse", 150)])
            l.Stand(l.Width * x, 712, size, 0, picture, x > 0.5f);
        l.Vignette(Ink.Rgb("4a1c10"), 0.55f);
    }

    /// <summary>
    /// Here wide is half the width, as the rock runs from x - wide to x + wide. Its foot is fixed
    /// at 520, below the ridge that West paints next at 470, so top has to be well above that.
    /// </summary>
    static void Mesa(Landscape l, float x, float wide, float top, float depth)
    {
        using SKPath rock = Shapes.Svg(FormattableString.Invariant(
            $"M{x - wide} 520 L{x - wide * 0.72f} {top + 90} L{x - wide * 0.6f} {top + 70} L{x - wide * 0.55f} {top + 8} L{x - wide * 0.3f} {top} L{x + wide * 0.34f} {top + 4} L{x + wide * 0.52f} {top + 14} L{x + wide * 0.6f} {top + 76} L{x + wide * 0.76f} {top + 94} L{x + wide} 520 Z"));
        // More depth means more haze: 0.7 mixes in 56 percent of it, 0.4 only 32 percent.
        SKColor red = Ink.Mix(Ink.Rgb("c8582c"), l.Haze, depth * 0.8f);
        l.Canvas.Draw(rock, Ink.Shade(Ink.Across(x - wide, 0, x + wide, 0, red.Lighter(0.2f), red, red.Darker(0.35f))));
        l.Canvas.Within(rock, () =>
        {
            // Layers of rock, 6 high and 17 apart, clipped to the outline. A top of 230 gives 18
            // of them, the last at 519.
            for (float y = top; y < 520; y += 17)
                l.Canvas.Box(new SKRect(x - wide, y, x + wide, y + 6), 0, Ink.Fill(red.Darker(0.4f).Fade(0.25f)));
        });
    }

    /// <summary>A wooden house with a false front and a name.</summary>
    static void WoodenHouse(Landscape l, float x, float foot, float wide, string sign, int number)
    {
        SKCanvas c = l.Canvas;
        SKColor[] paints = [Ink.Rgb("b0502c"), Ink.Rgb("3c7a8a"), Ink.Rgb("c89a4c"), Ink.Rgb("6a8a4c")];
        // There are four paints, so number must lie between 0 and 3.
        SKColor wall = paints[number];
        c.Save();
        c.Translate(x, foot);
        // From here x runs from 0 to 100 across the wall, y is 0 at the foot and negative above
        // it. Restore at the end undoes both this and the shift.
        c.Scale(wide / 100);
        c.Box(new SKRect(0, -92, 100, 12), 1, Ink.Down(-92, 12, wall.Lighter(0.15f), wall.Darker(0.3f)));
        for (float y = -88; y < 10; y += 5)
            c.Box(new SKRect(0, y, 100, y + 0.7f), 0, Ink.Fill(wall.Darker(0.6f).Fade(0.4f)));
        c.Box(new SKRect(-4, -97, 104, -90), 1, Ink.Down(-97, -90, Ink.Rgb("f0d8a8"), Ink.Rgb("8a5c34")));
        c.Box(new SKRect(12, -86, 88, -68), 2, Ink.Fill(Ink.Rgb("3a1c10")));
        c.Box(new SKRect(13.5f, -84.5f, 86.5f, -69.5f), 2, Ink.Down(-84, -70, Ink.Rgb("fff0c0"), Ink.Rgb("e0b060")));
        using (SKPath words = Lettering.Fit(sign, new SKRect(18, -82, 82, -72)))
            c.Draw(words, Ink.Fill(Ink.Rgb("5a1c10")));
        foreach (float window in (ReadOnlySpan<float>)[12, 72])
        {
            c.Box(new SKRect(window, -58, window + 17, -34), 1, Ink.Fill(Ink.Rgb("3a1c10")));
            c.Box(new SKRect(window + 1.5f, -56.5f, window + 15.5f, -35.5f), 1, Ink.Down(-56, -36, Ink.Rgb("fff6b0"), Ink.Rgb("ffb04c")));
            c.Box(new SKRect(window + 8, -57, window + 9, -35), 0, Ink.Fill(Ink.Rgb("3a1c10")));
        }
        using SKPath roof = Treasures.Polygon([new(-7, -22), new(4, -31), new(96, -31), new(107, -22)]);
        c.Draw(roof, Ink.Down(-31, -22, Ink.Rgb("d8a060"), Ink.Rgb("7a4424")));
        foreach (float post in (ReadOnlySpan<float>)[-3, 31, 66, 100])
            c.Box(new SKRect(post, -22, post + 3, 12), 0, Ink.Fill(Ink.Rgb("8a5430")));
        c.Box(new SKRect(38, -20, 62, 12), 1, Ink.Fill(Ink.Rgb("2a100a")));
        c.Restore();
    }
}
