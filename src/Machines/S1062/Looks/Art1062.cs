/*
 * Draws the candy pictures of this machine from vector shapes: wrapped sweets, numbered drops,
 * whole or halved sweets on plates, and the bowl with its stand. Each public method hands Art.Draw
 * a named picture with its size in pixels and a callback that paints it from back to front. Most
 * shapes are laid down twice, first in the edge colour and then slightly smaller or filled, which
 * leaves a rim. Pictures with an icon inside go through the private Icon helper.
 */
namespace Pelmora.Content.S1062;

using Pelmora.Engine;
using SkiaSharp;

static class Art1062
{
    public const float Size = 124, SweetWidth = 250, SweetHeight = 140;
    const float Middle = Size / 2;

    /// <summary>
    /// The order matters: Looks1062 pairs the names of the pot trail's states with the candy
    /// pictures by their index in this list.
    /// </summary>
    public static readonly Tone[] Flavours = [Tone.Pink, Tone.Blue, Tone.Green, Tone.Purple, Tone.Coral];

    /// <summary>A striped ball in a twisted wrapper.</summary>
    public static Sprite Wrapped(Tone tone) => Art.Draw(new Picture($"wrapped-{tone}", Size, Size, c =>
    {
        Shades s = Shades.Of(tone);
        c.RotateDegrees(-35, Middle, Middle);
        using SKPath twists = Shapes.Svg("M62 62 L2 38 Q10 50 0 62 Q10 74 2 86 Z M62 62 L122 38 Q114 50 124 62 Q114 74 122 86 Z");
        c.Draw(twists, Ink.Around(s.Edge, 3));
        c.Draw(twists, Ink.Down(38, 86, s.Shine, s.Light, s.Main));
        c.Disc(Middle, Middle, 42, Ink.Fill(s.Edge));
        c.Disc(Middle, Middle, 39, Ink.Round(52, 46, 60, s.Light, s.Main, s.Dark));
        // Six turns of 60 degrees make a full circle, so the canvas is back at its tilt of -35
        // degrees when the highlight is drawn after the loop.
        for (int arm = 0; arm < 6; arm++)
        {
            using SKPath swirl = Shapes.Svg("M62 62 Q52 40 62 24 Q70 24 77 27 Q60 40 62 62 Z");
            c.Draw(swirl, Ink.Fill(SKColors.White.Fade(0.85f)));
            c.RotateDegrees(60, Middle, Middle);
        }
        c.Oval(58, 38, 17, 8, Ink.Fill(SKColors.White.Fade(0.55f)).Soft(2));
    }));

    /// <summary>An unwrapped one, with room for a number.</summary>
    public static Sprite Drop(Tone tone, string icon = "", string word = "") => Art.Draw(new Picture($"drop-{tone}-{icon}-{word}", Size, Size, c =>
    {
        Shades s = Shades.Of(tone);
        using SKPath rim = Shapes.Star(Middle, Middle, 60, 16, 0.9f);
        c.Draw(rim, Ink.Around(s.Edge, 3));
        c.Draw(rim, Ink.Down(0, Size, SKColors.White, s.Shine, s.Light));
        c.Disc(Middle, Middle, 50, Ink.Fill(s.Edge));
        c.Disc(Middle, Middle, 48, Ink.Round(52, 44, 70, s.Light, s.Main, s.Dark));
        c.Oval(Middle, 30, 26, 10, Ink.Fill(SKColors.White.Fade(0.4f)).Soft(2));
        // Alone, the icon fills the middle at size 92. With a word it shrinks to 72 around y = 46,
        // so it ends at y = 82, just above the word's box, which starts at 86.
        if (icon != "")
            Icon(c, icon, Middle, word == "" ? Middle : 46, word == "" ? 92 : 72);
        if (word == "")
            return;
        using SKPath path = Lettering.Fit(word, icon == "" ? new SKRect(8, 44, Size - 8, 80) : new SKRect(8, 86, Size - 8, 114));
        c.Draw(path, Ink.Around(s.Edge, 6));
        c.Draw(path, Ink.Fill(SKColors.White));
    }));

