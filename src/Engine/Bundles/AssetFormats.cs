namespace Pelmora.Engine;

using System.Collections.Concurrent;

/// <summary>Turns the bytes of one kind of bundle entry into an asset.</summary>
/// <param name="bundle">The open bundle, for what the asset refers to.</param>
/// <param name="path">The entry's path.</param>
public delegate EngineObject? AssetDecoder(BundleFile bundle, string path, ReadOnlyMemory<byte> data);

/// <summary>The kinds of entries that bundles can hold. Picture, sound and type add theirs.</summary>
public static class AssetFormats
{
    public const string Template = "template";
    public const string Data = "data";
    public const string Text = "text";

    static readonly ConcurrentDictionary<string, int> heads = new();

    static readonly ConcurrentDictionary<string, AssetDecoder> decoders = new()
    {
        [Template] = static (bundle, path, data) => ContentReader.ReadTree(data.ToArray(), $"{bundle.Name}:{path}", bundle.Resolve),
        [Data] = static (bundle, path, data) => ContentReader.ReadData(data.ToArray(), $"{bundle.Name}:{path}", bundle.Resolve),
        [Text] = static (_, path, data) => new TextAsset { Name = BundleFile.ShortName(path), Text = System.Text.Encoding.UTF8.GetString(data.Span) },
    };

    /// <param name="head">How many bytes of an entry the decoder wants at once, if it reads the rest later.</param>
    public static void Register(string kind, AssetDecoder decoder, int head = int.MaxValue)
    {
        heads[kind] = head;
        decoders[kind] = decoder;
    }

    internal static int HeadOf(string kind) => heads.GetValueOrDefault(kind, int.MaxValue);

    internal static AssetDecoder? Find(string kind) => decoders.GetValueOrDefault(kind);
}

/// <summary>Plain text that comes with a bundle.</summary>
public sealed class TextAsset : Asset
{
    public string Text { get; init; } = "";
}
