namespace Keltro.Net;

using Keltro.Net.Client;
using Keltro.User;

partial class HTTPRequester
{
    public IRequest<StartBonusResponse> CollectStartBonus(Action<StartBonusResponse>? onComplete = null) => Post("start_bonus_claim", onComplete);

    public IRequest<QuestClamCollectResponse> CollectQuestClam(Action<QuestClamCollectResponse>? onComplete = null) => Post("quest_claim", onComplete);

    public IRequest<CollectSpinQuestResponse> CollectSpinQuest(Action<CollectSpinQuestResponse>? onComplete = null) => Post("spin_quest_claim", onComplete);

    public IRequest<AdsCheckResponse> AdsCheck(Action<AdsCheckResponse>? onComplete = null) => Post("ads_check", onComplete);

    public IRequest<AdsNextResponse> AdsNext(Action<AdsNextResponse>? onComplete = null) => Post("ads_next", onComplete);

    public IRequest<AdsClaimResponse> AdsClaim(Action<AdsClaimResponse>? onComplete = null) => Post("ads_claim", onComplete);

    public IRequest<GoldenRewardResponse> GoldenReward(bool ads, Action<GoldenRewardResponse>? onComplete = null) =>
        Post("golden_reward", onComplete, ("ads", ads ? 1 : 0));

    public IRequest<ObsidianRewardResponse> ObsidianReward(Action<ObsidianRewardResponse>? onComplete = null) => Post("obsidian_reward", onComplete);

    public IRequest<RewardsCenterResponse> RewardCenter(Action<RewardsCenterResponse>? onComplete = null) => PostOnce("reward_center", onComplete);

    public IRequest<FreeBonusClaimResponse> FreeBonusClaim(Action<FreeBonusClaimResponse>? onComplete = null) => Post("free_bonus_claim", onComplete);

    public IRequest<CasinoBonusResponse> CasinoBonus(Action<CasinoBonusResponse>? onComplete = null) => Post("casino_bonus", onComplete);

    public IRequest<DailyBonusClaimResponse> DailyBonusClaim(Action<DailyBonusClaimResponse>? onComplete = null) => Post("daily_bonus_claim", onComplete);

    public IRequest<WelcomeBackClaimResponse> WelcomeBackClaim(Action<WelcomeBackClaimResponse>? onComplete = null) =>
        Post("welcome_back_claim", onComplete);

    public IRequest<FanpageRewardResponse> FanPageReward(string link_key, Action<FanpageRewardResponse>? onComplete = null) =>
        Post("fan_page_reward", onComplete, ("link_key", link_key));

    public IRequest<TopDollarBonusResponse> TopDollarBonus(string act, Action<TopDollarBonusResponse>? onComplete = null) =>
        PostOnce("topdollar_bonus", onComplete, ("act", act));

    public IRequest<MissionResponse> Mission(Action<MissionResponse>? onComplete = null) => Post("mission", onComplete);

    public IRequest<MissionPassClaimResponse> MissionPassClaim(int step, int type, Action<MissionPassClaimResponse>? onComplete = null) =>
        Post("ocean_pass_claim", onComplete, ("step", step), ("type", type));

    public IRequest<MissionPassClaimAllResponse> MissionPassClaimAll(Action<MissionPassClaimAllResponse>? onComplete = null) =>
        Post("ocean_pass_all_claim", onComplete);

    public IRequest<MissionPassClaimAllResponse> MissionPassClaimAllPreview(Action<MissionPassClaimAllResponse>? onComplete = null) =>
        Post("ocean_pass_claim_preview", onComplete);

    public IRequest<TidorBlitzClaimResponse> TidorBlitzClaim(int step, Action<TidorBlitzClaimResponse>? onComplete = null) =>
        Post("tidor_blitz_claim", onComplete, ("step", step));

    public IRequest<TidorBlitzClaimResponse> TidorBlitzMissionClaim(int missionIndex, Action<TidorBlitzClaimResponse>? onComplete = null) =>
        Post("tidor_blitz_mission_claim", onComplete, ("index", missionIndex));

    public IRequest<DailyQuestResponse> DailyQuest(Action<DailyQuestResponse>? onComplete = null) => Post("daily_quest", onComplete);

    public IRequest<DailyMissionPointClaimResponse> DailyMissionPointClaim(Action<DailyMissionPointClaimResponse>? onComplete = null) =>
        Post("weekly_reward_claim", onComplete);

    public IRequest<DailyMissionItemClaimResponse> DailyMissionItemClaim(Action<DailyMissionItemClaimResponse>? onComplete = null) =>
        Post("daily_quest_claim", onComplete);

    public IRequest<ClamHarvestResponse> ClamHarvest(Action<ClamHarvestResponse>? onComplete = null) => Post("clam_harvest", onComplete);

    public IRequest<HarvestResponse> Harvest(ClamHarvestClamType type, int index, Action<HarvestResponse>? onComplete = null) =>
        Post($"{type}_harvest", onComplete, ("index", index));
}
