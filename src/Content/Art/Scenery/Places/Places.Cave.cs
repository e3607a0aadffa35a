/*
 * Paints a cave with glowing crystals: cliffs close in from both sides, spikes hang from the top
 * and three clusters stand on the floor. Crystals draws one cluster around its foot at the origin,
 * and Stand sizes and places it.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Cave(Landscape l)
    {
        l.Haze = Ink.Rgb("5c3ca0");
        l.Sky(Ink.Rgb("140828"), Ink.Rgb("3c2078"), Ink.Rgb("6c3cb0"), Ink.Rgb("241044"));
        l.Light(l.Width / 2, 380, 600, Ink.Rgb("50d8ff"), 0.6f);
        // Depths run from far to near while the insets shrink, so the nearer cliffs leave the
        // farther ones in view towards the middle.
        foreach ((float depth, float inset) in (ReadOnlySpan<(float, float)>)[(0.7f, 300), (0.4f, 160), (0.1f, 50)])
            foreach (bool right in (ReadOnlySpan<bool>)[false, true])
                Cliff(l, right, inset * l.Share, depth);
        // Spikes are 68 wide at a step of 46, so they overlap into a closed ceiling; their lengths
        // run from 100 to 229.
        for (float x = 0; x < l.Width; x += 46)
            using (SKPath spike = Treasures.Polygon([new(x - 34, 0), new(x + 34, 0), new(x + 4, 100 + l.Random.Next(130))]))
                l.Canvas.Draw(spike, Ink.Shade(Ink.Across(x - 30, 0, x + 30, 0, Ink.Rgb("5c4494"), Ink.Rgb("1c1038"))));
        l.Ridge(600, 30, Ink.Rgb("34205c"), 0.05f, 0.7f, 200);
        foreach ((float x, float size, Tone tone) in
            (ReadOnlySpan<(float, float, Tone)>)[(l.Right + 20, 330, Tone.Teal), (l.Left - 10, 240, Tone.Pink), (l.Right - 60, 150, Tone.Gold)])
        {
            // The glow is drawn before its cluster so that it lies behind, centred halfway up:
            // size 330 puts it at y 435.
            l.Light(x, 600 - size / 2, size * 0.85f, Shades.Of(tone).Main, 0.7f);
            l.Stand(x, 620, size, 0, c => Crystals(c, Shades.Of(tone)));
        }
        l.Vignette(Ink.Rgb("080214"), 0.6f);
    }

    static void Crystals(SKCanvas c, Shades s)
    {
        // The order is the stacking: the upright crystal covers the two tall leaning ones, and the
        // two short ones stand in front.
        foreach ((float lean, float high) in (ReadOnlySpan<(float, float)>)[(-16, 74), (18, 80), (0, 100), (-36, 50), (38, 46)])
        {
            using SKPath whole = Shapes.Traced($"M-5 4 L-9 {14 - high} L0 {-high} L9 {14 - high} L5 4 Z");
            using SKPath lit = Shapes.Traced($"M-5 4 L-9 {14 - high} L0 {-high} L1 {17 - high} L0 4 Z");
            c.Save();
            // Rotation is about the origin, so the crystals fan out from one foot; Save and
            // Restore stop the angles from adding up.
            c.RotateDegrees(lean);
            c.Draw(whole, Ink.Down(-high, 0, s.Main, s.Edge));
            c.Draw(lit, Ink.Down(-high, 0, s.Shine, s.Light, s.Dark));
            c.Restore();
        }
    }
}
