namespace Pelmora.Server.Features.Store;

/// <summary>What a player has of this room, as a part of the player's file.</summary>
public sealed class StoreState
{
}
