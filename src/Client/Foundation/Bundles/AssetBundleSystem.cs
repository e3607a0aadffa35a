namespace SlotGame.AssetBundle;

using Pelmora.Engine;

/// <summary>Gets every content package that the game needs, and keeps it under its logical name until it is unloaded.</summary>
public sealed partial class AssetBundleSystem : SceneSingleton<AssetBundleSystem>
{
    readonly Dictionary<string, AssetBundleInfo> assetBundleInfos = [];
    readonly Dictionary<string, Loading> assetBundleLoaders = [];
    string platformName = "";
    StreamingAssetBundles? streamingAssetBundles;
    VersionManagementType streamingAssetVersionManagementType;
    bool initOnce;

    public enum VersionManagementType
    {
        /// <summary>Downloaded every time.</summary>
        None = 0,

        /// <summary>Cached under the content hash that the manifest lists.</summary>
        Hash = 1,

        /// <summary>Cached under a version number.</summary>
        Version = 2,
    }

    /// <summary>Raised for every try, with the address and whether the bundle ships with the program.</summary>
    public event Action<string, bool>? OnStart;

    public event Action<string>? OnSuccess;

    public event Action<string>? OnFail;

    public bool DevelopMode { get; private set; }

    /// <summary>Only the first call counts.</summary>
    public void Initialize(
        bool developMode, string platformName, StreamingAssetBundles? streamingAssetBundles,
        NetConfig? assetBundleLoaderNetConfig, VersionManagementType streamingAssetVersionManagementType)
    {
        if (initOnce)
            return;
        initOnce = true;
        DevelopMode = false;
        this.platformName = platformName;
        this.streamingAssetBundles = streamingAssetBundles;
        this.streamingAssetVersionManagementType = streamingAssetVersionManagementType;
        AssetBundleLoader.NetConfig = assetBundleLoaderNetConfig ?? new NetConfig(0, 1, 0);
    }

    public bool IsInitialize() => initOnce;

    /// <summary>
    /// Calls back with the bundle, or with none when it can't be had; at once when it is loaded already. While it is on
    /// its way, further callers join the same download.
    /// </summary>
    public void Load(
        AssetBundleLoadType loadType, string url, string assetBundleName, Action<bool, AssetBundle?>? onLoadComplete,
        Action<float>? onLoadProgress, VersionManagementType versionManagementType)
    {
        if (assetBundleLoaders.TryGetValue(assetBundleName, out Loading? running))
        {
            running.Progress += onLoadProgress;
            running.Followers.Add(success =>
            {
                if (success)
                    Load(loadType, url, assetBundleName, onLoadComplete, onLoadProgress, versionManagementType);
                else
                    onLoadComplete?.Invoke(false, null);
            });
            return;
        }
        if (assetBundleInfos.TryGetValue(assetBundleName, out AssetBundleInfo? loaded))
        {
            loaded.Users++;
            onLoadComplete?.Invoke(true, loaded.assetBundle);
            return;
        }
        if (IsUnknown(assetBundleName))
        {
            Log.Info($"There is no bundle \"{assetBundleName}\"");
            onLoadComplete?.Invoke(false, null);
            return;
        }
        Loading loading = new() { Progress = onLoadProgress };
        assetBundleLoaders[assetBundleName] = loading;
        CreateLoader(loadType, url, assetBundleName, ChooseManagement(assetBundleName, versionManagementType))
            .OnStart(data => OnStart?.Invoke(data.url, IsStreamingAsset(data.assetBundleName)))
            .OnProgress(progress =>
            {
                foreach (Action<float> listener in Delegate.EnumerateInvocationList(loading.Progress))
                    Tell(() => listener(progress));
            })
            .OnComplete(data => Complete(data, loading, onLoadComplete))
            .Load();
    }

    /// <summary>For callers that need a bundle only for a moment: it is unloaded when nobody else has loaded it meanwhile.</summary>
    public void Return(string assetBundleName)
    {
        if (assetBundleInfos.TryGetValue(assetBundleName, out AssetBundleInfo? info) && --info.Users < 1)
            Unload(assetBundleName, false);
    }

