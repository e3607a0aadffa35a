/*
 * Answers requests of switched-off features with fixed, empty-looking replies. RequestDesk.Answer
 * looks a name up in Requests once it has ruled out the requests made before login, and uses the
 * row only while IsOpen gives false for the server's features. The player is looked up first even
 * so, though only the present time is passed on to Answer. The reply goes straight to
 * RequestDesk.Write, not through Change, so the player isn't saved and the reply isn't kept under
 * its request id. Rows that throw Refusal.Closed end in RequestDesk.Handle, which turns the
 * refusal into a reply with a code and a message.
 */
namespace Pelmora.Server.Requests;

using Keltro;
using Keltro.Net.Client;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Seas;

/// <summary>
/// How features that aren't open answer: in the shape that the client expects, with nothing to show, to claim or to wait for.
/// Once it is open, <see cref="Features.OpenRequests"/> has the answers.
/// </summary>
static class Closed
{
    /// <summary>Above every level.</summary>
    const int Never = 99_999;

    /// <summary>
    /// A name that has no row here, or whose feature is open, falls through to OpenRequests and
    /// then to the two tables of RequestTable, so fb_connect reaches its entry in
    /// RequestTable.Reading only while SocialLogins is on. The test has to match the feature that
    /// serves the request: mission asks MissionHub.Exists, while daily_quest asks DailyMissions
    /// alone. Answer is a function so that each request gets a new response, into which
    /// RequestDesk.Write then puts its time. Because the entries are set by index, a name written
    /// twice would raise no error: the later row would silently replace the earlier one.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Row> Requests = new Dictionary<string, Row>
    {
        ["sea_list"] = new(f => f.Ocean, _ => new SeaListResponse { data = [Sea(1, 2)], coming = Sea(2, 0) }),
        ["sea_mine"] = new(f => f.Ocean, _ => new SeaMineResponse { data = new SeaMineData { sea = 1, capa = 10, unlock = Never } }),
        ["sea_clear"] = new(f => f.Ocean, _ => new SeaClearResponse { data = new SeaClearData { sea = 1 } }),
        ["sea_move"] = new(f => f.Ocean, _ => new ClientResponse()),
        ["fish_list"] = new(f => f.Ocean, _ => new FishBookListResponse { data = Fish() }),
        ["swimmer_list"] = new(f => f.Ocean, _ => new SwimmerBookListResponse { data = Swimmers() }),
        ["fish_list_unlock"] = new(f => f.Ocean, _ => new ClientResponse()),
        ["fish_info"] = new(f => f.Ocean, _ => new FishInfoResponse { data = new FishInfoData { sea = 1 } }),
        ["fish_buy"] = new(f => f.Ocean, _ => throw Refusal.Closed),
        ["swimmer_buy"] = new(f => f.Ocean, _ => throw Refusal.Closed),
        ["item_list"] = new(f => f.Ocean, _ => new SeaItemListResponse
        {
            data = new SeaItemListData { sea = new SeaItemListSeaData { capa = 10 }, placed = NoItems(), unplaced = NoItems() },
        }),
        ["item_list_unlock"] = new(f => f.Ocean, _ => new ClientResponse()),
        ["item_move"] = new(f => f.Ocean, _ => new SeaItemMoveResponse { data = new SeaItemMoveData { clear = [] } }),
        ["ocean_bonus"] = new(f => f.Ocean, now => new OceanBonusResponse
        {
            data = new OceanBonusData { clean_ts = Later.NextYear(now), feed_ts = Later.NextYear(now) },
        }),
        ["ocean_bonus_claim"] = new(f => f.Ocean, _ => new OceanBonusClaimResponse { data = new OceanBonusClaimData { type = "" } }),
        ["sea_story"] = new(f => f.Ocean, _ => new SeaStoryResponse
        {
            data = new SeaStoryData { points = SeaStoryTable.Points, rewards = SeaStoryTable.Rewards },
        }),
        ["sea_story_claim"] = new(f => f.Ocean, _ => new SeaStoryCalimResponse { data = new SeaStoryClaimData { vip_rate = 1 } }),

        ["mission"] = new(Features.Missions.MissionHub.Exists, _ => new MissionResponse { data = new MissionData { daily_quest = DailyQuest() } }),
        ["daily_quest"] = new(f => f.DailyMissions, _ => new DailyQuestResponse { data = DailyQuest() }),
        ["daily_quest_claim"] = new(f => f.DailyMissions, _ => new DailyMissionItemClaimResponse { reward = [], daily_quest = DailyQuest() }),
        ["weekly_reward_claim"] = new(f => f.DailyMissions, _ => new DailyMissionPointClaimResponse
        {
            data = new DailyMissionPointClaimData { reward = [] },
        }),
        ["ocean_pass_claim"] = new(f => f.MissionPass, _ => new MissionPassClaimResponse { pass = new MissionPassClaimData { rwd = "none" } }),
        ["ocean_pass_all_claim"] = new(f => f.MissionPass, _ => new MissionPassClaimAllResponse { free = [], buy = [] }),
        ["ocean_pass_claim_preview"] = new(f => f.MissionPass, _ => new MissionPassClaimAllResponse { free = [], buy = [] }),
        ["tidor_blitz_claim"] = new(f => f.PointEvent, _ => new TidorBlitzClaimResponse { reward = [] }),
        ["tidor_blitz_mission_claim"] = new(f => f.PointEvent, _ => new TidorBlitzClaimResponse { reward = [] }),
        ["clam_harvest"] = new(f => f.ClamHarvest, _ => new ClamHarvestResponse { data = Clams(), item = [] }),
        ["gold_harvest"] = new(f => f.ClamHarvest, _ => Harvest("gold")),
        ["silver_harvest"] = new(f => f.ClamHarvest, _ => Harvest("silver")),
        ["spin_quest_claim"] = new(f => f.SpinQuest, _ => new CollectSpinQuestResponse { data = new SpinQuestCollectData { next_mission = "" } }),
        ["quest_claim"] = new(f => f.QuestClam, _ => new QuestClamCollectResponse { data = new QuestClamCollectData { next_mission = "" } }),

        ["casino_bonus"] = new(f => f.DailyBonus, now => new CasinoBonusResponse
        {
            data = new CasinoBonusData { daily = new DailyBonusData { claim_ts = Later.NextYear(now) } },
        }),
        ["daily_bonus_claim"] = new(f => f.DailyBonus, _ => new DailyBonusClaimResponse { vip_rate = 1, vip_rate_type = "", reward = [] }),
        ["welcome_back_claim"] = new(f => f.WelcomeBack, _ => new WelcomeBackClaimResponse { type = [], value = [] }),
        ["reward_center"] = new(f => f.RewardCenter, now => new RewardsCenterResponse
        {
            data = new RewardsCenterData
            {
                gold_chest = new GoldChestData { free_ts = Later.NextYear(now) },
                epic_chest = new EpicChestData(),
                free = NoFreeCoins(now),
                topdollar = new TopDollarBonusData(),
            },
        }),
        ["golden_reward"] = new(f => f.RewardCenter, now => new GoldenRewardResponse
        {
            data = new GoldenRewardData { free_ts = Later.NextYear(now), vip_rate = 1 },
        }),
        ["obsidian_reward"] = new(f => f.RewardCenter, _ => new ObsidianRewardResponse { data = new ObsidianRewardData { vip_rate = 1 } }),
        ["free_bonus_claim"] = new(f => f.RewardCenter, now => new FreeBonusClaimResponse
        {
            data = new FreeBonusClaimData { next = NoFreeCoins(now) },
        }),
        ["topdollar_bonus"] = new(f => f.TopDollar, _ => new TopDollarBonusResponse { vip = 1, extras = new long[25] }),
        ["ads_check"] = new(f => f.Ads, _ => new AdsCheckResponse { data = new AdsCheckData() }),
        ["ads_next"] = new(f => f.Ads, _ => new AdsNextResponse { data = new AdsNextData { wheel = [] } }),
        ["ads_claim"] = new(f => f.Ads, _ => new AdsClaimResponse { data = new AdsClaimData() }),

        ["shop"] = new(f => f.Shop, now => new ShopResponse
        {
            coin = [],
            sale = new ShopSaleData(),
            coupon = [],
            best_index = -1,
            most_index = -1,
            vip = new VipBenefitTableItemData { vip_class = "1", bonus_rate = 1 },
            offer = [],
            boost = [],
            bonus = NoFreeCoins(now),
        }),
        ["shop_bonus_claim"] = new(f => f.Shop, now => new ShopBonusClaimResponse { next = NoFreeCoins(now) }),
        ["purchase"] = new(f => f.Shop, _ => throw Refusal.Closed),
        ["piggy_bank"] = new(f => f.PiggyBank, _ => new PiggyBankResponse { data = new PiggyBankData { itemid = "" }, state = new PiggyBankStateData() }),
        ["deal"] = new(f => f.Offers, _ => new DealResponse()),
        ["offer"] = new(f => f.Offers, _ => new OfferResponse { offer = [] }),
        ["offer_buy"] = new(f => f.Offers, _ => new OfferResponse { offer = [] }),
        ["coupon"] = new(f => f.Coupons, _ => new CouponResponse { data = [] }),
        ["coupon_claim"] = new(f => f.Coupons, _ => throw Refusal.Closed),
        ["notice"] = new(f => f.Notices, _ => new AdminNoticeResponse { data = [] }),
        ["event"] = new(f => f.Notices, _ => new AdminEventResponse { data = [] }),

        ["inbox"] = new(f => f.Inbox, _ => new InboxRespnose { data = [] }),
        ["inbox_claim"] = new(f => f.Inbox, _ => throw Refusal.Closed),
        ["inbox_del"] = new(f => f.Inbox, _ => new InboxRespnose { data = [] }),
        ["vote_open"] = new(f => f.Contest, _ => new VoteOpenResponse { exist_sea = [], data = [] }),
        ["vote"] = new(f => f.Contest, _ => new VoteResponse()),
        ["vote_capture"] = new(f => f.Contest, _ => new ClientResponse()),
        ["vote_score"] = new(f => f.Contest, _ => new VoteScoreResponse { pic_url = [], pic_title = [], sea_score = [], exist_sea = [] }),
        ["fan_page_reward"] = new(f => f.FanPage, _ => throw Refusal.Closed),
        ["fb_connect"] = new(f => f.SocialLogins, _ => throw Refusal.Closed),
        ["apple_connect"] = new(f => f.SocialLogins, _ => throw Refusal.Closed),
        ["fb_disconnect"] = new(f => f.SocialLogins, _ => throw Refusal.Closed),
        ["fb_friends"] = new(f => f.SocialLogins, _ => new ClientResponse()),
        ["fb_request"] = new(f => f.SocialLogins, _ => new ClientResponse()),
        ["fb_response"] = new(f => f.SocialLogins, _ => new FBRequestResponse { requests = [], results = [] }),
    };

