namespace orvane.Client.WebView;

/// <summary>How one kind of device shows web pages.</summary>
public interface IWebView
{
    void ShowWebView(string Url, WebView.WebViewDelegate? CallBack);

    void ShowWebView(WebViewMode Mode, WebViewSettings settings, WebView.WebViewDelegate? CallBack);

    void ShowWebView(string Url, WebViewSettings Settings, WebView.WebViewDelegate? CallBack);

    void ShowWebView(string Url, WebViewSettings Settings, WebView.WebViewDelegateWithOptStrings? CallBack);

    void SetWebViewLanguage(string isoCode);

    void ShowWebViewFromHTML(string Method, string URL, IReadOnlyDictionary<string, string>? PostData, WebViewSettings settings, WebView.WebViewDelegate? CallBack);

    void ShowWebViewFromHTML(
        string Method, string URL, IReadOnlyDictionary<string, string>? PostData, WebViewSettings settings, WebView.WebViewDelegateWithOptStrings? CallBack);
}

/// <summary>Shows the PC portal's login, which ends with tokens.</summary>
public interface IWebViewPalqo
{
    void ShowWebView(string Url, WebViewSettings Settings, WebView.WebViewDelegateWithTokens? callBack);
}
