namespace Pelmora.Server.Features.Social;

/// <summary>What a player has had from friends.</summary>
public sealed class SocialState
{
    /// <summary>The test profiles that have followed the player's invitation.</summary>
    public HashSet<string> Invited { get; set; } = [];

    public bool HasLoginBonus { get; set; }

    /// <summary>When the player is next asked to send gifts and invitations.</summary>
    public long NextAsking { get; set; }
}
