/*
 * Paints the sprites that Wipe slides, stretches or raises over the screen: door, thicket and
 * curtain wings, iris blades, and waves or lava. The wings are drawn as the left one, with the
 * edge that meets the other wing on the right; Wipe flips the sprite for the other side. Wave
 * picks water or lava by the theme's colour, and both take their outlines from Crests. Random
 * numbers come from fixed seeds, so a picture comes out the same each time, but adding or
 * reordering a draw changes everything painted after it.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>What wipes are made of. It is only seen in passing, so it is drawn coarsely.</summary>
static class WipeArt
{
    /// <summary>From the middle of the largest screen to its corner.</summary>
    public const float BladeLength = 930;

    /// <summary>How high the waves are.</summary>
    public const float Crest = 240;

    const float Coarse = 0.5f;

    /// <summary>How far leaves reach beyond their half.</summary>
    const float Fringe = 110;

    /// <summary>The left wing: sunken fields between studded bands.</summary>
    public static Sprite Door(Theme theme, Vector2 size) => Art.Draw(new Picture($"door-{theme.TimelessKey}-{size.X}", size.X, size.Y, c =>
    {
        const float Band = 46, Field = 250;
        Shades metal = theme.Metal, wood = Shades.Of(Ink.Rgb(theme.Bright).Darker(0.25f));
        c.Clear(wood.Dark);
        // Fits whole fields to the size. A wing of 780 by 960 gets 3 columns (3.12 rounded) and 3
        // rows (2.95 rounded); the width must exceed 125 to get a column at all.
        int columns = (int)MathF.Round(size.X / Field), rows = (int)MathF.Round(size.Y / (Field * 1.3f));
        // Only the width gives up a band, for the post at the right; the crossbands lie over the
        // seams between rows instead.
        float width = (size.X - Band) / columns, height = size.Y / rows;
        for (int i = 0; i < columns * rows; i++)
        {
            // Counts along the rows: with 3 columns, field 4 is column 1 of row 1. The inset of
            // 34.5 clears the half band of 23 and leaves some wood around the field.
            SKRect field = SKRect.Create(i % columns * width, i / columns * height, width, height).Grown(-Band * 0.75f);
            // Runs from dark to light while the field inside runs from light to dark, which makes
            // the field look sunken.
            c.Box(field.Grown(7), 22, Ink.Down(field.Top, field.Bottom, wood.Edge, wood.Light));
            c.Box(field, 16, Ink.Down(field.Top, field.Bottom, wood.Main, wood.Dark));
            using SKPath boss = Shapes.Star(field.MidX, field.MidY, width * 0.24f, 4, 0.45f);
            c.Draw(boss, Ink.Around(metal.Edge, 6));
            c.Draw(boss, Ink.Down(field.MidY - 50, field.MidY + 50, metal.Shine, metal.Main, metal.Dark));
        }
        // One band more than there are rows; the first and last are centred on the picture's
        // edges, so half of each is cut off.
        for (int row = 0; row <= rows; row++)
        {
            SKRect band = SKRect.Create(0, row * height - Band / 2, size.X, Band);
            c.Box(band.Grown(3), 0, Ink.Fill(metal.Edge));
            c.Box(band, 0, Ink.Down(band.Top, band.Bottom, metal.Shine, metal.Light, metal.Main, metal.Dark));
            for (float x = 40; x < size.X - Band; x += 80)
                ThemeArt.DrawStud(c, theme, x, band.MidY, 9);
        }
        SKRect post = new(size.X - Band, 0, size.X, size.Y);
        c.Box(post.Grown(4), 0, Ink.Fill(metal.Edge));
        // Stops 3 short of the right, so a dark line stays where the two wings meet.
        c.Box(post with { Right = size.X - 3 }, 0, Ink.Shade(Ink.Across(post.Left, 0, post.Right, 0, metal.Light, metal.Shine, metal.Main, metal.Dark)));
        for (float y = 40; y < size.Y; y += 80)
            ThemeArt.DrawStud(c, theme, post.MidX, y, 9);
    })
    { Density = 0.75f });

    /// <summary>The left half: leaves on leaves, whose tips reach beyond the middle.</summary>
    public static Sprite Thicket(Vector2 half) => Art.Draw(new Picture($"thicket-{half.X}", half.X + Fringe * 2, half.Y, c =>
    {
        const float Step = 130;
        Random random = new(23);
        // The ground ends one fringe before the picture does. For a half of 780 the picture is
        // 1000 wide and the ground 890; since Wipe centres the sprite on its half, the ground ends
        // at the middle of the screen and only leaves pass it.
        float width = half.X + Fringe;
        c.Box(SKRect.Create(width, half.Y), 0, Ink.Fill(Ink.Rgb("0a3c24")));
        using SKPath leaf = Shapes.Svg("M0 0 Q10 -30 40 -35 L38 -17 L60 -33 L59 -13 L80 -23 L77 -7 L100 0 L77 7 L80 23 L59 13 L60 33 L38 17 L40 35 Q10 30 0 0 Z");
        using SKPath veins = Shapes.Svg("M0 0 H96 M14 -1 L32 -24 M32 -1 L52 -20 M52 -1 L72 -14 M14 1 L32 24 M32 1 L52 20 M52 1 L72 14");
        // A full pass for each green, dark to light, so the brightest leaves end up on top.
        foreach (string green in (ReadOnlySpan<string>)["14603a", "2a8a3c", "58b83a"])
            for (float y = -Step / 2; y < half.Y + Step; y += Step)
                for (float x = -Step; x < width - Step; x += Step * 1.5f)
                {
                    Shades s = Shades.Of(Ink.Rgb(green));
                    c.Save();
                    c.Translate(x + random.Next(70), y + random.Next(-50, 50));
                    c.RotateDegrees(random.Next(-40, 50));
                    // Scaling touches the leaf first, then the turn about its stem, then the move.
                    // A leaf 100 long comes out 210 to 290 long.
                    c.Scale(2.1f + random.NextSingle() * 0.8f);
                    c.Draw(leaf, Ink.Around(s.Edge, 3));
                    c.Draw(leaf, Ink.Shade(Ink.Across(0, -30, 60, 40, s.Light, s.Main, s.Dark)));
                    c.Draw(veins, Ink.Line(s.Shine.Fade(0.5f), 1.4f));
                    c.Restore();
                }
    })
    { Density = 0.75f });

    /// <summary>The left half: heavy folds, and a braid along its edge.</summary>
    public static Sprite Curtain(Theme theme, Vector2 size) => Art.Draw(new Picture($"curtain-{theme.TimelessKey}-{size.X}", size.X, size.Y, c =>
    {
        Shades cloth = Shades.Of(Ink.Rgb(theme.Bright).Darker(0.12f)), metal = theme.Metal;
        Random random = new(5);
        for (float x = 0, width; x < size.X; x += width)
        {
            // Set here and added by the loop header, so the next fold begins where this one ends.
            // The last may run past the edge and is cut off.
            width = random.Next(56, 110);
            // Two wider on each side than the fold, so that neighbours overlap and no gap shows
            // between them.
            c.Box(SKRect.Create(x - 2, 0, width + 4, size.Y), 0, Ink.Shade(Ink.Across(x, 0, x + width, 0, cloth.Edge, cloth.Main, cloth.Light, cloth.Main, cloth.Dark, cloth.Edge)));
        }
        // Darkens the folds at top and bottom. The braid is painted afterwards and keeps its full
        // brightness.
        c.Box(SKRect.Create(size.X, size.Y), 0, Ink.Down(0, size.Y, Ink.Night.Fade(0.6f), Ink.Night.Fade(0), Ink.Night.Fade(0.1f), Ink.Night.Fade(0.55f)));
        c.Box(new SKRect(size.X - 26, 0, size.X, size.Y), 0, Ink.Fill(metal.Edge));
        for (float y = 0; y < size.Y; y += 20)
            c.Oval(size.X - 13, y, 11, 9, Ink.Down(y - 9, y + 9, metal.Shine, metal.Main, metal.Dark));
    })
    { Density = Coarse });

    /// <summary>A sixth of a circle with its tip down.</summary>
    public static Sprite Blade(Theme theme) => Art.Draw(new Picture($"blade-{theme.TimelessKey}", BladeLength * 1.18f, BladeLength, c =>
    {
        // About 1097, a little over the 1074 that an exact sixth needs at this length, so closed
        // blades overlap. The path text is formatted invariantly because a decimal comma would be
        // read as a separator.
        const float Width = BladeLength * 1.18f;
        Shades metal = theme.Metal, steel = Shades.Of(Ink.Rgb(theme.Bright).Darker(0.3f));
        using SKPath blade = Shapes.Svg(FormattableString.Invariant($"M0 0 H{Width} L{Width / 2} {BladeLength} Z"));
        c.Draw(blade, Ink.Shade(Ink.Across(Width * 0.2f, BladeLength * 0.4f, Width * 0.8f, BladeLength * 0.7f, steel.Light, steel.Main, steel.Edge)));
        c.Within(blade, () =>
        {
            for (float radius = 260; radius < BladeLength; radius += 130)
                c.Disc(Width / 2, BladeLength, radius, Ink.Line(Ink.Rgb(theme.Accent, 0.45f), 6));
            // The clip cuts off the outer half of each line, and the narrower ones cover the
            // wider. From the border inwards that leaves 5 of main, 6 of light and 6 of edge.
            c.Draw(blade, Ink.Line(metal.Edge, 34));
            c.Draw(blade, Ink.Line(metal.Light, 22));
            c.Draw(blade, Ink.Line(metal.Main, 10));
        });
    })
    { Density = Coarse });

    /// <summary>Round waves in cool colours, lava in warm ones.</summary>
    public static Sprite Wave(Theme theme, Vector2 size, bool isFront) => Art.Draw(new Picture($"flood-{theme.TimelessKey}-{size.X}-{isFront}", size.X, size.Y, c =>
    {
        // Compares red with blue alone: red 0.9 and blue 0.5 give lava, red 0.6 and blue 0.5 give
        // water. Green plays no part.
        if (theme.Bright.R > theme.Bright.B * 1.5f)
        {
            DrawLava(c, size, isFront);
            return;
        }
        Shades shades = Shades.Of(isFront ? Ink.Rgb(theme.Bright) : Ink.Rgb(theme.Bright).Lighter(0.45f));
        Random random = new(isFront ? 3 : 8);
        // The back wave steps by the whole height and so gets a single crest. At a height of 1200
        // the front gets four, at 12, 272, 532 and 792, each painted over the one before.
        for (float top = 12; top < size.Y - Crest; top += isFront ? 260 : size.Y)
        {
            using SKPath wave = Crests(size, top, false, random);
            // Lower crests are darker and their foam fainter: at 792 of 1200 the depth is 0.396,
            // which leaves the outline 0.504 and the spray 0.104.
            float depth = top / size.Y * 0.6f;
            c.Draw(wave, Ink.Down(top, top + Crest * 2, shades.Light.Darker(depth), shades.Main.Darker(depth), shades.Dark.Darker(depth)));
            c.Within(wave, () => DrawSpray(c, size, wave, top, 0.5f - depth, random));
            // Drawn outside the clip, so the crest line keeps its full width.
            c.Draw(wave, Ink.Line(SKColors.White.Fade(0.9f - depth), 10));
        }
    })
    { Density = Coarse });

    /// <summary>Light runs along below the crests, and bubbles rise under them.</summary>
    static void DrawSpray(SKCanvas c, Vector2 size, SKPath wave, float top, float strength, Random random)
    {
        SKColor foam = SKColors.White.Fade(strength);
        foreach ((float below, float width) in (ReadOnlySpan<(float, float)>)[(34, 14), (70, 7)])
        {
            c.Save();
            c.Translate(0, below);
            // Repeats the crest's own outline further down. The caller's clip was set before the
            // move and stays in place, so the foam cannot leave the wave.
            c.Draw(wave, Ink.Line(foam, width));
            c.Restore();
        }
        for (float x = random.Next(60); x < size.X; x += random.Next(36, 110))
        {
            float y = top + Crest * (0.75f + random.NextSingle()), radius = 5 + random.NextSingle() * 17;
            c.Disc(x, y, radius, Ink.Fill(foam.Fade(0.3f)));
            c.Disc(x, y, radius, Ink.Line(foam, 4));
            c.Disc(x - radius * 0.35f, y - radius * 0.35f, radius * 0.2f, Ink.Fill(SKColors.White.Fade(strength + 0.3f)));
        }
    }

    /// <summary>Flames run ahead of a glowing stream, on which plates of crust drift.</summary>
    static void DrawLava(SKCanvas c, Vector2 size, bool isFront)
    {
        const float Plate = 150;
        const int Corners = 7;
        Random random = new(isFront ? 3 : 8);
        ReadOnlySpan<string> flames = isFront ? ["a81808", "ff4a10", "ff9a1c", "ffd850"] : ["ff7a1c", "ffc040", "fff0a0"];
        // Each layer starts 38 lower and fills everything beneath its tips, so the earlier colours
        // survive only as tongues above it.
        foreach ((int layer, string color) in flames.ToArray().Index())
        {
            using SKPath flame = Crests(size, 12 + layer * 38, true, random);
            c.Draw(flame, Ink.Fill(Ink.Rgb(color)));
        }
        if (!isFront)
            return;
        // Where the feet of the fourth flame layer lie: 126 + Crest - 30 is 336. The stream begins
        // in that layer's colour, which hides the join; change the layers' step or number and this
        // must follow.
        float shore = Crest + 96;
        c.Box(new SKRect(0, shore, size.X, size.Y), 0, Ink.Down(shore, size.Y, Ink.Rgb("ffd850"), Ink.Rgb("ff9a1c"), Ink.Rgb("ff6a10"), Ink.Rgb("f0480c")));
        for (float y = shore + Plate / 2; y < size.Y + Plate; y += Plate * 0.7f)
            for (float x = random.Next((int)Plate); x < size.X + Plate; x += Plate * (0.8f + random.NextSingle() * 0.7f))
            {
                SKPoint middle = new(x, y + random.Next(-26, 26));
                float reach = Plate * (0.16f + random.NextSingle() * 0.24f);
                using SKPath crust = Treasures.Polygon([.. Enumerable.Range(0, Corners).Select(corner =>
                {
                    (float sine, float cosine) = MathF.SinCos((corner + random.NextSingle() * 0.6f) * MathF.Tau / Corners);
                    // A corner strays at most 0.6 of a step from its place, so the corners stay in
                    // order round the middle and the outline never crosses itself.
                    float radius = reach * (0.86f + random.NextSingle() * 0.3f);
                    return new SKPoint(middle.X + cosine * radius * 1.4f, middle.Y + sine * radius * 0.8f);
                })]);
                // Under the narrower line and the fill, only the outer 5 of this line remain as a
                // glow around the plate.
                c.Draw(crust, Ink.Line(Ink.Rgb("c02808"), 20));
                c.Draw(crust, Ink.Line(Ink.Rgb("4a120e"), 10));
                c.Draw(crust, Ink.Down(middle.Y - reach, middle.Y + reach, Ink.Rgb("7a2418"), Ink.Rgb("4a120e"), Ink.Rgb("2c080a")));
            }
    }

    /// <summary>
    /// Builds a closed shape with a row of crests on top and everything below filled. The caller
    /// owns the path and must dispose of it.
    /// </summary>
    static SKPath Crests(Vector2 size, float top, bool isFire, Random random)
    {
        // Keeps the sides and bottom outside the picture, so that an outline shows along the
        // crests only.
        const float Beyond = 40;
        using SKPathBuilder path = new();
        float foot = top + Crest - 30;
        path.MoveTo(-Beyond, size.Y + Beyond);
        path.LineTo(-Beyond, foot);
        for (float x = -Beyond, width; x < size.X + Beyond; x += width)
        {
            width = isFire ? random.Next(90, 170) : random.Next(220, 320);
            // Flames peak 0 to 89 below top and waves 40 to 129, always above the foot at 210.
            float tip = top + random.Next(0, 90) + (isFire ? 0 : 40);
            path.CubicTo(x + width * 0.45f, foot, x + width * (isFire ? 0.1f : 0.3f), tip + (isFire ? 80 : -30), x + width * (isFire ? 0.6f : 0.8f), tip);
            path.CubicTo(x + width * 0.55f, tip + 60, x + width * (isFire ? 0.9f : 0.7f), foot, x + width, foot);
        }
        // The last crest can end almost 359 past the right edge; going out to 400 keeps the
        // closing side from cutting back beneath it.
        path.LineTo(size.X + Beyond * 10, size.Y + Beyond);
        path.Close();
        return path.Detach();
    }
}
