/*
 * Answers the calls for the shop, purchases, coupon claims and the profile in test mode. The
 * purchase functions receive the very item or offer that the screen chose, so a scene can build a
 * reply to match it. FakeLoad delivers the results after its delay, and a null result reaches the
 * callback as a failure.
 */
namespace Keltro.Net;

using Keltro.Net.Client;
using Keltro.User;

partial class FakeHttpRequester
{
    public Func<ShopResponse?>? LoadedShop { get; set; }

    public Func<ShopBonusClaimResponse?>? LoadedShopBonusClaimResponse { get; set; }

    public Func<ShopProductItemInfo, PurchaseResponse?>? LoadedPurchaseCoinResponse { get; set; }

    public Func<OfferInfo, PurchaseResponse?>? LoadedPurchaseOfferResponse { get; set; }

    /// <summary>
    /// Typed as the base class, since the claim answers with a plain ClientResponse; a scene needs
    /// only an empty one to make the claim succeed.
    /// </summary>
    public ClientResponse? LoadedCouponClaim { get; set; }

    public ProfileResponse? LoadedProfileResponse { get; set; }

    public FakeRequest<ShopResponse> Shop(Action<ShopResponse?>? onComplete = null) => FakeLoad(LoadedShop?.Invoke(), onComplete);

    public FakeRequest<ShopBonusClaimResponse> ShopBonusClaim(Action<ShopBonusClaimResponse?>? onComplete = null) =>
        FakeLoad(LoadedShopBonusClaimResponse?.Invoke(), onComplete);

    public FakeRequest<PurchaseResponse> PurchaseCoin(ShopProductItemInfo itemInfo, Action<PurchaseResponse?>? onComplete = null) =>
        FakeLoad(LoadedPurchaseCoinResponse?.Invoke(itemInfo), onComplete);

    public FakeRequest<PurchaseResponse> PurchaseOffer(OfferInfo offerInfo, Action<PurchaseResponse?>? onComplete = null) =>
        FakeLoad(LoadedPurchaseOfferResponse?.Invoke(offerInfo), onComplete);

    /// <summary>
    /// Shares LoadedOfferResponse with Offer, so a scene that shows an offer and then sells it has
    /// to swap the value between the two calls if the replies should differ.
    /// </summary>
    public FakeRequest<OfferResponse> OfferBuy(Action<OfferResponse?>? onComplete = null) => FakeLoad(LoadedOfferResponse, onComplete);

    public FakeRequest<ClientResponse> CouponClaim(Action<ClientResponse?>? onComplete = null) => FakeLoad(LoadedCouponClaim, onComplete);

    public FakeRequest<ProfileResponse> Profile(Action<ProfileResponse?>? onComplete = null) => FakeLoad(LoadedProfileResponse, onComplete);
}
