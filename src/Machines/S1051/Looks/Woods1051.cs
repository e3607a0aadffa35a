/*
 * Paints the scenery that the theme in Looks1051 names as its own. Paint works from back to front,
 * so the order of the calls is the depth: sky, ridges with firs, the cabin between its trees, then
 * beams and specks over them. The fire and the glow of the windows come last, outside the light of
 * another hour, so they stay bright at dusk and at night. DrawCabin and DrawWindow draw the cabin
 * in coordinates of its own.
 */
namespace Pelmora.Content.S1051;

using SkiaSharp;

/// <summary>The woods around the lodge in the evening sun: firs up to the hills, a log cabin with lit windows, and a fire to sit at; dusk falls for free spins, night for mini slots.</summary>
static class Woods1051
{
    static readonly SKColor outline = Ink.Rgb("2c1408");

    public static void Paint(Landscape l)
    {
        const string Fir = "evergreen-tree";
        l.Haze = Ink.Rgb("9cc8b4");
        l.Sky(Ink.Rgb("14485c"), Ink.Rgb("2c8494"), Ink.Rgb("9cd4b0"), Ink.Rgb("ffe8a0"));
        l.Light(l.Width / 2, 330, 460, Ink.Rgb("fff0b0"), 0.7f);
        l.Ridge(400, 120, Ink.Rgb("4c8c94"), 0.55f, 0.8f, 260, Ink.Rgb("e0fff0"));
        // The firs are planted by the callback, which is given this ridge's edge; the mist and the
        // nearer ridges are then painted over them.
        l.Ridge(470, 46, Ink.Rgb("3c8a60"), 0.4f, 0.1f, 300, Ink.Rgb("d0ffb0"), 1, edge => Places.Row(l, edge, [Fir], 30, 90, 160, 0.45f));
        l.Mist(380, 600, 0.4f);
        l.Ridge(560, 30, Ink.Rgb("2f7a44"), 0.1f, 0, 340, Ink.Rgb("d8ff90"), 1, edge => Places.Row(l, edge, [Fir], 18, 190, 310, 0.16f));
        l.Ridge(606, 14, Ink.Rgb("4c9444"), 0, 0, 420, Ink.Rgb("e4ff98"));
        // Drawn before the cabin, so that the tree stands behind it.
        l.Stand(l.Right + 78, 604, 330, 0, Fir);
        DrawCabin(l, l.Right + 22, 604);
        l.Stand(l.Left - 62, 616, 340, 0, Fir);
        l.Beams(6, Ink.Rgb("fff2b0"), 0.25f);
        l.Specks(60, Ink.Rgb("fff0a0"), 0.8f, 3, 120, 600, 0.3f);
        l.Vignette(Ink.Rgb("06281c"), 0.5f);

        // Fire and windows shine, so the light of another hour is closed first.
        if (l.OtherHour is not null)
            l.Canvas.Restore();
        // Without another hour no layer is open, and Restore would undo a state that is not this
        // method's. The panes were darkened with the cabin; what is added here is the glow over
        // them.
        l.Light(l.Left + 14, 560, 130, Ink.Rgb("ffa83c"), 0.9f);
        l.Stand(l.Left + 14, 612, 62, 0, "wood");
        l.Stand(l.Left + 14, 594, 78, 0, "fire");
        l.Light(l.Right + 22, 552, 150 * l.Share, Ink.Rgb("ffc060"), 0.45f);
    }

    static void DrawCabin(Landscape l, float x, float foot)
    {
        // In this routine 0, 0 is the middle of the foot and y is negative upwards: the eaves are
        // at -63, the tip of the roof at -116. Each outline is drawn before its fill, which covers
        // the inner part of it.
        l.Stand(x, foot, 150, 0, c =>
        {
            const float Half = 62, Log = 9, Eaves = -63;
            Shades wood = Shades.Of(Ink.Rgb("b06a34")), roof = Shades.Of(Ink.Rgb("2c6a4c"));
            // The chimney comes first, so that the roof hides its lower end.
            c.Box(new SKRect(26, -128, 42, -80), 2, Ink.Around(outline, 3));
            c.Box(new SKRect(26, -128, 42, -80), 2, Ink.Shade(Ink.Across(26, 0, 42, 0, Ink.Rgb("b8a898"), Ink.Rgb("6c5c5c"))));
            // Seven logs of 9 fill the 63 from the eaves to the foot exactly; another log height
            // should divide it as well.
            for (float y = Eaves; y < 0; y += Log)
            {
                SKRect log = new(-Half, y, Half, y + Log);
                c.Box(log, Log / 2, Ink.Around(outline, 2));
                c.Box(log, Log / 2, Ink.Down(log.Top, log.Bottom, wood.Shine, wood.Main, wood.Dark));
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                    c.Disc(side * (Half - 4), log.MidY, 3.4f, Ink.Line(wood.Edge, 1.2f));
            }
            foreach (float window in (ReadOnlySpan<float>)[-36, 36])
                DrawWindow(c, window);
            SKRect door = new(-13, -42, 13, 1);
            c.Box(door, 3, Ink.Around(outline, 3));
            c.Box(door, 3, Ink.Down(door.Top, door.Bottom, Ink.Rgb("d8402c"), Ink.Rgb("8a1c1c")));
            c.Disc(8, -20, 1.8f, Ink.Fill(Ink.Rgb("ffe27a")));
            using SKPath gable = Shapes.Svg("M0 -116 L80 -58 L74 -50 L0 -104 L-74 -50 L-80 -58 Z"), front = Shapes.Svg("M0 -108 L66 -60 H-66 Z");
            c.Draw(front, Ink.Around(outline, 3));
            c.Draw(front, Ink.Down(-108, -60, wood.Light, wood.Dark));
            c.Draw(gable, Ink.Around(outline, 3));
            c.Draw(gable, Ink.Down(-116, -50, roof.Light, roof.Dark));
            Things.Picture(c, "deer:bust", SKRect.Create(-17, -97, 34, 34));
        });
    }

    static void DrawWindow(SKCanvas c, float x)
    {
        // The pane is 22 square around x: for 36 it runs from 25 to 47, and the bars cross in its
        // middle at 36, -33.
        SKRect pane = new(x - 11, -44, x + 11, -22);
        c.Box(pane, 2, Ink.Around(outline, 4));
        c.Box(pane, 1, Ink.Down(pane.Top, pane.Bottom, Ink.Rgb("fffbd0"), Ink.Rgb("ffd45a"), Ink.Rgb("ff9a2c")));
        using SKPath bars = Shapes.Traced($"M{x} -44 V-22 M{x - 11} -33 H{x + 11}");
        c.Draw(bars, Ink.Line(outline, 2));
    }
}
