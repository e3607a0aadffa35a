/*
 * Paints a framed board, a studded medal and a pedestal in a theme's metal and colours. Plaque,
 * Medal and Pedestal each give Art.Draw a named picture with a callback that paints from back to
 * front, so the order of the calls decides what stays visible. DrawPlaque and DrawStud paint on
 * whatever canvas they are handed and keep no state, which lets the door in WipeArt share the
 * medal's studs.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>Grounds for words and numbers in a machine's own metal and colour.</summary>
public static class ThemeArt
{
    const float MedalSize = 300, PedestalHeight = 240;

    /// <summary>A framed board, to be sliced: at least 110 each way.</summary>
    public static Sprite Plaque(Theme theme) => Art.Draw(new Picture($"plaque-{theme.Key}", 128, 128, c => DrawPlaque(c, theme, new SKRect(6, 4, 122, 120)))
    { Border = new Vector4(54) });

    /// <summary>A round board, 300 across, in a ring of studs.</summary>
    public static Sprite Medal(Theme theme) => Art.Draw(new Picture($"medal-{theme.Key}", MedalSize, MedalSize, c =>
    {
        const int Studs = 20;
        // Middle is 150 and Radius 140; the 10 left over at the rim give the shadow, which sits 4
        // lower, room to fade.
        const float Middle = MedalSize / 2, Radius = Middle - 10;
        Shades metal = theme.Metal, ground = Shades.Of(Ink.Rgb(theme.Bright));
        c.Disc(Middle, Middle + 4, Radius, Ink.Fill(Ink.Night.Fade(0.6f)).Soft(4));
        c.Disc(Middle, Middle, Radius, Ink.Fill(metal.Edge));
        // Smaller discs cover larger ones, so this metal stays visible only as a ring between
        // radius 115 and 137.
        c.Disc(Middle, Middle, Radius - 3, Ink.Down(0, MedalSize, metal.Shine, metal.Light, metal.Main, metal.Dark, metal.Main));
        c.Disc(Middle, Middle, Radius - 25, Ink.Fill(metal.Edge));
        c.Disc(Middle, Middle, Radius - 28, Ink.Round(Middle, Middle * 0.9f, Radius, ground.Main, ground.Dark, ground.Edge));
        c.Oval(Middle, Middle * 0.56f, Radius * 0.52f, Radius * 0.26f, Ink.Down(40, Middle * 0.85f, SKColors.White.Fade(0.32f), SKColors.White.Fade(0)));
        for (int i = 0; i < Studs; i++)
        {
            (float sine, float cosine) = MathF.SinCos(i * MathF.Tau / Studs);
            // Radius - 14 is 126, the middle of the metal ring. With its setting a stud reaches
            // 7.5 each way, so it spans 118.5 to 133.5 and stays on the ring.
            DrawStud(c, theme, Middle + cosine * (Radius - 14), Middle + sine * (Radius - 14), 6);
        }
    }));

    /// <summary>What a figure stands on: high enough to go down behind the bar in any window.</summary>
    public static Sprite Pedestal(Theme theme, float width) => Art.Draw(new Picture($"pedestal-{theme.Key}-{width}", width, PedestalHeight, c =>
    {
        const float Top = 17, Rim = 15, Round = 13;
        Shades metal = theme.Metal, body = Shades.Of(Ink.Mix(Ink.Rgb(theme.Bright), Ink.Rgb(theme.Main), 0.5f));
        float middle = width / 2, half = middle - 5;
        using SKPath shaft = Shapes.Traced($"M{middle - half * 0.84f} {Top + Rim} L{middle - half * 0.7f} {PedestalHeight} H{middle + half * 0.7f} L{middle + half * 0.84f} {Top + Rim} Z");
        c.Draw(shaft, Ink.Around(metal.Edge, 5));
        c.Draw(shaft, Ink.Shade(Ink.Across(middle - half, 0, middle + half, 0, body.Edge, body.Main, body.Light, body.Main, body.Dark, body.Edge)));
        // The rim's shadow on the shaft. It reaches down to y 50 and the rim, painted later, only
        // to 45, so a thin crescent remains in view.
        c.Oval(middle, Top + Rim + 5, half * 0.84f, Round, Ink.Fill(body.Edge.Fade(0.7f)));
        using SKPath rim = Shapes.Traced($"M{middle - half} {Top} V{Top + Rim} A{half} {Round} 0 0 0 {middle + half} {Top + Rim} V{Top} A{half} {Round} 0 0 0 {middle - half} {Top} Z");
        c.Draw(rim, Ink.Around(metal.Edge, 5));
        c.Draw(rim, Ink.Shade(Ink.Across(middle - half, 0, middle + half, 0, metal.Dark, metal.Main, metal.Shine, metal.Light, metal.Main, metal.Dark)));
        // Covers the upper curve of the rim, which turns the flat band into a disc seen from
        // above.
        c.Oval(middle, Top, half - 1, Round, Ink.Down(Top - Round, Top + Round, metal.Main, metal.Light));
        c.Oval(middle, Top, half * 0.86f, Round * 0.78f, Ink.Down(Top - Round, Top + Round, body.Light, body.Main));
    }));

    internal static Color ToColor(this SKColor color) => new(color.Red / 255f, color.Green / 255f, color.Blue / 255f, color.Alpha / 255f);

    /// <summary>
    /// Each box takes as much off its corner radius as it is inset, which keeps the corners
    /// concentric: 30, 28, 19, 17 and 14 with the default rim. A rim above 25 would make the last
    /// radius negative.
    /// </summary>
    internal static void DrawPlaque(SKCanvas c, Theme theme, SKRect box, float rim = 11)
    {
        const float Radius = 30;
        Shades metal = theme.Metal;
        SKColor dark = Ink.Rgb(theme.Dark);
        c.Box(box.Moved(0, 3), Radius, Ink.Fill(Ink.Night.Fade(0.55f)).Soft(2.5f));
        c.Box(box, Radius, Ink.Fill(metal.Edge));
        c.Box(box.Grown(-2), Radius - 2, Ink.Down(box.Top, box.Bottom, metal.Shine, metal.Light, metal.Main, metal.Dark));
        c.Box(box.Grown(-rim), Radius - rim, Ink.Fill(metal.Edge));
        SKRect face = box.Grown(-rim - 2);
        c.Box(face, Radius - rim - 2, Ink.Down(face.Top, face.Bottom, Ink.Mix(dark, Ink.Rgb(theme.Bright), 0.3f), dark));
        c.Box(face.Grown(-3), Radius - rim - 5, Ink.Line(Ink.Rgb(theme.Accent, 0.55f), 1.5f));
    }

    /// <summary>
    /// The setting reaches a quarter beyond the radius, so leave room for 11.25 when asking for 9.
    /// </summary>
    internal static void DrawStud(SKCanvas c, Theme theme, float x, float y, float radius)
    {
        Shades stone = Shades.Of(Ink.Rgb(theme.Accent));
        c.Disc(x, y, radius * 1.25f, Ink.Fill(theme.Metal.Edge));
        c.Disc(x, y, radius, Ink.Round(x - radius / 3, y - radius / 3, radius * 1.4f, SKColors.White, stone.Main, stone.Dark));
    }
}
