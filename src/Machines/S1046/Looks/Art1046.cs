/*
 * Draws the machine's own pictures with Skia, each as a Sprite made from a named Picture of fixed
 * size and a drawing routine. Shapes are laid down from back to front, so the order of the calls
 * decides what stays visible. Two helpers are shared: Along walks a line of points for the map's
 * land, woods and dots, and Meander sets the key pattern around the map and the zone.
 */
namespace Pelmora.Content.S1046;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>What only Trials of Hercules has: the map of Greece, the zone's frame, shields and the club.</summary>
static class Art1046
{
    public const float MapWidth = 1040, MapHeight = 580;

    /// <summary>A land of parchment in the sea, with the road dotted in.</summary>
    public static Sprite Map(Vector2[] route) => Art.Draw(new Picture("labours-map", MapWidth, MapHeight, c =>
    {
        SKRect sheet = SKRect.Create(MapWidth, MapHeight);
        Shades gold = Shades.Of(Tone.Gold);
        c.Box(sheet, 22, Ink.Down(0, MapHeight, gold.Shine, gold.Main, gold.Dark));
        c.Box(sheet.Grown(-5), 18, Ink.Fill(Ink.Rgb("5a180c")));
        Meander(c, sheet.Grown(-10), 18, gold.Light);
        c.Box(sheet.Grown(-34), 8, Ink.Round(MapWidth / 2, MapHeight / 2, 600, Ink.Rgb("48b8d8"), Ink.Rgb("14609c")));
        // Route places are measured from the centre with y upwards, the canvas from the top left
        // with y downwards: (100, 50) becomes (620, 240).
        SKPoint[] points = [.. route.Select(place => new SKPoint(MapWidth / 2 + place.X, MapHeight / 2 - place.Y))];
        // Before the land, which covers the waves under it.
        DrawSea(c, sheet.Grown(-46));
        // Each colour runs the whole road before the next begins; otherwise the surf of a later
        // stretch would cover land already drawn. The added 0, 8, 16, 4, 12 repeats over i and is
        // the same for all three, so the coast is ragged but its bands keep their widths.
        foreach ((string color, float radius) in (ReadOnlySpan<(string, float)>)[("8adcf0", 72), ("a87438", 63), ("f0d498", 58)])
            Along(points, 5, (point, i) => c.Disc(point.X, point.Y - 8, radius + i * 7 % 5 * 4, Ink.Fill(Ink.Rgb(color))));
        Along(points, 3, (point, i) => c.Disc(point.X, point.Y - 34 + i * 5 % 3 * 5, 26, Ink.Fill(Ink.Rgb("8cb84c", 0.75f)).Soft(9)));
        string[] things = ["evergreen-tree", "mountain", "amphora", "deciduous-tree", "classical-building", "olive"];
        // A landmark stands halfway along a stretch that runs more than 80 sideways; steeper ones
        // get none.
        for (int i = 1; i < points.Length; i++)
            if (MathF.Abs(points[i].X - points[i - 1].X) > 80)
                DrawLandmark(c, things[i % things.Length], (points[i].X + points[i - 1].X) / 2, (points[i].Y + points[i - 1].Y) / 2 - 16);
        Along(points, 9, (point, _) => c.Disc(point.X, point.Y, 4, Ink.Fill(Ink.Rgb("8a5a2c"))));
    }));

    /// <summary>Waves, and a ship where the land leaves room.</summary>
    static void DrawSea(SKCanvas c, SKRect sea)
    {
        const float Step = 46;
        // Rows lie 23 apart, and every other one starts 23 further right, so the waves interlock.
        for (int row = 0; row * Step / 2 < sea.Height - 12; row++)
            for (float x = sea.Left + row % 2 * Step / 2; x < sea.Right - Step / 2; x += Step)
                using (SKPath wave = Shapes.Traced($"M{x} {sea.Top + 14 + row * Step / 2} q6 -8 12 0 q6 -8 12 0"))
                    c.Draw(wave, Ink.Line(Ink.Rgb("b8f0ff", 0.35f), 2));
        Things.Picture(c, "sailboat", SKRect.Create(sea.Right - 126, sea.Top + 26, 96, 96));
    }

    static void DrawLandmark(SKCanvas c, string thing, float x, float foot)
    {
        const float Size = 58;
        c.Oval(x + 5, foot - 3, Size * 0.42f, 7, Ink.Fill(Ink.Rgb("5a4a1c", 0.45f)).Soft(3));
        Things.Picture(c, thing, SKRect.Create(x - Size / 2, foot - Size, Size, Size));
    }

    /// <summary>A golden key pattern around a cell.</summary>
    public static Sprite ZoneFrame(Vector2 cell) => Art.Draw(new Picture("hunting-zone", cell.X + 26, cell.Y + 26, c =>
    {
        SKRect box = SKRect.Create(cell.X + 26, cell.Y + 26);
        // The same outline twice: 14 of red over 18 of gold leaves 2 of gold on either side.
        c.Box(box.Grown(-9), 4, Ink.Line(Ink.Rgb("ffd86a"), 18));
        c.Box(box.Grown(-9), 4, Ink.Line(Ink.Rgb("9a1c0c"), 14));
        Meander(c, box.Grown(-4), 10, Ink.Rgb("ffe9a0"));
    }));

