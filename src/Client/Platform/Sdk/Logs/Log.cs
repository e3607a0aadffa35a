namespace orvane.Client.Log;

using orvane.Client.Util;
using Pelmora.Contract;

/// <summary>Tells the maker and the attribution service what happens in the game. Nobody waits for either of them.</summary>
public sealed class Log : LocatedSingleton<Log>
{
    const int SENT = Result.Error_Log + 2;

    /// <summary>The device's id for advertisers; empty when it has none.</summary>
    public string udid = "";

    public delegate void LogCallBack(LogResult result);

    /// <summary>A log of the platform itself. The callback runs once, before anybody has answered.</summary>
    public static void SendOrvaneLog(string logID, string detailID, IReadOnlyDictionary<string, object> map, LogCallBack? callback = null)
    {
        _ = Instance;
        Send(logID, detailID, map);
        callback?.Invoke(new LogResult(Result.ErrorCode.Success, SENT, "로그 전송 성공"));
    }

    /// <summary>A log of the game.</summary>
    /// <inheritdoc cref="SendOrvaneLog"/>
    public static void SendGameLog(string logID, string detailID, IReadOnlyDictionary<string, object> map, LogCallBack? callback = null)
    {
        _ = Instance;
        string zone = Util.GetZone == Zone.REAL ? "REAL" : "QA/DEV";
        Send(logID, detailID, map);
        callback?.Invoke(new LogResult(Result.ErrorCode.Success, SENT, $"{zone} 로그 전송은 비활성화 되었습니다."));
    }

    protected override void Awake() => Send("orvane_util", "getkit", Util.KitLog("Core_LogKit"));

    /// <summary>The maker learns of it only while a player is logged in.</summary>
    static void Send(string logID, string detailID, IReadOnlyDictionary<string, object> map)
    {
        string name = $"{logID}_{detailID}";
        if (!string.IsNullOrEmpty(Util.BackendPlayerID))
        {
            OrvaneHttpRequests record = new() { I_LogID = logID, I_LogDetailID = detailID, I_LogDes = Wire.Write(map) };
            Dictionary<string, string> body = new() { ["quenlo_log"] = Wire.Write(record.Describe()) };
            BackendService.Call<BackendReply>(BackendRoutes.Event, new EventCall { name = name, body = Wire.Write(body) });
        }
        Attribution.Current.SendEvent(name, map);
    }
}
