/*
 * Draws the machine's own pictures with Skia. A sprite method describes a Picture by name, size
 * and drawing callback, and hands it to Art.Draw; DrawBars instead paints onto a canvas it is
 * given. Both ways of showing a bar end in DrawBar, which works on a grid 100 units wide that the
 * caller scales. Pictures with scattered details use a fixed seed, so they come out the same on
 * every run.
 */
namespace Pelmora.Content.S1041;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>What only Sheriff's Gold has: bars, badges, boards and the sky above the town.</summary>
static class Art1041
{
    static Shades Gold => Shades.Of(Tone.Gold);

    public static Sprite Bar(float width, bool isGold) => Art.Draw(new Picture($"goldbar-{width}-{isGold}", width, width * 0.7f, c =>
    {
        // DrawBar's shape is 100 wide and ends at 63, so a height of 0.7 of the width leaves room
        // for its edge. At a width of 60 the scale is 0.6.
        c.Scale(width / 100);
        DrawBar(c, isGold ? Gold : Shades.Of(Ink.Rgb("84483c")), isGold);
    }));

    /// <summary>One, two or three bars in a light, over what they add.</summary>
    public static void DrawBars(SKCanvas c, Vector2 cell, int count, string words)
    {
        // X is the offset of a bar's middle from the middle of the cell, Y the top of its grid. A
        // count other than 1 or 2 gives three bars. In a cell 140 wide, the first of two bars
        // starts at 70 - 24 - 33 = 13.
        SKPoint[] places = count switch { 1 => [new(0, 18)], 2 => [new(-24, 28), new(22, 14)], _ => [new(-29, 34), new(29, 34), new(0, 6)] };
        float width = count == 1 ? 88 : 66, middle = cell.X / 2;
        c.Disc(middle, cell.Y / 2, cell.Y / 2, Ink.Round(middle, cell.Y / 2, cell.Y / 2, Gold.Shine, Gold.Main.Fade(0.6f), Gold.Main.Fade(0)));
        foreach (SKPoint place in places)
        {
            // Without Save and Restore, the shift and scale of one bar would add up with those of
            // the next.
            c.Save();
            c.Translate(middle + place.X - width / 2, place.Y);
            c.Scale(width / 100);
            DrawBar(c, Gold, true);
            c.Restore();
        }
        // The band is drawn after the bars so that it covers their lower parts. The box beneath it
        // is 2 larger on all sides and shows as a gold rim.
        SKRect band = new(14, cell.Y - 36, cell.X - 14, cell.Y - 6);
        c.Box(band.Grown(2), 12, Ink.Fill(Gold.Light));
        c.Box(band, 10, Ink.Down(band.Top, band.Bottom, Ink.Rgb("d83a2a"), Ink.Rgb("7a1010")));
        using SKPath letters = Lettering.Fit(words, band.Grown(-6));
        c.Draw(letters, Ink.Fill(SKColors.White));
    }

    /// <summary>A star of six points with a ball on each.</summary>
    public static Sprite Badge(float size, bool isLit) => Art.Draw(new Picture($"sheriffbadge-{size}-{isLit}", size, size, c =>
    {
        Shades metal = isLit ? Gold : Shades.Of(Ink.Rgb("2c5878"));
        c.Scale(size / 100);
        using SKPath star = Shapes.Star(50, 50, 42, 6, 0.56f);
        c.Draw(star, Ink.Around(metal.Edge, 6));
        c.Draw(star, Ink.Down(8, 92, metal.Shine, metal.Light, metal.Main, metal.Dark));
        for (int i = 0; i < 6; i++)
        {
            (float sine, float cosine) = MathF.SinCos(i * MathF.Tau / 6);
            // The angle starts at the top and goes clockwise in steps of 60 degrees: ball 0 is at
            // (50, 9) and ball 1 near (85.5, 29.5). The radius of 41 sets them just inside the
            // star's radius of 42.
            c.Disc(50 + 41 * sine, 50 - 41 * cosine, 8, Ink.Fill(metal.Edge));
            c.Disc(50 + 41 * sine, 50 - 41 * cosine, 5.6f, Ink.Fill(metal.Light));
        }
        c.Disc(50, 50, 16, Ink.Line(metal.Dark, 3));
        c.Disc(50, 50, 10, Ink.Round(47, 46, 14, metal.Shine, metal.Main));
    }));

    /// <summary>Planks in a brass rim, with a nail in each corner.</summary>
    public static Sprite Board(float width, float height, string wood) => Art.Draw(new Picture($"saloonboard-{width}-{height}-{wood}", width, height, c =>
    {
        Shades planks = Shades.Of(Ink.Rgb(wood));
        SKRect box = new(1, 1, width - 1, height - 1), face = box.Grown(-5);
        c.Box(box, 12, Ink.Fill(Gold.Edge));
        c.Box(box.Grown(-1.5f), 11, Ink.Down(0, height, Gold.Shine, Gold.Main, Gold.Dark));
        c.Box(face, 8, Ink.Down(0, height, planks.Main, planks.Dark));
        // Seams lie 23 apart and keep 8 clear of the lower edge. A board 56 high has its face from
        // 6 to 50 and gets one seam at 29; a board 34 high gets none.
        for (float y = face.Top + 23; y < face.Bottom - 8; y += 23)
            c.Box(new SKRect(face.Left, y, face.Right, y + 1.5f), 0, Ink.Fill(planks.Edge.Fade(0.5f)));
        foreach (float x in (ReadOnlySpan<float>)[11, width - 11])
            foreach (float y in (ReadOnlySpan<float>)[11, height - 11])
                c.Disc(x, y, 2.2f, Ink.Fill(Gold.Light));
    }));

