namespace Pelmora.Engine;

/// <summary>The list of all bundles of one content version, with the hash of what each was made from.</summary>
public sealed class BundleManifest : DataAsset
{
    /// <summary>The path under which a manifest bundle holds its manifest.</summary>
    public const string Path = "assetbundlemanifest";

    [Authored] List<string> fileNames = [];
    [Authored] List<ContentHash> hashes = [];

    public IReadOnlyList<string> FileNames => fileNames;

    public void Add(string fileName, ContentHash hash)
    {
        fileNames.Add(fileName);
        hashes.Add(hash);
    }

    /// <summary>Zero for a file that isn't listed.</summary>
    public ContentHash HashOf(string fileName) => fileNames.IndexOf(fileName) is >= 0 and int index ? hashes[index] : default;
}
