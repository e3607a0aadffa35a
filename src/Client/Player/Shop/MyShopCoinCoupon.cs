namespace Keltro.User;

/// <summary>The coupons for coin packs.</summary>
public class MyShopCoinCoupon : IDisposable
{
    public void Update(ShopCouponItemData[]? datas)
    {
    }

    public void Dispose()
    {
    }
}
