/*
 * Opens web shops and passes leftover and test-consume calls to the web store in WebInterface,
 * which SetMarketStore fills. Each entry first compares _StoreOption with the stores it serves.
 * When an opening call doesn't fit the chosen store, its callback gets NotSupported; the leftover
 * and consume calls go through Chosen and then do nothing, so their callbacks stay silent.
 */
namespace orvane.Client.IAP;

using orvane.Client.Util;
using orvane.Client.WebView;

/// <summary>The stores that sell through web pages.</summary>
partial class IAP
{
    /// <summary>The portal's shop lets the player choose there, and ignores what it is given.</summary>
    const string AnyProduct = "a";

    public static void OpenWebShop(WebViewSettings Settings, IAPPurchaseCallBack? callback)
    {
        if (_StoreOption != StoreOption.Palqo)
        {
            callback?.Invoke(IAPResult.NotSupported);
            return;
        }
        Log.Log.SendOrvaneLog("orvane_buy", "open", new Dictionary<string, object> { ["store"] = _StoreOption.ToString() });
        // Relies on SetMarketStore having filled WebInterface, since nothing is created here as
        // OpenPage does. The price is 0 because the player has not chosen a product yet.
        WebInterface!.BuyProductID(AnyProduct, 0, Settings, callback);
    }

    public static void OpenWebShop(string ProductID, int ProductPrice, WebViewSettings Settings, IAPPurchaseCallBack? callback) =>
        OpenPage(_StoreOption is StoreOption.Deskora or StoreOption.Xsolla, ProductID, ProductPrice, Settings, callback);

    public static void OpenOnestoreWebShop(string ProductID, int ProductPrice, WebViewSettings Settings, IAPPurchaseCallBack? callback) =>
        OpenPage(_StoreOption == StoreOption.OneStore, ProductID, ProductPrice, Settings, callback);

    public static void GetXsollaRemainTransactions(Action<XsollaRemainData>? _CallBack) => Chosen(StoreOption.Xsolla)?.GetRemainTransactions(_CallBack);

    public static void GetOneStoreRemainTransactions(Action<OneStoreRemainData>? _CallBack) => Chosen(StoreOption.OneStore)?.GetRemainTransactions(_CallBack);

    public static void ConsumeWebTestItem(string ItemInstanceID, IAPConsumeCallBack? _CallBack) =>
        Chosen(StoreOption.Xsolla)?.ConsumeTestItem(ItemInstanceID, _CallBack);

    /// <summary>
    /// The null for another store makes the callers' ?. skip the call, so no request is sent to a
    /// store that can't answer with that type of data.
    /// </summary>
    static IAPWebExtensions? Chosen(StoreOption store) => _StoreOption == store ? WebInterface : null;

    static void OpenPage(bool isServed, string productID, int price, WebViewSettings settings, IAPPurchaseCallBack? callback)
    {
        if (!isServed)
        {
            callback?.Invoke(IAPResult.NotSupported);
            return;
        }
        Dictionary<string, object> opened = new() { ["store"] = _StoreOption.ToString(), ["productID"] = productID, ["ProductPrice"] = price };
        Log.Log.SendOrvaneLog("orvane_buy", "open", opened);
        // Creates the store only if none is held, and keeps it for later calls. The cast requires
        // that the class named after the option implements IAPWebExtensions.
        WebInterface ??= (IAPWebExtensions)GetTargetClass(_StoreOption)!;
        WebInterface.BuyProductID(productID, price, settings, callback);
    }
}
