/*
 * Paints the hold of a wooden ship from back to front: planks and ribs, a porthole with its light
 * and a heap of coins on either side, then a chest, floating specks and a vignette. Paint is the
 * way in and leaves the larger pieces to the other methods. Scatter and tilt of the coins come
 * from the landscape's own random source, so one more draw changes those that follow.
 */
namespace Pelmora.Content.S1068;

using SkiaSharp;

/// <summary>The ship's hold by lantern light, where its coins are held and spun.</summary>
static class Hold1068
{
    const float Floor = 640;

    public static void Paint(Landscape l)
    {
        SKCanvas c = l.Canvas;
        l.Haze = Ink.Rgb("8a5a2c");
        PaintPlanks(l);
        foreach ((float x, string fish) in (ReadOnlySpan<(float, string)>)[(l.Left, "tropical-fish"), (l.Right, "blowfish")])
        {
            Porthole(c, x, 352, 50, fish);
            l.Light(x, 130, 340, Ink.Rgb("ffb040"), 0.75f);
            Heap(l, x);
        }
        // Stands at 536, near the top of the right heap, and is painted after it so that the coins
        // do not hide it.
        l.Stand(l.Right, 536, 118, 0, k =>
        {
            // Moves the point (50, 92) of the chest's drawing onto the spot where it stands.
            k.Translate(-50, -92);
            Treasures.Chest(k, true, Tone.Gold);
        });
        l.Specks(70, Ink.Rgb("ffe8a0"), 0.8f, 3.2f, 60, 640, 0.3f);
        l.Vignette(Ink.Rgb("120602"), 0.6f);
    }

    static void PaintPlanks(Landscape l)
    {
        const float Plank = 52;
        SKCanvas c = l.Canvas;
        SKRect wall = new(0, 0, l.Width, Landscape.Height);
        c.Box(wall, 0, Ink.Down(0, Landscape.Height, Ink.Rgb("5a3418"), Ink.Rgb("9a6434"), Ink.Rgb("7a4824"), Ink.Rgb("341a0c")));
        using (SKPaint grain = Ink.Shade(Noise.Tile(5, 0.5f)))
        {
            grain.ColorFilter = Colors.Patches(Ink.Rgb("2c1206"), 0.8f, 0.46f);
            c.DrawRect(wall, grain);
        }
        // Seams start half a plank down, each a dark gap with a thin lit edge below it.
        for (float y = Plank / 2; y < Landscape.Height; y += Plank)
        {
            c.Box(new SKRect(0, y, l.Width, y + 3), 0, Ink.Fill(Ink.Rgb("1e0c04")));
            c.Box(new SKRect(0, y + 3, l.Width, y + 5), 0, Ink.Fill(Ink.Rgb("e0a060", 0.35f)));
        }

        // The ribs of the hull, each held by a bolt in every other plank.
        foreach (float share in (ReadOnlySpan<float>)[0, 0.17f, 0.33f, 0.5f, 0.67f, 0.835f, 1])
        {
            float x = l.Width * share;
            // The shadow reaches 4 past the rib on the left and 6 on the right, as if the light
            // came a little from the left.
            c.Box(new SKRect(x - 22, 0, x + 24, Landscape.Height), 0, Ink.Fill(Ink.Rgb("140802", 0.6f)).Soft(6));
            c.Box(new SKRect(x - 18, 0, x + 18, Landscape.Height), 0, Ink.Shade(Ink.Across(x - 18, 0, x + 18, 0, Ink.Rgb("5a3014"), Ink.Rgb("c88a4c"), Ink.Rgb("8a5428"), Ink.Rgb("3a1c0a"))));
            // The first bolt, at 52, sits in the middle of the plank between the seams at 26 and
            // 78, and the double step then skips a plank.
            for (float y = Plank; y < Landscape.Height; y += Plank * 2)
                Treasures.Pearl(c, x, y, 6, Tone.Gold);
        }
    }

    /// <summary>Behind the glass lies the sea.</summary>
    static void Porthole(SKCanvas c, float x, float y, float radius, string fish)
    {
        Shades brass = Shades.Of(Tone.Gold);
        c.Disc(x, y + 5, radius + 15, Ink.Fill(Ink.Rgb("140802", 0.7f)).Soft(7));
        c.Disc(x, y, radius + 12, Ink.Fill(brass.Edge));
        c.Disc(x, y, radius + 10, Ink.Down(y - radius, y + radius, brass.Shine, brass.Light, brass.Main, brass.Dark));
        c.Disc(x, y, radius, Ink.Fill(brass.Edge));
        c.Disc(x, y, radius - 3, Ink.Down(y - radius, y + radius, Ink.Rgb("a8fff0"), Ink.Rgb("22a8c4"), Ink.Rgb("0a4478")));
        using SKPath glass = Shapes.Round(x, y, radius - 3);
        // Clipped to the glass, so that the soft edge of the glare does not spill onto the brass.
        c.Within(glass, () =>
        {
            Things.Picture(c, fish, new SKRect(x - 24, y - 14, x + 24, y + 34));
            c.Oval(x - 14, y - 24, 24, 12, Ink.Fill(SKColors.White.Fade(0.4f)).Soft(4));
        });
        // Eight bolts, 45 degrees apart, sit halfway across the brass ring: for a radius of 50 the
        // ring runs to 60 and they lie at 55.
        for (int i = 0; i < 8; i++)
            Treasures.Pearl(c, x + (radius + 5) * MathF.Cos(i * MathF.PI / 4), y + (radius + 5) * MathF.Sin(i * MathF.PI / 4), 4, Tone.Gold);
    }

    static void Heap(Landscape l, float middle)
    {
        const int Rows = 7;
        // Goes from the top row down, so that lower coins cover the feet of those behind.
        for (int row = Rows; row >= 0; row--)
            for (float x = -0.5f; x <= 0.5f; x += 1f / (14 - row))
                l.Stand(middle + x * (300 - row * 30) * l.Share + l.Random.Next(-5, 6), Floor - row * 17 + l.Random.Next(-4, 5), 44, 0, c =>
                {
                    c.Translate(-50, -90);
                    Treasures.Coin(c, l.Random.NextSingle() * 0.6f);
                });
    }
}
