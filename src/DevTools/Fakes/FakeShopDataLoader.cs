/*
 * Collects the parts of a made-up shop and queues finished replies for FakeHttpRequester. The Make
 * methods store parts, SetupShopResponse freezes them into a ShopResponse, and each shop request
 * then takes the next one from the queue. Sell answers coin purchases and also prepares a profile
 * with the next VIP class. The Reset methods clear the queue or some of the parts, and replies
 * that are already queued keep their contents.
 */
namespace Keltro.Net;

using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Engine;

/// <summary>Makes up a shop part by part. Each set-up queues the shop as it then is, so that several tell a story.</summary>
public sealed partial class FakeShopDataLoader : FakeService<FakeShopDataLoader>
{
    const int BestIndex = 0, MostIndex = 3, LeastBonus = 100_000, MostBonus = 2_200_000;

    readonly List<ShopOfferItemData> shopOfferItemDatas = [];
    readonly List<ShopBoosterItemData> shopBoosterItemDatas = [];
    readonly Queue<ShopResponse> shopResponseQueue = [];
    List<ShopCoinItemData> shopCoinItemDatas = [];
    /// <summary>
    /// Null stands for no coupons, and likewise below for no sale and no bonus; the reply passes
    /// the null on.
    /// </summary>
    List<ShopCouponItemData>? shopCouponItemDatas;
    ShopSaleData? shopSaleData;
    FreeCoinsData? shopBonusData;

    public static long RemainingSeconds(long seconds) => FakeTime.Now + seconds;

    public static VipBenefitTableItemData MakeBenefitTableItemData(VipClassType vipClass, float bonusRate) => new() { vip_class = $"{vipClass}", bonus_rate = bonusRate };

    public void MakeShopBonusData(long endRemainingSec)
    {
        shopBonusData = Bonus(MostBonus);
        // Runs at each claim. The bonus that follows shows the amount just claimed, and its time
        // is counted from the claim, not from this set-up.
        FakeHttpRequester.Instance.LoadedShopBonusClaimResponse = () =>
        {
            long coin = Chance.Range(LeastBonus, MostBonus);
            return new ShopBonusClaimResponse { coin = coin, next = Bonus(coin) };
        };

        FreeCoinsData Bonus(long coin) => new() { coin = coin, end_ts = RemainingSeconds(endRemainingSec) };
    }

    /// <summary>
    /// The lists are copied, so parts that are added or cleared later don't change a reply that
    /// waits in the queue.
    /// </summary>
    public ShopResponse MakeShopResponse(VipClassType vipClass) => new()
    {
        coin = [.. shopCoinItemDatas],
        sale = shopSaleData,
        coupon = shopCouponItemDatas?.ToArray(),
        best_index = BestIndex,
        most_index = MostIndex,
        vip = MakeBenefitTableItemData(vipClass, RateOf(vipClass)),
        offer = [.. shopOfferItemDatas],
        boost = [.. shopBoosterItemDatas],
        bonus = shopBonusData,
    };

    public void SetupShopResponse(VipClassType vipClass)
    {
        shopResponseQueue.Enqueue(MakeShopResponse(vipClass));
        ShopResponse? latest = null;
        // When the queue is empty, the last reply is given again: after two set-ups, three
        // requests get the first, the second and the second. The memory belongs to this function,
        // so a new set-up starts with none, but its own reply is waiting in the queue.
        FakeHttpRequester.Instance.LoadedShop = () => shopResponseQueue.TryDequeue(out ShopResponse? next) ? latest = next : latest;
        FakeHttpRequester.Instance.LoadedPurchaseCoinResponse = Sell;
    }

    /// <summary>
    /// Drops the replies that wait. A request after this gets the last one handed out since the
    /// latest set-up, or null if there was none.
    /// </summary>
    public void ResetShopResponse() => shopResponseQueue.Clear();

    /// <summary>
    /// Coin packages that exist already still have the sale in their coins until MakeShopCoinDatas
    /// runs again.
    /// </summary>
    public void ResetShopMultiplierDatas()
    {
        shopSaleData = null;
        shopCouponItemDatas = null;
    }

    public void ResetShopOffersAndBoosters()
    {
        shopOfferItemDatas.Clear();
        shopBoosterItemDatas.Clear();
    }

    /// <summary>1 while the player has no table of benefits.</summary>
    static float RateOf(VipClassType vipClass) =>
        MyInfo.VipClass.GetVipBenefitTableInfo((int)vipClass - 1)?.GetItemInfo(VipBenefitTableItemType.CoinPackages).bonusRate ?? 1;

    /// <summary>Every purchase lifts the player by a class.</summary>
    public static PurchaseResponse Sell(ShopProductItemInfo product)
    {
        VipClassType next = MyInfo.VipClass.Type + 1;
        // The purchase reply and the next profile must name the same class, so that loading the
        // profile afterwards confirms the rise.
        FakeProfileDataLoader.Instance.SetupProfileResponse(100, 500, next, null);
        return new PurchaseResponse
        {
            vip_class = (int)next,
            coin = product.coin,
            vip_point = product.vipPoint,
            golden = Amount(RewardType.golden),
            obsidian = Amount(RewardType.obsidian),
            xp_booster = Amount(RewardType.xp_booster),
            pearl_booster = Amount(RewardType.pearl_booster),
        };

        // The last reward of a kind counts, and a kind that the product lacks gives 0.
        long Amount(RewardType kind) => product.rewardInfos.FindLast(reward => reward.type == kind)?.value ?? 0;
    }
}
