/*
 * Draws the theme's own sprites with Skia, each as a named Picture of a given size with a callback
 * that paints it. The callbacks work from back to front, so the order of the calls decides what
 * covers what. DrawShip, DrawShield, DrawWords and DrawIsland paint onto a canvas that is handed
 * in, which lets a shield serve both as a sprite and on the longship's side, and lets the ship be
 * painted straight into a landscape.
 */
namespace Pelmora.Content.S1017;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>What only Viking Voyage has: its longship, shields, sea chart and blocks of ice.</summary>
static class Art1017
{
    public const float ChartWidth = 1000, ChartHeight = 536;

    static Shades Wood => Shades.Of(Ink.Rgb("9a5a28"));

    /// <summary>
    /// DrawShip works on a width of 200, so the canvas is scaled to fit: a width of 96 gives a
    /// scale of 0.48, a height of 81.6 and the waterline at about 76.
    /// </summary>
    public static Sprite Ship(float width) => Art.Draw(new Picture($"longship-{width}", width, width * 0.85f, c =>
    {
        c.Scale(width / 200);
        DrawShip(c);
    }));

    /// <summary>200 wide, and in the water at 158.</summary>
    public static void DrawShip(SKCanvas c)
    {
        // The mast comes first: the sail then covers its middle, and the hull, whose deck is at
        // 122, hides its foot at 130.
        c.Box(new SKRect(97, 6, 103, 130), 3, Ink.Fill(Wood.Edge));
        using SKPath sail = Shapes.Svg("M52,20 H148 Q164,62 152,104 Q100,94 48,104 Q62,62 52,20 Z");
        c.Draw(sail, Ink.Around(Wood.Edge, 5));
        c.Draw(sail, Ink.Down(20, 104, SKColors.White, Ink.Rgb("f0dcb8")));
        // The stripes start at 48, 79, 110 and 141 and reach above and below the sail, so the clip
        // gives them its curved outline.
        c.Within(sail, () =>
        {
            for (int i = 0; i < 4; i++)
                c.Box(SKRect.Create(48 + i * 31, 10, 16, 100), 0, Ink.Down(20, 104, Ink.Rgb("f04a3a"), Ink.Rgb("a8142c")));
        });
        c.Box(new SKRect(44, 15, 156, 22), 3, Ink.Down(15, 22, Wood.Light, Wood.Dark));
        using SKPath hull = Shapes.Svg("M22,72 Q4,74 10,90 Q16,98 20,90 Q14,150 62,158 H138 Q180,150 181,92 L195,88 L190,80 L197,74 Q186,58 170,62 L163,54 L163,70 Q172,112 146,122 H54 Q30,114 32,86 Q32,72 22,72 Z");
        c.Draw(hull, Ink.Around(Wood.Edge, 5));
        c.Draw(hull, Ink.Down(70, 158, Wood.Shine, Wood.Light, Wood.Main, Wood.Dark));
        c.Disc(180, 71, 2.6f, Ink.Fill(Wood.Edge));
        // The centres run from 58 to 142 in steps of 21; with a radius of 11 each shield overlaps
        // the one before by 1. Even places are blue, so both ends are.
        for (int i = 0; i < 5; i++)
            DrawShield(c, 58 + i * 21, 128, 11, i % 2 == 0 ? Tone.Blue : Tone.Gold);
    }

    /// <summary>
    /// Two units stay free on each side: a size of 44 gives a radius of 20.
    /// </summary>
    public static Sprite Shield(Tone tone, float size) => Art.Draw(new Picture($"roundshield-{tone}-{size}", size, size, c => DrawShield(c, size / 2, size / 2, size / 2 - 2, tone)));

