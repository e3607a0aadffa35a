/*
 * Opens a payment page for one product, and asks a separate service which orders are still open. A
 * purchase runs through OpenForm, which answers the callback once, when the page reports payment,
 * failure or closing. The question for open orders goes from GetRemainTransactions to ReadOrders,
 * with ReadOr turning an unreadable reply into a failure result.
 */
namespace orvane.Client.IAP;

using System.Globalization;
using orvane.Client.Util;
using orvane.Client.WebView;
using ErrorCode = Result.ErrorCode;

/// <summary>OneStore's payment page, and its service for open orders.</summary>
public sealed class IAPOneStore() : WebStore("OneStore")
{
    const string HasOrders = "200";
    const string HasNone = "201";

    /// <summary>
    /// Null rather than the empty list of the base class, so callers must check before they walk
    /// through it.
    /// </summary>
    public override List<StoreProduct>? GetStoreItemData() => null;

    public override void BuyProductID(string productID, int productPrice, WebViewSettings Settings, IAP.IAPPurchaseCallBack? callback)
    {
        // The same address is both the page posted to and the RedirectURL in the form.
        string url = WithProduct(Util.OrvaneURLS.OneStoreBPURL, productID, productPrice);
        Dictionary<string, string> form = new()
        {
            ["Content-type"] = "application/json",
            ["titleId"] = BackendService.TitleId,
            ["sessionTicket"] = BackendService.Ticket,
            ["RedirectURL"] = url,
        };
        OpenForm(
            url, form, Settings, "oneStore", WebState.Success, (productID, productPrice),
            (result, orderID) => result.OneStorePurchaseData = new() { ProductID = productID, ProductPrice = productPrice, OrderID = orderID },
            callback);
    }

    /// <summary>
    /// With a null callback the request still goes out, but its answer is not even parsed.
    /// </summary>
    public override void GetRemainTransactions(Action<OneStoreRemainData>? _CallBack) => OrvaneHttp.MakeApiCall(
        OrvaneHttp.Mode.Post, Util.OrvaneURLS.OneStoreBPRemainURL, null,
        new Dictionary<string, string> { ["TitleID"] = BackendService.TitleId, ["PID"] = Util.BackendPlayerID ?? "" },
        text => _CallBack?.Invoke(ReadOr(() => ReadOrders(JsonTexts.Parse(text)), Failure)));

    static OneStoreRemainData Failure(string message) => new() { ErrorCode = ErrorCode.IAPOneStoreRemainListFail, ErrorMessage = message };

    static OneStoreRemainData ReadOrders(Dictionary<string, string> answer)
    {
        switch (answer["ResultCode"])
        {
            case HasOrders:
                // The list is built in full here, inside ReadOr, so one order with a bad amount
                // makes the whole answer a failure.
                return new() { ErrorCode = ErrorCode.Success, remianDataList = [.. ReadList<OneStoreRemainID>(answer["ResultMsg"]).Select(OrderOf)] };
            case HasNone:
                return new() { ErrorCode = ErrorCode.IAPOneStoreRemainListEmpty };
            default:
                (string code, string message) = ReadError(answer["ResultMsg"], "retcode", "retmsg");
                return Failure($"{code} : {message}");
        }
    }

    /// <summary>
    /// An amtPay of "1200" becomes 1200. Null is read as empty text, which int.Parse refuses with a
    /// FormatException that ReadOr catches.
    /// </summary>
    static OneStorePurchaseData OrderOf(OneStoreRemainID open) =>
        new() { OrderID = open.orderId, ProductID = open.itemCD, ProductPrice = int.Parse(open.amtPay ?? "", CultureInfo.InvariantCulture) };
}
