namespace Keltro.User;

/// <summary>The clam beds.</summary>
public class MyClamHarvest : IDisposable
{
    public void Update(ClamHarvestData? data, PickaxPurchaseItemData[]? purchaseItems)
    {
    }

    public void Dispose()
    {
    }
}
