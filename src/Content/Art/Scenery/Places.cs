/*
 * Paints a theme's scenery into a canvas of any size by scaling it to a fixed scene height. Draw
 * builds a Landscape over the scaled canvas, hands it to the method that SceneOf picks, then lays
 * the theme's light over the result. Save and Restore enclose the work, so the caller gets its
 * matrix back.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Draws the scene of a theme at any size.</summary>
static class Places
{
    public static void Draw(SKCanvas canvas, Theme theme, float width, float height)
    {
        float scale = height / Landscape.Height;
        canvas.Save();
        canvas.Scale(scale);
        // Dividing by the scale gives the width in scene units, so a wider canvas shows more scene
        // and isn't stretched.
        Landscape land = new(canvas, width / scale, theme.Seed * 7 + 3);
        SceneOf(theme.Scenery)(land);
        // Soft light blends with what is beneath it, so this must follow the scene.
        if (theme.Light is { } light)
            canvas.Box(new SKRect(0, 0, land.Width, Landscape.Height), 0, Ink.Fill(Ink.Rgb(light, 0.5f)).With(SKBlendMode.SoftLight));
        canvas.Restore();
    }

    /// <summary>
    /// A value without an arm of its own gets the reef.
    /// </summary>
    static Action<Landscape> SceneOf(Scenery scenery) => scenery switch
    {
        Scenery.Trench => SeaScenes.Trench,
        Scenery.Wreck => SeaScenes.Wreck,
        Scenery.Palace => SeaScenes.Palace,
        Scenery.Kelp => SeaScenes.Kelp,
        Scenery.Lagoon => LandScenes.Lagoon,
        Scenery.Volcano => LandScenes.Volcano,
        Scenery.Desert => LandScenes.Desert,
        Scenery.Candy => LandScenes.Candy,
        Scenery.DragonTemple => LandScenes.DragonTemple,
        Scenery.Space => LandScenes.Space,
        Scenery.Jungle => LandScenes.Jungle,
        Scenery.CasinoNight => LandScenes.CasinoNight,
        Scenery.Winter => LandScenes.Winter,
        Scenery.Farm => LandScenes.Farm,
        Scenery.Castle => LandScenes.Castle,
        Scenery.Savanna => MoreScenes.Savanna,
        Scenery.Vault => MoreScenes.Vault,
        Scenery.Enchanted => MoreScenes.Enchanted,
        Scenery.West => MoreScenes.West,
        Scenery.Tomb => MoreScenes.Tomb,
        Scenery.Stage => MoreScenes.Stage,
        _ => SeaScenes.Reef,
    };
}
