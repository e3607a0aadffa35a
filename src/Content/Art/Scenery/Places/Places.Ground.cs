/*
 * Holds the parts that several scenes share: a sun, rows of pictures along a ridge, and borders of
 * things or grass at the lower corners. They draw at once on the landscape they are given, so the
 * caller's order decides what covers what. Their chance values come from l.Random.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    internal static void Sun(Landscape l, float x, float y, float radius, SKColor color)
    {
        // Nothing is drawn under another sky, so scenes can call this without a test.
        if (l.HasOtherSky)
            return;
        // The glow reaches seven times the radius and goes first, so the disc stays crisp on top.
        l.Light(x, y, radius * 7, color, 0.85f);
        l.Canvas.Disc(x, y, radius, Ink.Round(x, y, radius, SKColors.White, color.Lighter(0.4f), color));
    }

    /// <summary>Things in a row along an edge, at chance places and sizes.</summary>
    internal static void Row(Landscape l, Func<float, float> edge, string[] pictures, int count, float smallest, float largest, float depth)
    {
        for (int i = 0; i < count; i++)
        {
            // One random spot per slot; pictures must not be empty, or the index below fails.
            float x = l.Width * (i + l.Random.NextSingle()) / count;
            // The 14 units sink the feet below the edge, so a ridge drawn afterwards hides them.
            l.Stand(x, edge(x) + 14, smallest + (largest - smallest) * l.Random.NextSingle(), depth, pictures[l.Random.Next(pictures.Length)], l.Random.Next(2) == 0);
        }
    }

    /// <summary>Small things along the lower rim, close to the viewer.</summary>
    static void Edge(Landscape l, string[] pictures, float size)
    {
        foreach (int side in (ReadOnlySpan<int>)[0, 1])
            for (int i = 0; i < 5; i++)
            {
                float x = i * l.Width * 0.046f + l.Random.Next(-8, 8);
                // The foot is at 738 to 749, below the 720 where the scenes end, so things are cut
                // off by the rim. Sizes fall from 1.15 to 0.75 towards the middle, and adding side
                // starts the right with another picture.
                l.Stand(side == 0 ? x : l.Width - x, 738 + l.Random.Next(0, 12), size * (1.15f - i * 0.1f), 0, pictures[(i + side) % pictures.Length], side == 1, tilt: l.Random.Next(-16, 16));
            }
    }

    static void Tufts(Landscape l, Tone tone)
    {
        foreach (int side in (ReadOnlySpan<int>)[0, 1])
            for (int i = 0; i < 7; i++)
            {
                float x = i * l.Width * 0.05f + l.Random.Next(-10, 10);
                // Tufts shrink from 120 at the corner to 66, which leaves the middle open.
                l.Stand(side == 0 ? x : l.Width - x, 742, 120 - i * 9, 0, c => Flora.Grass(c, Shades.Of(tone), l.Random));
            }
    }
}
