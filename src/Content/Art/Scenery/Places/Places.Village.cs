/*
 * Paints a street of gabled houses from back to front: sky, clouds and a far ridge, then a row of
 * houses, then the street and the front edge over them. Village works out where a house stands,
 * how large and how deep, and GabledHouse draws it around an origin at the middle of its foot.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Village(Landscape l)
    {
        l.Haze = Ink.Rgb("f4e4cc");
        l.Sky(Ink.Rgb("4c98e0"), Ink.Rgb("a0d4f0"), Ink.Rgb("fff0d4"), Ink.Rgb("ffe0a8"));
        l.Clouds(SKColors.White, 40, 300, 2.4f, 1.1f, 3);
        l.Ridge(400, 90, Ink.Rgb("6ca878"), 0.55f, 0.3f, 300);
        for (int i = 0; i * 110 < l.Width + 60; i++)
        {
            SKColor wall = Ink.Rgb(new[] { "fff0d0", "f8c8a0", "d8e8c8", "f4d0d0" }[i % 4]);
            // Distance to the nearer side as a part of the width, near 0 at the rims and up to 0.5
            // in the middle. It serves as depth and also shrinks the house: with Share at 1 the
            // base size is 370 at the left rim and about 160 in the middle.
            float inset = Math.Min(i * 110, l.Width - i * 110) / l.Width;
            l.Stand(i * 110 + 20, 580, (370 - 420 * inset + l.Random.Next(50)) / l.Share, inset, c => GabledHouse(c, wall));
        }
        l.Ridge(590, 6, Ink.Rgb("b49c88"), 0, 0, 460, Ink.Rgb("fff0d8"), 1.6f);
        Edge(l, ["tulip", "rose", "tulip"], 130);
        l.Vignette(Ink.Rgb("4a2c20"), 0.45f);
    }

    static void GabledHouse(SKCanvas c, SKColor wall)
    {
        using SKPath front = Shapes.Svg("M-17 4 V-66 L0 -96 L17 -66 V4 Z"), roof = Shapes.Svg("M-20 -62 L0 -98 L20 -62");
        using SKPath beams = Shapes.Svg("M-17 4 V-66 H17 V4 M-17 -44 H17 M-17 -22 H17 M0 -96 V-22 M-17 -22 L0 -44 L17 -22");
        c.Draw(front, Ink.Down(-96, 4, wall, wall.Darker(0.2f)));
        c.Draw(beams, Ink.Line(Ink.Rgb("6a3c20"), 1.6f));
        c.Draw(roof, Ink.Line(Ink.Rgb("c0402c"), 4.5f));
        foreach (float x in (ReadOnlySpan<float>)[-12, 5])
            c.Box(SKRect.Create(x, -61, 7, 12), 1, Ink.Down(-61, -49, Ink.Rgb("fff6b0"), Ink.Rgb("ffa838")));
        c.Box(new SKRect(-5, -16, 5, 8), 5, Ink.Fill(Ink.Rgb("5a2c14")));
    }
}
