/*
 * Builds the addresses of the help centre, the support form, the fan page and the store, and opens
 * them. The help pages go straight to OpenWebView, while the support form, the fan page and the
 * store go through OpenUrl, which checks the address and then picks the web view or the system.
 * The addresses are read from ServerSettings.Current at each use, so new settings count from the
 * next call on.
 */
namespace Keltro;

using System.Globalization;
using Keltro.Net;
using Keltro.User;
using orvane.Client.WebView;
using Pelmora.Engine;

partial class AppService
{
    public const string URLENCODE_SPACE = "%20";

    const string FACEBOOK_PACKAGE = "com.facebook.katana";
    const string FACEBOOK_PAGE_FORMAT = "fb://page/{0}";
    const string STORE_FORMAT = "market://details?id={0}";
    /// <summary>
    /// {0} is the form's address and {1} the player's ID, escaped beforehand so that a character
    /// such as &amp; can't begin another parameter.
    /// </summary>
    const string SUPPORT_FORMAT = "{0}?pid={1}";

    /// <summary>The name under which stores know the game.</summary>
    const string APPLICATION_ID = "com.pelmora.casino";

    /// <summary>
    /// Made by the first OpenWebView and shared by all later ones; Forget drops it when a world
    /// begins.
    /// </summary>
    static WebViewSettings? webViewSettings;

    public static string FB_FANPAGE_ID => ServerSettings.Current.FanPageId;

    /// <summary>
    /// The paths below begin with a slash, so one at the end of this setting would be doubled.
    /// </summary>
    public static string URL_BASE => ServerSettings.Current.HelpCentre;

    public static string URL_TERMS_OF_SERVICE => URL_BASE + "/hc/en-us/articles/Terms-of-Service";

    public static string URL_FAQ => URL_BASE + "/hc/en-us/categories/FAQ";

    public static string URL_PRIVACY_POLICY => URL_BASE + "/hc/en-us/articles/Privacy-Policy";

    public static string URL_EPICCHEST_TABLE => URL_BASE + "/hc/en-us/articles/Epic-Chest-Probability";

    public static string URL_GDPR => URL_BASE + "/hc/en-us/articles/GDPR";

    static string URL_SUPPORT => URL_BASE + "/hc/en-us/requests/new";

    /// <summary>Shows a page inside the game.</summary>
    public static void OpenWebView(string url)
    {
        webViewSettings ??= new WebViewSettings { ShowFullScreen = true, ShowNotToday = false, ShowTitleBar = false };
        WebView.ShowWebView(url, webViewSettings, _ => { });
    }

    public static void OpenTermsOfService() => OpenWebView(URL_TERMS_OF_SERVICE);

    public static void OpenFAQ() => OpenWebView(URL_FAQ);

    public static void OpenPrivacyPolicy() => OpenWebView(URL_PRIVACY_POLICY);

    public static void OpenGDPR() => OpenWebView(URL_GDPR);

    public static void OpenEpicChestProbabilityTable() => OpenWebView(URL_EPICCHEST_TABLE);

    /// <summary>Opens the support's form for this player, who writes the message there.</summary>
    public static void SendEmailToSupport(string message) => OpenUrl(Format(SUPPORT_FORMAT, URL_SUPPORT, Uri.EscapeDataString(MyInfo.ID)));

    public static void GoToFanpage()
    {
        // CheckPackageExists answers false for every name, so the page from the settings is the
        // one that opens.
        if (CheckPackageExists(FACEBOOK_PACKAGE))
            OpenUrl(Format(FACEBOOK_PAGE_FORMAT, FB_FANPAGE_ID));
        else
            OpenUrl(ServerSettings.Current.FanPage);
    }

    /// <summary>Whether a phone's app is installed. Desktops have none.</summary>
    public static bool CheckPackageExists(string package) => false;

    public static void OpenStore() => OpenUrl(ServerSettings.Current.StorePage is { Length: > 0 } page ? page : Format(STORE_FORMAT, APPLICATION_ID));

    /// <summary>Leaves it to the system to open the address, unless the game's own server has the page. One that could start something else than a page is refused.</summary>
    public static void OpenUrl(string url)
    {
        // A setting left empty ends here without a warning.
        if (string.IsNullOrEmpty(url))
            return;
        // The order matters: only an absolute https address, or http on this machine, gets past
        // this test to the web view or the system. GetLeftPart then gives scheme, host and any
        // unusual port without a slash at the end, so GameServer has to be written in just that
        // form to match. Without a current world the last test yields null, which counts as not
        // opened.
        if (!Uri.TryCreate(url, UriKind.Absolute, out Uri? address) || !Address.IsSafe(address))
            Log.Warning("An address that leads to no safe page is not opened");
        else if (address.GetLeftPart(UriPartial.Authority) == ServerSettings.Current.GameServer)
            OpenWebView(url);
        else if (World.Current?.Services.OpenPage(address) != true)
            Log.Info($"There is nothing to open {address.GetLeftPart(UriPartial.Authority)} with");
    }

    /// <summary>
    /// The invariant culture keeps the device's language out of the addresses.
    /// </summary>
    static string Format(string format, params ReadOnlySpan<object?> values) => string.Format(CultureInfo.InvariantCulture, format, values);
}
