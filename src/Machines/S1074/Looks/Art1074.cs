/*
 * Draws the pictures that belong to the S1074 machine alone, each as vector shapes on a canvas of
 * fixed size. Bottles, shards and badges take their colour from GlassOf, so one multiplier has the
 * same glass wherever it appears. The looks code turns these sprites into the train, the popup's
 * bottles, the multiplier badges and the wanted bill. Within a picture the order of the calls is
 * the order of the layers, with outlines first so that the fill covers their inner half.
 */
namespace Pelmora.Content.S1074;

using Pelmora.Engine;
using SkiaSharp;

/// <summary>What only Bottle Express has: bottles, their shards, the sight and the wagon.</summary>
static class Art1074
{
    static Shades Gold => Shades.Of(Tone.Gold);

    /// <summary>
    /// Any multiplier without a colour of its own, such as 10, gets red.
    /// </summary>
    public static Tone GlassOf(int multiply) => multiply switch { 1 => Tone.Teal, 2 => Tone.Green, 3 => Tone.Blue, 5 => Tone.Purple, _ => Tone.Red };

    /// <param name="isBroken">Only its foot is left.</param>
    public static Sprite Bottle(int multiply, bool isBroken = false) => Art.Draw(new Picture($"bottle-{multiply}-{isBroken}", 76, 120, c =>
    {
        // Both outlines share the foot, down to y 117, so swapping the whole bottle for the broken
        // one leaves the base in place.
        Shades glass = Shades.Of(GlassOf(multiply));
        using SKPath body = Shapes.Svg(isBroken ? "M8 92 L18 102 L26 86 L38 104 L48 90 L57 101 L68 84 V108 Q68 117 58 117 H18 Q8 117 8 108 Z"
            : "M29 12 H47 V32 C47 42 68 42 68 58 V108 Q68 117 58 117 H18 Q8 117 8 108 V58 C8 42 29 42 29 32 Z");
        c.Draw(body, Ink.Around(glass.Edge, 5));
        c.Draw(body, Ink.Shade(Ink.Across(8, 0, 68, 0, glass.Main, glass.Shine, glass.Light, glass.Main, glass.Dark)));
        // A broken bottle ends here, without cork, band, label or number.
        if (isBroken)
            return;
        c.Box(new SKRect(31, 1, 45, 13), 3, Ink.Fill(Ink.Rgb("c89050")));
        c.Box(new SKRect(26, 10, 50, 18), 4, Ink.Down(10, 18, Gold.Shine, Gold.Dark));
        SKRect label = new(9, 62, 67, 104);
        // The number is fitted 5 inside the label, into 14 to 62 across and 67 to 99 down.
        c.Box(label, 4, Ink.Down(label.Top, label.Bottom, Ink.Rgb("fffbe8"), Ink.Rgb("f0d8a0")));
        using SKPath number = Lettering.Fit($"X{multiply}", label.Grown(-5));
        c.Draw(number, Ink.Fill(glass.Edge));
    })
    { Density = 2.2f });

    public static Sprite Shard(int multiply) => Art.Draw(new Picture($"shard-{multiply}", 30, 30, c =>
    {
        Shades glass = Shades.Of(GlassOf(multiply));
        using SKPath shard = Shapes.Svg("M6 24 L13 5 L24 17 Z");
        // The shading runs from 5 to 24, the top and bottom of the triangle.
        c.Draw(shard, Ink.Down(5, 24, glass.Shine, glass.Main));
    }));

    public static Sprite Badge(int multiply) => Art.Draw(new Picture($"bottlecap-{multiply}", 72, 72, c =>
    {
        Shades glass = Shades.Of(GlassOf(multiply));
        using SKPath cap = Shapes.Star(36, 36, 34, 16, 0.86f), number = Lettering.Fit($"X{multiply}", new SKRect(14, 22, 58, 50));
        // The outline goes beneath the cap, then the glass disc covers the cap's middle and leaves
        // the toothed edge in gold. The number comes last, with its own edge below the white.
        c.Draw(cap, Ink.Around(Gold.Edge, 3));
        c.Draw(cap, Ink.Down(2, 70, Gold.Shine, Gold.Main, Gold.Dark));
        c.Disc(36, 36, 26, Ink.Down(10, 62, glass.Main, glass.Dark));
        c.Draw(number, Ink.Around(glass.Edge, 5));
        c.Draw(number, Ink.Fill(SKColors.White));
    })
    { Density = 3 });