    /// <summary>An island under every stop, and the harbour under the first place.</summary>
    public static Sprite Chart(Vector2[] route) => Art.Draw(new Picture("seachart", ChartWidth, ChartHeight, c =>
    {
        SKRect paper = new(4, 4, ChartWidth - 4, ChartHeight - 4), sea = paper.Grown(-20);
        c.Box(paper, 26, Ink.Fill(Wood.Edge));
        c.Box(paper.Grown(-3), 24, Ink.Down(0, ChartHeight, Ink.Rgb("fbe9bc"), Ink.Rgb("d8a860")));
        c.Box(sea.Grown(3), 16, Ink.Fill(Wood.Dark));
        c.Box(sea, 14, Ink.Round(ChartWidth / 2, ChartHeight / 2, 560, Ink.Rgb("38a8d0"), Ink.Rgb("1a74ac"), Ink.Rgb("10467e")));
        // The remainders scatter the waves without chance, so the chart looks the same each time.
        // Wave 5 starts at x = 40 + 985 % 890 = 135 and y = 50 + 565 % 450 = 165.
        for (int i = 0; i < 60; i++)
        {
            using SKPath wave = Shapes.Traced($"M{40 + i * 197 % 890},{50 + i * 113 % 450} q7,-8 14,0 q7,8 14,0");
            c.Draw(wave, Ink.Line(SKColors.White.Fade(0.22f), 2.5f));
        }
        // The route is measured from the chart's centre with y upwards, the canvas from its top
        // left with y downwards. A stop at (0, 100) has its island at (500, 180), 12 below the
        // stop itself.
        for (int i = 0; i < route.Length; i++)
            DrawIsland(c, ChartWidth / 2 + route[i].X, ChartHeight / 2 - route[i].Y + 12, i);
        // The route needs at least one place, or this index throws. The hut comes after the
        // islands, so it stands on the first.
        Things.Picture(c, "hut", SKRect.Create(ChartWidth / 2 + route[0].X - 34, ChartHeight / 2 - route[0].Y - 42, 68, 68));
        Things.Picture(c, "spouting-whale", SKRect.Create(110, 34, 70, 70));
        Things.Picture(c, "compass", SKRect.Create(30, 30, 62, 62));
    }));

    public static Sprite Ice() => Art.Draw(new Picture("iceblock", 140, 112, c =>
    {
        SKRect block = new(5, 5, 135, 107);
        c.Box(block.Grown(3), 22, Ink.Fill(Ink.Rgb("14407e")));
        c.Box(block, 20, Ink.Down(0, 112, Ink.Rgb("e8fbff"), Ink.Rgb("7fd4f8"), Ink.Rgb("3a8fd8")));
        Things.Picture(c, "money-bag:sapphire", SKRect.Create(34, 22, 72, 72));
        // Half-clear ice over the bag makes it look frozen in; painted before the bag, it would
        // lie behind it.
        c.Box(block.Grown(-7), 14, Ink.Down(0, 112, SKColors.White.Fade(0.6f), Ink.Rgb("8fdcff", 0.45f)));
        using SKPath cracks = Shapes.Svg("M20,60 L52,18 M24,78 L70,18 M120,96 L104,78 L110,62 M104,78 L88,82");
        c.Draw(cracks, Ink.Line(SKColors.White.Fade(0.75f), 3));
        using SKPath snow = Shapes.Svg("M5,26 Q4,4 26,3 H114 Q136,4 135,26 Q124,32 116,20 Q102,34 88,20 Q70,28 56,18 Q40,34 26,20 Q14,34 5,26 Z");
        c.Draw(snow, Ink.Fill(SKColors.White));
    }));

    /// <summary>
    /// The margin, 14 for a height of 100, leaves room for the outline that DrawWords puts around
    /// the letters.
    /// </summary>
    public static Sprite Sign(string words, float width, float height, Tone tone = Tone.Gold) => Art.Draw(new Picture($"vikingsign-{words}-{width}", width, height, c =>
        DrawWords(c, words, new SKRect(0, 0, width, height).Grown(-height * 0.14f), tone)));

    /// <summary>A whole reel: the hammer in a storm, above its word.</summary>
    public static Sprite TallWild(Vector2 size) => Art.Draw(new Picture("thunderreel", size.X, size.Y, c =>
    {
        Shades gold = Shades.Of(Tone.Gold);
        SKRect box = new(2, 2, size.X - 2, size.Y - 2);
        c.Box(box, 12, Ink.Down(0, size.Y, gold.Shine, gold.Main, gold.Dark));
        c.Box(box.Grown(-6), 8, Ink.Round(size.X / 2, 90, 280, Ink.Rgb("bff4ff"), Ink.Rgb("2a7cf0"), Ink.Rgb("22188a"), Ink.Rgb("120a4a")));
        using SKPath bolts = Shapes.Traced($"M22,12 l16,70 l-18,10 l16,90 l-16,12 l10,150 M{size.X - 20},12 l-14,90 l16,8 l-16,100 l14,10 l-8,124");
        // A broad soft stroke under a thin white one makes the bolts glow.
        c.Draw(bolts, Ink.Line(Ink.Rgb("7de8ff"), 8).Soft(4));
        c.Draw(bolts, Ink.Line(SKColors.White, 2.5f));
        Things.Picture(c, "hammer:gold", SKRect.Create(size.X / 2 - 62, 20, 124, 124));
        // Heights here are fixed and don't follow size: the letters start at 156, 206, 256 and
        // 306, and the last ends at 348, so a shorter reel would cut the word off.
        for (int i = 0; i < 4; i++)
            DrawWords(c, $"{"WILD"[i]}", SKRect.Create(size.X / 2 - 34, 156 + i * 50, 68, 42), Tone.Gold);
    }));

