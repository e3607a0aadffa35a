namespace Pelmora.Content;

using System.Diagnostics;
using System.Text;
using Microsoft.Win32.SafeHandles;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>All content: built when it is first asked for, and kept on disk until what it is made from changes.</summary>
public sealed class ContentStore : IBundleSource
{
    public const string FolderVariable = "PELMORA_CONTENT";

    /// <summary>The entry that says which pictures and sounds go with the authored part of a bundle.</summary>
    const string MaterialKind = "material";

    const string PictureKind = "png";

    const int LargeBundle = 2 << 20;

    /// <summary>How this process draws unless it is told otherwise.</summary>
    internal static readonly Workers AllProcessors = static pieces => Parallel.ForEach(pieces, static piece => piece());

    static int lastOnDisk;

    readonly string folder;
    readonly EntryCache authoredParts;
    readonly MaterialCache materials;
    readonly EntryCache pictures;
    readonly string codeVersion;
    readonly Dictionary<string, Entry> byFile = [];
    readonly ILookup<string?, Entry> followers;
    readonly byte[] manifest;
    int drawn;

    /// <summary>A bundle with the hash of its inputs. Its gate lets one build it while others wait.</summary>
    sealed record Entry(ContentBundle Bundle, ContentHash Hash, Lock Gate);

    /// <param name="folder">Where built bundles are kept; the host's choice.</param>
    public ContentStore(string folder) : this(folder, ContentCatalogue.All, CodeVersion.All) { }

    /// <param name="bundles">These alone.</param>
    /// <param name="codeVersion">Stands for the code that makes them.</param>
    public ContentStore(string folder, IEnumerable<ContentBundle> bundles, string codeVersion)
    {
        this.folder = folder;
        this.codeVersion = $"{codeVersion} {CodeVersion.OfMaterial}";
        authoredParts = new EntryCache(folder);
        materials = new MaterialCache(Path.Combine(folder, "material"));
        pictures = new EntryCache(PictureFolder);
        BundleManifest list = new();
        foreach (ContentBundle bundle in bundles)
        {
            ContentHash hash = HashOf(bundle.Name);
            byFile.Add(FileOf(bundle.Name, hash), new Entry(bundle, hash, new Lock()));
            if (!bundle.IsBuiltIn)
                list.Add(FileOf(bundle.Name, hash), hash);
        }
        followers = byFile.Values.ToLookup(entry => entry.Bundle.After);
        ContentHash all = ContentHash.Of(Encoding.UTF8.GetBytes(string.Join('\n', byFile.Keys.Order(StringComparer.Ordinal))));
        Version = all.ToString()[..12];
        BundleWriter writer = new(ManifestName, all);
        writer.Add(BundleManifest.Path, list);
        manifest = writer.ToArray();
    }

    /// <summary>Where the program keeps built content: in the data folder, unless the environment names a folder that several share.</summary>
    public static string UsualFolder => Environment.GetEnvironmentVariable(FolderVariable) ?? Path.Combine(Folders.Root, "content");

    public string Version { get; }

    /// <summary>Builds a bundle of that name into the same folder, outside this process; false when it can't.</summary>
    public Func<string, bool>? BuildElsewhere { get; init; }

    /// <summary>Has bundles of those names built in that way by and by, and returns at once.</summary>
    public Action<IEnumerable<string>>? BuildAheadElsewhere { get; init; }

    /// <summary>Somebody is waiting for a bundle whose making has left hundreds of megabytes behind.</summary>
    public event Action? LargeOneDrawn;

    string ManifestName => "assetbundles_" + Version;

    string PictureFolder => Path.Combine(folder, "pictures");

    /// <summary>Every platform gets the same content. A bundle that isn't built yet is built before this returns.</summary>
    public byte[]? Read(string platform, string directory, string file)
    {
        if (file == ManifestName)
            return manifest;
        if (!byFile.TryGetValue(file, out Entry? entry) || entry.Bundle.IsBuiltIn)
            return null;
        int before = drawn;
        byte[] content = Get(entry);
        if (drawn != before && content.Length > LargeBundle)
            LargeOneDrawn?.Invoke();
        BuildAheadElsewhere?.Invoke(MissingOf(followers[entry.Bundle.Name].Select(static next => next.Bundle.Name)));
        return content;
    }

    public byte[]? ReadPicture(string name) => ServedPicture.Find(name) is { } picture ? Get(picture) : null;

    /// <summary>Makes the assets that come with the program available in this process.</summary>
    public void MountBuiltIns()
    {
        foreach (byte[] file in byFile.Values.Where(e => e.Bundle.IsBuiltIn).AsParallel().AsOrdered().Select(entry => Get(entry)))
            BuiltIn.Mount(BundleFile.Open(file, PutOnDisk(file)) ?? throw new InvalidDataException("The built-in content can't be opened"));
    }

