namespace Pelmora.Content.S1063;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>What only Lucky Lion Dance has: lucky coins and the lion's silk.</summary>
static class Art1063
{
    static Shades Gold => Shades.Of(Tone.Gold);

    public static Sprite Coin(Tone enamel) => Art.Draw(new Picture($"luckycoin-{enamel}", 124, 124, c =>
    {
        Shades face = Shades.Of(enamel);
        using SKPath rim = Shapes.Star(62, 62, 59, 12, 0.88f, 0, 8);
        c.Draw(rim, Ink.Around(Gold.Edge, 4));
        c.Draw(rim, Ink.Down(4, 120, Gold.Shine, Gold.Light, Gold.Main, Gold.Dark));
        c.Disc(62, 62, 47, Ink.Fill(Gold.Edge));
        c.Disc(62, 62, 45, Ink.Round(62, 44, 66, face.Light, face.Main, face.Dark));
        foreach (float y in (ReadOnlySpan<float>)[31, 93])
        {
            using SKPath knot = Shapes.Star(62, y, 9, 4, 0.6f);
            c.Draw(knot, Ink.Fill(Gold.Light));
        }
    }));

    /// <summary>Jade scales with golden edges, which repeat from top to bottom.</summary>
    public static Sprite Silk(Vector2 size) => Art.Draw(new Picture("lionsilk", size.X, size.Y, c =>
    {
        const int Rows = 14, Columns = 3;
        float width = size.X / Columns, height = size.Y / Rows;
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

    public static Sprite Hem(Vector2 size) => Art.Draw(new Picture("lionhem", size.X, size.Y, c =>
    {
        SKRect edge = new SKRect(0, 0, size.X, size.Y).Grown(-5);
        c.Box(edge, 8, Ink.Line(Gold.Edge, 10));
        c.Box(edge, 8, Ink.Line(Gold.Light, 6));
    }));
}
