namespace Keltro.User;

/// <summary>The boosters of the shop.</summary>
public class MyShopBooster : IDisposable
{
    public void Update(ShopBoosterItemData[]? datas)
    {
    }

    public void Dispose()
    {
    }
}
