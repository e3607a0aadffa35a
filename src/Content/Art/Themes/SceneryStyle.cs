namespace Pelmora.Content;

/// <summary>What goes with a scenery, wherever a theme doesn't choose for itself.</summary>
/// <param name="Time">The hour that the scenery is painted in; the others are made from it.</param>
/// <param name="HasSky">Under the open sky, which changes with the hour.</param>
sealed record SceneryStyle(TimeOfDay Time, bool HasSky, Weather Weather, CabinetShape Shape, ReelGround Ground, LetterSet Letters, Typeface Typeface)
{
    const TimeOfDay Day = TimeOfDay.Day, Dusk = TimeOfDay.Dusk, Night = TimeOfDay.Night;

    static readonly Dictionary<Scenery, SceneryStyle> all = new()
    {
        [Scenery.Reef] = new(Day, false, Weather.Fish, CabinetShape.Shell, ReelGround.Scales, LetterSet.Jewels, Typeface.Rounded),
        [Scenery.Trench] = new(Night, false, Weather.Bubbles, CabinetShape.Porthole, ReelGround.Glass, LetterSet.Neon, Typeface.Brush),
        [Scenery.Wreck] = new(Day, false, Weather.Fish, CabinetShape.Rigging, ReelGround.Planks, LetterSet.Wood, Typeface.Western),
        [Scenery.Palace] = new(Day, false, Weather.Bubbles, CabinetShape.Temple, ReelGround.Pastel, LetterSet.Gilded, Typeface.Regal),
        [Scenery.Kelp] = new(Day, false, Weather.Fish, CabinetShape.Porthole, ReelGround.Glass, LetterSet.Candy, Typeface.Script),
        [Scenery.Lagoon] = new(Day, true, Weather.Clouds, CabinetShape.Posts, ReelGround.Pastel, LetterSet.Wood, Typeface.Script),
        [Scenery.Volcano] = new(Dusk, true, Weather.Embers, CabinetShape.Boulders, ReelGround.Slate, LetterSet.Carved, Typeface.Comic),
        [Scenery.Desert] = new(Dusk, true, Weather.Clouds, CabinetShape.Wings, ReelGround.Paper, LetterSet.Gilded, Typeface.Regal),
        [Scenery.Candy] = new(Day, true, Weather.Confetti, CabinetShape.Awning, ReelGround.Pastel, LetterSet.Candy, Typeface.Script),
        [Scenery.DragonTemple] = new(Dusk, true, Weather.Petals, CabinetShape.Pagoda, ReelGround.Scales, LetterSet.Gilded, Typeface.Brush),
        [Scenery.Space] = new(Night, false, Weather.Meteors, CabinetShape.Open, ReelGround.Stars, LetterSet.Neon, Typeface.Future),
        [Scenery.Jungle] = new(Day, true, Weather.Leaves, CabinetShape.Boulders, ReelGround.Slate, LetterSet.Carved, Typeface.Comic),
        [Scenery.CasinoNight] = new(Night, true, Weather.Searchlights, CabinetShape.Drums, ReelGround.Paper, LetterSet.Neon, Typeface.Script),
        [Scenery.Winter] = new(Night, true, Weather.Snow, CabinetShape.Arch, ReelGround.Pastel, LetterSet.Jewels, Typeface.Script),
        [Scenery.Farm] = new(Day, true, Weather.Clouds, CabinetShape.Posts, ReelGround.Planks, LetterSet.Wood, Typeface.Brush),
        [Scenery.Castle] = new(Dusk, true, Weather.Clouds, CabinetShape.Towers, ReelGround.Velvet, LetterSet.Gilded, Typeface.Regal),
        [Scenery.Savanna] = new(Dusk, true, Weather.Clouds, CabinetShape.Posts, ReelGround.Paper, LetterSet.Carved, Typeface.Brush),
        [Scenery.Vault] = new(Day, false, Weather.Sparkles, CabinetShape.Porthole, ReelGround.Velvet, LetterSet.Gems, Typeface.Western),
        [Scenery.Enchanted] = new(Night, false, Weather.Fireflies, CabinetShape.Arch, ReelGround.Glass, LetterSet.Gems, Typeface.Regal),
        [Scenery.West] = new(Day, true, Weather.Clouds, CabinetShape.Posts, ReelGround.Planks, LetterSet.Suits, Typeface.Western),
        [Scenery.Tomb] = new(Day, false, Weather.Embers, CabinetShape.Wings, ReelGround.Slate, LetterSet.Carved, Typeface.Regal),
        [Scenery.Stage] = new(Night, false, Weather.Searchlights, CabinetShape.Open, ReelGround.Glass, LetterSet.Neon, Typeface.Script),
        [Scenery.Olympus] = new(Day, true, Weather.Clouds, CabinetShape.Temple, ReelGround.Pastel, LetterSet.Gilded, Typeface.Regal),
        [Scenery.Haunted] = new(Night, true, Weather.Fireflies, CabinetShape.Towers, ReelGround.Slate, LetterSet.Carved, Typeface.Comic),
        [Scenery.Fairground] = new(Day, true, Weather.Confetti, CabinetShape.Awning, ReelGround.Paper, LetterSet.Candy, Typeface.Western),
        [Scenery.Cave] = new(Night, false, Weather.Sparkles, CabinetShape.Boulders, ReelGround.Slate, LetterSet.Gems, Typeface.Brush),
        [Scenery.Village] = new(Day, true, Weather.Leaves, CabinetShape.Scroll, ReelGround.Paper, LetterSet.Wood, Typeface.Script),
        [Scenery.Bamboo] = new(Day, true, Weather.Leaves, CabinetShape.Scroll, ReelGround.Paper, LetterSet.Jewels, Typeface.Brush),
        [Scenery.Harbour] = new(Dusk, true, Weather.Clouds, CabinetShape.Wings, ReelGround.Stars, LetterSet.Suits, Typeface.Comic),
    };

    public static SceneryStyle Of(Scenery scenery) => all[scenery];
}
