namespace Pelmora.Server.Features.Missions;

using Pelmora.Server.Data.Missions;

/// <summary>Where a player is on the mission pass.</summary>
public sealed class MissionPassState
{
    /// <summary>The season that all of this belongs to.</summary>
    public int Season { get; set; }

    /// <summary>The step that the player stands on. Everybody begins on step 0, which brings something, too.</summary>
    public int Step { get; set; }

    /// <summary>Towards the next step.</summary>
    public long Points { get; set; }

    public MissionPassKind Owned { get; set; }

    /// <summary>Whether the player has ever bought a pass.</summary>
    public bool HasBought { get; set; }

    /// <summary>The steps whose free reward was taken.</summary>
    public SortedSet<int> FreeTaken { get; set; } = [];

    /// <summary>The steps whose bought reward was taken.</summary>
    public SortedSet<int> BoughtTaken { get; set; } = [];
}
