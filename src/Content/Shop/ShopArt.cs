/*
 * Paints the shop's pictures in code: coin packs, the wall, product cards, coupons and seals. The
 * methods that return a sprite pass Art.Draw a picture with a name, a size and a drawing callback,
 * and the name carries each argument the drawing depends on, so that different pictures get
 * different names. The void methods are the brushes these callbacks share. They paint back to
 * front on the canvas they are given, so the order of their calls decides what covers what.
 */
namespace Pelmora.Content;

using System.Numerics;
using SkiaSharp;

/// <summary>The shop's goods and what they are shown on. Goods are drawn on a field of 100 by 100.</summary>
static class ShopArt
{
    /// <summary>
    /// ShopCards makes one picture box for each index below this count. DrawPack has cases for 0 to
    /// 4 and draws 5 by its default, so a higher count repeats the handful until a case is added.
    /// </summary>
    public const int PackCount = 6;

    const float Field = 100;

    /// <summary>A coin pack, from the hoard (0) down to the handful.</summary>
    public static Engine.Sprite Pack(int index, float size) => Art.Draw(new Picture($"pack-{index}-{size}", size, size, c =>
    {
        c.Scale(size / Field);
        DrawPack(c, index);
    }));

    /// <summary>The wall behind the shop, wide and high enough for any window.</summary>
    public static Engine.Sprite Hall() => Art.Draw(new Picture("shop-hall", 1560, 960, c =>
    {
        // Keeps changes that Places.Draw makes to the canvas state from reaching the tint painted
        // over the scenery.
        c.Save();
        Places.Draw(c, new Theme("shop") { Scenery = Scenery.Palace }, 1560, 960);
        c.Restore();
        c.Box(new SKRect(0, 0, 1560, 960), 0, Ink.Down(0, 960, Ink.Rgb("0a58d8", 0.55f), Ink.Rgb("0a2a9a", 0.66f), Ink.Rgb("160a5c", 0.82f)));
    })
    { IsOpaque = true, Density = 1 });

    /// <summary>A product's card, lit from where its picture stands.</summary>
    public static Engine.Sprite Card(Tone tone, float width, float height) => Art.Draw(new Picture($"shopcard-{tone}-{width}x{height}", width, height, c =>
    {
        Shades body = Shades.Of(tone);
        Framed(c, new SKRect(3, 3, width - 3, height - 8), 24, 6, Tone.Gold, () =>
        {
            c.Box(new SKRect(0, 0, width, height), 0, Ink.Down(0, height, body.Main, body.Dark, body.Edge));
            // The centre meets the goods: on a card 430 high it lies 111.8 from the top, and
            // ShopCards puts pictures 104 above the middle, which is 111. The floor of 260 gives a
            // card 202 wide a radius of 182 instead of 141.
            Sunburst(c, width / 2, height * 0.26f, Math.Max(width, 260) * 0.7f, body.Shine);
        });
    }));

    /// <summary>A coupon with a bite out of each side.</summary>
    public static Engine.Sprite Coupon(Tone tone, float width, float height) => Art.Draw(new Picture($"coupon-{tone}-{width}x{height}", width, height, c =>
    {
        Shades paper = Shades.Of(tone);
        SKRect box = new(4, 4, width - 4, height - 7);
        using SKPath whole = Shapes.Rounded(box, 14), left = Shapes.Round(box.Left, box.MidY, 12), right = Shapes.Round(box.Right, box.MidY, 12);
        using SKPath bitten = whole.Op(left, SKPathOp.Difference), shape = bitten.Op(right, SKPathOp.Difference);
        c.Draw(shape, Ink.Around(paper.Edge, 6));
        c.Draw(shape, Ink.Down(box.Top, box.Bottom, paper.Light, paper.Main, paper.Dark));
        SKPaint stitches = Ink.Line(paper.Shine.Fade(0.8f), 2);
        stitches.PathEffect = SKPathEffect.CreateDash([6, 6], 0);
        // Starts 18 in from each side, 6 clear of the bites, whose radius is 12.
        c.Box(new SKRect(box.Left + 18, box.Top + 7, box.Right - 18, box.Bottom - 7), 8, stitches);
    }));

    /// <summary>A seal with many points, for a number to be proud of.</summary>
    public static Engine.Sprite Seal(Tone tone, float size) => Art.Draw(new Picture($"seal-{tone}-{size}", size, size, c =>
    {
        Shades wax = Shades.Of(tone);
        c.Scale(size / Field);
        using SKPath star = Shapes.Star(50, 50, 47, 14, 0.8f, 0, 2);
        c.Draw(star, Ink.Around(SKColors.White, 5));
        c.Draw(star, Ink.Down(4, 96, wax.Light, wax.Main, wax.Dark));
        c.Disc(50, 50, 34, Ink.Line(wax.Shine.Fade(0.55f), 1.2f));
    }));