    /// <summary>Locked, and with a goal that isn't reached: a goal of 0 would count as done.</summary>
    public static DailyMissionData DailyQuest() => new() { unlock = Never, step = 1, mission = "", all = 1, mp_point = [] };

    /// <summary>Not offered; 0 would mean completed.</summary>
    public static ChallengeData Challenge() => new() { noti = 1, sea = 1 };

    /// <summary>
    /// Only sea 1 gets an unlock level that a player can have; any other number gets Never, so a
    /// sea added to the answer stays locked without further work. For sea_list, Sea(1, 2) gives sea
    /// 1 with unlock level 1 and status 2, and Sea(2, 0) gives sea 2 with unlock level 99,999 and
    /// status 0. The first is the whole list and the second goes out as the coming one. The rows
    /// sea_mine, sea_clear and fish_info name sea 1 too, so a change of the number has to be made
    /// in all of them.
    /// </summary>
    static SeaData Sea(int number, int status) =>
        new() { sea = number, unlock_level = number == 1 ? 1 : Never, all = 1, status = status };

    /// <summary>The client takes no list without a date.</summary>
    static FishBookListData Fish() => new()
    {
        update_ts = 1,
        fishes = new FishBookList { ids = [], min_levels = [], pearls = [], coins = [], points = [] },
        new_fishes = [],
        free_state = 1,
    };

