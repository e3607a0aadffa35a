/*
 * Paints the machine's backdrop and the ground behind its reels, both handed to the theme by
 * Looks1011. Paint works from back to front, from sky and northern lights over ridges and cottages
 * to the nearest flakes, so moving a step changes what covers what.
 */
namespace Pelmora.Content.S1011;

using SkiaSharp;

/// <summary>Santa's village in deep snow: a rosy evening, and a night with northern lights in free spins.</summary>
static class Village1011
{
    /// <summary>
    /// Taken in turn by cottage index modulo 3, so neighbours differ in colour.
    /// </summary>
    static readonly (string Wall, string Roof)[] paints = [("c8743c", "b02c3c"), ("4a9ab0", "6a3c9c"), ("d8a04a", "2c7a5c")];

    /// <summary>The reels' ground: a clear night in which it snows.</summary>
    public static void PaintNight(SKCanvas c, SKRect reel)
    {
        const int Flakes = 34;
        // A fixed seed keeps the flakes in the same places each time the ground is painted.
        Random random = new(1011);
        c.Box(reel, 0, Ink.Down(reel.Top, reel.Bottom, Ink.Rgb("0a1248"), Ink.Rgb("16307e"), Ink.Rgb("1c4496"), Ink.Rgb("0e1c5c")));
        for (int i = 0; i < Flakes; i++)
            c.Disc(reel.Left + random.NextSingle() * reel.Width, reel.Top + random.NextSingle() * reel.Height, 1 + random.NextSingle() * 2, Ink.Fill(SKColors.White.Fade(0.35f)));
    }

    public static void Paint(Landscape l)
    {
        // Any hour other than dusk counts as night. Sky, snow, shine, haze and northern lights all
        // hang on this flag.
        bool isNight = l.OtherHour != TimeOfDay.Dusk;
        string[] sky = isNight ? ["040824", "0c2464", "1c5aa0", "6ab8d8"] : ["1c1260", "6a34a8", "e870b0", "ffd0a0"];
        SKColor snow = Ink.Rgb(isNight ? "a8ccff" : "e8d0ff"), shine = Ink.Rgb(isNight ? "e8fbff" : "fff0f4");
        // Set before the ridges, because the farthest one mixes the haze into its snow to look
        // distant.
        l.Haze = Ink.Rgb(isNight ? "3a70b8" : "c88ad0");
        l.Canvas.Box(new SKRect(0, 0, l.Width, Landscape.Height), 0, Ink.Down(0, 520, [.. sky.Select(color => Ink.Rgb(color))]));
        l.Specks(160, SKColors.White, 0.6f, 2.4f, 0, 340);
        if (isNight)
            foreach ((string color, float x) in (ReadOnlySpan<(string, float)>)[("4affb0", 0.12f), ("5a9aff", 0.5f), ("4affb0", 0.86f)])
                Places.Aurora(l, Ink.Rgb(color), l.Width * x);
        l.Ridge(380, 150, Ink.Mix(snow, l.Haze, 0.4f), 0.45f, 0.95f, 260, shine);
        l.Ridge(470, 26, snow, 0.35f, 0.1f, 300, shine, 0.2f, edge => Places.Row(l, edge, ["evergreen-tree"], 26, 80, 150, 0.35f));
        // Seven cottages spread from 0.045 to 0.955 of the width, with i = 3 in the middle at 0.5.
        // Even ones get one floor and odd ones two. They come before the two near ridges, whose
        // snow then lies in front of them.
        for (int i = 0; i < 7; i++)
        {
            (string wall, string roof) = paints[i % paints.Length];
            Cottage house = new(Ink.Rgb(wall), Ink.Rgb(roof)) { Floors = 1 + i % 2, HasSnow = true };
            l.Stand(l.Width * (0.045f + 0.91f * i / 6), 532, 236, 0, house.Draw);
        }
        l.Ridge(540, 16, snow, 0, 0, 380, shine, 0.2f);
        l.Ridge(620, 20, snow.Lighter(0.3f), 0, 0, 420, shine, 0.2f);
        l.Specks(180, SKColors.White, 1, 5, 0, 720, 0.25f);
        l.Vignette(Ink.Rgb("14104a"), 0.45f);
    }
}
