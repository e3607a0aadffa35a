/*
 * Paints prizes and their sparkle from simple shapes: coins, gems, stars, tickets, chests and
 * pearls. Most fill a field of 100 by 100 from the canvas origin, so callers scale and move the
 * canvas to place them, as the open chest does with its coins; Pearl and Twinkle take a position
 * and size instead. Each one works from back to front, with colours from the shades of one tone,
 * and many pass their shapes through a Relief for edge and shadow. The chest is put together by
 * helpers that must run in order, since later parts hide earlier ones.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Draws what can be won, each on a field of 100 by 100.</summary>
static class Treasures
{
    /// <summary>
    /// Every offset and blur is a share of the radius, so a pearl looks the same at any size.
    /// </summary>
    public static void Pearl(SKCanvas c, float x, float y, float radius, Tone tone)
    {
        Shades s = Shades.Of(tone);
        c.Disc(x, y + radius * 0.18f, radius * 1.05f, Ink.Fill(Ink.Night.Fade(0.45f)).Soft(radius * 0.12f));
        c.Disc(x, y, radius, Ink.Fill(s.Edge));
        // The brightest point lies up and to the left of the centre. After the darkest stop at 0.9
        // the last one is lighter again, which gives the rim the reflected light of a real pearl.
        c.Disc(x, y, radius * 0.93f, Ink.Shade(SKShader.CreateTwoPointConicalGradient(new(x - radius * 0.35f, y - radius * 0.42f), 0, new(x, y), radius * 0.96f,
            [SKColors.White, s.Light, s.Main, Ink.Mix(s.Dark, s.Main, 0.2f), Ink.Mix(s.Dark, s.Light, 0.5f)], [0, 0.28f, 0.62f, 0.9f, 1], SKShaderTileMode.Clamp)));
        c.Disc(x + radius * 0.3f, y + radius * 0.42f, radius * 0.36f, Ink.Fill(Ink.Rgb("ffd0ee", 0.45f)).Soft(radius * 0.14f));
        c.Save();
        // The gloss is placed straight above the centre, and the turn of -38 degrees carries it to
        // the upper left, in line with the bright point of the gradient.
        c.RotateDegrees(-38, x, y);
        c.Oval(x, y - radius * 0.6f, radius * 0.34f, radius * 0.17f, Ink.Fill(SKColors.White.Fade(0.95f)));
        c.Restore();
    }

    /// <param name="turn">0 seen from the front, towards 1 from the side.</param>
    public static void Coin(SKCanvas c, float turn = 0)
    {
        Shades s = Shades.Of(Tone.Gold);
        // The face narrows with the cosine while the rim thickens with the sine. At 0 the face is
        // full and no side shows; at 0.5 the width is about 0.71 and the side 7.1; at 1 only a
        // side of 10 is left.
        float wide = MathF.Cos(turn * MathF.PI / 2), side = MathF.Sin(turn * MathF.PI / 2) * 10;
        c.Oval(50, 54, 45 * wide + side, 45, Ink.Fill(Ink.Night.Fade(0.45f)).Soft(2.5f));
        // The back is shifted right by half the side and the face below left by the same, so the
        // two are one thickness apart and the coin stays centred on x 50.
        c.Oval(50 + side / 2, 50, 45 * wide + 2, 45, Ink.Fill(s.Edge));
        c.Oval(50 + side / 2, 50, 43 * wide, 43, Ink.Down(7, 93, s.Dark, s.Main, s.Dark));
        c.Save();
        c.Translate(50 - side / 2, 50);
        // The lower limit keeps a coin seen from the side from being scaled to nothing; it stays a
        // thin sliver.
        c.Scale(Math.Max(0.06f, wide), 1);
        c.Disc(0, 0, 43, Ink.Down(-43, 43, s.Shine, s.Light, s.Main, s.Dark));
        c.Disc(0, 0, 43, Ink.Line(s.Edge.Fade(0.5f), 1.2f));
        c.Disc(0, 0, 33.5f, Ink.Down(-33, 33, s.Dark, s.Main, s.Light));
        c.Disc(0, 0, 31, Ink.Down(-31, 31, Ink.Mix(s.Main, s.Dark, 0.45f), s.Main, s.Light));
        using (SKPath star = Shapes.Star(0, 1, 25, 5, 0.5f, 0, 3))
        {
            c.Save();
            c.Translate(0, 2);
            c.Draw(star, Ink.Fill(s.Edge.Fade(0.55f)));
            c.Restore();
            c.Draw(star, Ink.Down(-24, 22, s.Shine, s.Light, s.Main));
        }
        // The two streaks of gloss reach 60 either way, past the radius of 43, so that they still
        // cross the whole face once tilted. The round path trims them to it.
        using (SKPath face = Shapes.Round(0, 0, 43))
            c.Within(face, () =>
            {
                c.RotateDegrees(28);
                c.Box(new SKRect(-26, -60, -10, 60), 0, Ink.Fill(SKColors.White.Fade(0.4f)).Soft(1.5f));
                c.Box(new SKRect(-4, -60, 1, 60), 0, Ink.Fill(SKColors.White.Fade(0.28f)).Soft(1));
            });
        c.Restore();
    }

    /// <summary>A cut stone seen from above.</summary>
    public static void Gem(SKCanvas c, Tone tone)
    {
        Shades s = Shades.Of(tone);
        // The corners run clockwise from the top left, and outer[3] is the bottom tip where the
        // four lower facets meet.
        SKPoint[] outer = [new(28, 14), new(72, 14), new(95, 42), new(50, 92), new(5, 42)];
        // The facets share these corners, so no gaps open between them when one is moved. The
        // middle (50, 42) is also written out in two facets and has to be changed there as well.
        SKPoint[] table = [new(36, 26), new(64, 26), new(70, 42), new(50, 42), new(30, 42)];
        (SKPoint[] Corners, SKColor Color)[] facets =
        [
            ([outer[0], outer[1], table[1], table[0]], s.Shine),
            ([outer[1], outer[2], table[2], table[1]], Ink.Mix(s.Light, s.Main, 0.35f)),
            ([outer[4], outer[0], table[0], table[4]], Ink.Mix(s.Light, s.Shine, 0.6f)),
            ([table[0], table[1], table[2], table[4]], s.Light),
            ([outer[4], table[4], outer[3]], s.Main),
            ([table[4], new(50, 42), outer[3]], Ink.Mix(s.Light, s.Main, 0.3f)),
            ([new(50, 42), table[2], outer[3]], Ink.Mix(s.Main, s.Dark, 0.35f)),
            ([table[2], outer[2], outer[3]], s.Dark),
        ];
        new Relief { Edge = 3, EdgeColor = s.Edge, Light = 1.6f, Shade = 3, ShadeStrength = 0.3f, Shadow = 4 }.Draw(c, k =>
        {
            foreach ((SKPoint[] corners, SKColor color) in facets)
                using (SKPath facet = Polygon(corners))
                {
                    k.Draw(facet, Ink.Fill(color));
                    // The thin bright line marks the cut edges and covers the seams between
                    // neighbouring facets.
                    k.Draw(facet, Ink.Line(s.Shine.Fade(0.45f), 0.9f));
                }
        });
        // The sparkle comes after the relief, so it gets no edge or shadow of its own.
        Twinkle(c, 33, 24, 13);
    }

    public static void Star(SKCanvas c, Tone tone)
    {
        Shades s = Shades.Of(tone);
        new Relief { Edge = 3, EdgeColor = s.Edge, Light = 2.5f, Shade = 6, ShadeColor = s.Dark, ShadeStrength = 0.9f, Shadow = 4 }.Draw(c, k =>
        {
            using SKPath star = Shapes.Star(50, 53, 46, 5, 0.52f, 0, 9);
            k.Draw(star, Ink.Down(8, 92, s.Shine, s.Light, s.Main, s.Main));
            using SKPath inner = Shapes.Star(50, 53, 30, 5, 0.52f, 0, 6);
            // A smaller star on the same centre fades from white to almost clear, so the middle
            // seems raised above the rim.
            k.Draw(inner, Ink.Down(20, 80, SKColors.White.Fade(0.55f), s.Light.Fade(0.1f)));
        });
        c.Save();
        c.RotateDegrees(-30, 38, 36);
        c.Oval(38, 36, 8, 3.6f, Ink.Fill(SKColors.White.Fade(0.9f)));
        c.Restore();
    }

    public static void Ticket(SKCanvas c, Tone tone)
    {
        Shades s = Shades.Of(tone);
        c.Save();
        c.RotateDegrees(-16, 50, 50);
        new Relief { Edge = 3, EdgeColor = s.Edge, Light = 2, Shade = 3.5f, Shadow = 4 }.Draw(c, k =>
        {
            using SKPath body = Shapes.Svg("M10 26 H90 V40 A10 10 0 0 0 90 60 V74 H10 V60 A10 10 0 0 0 10 40 Z");
            // The two arcs run from y 40 to 60 against the clock, which bends them inwards and
            // cuts a notch 10 deep into each short side.
            k.Draw(body, Ink.Down(26, 74, s.Light, s.Main, s.Dark));
            using SKPath rim = Shapes.Svg("M17 32 H83 M17 68 H83");
            k.Draw(rim, Ink.Line(s.Shine.Fade(0.9f), 2));
            using SKPath star = Shapes.Star(50, 51, 16, 5, 0.5f, 0, 2);
            k.Draw(star, Ink.Down(35, 66, SKColors.White, s.Shine));
            // Each column gets five holes, at y 37, 43.5, 50, 56.5 and 63; the next, 69.5, is past
            // the limit. That keeps them between the rim lines at 32 and 68.
            foreach (float x in (ReadOnlySpan<float>)[26, 74])
                for (float y = 37; y < 66; y += 6.5f)
                    k.Disc(x, y, 1.7f, Ink.Fill(s.Edge.Fade(0.6f)));
        });
        c.Restore();
    }

    public static void Chest(SKCanvas c, bool open, Tone tone)
    {
        // Gold stands for a brown wooden chest with gold fittings. Any other tone colours the
        // chest itself and gives it white metal.
        Shades wood = tone == Tone.Gold ? new(Ink.Rgb("ffd9a0"), Ink.Rgb("d98642"), Ink.Rgb("a9531f"), Ink.Rgb("6b2c10"), Ink.Rgb("33100a")) : Shades.Of(tone);
        Shades metal = Shades.Of(tone == Tone.Gold ? Tone.Gold : Tone.White);
        // Both states of the chest share this finish, so OpenChest is handed it instead of setting
        // up its own.
        Relief solid = new() { Edge = 2.6f, EdgeColor = wood.Edge, Light = 1.8f, LightStrength = 0.5f, Shade = 4, Shadow = 4 };
        if (open)
            OpenChest(c, wood, metal, solid);
        else
            solid.Draw(c, k =>
            {
                using SKPath lid = Shapes.Svg("M10 50 V36 Q10 14 34 14 H66 Q90 14 90 36 V50 Z"), body = Shapes.Svg("M12 50 H88 V84 Q88 88 84 88 H16 Q12 88 12 84 Z");
                k.Draw(body, Ink.Down(50, 88, wood.Main, wood.Dark));
                k.Draw(lid, Ink.Down(14, 50, wood.Light, wood.Main, wood.Dark));
                Bands(k, lid, body, metal);
                // The rail spans y 45 to 54 and hides the seam between lid and body at 50, so it
                // has to follow them and their bands. The lock then sits on top of it.
                k.Box(new SKRect(8, 45, 92, 54), 3, Ink.Down(45, 54, metal.Shine, metal.Light, metal.Dark));
                Lock(k, 50, 54, metal);
            });
    }

    /// <summary>
    /// The order builds the depth: the raised lid and its dark inside, the glow, the coins and the
    /// ruby, and at last the front. The front begins at y 54 and its rail at 51, so they hide the
    /// feet of the lowest coins and the heap seems to lie inside.
    /// </summary>
    static void OpenChest(SKCanvas c, Shades wood, Shades metal, Relief solid)
    {
        solid.Draw(c, k =>
        {
            using SKPath lid = Shapes.Svg("M14 42 V20 Q14 6 32 6 H68 Q86 6 86 20 V42 Z"), inside = Shapes.Svg("M19 44 V24 Q19 13 34 13 H66 Q81 13 81 24 V44 Z");
            k.Draw(lid, Ink.Down(6, 42, metal.Shine, metal.Light, metal.Dark));
            k.Draw(inside, Ink.Down(12, 44, wood.Edge, wood.Dark));
        });
        c.Oval(50, 44, 40, 20, Ink.Fill(Ink.Rgb("fff2a0", 0.85f)).Soft(8));
        // The fixed seed gives the coins the same tilt and turn on each drawing. Two numbers are
        // taken for each coin, so adding one in the middle of the list changes all that come after
        // it.
        Random random = new(7);
        foreach ((float x, float y) in
            (ReadOnlySpan<(float, float)>)[(28, 44), (72, 44), (40, 37), (60, 37), (50, 45), (20, 50), (80, 50), (34, 51), (66, 51), (50, 33)])
        {
            c.Save();
            // At a scale of 0.18 a coin's field is 18 wide, so the shift of 9 puts its middle on
            // the listed point, and the rotation about (9, 9) turns it in place.
            c.Translate(x - 9, y - 9);
            c.RotateDegrees(random.Next(-35, 35), 9, 9);
            c.Scale(0.18f);
            // The turn runs from 0 to 0.54, so no coin is seen fully from the side.
            Coin(c, random.Next(0, 55) / 100f);
            c.Restore();
        }
        Shades ruby = Shades.Of(Tone.Red);
        c.Disc(60, 46, 5, Ink.Round(58, 44, 7, ruby.Shine, ruby.Main, ruby.Dark));
        solid.Draw(c, k =>
        {
            using SKPath body = Shapes.Svg("M10 54 H90 V84 Q90 90 84 90 H16 Q10 90 10 84 Z"), none = new();
            k.Draw(body, Ink.Down(54, 90, wood.Light, wood.Main, wood.Dark));
            // The empty path takes the lid's place, so straps appear only on the front and not
            // across the open lid behind the coins.
            Bands(k, none, body, metal);
            k.Box(new SKRect(7, 51, 93, 59), 3, Ink.Down(51, 59, metal.Shine, metal.Light, metal.Dark));
            Lock(k, 50, 60, metal);
        });
        Twinkle(c, 30, 32, 12);
        Twinkle(c, 74, 36, 8);
    }

    /// <summary>
    /// The straps are plain upright boxes, taller than either part, and get their ends from being
    /// cut to each path; that is how they follow the lid's curve. Their left edges at 8, 26, 66 and
    /// 84 are symmetrical about x 50 with the width of 8, so changing the width needs new
    /// positions.
    /// </summary>
    static void Bands(SKCanvas c, SKPath lid, SKPath body, Shades metal)
    {
        foreach (SKPath part in (ReadOnlySpan<SKPath>)[lid, body])
            c.Within(part, () =>
            {
                // Each strap has its own gradient from edge to edge, dark at both sides, which
                // makes it look rounded.
                foreach (float x in (ReadOnlySpan<float>)[8, 26, 66, 84])
                    c.Box(new SKRect(x, 4, x + 8, 96), 0, Ink.Shade(Ink.Across(x, 0, x + 8, 0, metal.Dark, metal.Light, metal.Shine, metal.Main, metal.Dark)));
            });
    }

    /// <summary>
    /// The point given is near the plate's middle, with 9 above it and 11 below. The disc and the
    /// slot under it are in the same dark edge colour, so they merge into one keyhole.
    /// </summary>
    static void Lock(SKCanvas c, float x, float y, Shades metal)
    {
        c.Box(new SKRect(x - 9, y - 9, x + 9, y + 11), 4, Ink.Fill(metal.Edge));
        c.Box(new SKRect(x - 7.4f, y - 7.4f, x + 7.4f, y + 9.4f), 3, Ink.Down(y - 8, y + 10, metal.Shine, metal.Light, metal.Main));
        c.Disc(x, y - 1, 2.7f, Ink.Fill(metal.Edge));
        c.Box(new SKRect(x - 1.3f, y, x + 1.3f, y + 6), 1, Ink.Fill(metal.Edge));
    }

    /// <summary>A point of light with four beams.</summary>
    public static void Twinkle(SKCanvas c, float x, float y, float size)
    {
        c.Disc(x, y, size * 0.42f, Ink.Round(x, y, size * 0.42f, SKColors.White.Fade(0.9f), SKColors.White.Fade(0)));
        using SKPathBuilder beams = new();
        // Each curve runs from one tip to the next and is pulled close to the centre, which makes
        // the sides hollow and the beams thin. For size 10 at the origin the first goes from (10,
        // 0) by way of (0.7, 0.7) to (0, 10).
        for (int i = 0; i < 4; i++)
        {
            float angle = i * MathF.PI / 2, next = angle + MathF.PI / 4;
            // Only the first round sets a starting point, since each curve goes on from where the
            // last one ended.
            if (i == 0)
                beams.MoveTo(x + size, y);
            beams.QuadTo(x + size * 0.1f * MathF.Cos(next), y + size * 0.1f * MathF.Sin(next), x + size * MathF.Cos(angle + MathF.PI / 2), y + size * MathF.Sin(angle + MathF.PI / 2));
        }
        beams.Close();
        using SKPath star = beams.Detach();
        c.Draw(star, Ink.Fill(SKColors.White));
    }

    /// <summary>
    /// The corners are joined in the order given and the outline is closed. The path belongs to the
    /// caller, who has to dispose of it, as Gem does for each facet.
    /// </summary>
    public static SKPath Polygon(ReadOnlySpan<SKPoint> corners)
    {
        using SKPathBuilder path = new();
        path.AddPoly(corners, true);
        return path.Detach();
    }
}
