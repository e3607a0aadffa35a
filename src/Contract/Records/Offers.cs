namespace Keltro;

/// <summary>One offer or deal that is shown outside the shop.</summary>
public class OfferData
{
    public string? type;
    public int offer_id;
    public string? img_path;
    public string? rolling_banner_img_path;
    public string? item_id;
    public long vip_point;
    public long lounge_point;
    public float price_was;
    public float price;
    public long coin;
    public string? more;
    public long end_ts;
    public CommonRewardData[]? benefit;
    public bool is_popup_visible;
}

/// <summary>A coupon campaign.</summary>
public class CouponData
{
    public int coupon_id;
    public string? img_url;
    public CouponItemData[]? coupon;
}

/// <summary>One coupon of a campaign.</summary>
public class CouponItemData
{
    public int bonus_rate;
    public string? coupon_target;
    public long expire_time;
    public int cnt;
}

/// <summary>What the piggy bank holds and costs.</summary>
public class PiggyBankData
{
    public long coin;
    public string? itemid;
    public float price;
    public float sale_price;
}

/// <summary>Whether the piggy bank is full or on sale.</summary>
public class PiggyBankStateData
{
    public int max;
    public long sale;

    public bool IsMax => max == 1;
    public bool IsSale => sale > 0;
}
