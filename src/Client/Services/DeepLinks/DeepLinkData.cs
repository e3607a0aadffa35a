namespace Keltro;

/// <summary>A link that has opened the game.</summary>
public class DeepLinkData(string protocol, Dictionary<string, string>? queryParameter)
{
    public string Protocol => protocol;

    public bool HasParameter => queryParameter is { Count: > 0 };

    /// <summary>The empty text when the link doesn't have it.</summary>
    public string GetParameter(string key) => queryParameter?.GetValueOrDefault(key) ?? "";
}
