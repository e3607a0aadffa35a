namespace orvane.Client.WebView;

/// <summary>Shows web pages inside the game.</summary>
public static class WebView
{
    public delegate void WebViewDelegate(WebState state);

    public static void ShowWebView(string Url, WebViewSettings Settings, WebViewDelegate? callBack) =>
        callBack?.Invoke(WebState.Close);
}
