/*
 * Paints the machine's scenery in code. StormSky and GoldenSky hand their palettes to one shared
 * Draw, which layers a landscape from the sky forward to the near clouds, so both show the same
 * scene in different light. Crest, Foot, Bank and Horn return sprites that surround the reels; the
 * three cloud pieces list their puffs and leave the painting to Cloud. Random places come from
 * fixed seeds or from the landscape's own generator. In these pictures y grows downward.
 */
namespace Pelmora.Content.S1057;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>Draws the thundercloud that the machine rides on, the ram's horns at its sides, and the sky over the temples.</summary>
static class Art1057
{
    /// <summary>
    /// Public because the cabinet's layout shifts the sprites by half these heights to line up
    /// their upper edges.
    /// </summary>
    public const float FootHeight = 100, BankHeight = 200;

    const float HornWidth = 112, HornHeight = 172;

    static readonly SKColor cloudLight = Ink.Rgb("d8c0ff"), cloud = Ink.Rgb("8a52e0"), cloudDark = Ink.Rgb("3c1690"), cloudEdge = Ink.Rgb("1c0650");

    /// <summary>A violet storm with the last light of the day below it.</summary>
    public static void StormSky(Landscape l) => Draw(l, Ink.Rgb("f0a0d8"), ["1c0a54", "4a1a9c", "a03cc8", "ff8ab0", "ffd89a"], Ink.Rgb("2a0c6c"), Ink.Rgb("ffc07a"));

    /// <summary>The clouds break, and the gods' own light comes through.</summary>
    public static void GoldenSky(Landscape l)
    {
        Draw(l, Ink.Rgb("ffe8b0"), ["1c58c0", "4aa8ec", "a8e4f0", "fff0b0", "ffd070"], Ink.Rgb("ffffff"), Ink.Rgb("fff6c0"));
        l.Beams(9, Ink.Rgb("fff2b0"), 0.5f);
    }

    /// <summary>The cloud behind title and jackpots, down to where the frame covers it.</summary>
    public static Sprite Crest(float width, float height) => Art.Draw(new Picture("thunder-crest", width, height, c =>
    {
        Random chance = new(4);
        List<(float X, float Y, float Radius)> puffs = [];
        for (float x = 46; x < width - 40; x += 52)
        {
            // 1 in the middle and 0 at the sides, so a quarter of the way across it is 0.5 and the
            // puff sits 9 higher and is 2 larger than at the edge.
            float rise = 1 - MathF.Abs(x / width - 0.5f) * 2;
            puffs.Add((x, height - 44 - 18 * rise + chance.Next(-6, 7), 38 + 4 * rise));
        }
        // A lower row fills the gaps under the arch; its discs reach 18 past the picture's lower
        // edge and are cut there.
        for (float x = 72; x < width - 60; x += 58)
            puffs.Add((x, height - 12, 30));
        Cloud(c, puffs);
    }));

    /// <summary>A heap of cloud at the cabinet's foot. The bar hides what lies below.</summary>
    public static Sprite Foot() => Art.Draw(new Picture("thunder-foot", 190, FootHeight, c =>
        Cloud(c, [(96, 44, 34), (54, 60, 32), (136, 60, 32), (30, 82, 22), (78, 80, 26), (116, 82, 25), (160, 82, 22)])));

    /// <summary>What the reels ride on. Flat windows hide it behind the bar.</summary>
    public static Sprite Bank(float width) => Art.Draw(new Picture("thunder-bank", width, BankHeight, c =>
    {
        Random chance = new(7);
        List<(float X, float Y, float Radius)> puffs = [];
        // Rows sit about 54, 110 and 166 down, with radii of 42, 47 and 52. A row starts 16
        // further left and may run 16 further right than the one above, so the bank widens
        // downward.
        for (int row = 0; row < 3; row++)
            for (float x = 80 - row * 16; x < width - 50 + row * 16; x += 64)
                puffs.Add((x, 54 + row * 56 + chance.Next(-8, 8), 42 + row * 5));
        Cloud(c, puffs);
    }));

