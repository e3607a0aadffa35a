/*
 * Paints a coral reef: two ridges with gardens along their edges and a shoal between them, then
 * mist, sand and the large corals in front.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Reef(Landscape l)
    {
        Water(l, "c9fff4", "4fdcf2", "1591d8", "0b55a8", "083a7e");
        l.Beams(9, Ink.Rgb("d8fff8"), 0.42f);
        l.Ridge(430, 90, Ink.Rgb("1f6fa8"), 0.82f, 0.7f, 300, behind: edge => Garden(l, edge, 26, 40, 84, 0.78f));
        l.Shoal(l.Width * 0.24f, 210, 26, 90, Ink.Rgb("0d5ea6"));
        l.Ridge(540, 70, Ink.Rgb("2a6f9a"), 0.5f, 0.5f, 240, behind: edge => Garden(l, edge, 24, 70, 140, 0.42f));
        l.Mist(420, 690, 0.35f);
        Sand(l, 640, "fff0c0", "2f9ac0");
        // Corals shrink towards the middle: 50 from the nearer side gives 300 - 40 = 260.
        foreach (float x in (ReadOnlySpan<float>)[l.Left - 60, l.Right + 70, l.Left + 30, l.Right - 10])
            Coral(l, x, 650, 300 - 0.8f * Math.Min(x, l.Width - x), 0.05f);
        Corners(l, (x, y, size, side) => Coral(l, x, y, size, 0));
        Finish(l);
    }
}
