/*
 * Paints two pictures for machine 1009: the bay behind the machine and the water within a reel.
 * Paint works from back to front, from sky and sea to boats, isles and foam, so a later call
 * covers an earlier one. DrawIsle places two palms on each isle, and DrawPalm builds its crown
 * from DrawFrond. PaintWater stands apart and lays light beams and a net of caustics over a blue
 * gradient.
 */
namespace Pelmora.Content.S1009;

using SkiaSharp;

/// <summary>A bay in full sun, and the clear water that the symbols float in.</summary>
static class Bay1009
{
    public static void Paint(Landscape l)
    {
        l.Haze = Ink.Rgb("c8f4ff");
        l.Sky(Ink.Rgb("0a58d0"), Ink.Rgb("22a4f8"), Ink.Rgb("a4ecff"), Ink.Rgb("fff0c0"));
        Places.Sun(l, l.Width * 0.9f, 190, 52, Ink.Rgb("fff0a0"));
        l.Clouds(SKColors.White, 60, 330, 2.2f, 1.2f, 3);
        l.Ridge(352, 90, Ink.Rgb("18b07a"), 0.34f, 0.6f, 190, Ink.Rgb("f0ffb0"));
        Places.Sea(l, 362, 760, "12c8e0", "0a6ad8");
        // Each entry gives the place as a share of the width, then height, size and whether the
        // boat is mirrored.
        foreach ((float x, float y, float size, bool flip) in (ReadOnlySpan<(float, float, float, bool)>)[(0.205f, 418, 90, false), (0.8f, 402, 70, true)])
            l.Stand(l.Width * x, y, size, 0.05f, "sailboat", flip);
        DrawIsle(l, l.Width * 0.965f, 560, 140, 1);
        DrawIsle(l, l.Width * 0.02f, 500, 110, -1);
        DrawFoam(l, l.Left + 12, 598);
        l.Vignette(Ink.Rgb("04306e"), 0.4f);
    }

    /// <param name="side">1 for the right end of the bay, -1 for the left.</param>
    static void DrawIsle(Landscape l, float x, float y, float half, int side)
    {
        half *= l.Share;
        SKCanvas c = l.Canvas;
        // This pale, blurred oval is 16 wider on each side than the sand drawn over it, so its rim
        // shows as surf.
        c.Oval(x, y + 8, half + 16, 24, Ink.Fill(Ink.Rgb("e8ffff", 0.75f)).Soft(3));
        c.Oval(x, y, half, 22, Ink.Down(y - 22, y + 22, Ink.Rgb("fff6cc"), Ink.Rgb("ffd88a"), Ink.Rgb("d89a50")));
        foreach ((float place, float size) in (ReadOnlySpan<(float, float)>)[(-0.36f, 0.62f), (0.2f, 1)])
        {
            c.Save();
            c.Translate(x + side * place * half, y + 4);
            // A side of -1 makes the horizontal scale negative, which mirrors the palm so that
            // both isles lean toward the middle of the bay. With a half width of 140, the full
            // palm is scaled by 2.94 and the young one by about 1.82.
            c.Scale(side * size * half * 0.021f, size * half * 0.021f);
            DrawPalm(c, size < 1);
            c.Restore();
        }
        l.Stand(x - side * half * 0.66f, y + 10, 56, 0, "hibiscus");
    }

    /// <summary>Its trunk leans to the left, out over the water.</summary>
    static void DrawPalm(SKCanvas c, bool isYoung)
    {
        // The palm is drawn with its foot near the origin and its crown up here, as y grows
        // downward. Trunk, fronds and nuts all hang on this point, and the caller's scale sizes
        // them together.
        const float CrownX = -20, CrownY = -92;
        Shades bark = Shades.Of(Ink.Rgb("c07a3c")), leaf = Shades.Of(Ink.Rgb(isYoung ? "5cd02c" : "1cb450"));
        using (SKPath trunk = Shapes.Traced($"M-5 4 Q-2 -50 {CrownX - 2} {CrownY} L{CrownX + 4} {CrownY} Q8 -50 7 4 Z"))
        {
            c.Draw(trunk, Ink.Around(bark.Edge, 2));
            c.Draw(trunk, Ink.Shade(Ink.Across(-12, 0, 8, 0, bark.Light, bark.Main, bark.Dark)));
            c.Within(trunk, () =>
            {
                // The ovals are wider than the trunk, and drawing them within its path leaves only
                // curved bands of bark.
                for (float y = 0; y > CrownY; y -= 7)
                    c.Oval(-6, y, 22, 3, Ink.Line(bark.Edge.Fade(0.45f), 1.2f));
            });
        }
        // Angles are in degrees, and negative ones point up. The last pair, 168 and 14, droops
        // lowest and is drawn over the others.
        foreach ((float angle, float length) in (ReadOnlySpan<(float, float)>)[(-168, 52), (-12, 54), (-140, 50), (-38, 52), (-112, 42), (-66, 44), (168, 42), (14, 44)])
            DrawFrond(c, CrownX, CrownY, angle, length, leaf);
        foreach (float x in (ReadOnlySpan<float>)[-5, 1, 6])
            c.Disc(CrownX + x, CrownY + 5 - Math.Abs(x) / 2, 4, Ink.Round(CrownX + x - 1, CrownY + 3, 5, Ink.Rgb("d8985c"), Ink.Rgb("5c2c10")));
    }

