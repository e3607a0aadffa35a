/*
 * Maps the names of the store's requests to the methods that answer them. Most entries lead to
 * classes of their own, while Shop gathers one answer from several of them. The handlers share one
 * signature, and what they know of the player and the server comes with the Call.
 */
namespace Pelmora.Server.Features.Store;

using Keltro;
using Keltro.Net.Client;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Requests;

/// <summary>Whatever is bought or offered: packages, offers, coupons, the piggy bank, notices and the inbox.</summary>
static class StoreRequests
{
    /// <summary>
    /// A name entered twice would raise no error here: the later handler would silently replace the
    /// earlier.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Call, ClientResponse>> Answers = new Dictionary<string, Func<Call, ClientResponse>>
    {
        ["shop"] = Shop,
        ["shop_bonus_claim"] = ShopBonus.Claim,
        ["purchase"] = Purchases.Buy,
        ["piggy_bank"] = PiggyBank.Answer,
        ["deal"] = Offers.AnswerDeal,
        ["offer"] = Offers.Answer,
        ["offer_buy"] = Offers.Reserve,
        ["coupon"] = Coupons.Answer,
        ["coupon_claim"] = Coupons.Take,
        ["vip_reset"] = VipResets.Answer,
        ["notice"] = Notices.Answer,
        ["event"] = WinEvents.Answer,
        ["inbox"] = Inbox.Answer,
        ["inbox_claim"] = Inbox.Claim,
        ["inbox_del"] = Inbox.Delete,
        ["fan_page_reward"] = FanPage.Claim,
    };

    static ShopResponse Shop(Call call)
    {
        // Listed once, so that the coupons are worked out from the very packages that the answer
        // shows. The VIP rate below is the one that ShopBonus.Next applies to its coins.
        ShopCoinItemData[] packages = CoinShop.List(call);
        return new ShopResponse
        {
            coin = packages,
            sale = Sales.Describe(call),
            coupon = Coupons.List(call, packages),
            best_index = CoinPackages.Best,
            most_index = CoinPackages.MostPopular,
            vip = new VipBenefitTableItemData
            {
                vip_class = $"{VipTable.ClassFor(call.Player.VipPoints)}",
                bonus_rate = (float)RewardScale.VipRate(call.Player, benefits => benefits.coin_packages),
            },
            offer = Offers.ListInShop(call),
            boost = BoosterShop.List(call),
            bonus = ShopBonus.Next(call),
        };
    }
}
