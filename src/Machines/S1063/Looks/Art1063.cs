/*
 * Draws the pictures of this machine from paths and discs, layer upon layer, so the order of the
 * calls decides what covers what. Coins serve both as sprites and, shifted, as pay table drawings;
 * silk, hem and arms are the parts of the lion's banner.
 */
namespace Pelmora.Content.S1063;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>What only Lucky Lion Dance has: lucky coins and the lion's silk.</summary>
static class Art1063
{
    static Shades Gold => Shades.Of(Tone.Gold);

    public static Sprite Coin(Tone enamel) => Art.Draw(new Picture($"luckycoin-{enamel}", 124, 124, c => DrawCoin(c, enamel)));

    /// <summary>In the middle of a square of 100, for the pay table.</summary>
    public static Action<SKCanvas> DrawingOfCoin(Tone enamel) => c =>
    {
        // The coin's middle is at 62 of 124, and 12 less puts it at 50 of 100.
        c.Translate(-12, -12);
        DrawCoin(c, enamel);
    };

    static void DrawCoin(SKCanvas c, Tone enamel)
    {
        Shades face = Shades.Of(enamel);
        using SKPath rim = Shapes.Star(62, 62, 59, 12, 0.88f, 0, 8);
        // The outline goes first, so the golden face covers its inner half.
        c.Draw(rim, Ink.Around(Gold.Edge, 4));
        c.Draw(rim, Ink.Down(4, 120, Gold.Shine, Gold.Light, Gold.Main, Gold.Dark));
        // A disc of 47 beneath one of 45 leaves a dark ring 2 wide.
        c.Disc(62, 62, 47, Ink.Fill(Gold.Edge));
        c.Disc(62, 62, 45, Ink.Round(62, 44, 66, face.Light, face.Main, face.Dark));
        foreach (float y in (ReadOnlySpan<float>)[31, 93])
        {
            using SKPath knot = Shapes.Star(62, y, 9, 4, 0.6f);
            c.Draw(knot, Ink.Fill(Gold.Light));
        }
    }

    /// <summary>Jade scales with golden edges, which repeat from top to bottom.</summary>
    public static Sprite Silk(Vector2 size) => Art.Draw(new Picture("lionsilk", size.X, size.Y, c =>
    {
        // Rows must be even: row 14 then has the same shift as row 0, and the scales join where
        // the picture repeats.
        const int Rows = 14, Columns = 3;
        float width = size.X / Columns, height = size.Y / Rows;
        // Drawn from the bottom up, so each scale overlaps the one below it. The rows beyond both
        // edges fill in the parts that reach into the picture.
        for (int row = Rows + 1; row >= -1; row--)
        {
            for (int column = 0; column <= Columns; column++)
            {
                float x = (column + (row & 1) * 0.5f) * width, y = row * height;
                c.Disc(x, y, width * 0.62f, Ink.Down(y, y + width * 0.62f, Ink.Rgb("04382c"), Ink.Rgb("14a878")));
                c.Disc(x, y, width * 0.62f, Ink.Line(Gold.Main, 2.5f));
            }
        }
    })
    { Repeats = true });

    /// <summary>The dancer's left arm: a red sleeve that ends in fur, and a golden paw.</summary>
    public static Sprite Arm() => Art.Draw(new Picture("lionarm", 64, 112, c =>
    {
        SKColor night = Ink.Rgb("241a30");
        using SKPath sleeve = Shapes.Svg("M8 0H58L50 70H12Z"), paw = Shapes.Svg("M12 82Q32 74 52 82Q60 98 50 106Q32 112 14 106Q4 98 12 82Z");
        c.Draw(sleeve, Ink.Around(night, 4));
        c.Draw(sleeve, Ink.Down(0, 70, Ink.Rgb("9a0c28"), Ink.Rgb("ee2434")));
        // The hoops run across the full width and are cut off at the sleeve.
        c.Within(sleeve, () =>
        {
            using SKPath hoops = Shapes.Svg("M0 14Q32 28 64 14M0 34Q32 48 64 34M0 54Q32 68 64 54");
            c.Draw(hoops, Ink.Line(Gold.Light, 4));
        });
        c.Draw(paw, Ink.Around(Gold.Edge, 4));
        c.Draw(paw, Ink.Down(78, 108, Gold.Light, Gold.Main, Gold.Dark));
        using SKPath toes = Shapes.Svg("M24 94V106M40 94V106");
        c.Draw(toes, Ink.Line(Gold.Edge, 3));
        // All dark balls come before the light ones, so no outline crosses the fur of a neighbour.
        foreach ((float grown, SKColor color) in ((float, SKColor)[])[(2.5f, night), (0, Ink.Rgb("fff6dc"))])
            for (int ball = 0; ball < 5; ball++)
                c.Disc(10 + ball * 11, 74 + (ball & 1) * 3, 8.5f + grown, Ink.Fill(color));
    }));

    public static Sprite Hem(Vector2 size) => Art.Draw(new Picture("lionhem", size.X, size.Y, c =>
    {
        // Inset by half the wider line, so its 10 reach just to the picture's edge. The lighter
        // line of 6 leaves 2 of dark gold on either side.
        SKRect edge = new SKRect(0, 0, size.X, size.Y).Grown(-5);
        c.Box(edge, 8, Ink.Line(Gold.Edge, 10));
        c.Box(edge, 8, Ink.Line(Gold.Light, 6));
    }));
}
