namespace Keltro.Ocean;

using Keltro.Net;
using SlotGame.AssetBundle;

/// <summary>Fetches the bundles of fish and seas from the content server.</summary>
static class OceanBundles
{
    /// <param name="onComplete">Gets null when the bundle can't be had.</param>
    public static void Load(string name, Action<AssetBundle?> onComplete, Action<float>? onProgress) => AssetBundleSystem.Instance.Load(
        AssetBundleLoadType.Load, Address.CDN_ASSETBUNDLES, name, (success, bundle) => onComplete(success ? bundle : null), onProgress,
        AssetBundleSystem.VersionManagementType.None);

    /// <summary>The same, but a bundle that is held already is the answer at once.</summary>
    public static void LoadUnlessHeld(AssetBundle? held, string name, Action<AssetBundle?> onComplete, Action<float>? onProgress)
    {
        if (held is null)
        {
            Load(name, onComplete, onProgress);
            return;
        }
        onProgress?.Invoke(1);
        onComplete(held);
    }

    public static void Unload(string name, bool unloadAllLoadedObjects)
    {
        if (AssetBundleSystem.InstanceOrNull is { } bundles && bundles.IsLoadComplete(name))
            bundles.Unload(name, unloadAllLoadedObjects);
    }
}
