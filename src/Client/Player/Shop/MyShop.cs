/*
 * Owns the parts of the shop and drives their countdowns from one subscription to GlobalTime. Each
 * tick is handed on to the parts that have times, which work out their own seconds and tell their
 * own listeners. Dispose clears the parts and then leaves the clock.
 */
namespace Keltro.User;

using Nibo;

/// <summary>Everything that the shop sells or gives away, and the clock of all its times.</summary>
public class MyShop : IDisposable
{
    readonly GlobalTime globalTime = GlobalTime.Instance;

    public MyShop() => globalTime.onUpdate += OnServerTimeUpdate;

    public MyShopCoin Coin { get; } = new();

    public MyShopCoinSale CoinSale { get; } = new();

    public MyShopCoinCoupon CoinCoupon { get; } = new();

    public MyShopOffer Offer { get; } = new();

    public MyShopBooster Booster { get; } = new();

    public MyShopBonus Bonus { get; } = new();

    public void Dispose()
    {
        Coin.Dispose();
        CoinSale.Dispose();
        CoinCoupon.Dispose();
        Offer.Dispose();
        Booster.Dispose();
        Bonus.Dispose();
        globalTime.onUpdate -= OnServerTimeUpdate;
    }

    void OnServerTimeUpdate(long serverTs)
    {
        // Coin and Booster have no countdown, so they aren't called.
        CoinSale.UpdateRemainingSec();
        CoinCoupon.UpdateRemainingSec();
        Offer.UpdateRemainingSec();
        Bonus.UpdateRemainingSec();
    }
}
