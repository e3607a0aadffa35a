namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>What makes one sea a place of its own.</summary>
public sealed class SeaPlan
{
    public required int Id { get; init; }
    public required string Mission { get; init; }
    public required string Intro { get; init; }

    /// <summary>Halfway up; the depth and the light at the top follow from it.</summary>
    public required Color Water { get; init; }

    public required Color Light { get; init; }
    public required Color Sand { get; init; }
    public required Color Shadow { get; init; }
    public required Sculpture[] Rocks { get; init; }
    public required Sculpture[] Corals { get; init; }
    public required (string Foot, string Tip) Weed { get; init; }
    public required Action<SeaBed, SeaPlan> Layout { get; init; }

    /// <summary>The kinds that live there without being bought, and how many of each.</summary>
    public required (int Kind, int Count)[] Residents { get; init; }

    /// <summary>What the sea is known by on the map.</summary>
    public required Sculpture Landmark { get; init; }

    /// <summary>What holds its treasure, and what that turns into when the story is told.</summary>
    public required (Sculpture Shut, Growth Open, float Scale) Secret { get; init; }

    public required Func<Sprite> Treasure { get; init; }

    /// <summary>How far above the middle of its holder the treasure comes to rest, in pixels.</summary>
    public required float TreasureHeight { get; init; }

    public bool SpillsCoins { get; init; }

    /// <summary>The colour of the lamps that the story lights.</summary>
    public Color Lamplight { get; init; } = Color.Hex("ffd860");

    public required Func<SoundClip> Music { get; init; }
}
