namespace Keltro.User;

/// <summary>The limited offers of the shop.</summary>
public class MyShopOffer : IDisposable
{
    public void Update(ShopOfferItemData[]? datas)
    {
    }

    public void Dispose()
    {
    }
}
