/*
 * Sends a table of requests through a test server and checks that each answer reads into the reply
 * type that the table names for it. The table is the shared input of the three tests: one runs it
 * with a set of features closed and knows beforehand which requests are refused, one runs it with
 * the features as the test server opens them, and one compares its reply types with those of the
 * contract's assembly. The first two build a body from a row, hand it to the server as text, read
 * the answer and pass it on to CheckShape. A new request therefore needs a row here, and a place
 * among the refused if it can't succeed in the first test.
 */
namespace Pelmora.Server.Tests;

using Keltro.Net.Client;
using Pelmora.Contract;

/// <summary>Every request that the game can send is answered in the shape that it reads.</summary>
public class CatalogueTests
{
    /// <summary>
    /// Keys holds only what is particular to a request; the tests add the name, the user and the
    /// session. The rows are sent in this order by one player, so each request meets the state that
    /// the earlier ones have left: "enter" comes before "bet" and "spin", and "user_delete" comes
    /// after everything but "login". A reply of plain ClientResponse stands for an answer without
    /// fields of its own, and one type may serve several requests, as HarvestResponse does for gold
    /// and silver.
    /// </summary>
    static readonly (string Request, Type Reply, Dictionary<string, object> Keys)[] catalogue =
    [
        ("target", typeof(TargetResponse), new() { ["platform"] = "android", ["version"] = "1.0" }),
        ("get_asset_file", typeof(GetAssetFileResponse), new() { ["platform"] = "android", ["client_version"] = "1.0" }),
        ("noti_check", typeof(NotiCheckResponse), new() { ["device_id"] = "device" }),
        ("version", typeof(VersionResponse), []),
        ("server_info", typeof(ServerInfoResponse), []),
        ("register", typeof(RegisterResponse), new() { ["device_id"] = "device" }),
        ("user_get", typeof(GetSettingResponse), new() { ["keys"] = Array.Empty<string>() }),
        ("user_set", typeof(ClientResponse), new() { ["key"] = "k", ["value"] = "v" }),
        ("user_core", typeof(UserCoreResponse), new() { ["alarms"] = new[] { "inbox" } }),
        ("slot_list", typeof(SlotListResponse), new() { ["sort"] = "default" }),
        ("sea_list", typeof(SeaListResponse), []),
        ("sea_mine", typeof(SeaMineResponse), []),
        ("sea_clear", typeof(SeaClearResponse), new() { ["sea"] = 1 }),
        ("sea_move", typeof(ClientResponse), new() { ["sea"] = 1 }),
        ("fish_list", typeof(FishBookListResponse), new() { ["update_ts"] = 0 }),
        ("swimmer_list", typeof(SwimmerBookListResponse), new() { ["update_ts"] = 0 }),
        ("fish_info", typeof(FishInfoResponse), new() { ["sea"] = 1, ["fish"] = 1 }),
        ("fish_buy", typeof(SeaItemBuyResponse), new() { ["id"] = 1, ["cnt"] = 1 }),
        ("swimmer_buy", typeof(SeaItemBuyResponse), new() { ["id"] = 1 }),
        ("fish_list_unlock", typeof(ClientResponse), []),
        ("item_list", typeof(SeaItemListResponse), new() { ["sea"] = 1, ["unplaced"] = true }),
        ("item_list_unlock", typeof(ClientResponse), new() { ["sea"] = 1 }),
        ("item_move", typeof(SeaItemMoveResponse), new() { ["sea"] = 1, ["fishes"] = "", ["fish_cnts"] = "", ["swimmers"] = "", ["swimmer_cnts"] = "" }),
        ("ocean_bonus", typeof(OceanBonusResponse), []),
        ("ocean_bonus_claim", typeof(OceanBonusClaimResponse), new() { ["type"] = "feed" }),
        ("sea_story", typeof(SeaStoryResponse), new() { ["sea"] = 1 }),
        ("sea_story_claim", typeof(SeaStoryCalimResponse), new() { ["sea"] = 1, ["tutorial"] = 0 }),
        ("casino_bonus", typeof(CasinoBonusResponse), []),
        ("daily_bonus_claim", typeof(DailyBonusClaimResponse), []),
        ("welcome_back_claim", typeof(WelcomeBackClaimResponse), []),
        ("start_bonus_claim", typeof(StartBonusResponse), []),
        ("reward_center", typeof(RewardsCenterResponse), []),
        ("golden_reward", typeof(GoldenRewardResponse), new() { ["ads"] = 0 }),
        ("obsidian_reward", typeof(ObsidianRewardResponse), []),
        ("free_bonus_claim", typeof(FreeBonusClaimResponse), []),
        ("topdollar_bonus", typeof(TopDollarBonusResponse), new() { ["act"] = "enter" }),
        ("ads_check", typeof(AdsCheckResponse), []),
        ("ads_next", typeof(AdsNextResponse), []),
        ("ads_claim", typeof(AdsClaimResponse), []),
        ("piggy_bank", typeof(PiggyBankResponse), []),
        ("vip_reset", typeof(VipResetResponse), []),
        ("vip_class_list", typeof(VipClassListResponse), new() { ["type"] = "top_dollar" }),
        ("profile", typeof(ProfileResponse), []),
        ("profile_set", typeof(ClientResponse), new() { ["nick"] = "Nick", ["pic_num"] = 2 }),
        ("mission", typeof(MissionResponse), []),
        ("daily_quest", typeof(DailyQuestResponse), []),
        ("daily_quest_claim", typeof(DailyMissionItemClaimResponse), []),
        ("weekly_reward_claim", typeof(DailyMissionPointClaimResponse), []),
        ("ocean_pass_claim", typeof(MissionPassClaimResponse), new() { ["step"] = 1, ["type"] = 0 }),
        ("ocean_pass_all_claim", typeof(MissionPassClaimAllResponse), []),
        ("ocean_pass_claim_preview", typeof(MissionPassClaimAllResponse), []),
        ("tidor_blitz_claim", typeof(TidorBlitzClaimResponse), new() { ["step"] = 1 }),
        ("tidor_blitz_mission_claim", typeof(TidorBlitzClaimResponse), new() { ["index"] = 0 }),
        ("clam_harvest", typeof(ClamHarvestResponse), []),
        ("gold_harvest", typeof(HarvestResponse), new() { ["index"] = 0 }),
        ("silver_harvest", typeof(HarvestResponse), new() { ["index"] = 0 }),
        ("coupon", typeof(CouponResponse), []),
        ("coupon_claim", typeof(ClientResponse), new() { ["coupon_id"] = 1 }),
        ("notice", typeof(AdminNoticeResponse), []),
        ("event", typeof(AdminEventResponse), []),
        ("offer", typeof(OfferResponse), new() { ["trigger"] = "slot_lobby", ["win_mul"] = 0 }),
        ("offer_buy", typeof(OfferResponse), new() { ["offer_id"] = 1 }),
        ("deal", typeof(DealResponse), []),
        ("shop", typeof(ShopResponse), []),
        ("shop_bonus_claim", typeof(ShopBonusClaimResponse), []),
        ("purchase", typeof(PurchaseResponse), new() { ["itemid"] = "coins1", ["trxid"] = "t", ["receipt"] = "r", ["coupon_index"] = 0 }),
        ("tutorial_slot", typeof(TutorialSlotResponse), []),
        ("enter", typeof(GameEnterResponse), new() { ["slotid"] = 1012 }),
        ("bet", typeof(GameBetResponse), new() { ["slotid"] = 1012, ["bet"] = 10_000 }),
        ("spin", typeof(GameSpinResponse), new() { ["slotid"] = 1012 }),
        ("choice", typeof(GameChoiceResponse), new() { ["slotid"] = 1012, ["choice"] = 0 }),
        ("special", typeof(GameSpecialResponse), new() { ["slotid"] = 1012, ["act"] = "take" }),
        ("win_event", typeof(WinEventResponse), new() { ["slotid"] = "1012", ["win_type"] = "big", ["bet"] = 1000, ["coin"] = 10_000 }),
        ("leave", typeof(ClientResponse), new() { ["slotid"] = 1012 }),
        ("clear", typeof(GameResponse), new() { ["slotid"] = 1012 }),
        ("check_bet", typeof(CheckBetResponse), new() { ["slotid"] = 1012 }),
        ("spin_quest_claim", typeof(CollectSpinQuestResponse), []),
        ("quest_claim", typeof(QuestClamCollectResponse), []),
        ("notis", typeof(NotiResponse), []),
        ("clap", typeof(ClapResponse), new() { ["uid"] = 1, ["ts"] = 1 }),
        ("claps", typeof(ClapsResponse), new() { ["ts"] = 1 }),
        ("inbox", typeof(InboxRespnose), []),
        ("inbox_claim", typeof(InboxClaimRespnose), new() { ["id"] = 1 }),
        ("inbox_del", typeof(InboxRespnose), new() { ["id"] = 1 }),
        ("fb_connect", typeof(PlatformConnectResponse), new() { ["device_id"] = "device", ["access_token"] = "t" }),
        ("apple_connect", typeof(PlatformConnectResponse), new() { ["device_id"] = "device", ["token"] = "t" }),
        ("fb_disconnect", typeof(PlatformConnectResponse), []),
        ("fb_friends", typeof(ClientResponse), new() { ["fb_game_ids"] = Array.Empty<string>() }),
        ("fb_request", typeof(ClientResponse), new() { ["type"] = "invite", ["request"] = "1" }),
        ("fb_response", typeof(FBRequestResponse), new() { ["requests"] = Array.Empty<string>() }),
        ("fan_page_reward", typeof(FanpageRewardResponse), new() { ["link_key"] = "k" }),
        ("vote_open", typeof(VoteOpenResponse), []),
        ("vote", typeof(VoteResponse), new() { ["id"] = "1" }),
        ("vote_capture", typeof(ClientResponse), new() { ["id"] = 1, ["title"] = "t", ["img"] = new byte[] { 1, 2 } }),
        ("vote_score", typeof(VoteScoreResponse), []),
        ("user_delete", typeof(UserDeleteResponse), []),
        ("login", typeof(LoginResponse), new() { ["device_id"] = "device", ["pf_sess"] = "" }),
    ];

