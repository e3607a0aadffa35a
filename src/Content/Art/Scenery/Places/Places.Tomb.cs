/*
 * Paints a burial chamber: a brick wall with two friezes, a gate of nested doorways, the floor,
 * and then columns, torch, sarcophagus and treasure in front. Gate and Frieze draw straight onto
 * the canvas in its own coordinates. Papyrus and Sarcophagus draw around x = 0 with the foot near
 * y = 0, and Stand places and scales them. Widths that depend on the format are multiplied by
 * l.Share. The painting order gives the depth, so a moved call changes what hides what.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    internal static void Tomb(Landscape l)
    {
        SKCanvas c = l.Canvas;
        l.Haze = Ink.Rgb("8a5a2c");
        l.Sky(Ink.Rgb("2a1810"), Ink.Rgb("7a4c24"), Ink.Rgb("a8702c"), Ink.Rgb("3c2010"));
        Random random = l.Random;
        // Odd rows start at -60, half a stone to the left, so the joints are staggered. Eleven
        // rows of 54 reach down to 594, just under the floor's edge at 590.
        for (int row = 0; row < 11; row++)
            for (float x = row % 2 * -60; x < l.Width; x += 120)
            {
                // The inset of 1 on each side leaves a joint of 2 between stones, through which
                // the background shows.
                SKRect stone = new(x + 1, row * 54 + 1, x + 119, row * 54 + 53);
                SKColor tint = Ink.Mix(Ink.Rgb("b8702c"), Ink.Rgb("eca444"), random.NextSingle());
                c.Box(stone, 3, Ink.Down(stone.Top, stone.Bottom, tint, tint.Darker(0.25f)));
                c.Box(stone.Grown(-1), 3, Ink.Line(Ink.Rgb("ffe0a0", 0.16f), 1.2f));
            }
        l.Clouds(Ink.Rgb("6a2408"), 0, 640, 1.4f, 0.5f, 1.4f);
        Frieze(l, 214, 40);
        Frieze(l, 560, 30);
        Gate(c, new SKRect(l.Width / 2 - 150 * l.Share, 200, l.Width / 2 + 150 * l.Share, 600));
        // Comes after the gate so that the light spills over its frames, and before the floor,
        // which stays clear of it.
        l.Light(l.Width / 2, 330, 520, Ink.Rgb("ffe08a"), 0.9f);
        // Starts 10 above the gate's lower edge, so the doorways end cleanly at the floor.
        c.Box(new SKRect(0, 590, l.Width, 720), 0, Ink.Down(590, 720, Ink.Rgb("a06a30"), Ink.Rgb("3a1c0c")));
        foreach (float x in (ReadOnlySpan<float>)[0.01f, 0.24f, 0.76f, 0.995f])
        {
            // The outer two columns are near: larger, without haze, and with their foot at 735,
            // below the picture. The inner two stand farther back at 650.
            bool near = x is < 0.1f or > 0.9f;
            l.Stand(l.Width * x, near ? 735 : 650, near ? 800 : 600, near ? 0 : 0.25f, Papyrus);
        }
        float torch = l.Width * 0.09f, tomb = l.Width * 0.91f;
        l.Light(torch, 420, 260 * l.Share, Ink.Rgb("ff9a30"), 0.9f);
        l.Stand(torch, 505, 92, 0, "fire");
        // The jar comes after the fire and covers its foot, so the flames seem to rise out of it.
        l.Stand(torch, 610, 130, 0, "amphora:gold");
        l.Light(tomb, 400, 250 * l.Share, Ink.Rgb("ffc040"), 0.8f);
        l.Stand(tomb, 616, 150, 0, Sarcophagus);
        l.Stand(l.Width * 0.28f, 716, 96, 0, "scorpion");
        // The chest isn't drawn around the origin, so its point (50, 92) is moved there first.
        l.Stand(l.Width * 0.72f, 716, 110, 0, k => { k.Translate(-50, -92); Treasures.Chest(k, true, Tone.Gold); });
        l.Specks(80, Ink.Rgb("ffe8a0"), 0.6f, 2.6f, 0, 700, 0.3f);
        l.Vignette(Ink.Rgb("140804"), 0.75f);
    }

    /// <summary>Doorways one behind the other, towards a golden light. Cabinets hide them, popups don't.</summary>
    static void Gate(SKCanvas c, SKRect gate)
    {
        Shades stone = Shades.Of(Ink.Rgb("c8843c"));
        // Each doorway is 34 narrower on both sides and 40 lower than the last, and all share the
        // same floor. A frame reaches only 24 out, so 10 of the doorway around it stays visible.
        for (int door = 0; door < 4; door++)
        {
            SKRect way = new(gate.Left + door * 34, gate.Top + door * 40, gate.Right - door * 34, gate.Bottom);
            SKRect frame = new(way.Left - 24, way.Top - 24, way.Right + 24, way.Bottom);
            c.Box(frame, 3, Ink.Around(stone.Edge, 4));
            // Frames get lighter the deeper they lie, up to 0.42 for the last, as if lit from
            // behind.
            c.Box(frame, 3, Ink.Down(way.Top, way.Bottom, stone.Light.Lighter(door * 0.14f), stone.Main.Lighter(door * 0.1f)));
            c.Box(way, 2, Ink.Down(way.Top, way.Bottom, Ink.Rgb("8a4c18"), Ink.Rgb("5a2c0c")));
        }
        // The same opening as the last doorway: 3 * 34 = 102 and 3 * 40 = 120. Change these with
        // the loop. The gate must be wider than 204, or the left side would pass the right.
        SKRect light = new(gate.Left + 102, gate.Top + 120, gate.Right - 102, gate.Bottom);
        c.Box(light, 2, Ink.Down(light.Top, light.Bottom, Ink.Rgb("fffbe0"), Ink.Rgb("ffd870"), Ink.Rgb("f09a30")));
    }

    /// <summary>A band of lapis and gold along the wall.</summary>
    static void Frieze(Landscape l, float top, float high)
    {
        Shades gold = Shades.Of(Tone.Gold);
        // The gold reaches 5 beyond the blue above and below, and what the blue leaves free
        // becomes the border.
        l.Canvas.Box(new SKRect(0, top - 5, l.Width, top + high + 5), 0, Ink.Down(top - 5, top + high + 5, gold.Light, gold.Dark));
        l.Canvas.Box(new SKRect(0, top, l.Width, top + high), 0, Ink.Down(top, top + high, Ink.Rgb("2a6ae0"), Ink.Rgb("123a9c")));
        // A flower is as wide as the band is high, so a step of 1.6 leaves a gap of 0.6. For a
        // height of 40 that is a flower every 64 with 24 between.
        for (float x = high; x < l.Width; x += high * 1.6f)
        {
            using SKPath lotus = Shapes.Traced($"M{x} {top + high * 0.88f} q{-high * 0.5f} {-high * 0.2f} {-high * 0.5f} {-high * 0.7f} q{high * 0.3f} {high * 0.1f} {high * 0.3f} {high * 0.3f} q{high * 0.05f} {-high * 0.3f} {high * 0.2f} {-high * 0.4f} q{high * 0.15f} {high * 0.1f} {high * 0.2f} {high * 0.4f} q0 {-high * 0.2f} {high * 0.3f} {-high * 0.3f} q0 {high * 0.5f} {-high * 0.5f} {high * 0.7f} Z");
            l.Canvas.Draw(lotus, Ink.Down(top, top + high, Ink.Rgb("fff0a0"), Ink.Rgb("ff6a4a")));
        }
    }

    /// <summary>A king of gold and lapis, with his arms crossed.</summary>
    static void Sarcophagus(SKCanvas c)
    {
        Shades gold = Shades.Of(Tone.Gold), lapis = Shades.Of(Ink.Rgb("1c58d0"));
        using SKPath body = Shapes.Svg("M-34 -168 Q-54 -156 -48 -112 L-30 -4 H30 L48 -112 Q54 -156 34 -168 Z");
        c.Draw(body, Ink.Around(gold.Edge, 4));
        c.Draw(body, Ink.Shade(Ink.Across(-50, 0, 50, 0, gold.Dark, gold.Light, gold.Main, gold.Dark)));
        c.Within(body, () =>
        {
            // Eight stripes of 6, one every 12, from -92 to -2. They are wider than the body and
            // rely on Within to trim them.
            for (int i = 0; i < 8; i++)
                c.Box(SKRect.Create(-60, -92 + i * 12, 120, 6), 0, Ink.Shade(Ink.Across(-50, 0, 50, 0, lapis.Dark, lapis.Light, lapis.Main, lapis.Edge)));
            // Covers the middle of the stripes and makes the ground for the jewels, which
            // alternate between red and teal.
            c.Box(new SKRect(-9, -96, 9, 0), 0, Ink.Shade(Ink.Across(-9, 0, 9, 0, gold.Light, gold.Main)));
            for (int i = 0; i < 6; i++)
                c.Disc(0, -86 + i * 15, 4, Ink.Fill(Ink.Rgb(i % 2 == 0 ? "d83a2c" : "14a8a0")));
        });
        // The arm reaches from 42 across the middle to -14, so its mirror image crosses it. The
        // right arm comes second and lies on top.
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
        {
            c.Save();
            c.Scale(side, 1);
            using SKPath arm = Shapes.Svg("M42 -140 L36 -112 L-14 -126"), staff = Shapes.Svg("M-10 -112 L-26 -164");
            // A wide dark line under a narrow light one makes the outline. The staff goes before
            // the arm, so the hand closes over it.
            c.Draw(staff, Ink.Line(lapis.Edge, 7));
            c.Draw(staff, Ink.Line(gold.Shine, 4));
            c.Draw(arm, Ink.Line(gold.Edge, 14));
            c.Draw(arm, Ink.Line(gold.Light, 10));
            c.Restore();
        }
        // The head's box ends at -150, 18 below the top of the body, so no gap shows at the neck.
        Things.Picture(c, "pharaoh", new SKRect(-50, -250, 50, -150));
        c.Box(new SKRect(-42, -8, 42, 4), 2, Ink.Down(-8, 4, gold.Light, gold.Edge));
    }

    /// <summary>A painted column that opens like a flower.</summary>
    internal static void Papyrus(SKCanvas c)
    {
        c.Box(new SKRect(-7, -88, 7, 2), 0, Ink.Shade(Ink.Across(-7, 0, 7, 0, Ink.Rgb("6a3818"), Ink.Rgb("e8b868"), Ink.Rgb("c08840"), Ink.Rgb("5a2c10"))));
        string[] bands = ["1c7a9a", "c83c2c", "e8b040", "2a8a5c"];
        // Twelve rings, 7.2 apart, go three times through the four colours. They stand out 0.2
        // from the shaft on both sides, like raised bands.
        for (int i = 0; i < 12; i++)
            c.Box(new SKRect(-7.2f, -84 + i * 7.2f, 7.2f, -82.4f + i * 7.2f), 0, Ink.Shade(Ink.Across(-7, 0, 7, 0, Ink.Rgb(bands[i % 4]).Darker(0.5f), Ink.Rgb(bands[i % 4]).Lighter(0.3f), Ink.Rgb(bands[i % 4]).Darker(0.5f))));
        using SKPath flower = Shapes.Svg("M-6 -84 Q-8 -94 -15 -101 H15 Q8 -94 6 -84 Z");
        // The flower begins at -84, below the shaft's end at -88, and so covers the joint.
        c.Draw(flower, Ink.Shade(Ink.Across(-15, 0, 15, 0, Ink.Rgb("0c4a5c"), Ink.Rgb("4ac8c0"), Ink.Rgb("1c7a8a"), Ink.Rgb("083040"))));
        c.Box(new SKRect(-16, -105, 16, -100), 0.5f, Ink.Down(-105, -100, Ink.Rgb("ffe8a0"), Ink.Rgb("c08030")));
    }
}
