/*
 * Gets the device token in a round trip through the native side, which answers by calling a method
 * on a named scene object. That object looks up the waiting callback through
 * GetPushTokenCallBackResult. Initialize waits with GetPushTokenResult, which registers the token
 * with the backend, or asks again after a growing pause when the token is empty.
 */
namespace orvane.Client.Push;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;

using EventLog = orvane.Client.Log.Log;

/// <summary>Gets the device's token from the native side, and tells the backend.</summary>
public sealed class GooglePush : IPush
{
    /// <summary>
    /// Counts empty answers, the first included: pauses of 2, 4, 6 and 8 seconds follow the first
    /// four, and the fifth ends the asking.
    /// </summary>
    const int MOST_TRIES = 5;
    const float PAUSE_SECONDS = 2;

    Push.GetPushTokenCallBack? PushTokenCallBackResult;
    int emptyTokens;

    public string? DeviceToken { get; private set; }

    public Push.SetPushOptionCallBack? GetRegistCallBackResult() => null;

    public Push.GetPushTokenCallBack? GetPushTokenCallBackResult() => PushTokenCallBackResult;

    public void Initialize() => GetPushToken(GetPushTokenResult);

    /// <summary>Only who asked last is answered.</summary>
    public void GetPushToken(Push.GetPushTokenCallBack? _Result)
    {
        // Set before the native call, so that an answer finds it. A caller's callback takes the
        // place of GetPushTokenResult, and a token that comes to it is neither kept in DeviceToken
        // nor registered.
        PushTokenCallBackResult = _Result;
        NativePlugin.Current.Call(NativePlugin.Notifications, "GetFCMToken", Push.OrvanePushObject.SceneObject.Name, nameof(OrvanePushObject.OnGetFCMToken));
    }

    public void SendPushNotification(string receiver, string title, string message) =>
        BackendService.RunScript("TargetSendPush", new() { ["targetID"] = receiver, ["title"] = title, ["message"] = message },
            reply => Note(reply, "send_localpush", new() { ["gamecode"] = BackendService.TitleId, ["receiver_id"] = receiver }));

    void GetPushTokenResult(PushResult result)
    {
        // A failed result carries no token, so this also wipes an earlier one.
        DeviceToken = result.PushToken;
        if (!string.IsNullOrEmpty(DeviceToken))
            BackendService.Call<BackendReply>(BackendRoutes.RegisterPush, new PushTokenCall { token = DeviceToken },
                reply => Note(reply, "register_push", new() { ["platform"] = "google_FCM", ["gamecode"] = BackendService.TitleId }));
        else if (++emptyTokens < MOST_TRIES)
            Push.OrvanePushObject.StartRoutine(AskLater());
    }

    IEnumerator AskLater()
    {
        yield return Wait.RealSeconds(PAUSE_SECONDS * emptyTokens);
        Initialize();
    }

    static void Note(BackendReply reply, string what, Dictionary<string, object> map)
    {
        if (reply.code == BackendCodes.Success)
            EventLog.SendOrvaneLog("orvane_push", what, map);
    }
}
