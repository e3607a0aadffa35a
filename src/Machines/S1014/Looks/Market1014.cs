/*
 * Paints the market scene from back to front: sky, hills, a far and a near row of houses, paving,
 * then the stall. Each step covers part of what came before, so the order of calls in Paint
 * matters. DrawHouses and LightWindows use the same spacing, size and floor count for the near
 * row, and a change to one must be made in the other, or the night windows leave their houses.
 */
namespace Pelmora.Content.S1014;

using SkiaSharp;

/// <summary>The market square that Bruno cooks on: bright old houses, and a stall with all that he needs.</summary>
static class Market1014
{
    /// <summary>
    /// Square is the height at which the paving begins. The near houses, their windows and the
    /// stall are all placed from it.
    /// </summary>
    const float Square = 574, HouseSize = 290;
    const int Houses = 9;

    static readonly (string Wall, string Roof)[] paints = [("ffd064", "d8402c"), ("7ad8d0", "2c6ac0"), ("ff9c74", "8a3cb0"), ("b4dc6c", "d8622c"), ("f8a8cc", "c02c5c")];

    public static void Paint(Landscape l)
    {
        l.Haze = Ink.Rgb("bce8ff");
        l.Sky(Ink.Rgb("1484ec"), Ink.Rgb("5cc4ff"), Ink.Rgb("c8f4ff"), Ink.Rgb("fff2c0"));
        l.Light(l.Width * 0.8f, 150, 290, Ink.Rgb("fff6c0"), 0.8f);
        l.Clouds(SKColors.White, 70, 330, 2.2f, 1, 3);
        l.Ridge(430, 90, Ink.Rgb("3cac5c"), 0.4f, 0, 260, Ink.Rgb("e8ff9c"));
        // The far row is smaller and is painted first, so that the near houses stand in front of
        // it.
        DrawHouses(l, 506, 160, 0.3f, 13);
        // The feet reach 4 below the edge of the square, and the paving then covers that strip.
        DrawHouses(l, Square + 4, HouseSize, 0, Houses);
        DrawPaving(l);
        DrawStall(l, l.Right, Square + 34);
        if (l.OtherHour == TimeOfDay.Night)
            LightWindows(l);
        l.Vignette(Ink.Rgb("0c2c5c"), 0.35f);
    }

    static void DrawHouses(Landscape l, float foot, float size, float depth, int count)
    {
        // Stepping by two through five paints gives 0, 2, 4, 1, 3 and then 0 again, so neighbours
        // differ and each paint gets its turn. An even number of paints would leave half of them
        // out.
        for (int i = 0; i < count; i++)
        {
            (string wall, string roof) = paints[i * 2 % paints.Length];
            l.Stand(l.Width * (i + 0.5f) / count, foot, size, depth, new Cottage(Ink.Rgb(wall), Ink.Rgb(roof)) { Floors = 2 + i % 2 }.Draw);
        }
    }

    static void LightWindows(Landscape l)
    {
        // They shine, so the hour's dark is closed first.
        l.Canvas.Restore();
        // A hundredth of a house's size, so the offsets below are in hundredths: with a Share of 1
        // it is 2.9.
        float unit = HouseSize * l.Share / 100;
        for (int i = 0; i < Houses; i++)
            for (int floor = 0; floor < 2 + i % 2; floor++)
                foreach (int side in (ReadOnlySpan<int>)[-18, 18])
                {
                    // The centre of the house as in DrawHouses, then 18 units to either side.
                    // Floors are 27 units apart, so at 2.9 the lowest windows lie 37.7 above the
                    // foot and the next 116.
                    float x = l.Width * (i + 0.5f) / Houses + side * unit, y = Square + 4 - (floor * 27 + 13) * unit;
                    if (MathF.Abs(x - l.Right) < 96 * l.Share)
                        continue; // behind the stall
                    l.Canvas.Box(new SKRect(x - 5 * unit, y - 6.5f * unit, x + 5 * unit, y + 6.5f * unit), 2, Ink.Fill(Ink.Rgb("ffa830", 0.8f)).With(SKBlendMode.Screen));
                    l.Light(x, y, 34 * unit, Ink.Rgb("ffb440"), 0.6f);
                }
        l.Light(l.Right, Square - 130, 130 * l.Share, Ink.Rgb("ffc060"), 0.7f);
    }

