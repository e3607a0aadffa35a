/*
 * Paints a jungle clearing from back to front: hazy sky, two planted ridges with mist between
 * them, a step temple, beams, then a frame of big leaves and flowers. The temple and the leaf are
 * drawn in small coordinate systems of their own, which Stand or Leaf's own transforms bring to
 * their place. The leaves take their jitter from l.Random, so one more draw shifts the values of
 * what comes after.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Jungle(Landscape l)
    {
        l.Haze = Ink.Rgb("b8e8a0");
        l.Sky(Ink.Rgb("f6ffc8"), Ink.Rgb("c0f0a0"), Ink.Rgb("5cb87c"), Ink.Rgb("1c6a54"));
        l.Light(l.Width / 2, 60, 560, Ink.Rgb("ffffd8"), 0.8f);
        l.Ridge(360, 110, Ink.Rgb("2c8a5a"), 0.7f, 0.6f, 240, behind: edge => Row(l, edge, ["deciduous-tree", "palm-tree"], 15, 130, 240, 0.7f));
        l.Mist(320, 600, 0.45f);
        l.Ridge(560, 50, Ink.Rgb("2a7a44"), 0.25f, 0.3f, 220, behind: edge => Row(l, edge, ["deciduous-tree", "palm-tree", "herb"], 12, 130, 270, 0.34f));
        l.Stand(l.Right, 560, 280, 0.1f, StepTemple);
        l.Beams(10, Ink.Rgb("ffffc0"), 0.5f, 0.3f);
        l.Ridge(660, 22, Ink.Rgb("1c5a30"), 0, 0.3f, 260, Ink.Rgb("b8f070"));
        foreach (int side in (ReadOnlySpan<int>)[0, 1])
        {
            l.Canvas.Save();
            // The flip around the middle lets Leaf use left-hand coordinates for both sides.
            // Restore ends it before the next side.
            if (side == 1)
                l.Canvas.Scale(-1, 1, l.Width / 2, 0);
            // The left gets nine leaves from y = 60 down to 684, the right only two, at 60 and
            // 138, which keeps the temple's side open.
            for (int i = 0; i < (side == 0 ? 9 : 2); i++)
                Leaf(l, -20 + l.Random.Next(0, 60) * l.Share, 60 + i * 78, (190 + l.Random.Next(-40, 60)) * l.Share, -40 + i * 12 + l.Random.Next(-14, 14));
            l.Canvas.Restore();
        }
        Edge(l, ["hibiscus", "herb", "hibiscus", "mushroom"], 110);
        l.Vignette(Ink.Rgb("04261c"), 0.65f);
    }

    static void StepTemple(SKCanvas c)
    {
        Shades stone = new(Ink.Rgb("fff6d0"), Ink.Rgb("cfc08a"), Ink.Rgb("98905e"), Ink.Rgb("5c6440"), Ink.Rgb("2c3c28"));
        // A step is 15 high but rises only 14, so it overlaps the one below by 1 and no gap shows.
        // Step 0 spans -62 to 62, step 4 only -22 to 22 with its top at -68.
        for (int i = 0; i < 5; i++)
            c.Box(new SKRect(-62 + i * 10, -i * 14 - 12, 62 - i * 10, -i * 14 + 3), 1, Ink.Down(-i * 14 - 12, -i * 14 + 3, stone.Light, stone.Main, stone.Dark));
        c.Box(new SKRect(-16, -92, 16, -66), 1, Ink.Down(-92, -66, stone.Light, stone.Dark));
        c.Box(new SKRect(-20, -97, 20, -90), 1, Ink.Down(-97, -90, stone.Shine, stone.Main));
        c.Box(new SKRect(-5, -84, 5, -66), 0, Ink.Fill(stone.Edge));
        using SKPath stairs = Treasures.Polygon([new(-7, -66), new(7, -66), new(13, 4), new(-13, 4)]);
        c.Draw(stairs, Ink.Down(-66, 4, stone.Shine, stone.Main));
        // The treads are 28 wide while the stairs widen from 14 to 26, so Within has to hold them
        // to the shape.
        c.Within(stairs, () =>
        {
            for (float y = -64; y < 4; y += 3)
                c.Box(new SKRect(-14, y, 14, y + 1.1f), 0, Ink.Fill(stone.Dark.Fade(0.7f)));
        });
    }

    static void Leaf(Landscape l, float x, float y, float length, float angle)
    {
        SKCanvas c = l.Canvas;
        c.Save();
        c.Translate(x, y);
        c.RotateDegrees(angle);
        // The leaf is 100 long with its stem at the origin, so length 190 scales by 1.9, line
        // widths included.
        c.Scale(length / 100);
        Shades s = new(Ink.Rgb("e0ff90"), Ink.Rgb("8ad83c"), Ink.Rgb("3c9a34"), Ink.Rgb("145a30"), Ink.Rgb("063420"));
        using SKPath leaf = Shapes.Svg("M0 0 Q22 -26 58 -20 Q84 -14 100 0 Q84 14 58 20 Q22 26 0 0 Z"), vein = Shapes.Svg("M0 0 Q50 -3 98 0 M18 -1 L34 -15 M36 -2 L54 -17 M56 -2 L74 -14 M18 1 L34 15 M36 1 L54 17 M56 1 L74 14");
        c.Draw(leaf, Ink.Line(s.Edge, 3));
        c.Draw(leaf, Ink.Shade(Ink.Across(0, -20, 30, 24, s.Light, s.Main, s.Dark)));
        c.Draw(vein, Ink.Line(s.Light.Fade(0.6f), 1));
        c.Restore();
    }
}
