namespace Keltro.UI;

using Keltro.Util;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using AssetBundleName = Keltro.Util.AssetBundleName;

/// <summary>Lends out bottom bars to popups whose rewards fly into them.</summary>
public class GameBottomUISystem : SceneSingleton<GameBottomUISystem>
{
    const int BarsAtFirst = 2;

    SceneObjectPool<GameBottomUI>? pool;

    /// <summary>Has to succeed before the first <see cref="Get"/>.</summary>
    public void LoadPool(Action<bool>? onComplete, Action<int>? onProgress) =>
        SharedBundles.LoadOnce(pool is not null, AssetBundleName.GAME_BOTTOM_UI, SetupPool, onComplete, onProgress);

    public void SetupPool(AssetBundle assetBundle)
    {
        if (pool is not null)
            return;
        GameBottomUI template = assetBundle.GetAsset<GameBottomUI>("GameBottomUI")!;
        SceneObject poolRoot = new("PoolRoot", Transform, rect: true);
        pool = new SceneObjectPool<GameBottomUI>(poolRoot, BarsAtFirst, () => template.CopyObject(), autoPooling: true, autoActivating: true);
    }

    public GameBottomUI Get(Transform? parent)
    {
        GameBottomUI bar = pool!.Get();
        if (parent is not null)
            bar.Transform.SetParent(parent, false);
        return bar;
    }

    public void Return(GameBottomUI bar) => pool!.Return(bar);
}
