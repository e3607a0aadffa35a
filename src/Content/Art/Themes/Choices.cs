namespace Pelmora.Content;

/// <summary>The light that a scenery lies in.</summary>
public enum TimeOfDay
{
    Day,
    Dusk,
    Night,
}

/// <summary>What moves through a scenery.</summary>
public enum Weather
{
    Sparkles,
    Bubbles,
    Fish,
    Embers,
    Snow,
    Petals,
    Leaves,
    Clouds,
    Fireflies,
    Searchlights,
    Meteors,
    Confetti,
}

/// <summary>The outline of what is built around the reels.</summary>
public enum CabinetShape
{
    /// <summary>A frame and nothing else, for small windows and for machines that fill the room with their own things.</summary>
    Plain,
    Temple,
    Arch,
    Pagoda,
    Porthole,
    Scroll,

    /// <summary>A classic machine: a solid body, a drum for each reel, a lever.</summary>
    Drums,
    Towers,
    Awning,
    Boulders,
    Rigging,
    Posts,
    Shell,
    Wings,

    /// <summary>No frame: the reels hang between two rails of light.</summary>
    Open,
}

/// <summary>What the symbols run on.</summary>
public enum ReelGround
{
    Dark,

    /// <summary>The machine's main colour at full strength, with a damask of diamonds.</summary>
    Velvet,
    Scales,
    Planks,
    Slate,
    Stars,

    /// <summary>Cream, like the strips of a mechanical machine.</summary>
    Paper,

    /// <summary>A pale shade of the main colour, in stripes.</summary>
    Pastel,

    /// <summary>The scenery shows through.</summary>
    Glass,
}

/// <summary>How ace, king, queen, jack, ten and nine are made.</summary>
public enum LetterSet
{
    Jewels,
    Gilded,
    Carved,
    Wood,
    Neon,
    Candy,

    /// <summary>Each letter on the sign of a suit.</summary>
    Suits,

    /// <summary>Cut stones instead of letters.</summary>
    Gems,
}

/// <summary>The display faces of logos, card letters and the words on symbols.</summary>
public enum Typeface
{
    Rounded,
    Regal,
    Western,
    Script,
    Future,
    Comic,
    Brush,
}

/// <summary>The line that a logo's letters stand on.</summary>
public enum LogoSetting
{
    Straight,
    Arched,
    Rising,

    /// <summary>Tall at both ends, narrow in the middle.</summary>
    Flared,
}

/// <summary>The design of a wild, scatter or bonus symbol.</summary>
public enum Badge
{
    /// <summary>A star of many points with a plate across it.</summary>
    Burst,

    /// <summary>A beaded ring with a ribbon.</summary>
    Medallion,

    /// <summary>Fills its cell, with the word in large letters.</summary>
    Panel,
    Diamond,

    /// <summary>The picture alone in a light, over the word.</summary>
    Aura,
}

/// <summary>What a symbol's picture does while it wins.</summary>
public enum WinMotion
{
    Pulse,
    Flip,
    Pounce,
    Swing,
    Spin,
    Shine,
    Burst,
}
