namespace Pelmora.Server.Data.Store;

/// <summary>The coins that the shop gives for nothing.</summary>
public static class ShopBonusTable
{
    /// <summary>At level 1 and in the lowest VIP class.</summary>
    public const long Coins = 300_000;

    /// <summary>Hours from one to the next.</summary>
    public const int Pause = 8;
}
