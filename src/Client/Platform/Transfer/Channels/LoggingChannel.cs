namespace orvane.Client.TZService;

using EventLog = orvane.Client.Log.Log;

/// <summary>A phone's channel, which tells the maker of each stage.</summary>
/// <param name="logType">The channel's number in logs.</param>
/// <param name="logKey">Under which they name the player once more.</param>
public abstract class LoggingChannel(string number, string type, string logType, string logKey) : SocialChannel(number, type), IOrvaneTZLogService
{
    public void SendTZLog20() => Send("Orvane 이관 (20)-채널 로그인 완료", null);

    public void SendTZLog40(OrvaneTZTransferResult result) => Send("Orvane 이관 (40)-개인정보 이관동의", result, hasConsent: true);

    public void SendTZLog50(OrvaneTZTransferResult result, Action<bool>? callback)
    {
        Send("Orvane 이관 (50)-약관동의", result);
        callback?.Invoke(true);
    }

    /// <summary>Nothing is told of this stage.</summary>
    public void SendTZLog60(OrvaneTZTransferResult result)
    {
    }

    public void SendTZLog62(OrvaneTZTransferResult result) => Send("Orvane 이관 (62)-오르반 ID 생성 완료", result);

    void Send(string stage, OrvaneTZTransferResult? result, bool hasConsent = false)
    {
        Dictionary<string, object> map = new() { ["eventName"] = stage };
        if (result is not null)
            map["user_type"] = OrvaneTZService.GetTZLogUserType(result.ServiceState);
        map["login_id"] = ChannelId ?? "";
        if (result is not null)
            map["tansoroS_pid"] = result.TZ_OriginPID ?? "";
        map["login_channeltype"] = logType;
        if (hasConsent)
            map["channeling_consent_YN"] = "Y";
        map[logKey] = ChannelId ?? "";
        EventLog.SendOrvaneLog("orvane_migration", "tansoro", map);
    }
}
