namespace orvane.Client;

using System.Collections;
using Keltro;
using orvane.Client.Auth;
using Pelmora.Engine;

using EventLog = orvane.Client.Log.Log;
using Sdk = orvane.Client.Util.Util;

/// <summary>Takes the messages of the native side, which knows the object and its members by name.</summary>
public sealed partial class OrvaneHost : Component
{
    public const string NAME = "OrvaneGameObject";

    /// <summary>Where the PC portal's access token and player id are kept.</summary>
    public const string PORTAL_TOKEN_KEY = "OrvanePalqoTok", PORTAL_PLAYER_KEY = "OrvanePalqoPID";

    const string IOS_PUSH_TOKEN_KEY = "IosPushToken";
    const float REFRESH_SECONDS = 1800;

    Routine? refresh;

    static bool HasPortalLogin => KeltroPrefs.GetLocalValue(PORTAL_TOKEN_KEY) != "" && KeltroPrefs.GetLocalValue(PORTAL_PLAYER_KEY) != "";

    /// <summary>The device id by which the former publisher knows the player.</summary>
    public void TZPlayerIDCallBack(string id)
    {
        (Sdk.TZPlayerInfo ??= new()).TZDeviceID = id;
        TZService.OrvaneTZService.GetTZDeviceIDCallBack? waiting = TZService.OrvaneTZService.GetTZDeviceCallBackResult();
        TZService.OrvaneTZService.SetTZDeviceCallBackResult();
        waiting?.Invoke(true);
    }

    public void OnIOSRegisterPush(string token) => KeltroPrefs.SetLocalValue(IOS_PUSH_TOKEN_KEY, token);

    protected override void Awake()
    {
        EventLog.Instance.udid = "";
        Sdk.OrvaneObject = this;
        SceneObject.KeepAcrossScenes();
    }

    protected override void Start() => StartRefresh();

    protected override void OnApplicationPause(bool isPaused)
    {
        if (isPaused)
            StopRefresh();
        else
            StartRefresh();
        EventLog.SendOrvaneLog("orvane_util", isPaused ? "pause" : "unpause", new Dictionary<string, object> { ["GameCode"] = BackendService.TitleId });
    }

    protected override void OnApplicationQuit() => StopRefresh();

    protected override void OnDestroy() => Sdk.Forget(this);

    internal void StartRefresh()
    {
        StopRefresh();
        if (HasPortalLogin)
            refresh = StartRoutine(SetPQRefersh());
    }

    internal void StopRefresh()
    {
        if (refresh is not null)
            StopRoutine(refresh);
        refresh = null;
    }

    /// <summary>Renews the PC portal's token, which is good for an hour.</summary>
    IEnumerator SetPQRefersh()
    {
        while (HasPortalLogin)
        {
            yield return Wait.RealSeconds(REFRESH_SECONDS);
            PortalSession.Renewal? renewal = null;
            PortalSession.Renew(PortalSession.StoredToken, $"point :: SetPQRefresh, HasKey :: {PortalSession.IsStored}", outcome => renewal = outcome);
            yield return Wait.While(() => renewal is null);
            if (renewal == PortalSession.Renewal.Done)
                PortalSession.StoreToken();
            else if (renewal == PortalSession.Renewal.Unreadable)
                PortalSession.Delete(PORTAL_TOKEN_KEY);
        }
    }
}
