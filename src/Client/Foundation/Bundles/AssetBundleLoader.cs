/*
 * Runs the download of one bundle as a routine on the owner component. A constructor fills data
 * and thereby picks the cache mode, the chained On methods store the callbacks, and Load starts
 * LoadRoutine. That routine makes a new BundleDownload for each try and hands the finished one to
 * Take, which writes the outcome into data. The completion callback gets that data after success
 * and failure alike, so its receiver has to look at isSuccess.
 */
namespace SlotGame.AssetBundle;

using System.Collections;
using Pelmora.Engine;

/// <summary>Fetches one bundle, trying again as often as <see cref="NetConfig"/> allows, and reports what comes of it.</summary>
public sealed class AssetBundleLoader
{
    readonly Component owner;
    Data data;
    Action<Data>? onStart;
    Action<float>? onLoadProgress;
    Action<Data>? onLoadComplete;
    bool isLoading;
    bool isAbort;
    int retryCount;

    /// <summary>
    /// Puts the shared settings back to a single try when World.Beginning is raised, so that values
    /// set before do not carry over.
    /// </summary>
    static AssetBundleLoader() => World.Beginning += () => NetConfig = OneTry;

    /// <summary>Passes the cache by.</summary>
    public AssetBundleLoader(AssetBundleLoadType loadType, Component owner, string url, string assetBundleName)
    {
        this.owner = owner;
        // The empty list lets callbacks go through assetNames even after a failed load.
        data = new Data { loadType = loadType, url = url, assetBundleName = assetBundleName, version = -1, assetNames = [] };
    }

    /// <summary>Caches the bundle under its content hash.</summary>
    public AssetBundleLoader(AssetBundleLoadType loadType, Component owner, string url, string assetBundleName, ContentHash hash)
        : this(loadType, owner, url, assetBundleName)
    {
        data.hash = hash;
        data.enableVersionManagement = true;
    }

    /// <summary>Caches the bundle under a version number.</summary>
    public AssetBundleLoader(AssetBundleLoadType loadType, Component owner, string url, string assetBundleName, int version)
        : this(loadType, owner, url, assetBundleName)
    {
        data.version = version;
        data.enableVersionManagement = true;
    }

    /// <summary>Shared by all loaders.</summary>
    public static NetConfig NetConfig { get; set; } = OneTry;

    /// <summary>
    /// Builds a new object on each read, because the fields of NetConfig are writable and a kept
    /// instance could be changed through the property.
    /// </summary>
    static NetConfig OneTry => new(0, 1, 0);

    /// <summary>Called for every try.</summary>
    public AssetBundleLoader OnStart(Action<Data> callback)
    {
        onStart = callback;
        return this;
    }

    public AssetBundleLoader OnProgress(Action<float> callback)
    {
        onLoadProgress = callback;
        return this;
    }

    public AssetBundleLoader OnComplete(Action<Data> callback)
    {
        onLoadComplete = callback;
        return this;
    }

    /// <summary>
    /// Calling this during a load starts no second routine, but it does withdraw an earlier Abort.
    /// </summary>
    public AssetBundleLoader Load()
    {
        isAbort = false;
        if (!isLoading)
            owner.StartRoutine(LoadRoutine());
        return this;
    }

    /// <summary>Fails this try and those that are left.</summary>
    public void Abort() => isAbort = true;

    IEnumerator LoadRoutine()
    {
        isLoading = true;
        // Counts the tries that are left, the current one included: a retry of 3 runs with 3, 2
        // and 1. With 0 nothing is downloaded and the routine goes straight to the final
        // callbacks.
        for (retryCount = NetConfig.retry; retryCount > 0; retryCount--)
        {
            onStart?.Invoke(data);
            BundleDownload download = BundleDownload.Start(data.url, CacheKey, NetConfig.timeout);
            while (!download.IsDone)
            {
                onLoadProgress?.Invoke(download.Progress);
                // Abort only sets the flag; it takes effect here, on the next pass of the routine.
                if (isAbort)
                    download.Abort();
                yield return null;
            }
            if (Take(download))
                break;
            Log.Warning($"Bundle {data.assetBundleName} did not come from {data.url}: {download.Error}");
            // The player has waited long enough.
            if (download.HasTimedOut)
                break;
            yield return Wait.Seconds(NetConfig.interval);
        }
        // Cleared before the callbacks, so that a completion callback can call Load again on this
        // loader.
        isLoading = false;
        // Progress ends at 1 even when the load has failed.
        onLoadProgress?.Invoke(1);
        onLoadComplete?.Invoke(data);
    }

    /// <summary>
    /// No key without version management; otherwise a hash that isn't zero goes before the version
    /// number.
    /// </summary>
    BundleKey? CacheKey =>
        !data.enableVersionManagement ? null
        : data.IsValidHash() ? new BundleKey(data.hash)
        : new BundleKey(default, (uint)data.version);

    bool Take(BundleDownload download)
    {
        // A bundle that arrives in spite of an Abort counts as a failure and is closed below.
        data.isSuccess = download.Bundle is not null && !isAbort;
        if (!data.isSuccess)
        {
            download.Bundle?.Close(true);
            return false;
        }
        // Read before the bundle is closed, so that a DownloadOnly load still reports its names.
        data.assetNames = download.Bundle!.Paths;
        if (data.loadType == AssetBundleLoadType.DownloadOnly)
            download.Bundle.Close(true);
        else
            data.assetBundle = download.Bundle;
        return true;
    }

    /// <summary>What is known about a load, as every callback gets it.</summary>
    public struct Data
    {
        public bool isSuccess;
        public AssetBundleLoadType loadType;
        public string assetBundleName;
        public string url;

        /// <summary>Zero when there is none to go by.</summary>
        public ContentHash hash;

        /// <summary>-1 means none.</summary>
        public int version;
        public IReadOnlyList<string> assetNames;
        public bool enableVersionManagement;
        /// <summary>
        /// Stays null after a DownloadOnly load, even a successful one. Otherwise the loader leaves
        /// the bundle open, and closing it is up to the receiver.
        /// </summary>
        public BundleFile? assetBundle;

        public readonly bool IsValidHash() => enableVersionManagement && !hash.IsZero;

        public readonly bool IsValidVersion() => enableVersionManagement && version >= 0;
    }
}