    /// <summary>The right one: rings that grow from the tip to the brow.</summary>
    public static Sprite Horn() => Art.Draw(new Picture("thunder-horn", HornWidth, HornHeight, c =>
    {
        const int Rings = 34;
        Shades gold = Shades.Of(Tone.Gold);
        new Relief { Edge = 2.6f, EdgeColor = gold.Edge, Light = 2, Shade = 5, Shadow = 4 }.Draw(c, k =>
        {
            for (int i = 0; i <= Rings; i++)
            {
                // From tip to brow the angle runs from 250 to -125 degrees, a little more than one
                // turn, while the distance from the centre grows from 12 to 58 and the ring's
                // half-width from 5 to 23. A later ring overlaps the one before it.
                float grown = (float)i / Rings, turn = 250 - 375 * grown, angle = turn * MathF.PI / 180;
                float far = 12 + 46 * MathF.Pow(grown, 0.8f), thick = 5 + 18 * grown;
                k.Save();
                k.Translate(42 + far * 0.82f * MathF.Cos(angle), 104 + far * 1.28f * MathF.Sin(angle));
                k.RotateDegrees(turn);
                // The larger dark oval shows as a groove around the gold one.
                k.Oval(0, 0, thick + 1, 6.6f + 3 * grown, Ink.Fill(gold.Edge));
                k.Oval(0, 0, thick, 5.2f + 3 * grown, Ink.Shade(Ink.Across(-thick, 0, thick, 0, gold.Dark, gold.Main, gold.Light, gold.Shine, gold.Main)));
                k.Restore();
            }
        });
    }));

    static void Cloud(SKCanvas c, List<(float X, float Y, float Radius)> puffs) =>
        new Relief { Edge = 3, EdgeColor = cloudEdge, Light = 3, LightColor = Ink.Rgb("fff0ff"), Shade = 9, ShadeColor = cloudDark, Shadow = 5 }.Draw(c, k =>
        {
            // List order is paint order, so the callers name the upper puffs first and the lower
            // ones cover them.
            foreach ((float x, float y, float radius) in puffs)
            {
                k.Disc(x, y, radius, Ink.Down(y - radius, y + radius, cloudLight, cloud, cloudDark));
                k.Oval(x - radius * 0.2f, y - radius * 0.55f, radius * 0.5f, radius * 0.22f, Ink.Fill(SKColors.White.Fade(0.35f)).Soft(4));
            }
        });

    static void Draw(Landscape l, SKColor haze, string[] sky, SKColor clouds, SKColor light)
    {
        l.Haze = haze;
        l.Canvas.Box(new SKRect(0, 0, l.Width, Landscape.Height), 0, Ink.Down(0, Landscape.Height, [.. sky.Select(color => Ink.Rgb(color))]));
        l.Light(l.Right, 330, 290, light);
        l.Light(l.Left, 420, 240, light, 0.7f);
        l.Clouds(clouds, 0, 330, 2.6f, 1.5f, 2.4f);
        foreach ((float x, float y, float size) in (ReadOnlySpan<(float, float, float)>)[(l.Right + 20, 150, 1), (l.Left - 10, 330, 0.75f), (l.Width / 2, 110, 1.2f)])
            Thunderhead(l, x, y, size * l.Share, clouds, light);
        l.Ridge(450, 190, Ink.Rgb("6a3cb0"), 0.45f, 0.95f, 230, light);
        l.Stand(l.Right, 500, 230, 0.05f, Temple);
        // The nearer bank starts 80 lower, is darker and comes last, so it covers the foot of the
        // farther one.
        foreach ((float top, string near) in (ReadOnlySpan<(float, string)>)[(520, "b880e8"), (600, "7a48c8")])
            Bank(l, top, Ink.Rgb(near), light);
        l.Vignette(Ink.Rgb("1a0648"), 0.5f);
    }