    /// <summary>A plank, wide enough for four bottles.</summary>
    public static Sprite Shelf() => Art.Draw(new Picture("bottle-shelf", 410, 26, c =>
    {
        Shades wood = Shades.Of(Ink.Rgb("a8683c"));
        SKRect plank = new(3, 3, 407, 23);
        c.Box(plank, 5, Ink.Around(wood.Edge, 4));
        c.Box(plank, 4, Ink.Down(plank.Top, plank.Bottom, wood.Shine, wood.Main, wood.Dark));
        // Streaks of grain start at 22, 114, 206, 298 and 390.
        for (float x = 22; x < plank.Right; x += 92)
            c.Box(new SKRect(x, 12, x + 60, 13.5f), 1, Ink.Fill(wood.Edge.Fade(0.5f)));
    }));

    public static Sprite Sight() => Art.Draw(new Picture("gunsight", 90, 90, c =>
    {
        using SKPath cross = Shapes.Svg("M45 3 V32 M45 58 V87 M3 45 H32 M58 45 H87");
        // The same lines are drawn twice, white at 7 and then red at 4, which leaves a white
        // border of 1.5 on either side.
        foreach ((SKColor color, float width) in (ReadOnlySpan<(SKColor, float)>)[(SKColors.White, 7), (Ink.Rgb("f02818"), 4)])
        {
            c.Disc(45, 45, 30, Ink.Line(color, width));
            c.Draw(cross, Ink.Line(color, width));
        }
    }));

    /// <summary>A bill with room for the face of who is sought.</summary>
    public static Sprite Wanted() => Art.Draw(new Picture("wanted-bill", 176, 236, c =>
    {
        SKColor ink = Ink.Rgb("4a2410");
        using SKPath paper = Shapes.Svg("M8 10 L60 6 L112 11 L168 5 L171 84 L166 150 L170 226 L120 230 L92 225 L40 231 L7 226 L11 140 L6 70 Z");
        c.Draw(paper, Ink.Around(ink, 4));
        c.Draw(paper, Ink.Down(5, 231, Ink.Rgb("fff0c8"), Ink.Rgb("f2d494"), Ink.Rgb("d8ac68")));
        // The frame is left empty for a face; the looks code places the mascot over the bill.
        c.Box(new SKRect(17, 50, 159, 196), 4, Ink.Line(ink.Fade(0.6f), 2.5f));
        foreach ((string words, SKRect place) in (ReadOnlySpan<(string, SKRect)>)[("WANTED", new(20, 16, 156, 46)), ("REWARD", new(34, 201, 142, 222))])
        {
            using SKPath letters = Lettering.Fit(words, place, face: Typeface.Western);
            c.Draw(letters, Ink.Fill(ink));
        }
        foreach (float x in (ReadOnlySpan<float>)[16, 160])
            c.Disc(x, 15, 4.5f, Ink.Round(x - 1, 13, 6, SKColors.White, Gold.Main, Gold.Edge));
    }));

    public static Sprite Wheel() => Art.Draw(new Picture("wagonwheel", 48, 48, c =>
    {
        using SKPath spokes = Shapes.Star(24, 24, 21, 8, 0.2f);
        c.Disc(24, 24, 23, Ink.Fill(Ink.Rgb("2a120a")));
        c.Draw(spokes, Ink.Fill(Ink.Rgb("e8402a")));
        // This ring, 4 wide at radius 20, covers 18 to 22 and so hides the tips of the spokes,
        // which end at 21.
        c.Disc(24, 24, 20, Ink.Line(Gold.Light, 4));
        c.Disc(24, 24, 5, Ink.Fill(Gold.Shine));
    }));
}
