namespace orvane.Client.Log;

using SlotGame;

/// <summary>Takes the game's events to those who count them. Nobody does yet, so they only show in the debug log.</summary>
public class Log : LocatedSingleton<Log>
{
    public delegate void LogCallBack(LogResult result);

    public void SendGameLog(string logID, string detailID, Dictionary<string, object> logMap, LogCallBack? callback)
    {
        if (Pelmora.Engine.Log.Level == Pelmora.Engine.LogLevel.Debug)
            Pelmora.Engine.Log.Debug($"{logID}_{detailID} {string.Join(", ", logMap.Select(item => $"{item.Key}={item.Value}"))}");
        callback?.Invoke(new LogResult(Result.ErrorCode.Success, 700002, ""));
    }
}
