/*
 * Runs the life of a device purchase. InitializePurchase loads the catalogue and passes this
 * object as listener to the billing, which reports back through OnInitialized or
 * OnInitializeFailed. BuyProductID records the waiting callback, and ProcessPurchase or
 * OnPurchaseFailed answers it. Unawaited deliveries are kept in the state until Confirm closes
 * them. That state is handed in by the subclass and shared by its objects, while catalogue,
 * callbacks and the running purchase belong to one object.
 */
namespace orvane.Client.IAP;

using orvane.Client.Util;
using Pelmora.Contract;
using ErrorCode = Result.ErrorCode;

/// <summary>What the stores of devices have in common: the backend's catalogue, the billing, and purchases that stay open until consumed.</summary>
/// <param name="storeName">As products name their store.</param>
public abstract class MobileStore(string storeName, MobileStoreState state) : IIAP, IIAPMobile, IStoreListener
{
    protected const string Consumed = "Consume Item Success";
    const string Received = "Market Receipt Received";

    /// <summary>
    /// Empty until InitializePurchase has had a successful reply, and so is the list from
    /// GetStoreItemData.
    /// </summary>
    CatalogueItem[] Catalog = [];
    IAP.IAPInitializeCallBack? InitalizeCallBack;
    IAP.IAPPurchaseCallBack? PurchaseCallBack;
    /// <summary>
    /// True from an accepted BuyProductID until AnswerPurchase, which limits this object to one
    /// purchase at a time. _ProductID keeps its value afterwards, so it means something only while
    /// this is true.
    /// </summary>
    bool IsProductNowBuyiung;
    string _ProductID = "";

    protected MobileStoreState State => state;

    /// <summary>To which the code of a missing login is added.</summary>
    protected virtual int LoginErrorBase => Result.Error_IAP;

    public virtual bool IsIAPInitialized() => state.StoreController is not null;

    /// <summary>The backend has one catalogue, whatever name is asked for.</summary>
    public void InitializePurchase(IAP.IAPInitializeCallBack? callback, string? CatalogName)
    {
        InitalizeCallBack = callback;
        BackendService.Call<CatalogueReply>(BackendRoutes.Catalogue, new BackendCall(), reply =>
        {
            if (reply.code != BackendCodes.Success)
            {
                AnswerInitialization(FailureOf(reply));
                return;
            }
            Catalog = reply.items;
            // The catalogue must be there first, as Configure builds the billing's products from
            // it. The answer to the game comes later, through the listener methods.
            StoreBilling.Current.Initialize(this, Configure(Catalog));
        });
    }

    public List<StoreProduct> GetStoreItemData() =>
        [.. Catalog.Select(item => new StoreProduct { Store = storeName, ItemID = item.id, Despcription = item.name, PurchasePrice = item.price })];

    public BillingProduct? GetProductInfoFromBilling(string productID) => state.StoreController?.WithID(productID);

    public virtual string GetIOSReceiptData(BillingProduct _Product) => "";

    public void BuyProductID(string productID, IAP.IAPPurchaseCallBack? callback)
    {
        // The refusals call the new callback directly. AnswerPurchase would drop the callback of
        // the purchase already running and mark it as finished.
        if (IsProductNowBuyiung)
            callback?.Invoke(FailureOf(PurchaseFailureReason.ExistingPurchasePending));
        else if (!IsIAPInitialized())
            callback?.Invoke(IAPResult.Failure(ErrorCode.IAPNotInitialized, Result.Error_IAP));
        else if (string.IsNullOrEmpty(Util.BackendPlayerID))
            callback?.Invoke(IAPResult.Failure(ErrorCode.LoginBeforeCallThisFunction, LoginErrorBase));
        else if (GetProductInfoFromBilling(productID) is not { } product)
            callback?.Invoke(FailureOf(PurchaseFailureReason.ProductUnavailable));
        else
        {
            _ProductID = productID;
            PurchaseCallBack = callback;
            // All three fields are set before StartPurchase, so that an answer arriving during
            // that call already finds its callback and product.
            IsProductNowBuyiung = true;
            SendLog("request", product, null);
            StartPurchase(product);
        }
    }

    public abstract void GetRemainTransactions(Action<List<BillingProduct>?>? itemResult);

    public abstract void ConsumeItem(BillingProduct _Product, IAP.IAPConsumeCallBack? _CallBack);

    public void ConsumeTestItem(BillingProduct _Product, IAP.IAPConsumeCallBack? _CallBack)
    {
        ValidateCall call = ProofOf(_Product);
        call.currency = _Product.isoCurrencyCode;
        // The price is sent in hundredths and the rest is cut off: 12.5 becomes 1250.
        call.price = (long)(_Product.localizedPrice * 100);
        BackendService.Call<BackendReply>(BackendRoutes.Validate, call, reply =>
        {
            // A receipt used before counts as valid, so a purchase that was validated but not
            // consumed can still be finished on a second try.
            if (reply.code is BackendCodes.Success or BackendCodes.ReceiptUsed)
                ConsumeValidated(_Product, _CallBack);
            else
                _CallBack?.Invoke(FailureOf(reply));
        });
    }

    public virtual void OnInitialized(IStoreController controller)
    {
        // Stored before answering, so the game's callback can look up products and buy at once.
        state.StoreController = controller;
        AnswerInitialization(new IAPResult(ErrorCode.Success, 0, "IAP Init Success"));
    }

