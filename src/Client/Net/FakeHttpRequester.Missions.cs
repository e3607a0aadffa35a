namespace Keltro.Net;

using Keltro.Net.Client;
using Keltro.User;

partial class FakeHttpRequester
{
    public Func<int, int, MissionPassClaimResponse?>? LoadedMissionPassClaim { get; set; }
    public Func<MissionPassClaimAllResponse?>? LoadedMissionPassClaimAll { get; set; }
    public Func<MissionPassClaimAllResponse?>? LoadedMissionPassClaimAllPreview { get; set; }
    public Func<MissionPassProductType, string, PurchaseResponse?>? LoadedPurchaseMissionPass { get; set; }
    public Func<int, string, PurchaseResponse?>? LoadedPurchaseMissionPassReachLevel { get; set; }
    public Func<DailyMissionItemClaimResponse?>? LoadedDailyMissionItemClaim { get; set; }
    public Func<DailyMissionPointClaimResponse?>? LoadedDailyMissionPointClaim { get; set; }
    public Func<int, TidorBlitzClaimResponse?>? LoadedTidorBlitzMissionClaim { get; set; }
    public Func<int, TidorBlitzClaimResponse?>? LoadedTidorBlitzPointClaim { get; set; }
    public Func<ClamHarvestClamType, int, HarvestResponse?>? LoadedHarvest { get; set; }
    public Func<RewardType, int, PurchaseResponse?>? LoadedPurchasePickax { get; set; }
    public Func<TopDollarBonusResponse?>? LoadedTopDollarBonus { get; set; }

    public FakeRequest<MissionPassClaimResponse> MissionPassClaim(int step, int type) => FakeLoad(LoadedMissionPassClaim?.Invoke(step, type), null);

    public FakeRequest<MissionPassClaimAllResponse> MissionPassClaimAll() => FakeLoad(LoadedMissionPassClaimAll?.Invoke(), null);

    public FakeRequest<MissionPassClaimAllResponse> MissionPassClaimAllPreview() => FakeLoad(LoadedMissionPassClaimAllPreview?.Invoke(), null);

    public FakeRequest<PurchaseResponse> PurchaseMissionPass(MissionPassProductType productType, string itemID) =>
        FakeLoad(LoadedPurchaseMissionPass?.Invoke(productType, itemID), null);

    public FakeRequest<PurchaseResponse> PurchaseMissionPassReachLevel(int level, string itemID) =>
        FakeLoad(LoadedPurchaseMissionPassReachLevel?.Invoke(level, itemID), null);

    public FakeRequest<DailyMissionItemClaimResponse> DailyMissionItemClaim() => FakeLoad(LoadedDailyMissionItemClaim?.Invoke(), null);

    public FakeRequest<DailyMissionPointClaimResponse> DailyMissionPointClaim() => FakeLoad(LoadedDailyMissionPointClaim?.Invoke(), null);

    public FakeRequest<TidorBlitzClaimResponse> TidorBlitzMissionClaim(int index) => FakeLoad(LoadedTidorBlitzMissionClaim?.Invoke(index), null);

    public FakeRequest<TidorBlitzClaimResponse> TidorBlitzPointClaim(int index) => FakeLoad(LoadedTidorBlitzPointClaim?.Invoke(index), null);

    public FakeRequest<HarvestResponse> Harvest(ClamHarvestClamType type, int index) => FakeLoad(LoadedHarvest?.Invoke(type, index), null);

    public FakeRequest<PurchaseResponse> PurchasePickax(RewardType type, int count) => FakeLoad(LoadedPurchasePickax?.Invoke(type, count), null);

    public FakeRequest<TopDollarBonusResponse> TopDollarBonus() => FakeLoad(LoadedTopDollarBonus?.Invoke(), null);
}
