namespace Pelmora.Server.Data.Store;

using Keltro.User;

/// <summary>The links of the fan page that bring a gift, each once.</summary>
public static class FanPageTable
{
    /// <param name="Key">What the link carries as "link_key".</param>
    /// <param name="Until">The first day on which it is worth nothing.</param>
    /// <param name="IsMystery">Whether the gift comes in a box.</param>
    public sealed record Row(string Key, DateOnly Until, Gift Gift, bool IsMystery);

    public static readonly Row[] All =
    [
        new("welcome", DateOnly.MaxValue, new(RewardType.coin, 1_000_000), false),
        new("message-in-a-bottle", DateOnly.MaxValue, new(RewardType.golden, 1), true),
        new("opening-night", new DateOnly(2026, 1, 1), new(RewardType.coin, 3_000_000), false),
    ];
}
