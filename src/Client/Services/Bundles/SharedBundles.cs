namespace Keltro.Util;

using Keltro.Net;
using SlotGame.AssetBundle;

/// <summary>Gets the bundles that stay loaded as long as the program runs.</summary>
static class SharedBundles
{
    /// <param name="onProgress">In percent.</param>
    public static void Load(string name, Action<bool, AssetBundle?> onComplete, Action<int>? onProgress) => AssetBundleSystem.Instance.Load(
        AssetBundleLoadType.Load, Address.CDN_ASSETBUNDLES, name, onComplete, progress => onProgress?.Invoke((int)(progress * 100)),
        AssetBundleSystem.VersionManagementType.None);

    /// <summary>The same for a service that needs its bundle once.</summary>
    public static void LoadOnce(bool isLoaded, string name, Action<AssetBundle> setUp, Action<bool>? onComplete, Action<int>? onProgress)
    {
        if (isLoaded)
        {
            onProgress?.Invoke(100);
            onComplete?.Invoke(true);
            return;
        }
        Load(name, (success, bundle) =>
        {
            if (bundle is not null)
                setUp(bundle);
            onComplete?.Invoke(success);
        }, onProgress);
    }
}
