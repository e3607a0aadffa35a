/*
 * Paints a mountain top with two temples above the clouds. The banks come after the temples and
 * the second lies lower than the first, so the nearer cloud covers the farther one.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Olympus(Landscape l)
    {
        l.Haze = Ink.Rgb("e4ecff");
        l.Sky(Ink.Rgb("2c6cdc"), Ink.Rgb("7cb8f8"), Ink.Rgb("ffe8d0"), Ink.Rgb("ffffff"));
        Sun(l, l.Right - 30, 170, 48, Ink.Rgb("fff0b0"));
        l.Ridge(430, 170, Ink.Rgb("8c94d0"), 0.5f, 0.95f, 260, SKColors.White);
        l.Stand(l.Right, 480, 220, 0.08f, Temple);
        l.Stand(l.Left, 530, 160, 0.25f, Temple);
        CloudBank(l, 520, Ink.Rgb("d4d8f8"));
        CloudBank(l, 620, Ink.Rgb("f4e4f0"));
        l.Beams(8, Ink.Rgb("fff6d0"), 0.3f);
        l.Vignette(Ink.Rgb("28388c"), 0.4f);
    }

    static void CloudBank(Landscape l, float top, SKColor shade)
    {
        // Four rows, 50 apart. Neighbours stand 62 apart with a radius of at least 40, so the
        // discs overlap even when their heights differ by the full 29.
        for (float y = top; y < top + 160; y += 50)
            for (float x = -20; x < l.Width + 40; x += 62)
            {
                float radius = 40 + l.Random.Next(26), middle = y + l.Random.Next(30);
                l.Canvas.Disc(x, middle, radius, Ink.Down(middle - radius, middle + radius * 0.5f, SKColors.White, shade).Soft(2));
            }
    }
}
