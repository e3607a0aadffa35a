/*
 * Adds to the common product data what a booster needs: its kind, its value, and how often it was
 * bought and may be bought.
 */
namespace Keltro.User;

/// <summary>One booster that is on sale.</summary>
public class ShopBoosterItemInfo(int itemIndex, ShopBoosterItemData data)
    : ShopProductItemInfo(ShopProductItemType.Booster, itemIndex, data.itemid, data.vip_point, data.price, data.benefit)
{
    /// <summary>
    /// Only the exact text "sea" gives sea; anything else, null included, becomes level.
    /// </summary>
    public ShopBoosterItemType type { get; } =
        data.type == nameof(ShopBoosterItemType.sea) ? ShopBoosterItemType.sea : ShopBoosterItemType.level;

    public long value { get; } = data.val;

    public int purchaseCount { get; } = data.purchase_cnt;

    public int maxPurchaseCount { get; } = data.max_purchase_cnt;
}

/// <summary>What a booster speeds up.</summary>
public enum ShopBoosterItemType
{
    level = 0,
    sea = 1,
}
