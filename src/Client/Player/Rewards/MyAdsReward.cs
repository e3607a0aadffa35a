namespace Keltro.User;

/// <summary>What a watched ad would bring.</summary>
public class MyAdsReward : IDisposable
{
    public void Update(AdsCheckData? data)
    {
    }

    public void Dispose()
    {
    }
}
