namespace Pelmora.Server.Data.Store;

using Keltro.User;

/// <summary>The boosters of the shop.</summary>
public static class BoosterTable
{
    /// <param name="Type">"level" or "sea".</param>
    /// <param name="Minutes">As the shop shows them: 1,440 or 4,320 for a level booster, 0 for one of the sea.</param>
    /// <param name="PerDay">How many a player can buy in a day.</param>
    public sealed record Row(string Type, int Minutes, string Item, decimal Price, int VipPoints, int PerDay, params Gift[] Gifts);

    public static readonly Row[] All =
    [
        new("level", 1_440, "shop.booster.level_1", 0.99m, 30, 3, new Gift(RewardType.xp_booster, 1_440)),
        new("level", 4_320, "shop.booster.level_3", 1.99m, 60, 1, new Gift(RewardType.xp_booster, 4_320)),
        new("sea", 0, "shop.booster.sea", 2.99m, 90, 1,
            new(RewardType.pearl_booster, 1_440), new(RewardType.golden, 1), new(RewardType.obsidian, 1), new(RewardType.pearl, 500), new(RewardType.ticket, 50)),
    ];
}
