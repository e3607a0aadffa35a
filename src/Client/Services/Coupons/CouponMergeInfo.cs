namespace Keltro;

/// <summary>By what a slot of coupons is told from the others.</summary>
public class CouponMergeInfo(int index, CouponItemInfo couponItemInfo)
{
    public int index { get; } = index;

    public int bonusRate { get; } = couponItemInfo.bonusRate;

    public string target { get; } = couponItemInfo.target;
}
