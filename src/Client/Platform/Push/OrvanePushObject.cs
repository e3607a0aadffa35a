namespace orvane.Client;

using orvane.Client.Push;
using Pelmora.Engine;

/// <summary>Takes what the native side says about notifications. A second one ends itself.</summary>
public sealed class OrvanePushObject : Component
{
    public void OnGetFCMToken(string token) => Push.Push.GetPushTokenCallBackResult()?.Invoke(string.IsNullOrEmpty(token)
        ? new PushResult(Result.ErrorCode.Fail, Result.Error_Orvane + (int)Result.ErrorCode.RegistPushFirst, "Regist Push First")
        : new PushResult(Result.ErrorCode.Success, Result.Error_Orvane, "Get Push Token Success", token));

    /// <summary>The native side calls it for every notification; the game makes nothing of it.</summary>
    public void OnReceivePushForLog(string message)
    {
    }

    protected override void Awake()
    {
        if (Push.Push.OrvaneInternalPushObject.Exists())
        {
            SceneObject.Destroy();
            return;
        }
        Push.Push.OrvaneInternalPushObject = this;
        SceneObject.KeepAcrossScenes();
    }

    protected override void OnDestroy()
    {
        if (Push.Push.OrvaneInternalPushObject == this)
            Push.Push.OrvaneInternalPushObject = null;
    }
}
