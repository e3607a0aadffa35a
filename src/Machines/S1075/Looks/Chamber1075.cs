/*
 * Paints the scenery behind the machine and the wall behind its reels. Paint works from back to
 * front, from the wall and its stars through suns, shelves and niche to the floor, the plants and
 * the vignette, so moving a step changes what covers what. The shelves stand at l.Left and the
 * niche at l.Right, each under a sun. Their heights are fixed numbers, while their widths come
 * from l.Share. PaintWall is separate and has only the signs of Art1075 in common with the suns.
 */
namespace Pelmora.Content.S1075;

using SkiaSharp;

/// <summary>The chamber of the sphinx: a blue vault with golden stars. While the book is open, its light fills the room.</summary>
static class Chamber1075
{
    const float Floor = 596, FriezeTop = 306;

    public static void Paint(Landscape l)
    {
        // Picks one of two palettes. The array goes on to colour the haze, the floor and the
        // vignette as well, so they change together.
        bool isOpen = l.OtherHour != TimeOfDay.Night;
        SKColor[] wall = isOpen
            ? [Ink.Rgb("5a1038"), Ink.Rgb("b8401c"), Ink.Rgb("f0962c"), Ink.Rgb("8a2c1c")]
            : [Ink.Rgb("0c1450"), Ink.Rgb("1c3c9c"), Ink.Rgb("2c66c4"), Ink.Rgb("12246c")];
        SKCanvas c = l.Canvas;
        l.Haze = wall[1];
        c.Box(new SKRect(0, 0, l.Width, Landscape.Height), 0, Ink.Down(0, Landscape.Height, wall));
        DrawCourses(l);
        DrawStars(l);
        foreach (float x in (ReadOnlySpan<float>)[l.Left, l.Right])
            DrawSun(l, x, 196);
        DrawFrieze(l, FriezeTop);
        DrawShelves(l, l.Left);
        DrawNiche(l, l.Right);
        c.Box(new SKRect(0, Floor, l.Width, Landscape.Height), 0, Ink.Down(Floor, Landscape.Height, wall[1].Lighter(0.2f), wall[0]));
        // The bands add up to 22, so this runs from 582 to 604 and hides the seam where the floor
        // begins at 596.
        DrawFrieze(l, Floor - 14);
        foreach (float x in (ReadOnlySpan<float>)[-22, l.Width + 22])
            l.Stand(x, 735, 800, 0, Places.Papyrus);
        l.Specks(70, Ink.Rgb("ffe8a0"), 0.8f, 3, 80, 640, 0.3f);
        l.Vignette(wall[0].Darker(0.5f), 0.6f);
    }

    /// <summary>Faience tiles. Signs run down between the reels, where no symbol hides them.</summary>
    public static void PaintWall(SKCanvas c, SKRect box)
    {
        const float Tile = 65;
        SKColor rim = Ink.Rgb("04303c"), lit = Ink.Rgb("0c6474");
        // Naming lit four times keeps the middle in one colour and leaves the fade to the top and
        // bottom edges.
        c.Box(box, 0, Ink.Down(box.Top, box.Bottom, rim, lit, lit, lit, lit, rim));
        for (float y = box.Top; y < box.Bottom; y += Tile)
            c.Box(SKRect.Create(box.Left + 1, y + 1, box.Width - 2, Tile - 2), 5, Ink.Line(Ink.Rgb("8af0f0", 0.13f), 1.6f));
        // The right column is two signs ahead. DrawSign has four and wraps round, so the two in a
        // row always differ: an eye faces an ankh in the first.
        for (int i = 0; i * 22 < box.Height; i++)
            foreach (float x in (ReadOnlySpan<float>)[box.Left + 11, box.Right - 11])
                Art1075.DrawSign(c, x, box.Top + 14 + i * 22, x < box.MidX ? i : i + 2, Ink.Line(Ink.Rgb("ffd87a", 0.34f), 1.5f));
    }

    static void DrawCourses(Landscape l)
    {
        // Odd rows start at -70, half a block to the left, as in laid brick. Twelve rows of 52
        // reach 624, below the floor line, and the floor is painted over the rest.
        for (int row = 0; row < 12; row++)
            for (float x = row % 2 * -70; x < l.Width; x += 140)
                l.Canvas.Box(SKRect.Create(x + 1, row * 52 + 1, 138, 50), 3, Ink.Line(SKColors.White.Fade(0.1f), 1.4f));
    }

    static void DrawStars(Landscape l)
    {
        // The rows lie from 92 to 268, above the frieze at 306, and fade from 0.9 to 0.42 on the
        // way down.
        for (int row = 0; row < 5; row++)
            for (float x = 20 + row % 2 * 24; x < l.Width; x += 48)
                using (SKPath star = Shapes.Star(x, 92 + row * 44, 9, 5, 0.4f))
                    l.Canvas.Draw(star, Ink.Fill(Ink.Rgb("ffd45a", 0.9f - row * 0.12f)));
    }

