namespace orvane.Client.IAP;

/// <summary>The billing of the device's store. It answers its listener on the main thread, in a later frame.</summary>
public interface IStoreBilling
{
    /// <summary>Once it is up, it delivers every purchase that an earlier run has left open.</summary>
    void Initialize(IStoreListener listener, BillingConfiguration configuration);
}

/// <summary>A store that is up.</summary>
public interface IStoreController
{
    BillingProduct? WithID(string productID);

    /// <summary>Ends with a delivery or a failure.</summary>
    void InitiatePurchase(string productID);

    /// <summary>Until then the purchase is delivered again at every start.</summary>
    void ConfirmPendingPurchase(BillingProduct product);
}

/// <summary>What only the App Store offers; its controller has this face too.</summary>
public interface IAppleExtensions
{
    string GetTransactionReceiptForProduct(BillingProduct product);

    void RestoreTransactions();
}

public interface IStoreListener
{
    void OnInitialized(IStoreController controller);

    void OnInitializeFailed(InitializationFailureReason reason, string? message);

    /// <summary>Something was paid. It stays open at the store until it is confirmed.</summary>
    void ProcessPurchase(BillingProduct product);

    void OnPurchaseFailed(BillingProduct product, PurchaseFailureReason reason);
}

/// <param name="Store">The store's name in receipts.</param>
/// <param name="Products">All of them are consumable.</param>
public sealed record BillingConfiguration(string Store, IReadOnlyList<Pelmora.Contract.CatalogueItem> Products)
{
    /// <summary>Kept with every purchase, so that those of several players on one device can be told apart.</summary>
    public string? ObfuscatedAccountId { get; init; }
}
