namespace Pelmora.Server.Data.Store;

using Keltro.User;

/// <summary>The coin packages of the shop, the dearest first.</summary>
public static class CoinPackages
{
    /// <param name="Coins">At level 1, before the VIP class, a sale or a coupon multiply them.</param>
    public sealed record Row(string Item, string Name, decimal Price, long Coins, int VipPoints, params Gift[] Gifts);

    public static readonly Row[] All =
    [
        new("shop.coins.100", "Hoard of coins", 99.99m, 1_001_300_000, 5_400,
            new(RewardType.obsidian, 3), new(RewardType.golden, 3), new(RewardType.xp_booster, 2_400)),
        new("shop.coins.50", "Chest of coins", 49.99m, 333_700_000, 2_400,
            new(RewardType.obsidian, 2), new(RewardType.golden, 2), new(RewardType.xp_booster, 1_200)),
        new("shop.coins.20", "Pot of coins", 19.99m, 106_750_000, 840,
            new(RewardType.obsidian, 1), new(RewardType.golden, 2), new(RewardType.xp_booster, 480)),
        new("shop.coins.10", "Sack of coins", 9.99m, 43_350_000, 360, new(RewardType.golden, 2), new(RewardType.xp_booster, 240)),
        new("shop.coins.5", "Stack of coins", 4.99m, 16_650_000, 150, new(RewardType.golden, 1), new(RewardType.xp_booster, 120)),
        new("shop.coins.2", "Handful of coins", 1.99m, 4_650_000, 60, new Gift(RewardType.xp_booster, 60)),
    ];

    /// <summary>The package with the sign "best value".</summary>
    public const int Best = 0;

    /// <summary>The package with the sign "most popular".</summary>
    public const int MostPopular = 3;

    /// <summary>What the package of that price holds; offers are measured by it.</summary>
    public static Row At(decimal price) => All.First(row => row.Price == price);
}
