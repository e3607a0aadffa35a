namespace Pelmora.Content.S1005;

using SkiaSharp;

/// <summary>The great wheel stands between lit tents, on a square of boards. Of this scene the middle three quarters are always seen.</summary>
static class Midway1005
{
    const float Ground = 505;

    static readonly string[] bulbs = ["ffd24a", "ff6a8a", "6ae0ff", "a8ff8a"];

    public static void Paint(Landscape l)
    {
        SKCanvas c = l.Canvas;
        l.Haze = Ink.Rgb("8a4ca8");
        c.Box(new SKRect(0, 0, l.Width, Landscape.Height), 0, Ink.Down(0, Ground, Ink.Rgb("0c0a3c"), Ink.Rgb("2c1c80"), Ink.Rgb("7a38b0"), Ink.Rgb("f08aa8")));
        l.Specks(190, SKColors.White, 0.6f, 2.2f, 60, 330);
        l.Stand(l.Width * 0.3f, Ground, 330, 0.25f, "ferris-wheel");
        DrawCoaster(l, l.Width * 0.72f);
        foreach ((float x, float size, float depth) in (ReadOnlySpan<(float, float, float)>)
            [(0.4f, 130, 0.25f), (0.6f, 130, 0.25f), (0.24f, 170, 0.1f), (0.76f, 170, 0.1f), (0.05f, 240, 0), (0.95f, 240, 0), (0.15f, 210, 0), (0.85f, 210, 0)])
        {
            l.Light(l.Width * x, Ground - size * 0.3f, size, Ink.Rgb("ffc86a"), 0.5f);
            l.Stand(l.Width * x, Ground + 12, size, depth, "circus-tent");
        }
        DrawSquare(l);
        DrawBulbs(l, 150, 60, 3);
        DrawBulbs(l, 120, 90, 2);
        l.Vignette(Ink.Rgb("0c0634"), 0.4f);
    }

    /// <summary>The picture breaks off at the top of the hill, so its mirror image leads down again.</summary>
    static void DrawCoaster(Landscape l, float x)
    {
        const float Size = 290, Slope = 269;
        l.Stand(x, Ground, Size, 0.3f, "roller-coaster");
        l.Stand(x + Slope * l.Share, Ground, Size, 0.3f, "roller-coaster", flip: true);
    }

    /// <summary>Boards that run towards the wheel, with the light of the tents on them.</summary>
    static void DrawSquare(Landscape l)
    {
        const int Boards = 26;
        SKCanvas c = l.Canvas;
        c.Box(new SKRect(0, Ground, l.Width, Landscape.Height), 0, Ink.Down(Ground, Landscape.Height, Ink.Rgb("e08a7a"), Ink.Rgb("8a3c78"), Ink.Rgb("3c1858")));
        for (int i = -Boards; i <= Boards; i++)
            c.DrawLine(l.Width / 2 + i * 34, Ground, l.Width / 2 + i * 110, Landscape.Height, Ink.Line(Ink.Rgb("2c0e48", 0.45f), 3));
        c.Box(new SKRect(0, Ground - 3, l.Width, Ground + 4), 0, Ink.Fill(Ink.Rgb("ffd08a")));
        for (int i = 0; i < 7; i++)
            c.Oval(l.Width * (i + 0.5f) / 7, Ground + 44 + i % 2 * 30, 120, 20, Ink.Fill(Ink.Rgb(bulbs[i % bulbs.Length], 0.3f)).Soft(14).With(SKBlendMode.Screen));
    }

    /// <summary>A string of lamps that hangs in bows.</summary>
    static void DrawBulbs(Landscape l, float top, float sag, int bows)
    {
        for (int i = 0; i * 26 < l.Width; i++)
        {
            float x = i * 26, y = top + sag * MathF.Abs(MathF.Sin(x / l.Width * MathF.PI * bows));
            SKColor color = Ink.Rgb(bulbs[i % bulbs.Length]);
            l.Light(x, y, 22, color, 0.8f);
            l.Canvas.Disc(x, y, 4.5f, Ink.Fill(color.Lighter(0.5f)));
        }
    }
}
