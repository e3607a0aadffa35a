namespace Keltro.User;

using Keltro.Popup;
using global::SlotGame;

/// <summary>One product of the shop.</summary>
public abstract class ShopProductItemInfo(
    ShopProductItemType itemType,
    int itemIndex,
    string? itemID,
    long vipPoint,
    float price,
    CommonRewardData[]? benefits)
{
    public ShopProductItemType itemType { get; } = itemType;

    /// <summary>The place in its list.</summary>
    public int itemIndex { get; } = itemIndex;

    /// <summary>The id under which the store sells it.</summary>
    public string itemID { get; } = itemID ?? "";

    public int? shopOfferID { get; protected init; }

    public long coinOrigin { get; protected init; }

    /// <summary>With the player's VIP class.</summary>
    public long coinVip { get; protected init; }

    /// <summary>With everything that holds for all players of the class.</summary>
    public long coin { get; protected init; }

    /// <summary>With the coupon that fits; 0 without one.</summary>
    public long coinCoupon { get; private set; }

    public long vipPoint { get; } = vipPoint;

    public float price { get; } = price;

    public string priceCurrency { get; } = price.ToCurrency();

    /// <summary>What comes with it, VIP points always included.</summary>
    public List<RewardInfo> rewardInfos { get; } = MakeRewards(benefits, vipPoint);

    /// <summary>The coins that its view shows, on the way to those it should.</summary>
    public long cachedCoin;

    /// <summary>Takes the last of the coupons that hold for this price. Each coupon notes whether it does.</summary>
    public void ApplySaleOrCoupon(IEnumerable<ShopCoinMultiplierInfo> multiplierInfos, float couponTargetValue)
    {
        bool isActive = couponTargetValue == 0 || price >= couponTargetValue;
        coinCoupon = 0;
        foreach (ShopCoinMultiplierInfo multiplier in multiplierInfos)
        {
            if (multiplier.tag is not (ShopCoinMultiplierTag.CouponRed or ShopCoinMultiplierTag.CouponPurple))
                continue;
            MultiplierAppliedCoinInfo? applied = multiplier.GetAppliedCoinInfo(itemID);
            if (applied is not null)
                applied.isActivated = isActive;
            if (isActive)
                coinCoupon = applied?.coin ?? 0;
        }
    }

    static List<RewardInfo> MakeRewards(CommonRewardData[]? benefits, long vipPoint)
    {
        List<RewardInfo> rewards = RewardInfos.From(benefits);
        rewards.Add(RewardInfo.New(RewardType.vip_point, vipPoint));
        RewardInfoOrder.SortByRewardOrder(rewards);
        return rewards;
    }
}
