namespace Keltro.User;

/// <summary>Chests and free coins that can be collected.</summary>
public class MyRewardsCenter : IDisposable
{
    public void Update(RewardsCenterData? data)
    {
    }

    public void Dispose()
    {
    }
}
