/*
 * Draws the pictures for the tall clock and the golden reels: dial, eyelid, reel ground, hand and
 * pendulum. Each method gives Art.Draw a Picture with a name, a size and a callback that paints on
 * a canvas whose Y grows downwards. Clock1010 and Looks1010 place the results. Hand and pendulum
 * are laid out around the middle of their pictures, the point they turn about, so their sizes and
 * coordinates must change together.
 */
namespace Pelmora.Content.S1010;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

static class Art1010
{
    public const string Watch = "stopwatch:gold";
    public const float DialSize = 214;

    public static readonly Color Gold = Color.Hex("ffc83a"), Rose = Color.Hex("ff5ac8");

    /// <summary>Sixty minutes, of which the last twenty lie on gold and on rose.</summary>
    public static Sprite Dial() => Art.Draw(new Picture("owl-dial", DialSize, DialSize, c =>
    {
        // Middle is 107 and Face 93, which leaves 14 for the brass rim.
        const float Middle = DialSize / 2, Face = Middle - 14;
        Shades brass = Shades.Of(Tone.Gold);
        SKColor ink = Ink.Rgb("32184e");
        c.Disc(Middle, Middle, Middle - 1, Ink.Fill(brass.Edge));
        c.Disc(Middle, Middle, Middle - 4, Ink.Down(0, DialSize, brass.Shine, brass.Light, brass.Main, brass.Dark));
        c.Disc(Middle, Middle, Face + 2, Ink.Fill(brass.Edge));
        c.Disc(Middle, Middle, Face, Ink.Round(Middle, Middle - 20, Middle, SKColors.White, Ink.Rgb("fff4dc"), Ink.Rgb("e0c8a0")));
        // Skia counts angles clockwise from three o'clock, hence the -90: minute 40 starts at 150
        // degrees, and a sweep of 60 covers ten minutes. The minutes are literals, so a change to
        // the limits in Sheet1010 has to be repeated here.
        foreach ((int minute, Tone tone) in new[] { (40, Tone.Gold), (50, Tone.Pink) })
            c.DrawArc(new SKRect(Middle - Face, Middle - Face, Middle + Face, Middle + Face), minute * 6 - 90, 60, true,
                Ink.Round(Middle, Middle, Face, Shades.Of(tone).Shine, Shades.Of(tone).Light, Shades.Of(tone).Main));
        for (int minute = 0; minute < 60; minute++)
        {
            // A point at this distance from the middle, clockwise from the top: minute 15 has sine
            // 1 and cosine 0, so it lies straight to the right.
            SKPoint At(float radius) => new(Middle + MathF.Sin(minute * MathF.Tau / 60) * radius, Middle - MathF.Cos(minute * MathF.Tau / 60) * radius);
            c.DrawLine(At(Face - 2), At(Face - (minute % 5 == 0 ? 12 : 6)), Ink.Line(ink, minute % 5 == 0 ? 3 : 1.4f));
            if (minute % 10 != 0)
                continue;
            using SKPath number = Lettering.Fit($"{(minute == 0 ? 60 : minute)}", SKRect.Create(At(Face - 29).X - 15, At(Face - 29).Y - 9, 30, 18));
            c.Draw(number, Ink.Fill(ink));
        }
    }));

    /// <summary>Closes one eye of the owl.</summary>
    public static Sprite Lid() => Art.Draw(new Picture("owl-lid", 17, 17, c =>
    {
        using SKPath lashes = Shapes.Svg("M2.5 8 Q8.5 14.5 14.5 8");
        c.Disc(8.5f, 8.5f, 8, Ink.Fill(Ink.Rgb("f09c68")));
        c.Draw(lashes, Ink.Line(Ink.Rgb("4a2418"), 2));
    })
    { Density = 3 });

    /// <summary>What all reels run on in the golden modes: the sky of a sunset.</summary>
    public static Sprite GoldenGround(int reels, Vector2 window) => Art.Draw(new Picture("owl-golden-ground", window.X, window.Y, c =>
    {
        Shades brass = Shades.Of(Tone.Gold);
        c.Box(SKRect.Create(window.X, window.Y), 0, Ink.Down(0, window.Y, Ink.Rgb("5a0c5c"), Ink.Rgb("b01c54"), Ink.Rgb("d8481c"), Ink.Rgb("a82c1c")));
        // Four stars to the width of a reel; a reel of 126 puts them 31.5 apart. Odd rows start
        // half a step further in, which staggers the pattern.
        float step = window.X / reels / 4;
        for (int row = 0; row * step * 0.75f < window.Y; row++)
            for (float x = row % 2 * step / 2; x < window.X; x += step)
                using (SKPath star = Shapes.Star(x, row * step * 0.75f, step * 0.42f, 4, 0.45f))
                    c.Draw(star, Ink.Fill(Ink.Rgb("ffb43a", 0.16f)));
        // Starts at 1, so bars lie only between reels: five reels get four bars, each centred on
        // its border by the 1.5.
        for (int reel = 1; reel < reels; reel++)
            c.Box(SKRect.Create(window.X * reel / reels - 1.5f, 0, 3, window.Y), 0, Ink.Fill(brass.Main));
    })
    { Density = 1 });

    /// <summary>It points up from its middle.</summary>
    public static Sprite Hand() => Art.Draw(new Picture("owl-hand", 30, 180, c =>
    {
        using SKPath hand = Shapes.Svg("M15 3 L24 34 L18 40 L20 108 L10 108 L12 40 L6 34 Z");
        // The outline comes first, so the dark fill covers its inner half. The discs at 90, the
        // middle of 180, hide the point of rotation.
        c.Draw(hand, Ink.Around(SKColors.White, 2));
        c.Draw(hand, Ink.Fill(Ink.Rgb("32184e")));
        c.Disc(15, 90, 11, Ink.Fill(Shades.Of(Tone.Gold).Edge));
        c.Disc(15, 90, 8, Ink.Fill(Shades.Of(Tone.Gold).Light));
    }));

    /// <summary>It hangs down from its middle.</summary>
    public static Sprite Pendulum() => Art.Draw(new Picture("owl-pendulum", 44, 220, c =>
    {
        Shades brass = Shades.Of(Tone.Gold);
        // The rod begins at 110, half of 220, and all above stays empty, so turning the picture
        // swings it from its upper end.
        c.Box(new SKRect(19, 110, 25, 190), 2, Ink.Fill(brass.Main));
        c.Disc(22, 198, 20, Ink.Fill(brass.Edge));
        c.Disc(22, 198, 17, Ink.Round(16, 192, 24, brass.Shine, brass.Main, brass.Dark));
    }));
}
