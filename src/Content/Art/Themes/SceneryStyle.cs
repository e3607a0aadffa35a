/*
 * Holds one row of defaults for each scenery and hands it out by key. Theme reaches a row through
 * its Style property, and its getters for hour, weather, cabinet, reel ground, letters and
 * typeface fall back to it when the theme has set no value of its own. A theme in Scenery.Volcano
 * that sets no Time is therefore painted at dusk, and its InFeature, derived from that, at night.
 * The rows are built once and are immutable, so all themes of one scenery share the same record.
 */
namespace Pelmora.Content;

/// <summary>What goes with a scenery, wherever a theme doesn't choose for itself.</summary>
/// <param name="Time">The hour that the scenery is painted in; the others are made from it.</param>
/// <param name="HasSky">Under the open sky, which changes with the hour.</param>
sealed record SceneryStyle(TimeOfDay Time, bool HasSky, Weather Weather, CabinetShape Shape, ReelGround Ground, LetterSet Letters, Typeface Typeface, Entrance Entrance)
{
    /// <summary>
    /// Short names that keep the table's first column narrow. As constants they are fixed at
    /// compile time, so they don't depend on the order in which static fields are set up.
    /// </summary>
    const TimeOfDay Day = TimeOfDay.Day, Dusk = TimeOfDay.Dusk, Night = TimeOfDay.Night;

