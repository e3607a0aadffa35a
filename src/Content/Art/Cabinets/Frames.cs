/*
 * Paints the bar around the reel opening in layers, from the cast shadow up to beads and corner
 * jewels. Reels is the entry and fixes the order: shadows, dark rim, shaded body, the style's
 * pattern clipped to that body, inlay, fine lines, then ornaments. Later layers cover earlier
 * ones, so moving a step changes what shows. The style picks a branch in Pattern and again in
 * Ornaments, and random details are seeded from the theme, so redrawing gives the same picture.
 * Nothing is kept between calls.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Draws what surrounds the reels.</summary>
static class Frames
{
    /// <summary>
    /// Reels grows the opening by this on each side, so a window of 600 by 400 gets an outer edge
    /// of 660 by 460. Corner radii and the insets of the neon tubes are separate numbers and do not
    /// follow when this changes.
    /// </summary>
    public const float Thickness = 30;

    /// <summary>
    /// Each set runs from the lightest tone to the darkest. Neon alone depends on the theme,
    /// through its accent colour, and a style without an arm here gets plain gold.
    /// </summary>
    public static Shades MetalOf(Theme theme) => theme.Frame switch
    {
        FrameStyle.Coral => new(Ink.Rgb("fff0e0"), Ink.Rgb("ffb48a"), Ink.Rgb("ff7a5e"), Ink.Rgb("c93a48"), Ink.Rgb("5a0c28")),
        FrameStyle.Wood => new(Ink.Rgb("ffe9b8"), Ink.Rgb("e8a455"), Ink.Rgb("b96a2a"), Ink.Rgb("713610"), Ink.Rgb("371505")),
        FrameStyle.Stone => new(Ink.Rgb("f6f0dc"), Ink.Rgb("d6c8a0"), Ink.Rgb("a8966c"), Ink.Rgb("665739"), Ink.Rgb("2c2414")),
        FrameStyle.Neon => Glowing(Ink.Rgb(theme.Accent)),
        FrameStyle.Ice => new(Ink.Rgb("ffffff"), Ink.Rgb("d2f4ff"), Ink.Rgb("8fd2f4"), Ink.Rgb("4386c6"), Ink.Rgb("123a6e")),
        FrameStyle.Candy => new(Ink.Rgb("ffffff"), Ink.Rgb("ffd0e6"), Ink.Rgb("ff82ba"), Ink.Rgb("d23c88"), Ink.Rgb("6a0e44")),
        FrameStyle.Jade => new(Ink.Rgb("f2ffe0"), Ink.Rgb("a4f0b4"), Ink.Rgb("3cc48c"), Ink.Rgb("127a5e"), Ink.Rgb("04382e")),
        FrameStyle.Silver => new(Ink.Rgb("ffffff"), Ink.Rgb("dde8f2"), Ink.Rgb("a2b4ca"), Ink.Rgb("586c88"), Ink.Rgb("1c2840")),
        FrameStyle.Brass => new(Ink.Rgb("fff0c8"), Ink.Rgb("f0b870"), Ink.Rgb("cc7c3a"), Ink.Rgb("84401c"), Ink.Rgb("38140a")),
        FrameStyle.Marble => new(Ink.Rgb("ffffff"), Ink.Rgb("fffaf0"), Ink.Rgb("eadfd0"), Ink.Rgb("b0a098"), Ink.Rgb("4a3a48")),
        FrameStyle.Lacquer => new(Ink.Rgb("ffd8b0"), Ink.Rgb("ff6a48"), Ink.Rgb("d8242c"), Ink.Rgb("8c0c22"), Ink.Rgb("380414")),
        FrameStyle.Obsidian => new(Ink.Rgb("c8b8d8"), Ink.Rgb("766882"), Ink.Rgb("4a3e58"), Ink.Rgb("2a2036"), Ink.Rgb("0e0816")),
        _ => Shades.Of(Tone.Gold),
    };

    /// <summary>
    /// Builds the five tones from one colour: two lighter steps, the colour itself, then a blend
    /// towards violet and a fixed dark violet, so the shaded side stays violet whatever the accent.
    /// </summary>
    static Shades Glowing(SKColor light) =>
        new(SKColors.White, light.Lighter(0.5f), light, Ink.Mix(light, Ink.Rgb("4a1cc0"), 0.6f), Ink.Rgb("1c064e"));

    /// <param name="window">The opening in which the reels show.</param>
    public static void Reels(SKCanvas c, Theme theme, SKRect window)
    {
        // The metal shades the bar, the main colour fills the inlay, and gold is used for the thin
        // line at the opening whatever the style.
        Shades s = theme.Metal, main = Shades.Of(Ink.Rgb(theme.Main)), gold = Shades.Of(Tone.Gold);
        SKRect outer = window.Grown(Thickness);
        using SKPath ring = Ring(outer, window, 34, 14), body = Ring(outer.Grown(-2.5f), window.Grown(2.5f), 31.5f, 16);
        // The frame throws its shadow on the scene and on the reels.
        c.Draw(ring, Ink.Fill(Ink.Night.Fade(0.7f)).Soft(8));
        // The reels must already be on the canvas, as this shadow is painted over them. The clip
        // keeps it inside the opening, and the shift of 3 downwards makes it deeper under the
        // upper edge than above the lower one.
        using (SKPath inside = Shapes.Rounded(window, 14))
            c.Within(inside, () => c.Box(window.Grown(3).Moved(0, 3), 14, Ink.Line(Ink.Night.Fade(0.8f), 16).Soft(6)));
        // The full ring goes down in the edge colour first. The body on top is 2.5 smaller on both
        // sides, which leaves that colour as a dark outline.
        c.Draw(ring, Ink.Fill(s.Edge));
        c.Draw(body, Ink.Down(outer.Top, outer.Bottom, s.Shine, s.Light, s.Main, s.Dark, s.Main));
        // The clip is what confines the patterns: several of them paint the whole rectangle or the
        // whole canvas and would otherwise cover the reels.
        c.Within(body, () => Pattern(c, theme, outer, window, s));
        // The centre line of the bar, 15 outside the opening. Inlay, beads and corner pieces are
        // all placed on it, so they stay aligned.
        SKRect middle = window.Grown(Thickness / 2);
        if (theme.Frame is not (FrameStyle.Candy or FrameStyle.Neon or FrameStyle.Wood))
        {
            // A dark line of 11 under a coloured one of 8 leaves 1.5 of dark on either side. The
            // radius of 24 lies halfway between the 34 of the outer corners and the 14 of the
            // opening.
            c.Box(middle, 24, Ink.Line(s.Edge.Fade(0.85f), 11));
            c.Box(middle, 24, Ink.Line(Ink.Across(0, middle.Top, 0, middle.Bottom, main.Light, main.Main, main.Dark), 8));
            c.Box(middle.Moved(0, -1.2f), 24, Ink.Line(SKColors.White.Fade(0.35f), 1.4f));
        }
        c.Box(outer.Grown(-4), 30, Ink.Line(Ink.Across(0, outer.Top, 0, outer.Bottom, SKColors.White.Fade(0.9f), s.Shine.Fade(0.3f), s.Shine.Fade(0.5f)), 1.8f));
        // Centred 4.5 outside the opening and 3 wide, the line covers 3 to 6, just within the
        // body, which begins at 2.5. It runs from dark at the top to bright at the bottom, against
        // the shading of the body, so the inner edge looks turned the other way.
        c.Box(window.Grown(4.5f), 17, Ink.Line(Ink.Across(0, window.Top, 0, window.Bottom, gold.Dark, gold.Light, gold.Shine), 3));
        Ornaments(c, theme, outer, middle, s, main);
    }

    /// <summary>
    /// Under the even-odd rule a point inside both outlines counts as outside, which leaves the
    /// opening empty. The caller owns the path and has to dispose it.
    /// </summary>
    static SKPath Ring(SKRect outer, SKRect inner, float outerRadius, float innerRadius)
    {
        using SKPathBuilder path = new();
        path.AddRoundRect(outer, outerRadius, outerRadius);
        path.AddRoundRect(inner, innerRadius, innerRadius, SKPathDirection.CounterClockwise);
        SKPath ring = path.Detach();
        ring.FillType = SKPathFillType.EvenOdd;
        return ring;
    }

    /// <summary>
    /// Must run inside the clip set by Reels. Styles without a case keep the plain shading of the
    /// body.
    /// </summary>
    static void Pattern(SKCanvas c, Theme theme, SKRect outer, SKRect window, Shades s)
    {
        // The order of the draws from this generator is part of the look: one more call in a loop
        // changes everything after it.
        Random random = new(theme.Seed + 5);
        switch (theme.Frame)
        {
            case FrameStyle.Candy:
                // Stripes are 19 wide in steps of 38, so half of the metal shows between them.
                // Each leans 45 degrees, moving right by the full height on its way up, hence the
                // start one height to the left: otherwise the upper left would stay bare.
                for (float x = outer.Left - outer.Height; x < outer.Right + 40; x += 38)
                    using (SKPath stripe = Treasures.Polygon([new(x, outer.Bottom), new(x + 19, outer.Bottom), new(x + 19 + outer.Height, outer.Top), new(x + outer.Height, outer.Top)]))
                        c.Draw(stripe, Ink.Down(outer.Top, outer.Bottom, SKColors.White, Ink.Rgb("ffe8f2")));
                Bulge(c, outer, window);
                break;
            case FrameStyle.Wood:
                // One streak in every 3 units, 1 to 2 thick and of 0.08 to 0.3 opacity, makes the
                // grain. The upright seams after it are 130 to 179 apart.
                for (float y = outer.Top; y < outer.Bottom; y += 3)
                    c.Box(new SKRect(outer.Left, y, outer.Right, y + 1 + random.NextSingle()), 0, Ink.Fill(s.Edge.Fade(0.08f + 0.22f * random.NextSingle())));
                for (float x = outer.Left + 90; x < outer.Right - 60; x += 130 + random.Next(50))
                    c.Box(new SKRect(x, outer.Top, x + 1.8f, outer.Bottom), 0, Ink.Fill(s.Edge.Fade(0.8f)));
                Bulge(c, outer, window);
                break;
            case FrameStyle.Stone:
                using (SKPaint grain = Ink.Shade(Noise.Tile(0.35f, 0.35f)))
                {
                    grain.ColorFilter = Colors.Patches(Ink.Rgb("1e190a"), 0.9f, 0.43f);
                    c.DrawPaint(grain);
                }
                // Each joint is 2 wide and goes from dark to light across its width, so it looks
                // like a cut groove with one lit side.
                for (float x = outer.Left + 44; x < outer.Right; x += 62)
                    c.Box(new SKRect(x, outer.Top, x + 2, outer.Bottom), 0, Ink.Shade(Ink.Across(x, 0, x + 2, 0, s.Edge.Fade(0.8f), s.Shine.Fade(0.6f))));
                for (float y = outer.Top + 66; y < outer.Bottom - 30; y += 62)
                    c.Box(new SKRect(outer.Left, y, outer.Right, y + 2), 0, Ink.Down(y, y + 2, s.Edge.Fade(0.8f), s.Shine.Fade(0.6f)));
                break;
            case FrameStyle.Neon:
                c.DrawColor(Ink.Rgb("1a0a3c"));
                Bulge(c, outer, window);
                break;
            case FrameStyle.Ice:
                // The facets are scattered over the whole outer rectangle, including the opening,
                // where the clip drops them. Sizes go from 8 to 29, and about half are white, the
                // others dark.
                for (int i = 0; i < 90; i++)
                {
                    float x = outer.Left + random.NextSingle() * outer.Width, y = outer.Top + random.NextSingle() * outer.Height, size = 8 + random.Next(22);
                    using SKPath facet = Treasures.Polygon([new(x, y - size), new(x + size * 0.7f, y), new(x + size * 0.1f, y + size), new(x - size * 0.6f, y + size * 0.2f)]);
                    c.Draw(facet, Ink.Fill(random.Next(2) == 0 ? SKColors.White.Fade(0.35f) : s.Dark.Fade(0.22f)));
                }
                break;
        }
    }

    /// <summary>Light and shade across the frame, as on a round bar.</summary>
    static void Bulge(SKCanvas c, SKRect outer, SKRect window)
    {
        // The highlight lies 9 inside the outer edge, nearer to it than to the opening. The two
        // dark lines are centred on the edges themselves, so the clip leaves only their inner
        // parts as soft shade.
        c.Box(outer.Grown(-Thickness * 0.3f), 26, Ink.Line(SKColors.White.Fade(0.5f), 7).Soft(3));
        c.Box(outer, 34, Ink.Line(Ink.Night.Fade(0.45f), 9).Soft(3));
        c.Box(window, 14, Ink.Line(Ink.Night.Fade(0.55f), 9).Soft(3));
    }

    /// <summary>
    /// Neon, Wood and Candy return early with corners of their own; the other styles go on to the
    /// jewels at the end, which therefore lie over coral branches and snow.
    /// </summary>
    static void Ornaments(SKCanvas c, Theme theme, SKRect outer, SKRect middle, Shades s, Shades main)
    {
        Shades accent = Shades.Of(Ink.Rgb(theme.Accent));
        // Clockwise from the upper left. The coral case derives its mirroring from the index, so
        // the order matters.
        SKPoint[] corners = [new(middle.Left + 3, middle.Top + 3), new(middle.Right - 3, middle.Top + 3), new(middle.Right - 3, middle.Bottom - 3), new(middle.Left + 3, middle.Bottom - 3)];
        switch (theme.Frame)
        {
            case FrameStyle.Neon:
                // The radius shrinks with the inset, 27 for the outer tube and 13 for the inner,
                // which keeps both parallel to the corners of the frame. Each is a blurred glow
                // with a thin bright core over it.
                foreach ((float inset, SKColor color) in (ReadOnlySpan<(float, SKColor)>)[(7, main.Light), (21, accent.Light)])
                {
                    c.Box(outer.Grown(-inset), 34 - inset, Ink.Line(color.Fade(0.9f), 9).Soft(5));
                    c.Box(outer.Grown(-inset), 34 - inset, Ink.Line(color.Lighter(0.7f), 2.6f));
                }
                Beads(c, middle, 30, (x, y) => Bulb(c, x, y, 3.6f));
                return;
            case FrameStyle.Coral:
                Beads(c, middle, 42, (x, y) => Treasures.Pearl(c, x, y, 5, Tone.White));
                // Shared by the four corners, so each one goes on in the sequence instead of
                // repeating the same branches.
                Random random = new(theme.Seed + 9);
                for (int i = 0; i < 4; i++)
                    Place(c, corners[i], i is 1 or 2, i >= 2, 0.62f, k => Flora.Branches(k, s, random));
                break;
            case FrameStyle.Ice:
                Snow(c, outer, theme.Seed);
                break;
            case FrameStyle.Wood:
                foreach (SKPoint corner in corners)
                    for (int i = -2; i <= 2; i++)
                    {
                        c.Save();
                        c.Translate(corner.X, corner.Y);
                        // Both comparisons agree at the upper left and lower right, giving 45
                        // degrees, and differ at the other two, giving -45. The five bars thus lie
                        // square across the diagonal of each corner, like a lashing.
                        c.RotateDegrees(45 * (corner.X < middle.MidX == corner.Y < middle.MidY ? 1 : -1));
                        c.Box(new SKRect(i * 7 - 3.6f, -25, i * 7 + 3.6f, 25), 3.6f, Ink.Fill(Ink.Rgb("4a3010")));
                        c.Box(new SKRect(i * 7 - 2.8f, -24, i * 7 + 2.8f, 24), 3, Ink.Shade(Ink.Across(i * 7 - 3, 0, i * 7 + 3, 0, Ink.Rgb("f8e4a8"), Ink.Rgb("c89c50"))));
                        c.Restore();
                    }
                Beads(c, middle, 120, (x, y) => Treasures.Pearl(c, x, y, 4, Tone.Grey));
                return;
            case FrameStyle.Candy:
                foreach (SKPoint corner in corners)
                    Place(c, corner, false, false, 0.56f, k => Things.Picture(k, "candy", new SKRect(-50, -50, 50, 50)));
                return;
            default:
                Beads(c, middle, 36, (x, y) => Bulb(c, x, y, 2.6f));
                break;
        }
        // The styles that returned above never get here, so the red default serves only those that
        // are left without an arm.
        Tone jewel = theme.Frame switch { FrameStyle.Jade => Tone.Gold, FrameStyle.Stone => Tone.Teal, FrameStyle.Ice => Tone.Blue, FrameStyle.Coral => Tone.White, _ => Tone.Red };
        foreach (SKPoint corner in corners)
        {
            Shades gold = Shades.Of(Tone.Gold);
            c.Disc(corner.X, corner.Y + 2, 19, Ink.Fill(Ink.Night.Fade(0.5f)).Soft(3));
            c.Disc(corner.X, corner.Y, 18.5f, Ink.Fill(gold.Edge));
            c.Disc(corner.X, corner.Y, 17, Ink.Down(corner.Y - 17, corner.Y + 17, gold.Shine, gold.Light, gold.Dark));
            Treasures.Pearl(c, corner.X, corner.Y, 12, jewel);
        }
    }

    /// <summary>
    /// The canvas applies the last step first: the drawing is shifted by 10, turned by 45 degrees,
    /// then scaled and mirrored, and only then moved to its corner. Mirroring after the turn lets
    /// one drawing lean the right way in all four corners. Save and Restore keep this from the next
    /// piece.
    /// </summary>
    static void Place(SKCanvas c, SKPoint at, bool right, bool down, float scale, Action<SKCanvas> draw)
    {
        c.Save();
        c.Translate(at.X, at.Y);
        c.Scale(right ? -scale : scale, down ? -scale : scale);
        c.RotateDegrees(-45 + 90);
        c.Translate(0, 10);
        new Relief { Edge = 0, Light = 1.5f, Shade = 0, Shadow = 5 }.Draw(c, draw, new SKRect(-90, -120, 90, 30));
        c.Restore();
    }

    /// <summary>
    /// The halo fades to nothing at 2.6 times the radius and goes first, so that the bright disc
    /// stays crisp on top.
    /// </summary>
    static void Bulb(SKCanvas c, float x, float y, float radius)
    {
        c.Disc(x, y, radius * 2.6f, Ink.Round(x, y, radius * 2.6f, Ink.Rgb("fff2a8", 0.8f), Ink.Rgb("ffd060", 0)));
        c.Disc(x, y, radius, Ink.Fill(Ink.Rgb("fffbe0")));
    }

    /// <summary>Small things at equal distances along a rounded rectangle, corners left out.</summary>
    static void Beads(SKCanvas c, SKRect box, float gap, Action<float, float> draw)
    {
        // Counts the intervals, not the beads, and rounds down, so beads stand at least the gap
        // apart where one fits. A width of 500 and a gap of 36 give 420 / 36, so 11 intervals of
        // about 38.2 and 12 beads. The minimum of 1 prevents a division by zero on short sides.
        int across = Math.Max(1, (int)((box.Width - 80) / gap)), down = Math.Max(1, (int)((box.Height - 80) / gap));
        for (int i = 0; i <= across; i++)
            foreach (float y in (ReadOnlySpan<float>)[box.Top, box.Bottom])
                draw(box.Left + 40 + (box.Width - 80) * i / across, y);
        for (int i = 0; i <= down; i++)
            foreach (float x in (ReadOnlySpan<float>)[box.Left, box.Right])
                draw(x, box.Top + 40 + (box.Height - 80) * i / down);
    }

    /// <summary>A blanket on the upper edge, with icicles under it.</summary>
    static void Snow(SKCanvas c, SKRect outer, int seed)
    {
        using SKPathBuilder heap = new();
        // The outline runs along the top from left to right and back along the underside, so it
        // closes without crossing over.
        heap.MoveTo(outer.Left + 14, outer.Top + 12);
        for (float x = outer.Left + 14; x <= outer.Right - 14; x += 4)
        {
            // Rises from 0 at either end to 1 at 40 units in, so the heap starts flat and only
            // gains its full height away from the corners.
            float end = Math.Min(1, Math.Min(x - outer.Left - 14, outer.Right - 14 - x) / 40);
            heap.LineTo(x, outer.Top + 4 - end * (9 + 7 * Noise.Line(x / 55, seed, 2)));
        }
        // The underside adds slow waves, of which only the downward part counts, and drops 9
        // further wherever a quicker noise exceeds 0.55. Those drops become the icicles once the
        // path is softened.
        for (float x = outer.Right - 14; x >= outer.Left + 14; x -= 4)
            heap.LineTo(x, outer.Top + 13 + 5 * MathF.Max(0, Noise.Line(x / 16, seed + 3, 1)) + (Noise.Line(x / 9, seed + 8, 1) > 0.55f ? 9 : 0));
        heap.Close();
        using SKPath snow = Shapes.Softened(heap.Detach(), 6);
        new Relief { Edge = 1.6f, EdgeColor = Ink.Rgb("3a78b4"), Shade = 4, ShadeColor = Ink.Rgb("6aa8e0"), Shadow = 3 }
            .Draw(c, k => k.Draw(snow, Ink.Fill(SKColors.White)), new SKRect(outer.Left, outer.Top - 20, outer.Right, outer.Top + 40));
    }
}
