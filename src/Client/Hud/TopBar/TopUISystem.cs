namespace Keltro.UI;

using Keltro.Util;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using AssetBundleName = Keltro.Util.AssetBundleName;

/// <summary>Lends out top bars, for screens that are wide and for those that are tall.</summary>
public class TopUISystem : SceneSingleton<TopUISystem>
{
    const int BarsAtFirst = 3;

    SceneObjectPool<TopUI>? pool;
    SceneObjectPool<TopUI> poolPortrait;

    /// <summary>Has to succeed before the first <see cref="Get"/>.</summary>
    public void Preload(Action<bool>? onComplete, Action<int>? onProgress) =>
        SharedBundles.LoadOnce(pool is not null, AssetBundleName.TOP_UI, SetupPool, onComplete, onProgress);

    /// <summary>A bar as new. Which items it shows is up to whoever takes it.</summary>
    public TopUI Get(Transform? parent, bool isLandscape, bool bgVisible)
    {
        TopUI topUI = (isLandscape ? pool! : poolPortrait).Get();
        topUI.Reset();
        topUI.SetBgVisible(bgVisible);
        if (parent is not null)
            topUI.Transform.SetParent(parent, false);
        return topUI;
    }

    public void Return(TopUI topUI) => (topUI.IsPortrait ? poolPortrait : pool!).Return(topUI);

    void SetupPool(AssetBundle bundle)
    {
        if (pool is not null)
            return;
        SceneObject poolRoot = new("PoolRoot", Transform, rect: true);
        poolPortrait = MakePool(poolRoot, bundle.GetAsset<TopUI>("TopUIPortrait")!, true);
        pool = MakePool(poolRoot, bundle.GetAsset<TopUI>("TopUI")!, false);
    }

    static SceneObjectPool<TopUI> MakePool(SceneObject root, TopUI template, bool isPortrait) => new(root, BarsAtFirst, () =>
    {
        TopUI topUI = template.CopyObject();
        topUI.IsPortrait = isPortrait;
        return topUI;
    }, autoPooling: true, autoActivating: true);
}
