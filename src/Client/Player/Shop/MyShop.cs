namespace Keltro.User;

/// <summary>What the shop sells.</summary>
public class MyShop : IDisposable
{
    public MyShopCoin Coin { get; } = new();

    public MyShopCoinSale CoinSale { get; } = new();

    public MyShopCoinCoupon CoinCoupon { get; } = new();

    public MyShopOffer Offer { get; } = new();

    public MyShopBooster Booster { get; } = new();

    public MyShopBonus Bonus { get; } = new();

    public void Dispose()
    {
    }
}
