/*
 * Paints a desert at sunset, from far pyramids over three dunes to an obelisk and a palm close by.
 * Pyramid and Obelisk draw around an origin near their foot, with a light and a dark face that
 * share an edge to suggest a solid. Stand gives them size, place and depth. The dunes come between
 * the figures in the order of drawing, so each one can cover the feet of what is behind it.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Desert(Landscape l)
    {
        l.Haze = Ink.Rgb("ffca86");
        l.Sky(Ink.Rgb("2c4fae"), Ink.Rgb("8a78c8"), Ink.Rgb("ffae7a"), Ink.Rgb("ffe09a"));
        Sun(l, l.Right - 40, 200, 56, Ink.Rgb("fff2b0"));
        l.Clouds(Ink.Rgb("ffd8c0"), 60, 300, 2.2f, 0.8f, 4);
        // The pyramids go from the haziest, at 0.74, to the clearest, at 0.15, so a nearer one is
        // drawn over a farther one.
        foreach ((float x, float size, float depth) in (ReadOnlySpan<(float, float, float)>)[(0.5f, 210, 0.74f), (0.07f, 240, 0.4f), (0.91f, 300, 0.15f)])
            l.Stand(l.Width * x, 500, size, depth, Pyramid);
        l.Ridge(485, 30, Ink.Rgb("e8a050"), 0.4f, 0, 340, Ink.Rgb("fff0b8"));
        l.Ridge(570, 36, Ink.Rgb("e08a3c"), 0.14f, 0, 420, Ink.Rgb("ffe8a0"));
        l.Stand(l.Left + 10, 600, 130, 0.1f, "two-hump-camel", true);
        l.Ridge(645, 26, Ink.Rgb("c86e2c"), 0, 0, 480, Ink.Rgb("ffd88a"));
        l.Stand(l.Width * 0.02f, 700, 380, 0, Obelisk);
        l.Stand(l.Width * 0.995f, 620, 330, 0, "palm-tree", true);
        l.Vignette(Ink.Rgb("3a1040"), 0.6f);
    }

    static void Pyramid(SKCanvas c)
    {
        using SKPath light = Treasures.Polygon([new(-62, 4), new(8, -78), new(22, 4)]), dark = Treasures.Polygon([new(8, -78), new(62, 4), new(22, 4)]);
        c.Draw(light, Ink.Down(-78, 4, Ink.Rgb("ffe6a0"), Ink.Rgb("e0a050")));
        c.Draw(dark, Ink.Down(-78, 4, Ink.Rgb("c07a40"), Ink.Rgb("8a4a30")));
        using SKPath both = Treasures.Polygon([new(-62, 4), new(8, -78), new(62, 4)]);
        // The lines of stone run from -64 to 64, past the slopes, and the clip to the whole
        // outline cuts them off.
        c.Within(both, () =>
        {
            // Values such as -67.5 need the invariant format: a decimal comma would split the
            // number in two in path data.
            for (float y = -74; y < 4; y += 6.5f)
            {
                using SKPath course = Shapes.Svg(FormattableString.Invariant($"M-64 {y} L22 {y} L64 {y}"));
                c.Draw(course, Ink.Line(Ink.Rgb("6a3820", 0.35f), 0.9f));
            }
        });
    }

    static void Obelisk(SKCanvas c)
    {
        Shades gold = Shades.Of(Tone.Gold);
        using SKPath light = Treasures.Polygon([new(-10, 4), new(-7, -92), new(2, -92), new(4, 4)]), dark = Treasures.Polygon([new(4, 4), new(2, -92), new(7, -92), new(11, 4)]);
        c.Draw(light, Ink.Down(-92, 4, Ink.Rgb("ffdf9a"), Ink.Rgb("d08a48")));
        c.Draw(dark, Ink.Down(-92, 4, Ink.Rgb("a86438"), Ink.Rgb("6a3428")));
        using SKPath tip = Treasures.Polygon([new(-8, -91), new(0, -104), new(8, -91)]);
        // The tip starts at -91, one unit below the shaft's top, and is wider than it, so no gap
        // shows.
        c.Draw(tip, Ink.Down(-104, -91, gold.Shine, gold.Main));
        string[] marks = ["M-5 0 H1 M-2 -2 V3", "M-5 0 A3 3 0 0 1 1 0 Z", "M-5 2 L-2 -3 L1 2 Z", "M-5 0 Q-2 -4 1 0 Q-2 4 -5 0 M-2 0 V0.1", "M-5 -2 L1 -2 M-5 1 L1 1"];
        // A step of 3 through 5 marks gives 0, 3, 1, 4, 2 and then repeats, so the five are used
        // without a plain run. The 11 marks go from -80 down to -6.
        for (int i = 0; i < 11; i++)
            using (SKPath mark = Shapes.Svg(marks[i * 3 % marks.Length]))
            {
                // The marks are drawn around their own zero, so the shift has to be undone before
                // the next.
                c.Save();
                c.Translate(-0.8f, -80 + i * 7.4f);
                c.Draw(mark, Ink.Line(Ink.Rgb("8a4a28"), 1));
                c.Restore();
            }
    }
}
