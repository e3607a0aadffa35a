/*
 * Paints the free spin scenery from back to front, so the order of the calls is the depth: sky,
 * stars, lights, four ridges, figures, falling snow and a dark border. Moving a call changes what
 * covers what.
 */
namespace Pelmora.Content.S1003;

using SkiaSharp;

/// <summary>In free spins the northern lights burn red, and the snow below them stays blue.</summary>
static class Polar1003
{
    public static void Paint(Landscape l)
    {
        SKColor snow = Ink.Rgb("c8c4f8"), glow = Ink.Rgb("ffc0a8");
        l.Haze = Ink.Rgb("c878b8");
        l.Sky(Ink.Rgb("1c0c4c"), Ink.Rgb("7a2084"), Ink.Rgb("f0605c"), Ink.Rgb("ffd09a"));
        l.Specks(140, SKColors.White, 0.5f, 2, 0, 260);
        // Positions are shares of the width, so both lights keep their places on a wider picture.
        foreach ((string color, float x) in (ReadOnlySpan<(string, float)>)[("ff5a3c", 0.3f), ("ffb43c", 0.62f)])
            Places.Aurora(l, Ink.Rgb(color), l.Width * x);
        l.Ridge(380, 170, Ink.Rgb("6a5cb8"), 0.45f, 0.95f, 280, glow);
        l.Ridge(480, 50, Ink.Rgb("a8a0ec"), 0.25f, 0.1f, 320, glow, 0.3f, edge => Places.Row(l, edge, ["evergreen-tree"], 20, 70, 130, 0.4f));
        // Nearer than the ridge before it, so it has fewer and larger trees.
        l.Ridge(560, 44, snow, 0.05f, 0, 360, glow, 0.3f, edge => Places.Row(l, edge, ["evergreen-tree"], 12, 130, 230, 0.12f));
        l.Ridge(650, 24, Ink.Rgb("dcd8ff"), 0, 0, 420, SKColors.White, 0.3f);
        l.Stand(l.Width * 0.07f, 630, 190, 0, "snowman-without-snow");
        l.Stand(l.Width * 0.93f, 630, 380, 0, "evergreen-tree:ice");
        // Comes after the trees so that these flakes fall in front of them, unlike the stars
        // above, which the ridges may cover.
        l.Specks(220, SKColors.White, 1, 5.5f, 0, 720, 0.25f);
        l.Vignette(Ink.Rgb("1c0a44"), 0.5f);
    }
}
