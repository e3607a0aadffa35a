namespace Keltro.User;

/// <summary>The deal of the moment.</summary>
public class MyDeal : IDisposable
{
    public void Update(OfferData? data)
    {
    }

    public void Dispose()
    {
    }
}
