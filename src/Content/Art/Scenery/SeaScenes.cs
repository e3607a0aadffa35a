/*
 * Paints five places under water, each by one public method that takes a Landscape and works from
 * back to front. They start with Water, which sets the haze that later steps mix into far things,
 * and then add ridges, buildings or plants, mostly with mist between the layers. Four of them lay
 * a floor with Sand and close with Finish, while Trench has a darker ending of its own. The random
 * choices come from l.Random in the order of the calls, so a new draw in the middle changes the
 * picture after it.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Places under water.</summary>
static class SeaScenes
{
    /// <summary>
    /// An even draw gives Branches two chances in five, because it stands here twice.
    /// </summary>
    static readonly Action<SKCanvas, Shades, Random>[] corals = [Flora.Branches, Flora.Tubes, Flora.Boulder, Flora.Fan, Flora.Branches];
    /// <summary>
    /// Cool tones for corals deeper than 0.3; the bright ones below serve nearer corals and also
    /// the lights of Trench.
    /// </summary>
    static readonly Tone[] pale = [Tone.Teal, Tone.Purple, Tone.Blue, Tone.Pink, Tone.Green];
    static readonly Tone[] bright = [Tone.Coral, Tone.Pink, Tone.Gold, Tone.Purple, Tone.Teal, Tone.Red, Tone.Green];

    public static void Reef(Landscape l)
    {
        Water(l, "c9fff4", "4fdcf2", "1591d8", "0b55a8", "083a7e");
        l.Beams(9, Ink.Rgb("d8fff8"), 0.42f);
        // This garden has depth 0.78 and the next one 0.42, so both get pale tones, while the
        // corners at depth 0 get bright ones. That and the growing sizes, up to 84, 140 and about
        // 250, carry the sense of distance.
        l.Ridge(430, 90, Ink.Rgb("1f6fa8"), 0.82f, 0.7f, 300, behind: edge => Garden(l, edge, 26, 40, 84, 0.78f));
        l.Shoal(l.Width * 0.24f, 210, 26, 90, Ink.Rgb("0d5ea6"));
        l.Ridge(540, 70, Ink.Rgb("2a6f9a"), 0.5f, 0.5f, 240, behind: edge => Garden(l, edge, 24, 70, 140, 0.42f));
        l.Mist(420, 690, 0.35f);
        Sand(l, 640, "fff0c0", "2f9ac0");
        Corners(l, (x, y, size, side) => Coral(l, x, y, size, 0));
        Finish(l);
    }

    public static void Trench(Landscape l)
    {
        Water(l, "2f7fd0", "14489c", "0a2464", "050f36", "030820");
        l.Beams(5, Ink.Rgb("7fc8ff"), 0.25f, 0.1f, 520);
        // The far cliffs reach furthest in and are painted first. The nearer ones, with insets of
        // 190 and 70, cover only the outer part, so three steps stay visible on each side.
        foreach ((float depth, float inset) in (ReadOnlySpan<(float, float)>)[(0.75f, 320), (0.5f, 190), (0.2f, 70)])
            foreach (bool right in (ReadOnlySpan<bool>)[false, true])
                Cliff(l, right, inset * l.Share, depth);
        l.Ridge(650, 40, Ink.Rgb("143060"), 0.15f, 0.6f, 200);
        for (int i = 0; i < 14; i++)
        {
            // Spots of coloured light between y 420 and 680. They come before the corners, so the
            // growth there stands in front of them.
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

    public static void Wreck(Landscape l)
    {
        Water(l, "8fe8da", "2fa9b4", "146a90", "0b3f6a", "072a4c");
        l.Beams(8, Ink.Rgb("d8ffe8"), 0.36f);
        l.Ridge(470, 80, Ink.Rgb("1d5f7e"), 0.8f, 0.6f, 280);
        l.Stand(l.Width * 0.5f, 600, 560, 0.62f, Ship, blur: 0.25f);
        // Painted after the ship and before the sand, so it veils the ship and leaves the things
        // on the floor clear.
        l.Mist(440, 680, 0.4f);
        Sand(l, 625, "fbeebc", "1f8a98");
        l.Stand(l.Width * 0.12f, 665, 190, 0.08f, "anchor", tilt: 18);
        l.Stand(l.Width * 0.9f, 668, 150, 0, c => { c.Translate(-50, -92); Treasures.Chest(c, true, Tone.Gold); });
        l.Stand(l.Width * 0.8f, 690, 70, 0, "amphora", tilt: 70);
        // A coin toss for each place: a coral at four fifths of the size, or kelp at full size.
        Corners(l, (x, y, size, side) => { if (l.Random.Next(2) == 0) Coral(l, x, y, size * 0.8f, 0); else l.Stand(x, y, size, 0, c => Flora.Kelp(c, Shades.Of(Tone.Green), l.Random, 200)); }, 5);
        Finish(l);
    }

    public static void Palace(Landscape l)
    {
        Water(l, "fff6d0", "8feaf0", "2f9fe0", "2058b4", "2a3c94");
        l.Light(l.Width / 2, 60, 620, Ink.Rgb("fff0b0"), 0.7f);
        l.Beams(11, Ink.Rgb("fff8d0"), 0.4f);
        l.Stand(l.Width * 0.5f, 560, 470, 0.66f, Temple);
        l.Stand(l.Width * 0.2f, 560, 300, 0.72f, Temple);
        l.Stand(l.Width * 0.8f, 560, 300, 0.72f, Temple);
        l.Mist(430, 650, 0.5f);
        Sand(l, 610, "fff6d8", "5aa4e0");
        // The far pair comes first so that the near pair covers it. The foot sinks as depth falls:
        // 0.38 stands at 643.4 and 0.04 at 667.2.
        foreach ((float x, float size, float depth) in (ReadOnlySpan<(float, float, float)>)[(0.21f, 400, 0.38f), (0.79f, 400, 0.38f), (0.055f, 620, 0.04f), (0.945f, 620, 0.04f)])
            l.Stand(l.Width * x, 600 + (1 - depth) * 70, size, depth, c => Column(c, Shades.Of(Tone.White)));
        Corners(l, (x, y, size, side) => Coral(l, x, y, size * 0.75f, 0), 5);
        Finish(l);
    }

    public static void Kelp(Landscape l)
    {
        Water(l, "eaffb0", "7fe0a0", "1f9f8a", "0c5f6c", "063c4c");
        l.Beams(12, Ink.Rgb("f4ffc0"), 0.45f);
        // Three curtains from far to near, with fewer and larger strands each time. The mist at
        // the end of a round also falls on the rounds before it, so the farthest curtain is veiled
        // three times.
        foreach ((float depth, int count, float size) in (ReadOnlySpan<(float, int, float)>)[(0.85f, 16, 0.7f), (0.6f, 12, 1.1f), (0.34f, 8, 1.7f)])
        {
            for (int i = 0; i < count; i++)
                Strand(l, l.Width * (i + l.Random.NextSingle()) / count, 680, size, depth);
            l.Mist(300, 700, 0.28f);
        }
        l.Shoal(l.Width * 0.7f, 190, 30, 90, Ink.Rgb("0f6a6a"));
        // The strands above have their foot at 680, so sand from 650 on hides where they end.
        Sand(l, 650, "f4f0b0", "2a9080");
        foreach (float x in (ReadOnlySpan<float>)[0.02f, 0.09f, 0.92f, 0.985f])
            Strand(l, l.Width * x, 740, 2.6f, 0);
        Corners(l, (x, y, size, side) => l.Stand(x, y, size * 0.7f, 0, c => Flora.Grass(c, Shades.Of(l.Random.Next(3) == 0 ? Tone.Coral : Tone.Green), l.Random)), 8);
        Finish(l);
    }

    /// <summary>
    /// Draws one strand into a layer whose paint carries the haze filter, so the colour shift
    /// applies to the finished strand when the layer is restored. The layer spans 110 * size to
    /// either side, and whatever reaches beyond may be cut off.
    /// </summary>
    static void Strand(Landscape l, float x, float y, float size, float depth)
    {
        using SKPaint far = new() { ColorFilter = Colors.Haze(l.Haze, depth * 0.9f) };
        l.Canvas.SaveLayer(new SKRect(x - 110 * size, 0, x + 110 * size, Landscape.Height), far);
        l.Canvas.Translate(x, y);
        l.Canvas.Scale(size);
        // The canvas is already scaled, so dividing by size keeps the length at 760 scene units:
        // size 0.7 asks for about 1086 units, size 2.6 for about 292.
        Flora.Kelp(l.Canvas, new Shades(Ink.Rgb("f4ff9a"), Ink.Rgb("b4d83a"), Ink.Rgb("5c9a28"), Ink.Rgb("2a6030"), Ink.Rgb("0c3030")), l.Random, 760 / size);
        l.Canvas.Restore();
    }

    static void Water(Landscape l, params string[] colors)
    {
        SKColor[] steps = [.. colors.Select(c => Ink.Rgb(c))];
        // Needs at least three colours. Haze has to be set before anything reads it, such as
        // Strand, Cliff and Finish.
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
        // What follows up to Restore lands in this layer. Without it the DstIn step would erase
        // the scene itself instead of trimming the net.
        c.SaveLayer(layer);
        // Stretches the 256 tile to 384 wide and squeezes it to about 87 high, so the net seems to
        // lie flat on the floor.
        using (SKPaint net = Ink.Shade(Caustics.Value.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, new SKSamplingOptions(SKFilterMode.Linear), SKMatrix.CreateScale(1.5f, 0.34f))))
            c.DrawRect(new SKRect(0, y - 20, l.Width, Landscape.Height), net);
        // Only the alpha of the gradient counts here: the net fades in from y downward and drops
        // to 60 percent at the lower edge.
        c.Box(new SKRect(0, y - 20, l.Width, Landscape.Height), 0, Ink.Down(y, Landscape.Height, SKColors.Transparent, SKColors.White, SKColors.White.Fade(0.6f)).With(SKBlendMode.DstIn));
        c.Restore();
        for (int i = 0; i < 26; i++)
        {
            // Stones of size 2 to 7, at least 22 below the edge of the sand. A dark oval, slightly
            // lower and wider, goes first as the shadow.
            float x = l.Random.NextSingle() * l.Width, down = y + 22 + l.Random.NextSingle() * (Landscape.Height - y - 22), size = 2 + l.Random.NextSingle() * 5;
            c.Oval(x, down + size * 0.4f, size * 1.5f, size * 0.7f, Ink.Fill(shade.Darker(0.4f).Fade(0.5f)));
            c.Oval(x, down, size * 1.3f, size * 0.75f, Ink.Down(down - size, down + size, sun.Lighter(0.5f), shade));
        }
    }

    /// <summary>
    /// Painted on first use by Sand and kept from then on, since the tile is the same for all
    /// scenes.
    /// </summary>
    static readonly Lazy<SKImage> Caustics = new(() =>
    {
        using SKSurface surface = SKSurface.Create(new SKImageInfo(256, 256, SKColorType.Rgba8888, SKAlphaType.Premul));
        Lights.Caustics(surface.Canvas, 256);
        return surface.Snapshot();
    });

    static void Garden(Landscape l, Func<float, float> ground, int count, float smallest, float largest, float depth)
    {
        for (int i = 0; i < count; i++)
        {
            // With 26 corals on a width of 1300, number i lands between 50 * i and 50 * i + 50.
            // The base is then set 20 below the ground line, so that a ridge painted afterwards
            // hides it.
            float x = l.Width * (i + l.Random.NextSingle()) / count;
            Coral(l, x, ground(x) + 20, smallest + (largest - smallest) * l.Random.NextSingle(), depth);
        }
    }

    /// <summary>
    /// Draws kind, tone and the final flag from l.Random in that order, and the coral itself takes
    /// further numbers while it is drawn.
    /// </summary>
    static void Coral(Landscape l, float x, float y, float size, float depth)
    {
        Action<SKCanvas, Shades, Random> kind = corals[l.Random.Next(corals.Length)];
        // Warm colours turn to mud in blue haze.
        Tone[] tones = depth > 0.3f ? pale : bright;
        Shades shades = Shades.Of(tones[l.Random.Next(tones.Length)]);
        l.Stand(x, y, size, depth, c => kind(c, shades, l.Random), l.Random.Next(2) == 0);
    }

    static void Glowing(Landscape l, float x, float y, float size)
    {
        // Chosen once, so the light and the coral share a tone. The light goes first and shines
        // from behind, centred 0.4 of the size above the foot.
        Tone tone = bright[l.Random.Next(bright.Length)];
        l.Light(x, y - size * 0.4f, size * 1.3f, Shades.Of(tone).Main, 0.55f);
        l.Stand(x, y, size, 0.12f, c => corals[l.Random.Next(corals.Length)](c, Shades.Of(tone), l.Random));
    }

    /// <summary>Fills the lower corners with near things, the largest at the rim, so that the middle stays free for reels.</summary>
    static void Corners(Landscape l, Action<float, float, float, int> place, int count = 6)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int i = count - 1; i >= 0; i--)
            {
                // With count 5 the innermost item has an inset near 0.21 of the width and a size
                // near 130, the outermost sits at the rim with 250. Chance moves the inset by up
                // to 12 and the size by up to 25.
                float inset = i * l.Width * 0.26f / count + l.Random.Next(-12, 12), size = 250 - i * 150f / count + l.Random.Next(-25, 25);
                place(side < 0 ? inset : l.Width - inset, 742 - l.Random.Next(0, 14), size, side);
            }
    }

    /// <summary>
    /// Comes last, since the vignette has to darken everything, and relies on the haze that Water
    /// set.
    /// </summary>
    static void Finish(Landscape l)
    {
        l.Bubbles(22);
        l.Specks(60, SKColors.White.Fade(0.5f), 0.5f, 2);
        l.Vignette(l.Haze.Darker(0.55f), 0.6f);
    }

    static void Cliff(Landscape l, bool right, float inset, float depth)
    {
        // Seeds both the edge and the texture, so no two cliffs need look alike.
        int own = l.Random.Next(10000);
        SKCanvas c = l.Canvas;
        c.Save();
        // The wall is always built on the left; mirroring around the middle of the scene turns it
        // into a right one.
        if (right)
            c.Scale(-1, 1, l.Width / 2, 0);
        using SKPathBuilder edge = new();
        edge.MoveTo(-10, -10);
        // The wall widens downward, as y / 1600 adds 0.45 of the inset by y 720. An inset of 320
        // reaches at least 176 at the top and 320 there, plus up to half the inset for each unit
        // of noise. Starting and ending 10 outside keeps the straight sides out of view.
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
            // Patches fade with distance: depth 0.2 keeps a strength of 0.6, depth 0.75 about
            // 0.19.
            texture.ColorFilter = Colors.Patches(Ink.Rgb("000014"), 0.75f * (1 - depth), 0.42f);
            c.DrawPaint(texture);
            c.Draw(wall, Ink.Line(Ink.Rgb("7fc0ff").Fade(0.5f * (1 - depth * 0.6f)), 5).Soft(3));
        });
        c.Restore();
    }

    static void Ship(SKCanvas c)
    {
        Shades wood = new(Ink.Rgb("ffe0a8"), Ink.Rgb("c88a52"), Ink.Rgb("8a5630"), Ink.Rgb("54301c"), Ink.Rgb("2a140c"));
        // Leans the whole ship, masts included, and leaves the rotation on the canvas for the
        // caller to restore.
        c.RotateDegrees(-9);
        foreach ((float x, float top) in (ReadOnlySpan<(float, float)>)[(-34, -96), (4, -112), (38, -84)])
        {
            // Masts, yards and sails come before the hull, which then covers the mast feet at -20.
            c.Box(new SKRect(x - 1.5f, top, x + 1.5f, -20), 1, Ink.Fill(wood.Dark));
            c.Box(new SKRect(x - 16, top + 16, x + 16, top + 18), 1, Ink.Fill(wood.Dark));
            using SKPath sail = Shapes.Svg(FormattableString.Invariant($"M{x - 15} {top + 18} L{x + 15} {top + 18} L{x + 12} {top + 44} L{x + 5} {top + 38} L{x - 1} {top + 47} L{x - 8} {top + 40} L{x - 13} {top + 46} Z"));
            c.Draw(sail, Ink.Down(top + 18, top + 46, Ink.Rgb("f4ead0"), Ink.Rgb("a8a890")));
        }
        using SKPath hull = Shapes.Svg("M-66 -34 L-50 -30 L44 -26 L54 -40 L70 -42 L58 -2 Q50 8 30 8 L-34 8 Q-54 4 -66 -34 Z");
        c.Draw(hull, Ink.Line(wood.Edge, 2.5f));
        c.Draw(hull, Ink.Down(-40, 8, wood.Light, wood.Main, wood.Dark));
        c.Within(hull, () =>
        {
            // The planks run from -70 to 72, wider than the hull, and rely on the clip to end at
            // its outline.
            for (float y = -30; y < 8; y += 5)
                c.Box(new SKRect(-70, y, 72, y + 0.9f), 0, Ink.Fill(wood.Edge.Fade(0.6f)));
            c.Oval(12, -8, 11, 8, Ink.Fill(wood.Edge));
            foreach (float x in (ReadOnlySpan<float>)[-44, -30, -16, 32, 46])
                c.Box(new SKRect(x - 2.6f, -20, x + 2.6f, -14.5f), 1, Ink.Fill(wood.Edge));
        });
    }

    /// <summary>A temple front with columns and steps.</summary>
    static void Temple(SKCanvas c)
    {
        Shades stone = Shades.Of(Tone.White), gold = Shades.Of(Tone.Gold);
        c.Box(new SKRect(-56, -4, 56, 6), 1, Ink.Down(-4, 6, stone.Light, stone.Dark));
        c.Box(new SKRect(-50, -10, 50, -3), 1, Ink.Down(-10, -3, stone.Light, stone.Dark));
        // A dark hall behind the columns, so the gaps between them read as depth.
        c.Box(new SKRect(-42, -58, 42, -8), 0, Ink.Fill(stone.Edge));
        c.Box(new SKRect(-9, -42, 9, -8), 9, Ink.Down(-42, -8, gold.Shine, gold.Main));
        // The inner pair ends 8.5 from the middle and the door is 9 wide on each side, so the
        // columns just overlap its edges.
        foreach (float x in (ReadOnlySpan<float>)[-40, -25, -12.5f, 12.5f, 25, 40])
            c.Box(new SKRect(x - 4, -58, x + 4, -8), 1, Ink.Shade(Ink.Across(x - 4, 0, x + 4, 0, stone.Dark, stone.Light, stone.Main, stone.Dark)));
        using SKPath roof = Shapes.Svg("M-52 -58 L-52 -64 L0 -88 L52 -64 L52 -58 Z"), gable = Shapes.Svg("M-38 -64 L0 -81 L38 -64 Z");
        c.Draw(roof, Ink.Down(-88, -58, stone.Shine, stone.Main, stone.Dark));
        c.Draw(gable, Ink.Fill(stone.Dark));
        c.Disc(0, -70, 5, Ink.Round(-1, -72, 6, gold.Shine, gold.Main, gold.Dark));
        using SKPath dome = Shapes.Svg("M-18 -80 Q-18 -104 0 -108 Q18 -104 18 -80 Z");
        // Painted after the roof, whose peak at -88 would otherwise show in front of the dome.
        c.Draw(dome, Ink.Down(-108, -80, gold.Shine, gold.Light, gold.Main));
    }

    static void Column(SKCanvas c, Shades stone)
    {
        SKRect shaft = new(-8, -92, 8, 0);
        // Half a unit larger than the shaft, so a thin dark outline remains around it.
        c.Box(shaft.Grown(0.5f), 0, Ink.Fill(stone.Edge));
        c.Box(shaft, 0, Ink.Shade(Ink.Across(-8, 0, 8, 0, stone.Dark, stone.Light, SKColors.White, stone.Main, stone.Dark)));
        for (float x = -6; x <= 6; x += 3)
            c.Box(new SKRect(x - 0.35f, -90, x + 0.35f, -2), 0, Ink.Fill(stone.Edge.Fade(0.35f)));
        // Two slabs above and two below, the wider ones outermost. They are 4 high and touch, as
        // -98 + 4 is -94, and the dark box under each leaves a fine seam.
        foreach ((float y, float wide) in (ReadOnlySpan<(float, float)>)[(-98, 13), (-94, 10.5f), (-3, 10.5f), (1, 13)])
        {
            c.Box(new SKRect(-wide - 0.5f, y - 0.5f, wide + 0.5f, y + 4.5f), 1.2f, Ink.Fill(stone.Edge));
            c.Box(new SKRect(-wide, y, wide, y + 4), 1, Ink.Down(y, y + 4, SKColors.White, stone.Main, stone.Dark));
        }
    }
}
