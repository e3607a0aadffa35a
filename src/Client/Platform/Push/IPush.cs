/*
 * Push forwards to one implementation at a time, and OrvanePushObject hands each token to whatever
 * GetPushTokenCallBackResult returns.
 */
namespace orvane.Client.Push;

/// <summary>One service that brings notifications to devices.</summary>
public interface IPush
{
    Push.SetPushOptionCallBack? GetRegistCallBackResult();

    Push.GetPushTokenCallBack? GetPushTokenCallBackResult();

    void Initialize();

    void GetPushToken(Push.GetPushTokenCallBack? _Result);

    void SendPushNotification(string receiver, string title, string message);
}
