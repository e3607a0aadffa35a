namespace orvane.Client.IAP;

using System.Globalization;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>
/// Stands in for a store where there is none: asks the player, and has the backend write a receipt without taking money. The
/// backend keeps each order until it is confirmed, so none is lost with a reply or with the program.
/// </summary>
public sealed class LocalBilling(LocalBilling.Question ask) : IStoreBilling, IStoreController, IAppleExtensions
{
    /// <summary>Keeps the confirmations that the backend hasn't answered, so that no later run delivers those orders again.</summary>
    const string UnansweredKey = "billing_unanswered_confirmations";

    /// <summary>Delivered and not yet confirmed.</summary>
    readonly List<BillingProduct> open = [];

    /// <summary>Orders whose confirmation may not have reached the backend.</summary>
    readonly HashSet<string> confirmed = [.. Unanswered];

    IStoreListener listener;
    BillingConfiguration configuration;

    /// <summary>Asks whether the player buys, and answers exactly once.</summary>
    public delegate void Question(string name, string price, Action<bool> answer);

    static IEnumerable<string> Unanswered
    {
        get => Keltro.KeltroPrefs.GetLocalValue(UnansweredKey).Split(' ', StringSplitOptions.RemoveEmptyEntries);
        set => Keltro.KeltroPrefs.SetLocalValue(UnansweredKey, string.Join(' ', value));
    }

    public void Initialize(IStoreListener listener, BillingConfiguration configuration)
    {
        this.listener = listener;
        this.configuration = configuration;
        open.Clear();
        ReadOpenOrders(orders =>
        {
            if (orders is null)
            {
                listener.OnInitializeFailed(InitializationFailureReason.NoProductsAvailable, "The store can't be reached");
                return;
            }
            listener.OnInitialized(this);
            orders.ForEach(Deliver);
        });
    }

    public BillingProduct? WithID(string productID) => ItemOf(productID) is not { } item ? null : new BillingProduct
    {
        id = item.id,
        storeSpecificId = item.id,
        localizedPrice = item.price / 100m,
        localizedPriceString = string.Create(CultureInfo.InvariantCulture, $"${item.price / 100m:0.00}"),
        isoCurrencyCode = item.currency,
    };

    public void InitiatePurchase(string productID) => MainThread.Post(() =>
    {
        if (WithID(productID) is not { } product)
            listener.OnPurchaseFailed(new BillingProduct { id = productID }, PurchaseFailureReason.ProductUnavailable);
        else if (open.Exists(paid => paid.id == productID))
            listener.OnPurchaseFailed(product, PurchaseFailureReason.DuplicateTransaction);
        else
            ask(ItemOf(productID)!.name, product.localizedPriceString, buys => Decide(product, buys));
    });

    public void ConfirmPendingPurchase(BillingProduct product)
    {
        open.RemoveAll(paid => paid.transactionID == product.transactionID);
        confirmed.Add(product.transactionID);
        Unanswered = Unanswered.Union([product.transactionID]);
        Confirm(product.transactionID, null);
    }

    public string GetTransactionReceiptForProduct(BillingProduct product) => product.receipt;

    /// <summary>Only goods that are used up are sold, and those are never restored.</summary>
    public void RestoreTransactions()
    {
    }

    static void Confirm(string orderId, Action<BackendReply>? done) =>
        BackendService.Call<BackendReply>(BackendRoutes.Confirm, new ConfirmCall { order_id = orderId }, reply =>
        {
            if (reply.code == BackendCodes.Success)
                Unanswered = Unanswered.Except([orderId]);
            done?.Invoke(reply);
        });

    CatalogueItem? ItemOf(string productID) => configuration.Products.FirstOrDefault(item => item.id == productID);

    void Decide(BillingProduct product, bool buys)
    {
        if (buys)
            Pay(product);
        else
            listener.OnPurchaseFailed(product, PurchaseFailureReason.UserCancelled);
    }

    void Pay(BillingProduct product) => BackendService.Call<ReceiptReply>(BackendRoutes.Pay, new PayCall { item = product.id }, reply =>
    {
        if (reply.code == BackendService.ConnectionError)
            LookForPayment(product);
        else if (reply.code != BackendCodes.Success)
            listener.OnPurchaseFailed(product, ReasonOf(reply.code));
        else if (confirmed.Contains(reply.order_id))
            Confirm(reply.order_id, again => PayAfter(again, product));
        else
            Deliver(WithReceipt(product, reply));
    });

    static PurchaseFailureReason ReasonOf(int code) =>
        code is BackendCodes.UnknownItem or BackendCodes.NotForSale ? PurchaseFailureReason.ProductUnavailable : PurchaseFailureReason.PaymentDeclined;

    /// <summary>An old order stood in the way.</summary>
    void PayAfter(BackendReply confirmation, BillingProduct product)
    {
        if (confirmation.code == BackendCodes.Success)
            Pay(product);
        else
            listener.OnPurchaseFailed(product, PurchaseFailureReason.StoreNotConnected);
    }

    /// <summary>A payment without an answer may have been made all the same.</summary>
    void LookForPayment(BillingProduct product) => ReadOpenOrders(orders =>
    {
        if (orders?.Find(paid => paid.id == product.id) is { } found)
            Deliver(found);
        else
            listener.OnPurchaseFailed(product, PurchaseFailureReason.StoreNotConnected);
    });

    /// <summary>Answers with null when the backend doesn't.</summary>
    void ReadOpenOrders(Action<List<BillingProduct>?> done) => BackendService.Call<OrdersReply>(BackendRoutes.OpenOrders, new BackendCall(), reply =>
        done(reply.code != BackendCodes.Success ? null :
        [
            .. from order in reply.orders
               where !confirmed.Contains(order.order_id)
               let product = WithID(JsonOf(order).productId ?? "")
               where product is not null
               select WithReceipt(product, order),
        ]));

    static ItemJsonData JsonOf(ReceiptReply order) => GooglePurchaseData.Read<ItemJsonData>(order.receipt);

    BillingProduct WithReceipt(BillingProduct product, ReceiptReply order)
    {
        string payload = Wire.Write(new SignedReceipt { json = order.receipt, signature = order.signature });
        product.transactionID = order.order_id;
        product.receipt = Wire.Write(new WholeReceipt { Store = configuration.Store, TransactionID = order.order_id, Payload = payload });
        return product;
    }

    void Deliver(BillingProduct paid)
    {
        open.Add(paid);
        listener.ProcessPurchase(paid);
    }
}
