namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>Tiles, balls and tubes of keno machines.</summary>
public static class KenoArt
{
    public const float TileWidth = 54, TileHeight = 45;

    /// <summary>As on the plates above the board, by grade.</summary>
    public static readonly (string Name, Tone Tone)[] Jackpots = [("GRAND", Tone.Red), ("MAJOR", Tone.Purple), ("MINOR", Tone.Blue)];

    /// <summary>A number that nothing has happened to: dark, so that everything else stands out.</summary>
    public static Sprite Tile(Theme theme) => Tile($"{theme.Key}", Shades.Of(Ink.Rgb(theme.Main).Darker(0.42f)), 0.1f);

    public static Sprite Tile(Tone tone) => Tile($"{tone}", Shades.Of(tone), 0.34f);

    /// <summary>With a stripe, by which it is seen to roll.</summary>
    public static Sprite Ball(Tone tone, float size) => Art.Draw(new Picture($"kenoball-{tone}-{size}", size, size, c =>
    {
        Shades shades = Shades.Of(tone);
        float middle = size / 2, radius = middle - 0.5f, rim = size * 0.035f;
        c.Disc(middle, middle, radius, Ink.Fill(shades.Edge));
        c.Disc(middle, middle, radius - rim, Ink.Round(size * 0.4f, size * 0.32f, size * 0.7f, shades.Light, shades.Main, shades.Dark));
        using SKPath round = Shapes.Round(middle, middle, radius - rim);
        c.Within(round, () =>
        {
            foreach (float y in (ReadOnlySpan<float>)[-0.02f, 1.02f])
                c.Oval(middle, size * y, size * 0.42f, size * 0.2f, Ink.Fill(SKColors.White.Fade(0.85f)));
        });
        c.Disc(middle, middle, size * 0.33f, Ink.Round(middle, middle, size * 0.33f, shades.Edge.Fade(0.55f), shades.Edge.Fade(0.4f), shades.Edge.Fade(0)));
    }));

    public static Sprite Digit(int digit)
    {
        const float Height = 19, Edge = 2.5f;
        using SKPath shape = Lettering.Fit($"{digit}", SKRect.Create(4 * Height, Height), Height);
        return Sign($"{digit}", Tone.White, MathF.Ceiling(shape.TightBounds.Width + 2 * Edge), Height + 2 * Edge, Edge);
    }

    /// <summary>A word as one picture.</summary>
    public static Sprite Sign(string words, Tone tone, float width, float height, float edge = 3) =>
        Art.Draw(new Picture($"kenosign-{words}-{tone}-{width}-{height}", width, height, c =>
        {
            Shades shades = Shades.Of(tone);
            SKRect room = SKRect.Create(width, height).Grown(-edge);
            using SKPath shape = Lettering.Fit(words, room, room.Height);
            c.DrawPath(shape, Ink.Around(Ink.Night, edge * 0.85f));
            c.DrawPath(shape, Ink.Down(room.Top, room.Bottom, SKColors.White, shades.Shine, tone == Tone.White ? shades.Shine : shades.Light, tone == Tone.White ? shades.Light : shades.Main));
        })
        { Density = 2 });

    /// <summary>A tube of glass, to be sliced.</summary>
    public static Sprite Tube() => Art.Draw(new Picture("kenotube", 72, 64, c =>
    {
        SKRect box = new(1, 1, 71, 63);
        SKColor glass = Ink.Rgb("cfeaff");
        c.Box(box, 14, Ink.Shade(Ink.Across(0, 0, 72, 0, glass.Fade(0.34f), glass.Fade(0.06f), glass.Fade(0), glass.Fade(0.05f), glass.Fade(0.22f))));
        c.Box(box, 14, Ink.Line(glass.Fade(0.7f), 1.6f));
        c.Box(new SKRect(9, 12, 13, 52), 2, Ink.Fill(SKColors.White.Fade(0.35f)));
    })
    { Border = new Vector4(20) });

    static Sprite Tile(string name, Shades shades, float gloss) => Art.Draw(new Picture($"kenotile-{name}", TileWidth, TileHeight, c =>
    {
        SKRect box = SKRect.Create(TileWidth, TileHeight).Grown(-1.2f), face = box.Grown(-1.4f);
        c.Box(box, 9, Ink.Fill(shades.Edge));
        c.Box(face, 8, Ink.Down(face.Top, face.Bottom, Ink.Mix(shades.Main, shades.Light, gloss * 2), shades.Main, shades.Dark));
        c.Box(face.Grown(-0.8f), 7, Ink.Line(shades.Shine.Fade(gloss * 2), 1.2f));
        c.Box(face.Grown(-3) with { Bottom = face.MidY }, 6, Ink.Down(face.Top, face.MidY, SKColors.White.Fade(gloss), SKColors.White.Fade(0.02f)));
    }));
}
