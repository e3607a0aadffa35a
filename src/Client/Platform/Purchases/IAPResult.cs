namespace orvane.Client.IAP;

/// <summary>How a store answers.</summary>
public class IAPResult : Result
{
    /// <summary>What was bought.</summary>
    public BillingProduct? ReceiptProduct;

    public string? Signature;

    public IAPResult(ErrorCode code, int detailCode, string? message) : base(code, detailCode, message)
    {
    }

    public IAPResult(ErrorCode code, int detailCode, string? message, BillingProduct? product, string? signature)
        : base(code, detailCode, message)
    {
        ReceiptProduct = product;
        Signature = signature;
    }
}
