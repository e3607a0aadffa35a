/*
 * Paints a bamboo grove from the sky forward: ridges and mist, a pagoda, then canes near both
 * sides, grass and a vignette. Later calls cover earlier ones, so their order sets what stands in
 * front.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Bamboo(Landscape l)
    {
        l.Haze = Ink.Rgb("e0f4dc");
        l.Sky(Ink.Rgb("8cd4d8"), Ink.Rgb("d8f4e0"), Ink.Rgb("fff8d8"), Ink.Rgb("b8e0b0"));
        l.Ridge(360, 190, Ink.Rgb("4c9890"), 0.65f, 0.8f, 170);
        l.Mist(300, 560, 0.7f);
        l.Ridge(500, 110, Ink.Rgb("3c8868"), 0.4f, 0.7f, 200);
        l.Stand(l.Right - 20, 540, 220, 0.25f, Pagoda);
        l.Ridge(600, 24, Ink.Rgb("4c9c48"), 0, 0, 360, Ink.Rgb("e8ff90"));
        foreach (float x in (ReadOnlySpan<float>)[0.01f, 0.05f, 0.1f, 0.14f, 0.96f, 0.995f])
            Cane(l, l.Width * x, (10 + l.Random.Next(8)) * l.Share);
        Tufts(l, Tone.Green);
        l.Vignette(Ink.Rgb("0c4030"), 0.45f);
    }

    internal static void Cane(Landscape l, float x, float half)
    {
        Shades s = Shades.Of(Ink.Rgb("6cb838"));
        // The first segment starts up to 89 above the top, so the joints of neighbouring canes
        // don't line up. Segments are 102 high at a step of 104, which leaves a gap of 2 as the
        // joint.
        for (float y = -l.Random.Next(90); y < Landscape.Height; y += 104)
        {
            l.Canvas.Box(new SKRect(x - half, y, x + half, y + 102), 5, Ink.Shade(Ink.Across(x - half, 0, x + half, 0, s.Dark, s.Light, s.Main, s.Edge)));
            if (l.Random.Next(2) == 0)
                Leaf(l, x, y, 64 * l.Share, l.Random.Next(2) == 0 ? -24 : 204);
        }
    }
}
