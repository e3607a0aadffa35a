namespace Keltro.User;

/// <summary>The coin packs of the shop.</summary>
public class MyShopCoin : IDisposable
{
    public void Update(ShopCoinItemData[]? datas, int bestIndex, int mostIndex)
    {
    }

    public void Dispose()
    {
    }
}
