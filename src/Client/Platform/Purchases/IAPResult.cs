namespace orvane.Client.IAP;

/// <summary>How a store answers.</summary>
public class IAPResult(Result.ErrorCode code, int detailCode, string? message) : Result(code, detailCode, message)
{
    /// <summary>What was bought.</summary>
    public BillingProduct? ReceiptProduct;

    public string? Signature;

    /// <summary>The receipt in the form of the App Store or the Microsoft Store.</summary>
    public string? IOSTransactionID;

    public List<WebPurchaseData>? WebTransactionList;
    public DeskoraPurchaseData? DeskoraPurchaseData;
    public OneStorePurchaseData? OneStorePurchaseData;
    public XsollaPurcahseData? XsollaPurcahseData;

    public IAPResult(ErrorCode code, int detailCode, string? message, BillingProduct? product, string? signature, string? transactionID = null)
        : this(code, detailCode, message)
    {
        ReceiptProduct = product;
        Signature = signature;
        IOSTransactionID = transactionID;
    }

    public IAPResult(ErrorCode code, int detailCode, string? message, List<WebPurchaseData> transactions)
        : this(code, detailCode, message) => WebTransactionList = transactions;

    public IAPResult(ErrorCode code, int detailCode, string? message, DeskoraPurchaseData order)
        : this(code, detailCode, message) => DeskoraPurchaseData = order;

    public IAPResult(ErrorCode code, int detailCode, string? message, OneStorePurchaseData order)
        : this(code, detailCode, message) => OneStorePurchaseData = order;

    public IAPResult(ErrorCode code, int detailCode, string? message, XsollaPurcahseData order)
        : this(code, detailCode, message) => XsollaPurcahseData = order;

    internal static IAPResult NotSupported => Failure(ErrorCode.ThisAPINotSupportOnTargetPlatform, Error_IAP);

    internal static IAPResult Done(string message) => new(ErrorCode.Success, Error_IAP, message);

    /// <summary>The code itself is the answer, in all three fields.</summary>
    internal static IAPResult Of(ErrorCode code) => new(code, Error_IAP + (int)code, code.ToString());

    /// <summary>A plain failure whose cause stands in the detail and the message.</summary>
    internal static IAPResult Failure(ErrorCode cause, int module) => new(ErrorCode.Fail, module + (int)cause, cause.ToString());
}
