/*
 * Paints the background from back to front: sky, light and clouds, then ridges, pagoda and trees,
 * then canes and lanterns. Each step covers what was painted before it, so the order of the calls
 * is the depth of the picture. Places across are mostly shares of the width, while heights are
 * fixed numbers.
 */
namespace Pelmora.Content.S1036;

using SkiaSharp;

/// <summary>A garden on a feast day: lanterns in a row, trees in blossom, and a pagoda below the mountains.</summary>
static class Garden1036
{
    public static void Paint(Landscape l)
    {
        l.Haze = Ink.Rgb("c8f0f4");
        l.Sky(Ink.Rgb("1490e0"), Ink.Rgb("5cc8f4"), Ink.Rgb("c4f4f0"), Ink.Rgb("fff0b8"));
        l.Light(l.Width * 0.3f, 170, 290, Ink.Rgb("fff6c0"), 0.9f);
        l.Clouds(SKColors.White, 90, 330, 2.2f, 1.1f, 3);
        l.Ridge(380, 200, Ink.Rgb("3c8cb8"), 0.55f, 0.8f, 170);
        l.Mist(330, 540, 0.6f);
        l.Ridge(500, 100, Ink.Rgb("28986c"), 0.3f, 0.7f, 200, Ink.Rgb("e0ffb0"));
        l.Stand(l.Right + 24, 560, 236, 0.08f, Places.Pagoda);
        DrawBlossoms(l, 0.16f, 590, 0.62f);
        l.Ridge(596, 24, Ink.Rgb("44b038"), 0, 0, 360, Ink.Rgb("f0ff90"));
        DrawBlossoms(l, 0.045f, 640, 0.95f);
        foreach (float x in (ReadOnlySpan<float>)[0.004f, 0.985f])
            Places.Cane(l, l.Width * x, 13 * l.Share);
        DrawLanterns(l);
        l.Specks(46, Ink.Rgb("ffc0dc"), 2, 5, 120, 640);
        l.Vignette(Ink.Rgb("0c3c50"), 0.4f);
    }

    static void DrawBlossoms(Landscape l, float x, float y, float size)
    {
        l.Canvas.Save();
        l.Canvas.Translate(l.Width * x, y);
        l.Canvas.Scale(size * l.Share);
        // Moves the middle of the tree's foot to the origin, so x and y name the spot where the
        // trunk stands and scaling keeps it there.
        l.Canvas.Translate(-Tree1036.Width / 2, -Tree1036.Height);
        Tree1036.Draw(l.Canvas, Shades.Of(Ink.Rgb("ff7cb4")), Shades.Of(Ink.Rgb("7a4434")));
        l.Canvas.Restore();
    }

    static void DrawLanterns(Landscape l)
    {
        // A quadratic curve reaches half the height of its control point, so the rope's control
        // points lie 2 * Sag down to make it hang by Sag.
        const float Top = 84, Sag = 15, Apart = 74, Size = 44;
        float span = l.Width / 2;
        using SKPath rope = Shapes.Svg(FormattableString.Invariant($"M0 {Top} Q{span / 2} {Top + 2 * Sag} {span} {Top} Q{span * 1.5f} {Top + 2 * Sag} {l.Width} {Top}"));
        l.Canvas.Draw(rope, Ink.Line(Ink.Rgb("7a1c14"), 3));
        for (float x = Apart / 2; x < l.Width; x += Apart)
        {
            // The same curve as the rope, with t running from 0 to 1 in each half. In the middle,
            // t = 0.5 gives 84 + 60 * 0.25 = 99, which is Top + Sag. Changing the rope means
            // changing this too.
            float t = x % span / span, y = Top + 4 * Sag * t * (1 - t);
            l.Light(x, y + Size / 2, 44, Ink.Rgb("ffc060"), 0.6f);
            Things.Picture(l.Canvas, "red-paper-lantern", SKRect.Create(x - Size / 2, y - 2, Size, Size));
        }
    }
}
