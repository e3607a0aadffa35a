namespace Keltro.User;

/// <summary>One bed of clams, with its own pickaxes.</summary>
public class ClamHarvestClamInfo
{
    /// <summary>Seven clams, a bit for each.</summary>
    const int AllClams = 127;

    int pickedClamIndex;

    public ClamHarvestClamInfo(
        ClamHarvestClamType clamType,
        int allClamIndex,
        int pickax,
        int maxPickax,
        List<RewardInfo> rewardableInfos,
        List<ClamHarvestPurchaseItemInfo>? purchaseItemInfos)
    {
        this.clamType = clamType;
        this.allClamIndex = progressiveClamIndex = allClamIndex;
        this.pickax = progressivePickax = pickax;
        this.maxPickax = maxPickax;
        this.rewardableInfos = rewardableInfos;
        this.purchaseItemInfos = purchaseItemInfos;
        UpdateIfAllClamsPicked();
        UpdateUseablePickaxe();
    }

    public ClamHarvestClamType clamType { get; }

    /// <summary>A bit for each opened clam.</summary>
    public int allClamIndex { get; private set; }

    public int pickax { get; private set; }

    public int maxPickax { get; }

    /// <summary>What the bed holds, in the order in which rewards are shown.</summary>
    public List<RewardInfo> rewardableInfos { get; }

    /// <summary>What the last pick has brought.</summary>
    public List<RewardInfo>? rewardedInfos { get; private set; }

    public List<ClamHarvestPurchaseItemInfo>? purchaseItemInfos { get; private set; }

    /// <summary>The pickaxes as the view shows them, one pick after another.</summary>
    public int progressivePickax { get; private set; }

    /// <summary>The opened clams as the view shows them.</summary>
    public int progressiveClamIndex { get; private set; }

    /// <summary>None once there is nothing left to open.</summary>
    public int useablePickaxe { get; private set; }

    public bool IsAllClamsPicked { get; private set; }

    /// <param name="pickedClamIndex">The bit of the clam that was opened.</param>
    public void Update(
        int pickax,
        int allClamIndex,
        int pickedClamIndex,
        List<RewardInfo>? rewardedInfos,
        List<ClamHarvestPurchaseItemInfo>? purchaseItemInfos)
    {
        this.pickax = pickax;
        this.allClamIndex = allClamIndex;
        this.pickedClamIndex = pickedClamIndex;
        this.rewardedInfos = rewardedInfos;
        this.purchaseItemInfos = purchaseItemInfos;
        progressivePickax--;
        progressiveClamIndex |= pickedClamIndex;
        UpdateIfAllClamsPicked();
        UpdateUseablePickaxe();
    }

    /// <summary>The bit of the clam that the last pick has opened, once.</summary>
    public int ConsumePickedClamIndex()
    {
        int consumed = pickedClamIndex;
        pickedClamIndex = 0;
        return consumed;
    }

    public void UpdateIfAllClamsPicked() => IsAllClamsPicked = allClamIndex == AllClams;

    public void UpdateUseablePickaxe() => useablePickaxe = IsAllClamsPicked ? 0 : pickax;
}
