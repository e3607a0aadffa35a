/*
 * Serves icon sprites from a single bundle, which Setup loads or reuses if held. Initialize must
 * run before icons are asked for, since it fills in the name prefixes by type.
 */
namespace Keltro.Ocean;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using AssetBundleName = Keltro.Util.AssetBundleName;

/// <summary>Small pictures of fish and swimmers for lists, rewards and books.</summary>
public class FishIconSystem : Singleton<FishIconSystem>
{
    readonly Dictionary<SeaItemType, string> assetPrefixByType = [];
    AssetBundle? assetBundle;

    public void Initialize()
    {
        assetPrefixByType[SeaItemType.f] = "FishIcon";
        assetPrefixByType[SeaItemType.s] = "SwimmerIcon";
    }

    public void Setup(Action<bool>? onComplete, Action<float>? onProgress) => OceanBundles.LoadUnlessHeld(assetBundle, AssetBundleName.ICON_FISH, bundle =>
    {
        assetBundle = bundle;
        onComplete?.Invoke(bundle is not null);
    }, onProgress);

    public string? GetAssetPrefix(SeaItemType type) => assetPrefixByType.GetValueOrDefault(type);

    /// <summary>
    /// Type s with id 3 reads "SwimmerIcon3". Without a bundle the answer is null.
    /// </summary>
    public Sprite? GetFishIcon(SeaItemType type, int id) => assetBundle?.GetSprite($"{GetAssetPrefix(type)}{id}");

    public void Unload()
    {
        OceanBundles.Unload(AssetBundleName.ICON_FISH, true);
        // Forgetting the bundle makes the next Setup load it again.
        assetBundle = null;
    }
}
