namespace Pelmora.Server.Data.Bonuses;

using Keltro.User;

/// <summary>The bonus of each day. All coins are those of level 1.</summary>
public static class DailyBonusTable
{
    public const long Coins = 600_000;

    /// <summary>For every day in a row, up to the longest row that counts.</summary>
    public const long CoinsPerDay = 100_000;

    public const int LongestRow = 7;

    /// <summary>For each fish of the player, up to a number of fish.</summary>
    public const long CoinsPerFish = 1_000;

    public const int MostFish = 1_000;

    /// <summary>On top, by the day in a row; the last holds for all later ones. Gifts of features that are closed are left out.</summary>
    public static readonly Gift[] Gifts =
    [
        new(RewardType.s_pickaxe, 1), new(RewardType.s_pickaxe, 1), new(RewardType.golden, 1), new(RewardType.s_pickaxe, 1),
        new(RewardType.s_pickaxe, 1), new(RewardType.golden, 1), new(RewardType.s_pickaxe, 2),
    ];

    /// <summary>Instead of them, until there are clams to open.</summary>
    public static readonly Gift EarlyGift = new(RewardType.golden, 1);
}
