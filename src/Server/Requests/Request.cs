/*
 * Wraps the parsed JSON of a request and hands out its values by key and type. Read is the only
 * way to get one, and it accepts nothing but an object at the top. The typed readers all look keys
 * up through Find and throw a Refusal on a wrong type, which RequestDesk.Handle turns into a
 * reply. The request owns its document, so values must be read before Dispose.
 */
namespace Pelmora.Server.Requests;

using System.Text.Json;

/// <summary>The body of a game request. Every value is checked when it is read.</summary>
public sealed class Request : IDisposable
{
    readonly JsonDocument document;

    Request(JsonDocument document) => this.document = document;

    public string Name => Text("req");

    /// <exception cref="Refusal">The text is no JSON object.</exception>
    public static Request Read(string json)
    {
        JsonDocument document;
        try
        {
            document = JsonDocument.Parse(json);
        }
        catch (JsonException)
        {
            throw Refusal.BadRequest("no JSON");
        }
        if (document.RootElement.ValueKind == JsonValueKind.Object)
            return new Request(document);
        // No Request takes over the document on this path, so it has to be released here.
        document.Dispose();
        throw Refusal.BadRequest("no object");
    }

    public void Dispose() => document.Dispose();

    public bool Has(string key) => Find(key) is not null;

    /// <exception cref="Refusal">The key is missing and has no default, or its value is no text.</exception>
    public string Text(string key, string? missing = null) =>
        Find(key) is not { } value ? missing ?? throw Missing(key)
        : value.ValueKind == JsonValueKind.String ? ReadText(value, key)
        : throw Wrong(key);

    /// <inheritdoc cref="Text"/>
    public long Long(string key, long? missing = null) =>
        Find(key) is not { } value ? missing ?? throw Missing(key)
        : value.ValueKind == JsonValueKind.Number && value.TryGetInt64(out long number) ? number
        : throw Wrong(key);

    /// <inheritdoc cref="Text"/>
    public int Int(string key, int? missing = null) =>
        Long(key, missing) is >= int.MinValue and <= int.MaxValue and long number ? (int)number : throw Wrong(key);

    /// <summary>
    /// Only JSON true and false count: the number 1 or the text "true" is refused, not converted.
    /// </summary>
    public bool Flag(string key) => Find(key) switch
    {
        null => false,
        { ValueKind: JsonValueKind.True } => true,
        { ValueKind: JsonValueKind.False } => false,
        _ => throw Wrong(key),
    };

    /// <summary>None when the key is missing.</summary>
    public int[] Ints(string key) => List(key, value => value.ValueKind == JsonValueKind.Number && value.TryGetInt32(out int number) ? number : throw Wrong(key));

    /// <inheritdoc cref="Ints"/>
    public string[] Texts(string key) => List(key, value => value.ValueKind == JsonValueKind.String ? ReadText(value, key) : throw Wrong(key));

    /// <summary>
    /// The values are copied into an array at once, so it stays usable after Dispose. One wrong
    /// element, a null included, refuses the whole list.
    /// </summary>
    T[] List<T>(string key, Func<JsonElement, T> read) =>
        Find(key) is not { } value ? []
        : value.ValueKind == JsonValueKind.Array ? [.. value.EnumerateArray().Select(read)]
        : throw Wrong(key);

    /// <summary>
    /// An explicit null counts as missing, so defaults apply to it and Has gives false. When a key
    /// occurs twice, the last one is taken.
    /// </summary>
    JsonElement? Find(string key) =>
        document.RootElement.TryGetProperty(key, out JsonElement value) && value.ValueKind != JsonValueKind.Null ? value : null;

    /// <summary>Half a surrogate pair is valid JSON and no valid text.</summary>
    static string ReadText(JsonElement value, string key)
    {
        try
        {
            return value.GetString()!;
        }
        catch (InvalidOperationException)
        {
            throw Wrong(key);
        }
    }

    static Refusal Missing(string key) => Refusal.BadRequest($"no \"{key}\"");

    static Refusal Wrong(string key) => Refusal.BadRequest($"wrong \"{key}\"");
}
