/*
 * Keeps the one push service in use and forwards token and sending calls to it. Initialize with a
 * platform must come first: without a service those calls do nothing, and their callbacks are not
 * answered. The player's three choices need no service, as Write and Read go straight to the
 * backend, where each choice is a statistic of 1 or 0.
 */
namespace orvane.Client.Push;

using orvane.Client.Util;
using Pelmora.Contract;
using Pelmora.Engine;

using EventLog = orvane.Client.Log.Log;

/// <summary>Notifications that the maker sends to the device. What the player allows is kept by the backend.</summary>
public static class Push
{
    const string ALLOWED = "AllowedPush", ALLOWED_AT_NIGHT = "AllowedNightPush", ALLOWED_FROM_GAME = "AllowedGamePush";

    static IPush? PushInterface;

    /// <summary>
    /// Forgets the service when World.Beginning is raised, so Initialize with a platform has to run
    /// again after it.
    /// </summary>
    static Push() => World.Beginning += () => PushInterface = null;

    public delegate void SetPushOptionCallBack(PushResult result);

    public delegate void GetPushOptionCallBack(PushResult result);

    public delegate void GetPushTokenCallBack(PushResult result);

    /// <summary>What the native side sends the token to. It is made when there is none.</summary>
    public static OrvanePushObject OrvanePushObject =>
        OrvaneInternalPushObject.OrNull() ?? SceneObject.FindFirst<OrvanePushObject>() ?? new SceneObject(nameof(OrvanePushObject)).AddComponent<OrvanePushObject>();

    /// <summary>
    /// Set by the object itself in Awake and emptied in its OnDestroy, so it names the one that is
    /// alive.
    /// </summary>
    internal static OrvanePushObject? OrvaneInternalPushObject { get; set; }

    public static void Initialize(PushPlatform _Platform)
    {
        // Reading OrvanePushObject makes the scene object if there is none, so the native side
        // knows its name before a token is asked for. This happens for platforms without a service
        // too.
        NativePlugin.Current.Call(NativePlugin.CorePlayer, "SetPushObject", OrvanePushObject.SceneObject.Name);
        // A new service replaces the old one even for the same platform, so its count of empty
        // tokens starts at zero and a callback waiting in the old one is dropped.
        PushInterface = _Platform == PushPlatform.Google ? new GooglePush() : null;
        if (PushInterface is null)
            return;
        EventLog.SendOrvaneLog("orvane_util", "getkit", Util.KitLog("Core_PushKit"));
        PushInterface.Initialize();
    }

    /// <summary>Asks for the token again.</summary>
    public static void Initialize() => PushInterface?.Initialize();

    /// <summary>
    /// Tells whether there is a service, and does not hand it out.
    /// </summary>
    public static bool GetPushInterface() => PushInterface is not null;

    public static void GetPushToken(GetPushTokenCallBack? _TokenResult) => PushInterface?.GetPushToken(_TokenResult);

    public static void SendPushNotification(string receiver, string title, string message) => PushInterface?.SendPushNotification(receiver, title, message);

    public static SetPushOptionCallBack? GetRegistCallBackResult() => PushInterface?.GetRegistCallBackResult();

    public static GetPushTokenCallBack? GetPushTokenCallBackResult() => PushInterface?.GetPushTokenCallBackResult();

    public static void SetPushNotification(PushOption _Option, SetPushOptionCallBack? _Result) =>
        Write(ALLOWED, _Option, _Result, "Set Push Option", "Set Push Option Off");

    public static void SetNightPushAgreement(PushOption _Option, SetPushOptionCallBack? _Result) =>
        Write(ALLOWED_AT_NIGHT, _Option, _Result, "Set Night Push Option", "Set Night Option Off");

    public static void SetGamePushNotification(PushOption _Option, SetPushOptionCallBack? _Result) =>
        Write(ALLOWED_FROM_GAME, _Option, _Result, "Set Game Push Option", "Set Push Option Off");

    public static void GetPushNotification(GetPushOptionCallBack? _Result) => Read(ALLOWED, _Result);

    public static void GetNightPushAgreement(GetPushOptionCallBack? _Result) => Read(ALLOWED_AT_NIGHT, _Result);

    public static void GetGamePushNotification(GetPushOptionCallBack? _Result) => Read(ALLOWED_FROM_GAME, _Result);

    /// <summary>
    /// The result tells the outcome by code and message only: SetPushOption stays Error even after
    /// a successful write.
    /// </summary>
    static void Write(string name, PushOption option, SetPushOptionCallBack? done, string whenOn, string whenOff)
    {
        // Anything but On is written as 0, Error included.
        bool isOn = option == PushOption.On;
        BackendService.Call<BackendReply>(BackendRoutes.WriteStatistics, new StatisticsCall { keys = [name], values = [isOn ? 1 : 0] }, reply => done?.Invoke(
            reply.code == BackendCodes.Success
                ? new PushResult(Result.ErrorCode.Success, Result.Error_Orvane, isOn ? whenOn : whenOff)
                : new PushResult(Result.ErrorCode.Fail, Result.Error_Backend + reply.code, BackendService.Describe(reply))));
    }

    /// <summary>
    /// Fetches the statistics without naming one, then picks the value at the place where the name
    /// stands in keys. With keys AllowedPush, AllowedNightPush and values 1, 0, the night choice is
    /// at place 1 and reads Off. A name that isn't there gives place -1, for which
    /// ElementAtOrDefault returns 0, so a choice never made also reads Off.
    /// </summary>
    static void Read(string name, GetPushOptionCallBack? done) =>
        BackendService.Call<StatisticsReply>(BackendRoutes.ReadStatistics, new BackendCall(), reply => done?.Invoke(
            reply.code == BackendCodes.Success
                ? new PushResult(Result.ErrorCode.Success, Result.Error_Orvane, "Push Setting Done", (PushOption)reply.values.ElementAtOrDefault(Array.IndexOf(reply.keys, name)))
                : new PushResult(Result.ErrorCode.Fail, Result.Error_Backend + reply.code, reply.message)));
}
