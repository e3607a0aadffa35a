namespace Pelmora.Server.Data.Missions;

using Keltro.User;

/// <summary>The two beds of clams, and the pickaxes that open them.</summary>
public static class ClamTable
{
    public const int Clams = 7;

    /// <param name="Type">By the client's name for it.</param>
    /// <param name="Prizes">All of them together lie in one clam.</param>
    /// <param name="LeftPickaxe">Usual bets for each pickaxe that is left when the prize is found.</param>
    public sealed record Bed(string Type, RewardType Pickaxe, Gift[] Prizes, int LeftPickaxe);

    public static readonly Bed Gold = new(
        "gold",
        RewardType.g_pickaxe,
        [new(RewardType.coin, 75), new(RewardType.obsidian, 1), new(RewardType.golden, 1), new(RewardType.ticket, 5), new(RewardType.mp_point, 500)],
        5);

    public static readonly Bed Silver = new(
        "silver",
        RewardType.s_pickaxe,
        [new(RewardType.coin, 20), new(RewardType.golden, 1), new(RewardType.pearl, 500), new(RewardType.mp_point, 200)],
        2);

    /// <summary>Packages for who has run out, in dollars. One is offered while there are as many clams to open.</summary>
    public static readonly (Bed Bed, int Pickaxes, decimal Price, int VipPoints, string ItemId)[] Packages =
    [
        (Gold, 1, 1.99m, 60, "g.pickaxe1"),
        (Gold, 3, 2.99m, 90, "g.pickaxe3"),
        (Silver, 1, 1.99m, 60, "s.pickaxe1"),
        (Silver, 3, 2.99m, 90, "s.pickaxe3"),
    ];
}
