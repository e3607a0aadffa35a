namespace orvane.Client.Util;

using System.Text.Json;

/// <summary>Reads JSON objects whose values are all taken as texts.</summary>
public static class JsonTexts
{
    /// <summary>Anything but a text comes as it is written. Nulls count as absent.</summary>
    /// <exception cref="JsonException">The text is no JSON object.</exception>
    public static Dictionary<string, string> Parse(string json)
    {
        using JsonDocument document = JsonDocument.Parse(json);
        if (document.RootElement.ValueKind != JsonValueKind.Object)
            throw new JsonException("no object");
        Dictionary<string, string> texts = [];
        foreach (JsonProperty property in document.RootElement.EnumerateObject())
            if (property.Value.ValueKind != JsonValueKind.Null)
                texts[property.Name] = property.Value.ToString();
        return texts;
    }

    /// <summary>Null when the text is no such record.</summary>
    public static T? TryRead<T>(string? json) where T : class
    {
        try { return string.IsNullOrEmpty(json) ? null : Pelmora.Contract.Wire.Read<T>(json); }
        catch (Pelmora.Contract.WireException) { return null; }
    }

    /// <summary>Null when the text is no JSON object.</summary>
    public static Dictionary<string, string>? TryParse(string json, out string error)
    {
        try
        {
            error = "";
            return Parse(json);
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            error = e.Message;
            return null;
        }
    }
}
