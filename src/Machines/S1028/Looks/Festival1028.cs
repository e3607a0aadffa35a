/*
 * Paints a night scene from back to front: sky and stars, a ridge, two pagodas, the lake with its
 * glints, and last the lanterns and a dark border. Places come partly from the landscape's random
 * numbers and partly from fractions of its width, so the scene fills any width.
 */
namespace Pelmora.Content.S1028;

using SkiaSharp;

/// <summary>The night on which all lanterns rise, over the lake of the temple: where the pot is opened.</summary>
static class Festival1028
{
    const float Shore = 500;

    public static void Paint(Landscape l)
    {
        SKCanvas c = l.Canvas;
        SKColor[] sky = [Ink.Rgb("140a44"), Ink.Rgb("3c1478"), Ink.Rgb("a02c78"), Ink.Rgb("ff9a5a")];
        l.Haze = Ink.Rgb("a83c80");
        c.Box(new SKRect(0, 0, l.Width, Shore), 0, Ink.Down(0, Shore, sky));
        l.Specks(170, SKColors.White, 0.6f, 2.2f, 0, 330);
        l.Ridge(430, 120, Ink.Rgb("5a2470"), 0.4f, 0.9f, 240, Ink.Rgb("ffb08a"));
        foreach (float x in (ReadOnlySpan<float>)[0.17f, 0.83f])
        {
            // The glow is painted before the pagoda, so that it shines from behind it.
            l.Light(l.Width * x, Shore - 120, 230, Ink.Rgb("ffb04a"), 0.6f);
            l.Stand(l.Width * x, Shore, 330, 0, Places.Pagoda);
        }
        c.Box(new SKRect(0, Shore, l.Width, Landscape.Height), 0, Ink.Down(Shore, Landscape.Height, Ink.Rgb("d8607c"), Ink.Rgb("6a2080"), Ink.Rgb("1c0c4c")));
        // Thin bars of light on the water, 24 to 93 wide, with an opacity from 0.15 to 0.55.
        for (int i = 0; i < 90; i++)
            c.Box(SKRect.Create(l.Random.NextSingle() * l.Width, Shore + 6 + l.Random.Next(200), 24 + l.Random.Next(70), 2.4f), 1, Ink.Fill(Ink.Rgb("ffd08a", 0.15f + 0.4f * l.Random.NextSingle())));
        // The cube keeps most lanterns small: size 5 at i = 0, about 7 at 35 and 21 at 69. Size
        // grows with the order of painting, so near lanterns lie over far ones.
        for (int i = 0; i < 70; i++)
            DrawLantern(l, l.Random.NextSingle() * l.Width, 40 + l.Random.NextSingle() * 430, 5 + 17 * MathF.Pow(i / 70f, 3));
        l.Vignette(Ink.Rgb("100634"), 0.45f);
    }

    /// <summary>Of paper, and lit from below.</summary>
    static void DrawLantern(Landscape l, float x, float y, float size)
    {
        l.Light(x, y, size * 3.2f, Ink.Rgb("ff9a3a"), 0.6f);
        using SKPath paper = Shapes.Traced($"M{x - size * 0.6f} {y + size} Q{x - size * 1.1f} {y - size} {x} {y - size} Q{x + size * 1.1f} {y - size} {x + size * 0.6f} {y + size} Z");
        l.Canvas.Draw(paper, Ink.Down(y - size, y + size, Ink.Rgb("f0602c"), Ink.Rgb("ffa83c"), Ink.Rgb("fff4b0")));
    }
}