    /// <summary>
    /// Expects a canvas already scaled to the field of 100, as Pack does. The shadow narrows from
    /// 46 at index 0 to 31 at index 5, and the twinkle sinks from 26 to 56 as the packs get lower.
    /// </summary>
    public static void DrawPack(SKCanvas c, int index)
    {
        c.Oval(50, 90, 46 - index * 3, 7, Ink.Fill(Ink.Night.Fade(0.45f)).Soft(3));
        switch (index)
        {
            case 0:
                c.Inset(0, 22, 52, k => Treasures.Chest(k, true, Tone.Purple));
                c.Inset(48, 22, 52, k => Treasures.Chest(k, true, Tone.Gold));
                Heap(c, new(50, 94), 9, 17, 0.82f);
                c.Inset(29, -2, 42, k => Things.Icon(k, "crown"));
                c.Inset(6, 70, 24, k => Treasures.Gem(k, Tone.Red));
                c.Inset(68, 68, 26, k => Treasures.Gem(k, Tone.Teal));
                c.Inset(42, 52, 17, k => Treasures.Gem(k, Tone.Green));
                Treasures.Pearl(c, 48, 86, 8, Tone.White);
                break;
            case 1:
                c.Inset(8, 4, 84, k => Treasures.Chest(k, true, Tone.Gold));
                Heap(c, new(24, 95), 3, 19);
                Heap(c, new(76, 95), 3, 19);
                c.Inset(40, 74, 21, k => Treasures.Gem(k, Tone.Red));
                break;
            case 2:
                // Rises behind the pot, which is painted next and hides its foot: the rim covers
                // 44 to 54, and this heap stands on 54.
                Heap(c, new(50, 54), 5, 19);
                c.Inset(0, 0, Field, Pot);
                Heap(c, new(20, 95), 2, 19);
                Heap(c, new(84, 95), 1, 19);
                break;
            case 3:
                c.Inset(14, 18, 74, k => Things.Icon(k, "money-bag"));
                Heap(c, new(26, 94), 2, 20);
                Heap(c, new(76, 94), 1, 20);
                break;
            case 4:
                Heap(c, new(50, 92), 4, 23);
                break;
            default:
                Heap(c, new(50, 90), 2, 28);
                break;
        }
        Treasures.Twinkle(c, 64, 26 + index * 6, 9);
    }

    /// <summary>Whatever is drawn inside shows through a frame of metal.</summary>
    public static void Framed(SKCanvas c, SKRect box, float radius, float width, Tone tone, Action drawInside)
    {
        Shades metal = Shades.Of(tone);
        c.Box(box.Moved(0, 4), radius, Ink.Fill(Ink.Night.Fade(0.5f)).Soft(2));
        c.Box(box, radius, Ink.Fill(metal.Edge));
        c.Box(box.Grown(-1.5f), radius - 1.5f, Ink.Down(box.Top, box.Bottom, metal.Shine, metal.Light, metal.Main, metal.Dark, metal.Main));
        // With a width of 6 the metal shows as a band from 1.5 to 6 inside the box, and the window
        // begins at 7.5. The radius shrinks along with it, so it has to be larger than width +
        // 1.5.
        c.Box(box.Grown(-width), radius - width, Ink.Fill(metal.Edge));
        using SKPath window = Shapes.Rounded(box.Grown(-width - 1.5f), radius - width - 1.5f);
        // The callback gets neither canvas nor offset: it draws on the same canvas, in the
        // coordinates of the whole picture.
        c.Within(window, drawInside);
    }

    public static void Sunburst(SKCanvas c, float x, float y, float radius, SKColor light)
    {
        const int Rays = 16;
        c.Disc(x, y, radius, Ink.Round(x, y, radius, light.Fade(0.6f), light.Fade(0.1f), light.Fade(0)));
        using SKPaint paint = Ink.Round(x, y, radius, light.Fade(0.45f), light.Fade(0));
        // Rays begin 22.5 degrees apart and sweep 11.25, so ray and gap are equally wide.
        for (int ray = 0; ray < Rays; ray++)
            c.DrawArc(new SKRect(x - radius, y - radius, x + radius, y + radius), ray * 360f / Rays, 180f / Rays, true, paint);
    }

    /// <param name="foot">The middle of its lower edge.</param>
    /// <param name="steepness">The step from row to row, as a share of that from coin to coin.</param>
    public static void Heap(SKCanvas c, Vector2 foot, int rows, float coin, float steepness = 0.7f)
    {
        float across = coin * 0.6f;
        // Row 0 is the top with a single coin and the last row stands on the foot, so 2 rows give
        // 3 coins and 0 rows give none. Upper rows are painted first and lie behind the lower
        // ones.
        for (int row = 0; row < rows; row++)
        {
            for (int i = 0; i <= row; i++)
            {
                // One of four turns, from 0 to 0.39, worked out from the coin's place alone, so a
                // heap looks the same each time it is drawn.
                float turn = (row * 3 + i * 5) % 4 * 0.13f;
                // With 9 rows of coins 17 wide, neighbours are 10.2 apart and the lowest row
                // measures 8 * 10.2 + 17 = 98.6, just within the field.
                c.Inset(foot.X - coin / 2 + (i - row / 2f) * across, foot.Y - coin - (rows - 1 - row) * across * steepness, coin, k => Treasures.Coin(k, turn));
            }
        }
    }

    static void Pot(SKCanvas c) => new Relief { Edge = 2.2f }.Draw(c, k =>
    {
        Shades glaze = Shades.Of(Tone.Teal), gold = Shades.Of(Tone.Gold);
        using SKPath belly = Shapes.Svg("M22 50 Q6 66 20 82 Q30 92 50 92 Q70 92 80 82 Q94 66 78 50 Z");
        k.Draw(belly, Ink.Round(38, 60, 50, glaze.Light, glaze.Main, glaze.Dark));
        k.Box(new SKRect(15, 44, 85, 54), 5, Ink.Down(44, 54, gold.Shine, gold.Main, gold.Dark));
        k.Inset(39, 60, 22, gem => Treasures.Gem(gem, Tone.Red));
    });
}
