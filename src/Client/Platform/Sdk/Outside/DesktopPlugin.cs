namespace orvane.Client;

using System.Globalization;
using orvane.Client.WebView;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.StandIns;

/// <summary>Stands for the plug-in where there is none: takes every setting, shows pages in a panel, and answers in a later frame.</summary>
public sealed class DesktopPlugin : INativePlugin
{
    /// <summary>The calls that tell where the platform's own pages are.</summary>
    static readonly Dictionary<string, WebViewMode> pageSetters = new()
    {
        ["SetNoticeURL"] = WebViewMode.Notice,
        ["SetCouponURL"] = WebViewMode.Coupon,
        ["SetSelfAuth"] = WebViewMode.Certification,
        ["SetTermsURL"] = WebViewMode.TermsInfo,
        ["SetSetLimitLose"] = WebViewMode.SetLimitLose,
        ["SetLimitLose"] = WebViewMode.LimitLose,
        ["SetUPPTest"] = WebViewMode.UPPTest,
        ["SetCustomerService"] = WebViewMode.Customerservice,
        ["SetUPPInfo"] = WebViewMode.UPPInfo,
        ["SetCustomerInquiry"] = WebViewMode.CustomerInquiry,
        ["SetGameGuide"] = WebViewMode.GameGuide,
    };

    readonly Dictionary<WebViewMode, string> pages = [];

    public object? Call(string nativeClass, string method, params object[] arguments)
    {
        switch (method, arguments)
        {
            case ("SetCallBackObject", _):
                return true;
            case ("GetAndroidID", _):
                return DeviceFacts.UniqueId;
            case ("GetFCMToken" or "GetTZPlayerID", [string receiver, string member]):
                Answer(receiver, member, DeviceFacts.UniqueId);
                break;
            case ("ShowWebView", [int mode, _, int number, string url]):
                Show(pages.GetValueOrDefault((WebViewMode)mode, url), $"{(WebViewMode)mode}", number);
                break;
            case ("ShowWebView" or "ShowWebViewWithHTML", [string url, .., int number]):
                Show(url, "Page", number);
                break;
            case (_, [string url]) when pageSetters.TryGetValue(method, out WebViewMode page):
                pages[page] = url;
                break;
        }
        return null;
    }

    /// <param name="location">Never the address: it goes into logs, and can hold a ticket.</param>
    static void Show(string url, string location, int callBackNum) => new PageVisit((state, told) =>
    {
        // The queue of promotions only goes on when one is closed.
        bool goesOn = state == WebState.Fail && location == nameof(WebViewMode.Promotion);
        told["callBackNum"] = callBackNum.ToString(CultureInfo.InvariantCulture);
        told["WebViewState"] = (goesOn ? WebState.Close : state).ToString("D");
        told["WebLocation"] = location;
        Answer(OrvaneHost.NAME, nameof(OrvaneHost.Callback), Wire.Write(told));
    }).Begin(url);

    static void Answer(string receiver, string member, string message) => MainThread.Post(() => SceneObject.Find(receiver)?.Send(member, message));
}
