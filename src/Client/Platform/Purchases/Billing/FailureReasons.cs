/*
 * Names the reasons a store listener is given when a purchase or the store's start fails.
 */
namespace orvane.Client.IAP;

/// <summary>Why a store sold nothing. The game compares the names.</summary>
public enum PurchaseFailureReason
{
    PurchasingUnavailable = 0,
    ExistingPurchasePending = 1,
    ProductUnavailable = 2,
    SignatureInvalid = 3,
    UserCancelled = 4,
    PaymentDeclined = 5,
    DuplicateTransaction = 6,
    ValidationFailure = 7,
    StoreNotConnected = 8,
    PurchaseMissing = 9,
    Unknown = 10,
}

public enum InitializationFailureReason
{
    PurchasingUnavailable = 0,
    /// <summary>
    /// LocalBilling also reports this when the open orders can't be read.
    /// </summary>
    NoProductsAvailable = 1,
    AppNotKnown = 2,
}
