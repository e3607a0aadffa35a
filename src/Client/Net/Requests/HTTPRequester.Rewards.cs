/*
 * Asks for bonuses, quests, passes and other rewards. Methods that collect something go through
 * PostClaim, those that look at a state or a preview through Post, and RewardCenter through
 * PostOnce; TopDollarBonus alone uses the longer form of Post and hands it Balances.CatchUp. The
 * request names often differ from the method names, so look for the quoted name when following a
 * request to the server. Replies arrive through the returned request and the optional callback.
 */
namespace Keltro.Net;

using Keltro.Net.Client;
using Keltro.User;

partial class HTTPRequester
{
    public IRequest<StartBonusResponse> CollectStartBonus(Action<StartBonusResponse>? onComplete = null) => PostClaim("start_bonus_claim", onComplete);

    public IRequest<QuestClamCollectResponse> CollectQuestClam(Action<QuestClamCollectResponse>? onComplete = null) => PostClaim("quest_claim", onComplete);

    public IRequest<CollectSpinQuestResponse> CollectSpinQuest(Action<CollectSpinQuestResponse>? onComplete = null) => PostClaim("spin_quest_claim", onComplete);

    public IRequest<AdsCheckResponse> AdsCheck(Action<AdsCheckResponse>? onComplete = null) => Post("ads_check", onComplete);

    public IRequest<AdsNextResponse> AdsNext(Action<AdsNextResponse>? onComplete = null) => Post("ads_next", onComplete);

    /// <summary>
    /// Sends no field of its own, so the body doesn't say which ad was watched; AdsCheck and
    /// AdsNext are the requests that ask about ads without claiming.
    /// </summary>
    public IRequest<AdsClaimResponse> AdsClaim(Action<AdsClaimResponse>? onComplete = null) => PostClaim("ads_claim", onComplete);

    /// <summary>
    /// The flag becomes a number: true is sent as 1 and false as 0.
    /// </summary>
    public IRequest<GoldenRewardResponse> GoldenReward(bool ads, Action<GoldenRewardResponse>? onComplete = null) =>
        PostClaim("golden_reward", onComplete, ("ads", ads ? 1 : 0));

    public IRequest<ObsidianRewardResponse> ObsidianReward(Action<ObsidianRewardResponse>? onComplete = null) => PostClaim("obsidian_reward", onComplete);

    public IRequest<RewardsCenterResponse> RewardCenter(Action<RewardsCenterResponse>? onComplete = null) => PostOnce("reward_center", onComplete);

    public IRequest<FreeBonusClaimResponse> FreeBonusClaim(Action<FreeBonusClaimResponse>? onComplete = null) => PostClaim("free_bonus_claim", onComplete);

    public IRequest<CasinoBonusResponse> CasinoBonus(Action<CasinoBonusResponse>? onComplete = null) => Post("casino_bonus", onComplete);

    public IRequest<DailyBonusClaimResponse> DailyBonusClaim(Action<DailyBonusClaimResponse>? onComplete = null) => PostClaim("daily_bonus_claim", onComplete);

    public IRequest<WelcomeBackClaimResponse> WelcomeBackClaim(Action<WelcomeBackClaimResponse>? onComplete = null) =>
        PostClaim("welcome_back_claim", onComplete);

    /// <summary>
    /// The key is sent as given, even when empty; it isn't passed through NotEmpty as the texts of
    /// ProfileSet are.
    /// </summary>
    public IRequest<FanpageRewardResponse> FanPageReward(string link_key, Action<FanpageRewardResponse>? onComplete = null) =>
        PostClaim("fan_page_reward", onComplete, ("link_key", link_key));

    /// <summary>
    /// Not a PostClaim, although it concerns a bonus: one request name serves whatever act the
    /// caller names, and Balances.CatchUp is passed along explicitly. Changing this to the short
    /// form of Post would drop that argument.
    /// </summary>
    public IRequest<TopDollarBonusResponse> TopDollarBonus(string act, Action<TopDollarBonusResponse>? onComplete = null) =>
        Post("topdollar_bonus", onComplete, 0, [("act", act)], Balances.CatchUp);

    public IRequest<MissionResponse> Mission(Action<MissionResponse>? onComplete = null) => Post("mission", onComplete);

    /// <summary>
    /// The server knows this pass as the ocean pass. Step and type together pick the reward, and
    /// neither is checked against a range here.
    /// </summary>
    public IRequest<MissionPassClaimResponse> MissionPassClaim(int step, int type, Action<MissionPassClaimResponse>? onComplete = null) =>
        PostClaim("ocean_pass_claim", onComplete, ("step", step), ("type", type));

    public IRequest<MissionPassClaimAllResponse> MissionPassClaimAll(Action<MissionPassClaimAllResponse>? onComplete = null) =>
        PostClaim("ocean_pass_all_claim", onComplete);

    /// <summary>
    /// Brings the same kind of reply as MissionPassClaimAll, so a screen can show both alike, but
    /// goes through Post because it only asks. The names are easy to mix up: the claim ends in
    /// "all_claim", the preview in "claim_preview".
    /// </summary>
    public IRequest<MissionPassClaimAllResponse> MissionPassClaimAllPreview(Action<MissionPassClaimAllResponse>? onComplete = null) =>
        Post("ocean_pass_claim_preview", onComplete);

    public IRequest<TidorBlitzClaimResponse> TidorBlitzClaim(int step, Action<TidorBlitzClaimResponse>? onComplete = null) =>
        PostClaim("tidor_blitz_claim", onComplete, ("step", step));

    /// <summary>
    /// Shares its reply type with TidorBlitzClaim but counts differently: this one sends a
    /// mission's index, the other a step.
    /// </summary>
    public IRequest<TidorBlitzClaimResponse> TidorBlitzMissionClaim(int missionIndex, Action<TidorBlitzClaimResponse>? onComplete = null) =>
        PostClaim("tidor_blitz_mission_claim", onComplete, ("index", missionIndex));

    public IRequest<DailyQuestResponse> DailyQuest(Action<DailyQuestResponse>? onComplete = null) => Post("daily_quest", onComplete);

    /// <summary>
    /// Sent as the weekly reward, while DailyMissionItemClaim below is sent as the daily quest;
    /// swapping the two names would claim the wrong reward.
    /// </summary>
    public IRequest<DailyMissionPointClaimResponse> DailyMissionPointClaim(Action<DailyMissionPointClaimResponse>? onComplete = null) =>
        PostClaim("weekly_reward_claim", onComplete);

    public IRequest<DailyMissionItemClaimResponse> DailyMissionItemClaim(Action<DailyMissionItemClaimResponse>? onComplete = null) =>
        PostClaim("daily_quest_claim", onComplete);

    public IRequest<ClamHarvestResponse> ClamHarvest(Action<ClamHarvestResponse>? onComplete = null) => Post("clam_harvest", onComplete);

    /// <summary>
    /// The request name begins with the type's own text, letter case included: a value that prints
    /// as Gold would ask for "Gold_harvest". Renaming a value of that type therefore changes what
    /// the server is asked. ClamHarvest has a fixed name and no index.
    /// </summary>
    public IRequest<HarvestResponse> Harvest(ClamHarvestClamType type, int index, Action<HarvestResponse>? onComplete = null) =>
        PostClaim($"{type}_harvest", onComplete, ("index", index));
}
