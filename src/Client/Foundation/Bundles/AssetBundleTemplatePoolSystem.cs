namespace SlotGame.AssetBundle;

using Pelmora.Engine;

/// <summary>Where the pools of bundled templates keep their idle copies.</summary>
public sealed class AssetBundleTemplatePoolRoot : SceneSingleton<AssetBundleTemplatePoolRoot>;

/// <summary>A pool of copies of one bundled template, one for each kind of component. Once built it stays.</summary>
public sealed class AssetBundleTemplatePoolSystem<K> : Singleton<AssetBundleTemplatePoolSystem<K>> where K : Component
{
    SceneObjectPool<K>? pool;
    SceneObject? poolRoot;

    /// <summary>Loads the bundle and builds the pool, unless that is done. Progress comes in percent.</summary>
    public void LoadPool(string url, string assetBundleName, string templateName, int poolCount, Action<bool>? onComplete, Action<int>? onProgress)
    {
        if (pool is not null)
        {
            onProgress?.Invoke(100);
            onComplete?.Invoke(true);
            return;
        }
        AssetBundleSystem.Instance.Load(AssetBundleLoadType.Load, url, assetBundleName, (success, bundle) =>
        {
            if (success)
                SetupPool(bundle!, templateName, poolCount);
            onComplete?.Invoke(pool is not null);
        }, progress => onProgress?.Invoke((int)(progress * 100)), AssetBundleSystem.VersionManagementType.None);
    }

    public void SetupPool(AssetBundle bundle, string templateName, int poolCount)
    {
        if (pool is not null)
            return;
        if (bundle.GetAsset<K>(templateName) is not { } template)
        {
            Log.Error($"Bundle {bundle.Name} has no template \"{templateName}\" with a {typeof(K).Name}");
            return;
        }
        poolRoot = new SceneObject(templateName + "Pool", AssetBundleTemplatePoolRoot.Instance.Transform);
        pool = new SceneObjectPool<K>(poolRoot, poolCount, () => template.CopyObject(), autoPooling: true, autoActivating: true);
    }

    public K? Get(Transform? parent = null)
    {
        K? instance = pool?.Get();
        if (instance is not null && parent is not null)
            instance.Transform.SetParent(parent, false);
        return instance;
    }

    public void Return(K instance) => pool?.Return(instance);
}
