/*
 * Adapts MobileStore to Google Play, where the receipt itself holds the payer's backend id.
 * Configure gives that id to the billing, and GetRemainTransactions later compares it with the
 * current player, so no marker on the backend is needed. Receipts are parsed afresh through
 * PayloadOf whenever the player, the signature or the proof is wanted.
 */
namespace orvane.Client.IAP;

using orvane.Client.Util;
using Pelmora.Contract;

/// <summary>Google Play. Its receipts name the player who has paid.</summary>
public sealed class IAPGooglePlayStore() : MobileStore("Google Play Store", shared)
{
    static readonly MobileStoreState shared = new();

    /// <summary>
    /// Only the purchase being waited for is sent to attribution, not deliveries that arrive
    /// unasked.
    /// </summary>
    protected override bool AttributesEveryDelivery => false;

    /// <summary>
    /// An unreadable receipt leaves the account id null, so it doesn't match a logged-in player and
    /// the purchase is left out of the answer.
    /// </summary>
    public override void GetRemainTransactions(Action<List<BillingProduct>?>? itemResult) =>
        AnswerRemaining(product => PayloadOf(product).JsonData.obfuscatedAccountId == Util.BackendPlayerID, itemResult);

    public override void ConsumeItem(BillingProduct _Product, IAP.IAPConsumeCallBack? _CallBack)
    {
        // Confirming first takes the purchase off both lists, so a callback that asks for the
        // remaining ones no longer finds it.
        Confirm(_Product);
        _CallBack?.Invoke(IAPResult.Done(Consumed));
    }

    /// <summary>Billing is unavailable on a device where nobody has signed in, so that is tried.</summary>
    public override void OnInitializeFailed(InitializationFailureReason reason, string? message)
    {
        IAPResult failure = new(Result.ErrorCode.Fail, (int)reason, message ?? reason.ToString());
        // A successful device login is answered with IAPGoogleDeviceLoginSuccess, not Success: the
        // billing isn't started again here, so the game has to call InitializePurchase once more.
        // A failed login gives the first failure.
        if (reason != InitializationFailureReason.PurchasingUnavailable)
            AnswerInitialization(failure);
        else
            Util.LoginToDevicePlatform(login => AnswerInitialization(login.IsLoginSuccess ? IAPResult.Of(Result.ErrorCode.IAPGoogleDeviceLoginSuccess) : failure));
    }

    protected override BillingConfiguration Configure(CatalogueItem[] products) => new("GooglePlay", products) { ObfuscatedAccountId = Util.BackendPlayerID };

    protected override (string Signature, string? Transaction) ReceiptOf(BillingProduct product) => (PayloadOf(product).signature, null);

    protected override ValidateCall ProofOf(BillingProduct product)
    {
        PayloadData payload = PayloadOf(product);
        // The signed text is sent exactly as received, since a signature holds only for the same
        // characters; don't send the parsed JsonData written out again.
        return new ValidateCall { receipt = payload.json, signature = payload.signature };
    }

    protected override void ConsumeValidated(BillingProduct product, IAP.IAPConsumeCallBack? callback) => ConsumeItem(product, callback);

    static PayloadData PayloadOf(BillingProduct product) => GooglePurchaseData.FromJson(product.receipt).PayloadData;
}
