namespace orvane.Client.WebView;

/// <summary>Leaves the pages to the native plug-in.</summary>
public sealed class AndroidWebView : IWebView, IWebViewPalqo
{
    const string SHOW = "ShowWebView";

    readonly AndroidWebViewCallBack callBacks = new();

    public void ShowWebView(string Url, WebView.WebViewDelegate? CallBack) => Call(SHOW, Url, callBacks.SetCallBack(CallBack));

    public void ShowWebView(WebViewMode Mode, WebViewSettings settings, WebView.WebViewDelegate? CallBack)
    {
        int number = callBacks.SetCallBack(CallBack);
        bool isPromotion = Mode == WebViewMode.Promotion;
        if (isPromotion && WebView.promotionCallBackNum == -1)
            WebView.promotionCallBackNum = number;
        Call(SHOW, (int)Mode, settings.ToJson(), number, isPromotion ? WebView.promotionURLs[0].url ?? "" : "");
    }

    public void ShowWebView(string Url, WebViewSettings Settings, WebView.WebViewDelegate? CallBack) =>
        Call(SHOW, Url, Settings.ToJson(), callBacks.SetCallBack(CallBack));

    public void ShowWebView(string Url, WebViewSettings Settings, WebView.WebViewDelegateWithOptStrings? CallBack) =>
        Call(SHOW, Url, Settings.ToJson(), callBacks.SetCallBackWithOptString(CallBack));

    public void ShowWebView(string Url, WebViewSettings Settings, WebView.WebViewDelegateWithTokens? callBack) =>
        Call(SHOW, Url, Settings.ToJson(), callBacks.SetCallBackWithTokens(callBack));

    public void SetWebViewLanguage(string isoCode) => Call("SetLanguage", isoCode switch
    {
        "jp" => "ja",
        "zh-rcn" or "987cn" => "zh-rCN",
        "zh-rtw" => "zh-rTW",
        _ => isoCode,
    });

    public void ShowWebViewFromHTML(
        string Method, string URL, IReadOnlyDictionary<string, string>? PostData, WebViewSettings settings, WebView.WebViewDelegate? CallBack) =>
        ShowForm(URL, FormPage.Write(Method, URL, PostData), settings, callBacks.SetCallBack(CallBack));

    public void ShowWebViewFromHTML(
        string Method, string URL, IReadOnlyDictionary<string, string>? PostData, WebViewSettings settings, WebView.WebViewDelegateWithOptStrings? CallBack) =>
        ShowForm(URL, FormPage.Write(Method, URL, PostData), settings, callBacks.SetCallBackWithOptString(CallBack));

    static void ShowForm(string url, string page, WebViewSettings settings, int number) => Call("ShowWebViewWithHTML", url, page, settings.ToJson(), number);

    static void Call(string method, params object[] arguments) => NativePlugin.Current.Call(NativePlugin.WebView, method, arguments);
}
