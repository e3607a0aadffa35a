namespace Pelmora.Server.Features.Store;

using Keltro;
using Keltro.User;

/// <summary>A message in a player's inbox.</summary>
public sealed class Message
{
    public long Id { get; set; }

    public InboxItemType Type { get; set; }

    public RewardType Reward { get; set; }

    public long Value { get; set; }

    public string Text { get; set; } = "";

    /// <summary>0 for one that stays.</summary>
    public long Ends { get; set; }

    /// <summary>The test profile that it comes from or is meant for; empty for the game's own.</summary>
    public string Friend { get; set; } = "";
}
