namespace orvane.Client.Auth;

using Keltro;
using orvane.Client.Util;
using orvane.Client.WebView;
using Pelmora.Engine;

using URLS = orvane.Client.Util.Util.OrvaneURLS;

/// <summary>The tokens of the PC portal: where they come from, how they are renewed, and where they are kept, which is enciphered.</summary>
static class PortalSession
{
    public enum Renewal
    {
        Done,
        Refused,
        Unreadable,
    }

    public static bool IsStored => StoredToken != "";

    public static string StoredToken => KeltroPrefs.GetLocalValue(OrvaneHost.PORTAL_TOKEN_KEY);

    public static void StoreToken() => KeltroPrefs.SetLocalValue(OrvaneHost.PORTAL_TOKEN_KEY, Util.PalqoToken ?? "");

    public static void StorePlayer(string? player) => KeltroPrefs.SetLocalValue(OrvaneHost.PORTAL_PLAYER_KEY, player ?? "");

    public static void Delete(string key)
    {
        KeltroPrefs.DeleteLocalValue(key);
        Preferences.Save();
    }

    /// <summary>Of two pieces of a kind the later counts.</summary>
    public static (string? Access, string? Id) Split(string loginToken)
    {
        string? access = null, id = null;
        foreach (string piece in loginToken.Split('&'))
            if (piece.Contains("at=", StringComparison.Ordinal))
                access = piece.Replace("at=", "");
            else if (piece.Contains("it=", StringComparison.Ordinal))
                id = piece.Replace("it=", "");
        return (access, id);
    }

    /// <summary>Tells once how the portal's page has ended.</summary>
    public static void ShowLogin(WebView.WebViewDelegateWithTokens done)
    {
        PageEnd end = new();
        WebView.ShowWebView(URLS.PalqoWebLoginURL, WebViewSettings.ForLogin(), (state, id, access) =>
        {
            if (end.IsReachedBy(state))
                done(state, id, access);
        });
    }

    /// <summary>New tokens take the place of those in memory.</summary>
    /// <param name="etc">Tells the server where the question comes from.</param>
    public static void Renew(string? accessToken, string? etc, Action<Renewal> done)
    {
        Dictionary<string, string> body = new()
        {
            ["AccessToken"] = accessToken ?? "",
            ["orvane_PID"] = KeltroPrefs.GetLocalValue(OrvaneHost.PORTAL_PLAYER_KEY),
            ["TitleID"] = BackendService.TitleId,
            ["ClientID"] = URLS.PalqoOpenClientID,
        };
        if (etc is not null)
            body["etc"] = etc;
        OrvaneHttp.MakeApiCall(OrvaneHttp.Mode.Post, URLS.TZTransferURL + "/api/GetRefreshAccessToken/", null, body, text => done(Take(text)));
    }

    static Renewal Take(string text)
    {
        Dictionary<string, string> reply = JsonTexts.TryParse(text, out _) ?? [];
        if (reply.TryGetValue("ResultCode", out string? code) && code != "1")
            return Renewal.Refused;
        if (code is null || !reply.TryGetValue("IDToken", out string? id) || !reply.TryGetValue("AccessToken", out string? access))
            return Renewal.Unreadable;
        Util.PalqoIDToken = id;
        Util.PalqoToken = access;
        return Renewal.Done;
    }
}
