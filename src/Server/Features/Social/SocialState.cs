namespace Pelmora.Server.Features.Social;

/// <summary>What a player has had from friends, and was told by the operator.</summary>
public sealed class SocialState
{
    /// <summary>The test profiles that have followed the player's invitation.</summary>
    public HashSet<string> Invited { get; set; } = [];

    public bool HasLoginBonus { get; set; }

    /// <summary>The last day on which friends' messages came.</summary>
    public long FriendsDay { get; set; }

    /// <summary>The last day on which the lobby showed these by itself: "notice" or "event".</summary>
    public Dictionary<string, long> PopupDays { get; set; } = [];
}
