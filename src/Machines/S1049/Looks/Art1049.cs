/*
 * Draws the vaults, letters, towers, floors and houses of this machine as sprites. The vault
 * pictures and letters go through Square, which scales a drawing made on a 100 by 100 area to the
 * size asked for. Body, door and handle each have their own drawing method, so that they can be
 * separate sprites or be layered into one shut vault. The wider scenes lay out their parts by
 * plain arithmetic, and even their scattered stars and lit windows come out the same on each
 * drawing.
 */
namespace Pelmora.Content.S1049;

using Pelmora.Engine;
using SkiaSharp;

/// <summary>What only Three Vaults has: round vaults with their doors, towers, and the city at night.</summary>
static class Art1049
{
    /// <summary>Vaults are drawn on a square of this size.</summary>
    const float Side = 100, Middle = Side / 2;

    /// <summary>A steel box around a round, lit opening.</summary>
    public static Sprite Body(Tone tone, float size) => Square($"vaultbody-{tone}", size, c => DrawBody(c, tone));

    public static Sprite Door(Tone tone, float size) => Square($"vaultdoor-{tone}", size, c => DrawDoor(c, tone));

    public static Sprite Handle(float size) => Square("vaulthandle", size, DrawHandle);

    public static Sprite Shut(Tone tone, float size) => Square($"vaultshut-{tone}", size, DrawingOfShut(tone));

    /// <summary>
    /// The order is the layering: the door covers the opening in the body, and the handle lies on
    /// the door.
    /// </summary>
    public static Action<SKCanvas> DrawingOfShut(Tone tone) => c =>
    {
        DrawBody(c, tone);
        DrawDoor(c, tone);
        DrawHandle(c);
    };

    /// <summary>With its door swung aside.</summary>
    public static Sprite Open(Tone tone, float size) => Square($"vaultopen-{tone}", size, c =>
    {
        DrawBody(c, tone);
        // Set after the body is drawn, so that only the door is squeezed. Its disc spans 10 to 90
        // across; at a fifth of the width and moved by -2, it lands at 0 to 16, along the left
        // edge of the box, with its height unchanged.
        c.Translate(-2, 0);
        c.Scale(0.2f, 1);
        DrawDoor(c, tone);
    });

    public static Sprite Letter(char letter, Tone tone, float size) => Square($"vaultletter-{letter}-{tone}", size, c =>
    {
        Shades paint = Shades.Of(tone);
        SKRect tile = new(6, 4, 94, 96);
        // A deep tile gets a rim of its own dark edge instead of gold, and below its letter is the
        // tone's light shade instead of white.
        c.Box(tile, 20, Ink.Fill(tone == Tone.Deep ? paint.Edge : Shades.Of(Tone.Gold).Light));
        c.Box(tile.Grown(-6), 15, Ink.Down(0, Side, paint.Light, paint.Main, paint.Dark));
        using SKPath shape = Lettering.Fit($"{letter}", tile.Grown(-20));
        // The outline goes first, so that the fill covers the part of it that reaches into the
        // letter.
        c.Draw(shape, Ink.Around(paint.Edge, 9));
        c.Draw(shape, Ink.Fill(tone == Tone.Deep ? paint.Light : SKColors.White));
    });

    /// <summary>Six floors of lit windows that narrow towards a golden roof.</summary>
    public static Sprite Tower(Tone tone, float height) => Art.Draw(new Picture($"vaulttower-{tone}-{height}", height * 0.6f, height, c =>
    {
        Shades wall = Shades.Of(tone), gold = Shades.Of(Tone.Gold);
        // From here on the drawing is 120 wide and 200 high, whatever the height asked for, with
        // its middle at 60.
        c.Scale(height / 200);
        using SKPath roof = Shapes.Svg("M36,34 L60,4 L84,34 Z");
        c.Draw(roof, Ink.Around(gold.Edge, 4));
        c.Draw(roof, Ink.Down(4, 34, gold.Shine, gold.Main));
        for (int floor = 0; floor < 6; floor++)
        {
            // Whole division takes one window away every second floor: 5, 5, 4, 4, 3, 3.
            int windows = 5 - floor / 2;
            // Each window takes 20 units, with 4 more at either side. The lowest floor begins at 6
            // and is 108 wide; the highest begins at 26, is 68 wide and has its top at 35, just
            // under the roof.
            SKRect storey = SKRect.Create(60 - windows * 10 - 4, 170 - floor * 27, windows * 20 + 8, 27);
            c.Box(storey.Grown(2), 3, Ink.Fill(wall.Edge));
            c.Box(storey, 2, Ink.Down(storey.Top, storey.Bottom, wall.Light, wall.Main, wall.Dark));
            for (int i = 0; i < windows; i++)
                c.Box(SKRect.Create(storey.Left + 8 + i * 20, storey.Top + 7, 12, 15), 3, Ink.Down(storey.Top, storey.Bottom, gold.Shine, gold.Main));
        }
    }));

