/*
 * Adapts MobileStore to the App Store, whose receipt is fetched through the controller's Apple
 * extensions instead of being read from the product. Initialization, purchase and consuming run in
 * the base classes.
 */
namespace orvane.Client.IAP;

using Pelmora.Contract;

/// <summary>The App Store.</summary>
public sealed class IAPAppleInAppStore() : MarkingStore("IOS APPLE STORE", shared)
{
    static readonly MobileStoreState shared = new();

    /// <summary>
    /// Null before initialization and also for a controller without Apple's extensions; in both
    /// cases the store counts as not initialized and receipts are empty.
    /// </summary>
    static IAppleExtensions? AppleExtensions => shared.StoreController as IAppleExtensions;

    public override bool IsIAPInitialized() => AppleExtensions is not null;

    public override string GetIOSReceiptData(BillingProduct _Product) => AppleExtensions?.GetTransactionReceiptForProduct(_Product) ?? "";

    public override void OnInitialized(IStoreController controller)
    {
        (controller as IAppleExtensions)?.RestoreTransactions();
        // Comes last because it invokes the game's callback, by which time the restore has been
        // requested.
        base.OnInitialized(controller);
    }

    protected override BillingConfiguration Configure(CatalogueItem[] products) => new("AppleAppStore", products);

    protected override (string Signature, string? Transaction) ReceiptOf(BillingProduct product) => ("", GetIOSReceiptData(product));

    protected override ValidateCall ProofOf(BillingProduct product) => new() { receipt = GetIOSReceiptData(product) };
}