    public virtual void OnInitializeFailed(InitializationFailureReason reason, string? message) =>
        AnswerInitialization(new IAPResult(ErrorCode.Fail, (int)reason, reason.ToString()));

    public void ProcessPurchase(BillingProduct product)
    {
        SendLog("response", product, 1, ("receiptLength", product.receipt.Length), ("tid", product.transactionID));
        // Both parts are needed. While "gem1" is being bought, a delivery of "gem2" is not the
        // awaited one: it goes to the list, and the purchase of "gem1" stays open.
        bool isAwaited = IsProductNowBuyiung && product.id == _ProductID;
        if (isAwaited || AttributesEveryDelivery)
            Attribution.Current.SendPurchase(product);
        if (isAwaited)
        {
            (string signature, string? transaction) = ReceiptOf(product);
            // The awaited purchase goes to the buyer's callback and isn't put on the list of
            // remaining ones. It is not confirmed here; that happens when the game consumes it.
            AnswerPurchase(new IAPResult(ErrorCode.Success, Result.Error_IAP, Received, product, signature, transaction));
        }
        else if (!state.tempPurchaseNotDoneProducts.Exists(kept => kept.transactionID == product.transactionID))
            state.tempPurchaseNotDoneProducts.Add(product);
    }

    /// <summary>
    /// A cancellation gets its own log without a success value, but the caller is answered as for
    /// any failure, with the reason's number as detail.
    /// </summary>
    public void OnPurchaseFailed(BillingProduct product, PurchaseFailureReason reason)
    {
        if (reason == PurchaseFailureReason.UserCancelled)
            SendLog("cancel", product, null);
        else
            SendLog("response", product, 0, ("msg", reason.ToString()));
        AnswerPurchase(FailureOf(reason));
    }

    /// <summary>
    /// Whether deliveries that no purchase waits for are also sent to attribution.
    /// </summary>
    protected abstract bool AttributesEveryDelivery { get; }

    protected abstract BillingConfiguration Configure(CatalogueItem[] products);

    /// <summary>
    /// BuyProductID has checked that the controller is there. MarkingStore overrides this to write
    /// its marker first.
    /// </summary>
    protected virtual void StartPurchase(BillingProduct product) => state.StoreController!.InitiatePurchase(product.id);

    /// <summary>What the result of a purchase carries beside the product.</summary>
    protected abstract (string Signature, string? Transaction) ReceiptOf(BillingProduct product);

    /// <summary>What the backend validates.</summary>
    protected abstract ValidateCall ProofOf(BillingProduct product);

    protected abstract void ConsumeValidated(BillingProduct product, IAP.IAPConsumeCallBack? callback);

    /// <summary>Callers get a list of their own, since consuming changes this one.</summary>
    protected void AnswerRemaining(Func<BillingProduct, bool> isPlayers, Action<List<BillingProduct>?>? itemResult)
    {
        // Rebuilt from all deliveries on every call, so the list fits the current player; the full
        // list keeps what belongs to others.
        state.PurchaseNotDoneProducts.Clear();
        state.PurchaseNotDoneProducts.AddRange(state.tempPurchaseNotDoneProducts.Where(isPlayers));
        itemResult?.Invoke([.. state.PurchaseNotDoneProducts]);
    }

    /// <summary>Closes the purchase at the store; it is never offered again.</summary>
    protected void Confirm(BillingProduct product)
    {
        state.StoreController?.ConfirmPendingPurchase(product);
        // Compared by transaction, since one product can be bought several times. Both lists are
        // cleaned even when there is no controller.
        state.PurchaseNotDoneProducts.RemoveAll(IsIt);
        state.tempPurchaseNotDoneProducts.RemoveAll(IsIt);

        bool IsIt(BillingProduct other) => other.transactionID == product.transactionID;
    }

    protected void AnswerInitialization(IAPResult result)
    {
        // Cleared before the call, so the callback may start a new initialization without losing
        // its own callback, and a second answer reaches nobody.
        IAP.IAPInitializeCallBack? waiting = InitalizeCallBack;
        InitalizeCallBack = null;
        waiting?.Invoke(result);
    }

    protected void AnswerPurchase(IAPResult result)
    {
        IAP.IAPPurchaseCallBack? waiting = PurchaseCallBack;
        PurchaseCallBack = null;
        // Reset before the callback runs, so the game can buy again from inside it without being
        // refused as pending.
        IsProductNowBuyiung = false;
        waiting?.Invoke(result);
    }

    protected static void SendLog(string detailID, BillingProduct product, int? success, params ReadOnlySpan<(string Key, object Value)> more)
    {
        // Null leaves the key out, as for a request or a cancellation, whose outcome is neither 1
        // nor 0. Pairs in more are written last and replace equal keys.
        Dictionary<string, object> map = success is null ? [] : new() { ["success"] = success };
        map["market_id"] = IAP.GetMarketStore().ToString();
        map["item_id"] = product.id;
        map["amount"] = product.localizedPriceString;
        map["currency"] = product.isoCurrencyCode;
        foreach ((string key, object value) in more)
            map[key] = value;
        Log.Log.SendOrvaneLog("orvane_buy", detailID, map);
    }

    static IAPResult FailureOf(PurchaseFailureReason reason) => new(ErrorCode.Fail, (int)reason, reason.ToString());

    static IAPResult FailureOf(BackendReply error) => new(ErrorCode.Fail, error.code, error.message);
}
