/*
 * Supplies the steps that an underwater place is put together from. Water goes first, because it
 * sets the haze colour that Finish darkens for its vignette, and Finish goes last to lay bubbles,
 * specks and vignette over the rest. Between them Sand lays the floor, while Garden and Corners
 * spread things along a ridge and in the lower corners. Coral picks kind, tone and side from
 * l.Random, so the order of calls decides the picture.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    /// <summary>
    /// Branches is listed twice, so an even draw picks it two times in five.
    /// </summary>
    static readonly Action<SKCanvas, Shades, Random>[] corals = [Flora.Branches, Flora.Tubes, Flora.Boulder, Flora.Fan, Flora.Branches];

    static readonly Tone[] pale = [Tone.Teal, Tone.Purple, Tone.Blue, Tone.Pink, Tone.Green];

    static readonly Tone[] bright = [Tone.Coral, Tone.Pink, Tone.Gold, Tone.Purple, Tone.Teal, Tone.Red, Tone.Green];

    /// <summary>
    /// The factory paints one 256 by 256 tile, which Sand repeats over the floor. The snapshot
    /// stays usable after its surface is disposed.
    /// </summary>
    static readonly Pattern caustics = new(SKColors.Aqua, () =>
    {
        using SKSurface surface = SKSurface.Create(new SKImageInfo(256, 256, SKColorType.Rgba8888, SKAlphaType.Premul));
        Lights.Caustics(surface.Canvas, 256);
        return surface.Snapshot();
    });

    /// <summary>
    /// Takes the colours from the surface down and needs at least three, since the haze is mixed
    /// from the second and third.
    /// </summary>
    static void Water(Landscape l, params string[] colors)
    {
        SKColor[] steps = [.. colors.Select(c => Ink.Rgb(c))];
        l.Haze = Ink.Mix(steps[1], steps[2], 0.55f);
        l.Sky(steps);
        l.Light(l.Width * 0.5f, -40, 560, steps[0], 0.8f);
        l.Clouds(steps[0], 0, 420, 2.4f, 0.34f, 3.4f, SKBlendMode.Screen);
        l.Clouds(steps[^1], 160, 720, 3.2f, 0.5f, 2.4f);
    }

    /// <summary>The ground in front, with the net of light that the waves throw on it.</summary>
    static void Sand(Landscape l, float y, string light, string dark)
    {
        SKColor sun = Ink.Rgb(light), shade = Ink.Rgb(dark);
        l.Ridge(y, 16, Ink.Mix(sun, shade, 0.22f), 0, 0, 420, sun.Lighter(0.4f));
        SKCanvas c = l.Canvas;
        c.Box(new SKRect(0, y + 10, l.Width, Landscape.Height), 0, Ink.Down(y + 10, Landscape.Height, shade.Fade(0), shade.Fade(0.75f)));
        using SKPaint layer = new() { BlendMode = SKBlendMode.SoftLight };
        // The net gathers in a layer of its own, so that the mask below cuts the net and not the
        // scene, and Restore then blends the result into the sand as soft light.
        c.SaveLayer(layer);
        using (SKPaint net = Ink.Shade(caustics.Tiled(SKMatrix.CreateScale(1.5f, 0.34f))))
            c.DrawRect(new SKRect(0, y - 20, l.Width, Landscape.Height), net);
        // DstIn keeps the net by the alpha of this gradient: nothing at y, full strength further
        // down, 60 percent at the bottom.
        c.Box(new SKRect(0, y - 20, l.Width, Landscape.Height), 0, Ink.Down(y, Landscape.Height, SKColors.Transparent, SKColors.White, SKColors.White.Fade(0.6f)).With(SKBlendMode.DstIn));
        c.Restore();
        for (int i = 0; i < 26; i++)
        {
            float x = l.Random.NextSingle() * l.Width, down = y + 22 + l.Random.NextSingle() * (Landscape.Height - y - 22), size = 2 + l.Random.NextSingle() * 5;
            c.Oval(x, down + size * 0.4f, size * 1.5f, size * 0.7f, Ink.Fill(shade.Darker(0.4f).Fade(0.5f)));
            c.Oval(x, down, size * 1.3f, size * 0.75f, Ink.Down(down - size, down + size, sun.Lighter(0.5f), shade));
        }
    }

    static void Garden(Landscape l, Func<float, float> ground, int count, float smallest, float largest, float depth)
    {
        for (int i = 0; i < count; i++)
        {
            // One random place within each of count equal slots, which avoids both heaps and wide
            // gaps.
            float x = l.Width * (i + l.Random.NextSingle()) / count;
            Coral(l, x, ground(x) + 20, smallest + (largest - smallest) * l.Random.NextSingle(), depth);
        }
    }

    static void Coral(Landscape l, float x, float y, float size, float depth)
    {
        Action<SKCanvas, Shades, Random> kind = corals[l.Random.Next(corals.Length)];
        // Warm colours turn to mud in blue haze.
        Tone[] tones = depth > 0.3f ? pale : bright;
        Shades shades = Shades.Of(tones[l.Random.Next(tones.Length)]);
        l.Stand(x, y, size, depth, c => kind(c, shades, l.Random), l.Random.Next(2) == 0);
    }

    /// <summary>Fills the lower corners with near things, the largest at the rim, so that the middle stays free for reels.</summary>
    static void Corners(Landscape l, Action<float, float, float, int> place, int count = 6)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int i = count - 1; i >= 0; i--)
            {
                // With count 6, i = 5 gives an inset near 0.22 of the width and a size near 125,
                // and i = 0 gives the rim and 250. Counting down paints the large ones last, on
                // top.
                float inset = i * l.Width * 0.26f / count + l.Random.Next(-12, 12), size = 250 - i * 150f / count + l.Random.Next(-25, 25);
                place(side < 0 ? inset : l.Width - inset, 742 - l.Random.Next(0, 14), size, side);
            }
    }

    static void Finish(Landscape l)
    {
        l.Bubbles(22);
        l.Specks(60, SKColors.White.Fade(0.5f), 0.5f, 2);
        l.Vignette(l.Haze.Darker(0.55f), 0.6f);
    }
}
