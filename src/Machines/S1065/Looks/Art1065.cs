/*
 * Paints the art of machine 1065 in code: lamp, smoke, carpet tile, reel pattern and shutter. A
 * method hands Art.Draw a Picture with a name, a size and a callback that paints on the canvas.
 * Later strokes cover earlier ones, so the order inside a callback is part of the look.
 */
namespace Pelmora.Content.S1065;

using Pelmora.Engine;
using SkiaSharp;

static class Art1065
{
    public const string Genie = "genie", Sapphire = "gem-stone";
    public const float TileWidth = 168, TileHeight = 138;

    /// <summary>As on the jackpots' plates.</summary>
    public static readonly Tone[] JackpotTones = [Tone.Red, Tone.Purple, Tone.Blue, Tone.Green, Tone.Teal];

    public static readonly Color Magic = Color.Hex("5ae8ff"), Gold = Color.Hex("ffd04a");

    /// <summary>Its spout ends 104 to the left of its middle, and 40 above.</summary>
    public static Sprite Lamp() => Art.Draw(new Picture("genie-lamp", 240, 150, c =>
    {
        Shades gold = Shades.Of(Tone.Gold);
        using SKPath handle = Shapes.Svg("M180 66 C214 30 244 62 218 90 C208 101 192 104 176 102");
        // The wide dark stroke goes first; the light one on top leaves (14 - 8) / 2 = 3 of it as
        // an edge on either side.
        c.Draw(handle, Ink.Line(gold.Edge, 14));
        c.Draw(handle, Ink.Line(gold.Light, 8));
        // Foot, lid, then body: the body spans 40 to 126 and so overlaps the foot's top at 116 and
        // the lid's bottom at 60.
        foreach ((string outline, float top, float bottom) in new[]
        {
            ("M112 116 L144 116 Q144 132 168 143 L88 143 Q112 132 112 116 Z", 116f, 146f),
            ("M98 56 Q104 32 122 30 Q116 14 128 8 Q140 14 134 30 Q152 32 158 56 Z", 8f, 60f),
            ("M8 34 L28 32 Q48 70 80 62 Q128 44 178 62 Q200 84 178 106 Q128 134 76 108 Q34 88 8 34 Z", 40f, 126f),
        })
        {
            using SKPath part = Shapes.Svg(outline);
            c.Draw(part, Ink.Around(gold.Edge, 4));
            c.Draw(part, Ink.Down(top, bottom, gold.Shine, gold.Light, gold.Main, gold.Dark));
        }
        c.Oval(122, 66, 36, 5, Ink.Fill(SKColors.White.Fade(0.7f)).Soft(2));
        foreach ((float x, float radius, Tone tone) in new[] { (96f, 7f, Tone.Red), (128f, 12f, Tone.Blue), (160f, 7f, Tone.Red) })
        {
            c.Disc(x, 90, radius + 2.5f, Ink.Fill(gold.Edge));
            // The gradient starts 3 to the left of the gem's middle and 4 above, which puts the
            // shine at the upper left.
            c.Disc(x, 90, radius, Ink.Round(x - 3, 86, radius * 1.4f, SKColors.White, Shades.Of(tone).Main, Shades.Of(tone).Dark));
        }
    }));

    /// <summary>A curl that rises from its pivot.</summary>
    public static Sprite Smoke() => Art.Draw(new Picture("genie-smoke", 190, 190, c =>
    {
        using SKPath curl = Shapes.Svg("M14 186 C10 140 96 150 70 104 C20 90 24 20 100 14 C184 14 186 92 128 112 C130 160 30 150 14 186 Z");
        // The curl starts at (14, 186), and Pivot gives that point as fractions from the lower
        // left: 14 / 190 is about 0.07 and 4 / 190 about 0.02. Move one and the other must follow.
        c.Draw(curl, Ink.Down(10, 186, Ink.Rgb("c89aff", 0.75f), Ink.Rgb("5ab8ff", 0.9f), Ink.Rgb("d8faff")).Soft(4));
    })
    { Pivot = new(0.07f, 0.02f) });

