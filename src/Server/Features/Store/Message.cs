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

    public long Ends { get; set; }
}
