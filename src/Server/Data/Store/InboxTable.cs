namespace Pelmora.Server.Data.Store;

using Keltro;
using Keltro.User;

/// <summary>Messages with a gift that come into the inbox by themselves.</summary>
public static class InboxTable
{
    /// <param name="Id">Stands in the players' files, so it stays as it is.</param>
    /// <param name="Every">Days from one to the next, or 0 for a single one.</param>
    /// <param name="Keeps">Days until it is gone.</param>
    public sealed record Row(int Id, InboxItemType Type, Gift Gift, string Message, int Every, int Keeps);

    public static readonly Row[] All =
    [
        new(1, InboxItemType.WelcomBonus, new(RewardType.coin, 500_000), "Welcome aboard! Here is something to get you started.", 0, 30),
        new(2, InboxItemType.SeasonGift, new(RewardType.rand, 1), "A box has washed ashore. What could be in it?", 7, 7),
    ];

    /// <summary>What can be in a box that doesn't tell. Coins are those of level 1.</summary>
    public static readonly (Gift Gift, int Weight)[] Surprises =
    [
        (new(RewardType.coin, 400_000), 50),
        (new(RewardType.coin, 1_000_000), 25),
        (new(RewardType.golden, 1), 15),
        (new(RewardType.xp_booster, 120), 15),
        (new(RewardType.coin, 5_000_000), 5),
        (new(RewardType.obsidian, 1), 5),
    ];
}
