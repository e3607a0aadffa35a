namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

public static partial class Art
{
    /// <summary>
    /// The theme's cabinet around a window of that size, in four strips, so that its empty middle costs no pixels. Each comes with its
    /// place, from the middle of the window.
    /// </summary>
    /// <param name="stands">Whether it reaches down to the ground.</param>
    public static (Sprite Picture, Vector2 Place)[] Cabinet(Theme theme, Vector2 window, bool stands)
    {
        // Even sizes fall on whole pixels, so that the strips meet without a seam. They reach a little into the window, for its round corners.
        const float Overlap = 8;
        stands &= theme.Shape is not (CabinetShape.Plain or CabinetShape.Open);
        float half = MathF.Floor(window.X / 4) * 2, height = MathF.Floor(window.Y / 2) * 2, reach = half + CabinetPainter.Beside;
        SKRect[] strips =
        [
            new(-reach, -CabinetPainter.Above, reach, Overlap),
            new(-reach, height - Overlap, reach, height + (stands ? CabinetPainter.StandHeight : CabinetPainter.Below)),
            new(-reach, Overlap, Overlap - half, height - Overlap),
            new(half - Overlap, Overlap, reach, height - Overlap),
        ];
        return [.. strips.Select((strip, i) => (Draw($"cabinet-{theme.Key}-{half}x{height}-{i}", strip.Width, strip.Height, c =>
        {
            c.Translate(-strip.Left, -strip.Top);
            new CabinetPainter(c, theme, half * 2, height) { Stands = stands }.Draw();
        }), new Vector2(strip.MidX, height / 2 - strip.MidY)))];
    }

    /// <summary>What one reel of that size runs on, with the theme's pattern and half of the bars beside it.</summary>
    public static Sprite ReelGround(Theme theme, Vector2 reel) =>
        Painted(theme.OwnGround, new Picture($"reelground-{theme.Key}-{reel.X}x{reel.Y}", reel.X, reel.Y, c => ReelGrounds.Draw(c, theme, SKRect.Create(reel.X, reel.Y))) { Density = 1 });

    /// <summary>A narrow rim in the theme's metal, to be sliced: for small windows and single reels. It is 10 larger than what it holds, on each side.</summary>
    public static Sprite ReelRim(Theme theme) => Draw($"reelrim-{theme.Key}", 64, 64, c =>
    {
        Shades s = theme.Metal;
        SKRect line = new(7, 7, 57, 57);
        c.Box(line, 9, Ink.Line(s.Edge, 12));
        c.Box(line, 9, Ink.Line(s.Main, 8));
        c.Box(line.Moved(0, -1), 9, Ink.Line(s.Shine, 2.4f));
    }, 24);

    /// <summary>The hero and the name side by side.</summary>
    public static Sprite Crest(Theme theme, float width, float height) =>
        Draw($"crest-{theme.Key}-{width}x{height}", width, height, c => Logos.DrawWithHero(c, theme, new SKRect(4, 6, width - 8, height - 8)));

    /// <summary>Small things of the theme's world, for particles.</summary>
    public static List<Sprite> Bits(Theme theme) => theme.Weather switch
    {
        Weather.Bubbles or Weather.Fish => [Bubble()],
        Weather.Embers => [Bit("fire")],
        Weather.Snow => [Bit("snowflake")],
        Weather.Petals => [Bit("cherry-blossom")],
        Weather.Leaves => [Bit("leaf-fluttering-in-wind"), Bit("maple-leaf")],
        Weather.Confetti => [.. new[] { Tone.Pink, Tone.Teal, Tone.Gold, Tone.Purple }.Select(tone => Star(tone))],
        _ => [Star(), Sparkle()],
    };

    /// <summary>A small picture without outline or shadow, for what drifts by.</summary>
    public static Sprite Bit(string icon, float size = 40) => Square($"bit-{icon}", size, c => Things.Picture(c, icon, new SKRect(2, 2, 98, 98)));

    /// <summary>A soft white cloud, to be tinted.</summary>
    public static Sprite Cloud() => Recipe(new Picture("cloud", 200, 80, c =>
    {
        foreach ((float x, float y, float radius) in (ReadOnlySpan<(float, float, float)>)[(44, 52, 16), (76, 40, 26), (112, 38, 24), (142, 48, 18), (166, 55, 11), (98, 52, 16)])
            c.Oval(x, y, radius * 1.3f, radius, Ink.Fill(SKColors.White).Soft(4));
    })
    { Density = 0.75f });
}
