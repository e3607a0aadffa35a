/*
 * Lets IAP drive any web store without knowing its class; IAP creates the implementation by name
 * and checks the chosen store before calling.
 */
namespace orvane.Client.IAP;

using orvane.Client.Util;
using orvane.Client.WebView;

/// <summary>A store that sells through a web page.</summary>
public interface IAPWebExtensions
{
    bool IsIAPInitialized();

    void InitializePurchase(IAP.IAPInitializeCallBack? callback, string? CatalogName, StoreOption _Store);

    List<StoreProduct>? GetStoreItemData();

    void BuyProductID(string productID, int productPrice, WebViewSettings Settings, IAP.IAPPurchaseCallBack? callback);

    /// <summary>
    /// The overloads differ only in the callback's type, so IAP's typed parameters decide which one
    /// runs; an untyped null would be ambiguous.
    /// </summary>
    void GetRemainTransactions(IAP.IAPInitializeCallBack? callback);

    void GetRemainTransactions(Action<OneStoreRemainData>? _CallBack);

    void GetRemainTransactions(Action<XsollaRemainData>? _CallBack);

    void ConsumeTestItem(string ItemInstanceID, IAP.IAPConsumeCallBack? callback);
}
