namespace Keltro;

using System.Collections;
using SlotGame;

/// <summary>Turns a press on a price into goods: the store takes the money, the server grants what was bought.</summary>
public class PurchaseSystem : SceneSingleton<PurchaseSystem>
{
    readonly Queue<PurchaseInfo> purchaseInfos = new();

    public bool IsFailed { get; private set; }

    public bool IsSuccess => !IsFailed;

    public bool IsUserCancelled { get; private set; }

    public void InitStoreItems()
    {
    }

    /// <summary>Callers read <see cref="IsFailed"/> when it has ended. There is no store, so every purchase is called off.</summary>
    public IEnumerator Purchase(
        string itemID,
        int? offerID,
        int? shopOfferID,
        int couponIndex,
        string passType,
        Action? onFail,
        bool showReward)
    {
        IsFailed = true;
        IsUserCancelled = true;
        onFail?.Invoke();
        yield break;
    }

    /// <summary>Finishes a transaction that was paid in an earlier run.</summary>
    public IEnumerator PendingPurchase(string itemID, PurchaseInfo pendingPurchaseInfo, bool showReward)
    {
        yield break;
    }

    /// <summary>Transactions that were paid and not yet granted.</summary>
    public Queue<PurchaseInfo> GetPendingPurchases() => purchaseInfos;
}
