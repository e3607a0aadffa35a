namespace orvane.Client.IAP;

using orvane.Client.Util;

/// <summary>Sells and delivers through the store that the game has chosen.</summary>
public static class IAP
{
    public delegate void IAPInitializeCallBack(IAPResult result);

    public delegate void IAPPurchaseCallBack(IAPResult result);

    public delegate void IAPConsumeCallBack(IAPResult result);

    static StoreOption _StoreOption = StoreOption.None;

    static IAP() => Pelmora.Engine.World.Beginning += () => _StoreOption = StoreOption.None;

    public static void SetMarketStore(StoreOption _Store) => _StoreOption = _Store;

    public static StoreOption GetMarketStore() => _StoreOption;

    public static void InitializePurchase(IAPInitializeCallBack? callback, string? CatalogName) => callback?.Invoke(NoStore());

    public static List<StoreProduct> GetStoreItemData() => [];

    public static void BuyProductID(string _ProductID, IAPPurchaseCallBack? _CallBack) => _CallBack?.Invoke(NoStore());

    public static void ConsumeItem(BillingProduct ItemData, IAPConsumeCallBack? _CallBack) => _CallBack?.Invoke(NoStore());

    /// <summary>Answers with what was paid and not yet consumed.</summary>
    public static void GetRemainTransactions(Action<List<BillingProduct>?>? itemResult) => itemResult?.Invoke([]);

    static IAPResult NoStore() => new(
        Result.ErrorCode.Fail,
        Result.Error_IAP + (int)Result.ErrorCode.IAPNotInitialized,
        nameof(Result.ErrorCode.IAPNotInitialized));
}
