namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>Where a machine plays.</summary>
public enum Scenery
{
    Reef,
    Trench,
    Wreck,
    Palace,
    Kelp,
    Lagoon,
    Volcano,
    Desert,
    Candy,
    DragonTemple,
    Space,
    Jungle,
    CasinoNight,
    Winter,
    Farm,
    Castle,
}

/// <summary>What a machine's cabinet is made of.</summary>
public enum FrameStyle
{
    Gold,
    Coral,
    Wood,
    Stone,
    Neon,
    Ice,
    Candy,
    Jade,
}

/// <summary>How the music of a machine feels.</summary>
public enum Mood
{
    Calm,
    Bright,
    Mysterious,
    Heroic,
    Funky,
    Eastern,
    Desert,
    Sweet,
}

/// <summary>The face of one machine, from which its pictures and music are made.</summary>
public sealed record Theme(string Name)
{
    public Scenery Scenery { get; init; }

    public FrameStyle Frame { get; init; }

    public Mood Mood { get; init; }

    /// <summary>The colour that the machine is remembered by: reels, plates, light.</summary>
    public Color Main { get; init; } = Color.Hex("1b7fd6");

    /// <summary>The colour of what can be won.</summary>
    public Color Accent { get; init; } = Color.Hex("ffc83a");

    /// <summary>Moves everything that is placed by chance.</summary>
    public int Seed { get; init; }

    /// <summary>Vector pictures for symbols whose names don't say which to take.</summary>
    public Dictionary<string, string> Icons { get; init; } = [];

    /// <summary>The vector picture that stands for the whole machine on its poster.</summary>
    public string Hero { get; init; } = "";
}