    /// <summary>Builds one bundle or <see cref="ServedPicture"/> unless it is there already; false when there is none of that name.</summary>
    /// <param name="workers">They draw it; by default all processors do.</param>
    public bool Build(string name, Workers? workers = null)
    {
        if (Find(name) is { } wanted)
            Get(wanted, workers);
        else if (ServedPicture.Find(name) is { } picture)
            Get(picture, workers);
        else
            return false;
        return true;
    }

    /// <summary>Those of the bundles and served pictures that aren't built yet.</summary>
    public string[] MissingOf(IEnumerable<string> names) => [.. names.Where(name => FileFor(name) is { } file && !File.Exists(file))];

    /// <summary>Builds what isn't built yet, so that nobody has to wait for it later.</summary>
    public void BuildAll() => Parallel.ForEach(byFile.Values, entry => Get(entry));

    /// <summary>In a file that has no name any more, so that it goes with the program.</summary>
    SafeFileHandle? PutOnDisk(byte[] content)
    {
        // Windows may keep the name until the file is closed, so each has its own.
        string path = Path.Combine(folder, $"open.{Environment.ProcessId}-{Interlocked.Increment(ref lastOnDisk)}.new");
        try
        {
            Directory.CreateDirectory(folder);
            SafeFileHandle file = File.OpenHandle(path, FileMode.Create, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);
            File.Delete(path);
            RandomAccess.Write(file, content, 0);
            return file;
        }
        catch (Exception e) when (StorageException.IsCause(e))
        {
            Log.Info($"The built-in content stays in memory: {e.Message}");
            return null;
        }
    }

    static string FileOf(string name, ContentHash hash) => $"{name}_{hash}";

    /// <summary>The same bytes each time. They aren't held in memory, since a client asks for them only once.</summary>
    byte[] Get(Entry entry, Workers? workers = null)
    {
        (ContentBundle bundle, ContentHash hash, Lock gate) = entry;
        lock (gate)
        {
            if (ReadBuilt(entry) is { } known)
                return known;
            long start = Stopwatch.GetTimestamp();
            byte[]? built = BuildElsewhere?.Invoke(bundle.Name) == true ? ReadBuilt(entry) : null;
            if (built is null)
            {
                (IEnumerable<BundleEntry> authored, BundleMaterial wanted) = BundleBuild.Author(bundle);
                List<BundleEntry> made = materials.Get(wanted, workers ?? AllProcessors);
                authoredParts.Write(NameOf(entry), [new BundleEntry(MaterialCache.NameOf(wanted), MaterialKind, default), .. authored]);
                built = BundleBuild.Join(bundle.Name, hash, authored, made);
                Interlocked.Increment(ref drawn);
            }
            Log.Info($"Built {bundle.Name}: {built.Length / 1024} KB in {Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms");
            return built;
        }
    }

    byte[]? ReadBuilt(Entry entry) => authoredParts.Read(NameOf(entry)) is [{ Kind: MaterialKind } material, .. var authored] && materials.Read(material.Path) is { } made
        ? BundleBuild.Join(entry.Bundle.Name, entry.Hash, authored, made) : null;

    /// <summary>Kept on disk, so that it is drawn for the first lobby and not again at every start.</summary>
    byte[] Get(ServedPicture picture, Workers? workers = null)
    {
        lock (picture.Gate)
        {
            if (ReadDrawn(picture) is { } known)
                return known;
            if (BuildElsewhere?.Invoke(picture.Name) == true && ReadDrawn(picture) is { } drawnElsewhere)
                return drawnElsewhere;
            byte[] file = [];
            VectorSet.Use(() =>
            {
                (workers ?? AllProcessors)([() => file = picture.Render()]);
                return file;
            });
            pictures.Write(NameOf(picture), [new BundleEntry(picture.Name, PictureKind, file)]);
            return file;
        }
    }

    byte[]? ReadDrawn(ServedPicture picture) => pictures.Read(NameOf(picture)) is [var file] ? file.Data.ToArray() : null;

    /// <summary>Where a bundle or a served picture is kept once it has been made.</summary>
    string? FileFor(string name) =>
        Find(name) is { } entry ? Path.Combine(folder, NameOf(entry)) : ServedPicture.Find(name) is { } picture ? Path.Combine(PictureFolder, NameOf(picture)) : null;

    ContentHash HashOf(string name) => ContentHash.Of(Encoding.UTF8.GetBytes($"{codeVersion} {name}"));

    string NameOf(ServedPicture picture) => $"{picture.Name}-{HashOf(picture.Name)}";

    Entry? Find(string name) => byFile.Values.FirstOrDefault(entry => entry.Bundle.Name == name);

    static string NameOf(Entry entry) => $"{entry.Bundle.Name}-{entry.Hash}";
}
