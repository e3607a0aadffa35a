/*
 * Paints the night street behind the machine from back to front, because later layers cover parts
 * of earlier ones: sky, moon, far roofs, houses, cobbles, lamps and a darkened rim. Paint is the
 * entry point and calls the Draw methods in that order; DrawHouse in turn calls DrawWindow and
 * DrawShop. They draw on the canvas of the Landscape passed to them and share its Random, so
 * adding, dropping or reordering a random draw changes what is drawn after it. Heights are fixed
 * numbers, mostly measured from Street, while x positions follow l.Width and house widths follow
 * l.Share.
 */
namespace Pelmora.Content.S1007;

using SkiaSharp;

/// <summary>A boulevard at night: tall houses with lit windows and shops, lamps, and the light of all that on wet cobbles.</summary>
static class Boulevard1007
{
    /// <summary>
    /// The y at which house fronts end and cobbles begin. Y grows downwards, so a smaller value is
    /// higher up.
    /// </summary>
    const float Street = 584;

    public static void Paint(Landscape l)
    {
        SKCanvas c = l.Canvas;
        l.Haze = Ink.Rgb("6a4ab0");
        c.Box(new SKRect(0, 0, l.Width, Landscape.Height), 0, Ink.Down(0, Street, Ink.Rgb("08104a"), Ink.Rgb("1c2c8c"), Ink.Rgb("6a3ca8"), Ink.Rgb("ff8a6a")));
        l.Specks(150, SKColors.White, 0.6f, 2.4f, 0, 330);
        float moon = l.Width * 0.845f;
        l.Light(moon, 150, 240, Ink.Rgb("fff0c0"), 0.55f);
        c.Disc(moon, 150, 42, Ink.Round(moon - 10, 138, 56, SKColors.White, Ink.Rgb("ffe9a8")));
        DrawFarRoofs(l);

        // The middle is the cabinet's, so the fine houses stand at the sides.
        float wide = 132 * l.Share;
        // The pairs run from the innermost and lowest to the outermost and tallest, so an outer
        // house covers the edge of the one before it where they meet. A from of 0.37 puts houses
        // at 37% and 63% of the width.
        foreach ((float from, string wall, string roof, float high, Tone shop) in (ReadOnlySpan<(float, string, string, float, Tone)>)
            [(0.37f, "3a58b8", "2a3a8c", 330, Tone.Blue), (0.27f, "8a4ab0", "5a2a88", 370, Tone.Purple), (0.17f, "1c8a8c", "0e5a72", 400, Tone.Teal), (0.065f, "c85a6a", "7a2a5c", 452, Tone.Red)])
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                DrawHouse(l, side < 0 ? l.Width * from : l.Width * (1 - from), wide, high, Shades.Of(Ink.Rgb(wall)), Shades.Of(Ink.Rgb(roof)), Shades.Of(shop));
        // Comes after the houses because the dark edge of a front reaches 3 below Street and has
        // to be covered.
        DrawStreet(l);
        // Lamps come after the street because their feet stand on it, down to Street + 24. At 0.13
        // a lamp falls between the houses at 0.065 and 0.17.
        foreach (float x in (ReadOnlySpan<float>)[0.13f, 0.87f])
            DrawLamp(l, l.Width * x);
        l.Vignette(Ink.Rgb("0a0630"), 0.4f);
    }

    static void DrawFarRoofs(Landscape l)
    {
        // Share must be above zero, or x would not advance. A house is 68 wide per unit of Share
        // and the step is 62, so neighbours overlap by 6 and leave no gap between their walls.
        for (float x = -20; x < l.Width + 40; x += 62 * l.Share)
        {
            // Next leaves out its upper bound, so eaves lie at 330 to 399 and the ridge 30 to 69
            // above them.
            float half = 34 * l.Share, eaves = 330 + l.Random.Next(70), ridge = eaves - 30 - l.Random.Next(40);
            using SKPath house = Shapes.Traced($"M{x - half} {Street} V{eaves} L{x} {ridge} L{x + half} {eaves} V{Street} Z");
            l.Canvas.Draw(house, Ink.Down(ridge, Street, Ink.Rgb("3c2c8c"), Ink.Rgb("7a4aa0")));
            // Two columns by three rows: i % 2 picks the column and the whole-number i / 2 the
            // row, so i = 5 is in the right column, 68 below the first row. About a third of the
            // windows are left out.
            for (int i = 0; i < 6; i++)
                if (l.Random.Next(3) > 0)
                    l.Canvas.Box(SKRect.Create(x - half * 0.55f + i % 2 * half * 0.7f, eaves + 10 + i / 2 * 34, 9 * l.Share, 14), 2, Ink.Fill(Ink.Rgb("ffc86a", 0.85f)));
        }
    }

