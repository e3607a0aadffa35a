/*
 * Lists bundles with a flag that tells whether each is a streaming asset. AssetBundleSystem asks
 * by the name without its variant, and the other methods go by the full name.
 */
namespace SlotGame.AssetBundle;

using Pelmora.Engine;

/// <summary>The bundles that ship with the program.</summary>
public sealed class StreamingAssetBundles : DataAsset
{
    public List<StreamingAssetBundleInfo> infos = [];

    public bool IsStreamingAsset(string fullName) => Find(fullName)?.isStreamingAsset ?? false;

    /// <summary>
    /// If several entries differ only in their variant, the first one decides.
    /// </summary>
    public bool IsStreamingAssetByName(string name) => infos.Find(info => info.name == name)?.isStreamingAsset ?? false;

    /// <summary>
    /// Changes listed entries only; an unknown name is ignored, not added.
    /// </summary>
    public void SetStreamingAsset(string fullName, bool value) => Find(fullName)?.UpdateValue(fullName, value);

    StreamingAssetBundleInfo? Find(string fullName) => infos.Find(info => info.fullName == fullName);
}

[AuthoredRecord]
public sealed class StreamingAssetBundleInfo
{
    /// <summary>The file's name with its variant.</summary>
    public string fullName = "";
    public string name = "";
    public string variant = "";

    /// <summary>What stands before the first underscore of the name.</summary>
    public string header = "";
    public bool isStreamingAsset;

    public void UpdateValue(string fullName, bool isStreamingAsset)
    {
        // Splits at the first dot only: "slot_7.a.b" gives the name "slot_7", the variant "a.b"
        // and the header "slot".
        string[] parts = fullName.Split('.', 2);
        this.fullName = fullName;
        this.isStreamingAsset = isStreamingAsset;
        name = parts[0];
        variant = parts.Length > 1 ? parts[1] : "";
        header = name.Split('_')[0];
    }

    public override string ToString() => $"streaming: {isStreamingAsset}, header: {header} name: {name} fullname: {fullName}";
}
