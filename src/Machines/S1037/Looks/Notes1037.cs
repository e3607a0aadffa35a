namespace Pelmora.Content.S1037;

using Pelmora.Engine;
using SkiaSharp;

/// <summary>What the reels carry. Every second place is a gap, so all of it may be higher than its cell.</summary>
static class Notes1037
{
    const float Wide = 190, High = 146;

    public static Sprite Digits(Tone tone, string digits) => Art.Draw(new Picture($"digitnote-{tone}-{digits}", Wide, High, c => DrawDigits(c, tone, digits)));

    public static Sprite Diamond() => Art.Draw(new Picture("respindiamond", Wide, High, DrawDiamond));

    /// <summary>The same on the square of 100 that pay table and loading screen draw symbols on.</summary>
    public static Dictionary<string, Action<SKCanvas>> Drawings(IEnumerable<string> digits, string diamond)
    {
        Dictionary<string, Action<SKCanvas>> all = digits.ToDictionary(text => text, text => OnSquare(c => DrawDigits(c, Tone.Green, text)));
        all[diamond] = OnSquare(DrawDiamond);
        return all;
    }

    static Action<SKCanvas> OnSquare(Action<SKCanvas> draw) => c =>
    {
        const float Side = 100, Scale = 0.72f;
        c.Translate(Side / 2, Side / 2);
        c.Scale(Scale);
        c.Translate(-Wide / 2, -High / 2);
        draw(c);
    };

    /// <summary>A banknote in a golden frame with a stone at each corner, and the digits as large as it holds.</summary>
    static void DrawDigits(SKCanvas c, Tone tone, string digits)
    {
        Shades s = Shades.Of(tone), gold = Shades.Of(Tone.Gold);
        SKRect note = new(4, 6, Wide - 4, High - 10), face = note.Grown(-10);
        DrawFrame(c, note, gold);
        c.Box(face, 6, Ink.Round(face.MidX, face.MidY, face.Width * 0.6f, s.Light, s.Main, s.Dark));
        using (SKPath inside = Shapes.Rounded(face, 6))
            c.Within(inside, () =>
            {
                for (int i = 0; i < 40; i++)
                {
                    c.Save();
                    c.RotateDegrees(i * 9, face.MidX, face.MidY);
                    c.Oval(face.MidX + 54, face.MidY, 50, 20, Ink.Line(s.Shine.Fade(0.3f), 1));
                    c.Restore();
                }
            });
        foreach (float x in (ReadOnlySpan<float>)[note.Left + 9, note.Right - 9])
            foreach (float y in (ReadOnlySpan<float>)[note.Top + 9, note.Bottom - 9])
                Treasures.Pearl(c, x, y, 8, tone == Tone.Red ? Tone.Gold : Tone.Teal);
        using SKPath shape = Lettering.Fit(digits, face.Grown(-9), spacing: -0.02f);
        CardLetters.Jewel(c, shape, Shades.Of(Tone.White), gold);
    }

    /// <summary>The stone that respins the reels, bare and in its own light.</summary>
    static void DrawDiamond(SKCanvas c)
    {
        float x = Wide / 2, y = High / 2;
        using (SKPath rays = Shapes.Star(x, y, 72, 14, 0.55f))
            c.Draw(rays, Ink.Round(x, y, 74, SKColors.White, Ink.Rgb("ffe052"), Ink.Rgb("ffa814", 0.9f)));
        new Relief { Edge = 3, EdgeColor = Ink.Rgb("0a2468"), Rim = 3, RimColor = Ink.Rgb("fff6c0"), Light = 2, Shade = 3 }
            .Draw(c, k => Things.Picture(k, "gem-stone", new SKRect(x - 62, y - 62, x + 62, y + 62)));
        Treasures.Twinkle(c, x + 44, y - 36, 22);
        Treasures.Twinkle(c, x - 40, y + 30, 13);
    }

    static void DrawFrame(SKCanvas c, SKRect box, Shades gold)
    {
        c.Box(box.Moved(0, 5), 12, Ink.Fill(Ink.Night.Fade(0.5f)).Soft(3));
        c.Box(box, 12, Ink.Fill(gold.Edge));
        c.Box(box.Grown(-1.6f), 11, Ink.Down(box.Top, box.Bottom, gold.Shine, gold.Light, gold.Main, gold.Dark, gold.Main));
        c.Box(box.Grown(-8), 7, Ink.Fill(gold.Edge));
    }
}
