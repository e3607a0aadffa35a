/*
 * Adds the name tag and the coin amounts to the common product data; MyShopCoin chooses the tag
 * from the pack's place.
 */
namespace Keltro.User;

/// <summary>One coin pack.</summary>
public class ShopCoinItemInfo : ShopProductItemInfo
{
    public ShopCoinItemInfo(int itemIndex, ShopCoinItemData data, ShopProductNameTag nameTag)
        : base(ShopProductItemType.Coin, itemIndex, data.itemid, data.vip_point, data.price, data.benefit)
    {
        this.nameTag = nameTag;
        // These can be set only during construction, while coinCoupon is worked out later by
        // ApplySaleOrCoupon.
        coinOrigin = data.coin_ori;
        coinVip = data.coin_vip;
        coin = data.coin;
    }

    public ShopProductNameTag nameTag { get; }
}

/// <summary>How a coin pack is praised.</summary>
public enum ShopProductNameTag
{
    None = 0,
    BestValue = 1,
    MostPopular = 2,
}