    /// <inheritdoc cref="Fish"/>
    static SwimmerBookListData Swimmers() => new()
    {
        update_ts = 1,
        swimmers = new SwimmerBookList { ids = [], min_levels = [], pearls = [], tickets = [], points = [] },
        new_fishes = [],
        free_state = 1,
    };

    /// <summary>
    /// The four lists are set together and all have length zero, so they agree with each other
    /// whichever of them the client counts by. The item_list row calls this twice, for placed and
    /// for unplaced items, and so gets two separate objects: filling one later would leave the
    /// other empty. The capacity of 10 is set in the row and not here; sea_mine gives the same 10,
    /// and the two should stay equal.
    /// </summary>
    static SeaItemListItemsData NoItems() => new() { types = [], ids = [], cnts = [], news = [] };

    /// <summary>
    /// The end is worked out from the time of the request, not once when the table is built; a
    /// fixed end would sooner or later lie in the past on a server that keeps running, and the
    /// bonus would look ready. Four rows share this, namely reward_center, free_bonus_claim, shop
    /// and shop_bonus_claim, so the client hears the same from each of them at a given time. Other
    /// timers in the table, such as those of ocean_bonus and golden_reward, call Later.NextYear
    /// themselves and follow the same rule.
    /// </summary>
    static FreeCoinsData NoFreeCoins(long now) => new() { end_ts = Later.NextYear(now) };

    /// <summary>
    /// Gold and silver each get an object of their own with an empty reward list, so the client
    /// finds both kinds present and nothing in either. The clam_harvest row sets another empty item
    /// list on the response itself, beside the one in here; they are two fields on two levels, and
    /// setting one doesn't set the other.
    /// </summary>
    static ClamHarvestData Clams() => new()
    {
        gold = new ClamHarvestClamData { reward = [] },
        silver = new ClamHarvestClamData { reward = [] },
        item = [],
    };

    /// <summary>
    /// The kind has to come from the row, because Answer receives only the time and can't see the
    /// body of the request. The rows gold_harvest and silver_harvest therefore differ in this one
    /// word: the first replies with type "gold", the second with type "silver", both with empty
    /// rewards and items.
    /// </summary>
    static HarvestResponse Harvest(string type) => new() { data = new HarvestData { type = type, reward = [], item = [] } };

    /// <param name="IsOpen">The feature that the request belongs to.</param>
    /// <param name="Answer">Made from the present time.</param>
    public sealed record Row(Func<FeatureTable, bool> IsOpen, Func<long, ClientResponse> Answer);
}
