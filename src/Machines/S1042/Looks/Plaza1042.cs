/*
 * Paints a scene onto a Landscape from back to front, so the order of calls in Paint decides what
 * covers what. Houses and church are handed to Stand as callbacks that draw in their own
 * coordinates, centred on x 0 with negative y upwards, whereas tiles and papers are placed in the
 * picture's coordinates on l.Canvas. The methods share only the ground's edge and the colour
 * lists, and keep nothing between calls.
 */
namespace Pelmora.Content.S1042;

using SkiaSharp;

/// <summary>The square that the party is on: a white church, painted houses, and strings of cut paper.</summary>
static class Plaza1042
{
    /// <summary>
    /// The y where the ground begins. The tiles are painted after the houses and the church, and so
    /// cover what reaches below this edge.
    /// </summary>
    const float Square = 584;

    static readonly string[] walls = ["ff8a5c", "ffd25a", "48c8c0", "f06a9c", "a478e0"], papers = ["ff3a8c", "20d0b8", "ffc820", "ff7a28", "8a4ae8"];

    public static void Paint(Landscape l)
    {
        l.Haze = Ink.Rgb("ffe4cc");
        l.Sky(Ink.Rgb("0c88d8"), Ink.Rgb("4cc8ec"), Ink.Rgb("c4f4ec"), Ink.Rgb("ffe8a8"));
        l.Light(l.Left, 180, 290, Ink.Rgb("fff4c0"), 0.7f);
        l.Clouds(SKColors.White, 70, 330, 2.2f, 1, 3);
        l.Ridge(440, 90, Ink.Rgb("b06aa0"), 0.45f, 0.5f, 300, Ink.Rgb("ffd8c0"));
        // Each house is centred in one of eleven equal strips. The size term is (i * 37) % 50, so
        // house 1 gets 227 and house 2 gets 214: uneven, yet the same at every painting.
        for (int i = 0; i < 11; i++)
            l.Stand(l.Width * (i + 0.5f) / 11, Square + 4, 190 + i * 37 % 50, 0.06f, c => DrawHouse(c, Shades.Of(Ink.Rgb(walls[i % walls.Length])), i));
        l.Stand(l.Right, Square + 6, 156, 0, DrawChurch);
        DrawTiles(l);
        foreach ((float x, string picture, float size) in (ReadOnlySpan<(float, string, float)>)
            [(l.Left - 40, "cactus", 210), (l.Left + 50, "guitar", 130), (l.Right - 66, "potted-plant", 110), (l.Right + 62, "cactus", 170)])
            l.Stand(x, 690, size, 0, picture, x > l.Width / 2);
        DrawPapers(l, 84, 46, 0);
        // Both strings follow the same curve, so this one hangs at least 44 below the first and
        // clears its sheets, which are 40 high with their fringe.
        DrawPapers(l, 128, 62, 2);
        l.Vignette(Ink.Rgb("5c1448"), 0.35f);
    }

    /// <summary>A flat roof with its beams, a door and a window.</summary>
    static void DrawHouse(SKCanvas c, Shades wall, int number)
    {
        Shades wood = Shades.Of(Ink.Rgb("8a4a28"));
        SKRect body = new(-36, -96, 36, 4);
        c.Box(body.Grown(1.5f), 3, Ink.Fill(wall.Edge));
        c.Box(body, 2, Ink.Down(body.Top, body.Bottom, wall.Light, wall.Main));
        c.Box(new SKRect(-39, -99, 39, -91), 2, Ink.Down(-99, -91, SKColors.White, wall.Light));
        for (int beam = -28; beam <= 28; beam += 14)
            c.Disc(beam, -82, 2.6f, Ink.Fill(wood.Dark));
        // The window mirrors the door through -door: for an even number the door spans -27 to -7
        // and the window 8 to 26.
        int door = number % 2 == 0 ? -17 : 17;
        using SKPath arch = Shapes.Traced($"M{door - 10} 4 V-34 A10 10 0 0 1 {door + 10} -34 V4 Z");
        c.Draw(arch, Ink.Around(SKColors.White, 4));
        c.Draw(arch, Ink.Down(-44, 4, wood.Main, wood.Dark));
        SKRect window = new(-door - 9, -58, -door + 9, -34);
        c.Box(window.Grown(2.5f), 2, Ink.Fill(SKColors.White));
        c.Box(window, 1, Ink.Down(window.Top, window.Bottom, Ink.Rgb("2c5c9c"), Ink.Rgb("8ad0f0")));
        c.Box(new SKRect(window.Left - 3, -33, window.Right + 3, -27), 2, Ink.Fill(wood.Main));
        // Four successive colours out of five, so no two flowers at one window match.
        for (int flower = 0; flower < 4; flower++)
            c.Disc(window.Left + 1 + flower * 5.5f, -34, 3.2f, Ink.Fill(Ink.Rgb(papers[(flower + number) % papers.Length])));
    }

