/*
 * Fills two bundles of pictures, keyed profile_1 to profile_24 and sea_1 to sea_24. Portraits come
 * straight from Art, while Sea picks one of two ways to paint a water scene and hands that
 * painting to Porthole, which clips it to a circle and adds the rim.
 */
namespace Pelmora.Content;

using Pelmora.Engine;
using SkiaSharp;

/// <summary>Small round pictures that the game asks for by number.</summary>
public static class IconBundles
{
    const int Portraits = 24;
    const int SeaIcons = 24;

    static readonly Scenery[] waters = [Scenery.Reef, Scenery.Kelp, Scenery.Wreck, Scenery.Lagoon, Scenery.Trench, Scenery.Palace];
    static readonly string[] landmarks = ["oyster", "anchor", "classical-building"];
    static readonly string[] lights = ["", "ffd9a0", "c9a8ff", "9dffd0"];

    /// <summary>What players can choose for their profile, from 1.</summary>
    public static readonly ContentBundle Profiles = new("icon_profile", bundle =>
    {
        for (int number = 1; number <= Portraits; number++)
            bundle.Add($"profile_{number}", Art.Portrait(number));
    });

    /// <summary>The seas, from 1, and more waters for those that may come.</summary>
    public static readonly ContentBundle SeaProfiles = new("icon_sea_profile", bundle =>
    {
        for (int number = 1; number <= SeaIcons; number++)
            bundle.Add($"sea_{number}", Sea(number));
    });

    /// <summary>
    /// Numbers up to the count of landmarks use the entries of Seas.All, which must therefore hold
    /// at least three. Later numbers get a theme mixed from the two tables.
    /// </summary>
    static Sprite Sea(int number)
    {
        if (number <= landmarks.Length)
            return Porthole($"porthole-{number}", c =>
            {
                SeaThumbnails.DrawWater(c, Seas.All[number - 1], 96, 96);
                Things.Picture(c, landmarks[number - 1], new SKRect(19, 22, 77, 80));
            });
        // The water changes with each number, the light after six: number 9 has index 8 and so
        // takes lights[1] and waters[2], the wreck. Six waters times four lights give 24 pairs
        // before they repeat.
        string light = lights[(number - 1) / waters.Length % lights.Length];
        Theme sea = new($"sea {number}") { Scenery = waters[(number - 1) % waters.Length], Light = light.Length > 0 ? Color.Hex(light) : null, Seed = number };
        return Porthole($"hud-sea-{number}", c =>
        {
            // The scene is 170 wide and the window 96, so half the difference, 37, centres it.
            c.Translate(-37, 0);
            Places.Draw(c, sea, 170, 96);
        });
    }

    static Sprite Porthole(string name, Action<SKCanvas> draw) => Art.Draw(new Picture(name, 96, 96, c =>
    {
        using SKPath window = Shapes.Round(48, 48, 46);
        c.Within(window, () => draw(c));
        // Comes after the picture and outside the clip, to cover the cut edge.
        c.Disc(48, 48, 45, Ink.Line(SKColors.White.Fade(0.85f), 3));
    }));
}