    /// <summary>What can't be done while its feature is closed, or at this moment.</summary>
    static readonly string[] refused =
    [
        "fish_buy", "swimmer_buy", "purchase", "coupon_claim", "inbox_claim", "fb_connect", "apple_connect", "fb_request",
        "fan_page_reward", "spin_quest_claim", "quest_claim", "choice", "special", "login", "start_bonus_claim",
    ];

    /// <summary>
    /// Outcome, time and shape are all checked here, because the closed features make it known for
    /// each row whether it succeeds.
    /// </summary>
    [Fact]
    public void EveryRequestIsAnsweredInItsShape()
    {
        using TestServer server = new();
        // Each function gets the present options and returns a copy by "with", so switches that
        // aren't named keep their values. The list of refused requests belongs to this choice of
        // features: whoever opens or closes one here has to go through that list again.
        server.Restart(options => options with { Features = options.Features with { WelcomeBack = false, RewardCenter = false, Ads = false, Inbox = false, Ocean = false, Contest = false } });
        server.Restart(options => options with
        {
            Features = options.Features with { DailyMissions = false, MissionPass = false, PointEvent = false, ClamHarvest = false, TopDollar = false },
        });
        // The log-in comes after the restarts, so the player and the session begin under the
        // features chosen above.
        TestPlayer player = server.LogIn();
        // A row that got lost would only make the loop shorter, and no check in it would fail. The
        // comparison with the contract wouldn't notice it either if another row had the same
        // reply: without "silver_harvest", HarvestResponse is still there through "gold_harvest".
        // So the number has to be changed together with the table.
        Assert.Equal(97, catalogue.Length);
        foreach ((string request, Type reply, Dictionary<string, object> keys) in catalogue)
        {
            // The row's dictionary is copied, since the table is static and serves two tests;
            // adding the session to the original would carry it over into the other one.
            Dictionary<string, object> body = new(keys) { ["req"] = request, ["userid"] = player.Id, ["sessid"] = player.Session };
            string answer = server.Server.Handle(Wire.Write(body));
            // The type is known only at run time, so the result is cast to the common base, which
            // is enough for ret, error and ts. The object keeps its real type, and CheckShape
            // relies on that.
            ClientResponse read = (ClientResponse)Wire.Read(reply, answer);

            // Comparing the two conditions checks both directions: "choice" fails here if it is
            // answered with ret 0, and "spin" fails if it is answered with anything else. The
            // answer is part of the message because ret alone wouldn't tell the reason.
            Assert.True(refused.Contains(request) == (read.ret != 0), $"{request}: {answer}");
            // Refused answers have to carry the server's time as well, so this stands before the
            // shape check, which passes over them.
            Assert.Equal(server.Time.ToUnixTimeSeconds(), read.ts);
            CheckShape(request, answer, read);
        }
    }

