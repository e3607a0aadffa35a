/*
 * Paints the whole scene from back to front on one canvas, so the order of calls in Paint decides
 * what covers what. The sky, stars, sun or moon, two rows of city and mist come first, then the
 * tank and chimney, the wall, the money bag and a vignette over everything. Roof is the shared
 * height where the sky's gradient ends and the wall begins. DrawTank and DrawChimney draw around
 * their own origin with negative y upwards, and Paint hands them to Stand, which places them.
 */
namespace Pelmora.Content.S1049;

using Pelmora.Engine;
using SkiaSharp;

/// <summary>The way in: a roof high above the city, at sunset and by night.</summary>
static class Rooftop1049
{
    const float Roof = 572;

    public static void Paint(Landscape l)
    {
        // Only Night picks the dark set; any other hour gets the sunset colours. Each later choice
        // tests the same flag, so a new time of day needs a value at each of them.
        bool isNight = l.OtherHour == TimeOfDay.Night;
        string[] sky = isNight ? ["060828", "14205c", "34409c", "7c6cc8"] : ["2c1468", "843ca8", "f0708c", "ffc47c"];
        l.Haze = Ink.Rgb(isNight ? "4c4ca4" : "d8749c");
        l.Canvas.Box(new SKRect(0, 0, l.Width, Landscape.Height), 0, Ink.Down(0, Roof, [.. sky.Select(color => Ink.Rgb(color))]));
        l.Specks(isNight ? 160 : 50, SKColors.White, 0.6f, 2.2f, 0, isNight ? 420 : 220);
        l.Light(l.Left, 190, 280, Ink.Rgb(isNight ? "c8d8ff" : "ffe0a0"), 0.7f);
        l.Canvas.Disc(l.Left, 190, 42, Ink.Round(l.Left - 10, 180, 56, SKColors.White, Ink.Rgb(isNight ? "c8d8ff" : "ffe8b0")));
        Places.City(l, 470, 0.75f, 18);
        Places.City(l, 540, 0.3f, 11);
        l.Mist(420, 600, 0.35f);
        // Tank and chimney are set 8 below the roof line, and the wall painted after them hides
        // their feet. The bag comes after the wall, so it stands in front of the ledge.
        l.Stand(l.Right, Roof + 8, 190, 0, DrawTank);
        l.Stand(l.Left - 34, Roof + 8, 130, 0, DrawChimney);
        DrawWall(l);
        l.Stand(l.Left + 52, Roof + 6, 92, 0, "money-bag");
        l.Vignette(Ink.Rgb("10062c"), 0.5f);
    }

    /// <summary>The roof's edge: a ledge over bricks.</summary>
    static void DrawWall(Landscape l)
    {
        const float Ledge = 20, Wide = 46, High = 19;
        Shades brick = Shades.Of(Ink.Rgb("9c4c58")), stone = Shades.Of(Ink.Rgb("b4a0c0"));
        // The dark fill shows through the 3 unit gaps between the bricks as mortar, so it must
        // come first.
        l.Canvas.Box(new SKRect(0, Roof, l.Width, Landscape.Height), 0, Ink.Fill(brick.Edge));
        // Odd rows start half a brick to the left: for row 1, -1 % 2 * 46 / 2 gives -23, while
        // even rows start at 0. About one brick in four gets the lighter colour.
        for (int row = 0; row < 6; row++)
            for (float x = -row % 2 * Wide / 2; x < l.Width; x += Wide)
            {
                SKRect one = SKRect.Create(x + 1.5f, Roof + Ledge + row * High + 1.5f, Wide - 3, High - 3);
                l.Canvas.Box(one, 3, Ink.Down(one.Top, one.Bottom, l.Random.Next(4) == 0 ? brick.Light : brick.Main, brick.Dark));
            }
        l.Canvas.Box(new SKRect(0, Roof, l.Width, Roof + Ledge), 0, Ink.Down(Roof, Roof + Ledge, stone.Light, stone.Main, stone.Dark));
        l.Canvas.Box(new SKRect(0, Roof + Ledge, l.Width, Roof + Ledge + 8), 0, Ink.Down(Roof + Ledge, Roof + Ledge + 8, Ink.Rgb("10062c", 0.6f), Ink.Rgb("10062c", 0)));
    }

    /// <summary>A wooden water tank on legs.</summary>
    static void DrawTank(SKCanvas c)
    {
        Shades wood = Shades.Of(Ink.Rgb("b86c3c")), steel = Shades.Of(Ink.Rgb("5c5c84"));
        using SKPath legs = Shapes.Svg("M-34 -62 L-42 4 M34 -62 L42 4 M-36 -48 L39 -14 M36 -48 L-39 -14"), cone = Shapes.Svg("M-50 -150 L0 -192 L50 -150 Z");
        // The same path is stroked twice, 8 wide and then 4 wide, which leaves a dark rim of 2 on
        // either side.
        c.Draw(legs, Ink.Line(steel.Edge, 8));
        c.Draw(legs, Ink.Line(steel.Light, 4));
        SKRect tank = new(-44, -152, 44, -60);
        c.Box(tank.Grown(2), 4, Ink.Fill(wood.Edge));
        c.Box(tank, 3, Ink.Shade(Ink.Across(-44, 0, 44, 0, wood.Main, wood.Light, wood.Main, wood.Dark)));
        // Seams run from -33 to 33 in steps of 11, cutting the 88 wide tank into eight planks.
        for (float x = -33; x < 44; x += 11)
            c.Box(new SKRect(x - 0.7f, tank.Top, x + 0.7f, tank.Bottom), 0, Ink.Fill(wood.Edge.Fade(0.6f)));
        foreach (float y in (ReadOnlySpan<float>)[-138, -108, -78])
            c.Box(new SKRect(-46, y, 46, y + 5), 1, Ink.Down(y, y + 5, steel.Light, steel.Dark));
        // The roof comes last because its base at -150 has to cover the tank's top edge at -152.
        c.Draw(cone, Ink.Around(steel.Edge, 4));
        c.Draw(cone, Ink.Shade(Ink.Across(-50, 0, 50, 0, steel.Light, steel.Main, steel.Dark)));
    }

    static void DrawChimney(SKCanvas c)
    {
        Shades brick = Shades.Of(Ink.Rgb("b45c58"));
        SKRect stack = new(-26, -96, 26, 4);
        c.Box(stack.Grown(2), 2, Ink.Fill(brick.Edge));
        c.Box(stack, 1, Ink.Shade(Ink.Across(-26, 0, 26, 0, brick.Light, brick.Main, brick.Dark)));
        for (float y = -84; y < 0; y += 12)
            c.Box(new SKRect(-26, y, 26, y + 1.4f), 0, Ink.Fill(brick.Edge.Fade(0.5f)));
        // The cap reaches down to -94, over the stack's top at -96, so no gap shows between them.
        c.Box(new SKRect(-33, -108, 33, -94), 3, Ink.Down(-108, -94, brick.Light, brick.Dark));
    }
}
