using System.Globalization;
using orvane.Client.Util;

/// <summary>One message of the native side.</summary>
public sealed class OrvaneNativeCallBack(string message)
{
    public string Msg => message;

    public Dictionary<string, string> MsgDictionary { get; } = JsonTexts.TryParse(message, out _) ?? [];

    public string? GetString(string key) => MsgDictionary.GetValueOrDefault(key);

    /// <summary>0 when there is no such number.</summary>
    public int GetInt(string key) => int.TryParse(GetString(key), CultureInfo.InvariantCulture, out int number) ? number : 0;

    public bool GetKey(string key) => MsgDictionary.ContainsKey(key);

    public int GetCallBackNum() => GetInt("callBackNum");

    public override string ToString() => message;
}
