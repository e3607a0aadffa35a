namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Castle(Landscape l)
    {
        l.Haze = Ink.Rgb("b49ae8");
        l.Sky(Ink.Rgb("1c1a5c"), Ink.Rgb("5a3a9c"), Ink.Rgb("c878c8"), Ink.Rgb("ffd0a8"));
        l.Specks(120, SKColors.White, 0.5f, 2.2f, 0, 300);
        Sun(l, l.Width * 0.5f, 230, 88, Ink.Rgb("fff6dc"));
        l.Clouds(Ink.Rgb("ffc8e0"), 60, 360, 2.4f, 0.9f, 3.4f);
        l.Ridge(430, 120, Ink.Rgb("5a4a9c"), 0.6f, 0.8f, 280, Ink.Rgb("ffe0f0"));
        l.Stand(l.Width * 0.5f, 590, 500, 0.3f, "castle");
        l.Mist(420, 620, 0.4f);
        l.Ridge(560, 40, Ink.Rgb("3a6a6c"), 0.2f, 0.1f, 300, Ink.Rgb("d8f0c0"), 0.6f, edge => Row(l, edge, ["evergreen-tree", "deciduous-tree"], 16, 70, 150, 0.3f));
        l.Ridge(645, 24, Ink.Rgb("2c5a4c"), 0, 0.1f, 360, Ink.Rgb("c0f0a0"));
        foreach (float x in (ReadOnlySpan<float>)[0.05f, 0.95f])
            l.Stand(l.Width * x, 740, 700, 0, Tower);
        Edge(l, ["rose", "mushroom", "rose", "shield"], 100);
        l.Specks(60, Ink.Rgb("fff2a0"), 1, 4, 260, 700, 0.4f);
        l.Vignette(Ink.Rgb("140a38"), 0.6f);
    }

    static void Tower(SKCanvas c)
    {
        Shades stone = new(Ink.Rgb("f0e8ff"), Ink.Rgb("a89cc8"), Ink.Rgb("736a98"), Ink.Rgb("413c66"), Ink.Rgb("1a1838"));
        c.Box(new SKRect(-9, -88, 9, 4), 0, Ink.Shade(Ink.Across(-9, 0, 9, 0, stone.Dark, stone.Light, stone.Main, stone.Edge)));
        for (int row = 0; row < 19; row++)
            for (int i = 0; i < 4 - row % 2; i++)
                c.Box(SKRect.Create(i * 4.5f - 8.6f + row % 2 * 2.2f, -84 + row * 4.6f, 3.6f, 3.4f), 0.5f, Ink.Line(stone.Edge.Fade(0.3f), 0.4f));
        c.Box(new SKRect(-11.5f, -94, 11.5f, -85), 0.5f, Ink.Shade(Ink.Across(-11, 0, 11, 0, stone.Main, stone.Shine, stone.Main, stone.Dark)));
        foreach (float x in (ReadOnlySpan<float>)[-11.5f, -5.6f, 0.4f, 6.4f])
            c.Box(new SKRect(x, -98, x + 4.6f, -93), 0.4f, Ink.Shade(Ink.Across(x, 0, x + 4, 0, stone.Light, stone.Main)));
        c.Box(new SKRect(-2.2f, -72, 2.2f, -62), 2.2f, Ink.Down(-72, -62, Ink.Rgb("fff0a0"), Ink.Rgb("ff9a3c")));
        Shades red = Shades.Of(Tone.Red);
        using SKPath banner = Shapes.Svg("M-5 -54 H5 V-26 L0 -31 L-5 -26 Z");
        c.Draw(banner, Ink.Down(-54, -26, red.Light, red.Main, red.Dark));
        using SKPath star = Shapes.Star(0, -43, 3.4f);
        c.Draw(star, Ink.Fill(Shades.Of(Tone.Gold).Light));
    }
}
