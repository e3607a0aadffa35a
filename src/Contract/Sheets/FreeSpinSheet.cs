namespace Pelmora.Contract;

/// <summary>Free spins, won by scatter symbols.</summary>
public sealed record FreeSpinSheet
{
    /// <summary>Spins for one, two, three ... scatters.</summary>
    public required int[] Counts { get; init; }

    /// <summary>Spins that scatters add while free spins run; by default as many as they start with.</summary>
    public int[]? MoreCounts { get; init; }

    /// <summary>Multiplies every line win.</summary>
    public int Multiplier { get; init; } = 1;

    /// <summary>What the player is told is multiplied. "Line wins" where features pay during the spins too.</summary>
    public string Multiplied { get; init; } = "All wins";

    /// <summary>The only row, from the top, on which scatters count; none when all do.</summary>
    public int? Row { get; init; }

    /// <summary>How high further scatters can raise the multiplier while free spins run; 1 when they don't.</summary>
    public int HighestMultiplier { get; init; } = 1;

    /// <summary>The reel set that they are played on, where it isn't the main one.</summary>
    public string? Set { get; init; }

    /// <summary>The sets that the player can choose from instead of a fixed count.</summary>
    public FreeSpinChoice[] Choices { get; init; } = [];
}

public sealed record FreeSpinChoice(string Name, int Spins, int Multiplier = 1);
