namespace Pelmora.Server.Features.Missions;

/// <summary>What a player has of this room, as a part of the player's file.</summary>
public sealed class MissionState
{
}
