/*
 * Asks the server about the player's account: registration, login, settings, profile and versions.
 * Each method names its request, adds its fields and returns the request at once, while the
 * optional callback receives the reply. Register, Login and Target fill the body by hand and pass
 * it to Send with the default retry; the others leave that to Post. Register and Login also
 * describe the device through SetCommonLog, and Login reports how the player came in through
 * TakeRoute.
 */
namespace Keltro.Net;

using System.Globalization;
using Keltro.Build;
using Keltro.Net.Client;
using Keltro.User;
using orvane.Client.Util;
using Pelmora.Engine;

using Body = Dictionary<string, object>;

partial class HTTPRequester
{
    /// <summary>
    /// Needs no session ticket, unlike Login; the device's UUID is what tells the server who
    /// registers.
    /// </summary>
    public IRequest<RegisterResponse> Register(Action<RegisterResponse>? onComplete = null)
    {
        Body body = GetBody();
        body["req"] = "register";
        body["device_id"] = MyInfo.UUID;
        SetCommonLog(body);
        return Send(body, onComplete, RestClient.DEFAULT_RETRY);
    }

    /// <summary>
    /// Building the body has a side effect: TakeRoute resets the link data, so a login that is
    /// started again doesn't repeat the route of the one before.
    /// </summary>
    public IRequest<LoginResponse> Login(string pfSessionTicket, bool isRevoke, Action<LoginResponse>? onComplete = null)
    {
        Body body = GetBody();
        body["req"] = "login";
        body["device_id"] = MyInfo.UUID;
        body["pf_sess"] = pfSessionTicket;
        // Without a built-in AssetBundleVersion the version goes out as 0, so the field is present
        // in each login.
        body["ab_ver"] = BuiltIn.Load<AssetBundleVersion>(nameof(AssetBundleVersion))?.version ?? 0;
        // The field is left out when nothing is to be revoked, rather than sent as false.
        if (isRevoke)
            body["revoke"] = true;
        (body["route"], body["route_value"]) = TakeRoute();
        SetCommonLog(body);
        return Send(body, onComplete, RestClient.DEFAULT_RETRY);
    }

    public IRequest<ClientResponse> UserSet(string key, string value, Action<ClientResponse>? onComplete = null) =>
        Post("user_set", onComplete, ("key", key), ("value", value));

    /// <summary>
    /// Null is sent as an empty list, and an empty list is how GetAllSettings asks for everything,
    /// so null asks for everything too.
    /// </summary>
    public IRequest<GetSettingResponse> GetSettings(string[]? keys, Action<GetSettingResponse>? onComplete = null) =>
        Post("user_get", onComplete, ("keys", keys ?? []));

    public IRequest<GetSettingResponse> GetAllSettings(Action<GetSettingResponse>? onComplete = null) => GetSettings([], onComplete);

    public IRequest<GetSettingResponse> GetSetting(string key, Action<GetSettingResponse>? onComplete = null) => GetSettings([key], onComplete);

    public IRequest<UserCoreResponse> UserCore(Action<UserCoreResponse>? onComplete = null) => Post("user_core", onComplete);

    /// <summary>
    /// The same request as UserCore with one more field, so both bring the same kind of reply.
    /// </summary>
    public IRequest<UserCoreResponse> UserCoreWithAlarms(Action<UserCoreResponse>? onComplete = null) =>
        Post("user_core", onComplete, ("alarms", new[] { "inbox" }));

    public IRequest<ProfileResponse> Profile(Action<ProfileResponse>? onComplete = null) => Post("profile", onComplete);

    /// <summary>
    /// A picture number of -1 means that none is given: the condition is false for -1 alone, so 0
    /// is still a number to send. Both texts pass through NotEmpty first.
    /// </summary>
    public IRequest<ClientResponse> ProfileSet(string nick, long pic_num, string pic_url, Action<ClientResponse>? onComplete = null) =>
        Post("profile_set", onComplete, ("nick", NotEmpty(nick)), ("pic_num", If(pic_num != -1, pic_num)), ("pic_url", NotEmpty(pic_url)));

    public IRequest<VipResetResponse> VipReset(Action<VipResetResponse>? onComplete = null) => Post("vip_reset", onComplete);

    public IRequest<VipClassListResponse> VipClassList(string type, Action<VipClassListResponse>? onComplete = null) =>
        Post("vip_class_list", onComplete, ("type", type));

    public IRequest<UserDeleteResponse> UserDelete(string appleToken, string appleCode, Action<UserDeleteResponse>? onComplete = null) =>
        Post("user_delete", onComplete, ("token", NotEmpty(appleToken)), ("code", NotEmpty(appleCode)));

    public IRequest<GetAssetFileResponse> GetAssetFile(string platformName, Action<GetAssetFileResponse>? onComplete = null) =>
        Post("get_asset_file", onComplete, ("platform", platformName), ("client_version", AppService.ApplicationVersion));

    public IRequest<VersionResponse> Version(Action<VersionResponse>? onComplete = null) => Post("version", onComplete);

    public IRequest<ServerInfoResponse> ServerInfo(Action<ServerInfoResponse>? onComplete = null) => Post("server_info", onComplete);

    public IRequest<NotiCheckResponse> NotiCheck(Action<NotiCheckResponse>? onComplete = null) =>
        Post("noti_check", onComplete, ("device_id", MyInfo.UUID));

    /// <summary>The first question of all, which knows neither position nor store.</summary>
    public IRequest<TargetResponse> Target(string platform, Action<TargetResponse>? onComplete = null)
    {
        Body body = GetBody();
        // Throws away what GetBody has put in, so that just the three entries below go out. It has
        // to come before them, or they would be lost as well.
        body.Clear();
        body["req"] = "target";
        body["platform"] = platform;
        body["version"] = AppService.ApplicationVersion;
        return Send(body, onComplete, RestClient.DEFAULT_RETRY);
    }

    /// <summary>What kind of device asks.</summary>
    static void SetCommonLog(Body body)
    {
        // Each name read below must be in the description, because looking up a missing one
        // throws; a name with a null value is sent as empty text.
        IReadOnlyDictionary<string, string?> log = new OrvaneHttpRequests().Describe();
        body["device_model"] = log["I_DeviceModel"] ?? "";
        body["country"] = log["I_CountryCD"] ?? "";
        body["ver"] = log["I_GameVersion"] ?? "";
        // Goes out as a number, so the text must be a whole number. Null or other text throws
        // here, before the request is sent.
        body["os"] = int.Parse(log["I_OS"]!, CultureInfo.InvariantCulture);
        body["os_ver"] = log["I_DeviceOSVersion"] ?? "";
        body["tz"] = AppService.GetLocalTimeZone();
        body["sdk_ver"] = log["I_SDKVersion"] ?? "";
        body["channel"] = log["I_ChannelType"] ?? "";
        body["adid"] = log["I_PlatformADID"] ?? "";
    }

    /// <summary>How the player came into the game: by himself, through the fan page or through a notification. Told once.</summary>
    static (int Route, int Value) TakeRoute()
    {
        DeepLinkSystem links = DeepLinkSystem.Instance;
        // Logging and reading both come before the reset below, which clears what they look at.
        links.LogActivatingStatus();
        (int, int) route = links.IsActivateByFacebook ? (2, links.FacebokID)
            : links.IsActivateByNotification ? (3, links.NotificationID)
            : (1, 0);
        // The route is already held as two numbers, so the reset can't change it. The fan page
        // wins if both flags are set; a notification with ID 57 gives (3, 57), and no link gives
        // (1, 0).
        links.ResetActivateData();
        return route;
    }
}
