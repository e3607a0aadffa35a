/*
 * Builds the shop's requests: each method names a request, its keys and its response type, and
 * leaves the body and the sending to Post or PostClaim. ShopBonusClaim and Purchase go through
 * PostClaim, so a lost answer makes Balances.CatchUp read the balances anew; the others have only
 * the default retries. In Purchase an offer id of null or -1 and an empty pass type leave their
 * keys out, and the signature travels only for android, while coupon_index is sent whatever its
 * value.
 */
namespace Keltro.Net;

using Keltro.Net.Client;
using Keltro.User;

partial class HTTPRequester
{
    public IRequest<ShopResponse> Shop(Action<ShopResponse>? onComplete = null) => Post("shop", onComplete);

    public IRequest<ShopBonusClaimResponse> ShopBonusClaim(Action<ShopBonusClaimResponse>? onComplete = null) => PostClaim("shop_bonus_claim", onComplete);

    public IRequest<PiggyBankResponse> PiggyBank(Action<PiggyBankResponse>? onComplete = null) => Post("piggy_bank", onComplete);

    public IRequest<DealResponse> Deal(Action<DealResponse>? onComplete = null) => Post("deal", onComplete);

    /// <summary>
    /// The multiplier goes out even when it is 0, since only null drops a key; a null trigger is
    /// therefore left out, an empty one is not.
    /// </summary>
    public IRequest<OfferResponse> Offer(string trigger, long winMultiplier, Action<OfferResponse>? onComplete = null) =>
        Post("offer", onComplete, ("trigger", trigger), ("win_mul", winMultiplier));

    /// <summary>
    /// Sends the id as it is. The rule that -1 means no offer belongs to Purchase alone.
    /// </summary>
    public IRequest<OfferResponse> OfferBuy(int offerID, Action<OfferResponse>? onComplete = null) =>
        Post("offer_buy", onComplete, ("offer_id", offerID));

    public IRequest<CouponResponse> Coupon(Action<CouponResponse>? onComplete = null) => Post("coupon", onComplete);

    public IRequest<ClientResponse> CouponClaim(int couponID, Action<ClientResponse>? onComplete = null) =>
        Post("coupon_claim", onComplete, ("coupon_id", couponID));

    /// <summary>Asks for what a store has been paid for.</summary>
    public IRequest<PurchaseResponse> Purchase(
        string sessionTicket,
        string itemID,
        int? offerID,
        int? shopOfferID,
        int couponIndex,
        string passType,
        ProductInfo productInfo,
        Action<PurchaseResponse>? onComplete = null) =>
        PostClaim(
            "purchase",
            onComplete,
            ("position", MyInfo.Position),
            ("platform", productInfo.platform),
            ("pf_sess", sessionTicket),
            ("receipt", productInfo.receipt),
            ("currency", productInfo.currencyCode),
            ("price", productInfo.priceMultiplied),
            ("itemid", itemID),
            ("trxid", productInfo.transactionID),
            ("signature", productInfo.platform == "android" ? productInfo.signature : null),
            ("pass_type", NotEmpty(passType)),
            ("offerid", offerID == -1 ? null : offerID),
            ("shop_offer_id", shopOfferID == -1 ? null : shopOfferID),
            ("coupon_index", couponIndex));
}
