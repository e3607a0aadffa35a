namespace Keltro.Build;

using Pelmora.Engine;

/// <summary>Which content this build was made with; written together with the bundles.</summary>
public sealed class AssetBundleVersion : DataAsset
{
    public string directoryName = "";
    public int version;
}
