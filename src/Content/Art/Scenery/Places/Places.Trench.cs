/*
 * Paints the deep sea: dim beams, three pairs of cliffs closing in from the sides, a ridge, and
 * glowing corals and jellyfish in the dark. Cliff builds a rock wall against the left side and
 * mirrors it for the right. Glowing puts a coral in front of a light of its own colour.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Trench(Landscape l)
    {
        Water(l, "2f7fd0", "14489c", "0a2464", "050f36", "030820");
        l.Beams(5, Ink.Rgb("7fc8ff"), 0.25f, 0.1f, 520);
        // From far to near. The far walls reach farthest in, so they stay visible beside the
        // nearer ones drawn over them.
        foreach ((float depth, float inset) in (ReadOnlySpan<(float, float)>)[(0.75f, 320), (0.5f, 190), (0.2f, 70)])
            foreach (bool right in (ReadOnlySpan<bool>)[false, true])
                Cliff(l, right, inset * l.Share, depth);
        l.Ridge(650, 40, Ink.Rgb("143060"), 0.15f, 0.6f, 200);
        for (int i = 0; i < 14; i++)
        {
            float x = l.Random.NextSingle() * l.Width, y = 420 + l.Random.NextSingle() * 260;
            l.Light(x, y, 60 + l.Random.Next(60), Shades.Of(bright[l.Random.Next(bright.Length)]).Main, 0.5f);
        }
        Corners(l, (x, y, size, side) => Glowing(l, x, y, size));
        l.Stand(l.Width * 0.16f, 300, 120, 0.1f, "jellyfish");
        l.Light(l.Width * 0.16f, 250, 150, Ink.Rgb("8a7bff"), 0.5f);
        l.Stand(l.Width * 0.87f, 220, 84, 0.3f, "jellyfish", turn: 60);
        l.Light(l.Width * 0.87f, 190, 110, Ink.Rgb("5ad8ff"), 0.5f);
        l.Specks(130, Ink.Rgb("9fe8ff"), 0.6f, 2.6f);
        l.Bubbles(18);
        l.Vignette(Ink.Rgb("01030f"), 0.8f);
    }

    static void Cliff(Landscape l, bool right, float inset, float depth)
    {
        // One number seeds both the outline and the texture, so each wall gets a shape of its own.
        int own = l.Random.Next(10000);
        SKCanvas c = l.Canvas;
        c.Save();
        if (right)
            c.Scale(-1, 1, l.Width / 2, 0);
        using SKPathBuilder edge = new();
        // The path starts and ends 10 outside the picture, which keeps its straight sides and
        // their light line out of view.
        edge.MoveTo(-10, -10);
        // The y / 1600 narrows the trench towards the bottom: at y = 640 an inset of 320 gains
        // another 128.
        for (float y = -10; y <= 730; y += 6)
            edge.LineTo(inset * (0.55f + 0.5f * Math.Abs(Noise.Line(y / 130, own, 5)) + y / 1600), y);
        edge.LineTo(-10, 730);
        edge.Close();
        using SKPath wall = edge.Detach();
        SKColor rock = Ink.Mix(Ink.Rgb("1c3c74"), l.Haze, depth * 0.8f);
        c.Draw(wall, Ink.Shade(Ink.Across(0, 0, inset * 1.2f, 0, rock.Darker(0.6f), rock)));
        c.Within(wall, () =>
        {
            using SKPaint texture = Ink.Shade(Noise.Tile(0.8f, 1.8f, own, own));
            // The texture weakens with distance, from 0.6 at depth 0.2 to about 0.19 at depth
            // 0.75.
            texture.ColorFilter = Colors.Patches(Ink.Rgb("000014"), 0.75f * (1 - depth), 0.42f);
            c.DrawPaint(texture);
            // Drawn inside the clip, so the glow falls only on the rock and not on the water
            // beside it.
            c.Draw(wall, Ink.Line(Ink.Rgb("7fc0ff").Fade(0.5f * (1 - depth * 0.6f)), 5).Soft(3));
        });
        c.Restore();
    }

    static void Glowing(Landscape l, float x, float y, float size)
    {
        // Picked once, so the light and the coral match.
        Tone tone = bright[l.Random.Next(bright.Length)];
        l.Light(x, y - size * 0.4f, size * 1.3f, Shades.Of(tone).Main, 0.55f);
        l.Stand(x, y, size, 0.12f, c => corals[l.Random.Next(corals.Length)](c, Shades.Of(tone), l.Random));
    }
}
