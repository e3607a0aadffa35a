namespace Keltro.UI;

using Keltro.Util;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;

/// <summary>Lends out copies of a template that has a bundle of its own. The template is named like its component.</summary>
public abstract class LendingSystem<TSystem, TItem> : SceneSingleton<TSystem>
    where TSystem : LendingSystem<TSystem, TItem>, new()
    where TItem : Component
{
    SceneObjectPool<TItem>? pool;

    protected abstract string BundleName { get; }

    /// <summary>How many are made at once.</summary>
    protected abstract int SizeAtFirst { get; }

    public TItem Get(Transform? parent)
    {
        TItem item = pool!.Get();
        if (parent is not null)
            item.Transform.SetParent(parent, false);
        return item;
    }

    public void Return(TItem item) => pool!.Return(item);

    public void SetupPool(AssetBundle bundle)
    {
        if (pool is not null)
            return;
        TItem template = bundle.GetAsset<TItem>(typeof(TItem).Name)!;
        SceneObject poolRoot = new("PoolRoot", Transform, rect: true);
        pool = new SceneObjectPool<TItem>(poolRoot, SizeAtFirst, () => template.CopyObject(), autoPooling: true, autoActivating: true);
    }

    /// <summary>Has to succeed before the first <see cref="Get"/>.</summary>
    protected void LoadBundle(Action<bool>? onComplete, Action<int>? onProgress) =>
        SharedBundles.LoadOnce(pool is not null, BundleName, SetupPool, onComplete, onProgress);
}
