namespace Pelmora.Content.S1075;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>The book of the sphinx, its pages, and the lines that are drawn over them.</summary>
static class Art1075
{
    static Shades Gold => Shades.Of(Tone.Gold);

    /// <summary>Papyrus in a rim of gold and lapis, with a column of signs at each side.</summary>
    public static Sprite Page(Vector2 size) => Art.Draw(new Picture($"papyrus-{size.X}-{size.Y}", size.X, size.Y, c => DrawPage(c, new SKRect(1, 1, size.X - 1, size.Y - 1))));

    /// <summary>Lies open, 400 wide and 270 high before it is scaled.</summary>
    public static Sprite Book(float width) => Art.Draw(new Picture($"sphinxbook-{width}", width, width * 0.675f, c =>
    {
        c.Scale(width / 400);
        SKRect cover = new(3, 8, 397, 267);
        c.Box(cover.Grown(3), 16, Ink.Fill(Gold.Edge));
        c.Box(cover, 14, Ink.Down(0, 270, Gold.Shine, Gold.Main, Gold.Dark));
        c.Box(cover.Grown(-5), 10, Ink.Down(0, 270, Ink.Rgb("b0243a"), Ink.Rgb("5a0a1a")));
        DrawPage(c, new SKRect(16, 2, 200, 252));
        DrawPage(c, new SKRect(200, 2, 384, 252));
        c.Box(new SKRect(182, 4, 218, 250), 0, Ink.Shade(Ink.Across(182, 0, 218, 0, Gold.Edge.Fade(0), Gold.Edge.Fade(0.7f), Gold.Edge.Fade(0))));
    }));

    /// <summary>Round a cell that a line pays.</summary>
    public static Sprite Cube(Vector2 cell) => Art.Draw(new Picture("expandcube", cell.X, cell.Y, c =>
    {
        SKRect box = new(6, 6, cell.X - 6, cell.Y - 6);
        c.Box(box, 10, Ink.Line(Ink.Rgb("202030"), 12));
        c.Box(box, 10, Ink.Line(SKColors.White, 8));
    }));

    /// <summary>A line's way over one reel: from half way to the row before, through the middle, half way to the next.</summary>
    public static Sprite Stretch(Vector2 cell, int before, int after) => Art.Draw(new Picture($"expandline-{before}-{after}", cell.X, cell.Y + 20, c =>
    {
        float middle = cell.Y / 2 + 10;
        using SKPath way = Shapes.Traced($"M0,{middle + before * cell.Y / 2} L{cell.X / 2},{middle} L{cell.X},{middle + after * cell.Y / 2}");
        c.Draw(way, Ink.Line(Ink.Rgb("202030"), 13));
        c.Draw(way, Ink.Line(SKColors.White, 8));
    }));

    static void DrawPage(SKCanvas c, SKRect box)
    {
        c.Box(box, 8, Ink.Down(box.Top, box.Bottom, Gold.Shine, Gold.Main, Gold.Dark));
        c.Box(box.Grown(-3), 6, Ink.Fill(Ink.Rgb("1a4ab0")));
        c.Box(box.Grown(-6), 4, Ink.Round(box.MidX, box.MidY, box.Height * 0.8f, Ink.Rgb("fffbe0"), Ink.Rgb("f6dc98"), Ink.Rgb("d8a050")));
        for (int i = 0; 18 + i * 17 < box.Height - 14; i++)
        {
            DrawSign(c, box.Left + 14, box.Top + 18 + i * 17, i, Ink.Line(Ink.Rgb("8a4a14", 0.7f), 1.4f));
            DrawSign(c, box.Right - 14, box.Top + 18 + i * 17, i + 2, Ink.Line(Ink.Rgb("8a4a14", 0.7f), 1.4f));
        }
    }

    /// <summary>One of the sphinx's letters: an eye, water, an ankh or a pyramid.</summary>
    public static void DrawSign(SKCanvas c, float x, float y, int number, SKPaint paint)
    {
        string[] signs = ["m-4,0 a4,2.6 0 1 0 8,0 a4,2.6 0 1 0 -8,0", "m-4,2 l2,-4 l2,4 l2,-4 l2,4", "m0,6 v-7 m-4,1 h8 m-4,-1 a2,2.5 0 1 1 0.1,0", "m-4,4 l4,-8 l4,8 z"];
        using SKPath sign = Shapes.Traced($"M{x},{y} {signs[number % signs.Length]}");
        c.Draw(sign, paint);
    }
}
