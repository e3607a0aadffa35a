namespace Pelmora.Server.Data.Bonuses;

/// <summary>The chests and free coins of the rewards centre. All coins are those of level 1.</summary>
public static class ChestTable
{
    /// <summary>Seconds from one free gold chest to the next.</summary>
    public const int GoldPause = 3 * 3600;

    /// <summary>Gold chests that a player can open in a day by watching a film, once neither a free one nor a key is left.</summary>
    public const int GoldFilms = 3;

    /// <summary>Coins in a chest, and how often each comes.</summary>
    public static readonly (long Coins, int Weight)[] Gold = [(100_000, 50), (150_000, 30), (250_000, 15), (1_000_000, 1)];

    /// <inheritdoc cref="Gold"/>
    public static readonly (long Coins, int Weight)[] Epic = [(500_000, 50), (800_000, 30), (1_500_000, 15), (6_000_000, 1)];

    /// <summary>A key for one more epic chest.</summary>
    public const string EpicItem = "chest2";

    public const decimal EpicPrice = 2.99m;
    public const int EpicVipPoints = 90;

    /// <summary>Gold chests whose opening brings an epic one. The client counts by the same numbers.</summary>
    public const int GoldForEpic = 5;

    /// <summary>Epic chests whose opening brings a top-dollar game.</summary>
    public const int EpicForTopDollar = 3;

    public const long FreeCoins = 200_000;

    /// <summary>Seconds from one time to the next.</summary>
    public const int FreeCoinsPause = 2 * 3600;
}
