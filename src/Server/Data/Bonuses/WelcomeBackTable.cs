namespace Pelmora.Server.Data.Bonuses;

using Keltro.User;

/// <summary>Gifts for whoever comes back after days away. Coins are those of level 1.</summary>
public static class WelcomeBackTable
{
    static readonly (int Days, Gift[] Gifts)[] rows =
    [
        (3, [new(RewardType.coin, 1_000_000)]),
        (7, [new(RewardType.coin, 3_000_000), new(RewardType.golden, 1)]),
        (14, [new(RewardType.coin, 5_000_000), new(RewardType.golden, 2), new(RewardType.xp_booster, 240)]),
        (30, [new(RewardType.coin, 10_000_000), new(RewardType.obsidian, 1), new(RewardType.xp_booster, 1_440)]),
    ];

    /// <summary>Coins for a newcomer who begins with none.</summary>
    public const long StartBonus = Welcome.Coins;

    public static Gift[] After(long days) => Array.FindLast(rows, row => row.Days <= days).Gifts ?? [];
}
