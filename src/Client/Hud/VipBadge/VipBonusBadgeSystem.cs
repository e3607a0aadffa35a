namespace Keltro.UI;

using Keltro.Util;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using AssetBundleName = Keltro.Util.AssetBundleName;

/// <summary>Lends out the badges that add the player's VIP bonus to a reward.</summary>
public class VipBonusBadgeSystem : SceneSingleton<VipBonusBadgeSystem>
{
    const int BadgesAtFirst = 1;

    SceneObjectPool<VipBonusBadge>? pool;

    /// <summary>Has to succeed before the first <see cref="Get"/>.</summary>
    public void Preload(Action<bool>? onComplete, Action<int>? onProgress) =>
        SharedBundles.LoadOnce(pool is not null, AssetBundleName.VIP_BONUS_BADGE, SetupPool, onComplete, onProgress);

    public VipBonusBadge Get(Transform? parent)
    {
        VipBonusBadge badge = pool!.Get();
        if (parent is not null)
            badge.Transform.SetParent(parent, false);
        return badge;
    }

    public void Return(VipBonusBadge badge) => pool!.Return(badge);

    void SetupPool(AssetBundle bundle)
    {
        if (pool is not null)
            return;
        VipBonusBadge template = bundle.GetAsset<VipBonusBadge>("VipBonusBadge")!;
        SceneObject poolRoot = new("PoolRoot", Transform, rect: true);
        pool = new SceneObjectPool<VipBonusBadge>(poolRoot, BadgesAtFirst, () => template.CopyObject(), autoPooling: true, autoActivating: true);
    }
}