    static void DrawPaving(Landscape l)
    {
        SKCanvas c = l.Canvas;
        c.Box(new SKRect(0, Square, l.Width, Landscape.Height), 0, Ink.Down(Square, Landscape.Height, Ink.Rgb("f8d498"), Ink.Rgb("c0824c")));
        for (int row = 0; row < 8; row++)
        {
            float y = Square + 4 + row * (9 + row), wide = 28 + row * 5;
            // The remainder keeps the sign of -row, so odd rows start half a stone to the left and
            // the joints are staggered: row 1, with stones 33 wide, starts at -16.5.
            for (float x = -row % 2 * wide / 2; x < l.Width; x += wide)
                c.Box(new SKRect(x + 1.5f, y, x + wide - 1.5f, y + 7 + row), 4, Ink.Fill(Ink.Rgb(l.Random.Next(3) == 0 ? "fff0c8" : "a8643c", 0.3f)));
        }
    }

    /// <summary>Crates of fresh things below a striped roof.</summary>
    static void DrawStall(Landscape l, float x, float foot) => l.Stand(x, foot, 100, 0, c =>
    {
        const int Stripes = 6;
        // Heights count upwards from the foot as negative numbers. Six stripes share the width of
        // 168, which makes each 28 wide.
        const float Half = 84, Top = -236, Stripe = Half * 2 / Stripes;
        Shades wood = Shades.Of(Ink.Rgb("b8703c")), red = Shades.Of(Ink.Rgb("f04a2c"));
        foreach (float post in (ReadOnlySpan<float>)[-Half + 12, Half - 12])
            c.Box(new SKRect(post - 5, Top + 20, post + 5, 0), 2, Ink.Shade(Ink.Across(post - 5, 0, post + 5, 0, wood.Light, wood.Main, wood.Edge)));
        (string Thing, float Y)[] shelves = [("cheese-wedge", -138), ("tomato", -92), ("broccoli", -46)];
        foreach ((string thing, float y) in shelves)
        {
            // The pictures reach 4 below the top of their crate, which is painted after them and
            // so seems to hold them.
            for (int i = 0; i < 4; i++)
                Things.Picture(c, thing, SKRect.Create(-74 + i * 37, y - 34, 38, 38));
            SKRect crate = new(-Half + 4, y, Half - 4, y + 24);
            c.Box(crate.Grown(2), 4, Ink.Fill(wood.Edge));
            c.Box(crate, 3, Ink.Down(crate.Top, crate.Bottom, wood.Light, wood.Main, wood.Dark));
            c.Box(new SKRect(crate.Left, y + 11, crate.Right, y + 13), 0, Ink.Fill(wood.Edge.Fade(0.6f)));
        }
        for (int i = 0; i < Stripes; i++)
        {
            // The cloth is narrowed to 0.86 at the top: the first stripe runs from -72.24 to
            // -48.16 there, and from -84 to -56 at its hem.
            float left = -Half + i * Stripe;
            using SKPath cloth = Shapes.Traced($"M{left * 0.86f} {Top} H{(left + Stripe) * 0.86f} L{left + Stripe} {Top + 46} a{Stripe / 2} 12 0 0 1 {-Stripe} 0 Z");
            c.Draw(cloth, Ink.Around(red.Edge, 3));
            c.Draw(cloth, i % 2 == 0 ? Ink.Down(Top, Top + 56, red.Light, red.Main) : Ink.Down(Top, Top + 56, SKColors.White, Ink.Rgb("ffe8d0")));
        }
    });
}
