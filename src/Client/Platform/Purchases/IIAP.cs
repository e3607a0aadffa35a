/*
 * Lets IAP drive a device's store without knowing its class, while MobileStore supplies the shared
 * implementation; results come through callbacks, which may be null.
 */
namespace orvane.Client.IAP;

/// <summary>A store of the device.</summary>
public interface IIAP
{
    bool IsIAPInitialized();

    void InitializePurchase(IAP.IAPInitializeCallBack? callback, string? CatalogName);

    List<StoreProduct> GetStoreItemData();

    void BuyProductID(string productID, IAP.IAPPurchaseCallBack? callback);

    void GetRemainTransactions(Action<List<BillingProduct>?>? itemResult);

    void ConsumeItem(BillingProduct _Product, IAP.IAPConsumeCallBack? _CallBack);

    /// <summary>Has the backend validate the purchase, then consumes it.</summary>
    void ConsumeTestItem(BillingProduct _Product, IAP.IAPConsumeCallBack? _CallBack);

    string GetIOSReceiptData(BillingProduct _Product);
}

/// <summary>
/// Separate from IIAP, so IAP casts to it and answers null for a store class that lacks it.
/// </summary>
public interface IIAPMobile
{
    BillingProduct? GetProductInfoFromBilling(string productID);
}
