/*
 * Paints the town behind the reels in one of three lights. Paint picks an Hour from the
 * landscape's time of day and works from back to front: sky, sun, clouds, far houses, mist, near
 * houses, ridge, lamps and vignette. That order makes the depth, since what is drawn later covers
 * what is there. DrawRow and DrawLamp draw on the same Landscape, and the chosen Hour is handed on
 * to the houses for their tint.
 */
namespace Pelmora.Content.S1010;

using SkiaSharp;

/// <summary>An old town that waits for its golden hour in violet, blazes while it lasts, and sleeps in free spins.</summary>
static class Town1010
{
    /// <summary>
    /// The sky's gradient ends here, and both rows of houses have their feet below it, at 505 and
    /// 566.
    /// </summary>
    const float Horizon = 450;

    /// <param name="Sky">From top to horizon.</param>
    /// <param name="Shade">What the hour's light lays over the houses, and how strongly.</param>
    sealed record Hour(string[] Sky, string Haze, string Light, string Shade, float Strength, float SunY);

    /// <summary>
    /// Y grows downwards, so a smaller SunY stands higher: 330 here, 250 in the golden hour and 190
    /// at night.
    /// </summary>
    static readonly Hour evening = new(["241058", "5c2a9c", "c04aa8", "ff9a78"], "a86ac0", "ffb88a", "7a2ca8", 0.24f, 330);
    static readonly Hour golden = new(["d8481c", "ff8a1c", "ffc23a", "fff4a8"], "ffc860", "fff2a0", "ff9a1c", 0.16f, 250);
    static readonly Hour night = new(["050624", "121a5c", "2a3c9c", "5a6cd0"], "3a4ca8", "e8f2ff", "10206e", 0.5f, 190);

    static readonly (string Wall, string Roof)[] paints = [("ffe0a8", "c8343c"), ("8ad0d8", "7a34c0"), ("ffb07a", "b02c6a"), ("f0b8e0", "5a3cc8")];

    public static void Paint(Landscape l)
    {
        // Anything but dusk and night falls through to golden.
        Hour hour = l.OtherHour switch { TimeOfDay.Dusk => evening, TimeOfDay.Night => night, _ => golden };
        SKColor light = Ink.Rgb(hour.Light);
        float sunX = l.Width * 0.9f;
        l.Haze = Ink.Rgb(hour.Haze);
        l.Canvas.Box(new SKRect(0, 0, l.Width, Landscape.Height), 0, Ink.Down(0, Horizon, [.. hour.Sky.Select(color => Ink.Rgb(color))]));
        // A record compares its Sky array by reference, which works because hour is one of the
        // three shared instances.
        if (hour == night)
            l.Specks(170, SKColors.White, 0.6f, 2.4f, 0, 420);
        l.Light(sunX, hour.SunY, 290, light, 0.9f);
        l.Canvas.Disc(sunX, hour.SunY, 62, Ink.Round(sunX - 12, hour.SunY - 12, 70, SKColors.White, light));
        l.Clouds(light, 60, 400, 1.6f, 0.55f, 4);
        DrawRow(l, hour, 505, 150, 0.55f, 13, 3);
        l.Mist(360, 560, 0.5f);
        DrawRow(l, hour, 566, 290, 0, 9, 3);
        l.Ridge(580, 5, Ink.Mix(Ink.Rgb("a87ab0"), Ink.Rgb(hour.Shade), hour.Strength), 0, 0, 460, light, 1.4f);
        foreach (float x in (ReadOnlySpan<float>)[l.Width * 0.085f, l.Width * 0.94f])
            DrawLamp(l, x);
        l.Vignette(Ink.Rgb(hour.Shade).Darker(0.7f), 0.45f);
    }

    static void DrawRow(Landscape l, Hour hour, float foot, float size, float depth, int count, int tallest)
    {
        // With tallest at 3 the paints run 3, 2, 1, 0 and over again, so neighbours differ in
        // colour.
        for (int i = 0; i < count; i++)
        {
            (string wall, string roof) = paints[(i * 3 + tallest) % paints.Length];
            SKColor Lit(string color) => Ink.Mix(Ink.Rgb(color), Ink.Rgb(hour.Shade), hour.Strength);
            // Houses alternate in height: with tallest at 3, even places get two floors and odd
            // ones three.
            Cottage house = new(Lit(wall), Lit(roof)) { Floors = tallest - (i + 1) % 2 };
            float x = l.Width * (i + 0.5f) / count;
            // Odd houses stand 8 lower, which breaks the straight line of the row.
            l.Stand(x, foot + i % 2 * 8, size, depth, house.Draw);
            l.Light(x, foot - size * 0.3f, size * 0.5f, Ink.Rgb("ffb03a"), 0.42f);
        }
    }

    static void DrawLamp(Landscape l, float x)
    {
        const float Foot = 606, Top = 462;
        SKColor iron = Ink.Rgb("1e0c30");
        l.Canvas.Box(new SKRect(x - 3.5f, Top, x + 3.5f, Foot), 3, Ink.Shade(Ink.Across(x - 4, 0, x + 4, 0, iron.Lighter(0.4f), iron)));
        l.Canvas.Box(new SKRect(x - 12, Foot - 10, x + 12, Foot), 4, Ink.Fill(iron));
        using SKPath glass = Shapes.Traced($"M{x - 9} {Top} L{x - 14} {Top - 32} H{x + 14} L{x + 9} {Top} Z"), hat = Shapes.Traced($"M{x - 18} {Top - 30} L{x} {Top - 50} L{x + 18} {Top - 30} Z");
        // The iron goes on before the bright glass, which is painted over it along the same path.
        l.Canvas.Draw(glass, Ink.Around(iron, 4));
        l.Canvas.Draw(glass, Ink.Round(x, Top - 14, 20, SKColors.White, Ink.Rgb("ffe88a"), Ink.Rgb("ffb43a")));
        l.Canvas.Draw(hat, Ink.Around(iron, 3));
        l.Light(x, Top - 16, 110, Ink.Rgb("ffc85a"), 0.9f);
    }
}
