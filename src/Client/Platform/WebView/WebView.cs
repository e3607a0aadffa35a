namespace orvane.Client.WebView;

using orvane.Client.Info;

/// <summary>Shows web pages inside the game.</summary>
public static class WebView
{
    /// <summary>Promotions that wait to be shown, the one on screen first.</summary>
    public static readonly List<PromotionInfoData> promotionURLs = [];

    /// <summary>Who waits for the last of them; -1 for nobody.</summary>
    public static int promotionCallBackNum = -1;

    public static WebViewSettings promotionSettings = new();

    static WebView() => Pelmora.Engine.World.Beginning += Forget;

    public delegate void WebViewDelegate(WebState state);

    public static void ShowWebView(WebViewMode mode, WebViewSettings settings, WebViewDelegate? callBack, string gameName) =>
        callBack?.Invoke(WebState.Close);

    public static void ShowWebView(string Url, WebViewSettings Settings, WebViewDelegate? callBack) =>
        callBack?.Invoke(WebState.Close);

    static void Forget()
    {
        promotionURLs.Clear();
        promotionCallBackNum = -1;
        promotionSettings = new();
    }
}
