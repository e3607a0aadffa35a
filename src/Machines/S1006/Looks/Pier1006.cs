/*
 * Paints the backdrop of machine 1006 and the ground of its reels. Paint works from back to front:
 * sky, far city, water, near city, pier and what stands on it, each covering part of what came
 * before. The heights are shared through Shore and Pier, the water lying between them. The scenery
 * draws from one random source, so an added or removed draw also changes what is painted after it.
 */
namespace Pelmora.Content.S1006;

using SkiaSharp;

/// <summary>Where the hot rods meet: a chequered pier before a city of neon, under the sunset while free spins run.</summary>
static class Pier1006
{
    /// <summary>
    /// Heights on the canvas, counted downwards: the water begins at 470 and the pier at 590.
    /// </summary>
    const float Shore = 470, Pier = 590;

    static readonly string[] neon = ["3ae8ff", "ff4a7a", "ffd24a", "b47aff"];

    public static void Paint(Landscape l)
    {
        SKCanvas c = l.Canvas;
        // A landscape without another hour is painted as the sunset of the free spins; otherwise
        // it is night.
        bool isFree = l.OtherHour is null;
        string[] sky = isFree ? ["34107c", "b4248c", "ff6a5a", "ffd27a"] : ["050a38", "14268c", "4a3cc0", "c85ad0"];
        // Has to be set before DrawCity, which blends distant towers into it.
        l.Haze = Ink.Rgb(sky[2]);
        c.Box(new SKRect(0, 0, l.Width, Landscape.Height), 0, Ink.Down(0, Shore, [.. sky.Select(color => Ink.Rgb(color))]));
        l.Specks(isFree ? 40 : 170, SKColors.White, 0.6f, 2.4f, 0, 320);
        float moon = l.Width * 0.83f;
        l.Light(moon, 170, 260, Ink.Rgb(isFree ? "ffe08a" : "d8e8ff"), 0.6f);
        c.Disc(moon, 170, 46, Ink.Round(moon - 10, 156, 60, SKColors.White, Ink.Rgb(isFree ? "ffd870" : "cfe0ff")));
        DrawCity(l, 58, 150, 0.55f);
        // Takes the sky's colours in reverse order, as a reflection would. It comes before the
        // near city, whose neon is laid over the water.
        c.Box(new SKRect(0, Shore, l.Width, Pier + 4), 0, Ink.Down(Shore, Pier, Ink.Rgb(sky[2]), Ink.Rgb(sky[1]), Ink.Rgb(sky[0])));
        DrawCity(l, 84, 230, 0);
        // The glints start between 478 and 581 and are 2 high, so they stay on the water.
        for (int i = 0; i < 60; i++)
            c.Box(SKRect.Create(l.Random.NextSingle() * l.Width, Shore + 8 + l.Random.Next(104), 16 + l.Random.Next(40), 2), 1, Ink.Fill(SKColors.White.Fade(0.1f + 0.3f * l.Random.NextSingle())));
        // Comes before the pier, which covers whatever of it reaches below the pier's edge.
        l.Stand(l.Right + 34 * l.Share, Pier + 8, 380, 0, "lighthouse");
        DrawPier(l);
        l.Stand(l.Left, Pier + 34, 190, 0, "fuel-pump");
        l.Vignette(Ink.Rgb("08062c"), 0.4f);
    }

