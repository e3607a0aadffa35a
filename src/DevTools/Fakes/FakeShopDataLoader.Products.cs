/*
 * Makes the single parts of the made-up shop: coin packages, sale, coupons, boosters and offers.
 * The methods that build on each other read what is stored at that moment, so the order is sale,
 * coin packages, coupons. Packages, sale and coupons replace their predecessors, while boosters
 * and offers are added to those already there. Nothing here reaches a reply until
 * SetupShopResponse takes up the parts.
 */
namespace Keltro.Net;

using Keltro.User;

partial class FakeShopDataLoader
{
    /// <summary>
    /// Dearest first. This order becomes that of the shop, to which best_index and most_index
    /// refer.
    /// </summary>
    static readonly (string ItemID, long VipPoint, float Price, long Coins)[] packages =
    [
        ("shop.coins.100", 5400, 99.99f, 1_001_300_000),
        ("shop.coins.50", 2400, 49.99f, 333_700_000),
        ("shop.coins.20", 840, 19.99f, 106_750_000),
        ("shop.coins.10", 360, 9.99f, 43_350_000),
        ("shop.coins.5", 150, 4.99f, 16_650_000),
        ("shop.coins.2", 60, 1.99f, 4_650_000),
    ];

    public static ShopCouponItemData MakeShopCouponItemData(
        int index, int bonusRate, string couponTarget, long expireTime, int cnt, ShopCouponAppliedCoinData[] appliedCoinData, string bannerImg) =>
        new() { index = index, bonus_rate = bonusRate, coupon_target = couponTarget, expire_time = expireTime, cnt = cnt, apply = appliedCoinData, rolling_banner_img = bannerImg };

    public static ShopBoosterItemData MakeShopBoosterData(
        ShopBoosterItemType type, long value, string itemID, long vipPoint, float price, CommonRewardData[]? benefit, int purchaseCount, int maxPurchaseCount) =>
        new() { type = $"{type}", val = value, itemid = itemID, vip_point = vipPoint, price = price, benefit = benefit, purchase_cnt = purchaseCount, max_purchase_cnt = maxPurchaseCount };

    public static ShopOfferItemData MakeShopOfferData(
        ShopOfferItemType type, int offerID, string itemID, long vipPoint, float price, long coin, string more, long endTs, CommonRewardData[]? reward) =>
        new() { type = $"{type}", id = offerID, itemid = itemID, vip_point = vipPoint, price = price, coin = coin, more = more, end_ts = endTs, benefit = reward };

    /// <summary>With the sale that was made before, if any.</summary>
    public void MakeShopCoinDatas(VipClassType vipClass) => shopCoinItemDatas = [.. packages.Select(package =>
    {
        // The class's rate comes first and the sale multiplies its result. For 4,650,000 coins, a
        // rate of 1.5 gives 6,975,000 as coin_vip, and a sale of 2 then gives 13,950,000 as coin.
        // Without a sale the two are equal.
        long forVip = (long)(RateOf(vipClass) * package.Coins);
        return new ShopCoinItemData
        {
            itemid = package.ItemID,
            vip_point = package.VipPoint,
            price = package.Price,
            coin_ori = package.Coins,
            coin_vip = forVip,
            coin = (long)((shopSaleData?.sale ?? 1) * forVip),
            benefit = DrawBenefits(3),
        };
    })];

    /// <summary>
    /// Packages that were made earlier keep their coins, so a sale has to be made before them to
    /// count.
    /// </summary>
    public void MakeShopSaleData(float sale, long endRemainingSec, uint id, string img, string btn, long startRemainingSec, bool salePopupVisible) => shopSaleData = new()
    {
        // As a decimal, or 1.05 would be cut to 1.04.
        sale = (float)decimal.Round((decimal)sale, 2, MidpointRounding.ToZero),
        start_dt = RemainingSeconds(startRemainingSec),
        end_dt = RemainingSeconds(endRemainingSec),
        id = id,
        img = img,
        rolling_banner_img = img,
        btn = btn,
        is_popup_visible = salePopupVisible,
    };