    /// <summary>What can't be done at the moment is refused by the rules of the feature, not because nobody knows of it.</summary>
    [Fact]
    public void OpenFeaturesKnowAllTheirRequests()
    {
        using TestServer server = new();
        // No feature is closed here, so requests that were refused above may get further into
        // their own rules.
        TestPlayer player = server.LogIn();
        foreach ((string request, Type reply, Dictionary<string, object> keys) in catalogue)
        {
            Dictionary<string, object> body = new(keys) { ["req"] = request, ["userid"] = player.Id, ["sessid"] = player.Session };
            string answer = server.Server.Handle(Wire.Write(body));
            ClientResponse read = (ClientResponse)Wire.Read(reply, answer);
            // Whether a request succeeds is left open; only two refusals are ruled out, the one
            // for an unknown name and the one for a failure inside the server. No error at all
            // passes, and so does "This isn't ready yet.". Both texts are compared whole and have
            // to follow the server's wording.
            Assert.True(read.error is not ("unknown request" or "Something went wrong on the server. Please try again."), $"{request}: {answer}");
            CheckShape(request, answer, read);
        }
    }

    /// <summary>
    /// Needs the answer as it was sent and the object that was read from it, since the check lies
    /// in comparing the two.
    /// </summary>
    static void CheckShape(string request, string answer, ClientResponse reply)
    {
        // A refusal carries no data, so its missing arrays would be reported wrongly below.
        if (reply.ret != 0)
            return;
        // A key that the type doesn't have is lost in reading, so writing the object again gives a
        // shorter text than the answer. As whole texts are compared, the order of the keys and the
        // way values are written count too.
        Assert.True(answer == Wire.Write(reply), $"{request} answers with keys that {reply.GetType().Name} doesn't know: {answer}");
        // An empty array passes, a null one doesn't. Only the public fields of the reply itself
        // are looked at, not those of objects inside it. The names are collected rather than
        // counted, so a failure lists the fields that are missing.
        Assert.Empty(reply.GetType().GetFields().Where(field => field.FieldType.IsArray && field.GetValue(reply) is null).Select(field => $"{request}: {field.Name}"));
    }

    /// <summary>
    /// Works without a server: it compares the table with the types found by reflection, so a reply
    /// that is added to the contract fails here until a row uses it.
    /// </summary>
    [Fact]
    public void EveryReplyOfTheContractIsInUse()
    {
        // These two are taken off the contract's side only. If a row begins to use one of them,
        // the sides differ and the type has to leave this list.
        Type[] unused = [typeof(SellFishResponse), typeof(SettingResponse)];
        // IsSubclassOf is false for the class itself, so ClientResponse isn't among the replies.
        // That is why its name is also filtered out of the table's side below.
        IEnumerable<Type> replies = typeof(ClientResponse).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(ClientResponse)));
        // Both sides are sorted because Assert.Equal compares sequences in order, and the table's
        // names are made distinct because several requests share a reply.
        Assert.Equal(
            replies.Except(unused).Select(type => type.Name).Order(),
            catalogue.Select(row => row.Reply.Name).Where(name => name != nameof(ClientResponse)).Distinct().Order());
    }
}
