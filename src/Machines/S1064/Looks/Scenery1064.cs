/*
 * Paints the backdrop of the machine onto the canvas of a Landscape, from back to front: sky,
 * beams, sun or moon, clouds, far ridge, mist, castles, near ridge, lotuses and vignette. Each
 * step paints over the ones before it, so their order decides what hides what. Horizontal places
 * are mostly shares of the width, while heights are fixed, which lets the scene fit pictures of
 * different widths. DrawBeams and DrawCloud are helpers that Paint calls along the way.
 */
namespace Pelmora.Content.S1064;

using SkiaSharp;

/// <summary>A golden sun over lotus ponds. It stands behind the pot, and its beams reach all of the sky.</summary>
static class Scenery1064
{
    const float SunY = 232, SunRadius = 104;
    const int Beams = 18;

    public static void Paint(Landscape l)
    {
        float middle = l.Width / 2;
        l.Haze = Ink.Rgb("ffe0a0");
        l.Sky(Ink.Rgb("06406e"), Ink.Rgb("0e86a4"), Ink.Rgb("58ccb8"), Ink.Rgb("ffe6a0"), Ink.Rgb("1c8c94"), Ink.Rgb("0c5a70"));
        DrawBeams(l, middle);
        l.Light(middle, SunY, 290, Ink.Rgb("ffe08a"), 0.85f);
        // The light of the night would leave a dull disc of it, so the moon stands there then.
        bool isMoon = l.OtherHour == TimeOfDay.Night;
        // This disc is 3 larger in radius than the next one, so a darker rim of that width is left
        // around the sun or moon.
        l.Canvas.Disc(middle, SunY, SunRadius, Ink.Fill(Ink.Rgb(isMoon ? "a8c4f0" : "c87a10")));
        l.Canvas.Disc(middle, SunY, SunRadius - 3, Ink.Round(middle, SunY - 30, SunRadius * 1.3f, Ink.Rgb(isMoon ? "ffffff" : "fff6c0"), Ink.Rgb(isMoon ? "f4f8ff" : "ffcc3c"), Ink.Rgb(isMoon ? "c4d8f8" : "f08a1c")));
        // The first number is the distance from the middle as a share of the width, and clouds on
        // the right are mirrored. The size also follows l.Share: at 0.5 a cloud is drawn at 0.85
        // of its listed size.
        foreach ((float x, float y, float size) in (ReadOnlySpan<(float, float, float)>)[(-0.36f, 150, 1), (0.38f, 176, 1.1f), (-0.46f, 262, 1.3f), (0.47f, 288, 1.2f)])
            DrawCloud(l, middle + x * l.Width, y, size * (0.7f + 0.3f * l.Share), x > 0);
        l.Ridge(396, 110, Ink.Rgb("1c7c84"), 0.5f, 0.85f, 170, Ink.Rgb("ffe8a0"));
        l.Mist(330, 520, 0.5f);
        // The castles stand at 0.07 and 0.93 of the width, and the right one gets the opposite
        // flip.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            l.Stand(middle + side * l.Width * 0.43f, 500, 250, 0.15f, "japanese-castle", side > 0);
        l.Ridge(520, 18, Ink.Rgb("2c9a5c"), 0.1f, 0, 300, Ink.Rgb("d8ff9a"));
        // Each lotus is centred in its own twelfth of the width, while height and size cycle by 3
        // and by 2 to break up the row. Lotus 4 stands at 0.375 of the width, at height 594 and
        // with size 70.
        for (int i = 0; i < 12; i++)
            l.Stand((i + 0.5f) / 12 * l.Width, 572 + i % 3 * 22, 70 + i % 2 * 24, 0, "lotus", i % 2 == 0);
        l.Vignette(Ink.Rgb("02283c"), 0.5f);
    }

    static void DrawBeams(Landscape l, float middle)
    {
        // Width plus height is more than the distance from the sun to any corner, so the outer
        // ends of the beams fall outside the picture.
        float reach = l.Width + Landscape.Height;
        for (int i = 0; i < Beams; i++)
        {
            // Beams start 20 degrees apart and are 10 degrees wide, so the gaps are as wide as the
            // beams. Beam 1 runs from 20 to 30 degrees.
            float from = i * MathF.Tau / Beams, to = from + MathF.PI / Beams;
            using SKPath beam = Treasures.Polygon([new(middle, SunY), new(middle + reach * MathF.Cos(from), SunY + reach * MathF.Sin(from)), new(middle + reach * MathF.Cos(to), SunY + reach * MathF.Sin(to))]);
            l.Canvas.Draw(beam, Ink.Round(middle, SunY, 420, Ink.Rgb("fff0a8", 0.6f), Ink.Rgb("fff0a8", 0.28f), Ink.Rgb("fff0a8", 0.1f)));
        }
    }

    /// <summary>As on old silk: curls in a row over a flat foot, with a golden edge.</summary>
    static void DrawCloud(Landscape l, float x, float y, float size, bool flip)
    {
        l.Canvas.Save();
        l.Canvas.Translate(x, y);
        // Scaling comes after the move, so the cloud grows and mirrors around its own point (x,
        // y). A negative horizontal scale does the mirroring.
        l.Canvas.Scale(flip ? -size : size, size);
        using SKPath cloud = Shapes.Svg("M-92 20 Q-104 2 -84 -4 Q-84 -26 -58 -22 Q-48 -48 -16 -38 Q8 -56 28 -30 Q54 -34 56 -10 Q92 -12 96 20 Z");
        // The edge goes first, so that the fill covers whatever part of it lies inside the shape.
        l.Canvas.Draw(cloud, Ink.Around(Ink.Rgb("d89a2c"), 3));
        l.Canvas.Draw(cloud, Ink.Down(-50, 20, SKColors.White, Ink.Rgb("e4fbf2"), Ink.Rgb("8adccc")));
        // The path text is written in the invariant culture, because an SVG path needs a point as
        // decimal mark and a plain minus sign.
        foreach ((float curlX, float curlY) in (ReadOnlySpan<(float, float)>)[(-58, 0), (-12, -14), (34, -6)])
        {
            using SKPath curl = Shapes.Svg(FormattableString.Invariant($"M{curlX - 15} {curlY + 8} Q{curlX - 16} {curlY - 12} {curlX + 3} {curlY - 11} Q{curlX + 17} {curlY - 8} {curlX + 12} {curlY + 4} Q{curlX + 4} {curlY + 11} {curlX - 2} {curlY + 2}"));
            l.Canvas.Draw(curl, Ink.Line(Ink.Rgb("2c9c98", 0.8f), 3));
        }
        l.Canvas.Restore();
    }
}
