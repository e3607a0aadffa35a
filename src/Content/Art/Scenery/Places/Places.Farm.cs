/*
 * Paints a farm in sunshine: hills, a ploughed field with house and tractor, then flowers up
 * close. Furrows lays its strips over the second hill, and the ridge at 600 is drawn later and
 * covers their lower part.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Farm(Landscape l)
    {
        l.Haze = Ink.Rgb("d8f2e8");
        l.Sky(Ink.Rgb("3aa0f0"), Ink.Rgb("8ad8fa"), Ink.Rgb("e0f8ff"), Ink.Rgb("fff4cc"));
        Sun(l, l.Right, 170, 52, Ink.Rgb("fff4a8"));
        l.Clouds(SKColors.White, 40, 330, 2.4f, 1.2f, 2.8f);
        l.Ridge(400, 60, Ink.Rgb("7cc46a"), 0.55f, 0, 300, Ink.Rgb("fffac0"), 0.5f, edge => Row(l, edge, ["deciduous-tree"], 14, 60, 110, 0.5f));
        l.Ridge(480, 50, Ink.Rgb("8ad04a"), 0.25f, 0, 320, Ink.Rgb("fffac0"));
        Furrows(l, 520);
        l.Stand(l.Right - 10, 510, 190, 0.1f, "house-with-garden");
        l.Stand(l.Left, 520, 130, 0.12f, "tractor");
        l.Ridge(600, 26, Ink.Rgb("5cb030"), 0, 0, 380, Ink.Rgb("e8ff90"));
        // These flowers stand before the last ridge, so they must follow it.
        foreach ((float x, float size, string picture) in
            (ReadOnlySpan<(float, float, string)>)[(0.05f, 190, "sunflower"), (0.13f, 150, "sunflower"), (0.98f, 230, "sunflower")])
            l.Stand(l.Width * x, 705, size, 0, picture, x > 0.5f);
        Edge(l, ["sunflower", "tulip", "sheaf-of-rice", "sunflower"], 120);
        l.Vignette(Ink.Rgb("1a4a2a"), 0.45f);
    }

    static void Furrows(Landscape l, float top)
    {
        for (int i = -12; i <= 12; i++)
        {
            // The 25 strips spread towards the viewer: 46 apart and 20 wide at the top, 170 apart
            // and 84 wide at 720. The gaps let the ground beneath show as green rows.
            float far = l.Width / 2 + i * 46, near = l.Width / 2 + i * 170;
            using SKPath row = Treasures.Polygon([new(far - 10, top), new(far + 10, top), new(near + 42, 720), new(near - 42, 720)]);
            l.Canvas.Draw(row, Ink.Down(top, 720, Ink.Rgb("f0d060"), Ink.Rgb("c8942c")));
        }
        // Mist across the upper ends softens the hard line where the strips begin.
        l.Mist(top - 40, top + 60, 0.4f);
    }
}
