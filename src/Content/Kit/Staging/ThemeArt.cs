namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>Grounds for words and numbers in a machine's own metal and colour.</summary>
public static class ThemeArt
{
    const float MedalSize = 300;

    /// <summary>A framed board, to be sliced: at least 110 each way.</summary>
    public static Sprite Plaque(Theme theme) => Art.Draw(new Picture($"plaque-{theme.Key}", 128, 128, c => DrawPlaque(c, theme, new SKRect(6, 4, 122, 120)))
    { Border = new Vector4(54) });

    /// <summary>A round board, 300 across, in a ring of studs.</summary>
    public static Sprite Medal(Theme theme) => Art.Draw(new Picture($"medal-{theme.Key}", MedalSize, MedalSize, c =>
    {
        const int Studs = 20;
        const float Middle = MedalSize / 2, Radius = Middle - 10;
        Shades metal = theme.Metal, ground = Shades.Of(Ink.Rgb(theme.Bright));
        c.Disc(Middle, Middle + 4, Radius, Ink.Fill(Ink.Night.Fade(0.6f)).Soft(4));
        c.Disc(Middle, Middle, Radius, Ink.Fill(metal.Edge));
        c.Disc(Middle, Middle, Radius - 3, Ink.Down(0, MedalSize, metal.Shine, metal.Light, metal.Main, metal.Dark, metal.Main));
        c.Disc(Middle, Middle, Radius - 25, Ink.Fill(metal.Edge));
        c.Disc(Middle, Middle, Radius - 28, Ink.Round(Middle, Middle * 0.9f, Radius, ground.Main, ground.Dark, ground.Edge));
        c.Oval(Middle, Middle * 0.56f, Radius * 0.52f, Radius * 0.26f, Ink.Down(40, Middle * 0.85f, SKColors.White.Fade(0.32f), SKColors.White.Fade(0)));
        for (int i = 0; i < Studs; i++)
        {
            (float sine, float cosine) = MathF.SinCos(i * MathF.Tau / Studs);
            DrawStud(c, theme, Middle + cosine * (Radius - 14), Middle + sine * (Radius - 14), 6);
        }
    }));

    internal static Color ToColor(this SKColor color) => new(color.Red / 255f, color.Green / 255f, color.Blue / 255f, color.Alpha / 255f);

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

    internal static void DrawStud(SKCanvas c, Theme theme, float x, float y, float radius)
    {
        Shades stone = Shades.Of(Ink.Rgb(theme.Accent));
        c.Disc(x, y, radius * 1.25f, Ink.Fill(theme.Metal.Edge));
        c.Disc(x, y, radius, Ink.Round(x - radius / 3, y - radius / 3, radius * 1.4f, SKColors.White, stone.Main, stone.Dark));
    }
}
