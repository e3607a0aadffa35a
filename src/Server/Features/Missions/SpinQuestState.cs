namespace Pelmora.Server.Features.Missions;

/// <summary>Where a player is in the spin quest.</summary>
public sealed class SpinQuestState
{
    public int Day { get; set; }

    /// <summary>How many steps of the day are done.</summary>
    public int Done { get; set; }

    public Mission Mission { get; set; } = new();
}
