namespace Pelmora.Server.Features.Social;

using System.Text.Json.Serialization;

/// <summary>A request from one test profile to another.</summary>
public sealed class Invitation
{
    public string Id { get; set; } = "";

    public string From { get; set; } = "";

    public string To { get; set; } = "";

    public string Data { get; set; } = "";

    /// <summary>The player who is rewarded when the friend comes; 0 before the game was told, and after the reward.</summary>
    public long Inviter { get; set; }

    /// <summary>As the receiver sees it.</summary>
    [JsonIgnore]
    public string FullId => $"{Id}_{To}";
}