    static void DrawChurch(SKCanvas c)
    {
        Shades wall = Shades.Of(Ink.Rgb("fff0d8")), dome = Shades.Of(Ink.Rgb("2c9cc8")), gold = Shades.Of(Tone.Gold);
        SKColor edge = Ink.Rgb("a87858"), dark = Ink.Rgb("5c3448");
        using SKPath front = Shapes.Svg("M-34 4 V-104 Q-34 -122 -18 -124 Q0 -152 18 -124 Q34 -122 34 -104 V4 Z"), door = Shapes.Svg("M-14 4 V-38 A14 14 0 0 1 14 -38 V4 Z");
        foreach (int x in (ReadOnlySpan<int>)[-48, 48])
        {
            SKRect tower = new(x - 19, -158, x + 19, 4);
            c.Box(tower.Grown(1.5f), 2, Ink.Fill(edge));
            c.Box(tower, 1, Ink.Shade(Ink.Across(tower.Left, 0, tower.Right, 0, SKColors.White, wall.Main, wall.Dark)));
            using SKPath cap = Shapes.Traced($"M{x - 19} -161 A19 24 0 0 1 {x + 19} -161 Z"), opening = Shapes.Traced($"M{x - 9} -116 V-138 A9 9 0 0 1 {x + 9} -138 V-116 Z");
            c.Draw(cap, Ink.Around(dome.Edge, 3));
            c.Draw(cap, Ink.Down(-186, -160, dome.Light, dome.Main));
            c.Disc(x, -188, 4, Ink.Down(-192, -184, gold.Shine, gold.Main));
            c.Draw(opening, Ink.Fill(dark));
            Things.Picture(c, "bell", SKRect.Create(x - 8, -137, 16, 16));
            // Drawn after the cap, so that the ledge at -160 hides the seam between the cap's base
            // and the tower's top.
            foreach (float ledge in (ReadOnlySpan<float>)[-160, -106, -52])
                c.Box(SKRect.Create(x - 22, ledge, 44, 5), 1, Ink.Fill(Ink.Rgb("ff9c5c")));
        }
        // The front reaches 34 to each side and the towers begin at 29, so it must follow them to
        // cover their inner edges.
        c.Draw(front, Ink.Around(edge, 3));
        // The curved top peaks at -138, halfway between its ends at -124 and its control point at
        // -152, just inside the gradient.
        c.Draw(front, Ink.Down(-140, 4, SKColors.White, wall.Main));
        c.Draw(door, Ink.Around(Ink.Rgb("ff9c5c"), 6));
        c.Draw(door, Ink.Down(-52, 4, Ink.Rgb("b0603c"), dark));
        c.Disc(0, -86, 13, Ink.Fill(Ink.Rgb("ff9c5c")));
        c.Disc(0, -86, 9.5f, Ink.Round(0, -86, 10, Ink.Rgb("a4ecff"), Ink.Rgb("2c6cb8")));
    }

    static void DrawTiles(Landscape l)
    {
        l.Canvas.Box(new SKRect(0, Square, l.Width, Landscape.Height), 0, Ink.Down(Square, Landscape.Height, Ink.Rgb("ffc08a"), Ink.Rgb("c8603c")));
        for (int row = 0; row < 7; row++)
        {
            float y = Square + 3 + row * (9 + row * 1.6f), wide = 34 + row * 8;
            // The remainder keeps the sign of -row, so odd rows start half a tile left of the
            // picture: row 1, with tiles 42 wide, starts at -21.
            for (float x = -row % 2 * wide / 2; x < l.Width; x += wide)
                l.Canvas.Box(new SKRect(x + 1.5f, y, x + wide - 1.5f, y + 7 + row * 1.6f), 3, Ink.Fill(Ink.Rgb(l.Random.Next(3) == 0 ? "fff0c8" : "a84830", 0.28f)));
        }
    }

    /// <summary>A sagging string of paper sheets with holes cut into them.</summary>
    static void DrawPapers(Landscape l, float y, float sag, int first)
    {
        // Wide is tied to the fringe in the path below: eight steps of 5.5 lead back exactly 44.
        const float Wide = 44, High = 34;
        // Rounding down and adding one keeps the spacing under 50: a width of 1280 gives 26
        // sheets, about 49.2 apart.
        int count = (int)(l.Width / (Wide + 6)) + 1;
        // The sag is zero at the middle and full at a quarter of the width, where share is 0.5 and
        // 4 * 0.5 * 0.5 is 1.
        for (int i = 0; i < count; i++)
        {
            // Each half of the string hangs from the middle of the picture to its side.
            float x = (i + 0.5f) * l.Width / count, share = 2 * x / l.Width % 1, top = y + sag * 4 * share * (1 - share);
            using SKPath sheet = Shapes.Traced($"M{x - Wide / 2} {top} H{x + Wide / 2} V{top + High} l-5.5 6 l-5.5 -6 l-5.5 6 l-5.5 -6 l-5.5 6 l-5.5 -6 l-5.5 6 l-5.5 -6 Z");
            SKColor color = Ink.Rgb(papers[(i + first) % papers.Length]);
            l.Canvas.Draw(sheet, Ink.Down(top, top + High, color.Lighter(0.15f), color));
            l.Canvas.Disc(x, top + 17, 7, Ink.Fill(SKColors.White.Fade(0.75f)));
            l.Canvas.Disc(x, top + 17, 3, Ink.Fill(color));
            foreach (float side in (ReadOnlySpan<float>)[-13, 13])
                l.Canvas.Disc(x + side, top + 17, 3, Ink.Fill(SKColors.White.Fade(0.75f)));
            // Each piece of string is 50 long, more than the spacing, so neighbours overlap into
            // one line.
            l.Canvas.Box(SKRect.Create(x - Wide / 2 - 3, top - 2, Wide + 6, 3), 1, Ink.Fill(SKColors.White.Fade(0.8f)));
        }
    }
}