    /// <summary>A small carpet with fringes: bare it is a closed tile, else it has a picture and a word.</summary>
    public static Sprite Carpet(Tone tone, string icon = "", string word = "") => Art.Draw(new Picture($"carpet-{tone}-{icon}-{word}", TileWidth, TileHeight, c =>
    {
        Shades wool = Shades.Of(tone), gold = Shades.Of(Tone.Gold);
        SKRect box = new(12, 4, TileWidth - 12, TileHeight - 4);
        for (float y = 12; y < TileHeight - 8; y += 8)
            c.DrawLine(3, y, TileWidth - 3, y, Ink.Line(gold.Light, 3));
        // Covers the middle of the fringe lines, which run from 3 to 165, so that 9 of them stick
        // out at either side.
        c.Box(box, 8, Ink.Fill(wool.Edge));
        c.Box(box.Grown(-3), 6, Ink.Round(box.MidX, box.MidY, 100, wool.Light, wool.Main, wool.Dark));
        c.Box(box.Grown(-9), 4, Ink.Line(gold.Light, 3));
        // The word alone decides: when it is empty, an icon isn't drawn either.
        if (word == "")
        {
            // From large to small, since a star hides the middle of the one before: 48 over 52
            // leaves a thin rim.
            foreach ((float radius, SKColor color) in new[] { (52f, gold.Edge), (48f, gold.Light), (36f, wool.Edge), (20f, gold.Shine) })
            {
                using SKPath star = Shapes.Star(box.MidX, box.MidY, radius, 8, 0.72f);
                c.Draw(star, Ink.Fill(color));
            }
            return;
        }
        Things.Picture(c, icon, new SKRect(box.MidX - 38, 14, box.MidX + 38, 90));
        using SKPath letters = Lettering.Fit(word, new SKRect(24, 92, TileWidth - 24, 119));
        c.Draw(letters, Ink.Around(wool.Edge, 6));
        c.Draw(letters, Ink.Down(92, 119, SKColors.White, gold.Shine));
    }));

    /// <summary>Five small reels, of which the wild ones are golden.</summary>
    public static Sprite Pattern(string reels) => Art.Draw(new Picture($"pattern-{reels}", 124, 72, c =>
    {
        Shades gold = Shades.Of(Tone.Gold);
        c.Box(new SKRect(1, 1, 123, 71), 8, Ink.Fill(Ink.Rgb("140838")));
        for (int reel = 0; reel < reels.Length; reel++)
        {
            // Reels are 20 wide at steps of 23, so the fifth ends at 26 + 4 * 23 = 118 and leaves
            // the same margin of 6 as the first. A sixth would run off the picture.
            SKRect box = new(6 + reel * 23, 6, 26 + reel * 23, 66);
            c.Box(box, 4, reels[reel] == '1' ? Ink.Down(6, 66, gold.Shine, gold.Light, gold.Main) : Ink.Fill(Ink.Rgb("3c2c80")));
            if (reels[reel] == '0')
                continue;
            using SKPath letter = Lettering.Fit("W", box.Grown(-1.5f));
            c.Draw(letter, Ink.Fill(gold.Edge));
        }
    }));

    /// <summary>A palace shutter, through whose stars the reels can be made out.</summary>
    public static Sprite Shutter(float width, float height) => Art.Draw(new Picture("genie-shutter", width, height, c =>
    {
        const float Mesh = 42;
        // The alpha of 0.74 lets the reels show through the whole area; the stars are only
        // outlines on top.
        c.Box(new SKRect(0, 0, width, height), 2, Ink.Fill(Ink.Rgb("12062e", 0.74f)));
        // The radius is half a step, so neighbouring stars meet, and those centred on the edge at
        // 0 are cut in half.
        for (float x = 0; x <= width + Mesh; x += Mesh)
            for (float y = 0; y <= height; y += Mesh)
            {
                using SKPath star = Shapes.Star(x, y, Mesh / 2, 8, 0.76f);
                c.Draw(star, Ink.Line(Ink.Rgb("c8963c", 0.6f), 2));
            }
    }));
}
