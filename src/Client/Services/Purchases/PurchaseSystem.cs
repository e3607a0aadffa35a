namespace Keltro;

using System.Collections;
using Keltro.Auth;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.User;
using orvane.Client.IAP;
using Pelmora.Engine;
using SlotGame;

/// <summary>
/// Turns a press on a price into goods: the store takes the money, the server grants what was bought, the store closes the
/// transaction, and the player is shown what has come. What is cut off on the way stays open at the store and is finished later.
/// </summary>
public partial class PurchaseSystem : SceneSingleton<PurchaseSystem>
{
    /// <summary>The server's error for a transaction that it has granted before.</summary>
    const string AlreadyProcessed = "1022";

    /// <summary>For when the connection has gone, and the popup that says more can't be loaded either.</summary>
    const string SafePayment = "Your purchase could not be completed. Whatever you have paid for is safe, and arrives the next time you start the game.";

    const float ProductPatience = 3;

    /// <summary>The transactions that the server has accepted in this run.</summary>
    readonly HashSet<string> exchangesHistory = [];

    /// <summary>Paid and not yet consumed, by the store's id of the product.</summary>
    readonly Dictionary<string, PurchaseInfo> purchasesInPending = [];

    PurchaseFailStep targetFailStep;
    string itemID = "";
    int? offerID;
    int? shopOfferID;
    int couponIndex;
    string passType = "";
    Action? onFail;
    PurchaseInfo? purchasedInfo;

    public bool IsFailed { get; private set; }

    public bool IsSuccess => !IsFailed;

    public bool IsUserCancelled { get; private set; }

    /// <summary>Holds for the next purchase only.</summary>
    public PurchaseFailStep FailStep { get; set; }

    /// <summary>Callers read <see cref="IsFailed"/> when it has ended. A failure has been told to the player by then.</summary>
    /// <param name="couponIndex">-1 for none.</param>
    /// <param name="showReward">Without it the caller shows what has come, and books it.</param>
    public IEnumerator Purchase(string itemID, int? offerID, int? shopOfferID, int couponIndex, string passType, Action? onFail, bool showReward)
    {
        Begin(itemID, onFail, showReward);
        this.offerID = offerID;
        this.shopOfferID = shopOfferID;
        this.couponIndex = couponIndex;
        this.passType = passType;
        targetFailStep = FailStep;
        FailStep = PurchaseFailStep.None;
        yield return StorePurchase();
        yield return Finish();
    }

    /// <summary>Finishes a transaction that was paid earlier.</summary>
    public IEnumerator PendingPurchase(string itemID, PurchaseInfo pendingPurchaseInfo, bool showReward)
    {
        Begin(itemID, null, showReward);
        purchasedInfo = pendingPurchaseInfo;
        ReadLatestPurchaseItemInfo(itemID);
        yield return Finish();
    }

    /// <summary>Nothing of an earlier purchase may count for this one.</summary>
    void Begin(string itemID, Action? onFail, bool showReward)
    {
        this.itemID = itemID;
        this.onFail = onFail;
        ShowReward = showReward;
        IsFailed = false;
        IsUserCancelled = false;
        purchasedInfo = null;
        targetFailStep = PurchaseFailStep.None;
        rewardDatas.Clear();
    }

    IEnumerator Finish()
    {
        yield return Exchange();
        yield return Consume();
        yield return Reward();
    }

    IEnumerator StorePurchase()
    {
        if (FailsAt(PurchaseFailStep.StorePurchaseFail, new UserCancelledPurchaseInfo()))
            yield break;
        if (!storeProducts.ContainsKey(itemID))
        {
            if (!initOnce)
                InitStoreItems();
            yield return WaitBehindIndicator(() => storeProducts.ContainsKey(itemID), ProductPatience);
        }
        if (!storeProducts.ContainsKey(itemID))
        {
            OpenFailPopup("Store pruducts are not ready.", null);
            yield break;
        }
        WriteLatestPurchaseItemInfo(itemID);
        Popups.ShowLoading(true);
        PurchaseInfo info = BuyProduct(itemID);
        yield return info.WaitForComplete;
        if (info.IsDuplicateTransaction)
            yield return FindUnconsumed(found => info = found);
        Popups.HideLoading();
        if (targetFailStep == PurchaseFailStep.StorePurchaseAndQuit)
        {
            IsFailed = true;
            AppService.ExitApp();
        }
        else if (info.ProductInfo is null)
        {
            // A store that lost its connection may have taken the money, and then delivers at the next start.
            if (info.Error != nameof(PurchaseFailureReason.StoreNotConnected))
                ResetLatestPurchaseItemInfo(itemID);
            OpenFailPopup(info.Error, info);
        }
        else
        {
            purchasedInfo = info;
            purchasesInPending[info.ProductInfo.product!.storeSpecificId] = info;
        }
    }

