/*
 * Paints a savanna at sunset, with ridges from far to near and animals standing between them.
 * Acacias spreads small trees along a ridge, and Acacia draws one tree, also used for the two
 * large ones that frame the scene.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Savanna(Landscape l)
    {
        l.Haze = Ink.Rgb("ffb878");
        l.Sky(Ink.Rgb("7a2a5c"), Ink.Rgb("e0583c"), Ink.Rgb("ff9c3c"), Ink.Rgb("ffe08a"));
        Sun(l, l.Right, 350, 90, Ink.Rgb("ffd860"));
        l.Clouds(Ink.Rgb("ffd0a0"), 50, 330, 1.8f, 1, 5);
        l.Ridge(440, 60, Ink.Rgb("a8503c"), 0.6f, 0.4f, 340, Ink.Rgb("fff0b0"));
        l.Ridge(500, 24, Ink.Rgb("c87830"), 0.32f, 0, 400, Ink.Rgb("fff0a0"), 0.6f, edge => Acacias(l, edge, 7, 0.4f));
        l.Stand(l.Left, 545, 110, 0.2f, "elephant");
        l.Stand(l.Right - 20, 545, 150, 0.1f, "giraffe");
        l.Ridge(590, 26, Ink.Rgb("a8582a"), 0.08f, 0, 420, Ink.Rgb("ffd88a"), 0.6f);
        foreach ((float x, bool flip) in (ReadOnlySpan<(float, bool)>)[(0.01f, false), (0.99f, true)])
            l.Stand(l.Width * x, 700, 560, 0, c => Acacia(c, 0), flip);
        Tufts(l, Tone.Gold);
        l.Vignette(Ink.Rgb("3a0c2c"), 0.6f);
    }

    static void Acacias(Landscape l, Func<float, float> edge, int count, float depth)
    {
        for (int i = 0; i < count; i++)
        {
            // One tree per slot of Width / count keeps them apart.
            float x = l.Width * (i + l.Random.NextSingle()) / count;
            // The foot sinks 6 below the edge so that no tree floats. The lambda captures the
            // loop's i, so Stand has to draw before the loop moves on.
            l.Stand(x, edge(x) + 6, 80 + l.Random.Next(60), depth, c => Acacia(c, i), l.Random.Next(2) == 0);
        }
    }

    /// <summary>A tree whose crown is a flat roof.</summary>
    static void Acacia(SKCanvas c, int seed)
    {
        using SKPath trunk = Shapes.Svg("M-5 4 Q-2 -30 -8 -50 Q-14 -62 -28 -70 L-25 -73 Q-10 -66 -3 -54 Q2 -66 14 -76 L17 -73 Q6 -62 3 -46 Q2 -24 6 4 Z");
        c.Draw(trunk, Ink.Down(-76, 4, Ink.Rgb("6a3420"), Ink.Rgb("2c1010")));
        // A generator of its own gives the same crown for the same seed and leaves l.Random alone.
        Random random = new(seed + 3);
        for (int layer = 0; layer < 3; layer++)
            for (int i = 0; i < 9; i++)
            {
                // The sine bends a layer into a low arch: it lifts the middle oval by 9 and the
                // outer ones by about 1.6.
                float x = -46 + i * 11.5f + random.Next(-4, 4), y = -74 - layer * 6 - 9 * MathF.Sin((i + 0.5f) / 9 * MathF.PI);
                // Needs the float division: the layers mix at 0, 0.5 and 1, from dark below to
                // light on top.
                SKColor leaf = Ink.Mix(Ink.Rgb("2c4a1c"), Ink.Rgb("a8b83c"), layer / 2f);
                c.Oval(x, y, 11, 5.5f - layer, Ink.Fill(leaf));
            }
    }
}
