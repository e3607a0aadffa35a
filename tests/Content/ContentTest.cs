namespace Pelmora.Content.Tests;

using Pelmora.Engine;

/// <summary>A folder of its own for built content, and a headless world so that bundles can be read.</summary>
public abstract class ContentTest : IDisposable
{
    readonly HeadlessHost host = new();

    protected ContentTest() => Log.ToConsole = false;

    protected string Folder { get; } = Directory.CreateTempSubdirectory("pelmora-tests-").FullName;

    public void Dispose()
    {
        host.Dispose();
        if (Directory.Exists(Folder))
            Directory.Delete(Folder, true);
        GC.SuppressFinalize(this);
    }

    /// <summary>A bundle as the client gets it: through the manifest, checked against its hash.</summary>
    protected static BundleFile Fetch(ContentStore store, string name)
    {
        byte[] list = store.Read("window", "any", "assetbundles_" + store.Version)!;
        BundleManifest manifest = BundleFile.Open(list)!.Load<BundleManifest>(BundleManifest.Path)!;
        string file = manifest.FileNames.Single(f => f.StartsWith(name + "_") && f.Length == name.Length + 33);
        byte[] data = store.Read("window", "any", file)!;
        Assert.True(BundleFile.IsSound(data, manifest.HashOf(file)));
        return BundleFile.Open(data)!;
    }

    /// <summary>Builds a bundle with whatever the function asks for.</summary>
    protected BundleFile Build(Action<BundleBuild> ask) => Fetch(new ContentStore(Folder, [new ContentBundle("made", ask)], "1"), "made");
}
