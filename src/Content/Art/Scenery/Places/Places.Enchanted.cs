/*
 * Paints a glowing forest in three layers of trunks, with mushrooms, grass and drifting lights in
 * front. Trunk builds one tree as a closed outline, using Noise.Line to make the bark uneven.
 * Places, sizes and seeds come from the one sequence in l.Random, so an added draw changes what
 * follows it.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Enchanted(Landscape l)
    {
        l.Haze = Ink.Rgb("3c7aa8");
        l.Sky(Ink.Rgb("0c1440"), Ink.Rgb("1c3c7c"), Ink.Rgb("2a7a9a"), Ink.Rgb("1c4a5c"));
        l.Light(l.Width / 2, 200, 520, Ink.Rgb("a0f0ff"), 0.8f);
        // Far trunks are many and thin, near ones few and wide. Mist follows each layer, so the
        // farthest lies under three veils and the nearest under one.
        foreach ((float depth, int count, float size) in (ReadOnlySpan<(float, int, float)>)[(0.78f, 13, 34), (0.5f, 8, 56), (0.2f, 5, 92)])
        {
            for (int i = 0; i < count; i++)
                Trunk(l, l.Width * (i + l.Random.NextSingle()) / count, size * l.Share, depth);
            l.Mist(260, 680, 0.4f);
        }
        l.Beams(7, Ink.Rgb("b0f8ff"), 0.4f);
        l.Ridge(620, 26, Ink.Rgb("1c5a4c"), 0.05f, 0, 300, Ink.Rgb("a0ffd8"));
        foreach ((float x, float size, float turn) in
            (ReadOnlySpan<(float, float, float)>)[(0.05f, 300, 200), (0.15f, 170, 60), (0.95f, 300, 260), (0.85f, 180, 0), (0.24f, 90, 130), (0.77f, 90, 310)])
        {
            l.Light(l.Width * x, 690 - size * 0.6f, size * 1.1f, Ink.Rgb("60e8ff"), 0.45f);
            l.Stand(l.Width * x, 650, size, 0, "mushroom", x > 0.5f, turn: turn);
        }
        Tufts(l, Tone.Teal);
        for (int i = 0; i < 34; i++)
            l.Light(l.Random.NextSingle() * l.Width, 160 + l.Random.NextSingle() * 500, 9 + l.Random.Next(15), Ink.Rgb(l.Random.Next(2) == 0 ? "fff6a0" : "a0fff0"), 1);
        l.Vignette(Ink.Rgb("020820"), 0.7f);
    }

    static void Trunk(Landscape l, float x, float wide, float depth)
    {
        // A seed of its own gives a trunk bumps that others are unlikely to share.
        int own = l.Random.Next(1000);
        SKColor bark = Ink.Mix(Ink.Rgb("122c4c"), l.Haze, depth * 0.85f);
        using SKPathBuilder side = new();
        side.MoveTo(x - wide, 720);
        // Half the width is about 0.45 of wide down to y 480, then grows with the square to 0.95
        // at 720, which forms the roots; the noise adds up to 0.12 either way.
        for (float y = 720; y >= -10; y -= 12)
            side.LineTo(x - wide * (0.45f + 0.5f * MathF.Pow(MathF.Max(0, y - 480) / 240, 2) + 0.12f * Noise.Line(y / 90, own, 2)), y);
        // Coming back down makes one closed loop, and the shifted seed keeps the right side from
        // mirroring the left.
        for (float y = -10; y <= 720; y += 12)
            side.LineTo(x + wide * (0.45f + 0.5f * MathF.Pow(MathF.Max(0, y - 480) / 240, 2) + 0.12f * Noise.Line(y / 90, own + 7, 2)), y);
        side.Close();
        using SKPath trunk = side.Detach();
        l.Canvas.Draw(trunk, Ink.Shade(Ink.Across(x - wide * 0.6f, 0, x + wide * 0.6f, 0, bark.Darker(0.3f), bark.Lighter(0.1f), bark, bark.Darker(0.5f))));
        // The pale rim fades with distance: its opacity is 0.2 at depth 0.2 and 0.055 at 0.78.
        l.Canvas.Draw(trunk, Ink.Line(Ink.Rgb("9af0ff", 0.25f * (1 - depth)), 2.4f));
    }
}
