/*
 * Paints a neon city at night: beams and two rows of houses behind a street, with a lit sign at
 * either side. City and Marquee draw straight onto the landscape's canvas, so the calls must run
 * from far to near. The street comes after the houses and covers their feet, and the vignette
 * comes last to darken the finished picture.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void CasinoNight(Landscape l)
    {
        l.Haze = Ink.Rgb("5a3ab0");
        l.Sky(Ink.Rgb("0a0830"), Ink.Rgb("261260"), Ink.Rgb("6a2296"), Ink.Rgb("f0489a"));
        l.Specks(160, SKColors.White, 0.5f, 2, 0, 320);
        l.Light(l.Width / 2, 520, 560, Ink.Rgb("ff5ab0"), 0.8f);
        // A beam is 10 wide at y 520 and 150 wide at y -20. The lean is multiplied by 1.2 below
        // and 3.4 above, so beams spread outward: -110 starts 132 left of the centre and ends
        // about 374 left of it.
        foreach (float lean in (ReadOnlySpan<float>)[-230, -110, 120, 250])
        {
            using SKPath beam = Treasures.Polygon([new(l.Width / 2 + lean * 1.2f, 520), new(l.Width / 2 + lean * 1.2f + 10, 520), new(l.Width / 2 + lean * 3.4f + 90, -20), new(l.Width / 2 + lean * 3.4f - 60, -20)]);
            l.Canvas.Draw(beam, Ink.Down(520, 0, Ink.Rgb("ffe0ff", 0.55f), Ink.Rgb("c0a0ff", 0)).Soft(5).With(SKBlendMode.Screen));
        }
        City(l, 430, 0.7f, 34);
        City(l, 520, 0.3f, 22);
        l.Canvas.Box(new SKRect(0, 560, l.Width, 720), 0, Ink.Down(560, 720, Ink.Rgb("3a1470"), Ink.Rgb("0c0628")));
        // The 19 lanes fake perspective: they lie 34 apart and 2 wide at the horizon, 150 apart
        // and 8 wide at the bottom.
        for (int i = -9; i <= 9; i++)
            using (SKPath lane = Treasures.Polygon([new(l.Width / 2 + i * 34 - 1, 560), new(l.Width / 2 + i * 34 + 1, 560), new(l.Width / 2 + i * 150 + 4, 720), new(l.Width / 2 + i * 150 - 4, 720)]))
                l.Canvas.Draw(lane, Ink.Down(560, 720, Ink.Rgb("ff6ad8", 0.1f), Ink.Rgb("ff6ad8", 0.6f)).With(SKBlendMode.Screen));
        foreach (float x in (ReadOnlySpan<float>)[0.06f, 0.94f])
            Marquee(l, l.Width * x);
        l.Stand(l.Width * 0.16f, 712, 120, 0, "game-die", tilt: -12);
        l.Stand(l.Width * 0.85f, 712, 120, 0, c => { c.Translate(-50, -92); Treasures.Coin(c, 0.2f); });
        l.Vignette(Ink.Rgb("06021a"), 0.6f);
    }

    /// <summary>
    /// Draws a row of houses from left to right; a greater depth mixes more haze into the walls,
    /// lowers the greatest height and dims the lights.
    /// </summary>
    internal static void City(Landscape l, float foot, float depth, int count)
    {
        SKColor wall = Ink.Mix(Ink.Rgb("1c0e4a"), l.Haze, depth * 0.7f);
        Tone[] neon = [Tone.Pink, Tone.Teal, Tone.Gold, Tone.Blue, Tone.Purple];
        for (int i = 0; i < count; i++)
        {
            // Houses are 1 to 1.6 times as wide as their slot, so they overlap and leave no gap.
            // At depth 0.7 the height runs from 70 to 240, at 0.3 from 70 to 280.
            float wide = l.Width / count * (1 + 0.6f * l.Random.NextSingle()), x = l.Width * i / count, high = 70 + 200 * l.Random.NextSingle() * (1.2f - depth * 0.5f);
            // The bottom is 575 whatever the foot, which is below the street's top at 560, so no
            // house floats.
            SKRect house = new(x, foot - high, x + wide, 575);
            l.Canvas.Box(house, 2, Ink.Down(house.Top, house.Bottom, wall.Lighter(0.12f), wall));
            Shades light = Shades.Of(neon[l.Random.Next(neon.Length)]);
            // Two windows in five are lit, and a third of those take the house's neon colour in
            // place of the warm yellow.
            for (float y = house.Top + 8; y < 560; y += 11)
                for (float window = x + 5; window < x + wide - 6; window += 9)
                    if (l.Random.Next(5) < 2)
                        l.Canvas.Box(SKRect.Create(window, y, 4.6f, 5.6f), 0.5f, Ink.Fill((l.Random.Next(3) == 0 ? light.Light : Ink.Rgb("ffe6a0")).Fade(0.9f - depth * 0.5f)));
            l.Canvas.Box(SKRect.Create(x, house.Top - 2, wide, 3), 1, Ink.Fill(light.Light.Fade(1 - depth * 0.5f)));
            // The blurred, thicker bar over the sharp one makes the roof line glow.
            l.Canvas.Box(SKRect.Create(x, house.Top - 3, wide, 5), 1, Ink.Fill(light.Main.Fade(0.8f - depth * 0.5f)).Soft(5));
        }
    }

    /// <summary>A tall sign with rows of bulbs.</summary>
    static void Marquee(Landscape l, float x)
    {
        SKCanvas c = l.Canvas;
        Shades red = Shades.Of(Tone.Red), gold = Shades.Of(Tone.Gold);
        SKRect sign = new(x - 62, 96, x + 62, 640);
        // Glow, gold frame and red panel are stacked in that order; the panel is 14 smaller on
        // each side, which leaves the frame visible.
        c.Box(sign.Grown(8), 30, Ink.Fill(Ink.Rgb("ff5a9a", 0.7f)).Soft(20));
        c.Box(sign, 26, Ink.Down(sign.Top, sign.Bottom, gold.Shine, gold.Main, gold.Dark, gold.Main));
        c.Box(sign.Grown(-14), 16, Ink.Down(sign.Top, sign.Bottom, red.Main, red.Dark, red.Edge));
        string[] shapes = ["heart-suit", "diamond-suit", "club-suit", "spade-suit"];
        for (int i = 0; i < 4; i++)
        {
            // The places are 72 high at a step of 118, so the last ends at 568, inside the red
            // panel that ends at 626.
            SKRect place = new(x - 36, 142 + i * 118, x + 36, 214 + i * 118);
            new Relief { Edge = 3, EdgeColor = gold.Light, Shadow = 3 }.Draw(c, k => Things.Picture(k, shapes[i], place), place);
        }
        using SKPath rim = Shapes.Rounded(sign.Grown(-7), 20);
        using SKPathMeasure measure = new(rim, true);
        // The rim runs along the middle of the 14 wide frame. Stepping by length, not by angle or
        // side, spaces the bulbs evenly round the corners too.
        for (float at = 0; at < measure.Length; at += 21)
        {
            SKPoint place = measure.GetPosition(at);
            c.Disc(place.X, place.Y, 8, Ink.Round(place.X, place.Y, 8, Ink.Rgb("fff6c0", 0.9f), Ink.Rgb("ffd060", 0)));
            c.Disc(place.X, place.Y, 3.6f, Ink.Fill(Ink.Rgb("fffbe6")));
        }
    }
}
