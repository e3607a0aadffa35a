/*
 * Paints a land of sweets from back to front, with two rows of pictures tied to ridges and larger
 * ones near the sides. The haze is set before the sky and ridges are drawn.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Candy(Landscape l)
    {
        l.Haze = Ink.Rgb("ffd6ee");
        l.Sky(Ink.Rgb("7a7cf0"), Ink.Rgb("c49af6"), Ink.Rgb("ffb6e0"), Ink.Rgb("fff0d8"));
        l.Light(l.Width / 2, 220, 480, SKColors.White, 0.6f);
        l.Clouds(SKColors.White, 30, 340, 2.6f, 1.2f, 2.4f);
        // The callback receives the ridge's edge as a function of x, so Row can set its pictures
        // on the uneven line.
        l.Ridge(420, 60, Ink.Rgb("ff9ad0"), 0.5f, 0, 300, SKColors.White, 0.25f, edge => Row(l, edge, ["lollipop", "ice-cream", "cupcake", "soft-ice-cream"], 12, 70, 150, 0.42f));
        l.Ridge(530, 60, Ink.Rgb("8ee0c8"), 0.2f, 0, 260, SKColors.White, 0.25f, edge => Row(l, edge, ["lollipop", "candy", "cupcake", "doughnut", "cookie"], 10, 90, 190, 0.16f));
        l.Ridge(640, 30, Ink.Rgb("ff7ab8"), 0, 0, 360, Ink.Rgb("fff0fa"), 0.25f);
        // The test x > 0.5f separates the sides: the lollipop at 0.95 gets a turn of 130, its twin
        // at 0.05 gets 0.
        foreach ((float x, float size, string picture) in
            (ReadOnlySpan<(float, float, string)>)[(0.05f, 400, "lollipop"), (0.16f, 210, "cupcake"), (0.95f, 400, "lollipop"), (0.84f, 210, "doughnut")])
            l.Stand(l.Width * x, 650, size, 0, picture, x > 0.5f, turn: x > 0.5f ? 130 : 0);
        Edge(l, ["candy", "strawberry", "cherries", "chocolate-bar"], 96);
        l.Specks(90, SKColors.White, 0.8f, 4, 0, 500);
        l.Vignette(Ink.Rgb("6a1a7a"), 0.45f);
    }
}
