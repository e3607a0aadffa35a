namespace orvane.Client.WebView;

using orvane.Client.Info;
using orvane.Client.Util;
using Pelmora.Contract;

using EventLog = orvane.Client.Log.Log;
using URLS = orvane.Client.Util.Util.OrvaneURLS;

/// <summary>The platform's own pages, some of whose addresses only the backend knows.</summary>
partial class WebView
{
    const string CHINA = "987cn", CHINESE = "zh-rcn";

    /// <summary>Promotions that wait to be shown, the one on screen first.</summary>
    public static readonly List<PromotionInfoData> promotionURLs = [];

    /// <summary>Who waits for the last of them; -1 for nobody.</summary>
    public static int promotionCallBackNum = -1;

    public static WebViewSettings promotionSettings = new();

    static string PromotionScript => isoCode == CHINA ? "GetPromotion987" : "GetPromotionData";

    public static int GetPromotionCallBackNum() => promotionCallBackNum;

    /// <param name="gameName">For the scripts that name the pages about limits and chances.</param>
    public static void ShowWebView(WebViewMode mode, WebViewSettings settings, WebViewDelegate? callBack, string gameName = "")
    {
        IWebView view = View;
        void show() => view.ShowWebView(mode, settings, callBack);
        void ask(string script, Dictionary<string, string> parameters, Func<string?, bool> isMissing, Action<string> keep) =>
            BackendService.RunScript(script, parameters, reply =>
            {
                if (reply.code != BackendCodes.Success)
                {
                    NoteFailure(mode, BackendCodes.NameOf(reply.code));
                    callBack?.Invoke(WebState.Fail);
                }
                else if (isMissing(reply.result))
                    callBack?.Invoke(WebState.Close);
                else
                {
                    keep(reply.result ?? "");
                    Util.SetURL();
                    NoteSuccess(mode, reply.result ?? "");
                    show();
                }
            });

        switch (mode)
        {
            case WebViewMode.TermsInfo when OrvaneHost.HasAcceptedTerms:
                callBack?.Invoke(WebState.Close);
                break;
            case WebViewMode.Promotion:
                promotionSettings = settings;
                FillPromotions(show, callBack);
                break;
            case WebViewMode.SetLimitLose:
                ask("GetLimitLoseLead", new() { ["gameName"] = gameName }, string.IsNullOrEmpty, url => URLS.SetLimitLoseURL = url);
                break;
            case WebViewMode.LimitLose:
                ask("GetLimitLose", new() { ["gameName"] = gameName }, _ => false, url => URLS.LimitLoseURL = url);
                break;
            case WebViewMode.UPPTest:
                ask("GetUPPURL", new() { ["gameName"] = gameName, ["Platform"] = "Mobile" }, url => url is null, url => URLS.UPPTestURL = url);
                break;
            case WebViewMode.Customerservice:
                if (URLS.CustomerServiceURL == "")
                    NoteFailure(mode, "");
                else
                    NoteSuccess(mode, URLS.CustomerServiceURL);
                show();
                break;
            default:
                show();
                break;
        }
    }

    /// <summary>Answers with an empty record when there is no such promotion, or nobody could be asked.</summary>
    public static void GetPromotionURL(string promotionID, GetPromotionURLDelegate? callBack) =>
        BackendService.RunScript(PromotionScript, new() { ["language"] = CHINESE, ["promotionId"] = promotionID }, reply =>
        {
            PromotionInfoData? found = reply.result is "{}" ? null : JsonTexts.TryRead<PromotionInfoData>(reply.result);
            found?.isGetURl = true;
            callBack?.Invoke(found ?? new());
        });

    static void FillPromotions(Action show, WebViewDelegate? callBack)
    {
        if (promotionURLs.Count > 0)
        {
            show();
            return;
        }
        bool isChina = isoCode == CHINA;
        BackendService.RunScript(PromotionScript, new() { ["language"] = isChina ? CHINESE : isoCode }, reply =>
        {
            if (JsonTexts.TryRead<PromotionInfoData[]>(reply.result) is not { Length: > 0 } promotions)
            {
                callBack?.Invoke(reply.code == BackendCodes.Success ? WebState.Close : WebState.Fail);
                return;
            }
            promotionURLs.AddRange(promotions);
            if (!isChina)
                NoteSuccess(WebViewMode.Promotion, string.Join(", ", promotionURLs));
            show();
        });
    }

    static void NoteSuccess(WebViewMode mode, string addresses) =>
        EventLog.SendOrvaneLog("orvane", "_openURLSuccess", new Dictionary<string, object> { ["mode"] = $"{mode}", ["URLList"] = addresses });

    static void NoteFailure(WebViewMode mode, string reason) =>
        EventLog.SendOrvaneLog("orvane", "_openURLFail", new Dictionary<string, object> { ["mode"] = $"{mode}", ["reason"] = reason });
}