    /// <summary>For the coin packages that were made before.</summary>
    public void MakeShopCouponDatas(long endRemainingSec, string bannerImg) => shopCouponItemDatas =
    [
        MakeShopCouponItemData(0, 100, "above20", RemainingSeconds(endRemainingSec), 1, MakeCouponAppliedCoinData(100), bannerImg),
        MakeShopCouponItemData(1, 50, "all", RemainingSeconds(endRemainingSec), 3, MakeCouponAppliedCoinData(50), bannerImg),
    ];

    /// <summary>
    /// Starts from the package's final coins, with VIP rate and sale already in them. A bonus of
    /// 100 doubles 4,650,000 to 9,300,000, and one of 50 makes it one and a half times as much.
    /// Without packages the result is empty.
    /// </summary>
    public ShopCouponAppliedCoinData[] MakeCouponAppliedCoinData(int bonusRate) =>
        [.. shopCoinItemDatas.Select(package => new ShopCouponAppliedCoinData { itemid = package.itemid, coin = (long)((bonusRate + 100) / 100f * package.coin) })];

    /// <summary>
    /// The two counts apply to the first booster alone; the others stand at one purchase of one. A
    /// second call adds three more unless ResetShopOffersAndBoosters comes between.
    /// </summary>
    public void MakeShopBoosterDatas(int purchaseCount, int maxPurchaseCount)
    {
        // The kinds are fixed and just the amounts are drawn, so the sea booster has all four
        // every time.
        CommonRewardData[] forTheSea = FakeRewardData.ToWire(
            FakeRewardDataMaker.Instance.GetSpecificRewards([RewardType.golden, RewardType.obsidian, RewardType.pearl, RewardType.ticket]));
        shopBoosterItemDatas.Add(MakeShopBoosterData(ShopBoosterItemType.level, 1440, "shop.booster.level_1", 1300, 0.99f, null, purchaseCount, maxPurchaseCount));
        shopBoosterItemDatas.Add(MakeShopBoosterData(ShopBoosterItemType.level, 4320, "shop.booster.level_3", 2300, 1.99f, null, 1, 1));
        shopBoosterItemDatas.Add(MakeShopBoosterData(ShopBoosterItemType.sea, 0, "shop.booster.sea", 3300, 2.99f, forTheSea, 1, 1));
    }

    /// <param name="excludingIndex">The one of the three that is left out; any other number leaves out none.</param>
    public void MakeShopOfferDatas(int excludingIndex)
    {
        // All three are made before one is left out, so the index refers to this order: 1 drops
        // the special offer, and -1 keeps them all.
        ShopOfferItemData[] offers =
        [
            MakeShopOfferData(ShopOfferItemType.sale, 1, "shop.offer.now_on_sale", 3300, 29.99f, 123_456_789, "100%", RemainingSeconds(30), DrawBenefits(5)),
            MakeShopOfferData(ShopOfferItemType.special, 2, "shop.offer.special_offer", 1300, 9.99f, 1_234_567, "150%", RemainingSeconds(120), DrawBenefits(5)),
            MakeShopOfferData(ShopOfferItemType.today, 3, "shop.offer.just_for_today", 2300, 19.99f, 12_345_678, "500%", RemainingSeconds(120), DrawBenefits(5)),
        ];
        shopOfferItemDatas.AddRange(offers.Where((_, index) => index != excludingIndex));
    }

    /// <summary>
    /// Gives at most three benefits even when five are asked for, because shop rewards have just
    /// three kinds to draw from and don't repeat one.
    /// </summary>
    static CommonRewardData[] DrawBenefits(int count) => FakeRewardData.ToWire(FakeRewardDataMaker.Instance.GetShopRewards(count));
}
