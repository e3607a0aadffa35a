namespace orvane.Client.WebView;

using EventLog = orvane.Client.Log.Log;

/// <summary>Registers who waits for a page, and gives the number by which the native side answers; 0 when nobody waits.</summary>
/// <param name="hasCapitals">Whether the keys in the logs of plain states begin with capitals.</param>
public abstract class WebViewCallBack(bool hasCapitals)
{
    static readonly string[] logIds = ["open", "close", "fail", "success", "webpurchase_success", "webpurchase_fail"];

    public int SetCallBack(WebView.WebViewDelegate? callBack) => Register(callBack, (state, answer) =>
    {
        if (logIds.ElementAtOrDefault((int)state) is { } id)
        {
            bool capitals = hasCapitals && state <= WebState.Success;
            EventLog.SendOrvaneLog("orvane_webview", id, new Dictionary<string, object>
            {
                [capitals ? "GameCode" : "gamecode"] = BackendService.TitleId,
                [capitals ? "Location" : "location"] = answer.GetString("WebLocation") ?? "",
            });
        }
        callBack!(state);
    });

    public int SetCallBackWithOptString(WebView.WebViewDelegateWithOptStrings? callBack) =>
        Register(callBack, (state, answer) => callBack!(state, answer.GetString("OptString") ?? ""));

    public int SetCallBackWithTokens(WebView.WebViewDelegateWithTokens? callBack) => Register(callBack, (state, answer) =>
    {
        string token(string key) => state == WebState.PalqoLogin ? answer.GetString(key) ?? "" : "";
        callBack!(state, token("IDToken"), token("AccessToken"));
    });

    static int Register(Delegate? callBack, Action<WebState, OrvaneNativeCallBack> handle) =>
        callBack is null ? 0 : OrvaneNativeCallBackManager.AddReturnMessage(answer => handle((WebState)answer.GetInt("WebViewState"), answer));
}

public sealed class AndroidWebViewCallBack() : WebViewCallBack(hasCapitals: true);

public sealed class IOSWebViewCallBack() : WebViewCallBack(hasCapitals: true);

public sealed class PCWebViewCallBack() : WebViewCallBack(hasCapitals: false);
