namespace Pelmora.Engine;

using System.Security.Cryptography;
using System.Text;

/// <summary>Packs assets into one file: a header with the hash of what it was made from, the entries, and a digest of it all.</summary>
public sealed class BundleWriter(string name, ContentHash inputs)
{
    readonly SortedDictionary<string, (string Kind, ReadOnlyMemory<byte> Data)> entries = new(StringComparer.Ordinal);

    public string Name => name;

    /// <summary>What was added, in the order of the paths, for builders that keep finished parts.</summary>
    public IEnumerable<(string Path, string Kind, ReadOnlyMemory<byte> Data)> Entries => entries.Select(e => (e.Key, e.Value.Kind, e.Value.Data));

    /// <summary>Paths are stored in lower case; the part after the last slash is what callers ask for.</summary>
    public void Add(string path, string kind, byte[] data) => Add(path, kind, data.AsMemory());

    public void Add(string path, string kind, ReadOnlyMemory<byte> data)
    {
        if (!entries.TryAdd(path.ToLowerInvariant(), (kind, data)))
            throw new InvalidOperationException($"Bundle {name} already holds \"{path}\"");
    }

    public void Add(string path, SceneObject template) => Add(path, AssetFormats.Template, ContentWriter.Write(template));

    public void Add(string path, DataAsset asset) => Add(path, AssetFormats.Data, ContentWriter.Write(asset));

    public void AddText(string path, string text) => Add(path, AssetFormats.Text, Encoding.UTF8.GetBytes(text));

    public byte[] ToArray()
    {
        using MemoryStream header = new();
        using BinaryWriter output = new(header, Encoding.UTF8);
        output.Write(BundleFile.Magic);
        output.Write(inputs.High);
        output.Write(inputs.Low);
        output.Write(name);
        output.Write(entries.Count);
        foreach ((string path, (string kind, ReadOnlyMemory<byte> data)) in entries)
        {
            output.Write(path);
            output.Write(kind);
            output.Write(data.Length);
        }
        output.Flush();
        int place = (int)header.Length;
        byte[] file = GC.AllocateUninitializedArray<byte>(place + entries.Values.Sum(e => e.Data.Length) + SHA256.HashSizeInBytes);
        header.GetBuffer().AsSpan(0, place).CopyTo(file);
        foreach ((_, ReadOnlyMemory<byte> data) in entries.Values)
        {
            data.Span.CopyTo(file.AsSpan(place));
            place += data.Length;
        }
        SHA256.HashData(file.AsSpan(0, place), file.AsSpan(place));
        return file;
    }
}