    /// <summary>One floor of the tower, seen from within.</summary>
    public static Sprite Floor(Tone tone, float width, float height) => Art.Draw(new Picture($"vaultfloor-{tone}-{width}", width, height, c =>
    {
        Shades wall = Shades.Of(tone), brass = Shades.Of(Tone.Gold);
        c.Box(new SKRect(6, 0, width - 6, height), 4, Ink.Down(0, height, Ink.Night, wall.Edge, wall.Dark));
        // Two pillars 14 wide, each 4 in from its side.
        foreach (float x in (ReadOnlySpan<float>)[4, width - 18])
            c.Box(SKRect.Create(x, 0, 14, height), 3, Ink.Shade(Ink.Across(x, 0, x + 14, 0, wall.Dark, wall.Light, wall.Dark)));
        // Comes last, so that the brass ledge covers the feet of the pillars.
        c.Box(new SKRect(0, height - 9, width, height), 4, Ink.Down(height - 9, height, brass.Shine, brass.Main, brass.Dark));
    }));

    /// <summary>A house with a flat roof and some lit windows.</summary>
    public static Sprite House(float width, float height) => Art.Draw(new Picture($"vaulthouse-{width}x{height}", width, height, c =>
    {
        const int Windows = 4;
        const float Storey = 62;
        Shades wall = Shades.Of(Tone.Purple), brass = Shades.Of(Tone.Gold);
        c.Box(new SKRect(8, 8, width - 8, height), 2, Ink.Down(0, height, wall.Dark, wall.Edge));
        // Leaves 16 free at either side and shares the rest among the windows of a row.
        float pitch = (width - 32) / Windows;
        // Only whole storeys get windows: a height of 400 gives 6 rows, so 24 windows, of which
        // the last row ends at 380.
        for (int i = 0; i < Windows * (int)(height / Storey); i++)
        {
            SKRect window = SKRect.Create(16 + i % Windows * pitch + pitch / 2 - 13, 34 + i / Windows * Storey, 26, 36);
            // Lights three windows in every seven, beginning with 0, 3 and 6. As a row has four,
            // the pattern shifts from row to row.
            c.Box(window, 4, i * 5 % 7 < 3 ? Ink.Down(window.Top, window.Bottom, brass.Shine, brass.Main) : Ink.Fill(Ink.Night));
        }

        c.Box(new SKRect(0, 0, width, 18), 4, Ink.Down(0, 18, brass.Shine, brass.Main, brass.Dark));
    }));

    /// <summary>Its two ends fit together.</summary>
    public static Sprite Skyline(float width, float height) => Art.Draw(new Picture("vaultskyline", width, height, c =>
    {
        const int Houses = 16;
        c.Box(SKRect.Create(width, height), 0, Ink.Down(0, height, Ink.Rgb("140c48"), Ink.Rgb("4a2490"), Ink.Rgb("d8589a"), Ink.Rgb("ffb070")));
        // The products wrap at the width and at half the height, which scatters the stars over the
        // upper half of the sky. Their radius goes through 0.8, 1.3 and 1.8.
        for (int i = 0; i < 70; i++)
            c.Disc(i * 197 % width, i * 83 % (height / 2), 0.8f + i % 3 * 0.5f, Ink.Fill(SKColors.White.Fade(0.7f)));
        c.Disc(width * 0.8f, 110, 60, Ink.Fill(Ink.Rgb("fff4c8", 0.5f)).Soft(22));
        c.Disc(width * 0.8f, 110, 40, Ink.Fill(Ink.Rgb("fff4c8")));
        for (int i = 0; i < Houses; i++)
        {
            // Each house fills its share of the width but for a gap of 3, so none is cut where the
            // picture repeats: at 1024, they are 64 apart and 61 wide. The tops vary in eleven
            // levels from 0.36 to 0.64 of the height.
            SKRect house = new(i * width / Houses, height * (0.36f + i * 37 % 11 * 0.028f), (i + 1) * width / Houses - 3, height);
            c.Box(house, 0, Ink.Down(house.Top, height, Ink.Rgb(i % 2 == 0 ? "2c1c66" : "22154f"), Ink.Rgb("3a2070")));
            // Three columns of twelve rows. Four in every nine are lit, and the house number
            // shifts the pattern so that neighbours differ.
            for (int window = 0; window < 36; window++)
                if ((window * 7 + i * 5) % 9 < 4)
                    c.Box(SKRect.Create(house.Left + 9 + window % 3 * 16, house.Top + 12 + window / 3 * 22, 8, 11), 1, Ink.Fill(Ink.Rgb("ffd98a", 0.4f)));
        }
    })
    { Repeats = true, IsOpaque = true, Density = 1 });

