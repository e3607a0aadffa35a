namespace orvane.Client.TZService;

using orvane.Client.Util;

using EventLog = orvane.Client.Log.Log;

/// <summary>The former publisher's own login. Its page does the whole transfer, so everything else fails.</summary>
public sealed class OrvaneTZTZPCAuth : IOrvaneTZService
{
    static OrvaneTZTransferResult Unsupported => OrvaneTZTransferResult.Of(Result.ErrorCode.ThisAPINotSupportOnTargetPlatform);

    public void FakeLogin(Action<bool> callback)
    {
        EventLog.SendOrvaneLog("orvane_migration", "tansoro", new Dictionary<string, object>
        {
            ["eventName"] = "Orvane 이관 (30)-탄소로 로그인 시도",
            ["login_channeltype"] = "1004",
        });
        OrvaneTZService.Ask(Util.OrvaneURLS.TZPCTransferURL, callback);
    }

    public void GetTransferInfoFromCID(Action<OrvaneTZServiceState> callback) => callback(OrvaneTZServiceState.Fail);

    public void LoginToTZService(Action<bool> callback) => callback(false);

    public void LinkToMasterID(Action<OrvaneTZTransferResult> callback) => callback(Unsupported);

    public void CreateOrvane(Action<bool> callback) => callback(false);

    public void GetTZPIDFromCID(Action<OrvaneTZTransferResult> callback) => callback(Unsupported);

    public void GetLinkInfo(Action<OrvaneTZServiceState> callback) => callback(OrvaneTZServiceState.Fail);

    public void LinkPlatform(Action<OrvaneTZTransferResult> callback) => callback(Unsupported);
}
