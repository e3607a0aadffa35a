/*
 * Builds the steps that loading screens put in their lists, one new item for each call. Nothing is
 * sent at that time: each request sits in a lambda that HTTPLoadingItem runs in its OnLoad. A
 * successful reply goes to the step's handler, mostly HTTPHandler.Do, while a failed one skips it
 * and leaves its error in the step's Result. What the lambdas read, such as the current sea, is
 * therefore what earlier steps have left.
 */
namespace Keltro.LoadingScreen;

using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.User;
using Keltro.Util;
using SlotGame.AssetBundle;

/// <summary>The steps that several loading screens have in common. What they ask for is decided when their turn comes.</summary>
public static class LoadingRequests
{
    /// <summary>
    /// Read inside the request lambdas, so a step uses the requester that is in place when it runs.
    /// </summary>
    static IGameRequests Server => NetworkSystem.HTTPRequester;

    /// <summary>
    /// Passing Handler.Do as a method group reads this property when the step is made, and the step
    /// keeps that handler. SlotList reads it later, when its reply is in.
    /// </summary>
    static HTTPHandler Handler => NetworkSystem.HTTPHandler;

    public static BaseLoadingItem AssetFile() =>
        new HTTPLoadingItem<GetAssetFileResponse>(() => Server.GetAssetFile(AssetBundleName.ReadPlatformName()), Handler.Do);

    public static BaseLoadingItem UserCore() => new HTTPLoadingItem<UserCoreResponse>(() => Server.UserCore(), Handler.Do);

    public static BaseLoadingItem UserCoreWithAlarms() => new HTTPLoadingItem<UserCoreResponse>(() => Server.UserCoreWithAlarms(), Handler.Do);

    public static BaseLoadingItem SlotList(Action onListed)
    {
        // Shared by both lambdas: the request stores the order it asks for, and the reply is
        // handled with that value even if LatestSort has changed in between.
        string sort = "";
        return new HTTPLoadingItem<SlotListResponse>(() => Server.SlotList(sort = MyInfo.SlotGame.LatestSort), response =>
        {
            Handler.Do(response, sort);
            // Comes after the reply has been handled, so the callback can work with the new list.
            // A failed request doesn't get here.
            onListed();
        });
    }

    public static BaseLoadingItem Posters(int weight) => new ABLoadingItem(AssetBundleName.SLOT_POSTERS, weight, _ =>
    {
        GamePosterSystem.Instance.Initialize();
        GamePosterSystem.Instance.Preload();
    });

    public static BaseLoadingItem Profile() => new HTTPLoadingItem<ProfileResponse>(() => Server.Profile(), Handler.Do);

    public static BaseLoadingItem SeaList() => new HTTPLoadingItem<SeaListResponse>(() => Server.SeaList(), Handler.Do);

    public static BaseLoadingItem SeaMine() => new HTTPLoadingItem<SeaMineResponse>(() => Server.SeaMine(), Handler.Do);

    public static BaseLoadingItem FishBookList() => new HTTPLoadingItem<FishBookListResponse>(() => Server.FishBookList(), Handler.Do);

    public static BaseLoadingItem SwimmerBookList() => new HTTPLoadingItem<SwimmerBookListResponse>(() => Server.SwimmerBookList(), Handler.Do);

    public static BaseLoadingItem SeaItemList() =>
        new HTTPLoadingItem<SeaItemListResponse>(() => Server.SeaItemList(MyInfo.Ocean.CurrentSeaID, includeUnplaced: true), Handler.Do);

    public static BaseLoadingItem OceanBonus() => new HTTPLoadingItem<OceanBonusResponse>(() => Server.OceanBonus(), Handler.Do);

    public static BaseLoadingItem CasinoBonus() => new HTTPLoadingItem<CasinoBonusResponse>(() => Server.CasinoBonus(), Handler.Do);

    public static BaseLoadingItem RewardCenter() => new HTTPLoadingItem<RewardsCenterResponse>(() => Server.RewardCenter(), Handler.Do);

    public static BaseLoadingItem WelcomeBackClaim() => new HTTPLoadingItem<WelcomeBackClaimResponse>(() => Server.WelcomeBackClaim(), Handler.Do);

    /// <summary>Offers and passes take these buttons from a pool.</summary>
    public static BaseLoadingItem ExtraBenefitsButtons(int count = 4) => new ABLoadingItem(ExtraBenefitsPopup.Bundle, 1, _ =>
        AssetBundleTemplatePoolSystem<ExtraBenefitsButton>.Instance.LoadPool(Address.CDN_ASSETBUNDLES, ExtraBenefitsPopup.Bundle, nameof(ExtraBenefitsButton), count, null, null));

    public static BaseLoadingItem Mission() => new HTTPLoadingItem<MissionResponse>(() => Server.Mission(), Handler.Do);

    /// <summary>
    /// The method group looks up CouponSystem.Instance as the step is made; Notice and Event look
    /// up their systems only when the reply has come.
    /// </summary>
    public static BaseLoadingItem Coupon() => new HTTPLoadingItem<CouponResponse>(() => Server.Coupon(), CouponSystem.Instance.UpdateCoupon);

    public static BaseLoadingItem Notice() =>
        new HTTPLoadingItem<AdminNoticeResponse>(() => Server.Notice(), response => AdminNoticeSystem.Instance.SetData(response.data));

    public static BaseLoadingItem Event() =>
        new HTTPLoadingItem<AdminEventResponse>(() => Server.Event(), response => AdminEventSystem.Instance.SetData(response.data));

    /// <summary>
    /// The same trigger goes into the request and to CacheOffers, so change both together.
    /// </summary>
    public static BaseLoadingItem Offer() => new HTTPLoadingItem<OfferResponse>(
        () => Server.Offer(OfferSystem.TRIGGER_SLOT_LOBBY, winMultiplier: 0),
        response => OfferSystem.Instance.CacheOffers(OfferSystem.TRIGGER_SLOT_LOBBY, response.offer));

    public static BaseLoadingItem SeaStory() => new HTTPLoadingItem<SeaStoryResponse>(() => Server.SeaStory(MyInfo.Ocean.CurrentSeaID), Handler.Do);
}