    static void DrawHouse(Landscape l, float x, float wide, float high, Shades wall, Shades roof, Shades shop)
    {
        const int Floors = 3;
        SKCanvas c = l.Canvas;
        // The value high reaches from Street nearly to the top of the roof: for 330, eaves = 584 -
        // 330 + 70 = 324 and the roof ends 62 higher, at 262. The shop takes the lowest 92.
        float half = wide / 2, eaves = Street - high + 70, shopTop = Street - 92;
        SKRect front = new(x - half, eaves, x + half, Street);
        c.Box(front.Grown(3), 3, Ink.Fill(wall.Edge));
        c.Box(front, 2, Ink.Down(front.Top, front.Bottom, wall.Dark, wall.Main));
        using (SKPath gable = Shapes.Traced($"M{x - half - 9} {eaves + 4} L{x - half * 0.55f} {eaves - 62} H{x + half * 0.55f} L{x + half + 9} {eaves + 4} Z"))
        {
            // The outline goes first, so that the fill covers whatever part of it lies inside the
            // gable.
            c.Draw(gable, Ink.Around(roof.Edge, 6));
            c.Draw(gable, Ink.Down(eaves - 62, eaves, roof.Light, roof.Main));
        }
        DrawWindow(l, x, eaves - 30, 22 * l.Share, 34);
        // The 8 leaves a margin of 4 above and below the floors, and the + 4 further down is its
        // upper half. With eaves at 324 a floor gets (492 - 324 - 8) / 3, about 53, and its
        // windows 62% of that.
        float step = (shopTop - eaves - 8) / Floors;
        for (int floor = 0; floor < Floors; floor++)
            for (int i = -1; i <= 1; i++)
                DrawWindow(l, x + i * wide * 0.3f, eaves + step * (floor + 0.5f) + 4, 24 * l.Share, step * 0.62f);
        DrawShop(l, new SKRect(x - half + 8, shopTop, x + half - 8, Street), shop);
    }

    static void DrawWindow(Landscape l, float x, float y, float wide, float high)
    {
        SKRect pane = new(x - wide / 2, y - high / 2, x + wide / 2, y + high / 2);
        // Four in five windows are lit. Their glow is drawn before frame and pane, so that it
        // shows around them and not over them.
        bool isLit = l.Random.Next(5) > 0;
        if (isLit)
            l.Light(x, y, wide * 1.7f, Ink.Rgb("ffb048"), 0.5f);
        l.Canvas.Box(pane.Grown(3), 3, Ink.Fill(Ink.Rgb("2a1450")));
        l.Canvas.Box(pane, 2, isLit ? Ink.Down(pane.Top, pane.Bottom, Ink.Rgb("fff6b8"), Ink.Rgb("ffa63a")) : Ink.Down(pane.Top, pane.Bottom, Ink.Rgb("5a78d8"), Ink.Rgb("2a348c")));
        l.Canvas.Box(new SKRect(x - 1.2f, pane.Top, x + 1.2f, pane.Bottom), 0, Ink.Fill(Ink.Rgb("2a1450")));
        l.Canvas.Box(new SKRect(pane.Left, y - 1.2f, pane.Right, y + 1.2f), 0, Ink.Fill(Ink.Rgb("2a1450")));
    }

