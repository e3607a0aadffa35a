namespace orvane.Client.WebView;

using orvane.Client.Info;
using orvane.Client.Util;

using EventLog = orvane.Client.Log.Log;

/// <summary>Shows web pages inside the game. A caller hears of every state of its page.</summary>
public static partial class WebView
{
    const string FIRST_LANGUAGE = "en";

    static IWebView? WebViewInterface;
    static IWebViewPalqo? WebViewPalqoInterface;
    static string isoCode = FIRST_LANGUAGE;

    static WebView() => Pelmora.Engine.World.Beginning += Forget;

    public delegate void WebViewDelegate(WebState state);

    public delegate void WebViewDelegateWithOptStrings(WebState state, string OptString);

    public delegate void WebViewDelegateWithTokens(WebState state, string idToken, string accessToken);

    public delegate void GetPromotionURLDelegate(PromotionInfoData promotion);

    static IWebView View => WebViewInterface ??= Create();

    public static void ShowWebView(string url, WebViewDelegate? callBack) => View.ShowWebView(url, callBack);

    public static void ShowWebView(string Url, WebViewSettings Settings, WebViewDelegate? callBack) => View.ShowWebView(Url, Settings, callBack);

    public static void ShowWebView(string Url, WebViewSettings Settings, WebViewDelegateWithOptStrings? callBack) => View.ShowWebView(Url, Settings, callBack);

    public static void ShowWebView(string Url, WebViewSettings Settings, WebViewDelegateWithTokens? callBack) =>
        (WebViewPalqoInterface ??= Create()).ShowWebView(Url, Settings, callBack);

    /// <summary>Opens a page that sends a form to the address.</summary>
    public static void ShowWebViewFromHTML(
        string Method, string URL, IReadOnlyDictionary<string, string>? PostData, WebViewSettings settings, WebViewDelegate? CallBack) =>
        View.ShowWebViewFromHTML(Method, URL, PostData, settings, CallBack);

    /// <inheritdoc cref="ShowWebViewFromHTML(string, string, IReadOnlyDictionary{string, string}, WebViewSettings, WebViewDelegate)"/>
    public static void ShowWebViewFromHTML(
        string Method, string URL, IReadOnlyDictionary<string, string>? PostData, WebViewSettings settings, WebViewDelegateWithOptStrings? CallBack) =>
        View.ShowWebViewFromHTML(Method, URL, PostData, settings, CallBack);

    public static void SetWebViewLanguage(string isoCodeL) => View.SetWebViewLanguage(isoCode = isoCodeL.ToLowerInvariant());

    /// <summary>A page that is shown stays.</summary>
    public static void DestroyWebView() => _ = View;

    static AndroidWebView Create()
    {
        EventLog.SendOrvaneLog("orvane_util", "getkit", Util.KitLog("WebViewKit"));
        return new AndroidWebView();
    }

    static void Forget()
    {
        WebViewInterface = null;
        WebViewPalqoInterface = null;
        isoCode = FIRST_LANGUAGE;
        promotionURLs.Clear();
        promotionCallBackNum = -1;
        promotionSettings = new();
    }
}
