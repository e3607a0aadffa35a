namespace Pelmora.Server.Features.Missions;

/// <summary>Where a player is in the quest of the clam.</summary>
public sealed class QuestClamState
{
    /// <summary>How many missions are done.</summary>
    public int Done { get; set; }

    public Mission Mission { get; set; } = new();
}