    /// <summary>
    /// The size is added to the name, so one drawing at two sizes has two names.
    /// </summary>
    static Sprite Square(string name, float size, Action<SKCanvas> draw) => Art.Draw(new Picture($"{name}-{size}", size, size, c =>
    {
        c.Scale(size / Side);
        draw(c);
    }));

    static void DrawBody(SKCanvas c, Tone tone)
    {
        Shades paint = Shades.Of(tone), gold = Shades.Of(Tone.Gold);
        SKRect box = new(2, 2, Side - 2, Side - 2);
        c.Box(box, 16, Ink.Fill(paint.Edge));
        c.Box(box.Grown(-2), 14, Ink.Down(0, Side, gold.Shine, gold.Main, gold.Dark));
        c.Box(box.Grown(-5), 11, Ink.Down(0, Side, paint.Main, paint.Dark, paint.Edge));
        // The remainder picks the column and the division the row, which puts the rivets at 15 and
        // 85 both ways.
        for (int corner = 0; corner < 4; corner++)
            c.Disc(15 + corner % 2 * 70, 15 + corner / 2 * 70, 3, Ink.Fill(gold.Light));
        // The rim of the opening, a little smaller than the door's disc of 40, so that a shut door
        // hides it.
        c.Disc(Middle, Middle, 39, Ink.Fill(paint.Edge));
        c.Disc(Middle, Middle, 36, Ink.Round(Middle, 64, 50, Ink.Rgb("c88a2a"), Ink.Rgb("4a2408"), Ink.Night));
    }

    static void DrawDoor(SKCanvas c, Tone tone)
    {
        const int Bolts = 12;
        Shades paint = Shades.Of(tone), steel = Shades.Of(Tone.Grey);
        // Each disc leaves a ring of the one beneath it. Steel shows from 31 to 38, and the bolts
        // sit in the middle of that at 34.5, 30 degrees apart.
        c.Disc(Middle, Middle, 40, Ink.Fill(paint.Edge));
        c.Disc(Middle, Middle, 38, Ink.Down(12, 88, SKColors.White, steel.Light, steel.Main));
        c.Disc(Middle, Middle, 31, Ink.Fill(paint.Edge));
        c.Disc(Middle, Middle, 30, Ink.Round(42, 38, 46, paint.Shine, paint.Light, paint.Main, paint.Dark));
        for (int i = 0; i < Bolts; i++)
            c.Disc(Middle + 34.5f * MathF.Cos(i * MathF.Tau / Bolts), Middle + 34.5f * MathF.Sin(i * MathF.Tau / Bolts), 1.7f, Ink.Fill(steel.Edge));
    }

    static void DrawHandle(SKCanvas c)
    {
        Shades gold = Shades.Of(Tone.Gold);
        using SKPath spokes = Shapes.Svg("M50,28 V72 M31,39 L69,61 M31,61 L69,39");
        // The dark pass is wider by 3, which leaves an edge of 1.5 on both sides of the light one.
        // Spokes and ring share each pass, so no dark edge cuts across a light line where they
        // meet.
        foreach ((SKColor color, float width) in (ReadOnlySpan<(SKColor, float)>)[(gold.Edge, 6.5f), (gold.Light, 3.5f)])
        {
            c.Draw(spokes, Ink.Line(color, width));
            c.Disc(Middle, Middle, 15, Ink.Line(color, width));
        }
        // Covers the point where the spokes cross.
        c.Disc(Middle, Middle, 7, Ink.Fill(gold.Edge));
        c.Disc(Middle, Middle, 5.5f, Ink.Round(48, 48, 8, SKColors.White, gold.Main));
    }
}
