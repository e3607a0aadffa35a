/*
 * Tests the stores that sell through a web page or ask a server for products and open orders. The
 * class is its own web view: a store hands it a callback, which is kept in page and then called to
 * play the part of the web page. Server replies are supplied through Answer as raw text. Results
 * go into Story as a code and an id or count, so a missing or doubled answer shows up in the text
 * compared.
 */
namespace Pelmora.Tests;

using System.Reflection;
using orvane.Client.IAP;
using orvane.Client.Util;
using orvane.Client.WebView;
using ErrorCode = orvane.Client.Result.ErrorCode;

public sealed class WebStoreTests : NetworkTest, IWebView
{
    /// <summary>
    /// Stays null until a store opens a page through one of the two overloads that keep the
    /// callback.
    /// </summary>
    WebView.WebViewDelegateWithOptStrings page = null!;

    public WebStoreTests()
    {
        Util.OrvaneURLS.VardelURL = "https://pay.test";
        Util.OrvaneURLS.OneStoreBPRemainURL = "https://orders.test";
        // The field is private and found by name, so renaming it makes GetField return null and
        // each test here fail in the constructor. It must be set before a store opens its page.
        typeof(WebView).GetField("WebViewInterface", BindingFlags.NonPublic | BindingFlags.Static)!.SetValue(null, this);
    }

    /// <summary>
    /// One state can mean different things: Success completes a OneStore purchase but gives 604007
    /// for Deskora, which waits for WebPurchaseSuccess. Palqo's success has a blank id because none
    /// of the three data fields read below belongs to it.
    /// </summary>
    [Theory]
    [InlineData(StoreOption.OneStore, WebState.Success, "600000 order")]
    [InlineData(StoreOption.OneStore, WebState.Fail, "604008 ")]
    [InlineData(StoreOption.Deskora, WebState.WebPurchaseSuccess, "600000 order")]
    [InlineData(StoreOption.Deskora, WebState.Success, "604007 ")]
    [InlineData(StoreOption.Palqo, WebState.Success, "600000 ")]
    [InlineData(StoreOption.Palqo, WebState.Open, "604007 ")]
    [InlineData(StoreOption.Xsolla, WebState.WebPurchaseSuccess, "600000 order")]
    [InlineData(StoreOption.Xsolla, WebState.WebPurchaseFail, "604013 ")]
    [InlineData(StoreOption.Xsolla, WebState.Fail, "604012 ")]
    public void A_page_that_tells_a_state_and_closes_answers_once(StoreOption store, WebState state, string answer)
    {
        ((IAPWebExtensions)IAP.GetTargetClass(store)!).BuyProductID("coins", 1100, new(), result =>
            Story.Add($"{result.DetailCode} {result.OneStorePurchaseData?.OrderID ?? result.DeskoraPurchaseData?.OrderID ?? result.XsollaPurcahseData?.OrderID}"));
        page(state, "order");
        // Closing follows each state. It must not add a second answer when the state has already
        // given one.
        page(WebState.Close, "");
        Assert.Equal(answer, Story.Take());
    }

    /// <summary>
    /// The words "error" and "products" count only as keys: a product called no-error loads
    /// normally, while "products" as a mere value gives 600003. The server's code 1012 comes out as
    /// 601012.
    /// </summary>
    [Theory]
    [InlineData("""{"products":[{"productId":"no-error","price":1.5}]}""", "600000 no-error")]
    [InlineData("""{"error":{"code":"1012","message":"no products"}}""", "601012 ")]
    [InlineData("""{"news":"products"}""", "600003 ")]
    [InlineData("<html>", "600003 ")]
    public void Xsollas_products_are_read_by_their_keys(string reply, string answer)
    {
        Answer = _ => Json(reply);
        IAP.SetMarketStore(StoreOption.Xsolla);
        // The item list is read inside the callback, so it has to be filled before success is
        // told.
        IAP.InitializePurchase(result => Story.Add($"{result.DetailCode} {IAP.GetStoreItemData()!.FirstOrDefault()?.ItemID}"), null);
        Host.Run(1);
        Assert.Equal(answer, Story.Take());
    }

    /// <summary>
    /// An empty list and a failure are kept apart: for Xsolla an empty payments array is ListEmpty,
    /// but a reply without that key is ListFail. The payment id error-1 still counts as an order.
    /// </summary>
    [Theory]
    [InlineData(StoreOption.OneStore, """{"ResultCode":200,"ResultMsg":[{"orderId":"a","itemCD":"coins","amtPay":"1100"}]}""", ErrorCode.Success, 1)]
    [InlineData(StoreOption.OneStore, """{"ResultCode":201}""", ErrorCode.IAPOneStoreRemainListEmpty, 0)]
    [InlineData(StoreOption.OneStore, """{"ResultCode":500,"ResultMsg":{"retcode":1,"retmsg":"no"}}""", ErrorCode.IAPOneStoreRemainListFail, 0)]
    [InlineData(StoreOption.OneStore, "", ErrorCode.IAPOneStoreRemainListFail, 0)]
    [InlineData(StoreOption.Xsolla, """{"payments":["error-1","b"]}""", ErrorCode.Success, 2)]
    [InlineData(StoreOption.Xsolla, """{"payments":[]}""", ErrorCode.IAPXsollaRemainListEmpty, 0)]
    [InlineData(StoreOption.Xsolla, "{}", ErrorCode.IAPXsollaRemainListFail, 0)]
    public void Orders_that_were_cut_off_are_told_by_their_store(StoreOption store, string reply, ErrorCode code, int orders)
    {
        Answer = _ => Json(reply);
        IAP.SetMarketStore(store);
        // Both stores are asked whichever is set, and a single entry is expected, so the one that
        // is not the market store must stay silent.
        IAP.GetOneStoreRemainTransactions(open => Story.Add($"{open.ErrorCode} {open.remianDataList.Count}"));
        IAP.GetXsollaRemainTransactions(open => Story.Add($"{open.ErrorCode} {open.remianDataList.Count}"));
        Host.Run(1);
        Assert.Equal($"{code} {orders}", Story.Take());
    }

    void IWebView.ShowWebView(string Url, WebViewSettings Settings, WebView.WebViewDelegateWithOptStrings? CallBack) => page = CallBack!;

    void IWebView.ShowWebViewFromHTML(
        string Method, string URL, IReadOnlyDictionary<string, string>? PostData, WebViewSettings settings, WebView.WebViewDelegateWithOptStrings? CallBack) => page = CallBack!;

    /// <summary>
    /// The remaining members throw, so a store that takes another way to open a page fails visibly.
    /// </summary>
    void IWebView.ShowWebView(string Url, WebView.WebViewDelegate? CallBack) => throw new NotSupportedException();

    void IWebView.ShowWebView(WebViewMode Mode, WebViewSettings settings, WebView.WebViewDelegate? CallBack) => throw new NotSupportedException();

    void IWebView.ShowWebView(string Url, WebViewSettings Settings, WebView.WebViewDelegate? CallBack) => throw new NotSupportedException();

    void IWebView.ShowWebViewFromHTML(
        string Method, string URL, IReadOnlyDictionary<string, string>? PostData, WebViewSettings settings, WebView.WebViewDelegate? CallBack) => throw new NotSupportedException();

    void IWebView.SetWebViewLanguage(string isoCode) => throw new NotSupportedException();
}