    static void DrawFrond(SKCanvas c, float x, float y, float angle, float length, Shades s)
    {
        float side = MathF.Cos(angle * MathF.PI / 180) < 0 ? -1 : 1, up = -MathF.Sin(angle * MathF.PI / 180);
        // The steeper a frond, the shorter its reach and the higher its tip. At -12 degrees and
        // length 54 the tip lies about 49 to the right and 10 below the crown; at -112 and 42 it
        // lies about 24 to the left and 3 above.
        float tipX = x + side * length * (0.55f + 0.45f * (1 - Math.Abs(up))), tipY = y + 16 - up * length * 0.5f;
        using SKPath frond = Shapes.Traced($"M{x} {y} Q{x + side * length * 0.45f} {y - 20 - up * 26} {tipX} {tipY} Q{x + side * length * 0.5f} {y - 2 - up * 20} {x} {y} Z");
        c.Draw(frond, Ink.Around(s.Edge, 2));
        c.Draw(frond, Ink.Down(y - 40, y + 20, s.Light, s.Main, s.Dark));
        c.Draw(frond, Ink.Line(s.Shine.Fade(0.5f), 0.7f));
    }

    /// <summary>Where a dolphin stands up in the water.</summary>
    static void DrawFoam(Landscape l, float x, float y)
    {
        // The rings shrink from 96 to 36 in half width while they grow thicker and less
        // transparent, so the foam is densest at the centre.
        for (int i = 0; i < 4; i++)
            l.Canvas.Oval(x, y, (96 - i * 20) * l.Share, 20 - i * 4, Ink.Line(SKColors.White.Fade(0.5f + i * 0.15f), 3 + i));
        for (int i = 0; i < 26; i++)
            l.Canvas.Disc(x + l.Random.Next(-80, 80) * l.Share, y + l.Random.Next(-16, 12), 4 + l.Random.Next(9), Ink.Fill(SKColors.White.Fade(0.85f)));
    }

    public static void PaintWater(SKCanvas c, SKRect reel)
    {
        const int Net = 256;
        c.Box(reel, 0, Ink.Down(reel.Top, reel.Bottom, Ink.Rgb("3ae6ea"), Ink.Rgb("14a8ec"), Ink.Rgb("0c70dc"), Ink.Rgb("0a3cac"), Ink.Rgb("08247c")));
        // Each beam widens downward: the first spans 0.2 to 0.3 of the reel's width at the top and
        // 0.16 to 0.38 at the bottom.
        foreach ((float at, float wide) in (ReadOnlySpan<(float, float)>)[(0.2f, 0.1f), (0.62f, 0.2f)])
        {
            using SKPath beam = Treasures.Polygon([
                new(reel.Left + reel.Width * at, reel.Top), new(reel.Left + reel.Width * (at + wide), reel.Top),
                new(reel.Left + reel.Width * (at + wide * 1.8f), reel.Bottom), new(reel.Left + reel.Width * (at - wide * 0.4f), reel.Bottom)]);
            c.Draw(beam, Ink.Down(reel.Top, reel.Bottom * 0.8f, SKColors.White.Fade(0.3f), SKColors.White.Fade(0)).Soft(5));
        }
        using SKPaint faint = new() { Color = SKColors.White.Fade(0.34f) };
        // The net is drawn into a layer of its own that is then laid down at 0.34 opacity as a
        // whole, so overlapping strokes do not add up.
        c.SaveLayer(reel, faint);
        c.Scale(reel.Width / Net);
        // After the scaling one tile of 256 is as wide as the reel, so tiles are stacked until the
        // height is covered. A reel of 200 by 560 takes three.
        for (int row = 0; row * reel.Width < reel.Height; row++)
        {
            Lights.Caustics(c, Net);
            c.Translate(0, Net);
        }
        c.Restore();
    }
}
