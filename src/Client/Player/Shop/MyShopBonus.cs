namespace Keltro.User;

/// <summary>The free coins of the shop.</summary>
public class MyShopBonus : IDisposable
{
    public void Update(FreeCoinsData? data)
    {
    }

    public void Dispose()
    {
    }
}