    /// <summary>With the flag, everything taken from the bundle is destroyed as well.</summary>
    public void Unload(string assetBundleName, bool unloadAllLoadedObjects)
    {
        if (assetBundleInfos.Remove(assetBundleName, out AssetBundleInfo? info))
            info.originalAssetBundle.Close(unloadAllLoadedObjects);
    }

    public void UnloadAll(bool unloadAllLoadedObjects)
    {
        foreach (AssetBundleInfo info in assetBundleInfos.Values)
            info.originalAssetBundle.Close(unloadAllLoadedObjects);
        assetBundleInfos.Clear();
    }

    public bool IsLoadComplete(string name) => assetBundleInfos.ContainsKey(name);

    public AssetBundle? GetLoadedAssetBundle(string name) => assetBundleInfos.GetValueOrDefault(name)?.assetBundle;

    public BundleFile? GetLoadedOriginalAssetBundle(string name) => assetBundleInfos.GetValueOrDefault(name)?.originalAssetBundle;

    public string[] GetAllLoadedAssetBundleNames() => [.. assetBundleInfos.Keys];

    void Complete(AssetBundleLoader.Data data, Loading loading, Action<bool, AssetBundle?>? onLoadComplete)
    {
        assetBundleLoaders.Remove(data.assetBundleName);
        if (data.assetBundle is { } bundle)
            assetBundleInfos[data.assetBundleName] = new AssetBundleInfo(
                data.assetBundleName, data.hash, bundle, new AssetBundle(data.assetBundleName, data.hash, bundle));
        (data.isSuccess ? OnSuccess : OnFail)?.Invoke(data.url);
        Tell(() => onLoadComplete?.Invoke(data.isSuccess, GetLoadedAssetBundle(data.assetBundleName)));
        foreach (Action<bool> follower in loading.Followers)
            Tell(() => follower(data.isSuccess));
    }

    /// <summary>One caller's trouble must not keep the others waiting.</summary>
    void Tell(Action callback)
    {
        try { callback(); }
        catch (Exception e) { Log.Exception(e, this, "a caller's answer to a bundle"); }
    }

    VersionManagementType ChooseManagement(string name, VersionManagementType wanted) =>
        IsStreamingAsset(name) ? streamingAssetVersionManagementType
        : IsRemote(name) ? VersionManagementType.Hash
        : wanted;

    AssetBundleLoader CreateLoader(AssetBundleLoadType loadType, string url, string name, VersionManagementType management) => management switch
    {
        VersionManagementType.Version => new(loadType, this, url, name, -1),

        // What ships with the program needs no second copy, which would outlive the program's next version.
        VersionManagementType.Hash when IsStreamingAsset(name) => new(loadType, this, MakeUrl(url, name), name),
        VersionManagementType.Hash => new(loadType, this, MakeUrl(url, name), name, GetHash(name)),
        _ => new(loadType, this, url, name),
    };

    string MakeUrl(string baseUrl, string name) => new Uri(IsStreamingAsset(name)
        ? $"{Folders.BuiltInBundles}/{name}"
        : $"{baseUrl}/{platformName}/{DirectoryName}/{remoteAssetBundleNames.GetValueOrDefault(name, name)}").AbsoluteUri;

    bool IsStreamingAsset(string name) => streamingAssetBundles?.IsStreamingAssetByName(name) ?? false;

    /// <summary>A bundle in use. Closing the file is left to whoever unloads it.</summary>
    sealed record AssetBundleInfo(string name, ContentHash hash, BundleFile originalAssetBundle, AssetBundle assetBundle)
    {
        /// <summary>How many loads have been answered with it.</summary>
        public int Users { get; set; } = 1;
    }

    /// <summary>A bundle on its way, with those who asked for it after the first.</summary>
    sealed class Loading
    {
        public Action<float>? Progress { get; set; }

        public List<Action<bool>> Followers { get; } = [];
    }
}