    /// <summary>A sweet on its plate, or one half of that.</summary>
    /// <param name="side">-1 for the left half, 1 for the right one, 0 for both.</param>
    public static Sprite Sweet(string icon, Tone tone, int side) => Art.Draw(new Picture($"sweet-{icon}-{side}", side == 0 ? SweetWidth : SweetWidth / 2, SweetHeight, c =>
    {
        Shades s = Shades.Of(tone);
        // A half is 125 wide, but the whole plate is painted either way. Moving it 125 to the left
        // brings its right half into the picture, and the edge cuts the icon through its middle,
        // so both halves meet exactly.
        if (side > 0)
            c.Translate(-SweetWidth / 2, 0);
        SKRect plate = new(4, 4, SweetWidth - 4, SweetHeight - 4);
        c.Box(plate, 60, Ink.Fill(s.Edge));
        c.Box(plate.Grown(-3), 58, Ink.Fill(SKColors.White));
        c.Box(plate.Grown(-9), 54, Ink.Round(SweetWidth / 2, 60, 140, s.Shine, s.Main, s.Dark));
        Icon(c, icon, SweetWidth / 2, SweetHeight / 2, 128);
    }));

    /// <summary>A glass bowl, through which the candies can be seen.</summary>
    public static Sprite Bowl() => Art.Draw(new Picture("candy-bowl", 240, 200, c =>
    {
        Shades pink = Shades.Of(Tone.Pink);
        using SKPath glass = Shapes.Svg("M34 50 Q2 84 8 124 Q20 186 120 186 Q220 186 232 124 Q238 84 206 50 Z");
        c.Draw(glass, Ink.Around(Ink.Rgb("2a7aa8"), 4));
        c.Draw(glass, Ink.Round(100, 100, 150, Ink.Rgb("e8fcff"), Ink.Rgb("8ae0ff"), Ink.Rgb("48a8e0")));
        c.Within(glass, () =>
        {
            // Rows of five from the bottom up, odd rows shifted by 18. Candy 7 is column 2 of row
            // 1, at x = 40 + 80 + 18 = 138 and y = 166 - 34 = 132; the top row gets only four.
            for (int i = 0; i < 14; i++)
                Icon(c, $"candy:hue{i * 70 % 360}", 40 + i % 5 * 40 + i / 5 % 2 * 18, 166 - i / 5 * 34, 58);
            c.Oval(40, 108, 10, 32, Ink.Fill(SKColors.White.Fade(0.7f)).Soft(4));
        });
        foreach (SKRect band in (SKRect[])[new(16, 34, 224, 64), new(56, 178, 184, 197)])
        {
            c.Box(band, 14, Ink.Fill(pink.Edge));
            c.Box(band.Grown(-3), 12, Ink.Down(band.Top, band.Bottom, pink.Shine, pink.Light, pink.Main));
        }
    }));

    /// <summary>A stool of striped sugar under the bowl, with room for a name.</summary>
    public static Sprite Stand() => Art.Draw(new Picture("candy-stand", 180, 76, c =>
    {
        Shades pink = Shades.Of(Tone.Pink), gold = Shades.Of(Tone.Gold);
        using SKPath foot = Shapes.Svg("M22 40 H158 L170 76 H10 Z");
        c.Draw(foot, Ink.Around(pink.Edge, 3));
        c.Draw(foot, Ink.Fill(SKColors.White));
        c.Within(foot, () =>
        {
            // Stripes 18 wide with gaps of 18, starting left of the foot because each leans 24 to
            // the right. The invariant format matters for the negative x, as some cultures write
            // another minus sign than SVG paths accept.
            for (int x = -20; x < 200; x += 36)
            {
                using SKPath stripe = Shapes.Svg(FormattableString.Invariant($"M{x} 76 l24 -40 h18 l-24 40 Z"));
                c.Draw(stripe, Ink.Fill(pink.Main));
            }
        });
        SKRect top = new(3, 10, 177, 50);
        c.Box(top, 14, Ink.Fill(gold.Edge));
        c.Box(top.Grown(-2), 12, Ink.Down(top.Top, top.Bottom, gold.Shine, gold.Main, gold.Dark));
        c.Box(top.Grown(-6), 9, Ink.Down(top.Top, top.Bottom, pink.Main, pink.Dark));
    }));

    /// <summary>
    /// Treats an icon as 100 units wide and high, centred on x and y. The move comes before the
    /// scaling so that it stays in the caller's pixels, and the restore gives the caller its own
    /// transform back.
    /// </summary>
    static void Icon(SKCanvas c, string icon, float x, float y, float size)
    {
        c.Save();
        c.Translate(x - size / 2, y - size / 2);
        c.Scale(size / 100);
        Things.Icon(c, icon);
        c.Restore();
    }
}
