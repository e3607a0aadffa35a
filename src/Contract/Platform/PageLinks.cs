namespace Pelmora.Contract;

/// <summary>Links of a web page that lead back into the game instead of to another page.</summary>
public static class PageLinks
{
    /// <summary>Ends the page. Its query holds what the game is told, such as "WebViewState=3".</summary>
    public const string AnswerScheme = "webview";

    /// <summary>Opens the game, as in "pelmora://fanpage?link_key=welcome".</summary>
    public const string GameScheme = "pelmora";

    public static string WriteQuery(IEnumerable<KeyValuePair<string, string>> values) =>
        string.Join('&', values.Select(value => $"{Uri.EscapeDataString(value.Key)}={Uri.EscapeDataString(value.Value)}"));

    /// <summary>Of two values with one key the first counts.</summary>
    public static Dictionary<string, string> ReadQuery(string query)
    {
        Dictionary<string, string> values = [];
        foreach (string pair in query.TrimStart('?').Split('&'))
            if (pair.Split('=', 2) is [string key, string value])
                values.TryAdd(Uri.UnescapeDataString(key), Uri.UnescapeDataString(value));
        return values;
    }
}