    static PurchaseInfo BuyProduct(string itemID)
    {
        PurchaseInfo info = new();
        IAP.BuyProductID(itemID, info.UpdateResult);
        return info;
    }

    /// <summary>The store sells nothing twice while it is unconsumed: the earlier transaction takes the place of the new one.</summary>
    IEnumerator FindUnconsumed(Action<PurchaseInfo> onFound)
    {
        if (!purchasesInPending.ContainsKey(itemID))
            yield return ReadRemainTransactions();
        if ((purchasesInPending.GetValueOrDefault(itemID) ?? purchaseInfos.FirstOrDefault(info => info.ProductInfo?.product?.storeSpecificId == itemID)) is { } found)
            onFound(found);
    }

    IEnumerator Exchange()
    {
        if (IsFailed || purchasedInfo?.ProductInfo is not { } product || exchangesHistory.Contains(product.transactionID)
            || FailsAt(PurchaseFailStep.ExchangeFail, purchasedInfo))
            yield break;
        Popups.ShowLoading(true);
        IRequest<PurchaseResponse> request =
            NetworkSystem.HTTPRequester.Purchase(AccountSystem.SessionTicket ?? "", itemID, offerID, shopOfferID, couponIndex, passType, product);
        yield return request.WaitForResponse();
        bool wasGrantedBefore = request.data?.error == AlreadyProcessed;
        // The goods came with a reply that was lost.
        if (wasGrantedBefore)
            yield return Balances.CatchUp();
        Popups.HideLoading();
        if (!request.isSuccess && !wasGrantedBefore)
        {
            OpenFailPopup(request.data?.error ?? "", purchasedInfo);
            yield break;
        }
        if (request.isSuccess)
            Apply(request.data!, product);
        exchangesHistory.Add(product.transactionID);
        ResetLatestPurchaseItemInfo(itemID);
    }

    void Apply(PurchaseResponse reply, ProductInfo product)
    {
        ExtractRewardDatas(reply);
        if (reply.cnt == 1)
        {
            KeltroGameLog.Analytics.PurchaseFirst(product.priceOrigin, product.currencyCode);
            KeltroGameLog.Attribution.PurchaseFirst(product.priceOrigin, product.currencyCode);
        }
        MyInfo.VipClass.Gain(reply.vip_point, reply.vip_class);
        MyInfo.Deal.Update(reply.deal);
    }

    IEnumerator Consume()
    {
        if (IsFailed || purchasedInfo?.ProductInfo?.product is not { } product || FailsAt(PurchaseFailStep.ConsumeFail, purchasedInfo))
            yield break;
        Popups.ShowLoading(true);
        ConsumeInfo info = ConsumeItem(product);
        yield return info.WaitForComplete;
        Popups.HideLoading();
        if (info.IsSuccess)
        {
            purchasesInPending.Remove(product.storeSpecificId);
            ForgetPending(purchasedInfo.ProductInfo.transactionID);
            yield break;
        }
        // The server has granted the goods, and no reward view will book them.
        yield return Balances.CatchUp();
        OpenFailPopup(info.Error, purchasedInfo);
    }

    static ConsumeInfo ConsumeItem(BillingProduct product)
    {
        ConsumeInfo info = new();
        IAP.ConsumeItem(product, info.UpdateResult);
        return info;
    }

    bool FailsAt(PurchaseFailStep step, PurchaseInfo info)
    {
        if (targetFailStep == step)
            OpenFailPopup(step.ToString(), info);
        return targetFailStep == step;
    }

    void OpenFailPopup(string message, PurchaseInfo? purchaseInfo)
    {
        IsFailed = true;
        IsUserCancelled = purchaseInfo?.IsUserCancelled ?? false;
        onFail?.Invoke();
        message = purchaseInfo?.ProductInfo?.transactionID ?? message;
        if (!IsUserCancelled && message != "")
            Popups.PurchaseFail(message).OnError(() => Popups.Error(SafePayment, ErrorPopup.ActionType.None)).Async().Cache();
    }
}