    /// <summary>Towers with lit windows and a tube of neon around each roof, which the water gives back.</summary>
    static void DrawCity(Landscape l, float wide, int rise, float depth)
    {
        SKCanvas c = l.Canvas;
        int number = 0;
        for (float x = -20; x < l.Width + 20; x += wide * l.Share * 1.08f)
        {
            // A tower is at least 60 high, so the neon, which runs 60 down both walls, doesn't go
            // below the shore.
            SKRect tower = new(x, Shore - 60 - l.Random.Next(rise), x + wide * l.Share, Shore);
            // Steps of 3 through four colours give the order 0, 3, 2, 1, so neighbours differ. The
            // greater the depth, the more haze is mixed in.
            SKColor wall = Ink.Mix(Ink.Rgb("1c1660"), l.Haze, depth), light = Ink.Mix(Ink.Rgb(neon[number++ * 3 % neon.Length]), l.Haze, depth * 0.8f);
            c.Box(tower, 3, Ink.Down(tower.Top, Shore, wall.Lighter(0.1f), wall));
            // Three windows in five are lit, and about a quarter of those are bluish.
            for (float y = tower.Top + 14; y < Shore - 12; y += 15)
                for (float at = tower.Left + 9; at < tower.Right - 10; at += 13)
                    if (l.Random.Next(5) > 1)
                        c.Box(SKRect.Create(at, y, 6, 8), 1, Ink.Fill(Ink.Mix(Ink.Rgb(l.Random.Next(4) == 0 ? "9af0ff" : "ffd880"), l.Haze, depth)));
            // Only the near city, with depth 0, gets neon and reflections.
            if (depth > 0)
                continue;
            using SKPath roof = Shapes.Traced($"M{tower.Left + 2} {tower.Top + 60} V{tower.Top} H{tower.Right - 2} V{tower.Top + 60}");
            c.Draw(roof, Ink.Line(light.Fade(0.8f), 8).Soft(5));
            c.Draw(roof, Ink.Line(light.Lighter(0.55f), 2.6f));
            SKRect mirrored = new(tower.Left + 8, Shore, tower.Right - 8, Pier);
            c.Box(mirrored, 6, Ink.Down(Shore, Pier, light.Fade(0.75f), light.Fade(0.1f)).Soft(7).With(SKBlendMode.Screen));
        }
    }

    /// <summary>Squares that run towards the middle of the shore.</summary>
    static void DrawPier(Landscape l)
    {
        const int Rows = 5;
        SKCanvas c = l.Canvas;
        float middle = l.Width / 2, wide = 74;
        c.Box(new SKRect(0, Pier, l.Width, Landscape.Height), 0, Ink.Down(Pier, Landscape.Height, Ink.Rgb("e8ecff"), Ink.Rgb("a8a4e0")));
        for (int row = 0; row < Rows; row++)
        {
            // Rows begin 0, 19.2, 44.8, 76.8 and 115.2 below the edge. Each is 6.4 taller than the
            // last, which makes the nearer ones look closer, and each bottom is the next one's
            // top.
            float top = Pier + row * (row + 5) * 3.2f, bottom = Pier + (row + 1) * (row + 6) * 3.2f;
            // Odd rows start one column later, which makes the chequers.
            for (int i = -16 + row % 2; i < 16; i += 2)
            {
                using SKPath square = Treasures.Polygon([At(i, top), At(i + 1, top), At(i + 1, bottom), At(i, bottom)]);
                c.Draw(square, Ink.Fill(Ink.Rgb("1c1450")));
            }
        }
        c.Box(new SKRect(0, Pier - 5, l.Width, Pier + 3), 0, Ink.Down(Pier - 5, Pier + 3, Ink.Rgb("ff8a9a"), Ink.Rgb("b4143c")));

        // Columns are 74 wide at the pier's edge and shrink to nothing at the shore, so their
        // sides all aim at one point there. At 710, twice as far from the shore, they are 148
        // wide.
        SKPoint At(int column, float y) => new(middle + column * wide * (y - Shore) / (Pier - Shore), y);
    }

    /// <summary>Black lacquer with faint racing squares.</summary>
    public static void PaintLacquer(SKCanvas c, SKRect reel)
    {
        const int Squares = 6;
        c.Box(reel, 0, Ink.Down(reel.Top, reel.Bottom, Ink.Rgb("0a0a1e"), Ink.Rgb("1e2450"), Ink.Rgb("2a3268"), Ink.Rgb("1e2450"), Ink.Rgb("0a0a1e")));
        float side = reel.Width / Squares;
        // The squares take their size from the reel's width, and as many rows follow as its height
        // needs.
        for (int row = 0; row * side < reel.Height; row++)
            for (int i = row % 2; i < Squares; i += 2)
                c.Box(SKRect.Create(reel.Left + i * side, reel.Top + row * side, side, side), 0, Ink.Fill(Ink.Rgb("8aa0ff", 0.08f)));
    }
}