    /// <summary>A painted sun, whose rays end in hands, between two columns of signs.</summary>
    static void DrawSun(Landscape l, float x, float y)
    {
        const int Rays = 16;
        float half = 82 * l.Share, radius = 27 * l.Share;
        SKColor gold = Ink.Rgb("ffd45a"), red = Ink.Rgb("d8482c");
        SKRect field = new(x - half, y - 98, x + half, y + 98);
        l.Canvas.Box(field, 4, Ink.Down(field.Top, field.Bottom, Ink.Rgb("0c6a8c"), Ink.Rgb("0a3c74")));
        l.Canvas.Box(field, 4, Ink.Line(gold, 3));
        for (int i = 0; i < Rays; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau * i / Rays);
            // Long and short rays take turns, which closes evenly round the circle only while Rays
            // is even.
            float length = (i % 2 == 0 ? 2.15f : 1.7f) * radius;
            using SKPath ray = Shapes.Traced($"M{x + cos * radius * 1.25f} {y + sin * radius * 1.25f} L{x + cos * length} {y + sin * length}");
            l.Canvas.Draw(ray, Ink.Line(gold, 3));
            l.Canvas.Disc(x + cos * length, y + sin * length, 3.4f, Ink.Fill(i % 2 == 0 ? red : gold));
        }
        l.Canvas.Disc(x, y, radius, Ink.Fill(gold));
        l.Canvas.Disc(x, y, radius * 0.78f, Ink.Round(x, y - 6, radius, Ink.Rgb("ff9a4c"), red));
        for (int row = 0; row < 8; row++)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                // Each sign is drawn at the origin of a moved and scaled canvas; without the
                // Restore below, the shifts would add up.
                l.Canvas.Save();
                l.Canvas.Translate(x + side * (half - 12), field.Top + 16 + row * 23.5f);
                l.Canvas.Scale(1.5f);
                Art1075.DrawSign(l.Canvas, 0, 0, side < 0 ? row : row + 2, Ink.Line(gold, 1.2f));
                l.Canvas.Restore();
            }
    }

    static void DrawFrieze(Landscape l, float top)
    {
        (string Color, float Height)[] bands = [("ffd45a", 4), ("c8283c", 6), ("ffd45a", 2), ("14a8b0", 6), ("ffd45a", 4)];
        foreach ((string color, float height) in bands)
        {
            l.Canvas.Box(SKRect.Create(0, top, l.Width, height), 0, Ink.Fill(Ink.Rgb(color)));
            top += height;
        }
    }

    /// <summary>Scrolls, jars and a lamp.</summary>
    static void DrawShelves(Landscape l, float x)
    {
        // Three boards of 84 from 344 end at 596, which is Floor.
        const int Boards = 3, Step = 84;
        float half = 74 * l.Share, top = 344;
        SKRect recess = new(x - half, top, x + half, top + Boards * Step);
        DrawRecess(l.Canvas, recess);
        l.Light(x, recess.MidY, 150, Ink.Rgb("ff9a3c"), 0.7f);
        string[] things = ["scroll", "amphora:gold", "scroll:flip", "diya-lamp:gold", "scroll", "scroll:flip", "amphora:jade", "scroll", "crystal-ball"];
        for (int i = 0; i < things.Length; i++)
        {
            // Boards also serves as the number of things on a board. things[4] is on the second
            // board, in the middle, with its foot at 344 + 2 * 84 - 6 = 506; a tenth thing would
            // fall below the recess.
            float floor = top + (i / Boards + 1) * Step - 6;
            l.Stand(x + (i % Boards - 1) * half * 0.6f, floor, 54, 0, things[i]);
            l.Canvas.Box(new SKRect(recess.Left, floor, recess.Right, floor + 6), 2, Ink.Down(floor, floor + 6, Ink.Rgb("ffe08a"), Ink.Rgb("a86018")));
        }
    }

    /// <summary>The sphinx itself moves, so it is no part of this picture.</summary>
    static void DrawNiche(Landscape l, float x)
    {
        float half = 82 * l.Share;
        SKRect recess = new(x - half, 344, x + half, Floor);
        DrawRecess(l.Canvas, recess);
        l.Light(x, 450, 220 * l.Share, Ink.Rgb("ffc83c"), 0.9f);
        SKRect plinth = new(x - half - 8, 552, x + half + 8, Floor + 24);
        l.Canvas.Box(plinth, 5, Ink.Down(plinth.Top, plinth.Bottom, Ink.Rgb("ffe6a0"), Ink.Rgb("c08030"), Ink.Rgb("6a3414")));
    }

    static void DrawRecess(SKCanvas c, SKRect box)
    {
        c.Box(box.Grown(8), 8, Ink.Down(box.Top, box.Bottom, Ink.Rgb("ffe08a"), Ink.Rgb("b86c1c")));
        c.Box(box, 4, Ink.Down(box.Top, box.Bottom, Ink.Rgb("0c0828"), Ink.Rgb("3a1c3c")));
    }
}
