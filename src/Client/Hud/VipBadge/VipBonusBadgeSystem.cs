namespace Keltro.UI;

using AssetBundleName = Keltro.Util.AssetBundleName;

/// <summary>Lends out the badges that add the player's VIP bonus to a reward.</summary>
public class VipBonusBadgeSystem : LendingSystem<VipBonusBadgeSystem, VipBonusBadge>
{
    protected override string BundleName => AssetBundleName.VIP_BONUS_BADGE;

    protected override int SizeAtFirst => 1;

    public void Preload(Action<bool>? onComplete, Action<int>? onProgress) => LoadBundle(onComplete, onProgress);
}