    static void DrawWords(SKCanvas c, string words, SKRect box, Tone tone)
    {
        Shades face = Shades.Of(tone);
        using SKPath letters = Lettering.Fit(words, box);
        // The outline goes under the letters and grows with the box: 42 high gives a width of
        // about 10.
        c.Draw(letters, Ink.Around(face.Edge, box.Height * 0.24f));
        c.Draw(letters, Ink.Down(box.Top, box.Bottom, face.Shine, face.Light, face.Main));
    }

    /// <summary>
    /// All measures are shares of the radius, so the shield looks alike at any size. At a radius of
    /// 20 the painted face reaches 16 and the studs sit at 17.6, on the iron rim between face and
    /// edge.
    /// </summary>
    static void DrawShield(SKCanvas c, float x, float y, float radius, Tone tone)
    {
        const int Studs = 12;
        Shades paint = Shades.Of(tone), iron = Shades.Of(Tone.Grey);
        c.Disc(x, y, radius, Ink.Fill(iron.Edge));
        c.Disc(x, y, radius * 0.95f, Ink.Down(y - radius, y + radius, iron.Shine, iron.Main, iron.Dark));
        float face = radius * 0.8f;
        c.Disc(x, y, face, Ink.Down(y - face, y + face, paint.Light, paint.Main, paint.Dark));
        using SKPath quarters = Shapes.Traced($"M{x},{y} v{-face} a{face},{face} 0 0 1 {face},{face} Z M{x},{y} v{face} a{face},{face} 0 0 1 {-face},{-face} Z");
        // The path holds the upper right and lower left quarters; the other two keep the paint
        // below.
        c.Draw(quarters, Ink.Down(y - face, y + face, SKColors.White, Ink.Rgb("d8c090")));
        c.Disc(x, y, face, Ink.Line(iron.Edge, radius * 0.03f));
        for (int i = 0; i < Studs; i++)
            c.Disc(x + radius * 0.88f * MathF.Cos(i * MathF.Tau / Studs), y + radius * 0.88f * MathF.Sin(i * MathF.Tau / Studs), radius * 0.035f, Ink.Fill(iron.Edge));
        c.Disc(x, y, radius * 0.28f, Ink.Fill(iron.Edge));
        c.Disc(x, y, radius * 0.25f, Ink.Round(x - radius * 0.08f, y - radius * 0.08f, radius * 0.35f, SKColors.White, iron.Main, iron.Dark));
    }

    /// <summary>
    /// The number varies the coast, its colour and what grows there, so neighbours differ without
    /// chance. Number 3 passes 5 + 0 points and a turn of 120 and bears a mountain; number 4 passes
    /// 6 and 160 and bears a tree.
    /// </summary>
    static void DrawIsland(SKCanvas c, float x, float y, int number)
    {
        using SKPath coast = Shapes.Star(0, 0, 52, 5 + number % 3, 0.78f, number * 40, 14);
        // The coast is built around (0, 0), so that scaling flattens it about its own centre
        // before it is moved: 52 becomes about 56 across and 32 down.
        coast.Transform(SKMatrix.CreateScaleTranslation(1.08f, 0.62f, x, y));
        c.Draw(coast, Ink.Line(Ink.Rgb("9fe8ff", 0.4f), 12));
        c.Draw(coast, Ink.Around(Ink.Rgb("5a4630"), 4));
        c.Draw(coast, Ink.Down(y - 30, y + 30, SKColors.White, number % 2 == 0 ? Ink.Rgb("9ed078") : Ink.Rgb("cfe8f4"), Ink.Rgb("6a9a6a")));
        // Island 0 stays bare, since Chart puts the hut on it.
        if (number > 0)
            Things.Picture(c, number % 3 == 0 ? "snow-capped-mountain" : "evergreen-tree", SKRect.Create(x - 56, y - 40, 38, 38));
    }
}