    /// <summary>A bright window below a striped awning.</summary>
    static void DrawShop(Landscape l, SKRect shop, Shades cloth)
    {
        const int Stripes = 6;
        SKCanvas c = l.Canvas;
        l.Light(shop.MidX, shop.Bottom - 26, shop.Width * 0.8f, Ink.Rgb("ffb85a"), 0.6f);
        c.Box(new SKRect(shop.Left, shop.Top + 20, shop.Right, shop.Bottom), 3, Ink.Fill(Ink.Rgb("2a1450")));
        c.Box(new SKRect(shop.Left + 5, shop.Top + 24, shop.Right - 5, shop.Bottom - 8), 3, Ink.Down(shop.Top + 24, shop.Bottom, Ink.Rgb("fff0a0"), Ink.Rgb("ff9a30")));
        // The awning sticks out 6 on both sides: the first stripe starts at shop.Left - 6 and the
        // sixth ends at shop.Right + 6. Its rounded hem hangs down to about shop.Top + 41, over
        // the top of the bright window, so it has to be drawn after that.
        float stripe = (shop.Width + 12) / Stripes;
        for (int i = 0; i < Stripes; i++)
        {
            float left = shop.Left - 6 + i * stripe;
            using SKPath piece = Shapes.Traced($"M{left} {shop.Top + 6} H{left + stripe} V{shop.Top + 32} a{stripe / 2} 9 0 0 1 {-stripe} 0 Z");
            c.Draw(piece, Ink.Around(cloth.Edge, 2.5f));
            c.Draw(piece, i % 2 == 0 ? Ink.Down(shop.Top, shop.Top + 40, cloth.Light, cloth.Main) : Ink.Fill(Ink.Rgb("fff4e0")));
        }
    }

    static void DrawStreet(Landscape l)
    {
        SKCanvas c = l.Canvas;
        c.Box(new SKRect(0, Street, l.Width, Landscape.Height), 0, Ink.Down(Street, Landscape.Height, Ink.Rgb("8a5aa8"), Ink.Rgb("3a2878"), Ink.Rgb("1c1450")));
        // Rows get taller, wider and further apart towards the viewer: row 0 lies at y 589 with
        // stones 26 wide, row 8 at 725 with stones 66 wide.
        for (int row = 0; row < 9; row++)
        {
            float y = Street + 5 + row * (9 + row), wide = 26 + row * 5;
            // In C# -row % 2 is -1 for odd rows and 0 for even ones, so odd rows start half a
            // stone to the left and the joints are staggered.
            for (float x = -row % 2 * wide / 2; x < l.Width; x += wide)
                c.Box(new SKRect(x + 2, y, x + wide - 2, y + 6 + row), 4, Ink.Fill(Ink.Rgb(l.Random.Next(4) == 0 ? "ffb46a" : "b48ae0", 0.14f + 0.2f * l.Random.NextSingle())));
        }
        foreach (float x in (ReadOnlySpan<float>)[l.Left, l.Right])
            l.Light(x, Street + 20, 190, Ink.Rgb("ffa04a"), 0.6f);
    }

    static void DrawLamp(Landscape l, float x)
    {
        // The middle of the glass, not the highest point of the lamp: the glass spans Top - 16 to
        // Top + 20, and the cap ends at Top - 42.
        const float Top = 372;
        SKCanvas c = l.Canvas;
        Shades iron = Shades.Of(Ink.Rgb("1c6a54")), gold = Shades.Of(Tone.Gold);
        l.Light(x, Top, 150, Ink.Rgb("ffd070"), 0.9f);
        c.Box(new SKRect(x - 5, Top + 20, x + 5, Street + 22), 3, Ink.Fill(iron.Edge));
        c.Box(new SKRect(x - 3, Top + 20, x + 3, Street + 20), 2, Ink.Shade(Ink.Across(x - 3, 0, x + 3, 0, iron.Light, iron.Main, iron.Dark)));
        c.Box(new SKRect(x - 13, Street + 8, x + 13, Street + 24), 5, Ink.Down(Street + 8, Street + 24, iron.Light, iron.Dark));
        using SKPath glass = Shapes.Traced($"M{x - 11} {Top + 20} L{x - 17} {Top - 16} H{x + 17} L{x + 11} {Top + 20} Z"), cap = Shapes.Traced($"M{x - 21} {Top - 15} Q{x} {Top - 28} {x} {Top - 42} Q{x} {Top - 28} {x + 21} {Top - 15} Z");
        c.Draw(glass, Ink.Around(iron.Edge, 5));
        c.Draw(glass, Ink.Round(x, Top, 26, SKColors.White, gold.Light));
        c.Draw(cap, Ink.Around(iron.Edge, 4));
        c.Draw(cap, Ink.Down(Top - 40, Top - 15, iron.Light, iron.Main));
    }
}
