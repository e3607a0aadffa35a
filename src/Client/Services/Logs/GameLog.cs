namespace Keltro;

using SlotGame;

/// <summary>Makes the reports of what players do. They are lent out of a pool.</summary>
public static class GameLog
{
    static ObjectPool<Log>? pool;

    public static Log New(string logID, string detailID)
    {
        pool ??= new ObjectPool<Log>(2, () => new Log(), autoPooling: true);
        Log log = pool.Get();
        log.logID = logID;
        log.detailID = detailID;
        log.customLogItems.Clear();
        return log;
    }

    /// <summary>One report. It belongs to somebody else once it is sent.</summary>
    public class Log
    {
        public string logID = "";
        public string detailID = "";

        /// <summary>Sent in the order in which the keys were added.</summary>
        public Dictionary<string, object> customLogItems { get; } = [];

        public Log Append(string key, object value)
        {
            customLogItems[key] = value;
            return this;
        }

        public void Send() =>
            orvane.Client.Log.Log.SendGameLog(logID, detailID, customLogItems, _ => pool!.Return(this));

        public void Abort() => pool!.Return(this);
    }
}
