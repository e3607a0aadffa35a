/*
 * Draws the scene of a theme into any width and height by scaling a landscape of fixed height.
 * Draw sets up the Landscape, runs either the theme's own scene or the one that SceneOf finds, and
 * then lays lamps and tint over the result.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Draws the scene of a theme at any size. Each place has a file of its own.</summary>
static partial class Places
{
    public static void Draw(SKCanvas canvas, Theme theme, float width, float height)
    {
        // Height has to be above zero, since the width is divided by this scale. On a canvas twice
        // as high as the landscape the scale is 2, and the scene sees half the width.
        float scale = height / Landscape.Height;
        canvas.Save();
        canvas.Scale(scale);
        Landscape land = new(canvas, width / scale, theme.Seed * 7 + 3)
        {
            OtherHour = theme.Time == theme.Style.Time ? null : theme.Time,
            HasSky = theme.Style.HasSky,
        };
        int state = canvas.Save();
        (theme.OwnScenery ?? SceneOf(theme.Scenery))(land);
        // Drops whatever transforms, clips or open saves the scene left, so lamps and tint use
        // plain scene coordinates again.
        canvas.RestoreToCount(state);
        // OtherHour is null when the theme keeps the hour of its style, so a style that is night
        // by itself gets no lamps here.
        if (land.OtherHour == TimeOfDay.Night)
            Daylight.Lamps(land, Ink.Rgb(theme.Accent));
        if (theme.Light is { } light)
            canvas.Box(new SKRect(0, 0, land.Width, Landscape.Height), 0, Ink.Fill(Ink.Rgb(light, 0.5f)).With(SKBlendMode.SoftLight));
        canvas.Restore();
    }

    /// <summary>
    /// The names mean the methods of this class, so Wreck is Places.Wreck and not the one in
    /// SeaScenes. A value without an arm falls through to Reef without an error.
    /// </summary>
    static Action<Landscape> SceneOf(Scenery scenery) => scenery switch
    {
        Scenery.Trench => Trench,
        Scenery.Wreck => Wreck,
        Scenery.Palace => Palace,
        Scenery.Kelp => Kelp,
        Scenery.Lagoon => Lagoon,
        Scenery.Volcano => Volcano,
        Scenery.Desert => Desert,
        Scenery.Candy => Candy,
        Scenery.DragonTemple => DragonTemple,
        Scenery.Space => Space,
        Scenery.Jungle => Jungle,
        Scenery.CasinoNight => CasinoNight,
        Scenery.Winter => Winter,
        Scenery.Farm => Farm,
        Scenery.Castle => Castle,
        Scenery.Savanna => Savanna,
        Scenery.Vault => Vault,
        Scenery.Enchanted => Enchanted,
        Scenery.West => West,
        Scenery.Tomb => Tomb,
        Scenery.Stage => Stage,
        Scenery.Olympus => Olympus,
        Scenery.Haunted => Haunted,
        Scenery.Fairground => Fairground,
        Scenery.Cave => Cave,
        Scenery.Village => Village,
        Scenery.Bamboo => Bamboo,
        Scenery.Harbour => Harbour,
        _ => Reef,
    };
}
