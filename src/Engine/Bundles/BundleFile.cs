namespace Pelmora.Engine;

using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Win32.SafeHandles;

/// <summary>An open bundle. Assets are decoded when first asked for, and shared from then on.</summary>
public sealed class BundleFile
{
    internal const uint Magic = 0x31424c50;
    const int HeadLength = 24, DigestLength = 32;

    static readonly ConcurrentDictionary<string, BundleFile> open = new();

    readonly Dictionary<string, Entry> entries = new(StringComparer.Ordinal);
    readonly ConcurrentDictionary<string, EngineObject?> loaded = new();
    BundleBytes file;

    readonly record struct Entry(string Kind, int Start, int Length);

    /// <param name="whole">From its beginning.</param>
    /// <param name="content">The same, for as long as the bundle is open.</param>
    BundleFile(Stream whole, BundleBytes content)
    {
        using BinaryReader input = new(whole, Encoding.UTF8);
        input.ReadUInt32();
        Hash = new ContentHash(input.ReadUInt64(), input.ReadUInt64());
        Name = input.ReadString();
        (string Path, string Kind, int Length)[] list = new (string, string, int)[input.ReadInt32()];
        for (int i = 0; i < list.Length; i++)
            list[i] = (input.ReadString(), input.ReadString(), input.ReadInt32());
        int start = (int)input.BaseStream.Position;
        foreach ((string path, string kind, int length) in list)
        {
            entries[path] = new Entry(kind, start, length);
            start += length;
        }
        Paths = [.. list.Select(e => e.Path)];
        file = content;
    }

    public string Name { get; }

    /// <summary>The hash of what the bundle was made from, as the manifest lists it.</summary>
    public ContentHash Hash { get; }

    /// <summary>Every asset's path, in lower case.</summary>
    public IReadOnlyList<string> Paths { get; }

    /// <summary>Whether this is a whole bundle, and the one that was meant unless no hash is given.</summary>
    public static bool IsSound(ReadOnlySpan<byte> data, ContentHash expected = default) =>
        data.Length >= DigestLength + HeadLength && IsMeant(data, expected) && SHA256.HashData(data[..^DigestLength]).AsSpan().SequenceEqual(data[^DigestLength..]);

    /// <summary>Opens a bundle; null when the data is damaged.</summary>
    /// <param name="kept">A file with the same content, which it is read from later on instead of staying in memory.</param>
    public static BundleFile? Open(byte[] data, SafeFileHandle? kept = null) =>
        IsSound(data) ? OpenSound(data, kept) : null;

    /// <summary>The same for data that has just been checked.</summary>
    internal static BundleFile? OpenSound(byte[] data, SafeFileHandle? kept = null) =>
        Open(new MemoryStream(data), kept is null ? new BundleBytes(data) : new BundleBytes(kept));

    /// <summary>Opens a bundle without ever having all of it in memory; null when it isn't whole, or not the one that was meant.</summary>
    /// <param name="kept">The bundle's from now on, if there is one.</param>
    /// <exception cref="IOException">The file can't be read.</exception>
    public static BundleFile? Open(SafeFileHandle kept, ContentHash expected)
    {
        using FileStream whole = new(new SafeFileHandle(kept.DangerousGetHandle(), ownsHandle: false), FileAccess.Read);
        if (!IsSound(whole, expected))
            return null;
        whole.Position = 0;
        return Open(whole, new BundleBytes(kept));
    }

    static BundleFile? Open(Stream whole, BundleBytes content)
    {
        try
        {
            BundleFile bundle = new(whole, content);
            open[bundle.Name] = bundle;
            return bundle;
        }
        catch (Exception e) when (e is IOException or ArgumentException or InvalidDataException or OverflowException)
        {
            Log.Exception(e, null, "opening a bundle");
            return null;
        }
    }

