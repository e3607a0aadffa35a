/*
 * Loads an asset bundle and serves its sprites by number. Get and GetAsync find nothing until the
 * load has called back: only then is the bundle stored, and ReadAssetNames maps the numbers to
 * asset paths. Derived classes supply the bundle's name.
 */
namespace Keltro;

using System.Globalization;
using System.Text.RegularExpressions;
using Keltro.Util;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;

/// <summary>The icons of one bundle by the numbers in their names.</summary>
public abstract partial class BaseIconSystem<T> : Singleton<T> where T : BaseIconSystem<T>
{
    readonly Dictionary<int, string> assetNames = [];
    AssetBundle? assetBundle;

    public int AssetCount => assetNames.Count;

    public IReadOnlyCollection<int> AssetKeys => assetNames.Keys;

    public void Initialize(string assetBundleName, Action<bool>? onComplete, Action<int>? onProgress) => SharedBundles.Load(assetBundleName, (success, bundle) =>
    {
        assetBundle = bundle;
        ReadAssetNames(assetBundleName);
        // Called after the bundle and the names are in place, so the callback can already ask for
        // icons.
        onComplete?.Invoke(success);
    }, onProgress);

    public Sprite? Get(int picIndex) => GetIconName(picIndex) is { } name ? assetBundle?.GetSprite(name) : null;

    /// <summary>
    /// An unknown number, or a bundle that isn't there yet, is answered with null before this
    /// returns.
    /// </summary>
    public void GetAsync(int picIndex, Action<Sprite?> onComplete)
    {
        if (assetBundle is { } bundle && GetIconName(picIndex) is { } name)
            bundle.GetSpriteAsync(name, onComplete);
        else
            onComplete(null);
    }

    public string? GetIconName(int picIndex) => assetNames.GetValueOrDefault(picIndex);

    /// <summary>Icons lie at the top of their bundle; what they are made of lies in folders.</summary>
    void ReadAssetNames(string assetBundleName)
    {
        assetNames.Clear();
        // The first run of digits counts, so "icon_12_3" becomes 12. Names without digits or with
        // a number beyond int are left out, and of two paths with the same number the first stays.
        foreach (string path in AssetBundleSystem.Instance.GetLoadedOriginalAssetBundle(assetBundleName)?.Paths ?? [])
            if (!path.Contains('/') && int.TryParse(FirstNumber.Match(path).Value, CultureInfo.InvariantCulture, out int number))
                assetNames.TryAdd(number, path);
    }

    [GeneratedRegex(@"\d+", RegexOptions.CultureInvariant)]
    private static partial Regex FirstNumber { get; }
}
