namespace Keltro.User;

/// <summary>The running sale of coin packs.</summary>
public class MyShopCoinSale : IDisposable
{
    public void Update(ShopSaleData? data)
    {
    }

    public void Dispose()
    {
    }
}
