namespace Keltro;

using System.Collections;
using Keltro.Popup;
using orvane.Client.IAP;
using orvane.Client.Util;
using Pelmora.Engine;
using SlotGame.CustomYield;

/// <summary>Getting the store ready, and learning what it still keeps open.</summary>
partial class PurchaseSystem
{
    const float InitPatience = 10;

    /// <summary>Seconds that the store gets to deliver what earlier runs have left.</summary>
    const float DeliveryTime = 1;

    readonly Dictionary<string, StoreProduct> storeProducts = [];
    readonly Queue<PurchaseInfo> purchaseInfos = new();
    bool initOnce;
    bool isInSearch;

    /// <summary>The store has answered, well or not.</summary>
    public event Action? onInit;

    public WaitForComplete WaitForInit { get; private set; } = new();

    /// <summary>The game sells through Google Play; tests name the other stores of devices.</summary>
    public StoreOption MarketStore { get; set; } = StoreOption.GooglePlayStore;

    public void InitStoreItems()
    {
        WaitForInit = new WaitForComplete();
        IAP.SetMarketStore(MarketStore);
        IAP.InitializePurchase(OnInitialized, null);
    }

    /// <summary>Ends at once when the store is up, and tries to bring it up otherwise.</summary>
    public IEnumerator CheckIfStoreInit(Action<string>? onFail)
    {
        if (initOnce)
            yield break;
        InitStoreItems();
        yield return WaitBehindIndicator(() => initOnce, InitPatience);
        if (!initOnce)
            onFail?.Invoke("Failed to initialize the SHOP.");
    }

    /// <summary>Transactions that were paid and not yet consumed.</summary>
    public Queue<PurchaseInfo> GetPendingPurchases() => purchaseInfos;

    static IEnumerator WaitBehindIndicator(Func<bool> isThere, float seconds)
    {
        Popups.ShowLoading(true);
        for (float waited = 0; !isThere() && waited <= seconds; waited += Clock.Delta)
            yield return null;
        Popups.HideLoading();
    }

    /// <summary>The store has listed it as open before it was finished.</summary>
    void ForgetPending(string transactionID)
    {
        PurchaseInfo[] others = [.. purchaseInfos.Where(info => info.ProductInfo?.transactionID != transactionID)];
        purchaseInfos.Clear();
        foreach (PurchaseInfo other in others)
            purchaseInfos.Enqueue(other);
    }

    void OnInitialized(IAPResult result)
    {
        storeProducts.Clear();
        // A store that can't be reached now sells nothing; whoever wants to buy tries to bring it up again.
        initOnce = result.IsSuccess();
        if (initOnce)
        {
            // The store delivers anew whatever is open, and the player may be another one by now.
            purchasesInPending.Clear();
            foreach (StoreProduct product in IAP.GetStoreItemData() ?? [])
                storeProducts[product.ItemID ?? ""] = product;
        }
        WaitForInit.Done();
        onInit?.Invoke();
        if (!isInSearch)
            StartRoutine(ReadPendingPurchases());
    }

    IEnumerator ReadPendingPurchases()
    {
        isInSearch = true;
        yield return Wait.Seconds(DeliveryTime);
        yield return ReadRemainTransactions();
        isInSearch = false;
    }

    /// <summary>The store's list takes the place of the old one, so that no transaction waits twice.</summary>
    IEnumerator ReadRemainTransactions()
    {
        WaitForComplete answer = new();
        IAP.GetRemainTransactions(products =>
        {
            purchaseInfos.Clear();
            foreach (BillingProduct product in products ?? [])
            {
                PurchaseInfo info = new();
                info.UpdateProduct(product);
                purchaseInfos.Enqueue(info);
            }
            answer.Done();
        });
        yield return answer;
    }
}
