/*
 * Ties purchases to players by a marker stored on the backend under the product's id.
 * StartPurchase writes it before the store is asked, GetRemainTransactions keeps the deliveries
 * whose ids are marked, and Consume removes it before confirming. The order matters: a purchase
 * made without its marker could not be matched to its player later.
 */
namespace orvane.Client.IAP;

using Pelmora.Contract;

/// <summary>A store whose receipts don't tell who has paid: a marker in the player's data on the backend does, until the purchase is consumed.</summary>
public abstract class MarkingStore(string storeName, MobileStoreState state) : MobileStore(storeName, state)
{
    const string Marker = "purchase";

    protected override bool AttributesEveryDelivery => true;

    public override void GetRemainTransactions(Action<List<BillingProduct>?>? itemResult)
    {
        // Asks for the ids of all unconsumed deliveries at once; the reply's keys then act as the
        // filter. Matching is by product id, not by transaction.
        DataCall question = new() { keys = [.. State.tempPurchaseNotDoneProducts.Select(product => product.id)] };
        BackendService.Call<DataReply>(BackendRoutes.ReadData, question, marked => AnswerRemaining(product => marked.keys.Contains(product.id), itemResult));
    }

    public override void ConsumeItem(BillingProduct _Product, IAP.IAPConsumeCallBack? _CallBack) => Consume(_Product, _CallBack, isLogged: true);

    protected override void ConsumeValidated(BillingProduct product, IAP.IAPConsumeCallBack? callback) => Consume(product, callback, isLogged: false);

    /// <summary>
    /// If the marker can't be written, the store isn't contacted and the purchase ends as failed,
    /// which also frees the way for the next one.
    /// </summary>
    protected override void StartPurchase(BillingProduct product) => Mark(product, Marker, isWritten =>
    {
        if (isWritten)
            base.StartPurchase(product);
        else
            AnswerPurchase(new IAPResult(Result.ErrorCode.Fail, Result.Error_IAP, "Market Purchase fail"));
    });

    /// <summary>An empty value removes the marker.</summary>
    static void Mark(BillingProduct product, string value, Action<bool> done) => BackendService.Call<BackendReply>(
        BackendRoutes.WriteData, new DataCall { keys = [product.id], values = [value] }, reply => done(reply.code == BackendCodes.Success));

    /// <summary>
    /// The marker goes first; if that fails, the purchase stays unconfirmed and on the lists, so
    /// consuming can be tried again.
    /// </summary>
    void Consume(BillingProduct product, IAP.IAPConsumeCallBack? callback, bool isLogged) => Mark(product, "", isRemoved =>
    {
        if (!isRemoved)
        {
            callback?.Invoke(new IAPResult(Result.ErrorCode.Fail, Result.Error_IAP, "Market Consume fail"));
            return;
        }
        // Read before Confirm, which shrinks the list. It counts every listed purchase and is
        // filled only by GetRemainTransactions: with none listed, the purchase is still confirmed
        // and the answer is Success, but the message differs and no log is sent.
        bool hasPending = State.PurchaseNotDoneProducts.Count > 0;
        Confirm(product);
        if (hasPending && isLogged)
            SendLog("consumeItem", product, 1, ("tid", product.transactionID));
        callback?.Invoke(IAPResult.Done(hasPending ? Consumed : "Has No Consumable Item"));
    });
}
