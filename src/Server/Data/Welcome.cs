namespace Pelmora.Server.Data;

/// <summary>What a new player begins with.</summary>
public static class Welcome
{
    public const long Coins = 3_000_000;
    public const long Pearls = 0;
    public const long Tickets = 0;
    public const long Level = 1;

    /// <summary>The client takes a player with fewer for a newcomer who needs to be taught.</summary>
    public const long Spins = 2;

    public static readonly IReadOnlyDictionary<string, string> Settings = new Dictionary<string, string>
    {
        ["tutorial"] = "1,3,6,200",
        ["mpp_first"] = "0",
        ["visiting_days"] = "0",
    };
}
