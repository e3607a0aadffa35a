/*
 * Draws the machine's pictures in code, each as a named Picture that Art.Draw turns into a sprite.
 * The drum parts are sized by the caller to fit a reel, while the eyes and claws have fixed sizes.
 * Shapes are built in layers, so the order of the draw calls decides what covers what.
 */
namespace Pelmora.Content.S1040;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>The drums of Midnight Panther, the night behind its wilds, and the eyes in the dark.</summary>
static class Art1040
{
    /// <summary>White, to be tinted by the reel's light.</summary>
    public static Sprite Drum(Vector2 size) => Art.Draw(new Picture("pantherdrum", size.X, size.Y, c =>
    {
        SKColor far = Ink.Rgb("70708a"), near = Ink.Rgb("e4e4ee");
        c.Box(new SKRect(0, 0, size.X, size.Y), 0, Ink.Fill(Ink.Rgb("0a0818")));
        c.Box(new SKRect(3, 0, size.X - 3, size.Y), 0, Ink.Down(0, size.Y, far, near, SKColors.White, SKColors.White, near, far));
    })
    { Density = 1 });

    /// <summary>Where a drum turns away into the cabinet; darkest at its top.</summary>
    public static Sprite Shade(float width) => Art.Draw(new Picture("pantherdrumshade", width, 54, c =>
        c.Box(new SKRect(0, 0, width, 54), 0, Ink.Down(0, 54, Ink.Night.Fade(0.9f), Ink.Night.Fade(0.3f), Ink.Night.Fade(0))))
    { Density = 1 });

    /// <summary>The brass rims of a drum, which bulge outward the further it stands from the middle.</summary>
    public static Sprite Rims(Vector2 size, int side) => Art.Draw(new Picture($"pantherrims-{side}", size.X + 24, size.Y, c =>
    {
        Shades gold = Shades.Of(Tone.Gold);
        // The picture is 24 wider than the drum, which puts both rims 15 from its edges. At side 2
        // a rim starts and ends 6 left of x and swings to 2 right of it at half height; at side 0
        // it is straight.
        foreach (float x in (ReadOnlySpan<float>)[15, size.X + 9])
        {
            using SKPath rim = Shapes.Traced($"M{x - side * 3},0 Q{x + side * 5},{size.Y / 2} {x - side * 3},{size.Y}");
            // The wide dark line goes first and stays visible as an outline around the gold.
            c.Draw(rim, Ink.Line(Ink.Night, 7));
            c.Draw(rim, Ink.Line(Ink.Across(0, 0, 0, size.Y, gold.Edge, gold.Main, gold.Shine, gold.Main, gold.Edge), 3));
        }
    }));

    public static Sprite WildNight(int reel, float width, float height) => Art.Draw(new Picture($"panthernight-{reel}-{height}", width, height, c =>
    {
        // Seeding with the reel gives a reel the same stars at each drawing, and different reels
        // different skies.
        Random random = new(reel);
        SKRect box = new(2, 2, width - 2, height - 2);
        SKColor glow = Ink.Rgb("ff4fc0").Turned(-12 * reel), night = Ink.Rgb("5a18b8");
        c.Box(box, 10, Ink.Shade(Ink.Across(0, 0, width, 0, night, glow, night)));
        // One star for every 9 units of height, so 180 gives 20, each kept 8 away from the edges.
        for (int i = 0; i < height / 9; i++)
            c.Disc(8 + (width - 16) * random.NextSingle(), 8 + (height - 16) * random.NextSingle(), 0.8f + 1.4f * random.NextSingle(), Ink.Fill(SKColors.White.Fade(0.85f)));
        c.Box(box, 10, Ink.Line(Shades.Of(Tone.Gold).Light, 4));
    })
    { Density = 1 });

    public static Sprite Eyes() => Art.Draw(new Picture("panthereyes", 560, 170, c =>
    {
        using SKPath eye = Shapes.Svg("M24,30 Q170,22 226,128 Q70,170 24,30 Z");
        for (int side = 0; side < 2; side++)
        {
            // Glow and outline lie under the iris, which hides their inner halves.
            c.Draw(eye, Ink.Around(Ink.Rgb("ffb020", 0.8f), 18).Soft(8));
            c.Draw(eye, Ink.Around(Ink.Night, 9));
            c.Draw(eye, Ink.Round(124, 92, 110, Ink.Rgb("fffbb0"), Ink.Rgb("ffd020"), Ink.Rgb("e07000")));
            // The slit is clipped to the eye, since the oval reaches 50 up and down and would
            // stick out.
            c.Within(eye, () => c.Oval(126, 82, 14, 50, Ink.Fill(Ink.Night)));
            c.Disc(108, 70, 8, Ink.Fill(SKColors.White));
            // Mirrors the canvas about x = 280, the middle of the picture, so the second pass
            // draws the other eye.
            c.Scale(-1, 1, 280, 0);
        }
    }));

    public static Sprite Claws() => Art.Draw(new Picture("pantherclaws", 420, 340, c =>
    {
        // Each cut starts 66 further right and 8 lower, runs down to a point 170 left and 270
        // below, and returns along a flatter curve, which makes it thin at both ends.
        for (int i = 0; i < 4; i++)
        {
            using SKPath cut = Shapes.Traced($"M{190 + i * 66},{20 + i * 8} q-50,160 -170,270 q80,-120 170,-270 Z");
            c.Draw(cut, Ink.Around(Ink.Rgb("ff3aa0"), 20).Soft(7));
            c.Draw(cut, Ink.Around(SKColors.White, 5));
            c.Draw(cut, Ink.Fill(SKColors.White));
        }
    }));
}
