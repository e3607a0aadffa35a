namespace Keltro.User;

using Nibo;
using Nibo.System;

/// <summary>
/// The player's coupons for coin packs. The shop shows two kinds at a time, so coupons of the same target and rate
/// share a slot, and a new one can only be had when it fits into one.
/// </summary>
public class MyShopCoinCoupon : IDisposable
{
    public const int TOTAL_PRESET_COUNT = 2;

    readonly GlobalTime globalTime = GlobalTime.Instance;
    readonly Dictionary<int, List<CouponItemInfo>> couponItemInfosDict = [];
    readonly Dictionary<int, CouponMergeInfo> couponMergeInfos = [];
    readonly CountState countState = new(0);
    int currInfoIndex = -1;

    public event Action? onInfoIndexChanged;

    public event Action? onTimeUpdated;

    /// <summary>A slot has run out.</summary>
    public event Action? onTimesUp;

    public event Action? onCouponClaimed;

    public event Action? onCouponCountChanged;

    public bool RunAsFake { get; set; }

    /// <summary>A coupon was taken, and the next shop reply will hold it.</summary>
    public bool IsCouponClaimed { get; set; }

    public int InfoCount => couponItemInfosDict.Count;

    /// <summary>The slot that the shop shows; -1 for none.</summary>
    public int CurrInfoIndex
    {
        get => currInfoIndex;
        set
        {
            currInfoIndex = value;
            onInfoIndexChanged.Tell(listener => listener());
        }
    }

    public void Update(ShopCouponItemData[]? datas)
    {
        couponItemInfosDict.Clear();
        if (datas is null)
            return;
        foreach (ShopCouponItemData data in datas)
        {
            if (!couponItemInfosDict.TryGetValue(data.index, out List<CouponItemInfo>? infos))
                couponItemInfosDict[data.index] = infos = [];
            infos.Add(new CouponItemInfo(
                data.coupon_id,
                data.index,
                data.bonus_rate,
                data.coupon_target,
                data.expire_time,
                data.cnt,
                data.apply?.Select(MakeAppliedCoin).ToList(),
                data.rolling_banner_img));
        }
        UpdateRemainingSec();
        if (ConsumeCouponClaimed())
            onCouponClaimed.Tell(listener => listener());
        countState.Set(datas.Sum(data => data.cnt));
        if (countState.IsStateChanged)
            onCouponCountChanged.Tell(listener => listener());
    }

    /// <summary>A slot lasts as long as its first coupon.</summary>
    public void UpdateRemainingSec()
    {
        if (couponItemInfosDict.Count == 0)
            return;
        bool isOver = false;
        foreach ((int index, List<CouponItemInfo> infos) in couponItemInfosDict)
        {
            infos[0].remainingSec = globalTime.SecondDiff(infos[0].expireTime);
            if (infos[0].remainingSec == 0)
                isOver |= couponItemInfosDict.Remove(index);
        }
        if (isOver)
            onTimesUp.Tell(listener => listener());
        onTimeUpdated.Tell(listener => listener());
    }

    public List<CouponItemInfo>? GetInfos(int index) => couponItemInfosDict.GetValueOrDefault(index);

    public bool ContainsInfos(int index) => couponItemInfosDict.ContainsKey(index);

    public CouponItemInfo? GetOne() => couponItemInfosDict.Values.FirstOrDefault()?[0];

    /// <summary>Begins to lay out new coupons beside those that the player has.</summary>
    public void PrepareMerge()
    {
        couponMergeInfos.Clear();
        foreach ((int index, List<CouponItemInfo> infos) in couponItemInfosDict)
            couponMergeInfos[index] = new CouponMergeInfo(index, infos[0]);
    }

    /// <summary>The slot for a coupon: that of its like, else the first free one, which may lie beyond what the shop can show.</summary>
    public int GetMergeIndex(string target, int bonusRate)
    {
        if (couponMergeInfos.Values.LastOrDefault(info => info.target == target && info.bonusRate == bonusRate) is { } like)
            return like.index;
        int index = 0;
        while (couponMergeInfos.ContainsKey(index))
            index++;
        return index;
    }

    public bool ContainsMergeInfos(int index) => couponMergeInfos.ContainsKey(index);

    public void Merge(int index, CouponItemInfo couponItemInfo)
    {
        couponItemInfo.index = index;
        couponMergeInfos.TryAdd(index, new CouponMergeInfo(index, couponItemInfo));
    }

    /// <summary>Whether the shop could show everything that the coupon brings.</summary>
    public bool CanMerge(CouponInfo info)
    {
        PrepareMerge();
        foreach (CouponItemInfo item in info.itemInfos)
        {
            int index = GetMergeIndex(item.target, item.bonusRate);
            if (index >= TOTAL_PRESET_COUNT)
                return false;
            Merge(index, item);
        }
        return true;
    }

    public bool ConsumeCouponClaimed()
    {
        bool consumed = IsCouponClaimed;
        IsCouponClaimed = false;
        return consumed;
    }

    public void Dispose()
    {
        onInfoIndexChanged = null;
        onTimeUpdated = null;
        onTimesUp = null;
    }

    static MultiplierAppliedCoinInfo MakeAppliedCoin(ShopCouponAppliedCoinData data) =>
        new() { itemid = data.itemid ?? "", coin = data.coin, isActivated = true };
}
