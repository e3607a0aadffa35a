namespace Pelmora.Content;

using System.Collections.Concurrent;
using System.Text;
using System.Text.Json;
using SkiaSharp;
using Svg.Skia;

/// <summary>The vector pictures that most things are drawn from, each 128 units wide and high.</summary>
static class VectorSet
{
    public const float Side = 128;

    static readonly Lazy<Dictionary<string, Range>> places = new(Find);

    /// <summary>Read once: a drawing that uses one twice must get the same object, or its fingerprint would vary.</summary>
    static readonly ConcurrentDictionary<string, SKPicture> pictures = new();
    static readonly Lock gate = new();
    static int users;

    static string File => MaterialFiles.PathOf("icons.json");

    public static IReadOnlyCollection<string> Names => places.Value.Keys;

    public static bool Has(string name) => OwnVectors.Find(name) is not null || places.Value.ContainsKey(name);

    public static SKPicture Get(string name) => pictures.GetOrAdd(name, Read);

    /// <summary>Runs what fingerprints and draws. When nobody does any more, the pictures go: hundreds of them fill tens of megabytes.</summary>
    public static T Use<T>(Func<T> work)
    {
        lock (gate)
            users++;
        try { return work(); }
        finally
        {
            lock (gate)
                if (--users == 0)
                    pictures.Clear();
        }
    }

    static SKPicture Read(string name)
    {
        string body = OwnVectors.Find(name) ?? ReadBody(name);
        SKSvg svg = new();
        return svg.FromSvg($"""<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" viewBox="0 0 128 128">{body}</svg>""")
            ?? throw new InvalidDataException($"The vector picture \"{name}\" can't be read");
    }

    static string ReadBody(string name)
    {
        if (!places.Value.TryGetValue(name, out Range place))
            throw new ArgumentException($"There is no vector picture \"{name}\"");
        byte[] token = new byte[place.End.Value - place.Start.Value];
        using (FileStream file = global::System.IO.File.OpenRead(File))
        {
            file.Position = place.Start.Value;
            file.ReadExactly(token);
        }
        return JsonSerializer.Deserialize<string>(token)!;
    }

    /// <summary>Where in the file the text of each picture stands, since all of them together would fill a lot of memory.</summary>
    static Dictionary<string, Range> Find()
    {
        Dictionary<string, Range> found = [];
        Utf8JsonReader reader = new(global::System.IO.File.ReadAllBytes(File));
        string name = "";
        bool isInIcons = false;
        while (reader.Read())
        {
            if (reader.TokenType != JsonTokenType.PropertyName)
                continue;
            if (reader.CurrentDepth == 1)
            {
                isInIcons = reader.ValueTextEquals("icons");
            }
            else if (isInIcons && reader.CurrentDepth == 2)
            {
                name = reader.GetString()!;
            }
            else if (isInIcons && reader.CurrentDepth == 3 && reader.ValueTextEquals("body"))
            {
                reader.Read();
                found[name] = new Range((int)reader.TokenStartIndex, (int)reader.BytesConsumed);
            }
        }
        return found;
    }
}
