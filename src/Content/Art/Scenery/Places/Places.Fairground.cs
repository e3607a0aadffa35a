/*
 * Paints a fair by day, with trees and tents behind a hill, a big wheel and a tent nearer, and
 * pennants across the top. Bunting comes after the scenery so that its string hangs in front.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Fairground(Landscape l)
    {
        l.Haze = Ink.Rgb("ffe8d0");
        l.Sky(Ink.Rgb("18a8d8"), Ink.Rgb("78e0e8"), Ink.Rgb("fff0c8"), Ink.Rgb("ffd890"));
        l.Clouds(SKColors.White, 40, 330, 2.4f, 1.1f, 3);
        l.Ridge(470, 40, Ink.Rgb("58b868"), 0.45f, 0, 320, behind: edge => Row(l, edge, ["deciduous-tree", "circus-tent"], 14, 70, 120, 0.45f));
        l.Stand(l.Right + 10, 550, 350, 0.08f, "ferris-wheel");
        l.Ridge(570, 14, Ink.Rgb("f0b860"), 0.05f, 0, 460, Ink.Rgb("fff0c0"), 0.4f);
        l.Stand(l.Left, 600, 240, 0, "circus-tent");
        Bunting(l, 84);
        l.Vignette(Ink.Rgb("7a2a50"), 0.4f);
    }

    /// <summary>A string of pennants that hangs in four bows.</summary>
    static void Bunting(Landscape l, float top)
    {
        // Pennants are 32 wide and share their upper corners, so the string has no gaps; the last
        // may run past the right rim.
        for (int i = 0; i * 32 < l.Width; i++)
        {
            float x = i * 32;
            using SKPath pennant = Treasures.Polygon([new(x, Sag(x)), new(x + 32, Sag(x + 32)), new(x + 16, Sag(x + 16) + 38)]);
            Shades cloth = Shades.Of(bright[i % bright.Length]);
            l.Canvas.Draw(pennant, Ink.Down(Sag(x), Sag(x) + 38, cloth.Light, cloth.Main));
        }

        // The sine covers two full turns across the width, and its absolute value makes four bows.
        // At a quarter of the width the string is at top, at an eighth 46 lower.
        float Sag(float x) => top + 46 * MathF.Abs(MathF.Sin(x / l.Width * MathF.PI * 4));
    }
}