    /// <summary>A round bronze shield, with or without a device.</summary>
    public static Sprite Shield(string device, Tone tone, float size) => Art.Draw(new Picture($"hoplon-{device}-{tone}-{size}", size, size, c =>
    {
        Shades rim = Shades.Of(Tone.Gold), face = Shades.Of(tone);
        float middle = size / 2;
        // Each disc covers the one before except for its edge: for a size of 100 the radii are 50,
        // 47.5 and 40.
        c.Disc(middle, middle, middle, Ink.Fill(rim.Edge));
        c.Disc(middle, middle, middle * 0.95f, Ink.Down(0, size, rim.Shine, rim.Main, rim.Dark));
        c.Disc(middle, middle, middle * 0.8f, Ink.Round(middle, middle * 0.8f, middle, face.Light, face.Main, face.Edge));
        if (device != "")
            Things.Picture(c, device, SKRect.Create(size, size).Grown(-size * 0.13f));
    }));

    public static Sprite JackpotShield(string name, Tone tone) => Art.Draw(new Picture($"jackpot-shield-{name}", 124, 108, c => DrawShield(c, name, tone)));

    /// <summary>The shield reaches over both sides of a square of 100.</summary>
    public static void DrawGrandOnSquare(SKCanvas c)
    {
        // Centres 124 by 108 on the square: half of the extra 24 and 8 goes over each side.
        c.Translate(-12, -4);
        DrawShield(c, "GRAND", Tone.Red);
    }

    static void DrawShield(SKCanvas c, string name, Tone tone)
    {
        Shades face = Shades.Of(tone), gold = Shades.Of(Tone.Gold);
        Things.Picture(c, "laurel", SKRect.Create(8, 0, 108, 108));
        c.Disc(62, 54, 42, Ink.Down(12, 96, gold.Shine, gold.Dark));
        c.Disc(62, 54, 37, Ink.Round(62, 40, 50, face.Light, face.Main, face.Edge));
        c.Box(new SKRect(1, 35, 123, 75), 8, Ink.Down(35, 75, gold.Shine, gold.Dark));
        c.Box(new SKRect(4, 38, 120, 72), 6, Ink.Down(38, 72, face.Main, face.Edge));
        using SKPath letters = Lettering.Fit(name, new SKRect(10, 43, 114, 67));
        // The outline goes first, so that the filled letters lie over it.
        c.Draw(letters, Ink.Around(Ink.Night, 4));
        c.Draw(letters, Ink.Down(43, 67, SKColors.White, gold.Shine));
    }

    public static Sprite Club() => Art.Draw(new Picture("club", 70, 150, c =>
    {
        Shades wood = Shades.Of(Ink.Rgb("a86a34"));
        using SKPath club = Shapes.Svg("M28,144 L12,44 Q6,6 35,5 Q64,6 58,44 L42,144 Z");
        c.Draw(club, Ink.Around(wood.Edge, 5));
        c.Draw(club, Ink.Shade(Ink.Across(10, 0, 60, 0, wood.Light, wood.Main, wood.Dark)));
        // Studs change sides and move in from 13 to 8 off the middle as the wood narrows: (22,
        // 22), (47, 34) and on to (43, 82).
        for (int i = 0; i < 6; i++)
            c.Disc(35 + (i % 2 * 2 - 1) * (13 - i), 22 + i * 12, 5, Ink.Fill(Shades.Of(Tone.Gold).Light));
    }));

    static void Along(SKPoint[] points, int perStretch, Action<SKPoint, int> draw)
    {
        // The last point is included: 3 points with 5 per stretch give 11 calls, and i = 7 lands
        // two fifths of the way from the second to the third.
        for (int i = 0; i <= (points.Length - 1) * perStretch; i++)
        {
            // The last point has no next one, so the index is held there and the way becomes zero.
            SKPoint from = points[i / perStretch], way = points[Math.Min(i / perStretch + 1, points.Length - 1)] - from;
            float share = i % perStretch / (float)perStretch;
            draw(new SKPoint(from.X + way.X * share, from.Y + way.Y * share), i);
        }
    }

    static void Meander(SKCanvas c, SKRect box, float size, SKColor color)
    {
        // Keys stand about 1.3 sizes apart and are spread evenly to reach both ends. The box must
        // have room for at least one column and one row: the code divides by both, and row
        // advances by rows.
        int columns = (int)(box.Width / size / 1.3f), rows = (int)(box.Height / size / 1.3f);
        for (int column = 0; column <= columns; column++)
        {
            // The first and last columns take every row, those between only the top and bottom, so
            // the keys form a ring.
            for (int row = 0; row <= rows; row += column % columns == 0 ? 1 : rows)
            {
                float x = box.Left + (box.Width - size) * column / columns, y = box.Top + (box.Height - size) * row / rows;
                using SKPath key = Shapes.Traced($"M{x},{y + size} v{-size} h{size} v{size * 0.7f} h{-size * 0.55f} v{-size * 0.35f}");
                c.Draw(key, Ink.Line(color, size / 7));
            }
        }
    }
}
