/*
 * Holds the outcome of one store purchase, filled in by the store's callback through UpdateResult
 * while PurchaseSystem waits on WaitForComplete. Transactions found open at the store skip that
 * path and get only UpdateProduct. For those IsSuccess stays false, so a ProductInfo that isn't
 * null is the sign of a paid transaction.
 */
namespace Keltro;

using orvane.Client.IAP;
using SlotGame.CustomYield;

/// <summary>How one purchase in the store went.</summary>
public class PurchaseInfo
{
    /// <summary>Null until the store has taken the money.</summary>
    public ProductInfo? ProductInfo { get; protected set; }

    public bool IsSuccess { get; protected set; }

    public string Error { get; protected set; } = "";

    public WaitForComplete WaitForComplete { get; } = new();

    /// <summary>
    /// The store's message is compared with the name of the reason, so it must match exactly.
    /// </summary>
    public bool IsDuplicateTransaction => Error == nameof(PurchaseFailureReason.DuplicateTransaction);

    public bool IsUserCancelled => Error == nameof(PurchaseFailureReason.UserCancelled);

    public void UpdateResult(IAPResult result)
    {
        IsSuccess = result.IsSuccess();
        Error = result.Message ?? "";
        if (IsSuccess)
            UpdateProduct(result.ReceiptProduct!);
        WaitForComplete.Done();
    }

    public void UpdateProduct(BillingProduct product)
    {
        PayloadData payload = GooglePurchaseData.FromJson(product.receipt).PayloadData;
        ProductInfo = new ProductInfo
        {
            product = product,
            platform = "android",
            transactionID = payload.JsonData.orderId ?? "",
            receipt = payload.json,
            signature = payload.signature,
            currencyCode = product.isoCurrencyCode,
            priceMultiplied = (long)(product.localizedPrice * 100),
            priceOrigin = (double)product.localizedPrice,
        };
    }
}

/// <summary>
/// Stands for a forced store failure in tests; as a cancellation it opens no failure popup.
/// </summary>
public sealed class UserCancelledPurchaseInfo : PurchaseInfo
{
    public UserCancelledPurchaseInfo() => Error = nameof(PurchaseFailureReason.UserCancelled);
}
