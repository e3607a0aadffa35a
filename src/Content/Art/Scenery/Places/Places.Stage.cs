/*
 * Paints a concert stage: crossing spotlights and blurred lights at the back, then the floor with
 * its footlights, the curtains and the instruments. The floor comes after the beams, which run on
 * to 640, and cuts them off at 560. Curtain draws only the left side, and the loop over the sides
 * mirrors it for the right.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Stage(Landscape l)
    {
        SKCanvas c = l.Canvas;
        l.Haze = Ink.Rgb("8a2a6a");
        l.Sky(Ink.Rgb("12041c"), Ink.Rgb("4a0c4c"), Ink.Rgb("a0246a"), Ink.Rgb("2a0830"));
        Tone[] tones = [Tone.Pink, Tone.Teal, Tone.Gold, Tone.Purple, Tone.Blue, Tone.Coral];
        for (int i = 0; i < 6; i++)
        {
            // The beams start in order from left to right but land in reverse, so they cross. The
            // first runs from 0.08 to 0.86 of the width, the last from 0.92 to 0.14.
            float from = l.Width * (0.08f + i * 0.168f), to = l.Width * (0.86f - i * 0.144f);
            using SKPath beam = Treasures.Polygon([new(from - 9, -10), new(from + 9, -10), new(to + 110, 640), new(to - 110, 640)]);
            c.Draw(beam, Ink.Down(0, 640, Shades.Of(tones[i]).Light.Fade(0.75f), Shades.Of(tones[i]).Main.Fade(0.05f)).Soft(6).With(SKBlendMode.Screen));
        }
        for (int i = 0; i < 70; i++)
            l.Light(l.Random.NextSingle() * l.Width, 60 + l.Random.NextSingle() * 430, 10 + l.Random.Next(34), Shades.Of(tones[l.Random.Next(6)]).Light, 0.6f);
        c.Box(new SKRect(0, 560, l.Width, 720), 0, Ink.Down(560, 720, Ink.Rgb("e0589a"), Ink.Rgb("5a1450"), Ink.Rgb("1c0420")));
        for (float x = 20; x < l.Width; x += 40)
        {
            // The outer colour has alpha 0, so the glow fades out without a rim.
            c.Disc(x, 566, 13, Ink.Round(x, 566, 13, Ink.Rgb("fff2b0"), Ink.Rgb("ffc040", 0)));
            c.Disc(x, 566, 4.5f, Ink.Fill(SKColors.White));
        }
        foreach (int side in (ReadOnlySpan<int>)[0, 1])
        {
            c.Save();
            if (side == 1)
                c.Scale(-1, 1, l.Width / 2, 0);
            Curtain(c, 190 * l.Share);
            c.Restore();
        }
        foreach ((float x, string picture, float size) in
            (ReadOnlySpan<(float, string, float)>)[(0.1f, "guitar", 210), (0.21f, "drum", 120), (0.9f, "saxophone", 210), (0.79f, "microphone", 120)])
            l.Stand(l.Width * x, 716, size, 0, picture, x > 0.5f);
        l.Vignette(Ink.Rgb("0c0214"), 0.6f);
    }

    static void Curtain(SKCanvas c, float wide)
    {
        Shades red = Shades.Of(Tone.Red);
        // Goes from the innermost fold to the outer edge, so each fold covers the side of the one
        // before it.
        for (int i = 7; i >= 0; i--)
        {
            // Folds are wide / 6 across but only wide / 8 apart, so they overlap. The path pulls x
            // in to 0.82 at the foot, which gathers the cloth to the side. Invariant formatting
            // keeps a decimal comma out of the path.
            float x = i * wide / 8, fold = wide / 6;
            using SKPath cloth = Shapes.Svg(FormattableString.Invariant($"M{x} -10 L{x + fold} -10 Q{x * 0.72f + fold} 380 {x * 0.82f + fold} 610 L{x * 0.82f - 4} 610 Q{x * 0.72f} 380 {x} -10 Z"));
            c.Draw(cloth, Ink.Shade(Ink.Across(x * 0.8f, 0, x + fold, 0, red.Edge, red.Main, red.Dark, red.Edge)));
        }
        // The rail comes last to hide the top of the folds, and at 1.3 times the width it reaches
        // past them.
        c.Box(new SKRect(-5, -10, wide * 1.3f, 26), 6, Ink.Down(-10, 26, Shades.Of(Tone.Gold).Light, Shades.Of(Tone.Gold).Dark));
    }
}
