namespace Keltro.Ocean;

using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using AssetBundleName = Keltro.Util.AssetBundleName;

/// <summary>Small views of the seas for maps, popups and loading screens. Each belongs to whoever asked for it.</summary>
public class SeaThumbnailSystem : Singleton<SeaThumbnailSystem>
{
    public const string SEA_THUMBNAIL_OBJECT_PREFIX = "SeaThumbnail_";
    public const string SEA_THUMBNAIL_EMPTY_ASSET = "SeaThumbnailEmpty";
    public const string SEA_THUMBNAIL_EMPTY_WITH_COMING_ASSET = "SeaThumbnailEmptyWithComing";
    public const string SEA_THUMBNAIL_COMINGSOON_ASSET = "SeaThumbnailComingSoon";

    AssetBundle? assetBundle;

    public void Load(Action<bool>? onComplete, Action<float>? onProgress) =>
        OceanBundles.LoadUnlessHeld(AssetBundleSystem.Instance.GetLoadedAssetBundle(AssetBundleName.SEA_THUMBNAIL), AssetBundleName.SEA_THUMBNAIL, bundle =>
        {
            assetBundle = bundle;
            onComplete?.Invoke(bundle is not null);
        }, onProgress);

    public void Unload(bool unloadAllLoadedObject)
    {
        OceanBundles.Unload(AssetBundleName.SEA_THUMBNAIL, unloadAllLoadedObject);
        assetBundle = null;
    }

    public string GetAssetName(int id) => $"{SEA_THUMBNAIL_OBJECT_PREFIX}{id}";

    public bool ContainsID(int id) => assetBundle?.ContainsAssetName(GetAssetName(id)) ?? false;

    /// <summary>Answers at once with null for an unknown sea.</summary>
    public void Get(int id, Action<SceneObject?> onComplete)
    {
        if (ContainsID(id))
            Get(GetAssetName(id), onComplete);
        else
            onComplete(null);
    }

    public void Get(string assetName, Action<SceneObject?> onComplete)
    {
        if (assetBundle is null)
            onComplete(null);
        else
            assetBundle.GetSceneObjectAsync(assetName, onComplete, true);
    }

    public void GetEmpty(Action<SceneObject?> onComplete) => Get(SEA_THUMBNAIL_EMPTY_ASSET, onComplete);

    public void GetEmptyWithComing(Action<SceneObject?> onComplete) => Get(SEA_THUMBNAIL_EMPTY_WITH_COMING_ASSET, onComplete);

    public void GetComingSoon(Action<SceneObject?> onComplete) => Get(SEA_THUMBNAIL_COMINGSOON_ASSET, onComplete);
}
