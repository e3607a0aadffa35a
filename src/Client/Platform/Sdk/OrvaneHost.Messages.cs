namespace orvane.Client;

using orvane.Client.Push;
using orvane.Client.WebView;
using Pelmora.Engine;

using Pages = orvane.Client.WebView.WebView;
using Sdk = orvane.Client.Util.Util;

partial class OrvaneHost
{
    const string TERMS_KEY = "GetTermsInfo";
    const string LAST_PLAYER_KEY = "LPID";
    const string PUSH_CHOICE_KEY = "PushTemp";

    /// <summary>Whether the player who is logged in has, on this device.</summary>
    public static bool HasAcceptedTerms => Preferences.Get($"{TERMS_KEY}+{Sdk.BackendPlayerID}") == "1";

    /// <summary>Whether the player who last accepted them is still among those who have.</summary>
    public static bool HasLastPlayerAcceptedTerms =>
        Preferences.Get(LAST_PLAYER_KEY) is { Length: > 0 } last && Preferences.Get(TERMS_KEY).Contains(last, StringComparison.Ordinal);

    /// <summary>The player who is logged in will be shown the terms again.</summary>
    public static void ForgetTerms(bool ofLastPlayerToo = false)
    {
        Preferences.Delete($"{TERMS_KEY}+{Sdk.BackendPlayerID}");
        if (ofLastPlayerToo && Preferences.Get(LAST_PLAYER_KEY) is { Length: > 0 } last)
            Preferences.Set(TERMS_KEY, Preferences.Get(TERMS_KEY).Replace(last, ""));
        Preferences.Save();
    }

    /// <summary>An answer of the native side, which carries the number of the question.</summary>
    public void Callback(string message)
    {
        OrvaneNativeCallBack answer = new(message);
        WebState state = (WebState)answer.GetInt("WebViewState");
        string location = answer.GetString("WebLocation") ?? "";
        if (state == WebState.Close && location is "Promotion" or "PCWeb_Promotion")
            GoOnWithPromotions(answer);
        else if (state == WebState.Success && location.Contains("TermsInfo", StringComparison.Ordinal))
            TakeTerms(answer);
        else
            Deliver(answer);
    }

    /// <summary>Remembers that this player has accepted the terms.</summary>
    public static void SaveTermsInfo(string player)
    {
        Preferences.Set($"{TERMS_KEY}+{player}", "1");
        string players = Preferences.Get(TERMS_KEY);
        if (!players.Split(", ").Contains(player))
            Preferences.Set(TERMS_KEY, $"{players}, {player}");
        Preferences.Set(LAST_PLAYER_KEY, player);
        Preferences.Save();
    }

    /// <summary>Keeps what was chosen about notifications before there was a player to write it for.</summary>
    public static void SaveTempNotificationInfo(string mode)
    {
        Preferences.Set(PUSH_CHOICE_KEY, mode);
        Preferences.Save();
    }

    public static string GetTempNotificationInfo() => Preferences.Get(PUSH_CHOICE_KEY);

    public static void RemoveTempNotificationInfo()
    {
        Preferences.Delete(PUSH_CHOICE_KEY);
        Preferences.Save();
    }

    static void Deliver(OrvaneNativeCallBack answer) => OrvaneNativeCallBackManager.GetReturnMessage(answer.GetCallBackNum())?.Invoke(answer);

    /// <summary>A promotion was closed: the next one follows, and whoever asked for them hears of the last.</summary>
    static void GoOnWithPromotions(OrvaneNativeCallBack answer)
    {
        if (Pages.promotionURLs.Count > 1)
        {
            Pages.promotionURLs.RemoveAt(0);
            Pages.ShowWebView(WebViewMode.Promotion, Pages.promotionSettings, _ => { }, "");
            return;
        }
        Pages.promotionURLs.Clear();
        OrvaneNativeCallBackManager.GetReturnMessage(Pages.promotionCallBackNum)?.Invoke(answer);
        Pages.promotionCallBackNum = -1;
    }

    /// <summary>The page of the terms also asks which notifications the player wants.</summary>
    static void TakeTerms(OrvaneNativeCallBack answer)
    {
        string choice = IsAgreed(answer, "NightPushAgreement") ? "NightOnly"
            : IsAgreed(answer, "DayPushAgreement") ? "DayOnly"
            : IsAgreed(answer, "AllPushAgreement") ? "AllOn"
            : "AllOff";
        if (string.IsNullOrEmpty(Sdk.BackendPlayerID))
        {
            SaveTempNotificationInfo(choice);
            Deliver(answer);
            return;
        }
        SaveTermsInfo(Sdk.BackendPlayerID);
        (Action<PushOption, Action> Set, PushOption Option)[] steps = choice switch
        {
            "NightOnly" => [(SetPush, PushOption.Off), (SetNightPush, PushOption.On)],
            "DayOnly" => [(SetPush, PushOption.On), (SetNightPush, PushOption.Off)],
            "AllOn" => [(SetNightPush, PushOption.On), (SetPush, PushOption.On)],
            _ => [],
        };
        Take([(SetPush, PushOption.Off), (SetNightPush, PushOption.Off), .. steps], 0, () => Deliver(answer));
    }

    static bool IsAgreed(OrvaneNativeCallBack answer, string key) => string.Equals(answer.GetString(key), "true", StringComparison.OrdinalIgnoreCase);

    /// <summary>Each step begins when the one before is answered.</summary>
    static void Take((Action<PushOption, Action> Set, PushOption Option)[] steps, int index, Action done)
    {
        if (index == steps.Length)
            done();
        else
            steps[index].Set(steps[index].Option, () => Take(steps, index + 1, done));
    }

    static void SetPush(PushOption option, Action done) => Push.Push.SetPushNotification(option, _ => done());

    static void SetNightPush(PushOption option, Action done) => Push.Push.SetNightPushAgreement(option, _ => done());
}
