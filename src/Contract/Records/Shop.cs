namespace Keltro;

/// <summary>One coin package.</summary>
public class ShopCoinItemData
{
    public string? itemid;
    public long vip_point;
    public float price;
    public long coin_ori;
    public long coin_vip;
    public long coin;
    public CommonRewardData[]? benefit;
}

/// <summary>One booster package.</summary>
public class ShopBoosterItemData
{
    public string? type;
    public string? itemid;
    public long vip_point;
    public long val;
    public float price;
    public int max_purchase_cnt;
    public int purchase_cnt;
    public CommonRewardData[]? benefit;
}

/// <summary>One limited offer inside the shop.</summary>
public class ShopOfferItemData
{
    public int id;
    public string? type;
    public string? itemid;
    public long vip_point;
    public float price;
    public float price_was;
    public long coin;
    public string? more;
    public long end_ts;
    public CommonRewardData[]? benefit;

    public bool IsValid => id != 0;
}

/// <summary>The running sale and its pictures.</summary>
public class ShopSaleData
{
    public float sale;
    public long start_dt;
    public long end_dt;
    public uint id;
    public string? img;
    public string? rolling_banner_img;
    public string? btn;
    public bool is_popup_visible;
}

/// <summary>One coupon and what it makes of the coin packages.</summary>
public class ShopCouponItemData
{
    public int coupon_id;
    public int index;
    public int bonus_rate;
    public string? coupon_target;
    public long expire_time;
    public int cnt;
    public ShopCouponAppliedCoinData[]? apply;
    public string? rolling_banner_img;
}

/// <summary>A coin package with a coupon applied.</summary>
public class ShopCouponAppliedCoinData
{
    public string? itemid;
    public long coin;
}

/// <summary>Coins to be had for free, and when.</summary>
public class FreeCoinsData
{
    public long coin;
    public long end_ts;
}
