/*
 * Fetches a product list, opens the payment page and asks for open payments, all under one service
 * address for the present title and player. InitializePurchase fills StoreItemData from the reply,
 * so GetStoreItemData has nothing to give before that answer arrives. The two questions go through
 * Ask, which sends the session ticket as a bearer token, while the payment page gets the ticket in
 * its address. Replies are parsed inside ReadOr, so a malformed one reaches the caller as a result
 * and not as an exception.
 */
namespace orvane.Client.IAP;

using orvane.Client.Util;
using orvane.Client.WebView;
using ErrorCode = Result.ErrorCode;

/// <summary>Xsolla, reached through the maker's payment service.</summary>
public sealed class IAPXsolla() : WebStore(Name)
{
    const string Name = "Xsolla";
    /// <summary>
    /// Detail code both for a reply that can't be parsed and for one without products.
    /// </summary>
    const int Unreadable = Result.Error_IAP + 3;

    readonly List<StoreProduct> StoreItemData = [];

    /// <summary>
    /// Put together at each use, so it follows the player who is logged in at that moment.
    /// </summary>
    static string Service => $"{Util.OrvaneURLS.VardelURL}/brisol/{Name}/{BackendService.TitleId}/{Util.BackendPlayerID}";

    static string Region => $"currency={Util.GetTwoLetterCurrencyCode}&locale={Util.GetTwoLetterLanguageCode}_{Util.GetTwoLetterCountryCode}";

    /// <summary>
    /// Hands out the list itself, which the next InitializePurchase empties in place.
    /// </summary>
    public override List<StoreProduct> GetStoreItemData() => StoreItemData;

    public override void InitializePurchase(IAP.IAPInitializeCallBack? callback, string? CatalogName, StoreOption _Store)
    {
        // Cleared before the question goes out, so the list is empty while the answer is pending
        // and stays empty if it is a failure.
        StoreItemData.Clear();
        Ask($"products?&{Region}", text =>
        {
            // Read before the callback is looked at, so the list is filled even when nobody waits
            // for the result.
            IAPResult result = ReadOr(() => ReadProducts(JsonTexts.Parse(text)), reason => NotInitialized(Unreadable, reason));
            callback?.Invoke(result);
        });
    }

    /// <summary>The address holds the session ticket, and must never be logged.</summary>
    public override void BuyProductID(string productID, int productPrice, WebViewSettings Settings, IAP.IAPPurchaseCallBack? callback) => WebView.ShowWebView(
        $"{Service}/purchase?product={Uri.EscapeDataString(productID)}&accessToken={Uri.EscapeDataString(BackendService.Ticket)}&{Region}",
        Settings,
        Once((state, orderID) => state switch
        {
            WebState.Close => IAPResult.Of(ErrorCode.IAPXsollaPurcahseCancle),
            WebState.WebPurchaseFail => IAPResult.Of(ErrorCode.IAPXsollaPurchaseFail),
            WebState.WebPurchaseSuccess => Paid(productPrice, orderID),
            _ => null,
        }, callback));

    public override void GetRemainTransactions(Action<XsollaRemainData>? _CallBack) =>
        Ask("remainTransaction", text => _CallBack?.Invoke(ReadOr(() => ReadPayments(JsonTexts.Parse(text)), Failure)));

    static void Ask(string question, Action<string> onAnswer) => OrvaneHttp.MakeApiCall(
        OrvaneHttp.Mode.Get, $"{Service}/{question}", new Dictionary<string, string> { ["Authorization"] = "Bearer " + BackendService.Ticket }, null, onAnswer);

    /// <summary>
    /// Once asks for no further result after this one, so the revenue is sent a single time for
    /// each page opened.
    /// </summary>
    static IAPResult Paid(int price, string orderID)
    {
        Attribution.Current.SendRevenue(Util.GetTwoLetterCurrencyCode ?? "", price, orderID, Name);
        return new IAPResult(ErrorCode.Success, Result.Error_IAP, nameof(ErrorCode.Success), new XsollaPurcahseData { OrderID = orderID });
    }

    static IAPResult NotInitialized(int detail, string message) => new(ErrorCode.IAPNotInitialized, detail, message);

    static XsollaRemainData Failure(string message) => new() { ErrorCode = ErrorCode.IAPXsollaRemainListFail, ErrorMessage = message };

    static XsollaRemainData ReadPayments(Dictionary<string, string> answer)
    {
        if (answer.TryGetValue("error", out string? error))
        {
            (string code, string message) = ReadError(error, "code", "message");
            return Failure($"{code} : {message}");
        }
        // A reply with neither error nor payments throws KeyNotFoundException here, which ReadOr
        // turns into Failure.
        List<XsollaPurcahseData> open = [.. ReadList<string>(answer["payments"]).Select(id => new XsollaPurcahseData { OrderID = id })];
        // No open payments has a code of its own, so a caller that looks only for Success would
        // take it for a failure.
        return new() { ErrorCode = open.Count == 0 ? ErrorCode.IAPXsollaRemainListEmpty : ErrorCode.Success, remianDataList = open };
    }

    IAPResult ReadProducts(Dictionary<string, string> answer)
    {
        if (answer.TryGetValue("error", out string? error))
        {
            (string code, string message) = ReadError(error, "code", "message");
            // The code may be a name or a number: "7" gives Error_IAP + 7. Text that doesn't
            // parse, or a missing code, adds 0 and leaves plain Error_IAP.
            return NotInitialized(Result.Error_IAP + (Enum.TryParse(code, out ErrorCode known) ? (int)known : 0), message);
        }
        // Only a missing list is a failure. An empty one still counts as initialized.
        if (!answer.TryGetValue("products", out string? products))
            return NotInitialized(Unreadable, "Web server received an invalid response");
        // ReadList parses everything before the first product is added, so unreadable JSON leaves
        // no half-filled list.
        StoreItemData.AddRange(ReadList<XsollaData>(products).Select(product => new StoreProduct
        {
            Store = Name,
            ItemID = product.productId,
            Despcription = product.description,
            PurchasePrice = product.price,
            ImageURL = product.imageUrl,
        }));
        return IAPResult.Done(Initialized);
    }
}
