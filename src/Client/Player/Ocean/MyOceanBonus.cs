namespace Keltro.User;

/// <summary>The coins for cleaning the sea and feeding its fish.</summary>
public class MyOceanBonus : IDisposable
{
    public void Update(OceanBonusData? data)
    {
    }

    public void Update(OceanBonusClaimData? data)
    {
    }

    public void Dispose()
    {
    }
}
