namespace Keltro;

using System.Globalization;
using Nibo;

/// <summary>What the player doesn't want to see again for a while, each with the server's time of that choice.</summary>
public class DontShowSetting(string prefKey)
{
    const string TIMESTAMP_SEPARATOR = "_", DATA_SEPARATOR = ",";

    readonly Dictionary<long, long> timestamps = [];

    /// <summary>In seconds.</summary>
    public int CoolTime { get; set; } = 86400;

    static long Now => GlobalTime.Instance.GetTimeStamp();

    /// <summary>0 when there is no choice.</summary>
    public long Get(uint id) => timestamps.GetValueOrDefault(id);

    public void Set(uint id) => timestamps[id] = Now;

    public bool IsInDontShow(long timestamp) => Now - timestamp < CoolTime;

    public bool Hides(uint id) => timestamps.TryGetValue(id, out long timestamp) && IsInDontShow(timestamp);

    /// <summary>What can't be read or has run out is dropped.</summary>
    public void Load()
    {
        timestamps.Clear();
        foreach (string entry in KeltroPrefs.GetLocalValue(prefKey).Split(DATA_SEPARATOR))
            if (entry.Split(TIMESTAMP_SEPARATOR) is [string first, string second, ..] && long.TryParse(first, CultureInfo.InvariantCulture, out long id)
                && long.TryParse(second, CultureInfo.InvariantCulture, out long timestamp) && IsInDontShow(timestamp))
                timestamps[id] = timestamp;
    }

    public void Save()
    {
        string text = string.Join(DATA_SEPARATOR, timestamps.Where(entry => IsInDontShow(entry.Value))
            .Select(entry => string.Create(CultureInfo.InvariantCulture, $"{entry.Key}{TIMESTAMP_SEPARATOR}{entry.Value}")));
        if (text == "")
            KeltroPrefs.DeleteLocalValue(prefKey);
        else if (text != KeltroPrefs.GetLocalValue(prefKey))
            KeltroPrefs.SetLocalValue(prefKey, text);
    }
}
