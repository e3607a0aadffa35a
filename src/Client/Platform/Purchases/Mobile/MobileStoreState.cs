namespace orvane.Client.IAP;

using Pelmora.Engine;

/// <summary>What all objects of one store's class share, since each choice of the store makes a new one.</summary>
public sealed class MobileStoreState
{
    public MobileStoreState() => World.Beginning += () =>
    {
        StoreController = null;
        PurchaseNotDoneProducts.Clear();
        tempPurchaseNotDoneProducts.Clear();
    };

    public IStoreController? StoreController { get; set; }

    /// <summary>The open purchases of the present player, as of the last question.</summary>
    public List<BillingProduct> PurchaseNotDoneProducts { get; } = [];

    /// <summary>What the store has delivered without anybody waiting for it, whoever has paid.</summary>
    public List<BillingProduct> tempPurchaseNotDoneProducts { get; } = [];
}