    /// <summary>
    /// Eight values in the order of the record's parameters; each has a type of its own, so two
    /// that are swapped don't compile. A scenery entered twice does compile, and the later row
    /// replaces the earlier. Changing an hour, cabinet, ground, letter set or typeface also changes
    /// Theme.Key, and with it the names of pictures, for themes that leave that choice open;
    /// weather is not part of the key. Some values reach further: Paper and Pastel make
    /// HasLightReels true, and Gems, Suits and Wood make winning letters flip instead of shine.
    /// </summary>
    static readonly Dictionary<Scenery, SceneryStyle> all = new()
    {
        [Scenery.Reef] = new(Day, false, Weather.Fish, CabinetShape.Shell, ReelGround.Scales, LetterSet.Jewels, Typeface.Rounded, Entrance.Bubbles),
        [Scenery.Trench] = new(Night, false, Weather.Bubbles, CabinetShape.Porthole, ReelGround.Glass, LetterSet.Neon, Typeface.Brush, Entrance.Bubbles),
        [Scenery.Wreck] = new(Day, false, Weather.Fish, CabinetShape.Rigging, ReelGround.Planks, LetterSet.Wood, Typeface.Western, Entrance.Scroll),
        [Scenery.Palace] = new(Day, false, Weather.Bubbles, CabinetShape.Temple, ReelGround.Pastel, LetterSet.Gilded, Typeface.Regal, Entrance.Doors),
        [Scenery.Kelp] = new(Day, false, Weather.Fish, CabinetShape.Porthole, ReelGround.Glass, LetterSet.Candy, Typeface.Script, Entrance.Bubbles),
        [Scenery.Lagoon] = new(Day, true, Weather.Clouds, CabinetShape.Posts, ReelGround.Pastel, LetterSet.Wood, Typeface.Script, Entrance.Mist),
        [Scenery.Volcano] = new(Dusk, true, Weather.Embers, CabinetShape.Boulders, ReelGround.Slate, LetterSet.Carved, Typeface.Comic, Entrance.Slabs),
        [Scenery.Desert] = new(Dusk, true, Weather.Clouds, CabinetShape.Wings, ReelGround.Paper, LetterSet.Gilded, Typeface.Regal, Entrance.Scroll),
        [Scenery.Candy] = new(Day, true, Weather.Confetti, CabinetShape.Awning, ReelGround.Pastel, LetterSet.Candy, Typeface.Script, Entrance.Curtain),
        [Scenery.DragonTemple] = new(Dusk, true, Weather.Petals, CabinetShape.Pagoda, ReelGround.Scales, LetterSet.Gilded, Typeface.Brush, Entrance.Scroll),
        [Scenery.Space] = new(Night, false, Weather.Meteors, CabinetShape.Open, ReelGround.Stars, LetterSet.Neon, Typeface.Future, Entrance.Iris),
        [Scenery.Jungle] = new(Day, true, Weather.Leaves, CabinetShape.Boulders, ReelGround.Slate, LetterSet.Carved, Typeface.Comic, Entrance.Slabs),
        [Scenery.CasinoNight] = new(Night, true, Weather.Searchlights, CabinetShape.Drums, ReelGround.Paper, LetterSet.Neon, Typeface.Script, Entrance.Curtain),
        [Scenery.Winter] = new(Night, true, Weather.Snow, CabinetShape.Arch, ReelGround.Pastel, LetterSet.Jewels, Typeface.Script, Entrance.Mist),
        [Scenery.Farm] = new(Day, true, Weather.Clouds, CabinetShape.Posts, ReelGround.Planks, LetterSet.Wood, Typeface.Brush, Entrance.Doors),
        [Scenery.Castle] = new(Dusk, true, Weather.Clouds, CabinetShape.Towers, ReelGround.Velvet, LetterSet.Gilded, Typeface.Regal, Entrance.Doors),
        [Scenery.Savanna] = new(Dusk, true, Weather.Clouds, CabinetShape.Posts, ReelGround.Paper, LetterSet.Carved, Typeface.Brush, Entrance.Slabs),
        [Scenery.Vault] = new(Day, false, Weather.Sparkles, CabinetShape.Porthole, ReelGround.Velvet, LetterSet.Gems, Typeface.Western, Entrance.Iris),
        [Scenery.Enchanted] = new(Night, false, Weather.Fireflies, CabinetShape.Arch, ReelGround.Glass, LetterSet.Gems, Typeface.Regal, Entrance.Mist),
        [Scenery.West] = new(Day, true, Weather.Clouds, CabinetShape.Posts, ReelGround.Planks, LetterSet.Suits, Typeface.Western, Entrance.Doors),
        [Scenery.Tomb] = new(Day, false, Weather.Embers, CabinetShape.Wings, ReelGround.Slate, LetterSet.Carved, Typeface.Regal, Entrance.Slabs),
        [Scenery.Stage] = new(Night, false, Weather.Searchlights, CabinetShape.Open, ReelGround.Glass, LetterSet.Neon, Typeface.Script, Entrance.Curtain),
        [Scenery.Olympus] = new(Day, true, Weather.Clouds, CabinetShape.Temple, ReelGround.Pastel, LetterSet.Gilded, Typeface.Regal, Entrance.Mist),
        [Scenery.Haunted] = new(Night, true, Weather.Fireflies, CabinetShape.Towers, ReelGround.Slate, LetterSet.Carved, Typeface.Comic, Entrance.Mist),
        [Scenery.Fairground] = new(Day, true, Weather.Confetti, CabinetShape.Awning, ReelGround.Paper, LetterSet.Candy, Typeface.Western, Entrance.Curtain),
        [Scenery.Cave] = new(Night, false, Weather.Sparkles, CabinetShape.Boulders, ReelGround.Slate, LetterSet.Gems, Typeface.Brush, Entrance.Slabs),
        [Scenery.Village] = new(Day, true, Weather.Leaves, CabinetShape.Scroll, ReelGround.Paper, LetterSet.Wood, Typeface.Script, Entrance.Doors),
        [Scenery.Bamboo] = new(Day, true, Weather.Leaves, CabinetShape.Scroll, ReelGround.Paper, LetterSet.Jewels, Typeface.Brush, Entrance.Scroll),
        [Scenery.Harbour] = new(Dusk, true, Weather.Clouds, CabinetShape.Wings, ReelGround.Stars, LetterSet.Suits, Typeface.Comic, Entrance.Iris),
    };

    /// <summary>
    /// There is no fallback: a scenery without a row throws KeyNotFoundException, so a new member
    /// of the enum needs a row too. Theme asks only when a value is missing, so a theme that sets
    /// its own Time can read it without a row, and the failure shows up at the first choice left
    /// open.
    /// </summary>
    public static SceneryStyle Of(Scenery scenery) => all[scenery];
}
