namespace orvane.Client.IAP;

using System.Text.Json;
using orvane.Client.Util;
using orvane.Client.WebView;
using ErrorCode = Result.ErrorCode;

/// <summary>What the stores with a payment page have in common. The game's servers grant their orders, so there is nothing to consume.</summary>
/// <param name="name">As messages and the attribution service call it.</param>
public abstract class WebStore(string name) : IAPWebExtensions
{
    protected const string Initialized = "IAP Init Success";
    protected const string Won = "KRW";

    static readonly JsonSerializerOptions withFields = new() { IncludeFields = true };

    public bool IsIAPInitialized() => true;

    public virtual void InitializePurchase(IAP.IAPInitializeCallBack? callback, string? CatalogName, StoreOption _Store) => callback?.Invoke(IAPResult.Done(Initialized));

    public virtual List<StoreProduct>? GetStoreItemData() => [];

    public abstract void BuyProductID(string productID, int productPrice, WebViewSettings Settings, IAP.IAPPurchaseCallBack? callback);

    public void GetRemainTransactions(IAP.IAPInitializeCallBack? callback) => callback?.Invoke(IAPResult.Done($"{name} Does Not Have RemainTransaction"));

    public virtual void GetRemainTransactions(Action<OneStoreRemainData>? _CallBack) => _CallBack?.Invoke(new() { ErrorCode = ErrorCode.IAPNotUseRemainList });

    public virtual void GetRemainTransactions(Action<XsollaRemainData>? _CallBack) => _CallBack?.Invoke(new() { ErrorCode = ErrorCode.IAPNotUseRemainList });

    public void ConsumeTestItem(string ItemInstanceID, IAP.IAPConsumeCallBack? callback) => callback?.Invoke(IAPResult.Done($"{name} Does Not Have Consume Item"));

    /// <summary>Hears a page until one of its states ends the purchase. A page that closes after that is no cancellation.</summary>
    /// <param name="resultOf">Null for a state that ends nothing.</param>
    protected static WebView.WebViewDelegateWithOptStrings Once(Func<WebState, string, IAPResult?> resultOf, IAP.IAPPurchaseCallBack? callback)
    {
        bool isOver = false;
        return (state, orderID) =>
        {
            if (isOver || resultOf(state, orderID) is not { } result)
                return;
            isOver = true;
            callback?.Invoke(result);
        };
    }

    /// <summary>Posts a form to a payment page, and logs how that ends.</summary>
    /// <param name="logName">The store's name in the log.</param>
    /// <param name="paid">The state with which this page tells of a payment.</param>
    /// <param name="product">None where the player chooses on the page.</param>
    /// <param name="fill">Puts the order into the result.</param>
    protected void OpenForm(
        string url, Dictionary<string, string> form, WebViewSettings settings, string logName, WebState paid,
        (string ID, int Price)? product, Action<IAPResult, string>? fill, IAP.IAPPurchaseCallBack? callback) =>
        WebView.ShowWebViewFromHTML("Post", url, form, settings, Once((state, orderID) =>
        {
            bool isPaid = state == paid;
            if (!isPaid && state is not (WebState.Close or WebState.Fail))
                return null;
            string ending = isPaid ? "success" : state == WebState.Close ? "cancle" : "fail";
            Log.Log.SendOrvaneLog("orvane", $"buy_purchase_{logName}_{ending}", LogOf(product, isPaid ? orderID : null));
            if (!isPaid)
                return IAPResult.Of(state == WebState.Close ? ErrorCode.IAPPalqoPurcahseCancle : ErrorCode.IAPPalqoPurchaseFail);
            if (product is { Price: var price })
                Attribution.Current.SendRevenue(Won, price, orderID, name);
            IAPResult result = IAPResult.Of(ErrorCode.Success);
            fill?.Invoke(result, orderID);
            return result;
        }, callback));

    /// <summary>For the portal's coin payment, which goes on to another page.</summary>
    protected static Dictionary<string, string> PortalForm(string redirect) => new()
    {
        ["Content-type"] = "application/x-www-form-urlencoded",
        ["AccessToken"] = Util.PalqoToken ?? "",
        ["Game"] = Keltro.Net.ServerSettings.Current.PortalGameCode,
        ["RedirectURL"] = redirect,
    };

    protected static string WithProduct(string address, string productID, int price) =>
        FormattableString.Invariant($"{address}{Uri.EscapeDataString(productID)}&amtpay={price}");

    /// <summary>The code and message of an error that comes as a JSON object.</summary>
    protected static (string Code, string Message) ReadError(string json, string codeKey, string messageKey)
    {
        Dictionary<string, string> error = JsonTexts.Parse(json);
        return (error.GetValueOrDefault(codeKey, ""), error.GetValueOrDefault(messageKey, ""));
    }

    /// <summary>An answer that can't be read is a failure like any other.</summary>
    protected static T ReadOr<T>(Func<T> read, Func<string, T> fail)
    {
        try
        {
            return read();
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException or FormatException or OverflowException or InvalidOperationException)
        {
            return fail(e.Message);
        }
    }

    protected static T[] ReadList<T>(string json) => JsonSerializer.Deserialize<T[]>(json, withFields)?.Where(item => item is not null).ToArray() ?? [];

    static Dictionary<string, object> LogOf((string ID, int Price)? product, string? orderID)
    {
        if (product is not var (id, price))
            return [];
        Dictionary<string, object> map = new() { ["pid"] = Util.BackendPlayerID ?? "", ["productid"] = id, ["productprice"] = price };
        if (orderID is not null)
            map["orderID"] = orderID;
        map["gamecode"] = Util.OrvaneURLS.ProjectName;
        return map;
    }
}
