/*
 * Answers the calls for the player's core data, daily and free bonuses, rewards and ads from what
 * a test scene has prepared. A screen's call reads the matching Loaded member and leaves the
 * delivery to FakeLoad, which waits and then calls back. The daily bonus and the ads claim are
 * plain values that repeat; the others are functions that run once per call.
 */
namespace Keltro.Net;

using Keltro.Net.Client;

partial class FakeHttpRequester
{
    public Func<UserCoreResponse?>? LoadedUserCore { get; set; }
    public DailyBonusClaimResponse? LoadedDailyBonusClaimResponse { get; set; }
    public Func<RewardsCenterResponse?>? LoadedRewardsCenterResponse { get; set; }
    public Func<FreeBonusClaimResponse?>? LoadedFreeCoinsClaimResponse { get; set; }
    /// <summary>
    /// Receives whether the reward is asked for by way of ads, so one function can give different
    /// rewards for true and false.
    /// </summary>
    public Func<bool, GoldenRewardResponse?>? LoadedGoldenRewardResponse { get; set; }
    public Func<ObsidianRewardResponse?>? LoadedObsidianRewardResponse { get; set; }
    public Func<AdsNextResponse?>? LoadedAdsNextResponse { get; set; }
    /// <summary>
    /// Repeats the same object for claim after claim, unlike LoadedAdsNextResponse, whose function
    /// can count the ads and return null when none are left.
    /// </summary>
    public AdsClaimResponse? LoadedAdsClaimResponse { get; set; }

    public FakeRequest<UserCoreResponse> UserCore(Action<UserCoreResponse?>? onComplete = null) => FakeLoad(LoadedUserCore?.Invoke(), onComplete);

    public FakeRequest<DailyBonusClaimResponse> DailyBonusClaim(Action<DailyBonusClaimResponse?>? onComplete = null) =>
        FakeLoad(LoadedDailyBonusClaimResponse, onComplete);

    public FakeRequest<RewardsCenterResponse> RewardCenter(Action<RewardsCenterResponse?>? onComplete = null) =>
        FakeLoad(LoadedRewardsCenterResponse?.Invoke(), onComplete);

    public FakeRequest<FreeBonusClaimResponse> FreeCoinsClaim(Action<FreeBonusClaimResponse?>? onComplete = null) =>
        FakeLoad(LoadedFreeCoinsClaimResponse?.Invoke(), onComplete);

    public FakeRequest<GoldenRewardResponse> GoldenReward(bool isAds, Action<GoldenRewardResponse?>? onComplete = null) =>
        FakeLoad(LoadedGoldenRewardResponse?.Invoke(isAds), onComplete);

    public FakeRequest<ObsidianRewardResponse> ObsidianReward(Action<ObsidianRewardResponse?>? onComplete = null) =>
        FakeLoad(LoadedObsidianRewardResponse?.Invoke(), onComplete);

    public FakeRequest<AdsNextResponse> AdsNext(Action<AdsNextResponse?>? onComplete = null) => FakeLoad(LoadedAdsNextResponse?.Invoke(), onComplete);

    public FakeRequest<AdsClaimResponse> AdsClaim(Action<AdsClaimResponse?>? onComplete = null) => FakeLoad(LoadedAdsClaimResponse, onComplete);
}