    /// <summary>A heavy cloud with the light of the horizon on its belly.</summary>
    static void Thunderhead(Landscape l, float x, float y, float size, SKColor cloud, SKColor light)
    {
        foreach ((float across, float up, float radius) in
            (ReadOnlySpan<(float, float, float)>)[(0, 34, 56), (-58, 16, 42), (56, 18, 44), (-98, -2, 26), (100, 0, 28), (-34, -6, 36), (26, -8, 38), (68, -8, 28)])
        {
            // The lobes are offsets from x, y at size 1, with up counted against the canvas. For y
            // = 150 and size 1 the lobe (0, 34, 56) spans 60 to 172.
            float top = y - (up + radius) * size, reach = radius * size;
            l.Canvas.Disc(x + across * size, y - up * size, reach, Ink.Down(top, top + reach * 2, cloud.Lighter(0.3f), cloud, Ink.Mix(cloud, light, 0.75f)).Soft(2));
        }
    }

    /// <summary>Clouds to the lower edge, lit from above.</summary>
    static void Bank(Landscape l, float top, SKColor shade, SKColor light)
    {
        // Three rows, at 0, 46 and 92 below top. The smallest disc is 76 wide against a step of
        // 62, so neighbours in a row overlap, and the discs reach past both sides of the picture.
        for (float y = top; y < top + 130; y += 46)
            for (float x = -20; x < l.Width + 40; x += 62)
            {
                float radius = 38 + l.Random.Next(26), middle = y + l.Random.Next(28);
                l.Canvas.Disc(x, middle, radius, Ink.Down(middle - radius, middle + radius * 0.6f, light.Lighter(0.5f), shade, shade.Darker(0.2f)).Soft(2));
            }
    }

    /// <summary>White columns with a golden roof, on a field where 0, 0 is the ground.</summary>
    static void Temple(SKCanvas c)
    {
        Shades gold = Shades.Of(Tone.Gold);
        SKColor marble = Ink.Rgb("fff4f0"), shade = Ink.Rgb("b490d8"), dark = Ink.Rgb("4a1c88");
        c.Box(new SKRect(-50, -66, 50, 0), 0, Ink.Fill(dark));
        // The glow lies over the dark hall and under the columns, so it shines out between them.
        c.Oval(0, -24, 24, 34, Ink.Round(0, -24, 34, Ink.Rgb("ffe9a0"), Ink.Rgb("ffb04a", 0)));
        for (int i = -2; i <= 2; i++)
            c.Box(SKRect.Create(i * 22 - 5.5f, -64, 11, 64), 2, Ink.Shade(Ink.Across(i * 22 - 5.5f, 0, i * 22 + 5.5f, 0, marble, marble, shade)));
        // A step is 7 tall and set 6 below the last, which leaves no seam; the lowest is as wide
        // as the roof, 128.
        for (int step = 0; step < 3; step++)
            c.Box(new SKRect(-54 - step * 5, -2 + step * 6, 54 + step * 5, 5 + step * 6), 1, Ink.Down(-2 + step * 6, 5 + step * 6, marble, shade));
        c.Box(new SKRect(-58, -74, 58, -63), 2, Ink.Down(-74, -63, gold.Shine, gold.Main, gold.Dark));
        using SKPath roof = Shapes.Svg("M-64 -73 L0 -108 L64 -73 Z"), gable = Shapes.Svg("M-44 -77 L0 -101 L44 -77 Z");
        c.Draw(roof, Ink.Down(-108, -73, gold.Shine, gold.Main, gold.Dark));
        c.Draw(gable, Ink.Down(-101, -77, marble, shade));
        using SKPath bolt = Shapes.Svg("M3 -97 L-8 -85 H-1 L-5 -77 L8 -89 H1 Z");
        c.Draw(bolt, Ink.Fill(gold.Dark));
    }
}
