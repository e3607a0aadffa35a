/*
 * Adds an offer's id, kind, bonus text and end to the common product data.
 */
namespace Keltro.User;

/// <summary>One limited offer of the shop.</summary>
public class ShopOfferItemInfo : ShopProductItemInfo
{
    public ShopOfferItemInfo(int itemIndex, ShopOfferItemData data)
        : base(ShopProductItemType.Offer, itemIndex, data.itemid, data.vip_point, data.price, data.benefit)
    {
        shopOfferID = data.id;
        // An offer comes with a single amount, so all three stages show the same coins.
        coinOrigin = coinVip = coin = data.coin;
        type = data.type switch
        {
            nameof(ShopOfferItemType.sale) => ShopOfferItemType.sale,
            nameof(ShopOfferItemType.special) => ShopOfferItemType.special,
            nameof(ShopOfferItemType.today) => ShopOfferItemType.today,
            _ => ShopOfferItemType.none,
        };
        more = data.more ?? "";
        endTs = data.end_ts;
    }

    public ShopOfferItemType type { get; }

    /// <summary>What is told about the bonus.</summary>
    public string more { get; }

    public long endTs { get; }

    /// <summary>
    /// 0 until MyShopOffer first works it out from endTs.
    /// </summary>
    public long endRemainingSec { get; internal set; }
}

/// <summary>
/// The constructor compares replies with these names, so renaming a member changes which text it
/// matches. Unknown texts become none.
/// </summary>
public enum ShopOfferItemType
{
    none = 0,
    sale = 1,
    special = 2,
    today = 3,
}
