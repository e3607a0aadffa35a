namespace SlotGame.AssetBundle;

using System.Text.RegularExpressions;
using Pelmora.Engine;

partial class AssetBundleSystem
{
    /// <summary>What the names of bundles without a variant of their own end in.</summary>
    public const string DEFAULT_VARIANT = ".bundle";

    public const string HashPattern = "[0-9a-fA-F]{32}";

    readonly Dictionary<string, string> remoteAssetBundleNames = [];
    BundleManifest? remoteManifest;
    string displayVersion = "";

    public event Action? OnDisplayVersionChanged;

    /// <summary>Finds the logical name before the hash.</summary>
    [GeneratedRegex("([a-z0-9_]{1})+[a-z0-9]+(?=_)")]
    public static partial Regex RemoveHashPattern { get; }

    public string RemoteManifestName { get; private set; } = "";

    /// <summary>The version of the content on the server.</summary>
    public string BundleVersion { get; private set; } = "";

    /// <summary>The server's folder for this release.</summary>
    public string DirectoryName { get; private set; } = "";

    public string DisplayVersion
    {
        get => displayVersion;
        private set
        {
            if (displayVersion == value)
                return;
            displayVersion = value;
            OnDisplayVersionChanged?.Invoke();
        }
    }

    /// <summary>Loads the list of all bundles of a content version. Until then none of them can be found.</summary>
    public void SetupRemoteManifest(string url, string directoryName, string directoryDisplayName, string bundleVersion, Action<bool>? onLoadManifest)
    {
        DirectoryName = directoryName;
        BundleVersion = bundleVersion;
        DisplayVersion = directoryDisplayName + bundleVersion;
        string name = RemoteManifestName = "assetbundles_" + bundleVersion;
        remoteAssetBundleNames.Clear();
        if (string.IsNullOrEmpty(bundleVersion))
            throw new InvalidOperationException("bundleVersion 값이 비어 있어 더 이상 수행할 수 없습니다.");
        Load(AssetBundleLoadType.Load, url, name, (success, bundle) =>
        {
            // Another version may have been asked for meanwhile.
            if (success && name == RemoteManifestName)
                ReadManifest(bundle!);
            onLoadManifest?.Invoke(success);
        }, null, VersionManagementType.Hash);
    }

    void ReadManifest(AssetBundle bundle)
    {
        remoteManifest = bundle.GetAsset<BundleManifest>(BundleManifest.Path);
        foreach (string fileName in remoteManifest?.FileNames ?? [])
            remoteAssetBundleNames.TryAdd(StripHash(fileName), fileName);
    }

    /// <summary>The name by which the game knows a file of the server.</summary>
    static string StripHash(string fileName) =>
        Regex.IsMatch(fileName, HashPattern) ? RemoveHashPattern.Match(fileName).Value : fileName.Split(DEFAULT_VARIANT)[0];

    bool IsRemote(string name) => remoteManifest is not null && remoteAssetBundleNames.ContainsKey(name);

    /// <summary>The manifest is there and doesn't hold it, so that no address leads to it.</summary>
    internal bool IsUnknown(string name) =>
        remoteManifest is not null && name != RemoteManifestName && !remoteAssetBundleNames.ContainsKey(name) && !IsStreamingAsset(name);

    ContentHash GetHash(string name) =>
        IsRemote(name) && name != RemoteManifestName ? remoteManifest!.HashOf(remoteAssetBundleNames[name]) : default;
}
