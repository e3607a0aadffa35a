/*
 * Answers the calls for passes, daily missions, harvests and their purchases with replies that a
 * test scene prepares. Nearly all of them are functions, so a scene can work out a reply from the
 * step, index or type that the screen passed. The method runs the function straight away and gives
 * its result to FakeLoad, which holds it back for the delay. To play a failure, a scene leaves the
 * member null or lets its function return null.
 */
namespace Keltro.Net;

using Keltro.Net.Client;
using Keltro.User;

partial class FakeHttpRequester
{
    /// <summary>
    /// Gets step and type in that order. Both are int, so a function that swaps them still compiles
    /// and answers for the wrong step.
    /// </summary>
    public Func<int, int, MissionPassClaimResponse?>? LoadedMissionPassClaimResponse { get; set; }
    public Func<MissionPassClaimAllResponse?>? LoadedMissionPassClaimAllResponse { get; set; }
    /// <summary>
    /// Kept apart from LoadedMissionPassClaimAllResponse although the type is the same: a scene
    /// that fills only one of them sees the other request fail.
    /// </summary>
    public Func<MissionPassClaimAllResponse?>? LoadedMissionPassClaimAllPreviewResponse { get; set; }
    public Func<MissionPassProductType, PurchaseResponse?>? LoadedPurchaseMissionPassResponse { get; set; }
    public Func<int, ClientResponse?>? LoadedPurchaseMissionPassReachLevelResponse { get; set; }
    public DailyQuestResponse? LoadedDailyQuestResponse { get; set; }
    public Func<DailyMissionItemClaimResponse?>? LoadedDailyMissionItemClaimResponse { get; set; }
    public Func<DailyMissionPointClaimResponse?>? LoadedDailyMissionPointClaimResponse { get; set; }
    public Func<int, TidorBlitzClaimResponse?>? LoadedTidorBlitzMissionClaimResponse { get; set; }
    /// <summary>
    /// Serves TidorBlitzPointClaim and gets the index of a reward, while
    /// LoadedTidorBlitzMissionClaimResponse gets the index of a mission.
    /// </summary>
    public Func<int, TidorBlitzClaimResponse?>? LoadedTidorBlitzClaimResponse { get; set; }
    public Func<ClamHarvestResponse?>? LoadedClamHarvestResponse { get; set; }
    public Func<ClamHarvestClamType, int, HarvestResponse?>? LoadedHarvestResponse { get; set; }
    public Func<RewardType, int, PurchaseResponse?>? LoadedPurchasePickaxResponse { get; set; }
    public Func<TopDollarBonusResponse?>? LoadedTopDollarBonusResponse { get; set; }

    public FakeRequest<MissionPassClaimResponse> MissionPassClaim(int step, int type, Action<MissionPassClaimResponse?>? onComplete = null) =>
        FakeLoad(LoadedMissionPassClaimResponse?.Invoke(step, type), onComplete);

    public FakeRequest<MissionPassClaimAllResponse> MissionPassClaimAll(Action<MissionPassClaimAllResponse?>? onComplete = null) =>
        FakeLoad(LoadedMissionPassClaimAllResponse?.Invoke(), onComplete);

    public FakeRequest<MissionPassClaimAllResponse> MissionPassClaimAllPreview(Action<MissionPassClaimAllResponse?>? onComplete = null) =>
        FakeLoad(LoadedMissionPassClaimAllPreviewResponse?.Invoke(), onComplete);

    /// <summary>
    /// The type argument has to be written out. The callback takes the base type ClientResponse, so
    /// the compiler would infer that for T, and the result would no longer be a FakeRequest of
    /// PurchaseResponse. The function sees the product type but not the itemID.
    /// </summary>
    public FakeRequest<PurchaseResponse> PurchaseMissionPass(MissionPassProductType productType, string itemID, Action<ClientResponse?>? onComplete = null) =>
        FakeLoad<PurchaseResponse>(LoadedPurchaseMissionPassResponse?.Invoke(productType), onComplete);

    /// <summary>
    /// Only the level reaches the function, so two calls with the same level and different itemIDs
    /// look alike to the scene.
    /// </summary>
    public FakeRequest<ClientResponse> PurchaseMissionPassReachLevel(int level, string itemID, Action<ClientResponse?>? onComplete = null) =>
        FakeLoad(LoadedPurchaseMissionPassReachLevelResponse?.Invoke(level), onComplete);

    public FakeRequest<DailyQuestResponse> DailyQuest(Action<DailyQuestResponse?>? onComplete = null) =>
        FakeLoad(LoadedDailyQuestResponse, onComplete);

    public FakeRequest<DailyMissionItemClaimResponse> DailyMissionItemClaim(Action<DailyMissionItemClaimResponse?>? onComplete = null) =>
        FakeLoad(LoadedDailyMissionItemClaimResponse?.Invoke(), onComplete);

    public FakeRequest<DailyMissionPointClaimResponse> DailyMissionPointClaim(Action<DailyMissionPointClaimResponse?>? onComplete = null) =>
        FakeLoad(LoadedDailyMissionPointClaimResponse?.Invoke(), onComplete);

    public FakeRequest<TidorBlitzClaimResponse> TidorBlitzMissionClaim(int missionIndex, Action<TidorBlitzClaimResponse?>? onComplete = null) =>
        FakeLoad(LoadedTidorBlitzMissionClaimResponse?.Invoke(missionIndex), onComplete);

    public FakeRequest<TidorBlitzClaimResponse> TidorBlitzPointClaim(int rewardIndex, Action<TidorBlitzClaimResponse?>? onComplete = null) =>
        FakeLoad(LoadedTidorBlitzClaimResponse?.Invoke(rewardIndex), onComplete);

    public FakeRequest<ClamHarvestResponse> ClamHarvest(Action<ClamHarvestResponse?>? onComplete = null) =>
        FakeLoad(LoadedClamHarvestResponse?.Invoke(), onComplete);

    /// <summary>
    /// The function runs before the delay begins. If a screen harvests indexes 0 and 1 at once,
    /// both functions have run before the first callback does, so a scene that keeps its own count
    /// has already counted both.
    /// </summary>
    public FakeRequest<HarvestResponse> Harvest(ClamHarvestClamType type, int index, Action<HarvestResponse?>? onComplete = null) =>
        FakeLoad(LoadedHarvestResponse?.Invoke(type, index), onComplete);

    public FakeRequest<PurchaseResponse> PurchasePickax(RewardType type, int value, Action<PurchaseResponse?>? onComplete = null) =>
        FakeLoad(LoadedPurchasePickaxResponse?.Invoke(type, value), onComplete);

    public FakeRequest<TopDollarBonusResponse> TopDollarBonus(Action<TopDollarBonusResponse?>? onComplete = null) =>
        FakeLoad(LoadedTopDollarBonusResponse?.Invoke(), onComplete);
}
