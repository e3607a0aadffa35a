namespace Pelmora.Content;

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
    Savanna,
    Vault,
    Enchanted,
    West,
    Tomb,
    Stage,
    Olympus,
    Haunted,
    Fairground,
    Cave,
    Village,
    Bamboo,
    Harbour,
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
    Silver,
    Brass,
    Marble,
    Lacquer,
    Obsidian,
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
