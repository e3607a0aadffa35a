/*
 * Routes the game's purchase calls to one chosen store. SetMarketStore has to come first: it
 * records the option and creates the store's object by reflection, in WebInterface for the web
 * stores and in IAPInterface for the others. The remaining methods then ask IsWebStore or
 * MobileStore which of the two to use. Where no store fits, most calls with a callback answer
 * NotSupported, or null for a list.
 */
namespace orvane.Client.IAP;

using orvane.Client.Util;

/// <summary>Sells and delivers through the store that the game has chosen.</summary>
public static partial class IAP
{
    const string NameSpaceString = "orvane.Client.IAP.";

    public delegate void IAPInitializeCallBack(IAPResult result);

    public delegate void IAPPurchaseCallBack(IAPResult result);

    public delegate void IAPConsumeCallBack(IAPResult result);

    static IIAP? IAPInterface;
    static IAPWebExtensions? WebInterface;
    static StoreOption _StoreOption = StoreOption.None;

    /// <summary>
    /// Static fields outlive a World, so the choice and both store objects are cleared when one
    /// begins; SetMarketStore is then needed again.
    /// </summary>
    static IAP() => Pelmora.Engine.World.Beginning += () =>
    {
        _StoreOption = StoreOption.None;
        IAPInterface = null;
        WebInterface = null;
    };

    static bool IsWebStore => _StoreOption is StoreOption.OneStore or StoreOption.Xsolla or StoreOption.Palqo or StoreOption.Deskora;

    /// <summary>The chosen store if it is one of the device.</summary>
    static IIAP? MobileStore => IsWebStore ? null : IAPInterface;

    public static void SetMarketStore(StoreOption _Store)
    {
        // Must be set before IsWebStore is read, as that looks at this field. Only one of the two
        // interfaces is assigned below and the other keeps its former object, which is why readers
        // check IsWebStore or MobileStore first.
        _StoreOption = _Store;
        if (IsWebStore)
            WebInterface = GetTargetClass(_Store) as IAPWebExtensions;
        else
            IAPInterface = GetTargetClass(_Store) as IIAP;
    }

    /// <summary>A new object of the store's class; null when there is no such class.</summary>
    public static object? GetTargetClass(StoreOption _Store)
    {
        // The class is found by name, so a store's class must be called IAP plus the option's name
        // and stay in this namespace: AppleInAppStore gives orvane.Client.IAP.IAPAppleInAppStore.
        // Renaming either side makes the lookup return null without a compile error.
        if (typeof(IAP).Assembly.GetType($"{NameSpaceString}IAP{_Store}") is not { } type)
            return null;
        Dictionary<string, object> kit = Util.KitLog("Core_IAPKit");
        kit["store :: "] = _Store.ToString();
        Log.Log.SendOrvaneLog("orvane_util", "getkit", kit);
        // Each call makes a new object with its own catalogue and callbacks. What must survive
        // between objects, such as the billing's controller, lies in the static state of the store
        // classes.
        return Activator.CreateInstance(type);
    }

    public static StoreOption GetMarketStore() => _StoreOption;

    public static bool IsIAPInitialized() => (IsWebStore ? WebInterface?.IsIAPInitialized() : IAPInterface?.IsIAPInitialized()) ?? false;

    /// <summary>
    /// A web store whose object is missing ends in the last branch too, because MobileStore is null
    /// for web stores.
    /// </summary>
    public static void InitializePurchase(IAPInitializeCallBack? callback, string? CatalogName)
    {
        if (IsWebStore && WebInterface is not null)
            WebInterface.InitializePurchase(callback, CatalogName, _StoreOption);
        else if (MobileStore is { } store)
            store.InitializePurchase(callback, CatalogName);
        else
            callback?.Invoke(IAPResult.NotSupported);
    }

    public static List<StoreProduct>? GetStoreItemData() => IsWebStore ? WebInterface?.GetStoreItemData() : IAPInterface?.GetStoreItemData();

    /// <summary>
    /// Other stores get the name of the error code as text in place of a receipt, so callers can't
    /// take a non-empty string for a receipt.
    /// </summary>
    public static string GetIOSReceiptData(BillingProduct product) =>
        _StoreOption == StoreOption.AppleInAppStore ? IAPInterface!.GetIOSReceiptData(product) : nameof(Result.ErrorCode.ThisAPINotSupportOnTargetPlatform);

    public static void BuyProductID(string _ProductID, IAPPurchaseCallBack? _CallBack)
    {
        // Login is checked before the store, so a player without a backend id gets the login error
        // even when no store is chosen. Xsolla skips this check, but being a web store it ends in
        // NotSupported; its purchases go through OpenWebShop.
        if (_StoreOption != StoreOption.Xsolla && string.IsNullOrEmpty(Util.BackendPlayerID))
            _CallBack?.Invoke(IAPResult.Failure(Result.ErrorCode.LoginBeforeCallThisFunction, Result.Error_Backend));
        else if (MobileStore is { } store)
            store.BuyProductID(_ProductID, _CallBack);
        else
            _CallBack?.Invoke(IAPResult.NotSupported);
    }

    /// <summary>Answers with what was paid and not yet consumed; with null when the store keeps no such list.</summary>
    public static void GetRemainTransactions(Action<List<BillingProduct>?>? itemResult)
    {
        if (MobileStore is { } store)
            store.GetRemainTransactions(itemResult);
        else
            itemResult?.Invoke(null);
    }

    /// <summary>
    /// FindConsumer has already dealt with the callback when it returns null, so it must not be
    /// invoked again here.
    /// </summary>
    public static void ConsumeItem(BillingProduct ItemData, IAPConsumeCallBack? _CallBack) => FindConsumer(_CallBack)?.ConsumeItem(ItemData, _CallBack);

    /// <summary>Has the backend validate the purchase first.</summary>
    public static void ConsumeTestItem(BillingProduct ItemData, IAPConsumeCallBack? _CallBack) => FindConsumer(_CallBack)?.ConsumeTestItem(ItemData, _CallBack);

    /// <summary>
    /// Asks a fresh object rather than IAPInterface. That works because the controller with the
    /// products is shared by all objects of a store class; the lookup also sends the getkit log
    /// each time.
    /// </summary>
    public static BillingProduct? GetProductInfoFromBilling(string productID) =>
        MobileStore is null ? null : (GetTargetClass(_StoreOption) as IIAPMobile)?.GetProductInfoFromBilling(productID);

    /// <summary>The store that consumes. Where there is none the caller is told so, except with Xsolla.</summary>
    static IIAP? FindConsumer(IAPConsumeCallBack? callback)
    {
        if (MobileStore is null && _StoreOption != StoreOption.Xsolla)
            callback?.Invoke(IAPResult.NotSupported);
        return MobileStore;
    }
}