    static bool IsSound(Stream whole, ContentHash expected)
    {
        if (whole.Length < DigestLength + HeadLength)
            return false;
        using IncrementalHash digest = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        byte[] part = new byte[1 << 16];
        for (long left = whole.Length - DigestLength; left > 0;)
        {
            Span<byte> next = part.AsSpan(0, (int)Math.Min(left, part.Length));
            whole.ReadExactly(next);
            if (whole.Position == next.Length && !IsMeant(next, expected))
                return false;
            digest.AppendData(next);
            left -= next.Length;
        }
        whole.ReadExactly(part, 0, DigestLength);
        return digest.GetHashAndReset().AsSpan().SequenceEqual(part.AsSpan(0, DigestLength));
    }

    static bool IsMeant(ReadOnlySpan<byte> head, ContentHash expected) => BitConverter.ToUInt32(head) == Magic
        && (expected.IsZero || new ContentHash(BitConverter.ToUInt64(head[4..]), BitConverter.ToUInt64(head[12..])) == expected);

    public bool Contains(string path) => entries.ContainsKey(path.ToLowerInvariant());

    /// <summary>The asset at that path if it is of that type. A template also answers for the components it carries.</summary>
    public T? Load<T>(string path) where T : class
    {
        EngineObject? asset = loaded.GetOrAdd(path.ToLowerInvariant(), Decode);
        if (asset is SceneObject template && typeof(T) != typeof(SceneObject) && typeof(T) != typeof(EngineObject))
            return template.GetComponent<T>();
        return asset.OrNull() as T;
    }

    /// <summary>Decodes on another thread and answers in a later frame.</summary>
    public void LoadAsync<T>(string path, Action<T?> done) where T : class =>
        MainThread.Run(() => Task.FromResult(Load<T>(path)), (asset, failure) =>
        {
            if (failure is not null)
                Log.Exception(failure, null, $"loading {Name}:{path}");
            done(asset);
        });

    /// <summary>Closes the file. What was taken from it stays usable unless it is to be destroyed as well.</summary>
    public void Close(bool destroyAssets)
    {
        open.TryRemove(new KeyValuePair<string, BundleFile>(Name, this));
        file = BundleBytes.None;
        if (destroyAssets)
            foreach (EngineObject? asset in loaded.Values)
            {
                if (asset is Asset own)
                    own.Destroy();
                else if (asset is SceneObject template)
                    template.DestroyNow();
            }
        loaded.Clear();
        entries.Clear();
    }

    /// <summary>The part of a path that callers know an asset by.</summary>
    public static string ShortName(string path)
    {
        int slash = path.LastIndexOf('/'), dot = path.LastIndexOf('.');
        return dot > slash ? path[(slash + 1)..dot] : path[(slash + 1)..];
    }

    /// <summary>Reads a part of an entry whenever it is wanted, even after the bundle was closed.</summary>
    internal Func<ReadOnlyMemory<byte>> ReadLater(string path, int skip)
    {
        (BundleBytes source, Entry entry) = (file, entries[path]);
        return () => source.Read(entry.Start + skip, entry.Length - skip);
    }

    /// <summary>What a reference stored in this bundle means.</summary>
    internal EngineObject? Resolve(AssetAddress address, Type type)
    {
        BundleFile? home = address.Bundle is "" or null || address.Bundle == Name ? this : open.GetValueOrDefault(address.Bundle);
        return home?.Load<EngineObject>(address.Path);
    }

    EngineObject? Decode(string path)
    {
        if (!entries.TryGetValue(path, out Entry entry))
            return null;
        if (AssetFormats.Find(entry.Kind) is not { } decode)
        {
            Log.Error($"{Name}:{path} is of the unknown kind \"{entry.Kind}\"");
            return null;
        }
        try
        {
            EngineObject? asset = decode(this, path, file.Read(entry.Start, Math.Min(entry.Length, AssetFormats.HeadOf(entry.Kind))));
            if (asset is Asset own)
                own.Address = new AssetAddress(Name, path);
            return asset;
        }
        catch (Exception e)
        {
            Log.Exception(e, null, $"reading {Name}:{path}");
            return null;
        }
    }
}