    /// <summary>A ball of dry twigs.</summary>
    public static Sprite Tumbleweed() => Art.Draw(new Picture("tumbleweed", 100, 100, c =>
    {
        Random random = new(3);
        Shades twigs = Shades.Of(Ink.Rgb("c08a48"));
        c.Disc(50, 50, 39, Ink.Round(44, 40, 44, twigs.Dark, twigs.Edge));
        for (int i = 0; i < 54; i++)
        {
            // A twig takes three random numbers, for width, height and turn. Adding or moving a
            // draw changes all the twigs after it.
            float wide = 24 + 20 * random.NextSingle(), high = 3 + 36 * random.NextSingle();
            c.Save();
            c.RotateDegrees(360 * random.NextSingle(), 50, 50);
            c.Oval(50, 50, wide, high, Ink.Line(i % 3 == 0 ? twigs.Dark : i % 3 == 1 ? twigs.Main : twigs.Light, 2));
            c.Restore();
        }
    }));

    public static Sprite BulletHole() => Art.Draw(new Picture("bullethole", 24, 24, c =>
    {
        using SKPath splinters = Shapes.Star(12, 12, 11, 9, 0.55f);
        c.Draw(splinters, Ink.Fill(Ink.Rgb("f0d0a0")));
        c.Disc(12, 12, 5, Ink.Fill(Ink.Rgb("1a0a00")));
    }));

    public static Sprite GoldGround(Vector2 size) => Art.Draw(new Picture("goldground", size.X, size.Y, c =>
        c.Box(new SKRect(1, 0, size.X - 1, size.Y), 4, Ink.Shade(Ink.Across(0, 0, size.X, size.Y, Gold.Main, Gold.Shine, Gold.Main, Gold.Light, Gold.Dark, Gold.Light)))));

    public static Sprite GoldFrame(Vector2 cell) => Art.Draw(new Picture("goldframe", cell.X, cell.Y, c =>
    {
        SKRect box = new(4, 3, cell.X - 4, cell.Y - 3);
        // The dark line is 6.5 wide and the gold one over it 4, which leaves 1.25 of dark on
        // either side.
        c.Box(box, 8, Ink.Line(Gold.Edge, 6.5f));
        c.Box(box, 8, Ink.Line(Ink.Across(0, 0, cell.X, cell.Y, Gold.Shine, Gold.Main, Gold.Shine, Gold.Main), 4));
    }));

    public static Sprite Sky(string high, string low) => Art.Draw(new Picture($"prairiesky-{high}", 900, 520, c =>
    {
        Random random = new(1041);
        c.Box(new SKRect(0, 0, 900, 520), 0, Ink.Down(0, 520, Ink.Rgb(high), Ink.Rgb(low)));
        // Star centres keep to the upper 420 of 520, so the sky stays plain near the horizon.
        for (int i = 0; i < 140; i++)
            c.Disc(900 * random.NextSingle(), 420 * random.NextSingle(), 0.5f + random.NextSingle(), Ink.Fill(SKColors.White.Fade(0.8f)));
    }));

    public static Sprite Clouds() => Art.Draw(new Picture("prairieclouds", 512, 64, c =>
    {
        Random random = new(7);
        for (int i = 0; i < 26; i++)
        {
            float x = i * 512f / 26, y = 26 + 12 * random.NextSingle(), wide = 18 + 18 * random.NextSingle();
            // The picture repeats, so a cloud cut off at one edge must go on at the other. The
            // first one is centred at 0: its left half falls outside, and the copy at 512 draws
            // that half at the right edge. The random numbers are taken before this loop so that
            // the copies match.
            foreach (float turn in (ReadOnlySpan<float>)[-512, 0, 512])
                c.Oval(x + turn, y, wide, 11, Ink.Fill(SKColors.White.Fade(0.8f)).Soft(4));
        }
    })
    { Repeats = true, Density = 1 });

    static void DrawBar(SKCanvas c, Shades metal, bool shines)
    {
        using SKPath outline = Shapes.Svg("M26,8 H74 L82,24 L95,63 H5 L18,24 Z"), top = Shapes.Svg("M26,8 H74 L82,24 H18 Z");
        c.Draw(outline, Ink.Around(metal.Edge, 7));
        c.Draw(outline, Ink.Down(24, 63, metal.Light, metal.Main, metal.Dark));
        c.Draw(top, Ink.Fill(shines ? metal.Shine : metal.Light));
        // A dull bar ends here, without stamp and gleam, and its top is only Light instead of
        // Shine.
        if (!shines)
            return;
        using SKPath stamp = Shapes.Star(50, 44, 13), gleam = Shapes.Svg("M26,28 H33 L25,58 H16 Z");
        c.Draw(stamp, Ink.Fill(metal.Dark));
        c.Draw(gleam, Ink.Fill(SKColors.White.Fade(0.6f)));
    }
}
