namespace Pelmora.Content;

using System.Diagnostics;
using System.Text;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>All content: built when it is first asked for, and kept on disk until what it is made from changes.</summary>
public sealed class ContentStore : IBundleSource
{
    readonly string folder;
    readonly MaterialShelf shelf;
    readonly Dictionary<string, Entry> byFile = [];
    readonly byte[] manifest;

    /// <summary>A bundle, the hash of its inputs, and the file once somebody has asked for it.</summary>
    sealed record Entry(ContentBundle Bundle, ContentHash Hash, Lazy<byte[]> File);

    /// <param name="folder">Where built bundles are kept; the host's choice.</param>
    public ContentStore(string folder) : this(folder, ContentCatalogue.All, CodeVersion.All) { }

    /// <param name="bundles">These alone.</param>
    /// <param name="codeVersion">Stands for the code that makes them.</param>
    public ContentStore(string folder, IEnumerable<ContentBundle> bundles, string codeVersion)
    {
        this.folder = folder;
        shelf = new MaterialShelf(Path.Combine(folder, "material"));
        BundleManifest list = new();
        foreach (ContentBundle bundle in bundles)
        {
            ContentHash hash = ContentHash.Of(Encoding.UTF8.GetBytes($"{codeVersion} {CodeVersion.OfMaterial} {bundle.Name}"));
            Entry entry = new(bundle, hash, new Lazy<byte[]>(() => Get(bundle, hash)));
            byFile.Add(FileOf(bundle.Name, hash), entry);
            if (!bundle.IsBuiltIn)
                list.Add(FileOf(bundle.Name, hash), hash);
        }
        ContentHash all = ContentHash.Of(Encoding.UTF8.GetBytes(string.Join('\n', byFile.Keys.Order(StringComparer.Ordinal))));
        Version = all.ToString()[..12];
        BundleWriter writer = new(ManifestName, all);
        writer.Add(BundleManifest.Path, list);
        manifest = writer.ToArray();
    }

    public string Version { get; }

    string ManifestName => "assetbundles_" + Version;

    /// <summary>Every platform gets the same content. A bundle that isn't built yet is built before this returns.</summary>
    public byte[]? Read(string platform, string directory, string file) =>
        file == ManifestName ? manifest
        : byFile.TryGetValue(file, out Entry? entry) && !entry.Bundle.IsBuiltIn ? entry.File.Value : null;

    /// <summary>Makes the assets that come with the program available in this process.</summary>
    public void MountBuiltIns()
    {
        foreach (byte[] file in byFile.Values.Where(e => e.Bundle.IsBuiltIn).AsParallel().AsOrdered().Select(e => e.File.Value))
            BuiltIn.Mount(BundleFile.Open(file) ?? throw new InvalidDataException("The built-in content can't be opened"));
    }

    /// <summary>Builds what isn't built yet, so that nobody has to wait for it later.</summary>
    public void BuildAll() => Parallel.ForEach(byFile.Values, entry => _ = entry.File.Value);

    static string FileOf(string name, ContentHash hash) => $"{name}_{hash}";

    byte[] Get(ContentBundle bundle, ContentHash hash)
    {
        string path = Path.Combine(folder, $"{bundle.Name}-{hash}");
        if (SafeFile.Read(path) is { } kept && BundleFile.IsSound(kept, hash))
            return kept;
        long start = Stopwatch.GetTimestamp();
        byte[] built = BundleBuild.Run(bundle, hash, shelf);
        Replace(path, built);
        Log.Info($"Built {bundle.Name}: {built.Length / 1024} KB in {Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms");
        return built;
    }

    /// <summary>Writes "name-hash" and removes what lies under the same name with another hash.</summary>
    internal static void Replace(string path, byte[] data)
    {
        try
        {
            SafeFile.Write(path, data);
            string name = Path.GetFileName(path), stem = name[..(name.LastIndexOf('-') + 1)];
            foreach (string other in Directory.EnumerateFiles(Path.GetDirectoryName(path)!, stem + "*"))
                if (Path.GetFileName(other) is var file && file != name && file.LastIndexOf('-') == stem.Length - 1)
                    File.Delete(other);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Built content can't be kept: {e.Message}");
        }
    }
}
