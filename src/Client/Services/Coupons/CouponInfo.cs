namespace Keltro;

/// <summary>Coupons that the player can take, all at once.</summary>
public class CouponInfo(CouponData data)
{
    public int id { get; } = data.coupon_id;

    public string imgUrl { get; } = data.img_url ?? "";

    public List<CouponItemInfo> itemInfos { get; } =
        [.. (data.coupon ?? []).Select(item =>
            new CouponItemInfo(data.coupon_id, 0, item.bonus_rate, item.coupon_target, item.expire_time, item.cnt, null, null))];
}
