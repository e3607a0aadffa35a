/*
 * Checks the wire format, the repeats and the bookkeeping of the game's requests against a table
 * of rows. A row pairs the expected JSON body with a call that sends the request. One test sends
 * the rows over HTTP to a running server, one lets sending fail and counts the attempts, and one
 * loses the answers to claims and compares balances. They share the list Sent, from which bodies
 * and headers are read back. A new request needs a row, and a new name also changes the total in
 * the first test.
 */
namespace Pelmora.Tests;

using System.Text.Json;
using System.Text.Json.Nodes;
using Keltro;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server;

/// <summary>Every request of the game, over the network and back.</summary>
public class CatalogueTests : OnlineTest
{
    /// <summary>
    /// Keys that the game adds to a request by itself. They are checked once for a body and then
    /// removed, so the rows needn't repeat them. Their order here is the order they must have in
    /// the body.
    /// </summary>
    static readonly string[] common = ["pos", "store", "userid", "sessid"];

    /// <summary>
    /// Used by the iOS purchase row. Its signature is set on purpose although that row doesn't list
    /// one: the body for this platform must leave it out.
    /// </summary>
    static readonly ProductInfo product = new()
    {
        platform = "ios",
        receipt = "paid",
        currencyCode = "USD",
        priceMultiplied = 1999,
        transactionID = "t1",
        signature = "s",
    };

    /// <summary>
    /// Receipt, currency, price and transaction stay unset, so the Android row shows that they are
    /// sent as empty text or 0 and not left out, next to the signature.
    /// </summary>
    static readonly ProductInfo androidProduct = new() { platform = "android", signature = "s" };

    /// <summary>
    /// Keys is the exact JSON text of the body without the common keys, including key order and
    /// number format. Ask sends the request as soon as it is called and returns its handle. Once
    /// means that a failed sending isn't repeated, and Pays puts the row into the test on lost
    /// answers to claims.
    /// </summary>
    sealed record Row(string Keys, Func<IGameRequests, IRequest> Ask, bool Once = false, bool Pays = false)
    {
        /// <summary>
        /// Read from Keys, so the name used for faults and for counting can't differ from the
        /// body's.
        /// </summary>
        public string Name => (string)JsonNode.Parse(Keys)!["req"]!;
    }

    /// <summary>The type at the front is the reply's.</summary>
    static Row R<T>(string keys, Func<IGameRequests, IRequest<T>> ask) where T : ClientResponse => new(keys, ask);

    /// <summary>Sent once, whatever happens.</summary>
    static Row Once<T>(string keys, Func<IGameRequests, IRequest<T>> ask) where T : ClientResponse => new(keys, ask, true);

    /// <summary>Changes the balances.</summary>
    static Row Claim<T>(string keys, Func<IGameRequests, IRequest<T>> ask, bool once = false) where T : ClientResponse => new(keys, ask, once, true);

    /// <summary>
    /// The type argument only makes the compiler check the reply type; the row doesn't keep it.
    /// Several rows send one name with different arguments, to fix what is left out. A cheat of 0
    /// is sent, while -1 is dropped; an offer of 0 is sent, while null is dropped. The slot's text
    /// "1012" goes out as a number, except in win_event, where it stays text. ulong.MaxValue must
    /// arrive with all its digits. The first test uses one login for the whole table, so a row must
    /// succeed in the state that the rows before it have left.
    /// </summary>
    static readonly Row[] rows =
    [
        R<ClientResponse>("""{"req":"user_set","key":"a","value":"b"}""", r => r.UserSet("a", "b")),
        R<GetSettingResponse>("""{"req":"user_get","keys":["a","b"]}""", r => r.GetSettings(["a", "b"])),
        R<GetSettingResponse>("""{"req":"user_get","keys":[]}""", r => r.GetSettings(null)),
        R<GetSettingResponse>("""{"req":"user_get","keys":[]}""", r => r.GetAllSettings()),
        R<GetSettingResponse>("""{"req":"user_get","keys":["a"]}""", r => r.GetSetting("a")),
        R<UserCoreResponse>("""{"req":"user_core"}""", r => r.UserCore()),
        R<UserCoreResponse>("""{"req":"user_core","alarms":["inbox"]}""", r => r.UserCoreWithAlarms()),
        R<NotiResponse>("""{"req":"notis"}""", r => r.Noti()),
        Claim<ClapResponse>("""{"req":"clap","uid":5000000000,"ts":6}""", r => r.Clap(5_000_000_000, 6)),
        R<ClapsResponse>("""{"req":"claps","ts":6}""", r => r.Claps(6)),
        R<SeaClearResponse>("""{"req":"sea_clear","sea":2}""", r => r.SeaClear(2)),
        R<ClientResponse>("""{"req":"sea_move","sea":2}""", r => r.SeaMove(2)),
        R<SeaListResponse>("""{"req":"sea_list"}""", r => r.SeaList()),
        R<SeaMineResponse>("""{"req":"sea_mine"}""", r => r.SeaMine()),
        R<FishInfoResponse>("""{"req":"fish_info","sea":2,"fish":3}""", r => r.FishInfo(2, 3)),
        Claim<SeaItemBuyResponse>("""{"req":"fish_buy","id":3,"cnt":4}""", r => r.FishBuy(3, 4)),
        Claim<SeaItemBuyResponse>("""{"req":"swimmer_buy","id":3}""", r => r.SwimmerBuy(3)),
        R<FishBookListResponse>("""{"req":"fish_list","update_ts":0}""", r => r.FishBookList()),
        R<SwimmerBookListResponse>("""{"req":"swimmer_list","update_ts":0}""", r => r.SwimmerBookList()),
        R<ClientResponse>("""{"req":"fish_list_unlock"}""", r => r.FishBookListUnlock()),
        R<SeaItemListResponse>("""{"req":"item_list","sea":2,"unplaced":true}""", r => r.SeaItemList(2, true)),
        R<ClientResponse>("""{"req":"item_list_unlock","sea":2}""", r => r.SeaItemListUnlock(2)),
        R<SeaItemMoveResponse>(
            """{"req":"item_move","sea":2,"fishes":"1,2","fish_cnts":"3,-1","swimmers":"","swimmer_cnts":""}""",
            r => r.SeaItemMove(2, "1,2", "3,-1", "", "")),
        Claim<StartBonusResponse>("""{"req":"start_bonus_claim"}""", r => r.CollectStartBonus()),
        Claim<QuestClamCollectResponse>("""{"req":"quest_claim"}""", r => r.CollectQuestClam()),
        Claim<CollectSpinQuestResponse>("""{"req":"spin_quest_claim"}""", r => r.CollectSpinQuest()),
        R<AdsCheckResponse>("""{"req":"ads_check"}""", r => r.AdsCheck()),
        R<AdsNextResponse>("""{"req":"ads_next"}""", r => r.AdsNext()),
        Claim<AdsClaimResponse>("""{"req":"ads_claim"}""", r => r.AdsClaim()),
        R<GetAssetFileResponse>($$"""{"req":"get_asset_file","platform":"android","client_version":"{{AppService.ApplicationVersion}}"}""", r => r.GetAssetFile("android")),
        R<SlotListResponse>("""{"req":"slot_list","sort":"default"}""", r => r.SlotList("default")),
        R<GameEnterResponse>("""{"req":"enter","slotid":1012}""", r => r.GameEnter("1012")),
        R<GameBetResponse>("""{"req":"bet","bet":1000,"slotid":1012}""", r => r.GameBet("1012", 1000)),
        Once<GameSpinResponse>("""{"req":"spin","slotid":1012}""", r => r.GameSpin("1012", "")),
        Once<GameSpinResponse>("""{"req":"spin","slotid":1012,"buy":"7","syms":[1,2],"cheat":0}""", r => r.GameSpin("1012", "7", [1, 2], 0)),
        Once<GameSpinResponse>("""{"req":"spin","slotid":1012}""", r => r.GameSpin("1012", "", [], -1)),
        Once<GameChoiceResponse>("""{"req":"choice","slotid":1012,"choice":2}""", r => r.GameChoice("1012", 2)),
        Once<GameChoiceResponse>("""{"req":"choice","slotid":1012,"choice":2,"cheat":3}""", r => r.GameChoice("1012", 2, 3)),
        Once<GameSpecialResponse>("""{"req":"special","slotid":1012,"act":"take","cheat":3}""", r => Told(done => r.GameSpecial("1012", "take", 3, done))),
        Once<GameSpecialResponse>("""{"req":"special","slotid":1012,"act":"take"}""", r => Told(done => r.GameSpecial("1012", "take", -1, done))),
        Once<GameSpecialResponse>("""{"req":"special","slotid":1012,"act":"pick","extras":[5,80]}""", r => Told(done => r.KenoSpecial("1012", [5, 80], done))),
        Once<WinEventResponse>(
            """{"req":"win_event","slotid":"1012","win_type":"huge","bet":1000,"coin":50000}""", r => r.SlotBigWin("1012", "huge", 1000, 50_000)),
        Once<ClientResponse>("""{"req":"leave","slotid":1012}""", r => r.GameLeave("1012")),
        Once<GameResponse>("""{"req":"clear","slotid":1012}""", r => r.GameClear("1012")),
        R<ProfileResponse>("""{"req":"profile"}""", r => r.Profile()),
        R<ClientResponse>("""{"req":"profile_set"}""", r => r.ProfileSet("", -1, "")),
        R<ClientResponse>("""{"req":"profile_set","nick":"Zo\u00EB","pic_num":0,"pic_url":"p"}""", r => r.ProfileSet("Zoë", 0, "p")),
        R<ShopResponse>("""{"req":"shop"}""", r => r.Shop()),
        Claim<GoldenRewardResponse>("""{"req":"golden_reward","ads":1}""", r => r.GoldenReward(true)),
        Claim<ObsidianRewardResponse>("""{"req":"obsidian_reward"}""", r => r.ObsidianReward()),
        R<MissionResponse>("""{"req":"mission"}""", r => r.Mission()),
        Claim<MissionPassClaimResponse>("""{"req":"ocean_pass_claim","step":3,"type":1}""", r => r.MissionPassClaim(3, 1)),
        Claim<MissionPassClaimAllResponse>("""{"req":"ocean_pass_all_claim"}""", r => r.MissionPassClaimAll()),
        R<MissionPassClaimAllResponse>("""{"req":"ocean_pass_claim_preview"}""", r => r.MissionPassClaimAllPreview()),
        Claim<TidorBlitzClaimResponse>("""{"req":"tidor_blitz_claim","step":3}""", r => r.TidorBlitzClaim(3)),
        Claim<TidorBlitzClaimResponse>("""{"req":"tidor_blitz_mission_claim","index":3}""", r => r.TidorBlitzMissionClaim(3)),
        R<OceanBonusResponse>("""{"req":"ocean_bonus"}""", r => r.OceanBonus()),
        Claim<OceanBonusClaimResponse>("""{"req":"ocean_bonus_claim","type":"feed"}""", r => r.OceanBonusClaim("feed")),
        R<CasinoBonusResponse>("""{"req":"casino_bonus"}""", r => r.CasinoBonus()),
        Claim<DailyBonusClaimResponse>("""{"req":"daily_bonus_claim"}""", r => r.DailyBonusClaim()),
        Claim<WelcomeBackClaimResponse>("""{"req":"welcome_back_claim"}""", r => r.WelcomeBackClaim()),
        R<InboxRespnose>("""{"req":"inbox"}""", r => r.Inbox()),
        Claim<InboxClaimRespnose>("""{"req":"inbox_claim","id":18446744073709551615}""", r => r.InboxClaim(ulong.MaxValue)),
        Claim<InboxRespnose>("""{"req":"inbox_claim","id":4}""", r => r.InboxSend(4)),
        R<InboxRespnose>("""{"req":"inbox_del","id":4}""", r => r.InboxDelete(4)),
        R<PlatformConnectResponse>(
            """{"req":"fb_connect","device_id":"device","access_token":"proof"}""", r => r.PlatformConnect("fb_connect", "access_token", "proof")),
        R<PlatformConnectResponse>("""{"req":"fb_disconnect"}""", r => r.FBDisconnect()),
        R<ClientResponse>("""{"req":"fb_friends","fb_game_ids":["a","b"]}""", r => r.FBSendFriends(["a", "b"])),
        R<ClientResponse>("""{"req":"fb_request","type":"invite","request":"a"}""", r => r.FBInvite("a")),
        R<FBRequestResponse>("""{"req":"fb_response","requests":["a"]}""", r => r.FBRequest(["a"])),
        Claim<PurchaseResponse>(
            """{"req":"purchase","position":1,"platform":"ios","pf_sess":"ticket","receipt":"paid","currency":"USD","price":1999,"itemid":"coins","trxid":"t1","coupon_index":0}""",
            r => r.Purchase("ticket", "coins", null, -1, 0, "", product)),
        Claim<PurchaseResponse>(
            """{"req":"purchase","position":1,"platform":"android","pf_sess":"","receipt":"","currency":"","price":0,"itemid":"","trxid":"","signature":"s","pass_type":"boost","offerid":0,"shop_offer_id":8,"coupon_index":2}""",
            r => r.Purchase("", "", 0, 8, 2, "boost", androidProduct)),
        R<AdminNoticeResponse>("""{"req":"notice"}""", r => r.Notice()),
        R<AdminEventResponse>("""{"req":"event"}""", r => r.Event()),
        Claim<FanpageRewardResponse>("""{"req":"fan_page_reward","link_key":"k"}""", r => r.FanPageReward("k")),
        R<VersionResponse>("""{"req":"version"}""", r => r.Version()),
        R<NotiCheckResponse>("""{"req":"noti_check","device_id":"device"}""", r => r.NotiCheck()),
        R<VoteOpenResponse>("""{"req":"vote_open"}""", r => r.VoteOpen()),
        Claim<VoteResponse>("""{"req":"vote","id":"v"}""", r => r.Vote("v")),
        R<ClientResponse>("""{"req":"vote_capture","id":2,"title":"My sea","img":[0,128,255]}""", r => r.VoteCapture(2, "My sea", [0, 128, 255])),
        R<VoteScoreResponse>("""{"req":"vote_score"}""", r => r.VoteScore()),
        R<TutorialSlotResponse>("""{"req":"tutorial_slot"}""", r => r.TutorialSlot()),
        R<CheckBetResponse>("""{"req":"check_bet","slotid":1012}""", r => r.CheckBet("1012")),
        R<DealResponse>("""{"req":"deal"}""", r => r.Deal()),
        R<OfferResponse>("""{"req":"offer","trigger":"bigwin","win_mul":20}""", r => r.Offer("bigwin", 20)),
        R<OfferResponse>("""{"req":"offer_buy","offer_id":5}""", r => r.OfferBuy(5)),
        R<CouponResponse>("""{"req":"coupon"}""", r => r.Coupon()),
        R<ClientResponse>("""{"req":"coupon_claim","coupon_id":5}""", r => r.CouponClaim(5)),
        Claim<FreeBonusClaimResponse>("""{"req":"free_bonus_claim"}""", r => r.FreeBonusClaim()),
        Claim<ShopBonusClaimResponse>("""{"req":"shop_bonus_claim"}""", r => r.ShopBonusClaim()),
        Once<SeaStoryResponse>("""{"req":"sea_story","sea":2}""", r => r.SeaStory(2)),
        Claim<SeaStoryCalimResponse>("""{"req":"sea_story_claim","sea":2,"tutorial":1}""", r => r.SeaStoryClaim(2, true)),
        R<DailyQuestResponse>("""{"req":"daily_quest"}""", r => r.DailyQuest()),
        Claim<DailyMissionPointClaimResponse>("""{"req":"weekly_reward_claim"}""", r => r.DailyMissionPointClaim()),
        Claim<DailyMissionItemClaimResponse>("""{"req":"daily_quest_claim"}""", r => r.DailyMissionItemClaim()),
        R<ClamHarvestResponse>("""{"req":"clam_harvest"}""", r => r.ClamHarvest()),
        Claim<HarvestResponse>("""{"req":"gold_harvest","index":0}""", r => r.Harvest(ClamHarvestClamType.gold, 0)),
        Claim<HarvestResponse>("""{"req":"silver_harvest","index":2}""", r => r.Harvest(ClamHarvestClamType.silver, 2)),
        R<ServerInfoResponse>("""{"req":"server_info"}""", r => r.ServerInfo()),
        R<VipResetResponse>("""{"req":"vip_reset"}""", r => r.VipReset()),
        Claim<TopDollarBonusResponse>("""{"req":"topdollar_bonus","act":"enter"}""", r => r.TopDollarBonus("enter"), once: true),
        Once<RewardsCenterResponse>("""{"req":"reward_center"}""", r => r.RewardCenter()),
        R<PiggyBankResponse>("""{"req":"piggy_bank"}""", r => r.PiggyBank()),
        R<VipClassListResponse>("""{"req":"vip_class_list","type":"daily"}""", r => r.VipClassList("daily")),
        R<TargetResponse>($$"""{"req":"target","platform":"android","version":"{{AppService.ApplicationVersion}}"}""", r => r.Target("android")),
        R<UserDeleteResponse>("""{"req":"user_delete"}""", r => r.UserDelete("", "")),
        R<UserDeleteResponse>("""{"req":"user_delete","token":"t","code":"c"}""", r => r.UserDelete("t", "c")),
    ];

    /// <summary>For requests that have a callback and no handle.</summary>
    static FakeRequest<GameSpecialResponse> Told(Action<Action<GameSpecialResponse>> ask)
    {
        // Gives a callback the shape of a handle, so that LastBodyAfter can wait for it as for the
        // other requests. It is returned without waiting, and the callback hands it the reply
        // later: first the response is loaded, then the data is updated from it.
        FakeRequest<GameSpecialResponse> request = new();
        ask(reply =>
        {
            request.LoadResponse(reply);
            request.UpdateData();
        });
        return request;
    }

    /// <summary>
    /// Parsed anew at each reading, so a caller may remove keys from its copy without touching
    /// Sent. It is the right body only as long as no other request has gone out since.
    /// </summary>
    JsonObject LastBody => JsonNode.Parse(Sent[^1].Body)!.AsObject();

    [Fact]
    public async Task Every_request_goes_out_and_comes_back()
    {
        await Server.Start();
        // The server's address is read after it has started, and both this and the transport are
        // set before LogIn, so the login already goes over HTTP.
        ServerSettings.Current.MoveTo(new Uri(Server.Address));
        Way = new HttpTransport();
        Assert.EndsWith("done", LogIn());
        // The rows for fb_connect and noti_check expect "device" as the device ID.
        MyInfo.UUID = "device";
        // One extra user_core request tells the session ID, which the bodies of the rows must then
        // repeat.
        string session = LastBodyAfter(NetworkSystem.HTTPRequester.UserCore())["sessid"]!.GetValue<string>();

        foreach (Row row in rows)
        {
            JsonObject body = LastBodyAfter(row.Ask(NetworkSystem.HTTPRequester));
            // The target request carries only the player and the session; pos and store must be
            // missing from its body.
            string[] expected = row.Keys.Contains("\"target\"") ? ["userid", "sessid"] : common;
            // Intersect keeps the order of the body, so this checks the order of the common keys
            // as well as their presence.
            Assert.Equal(expected, body.Select(key => key.Key).Intersect(common));
            // The player is compared as JSON text without quotes: a userid sent as a string would
            // show its quotes and fail.
            Assert.Equal((MyInfo.ID, session), (body["userid"]!.ToJsonString(), body["sessid"]!.GetValue<string>()));
            foreach (string key in common)
                body.Remove(key);
            Assert.Equal(row.Keys, body.ToJsonString(new JsonSerializerOptions()));
        }
        await Server.Stop();
        // Union drops repeated names, so the several user_get or spin rows count once. The three
        // names added have no row. The number guards against a row being lost unnoticed.
        Assert.Equal(97, rows.Select(row => row.Name).Union(["register", "login", "apple_connect"]).Count());
    }

    [Fact]
    public void What_must_not_happen_twice_is_sent_once()
    {
        Way = new NoWay();
        foreach (Row row in rows)
        {
            // Emptied for each row, so that Sent[0] is the row's first attempt.
            Sent.Clear();
            row.Ask(NetworkSystem.HTTPRequester);
            // Leaves time for the repeats. If they came later than this, the count below would be
            // too low.
            Host.Run(1.5);
            // An ordinary request goes out four times, the first attempt and three repeats, under
            // one X-Request-Id; a Once row goes out a single time. Counting by that header leaves
            // out anything else sent meanwhile. The keys stand on both sides only so that a
            // failure names its row.
            Assert.Equal((row.Keys, row.Once ? 1 : 4), (row.Keys, Sent.Count(request => request.Headers["X-Request-Id"] == Sent[0].Headers["X-Request-Id"])));
        }
    }

    /// <summary>The server has booked a claim, and none of its answers comes back. This player has nothing to claim, so he is paid by hand.</summary>
    [Fact]
    public void A_claim_without_an_answer_leaves_the_balances_as_the_server_has_them()
    {
        Assert.EndsWith("done", LogIn());
        long player = long.Parse(MyInfo.ID);
        foreach (Row row in rows.Where(row => row.Pays))
        {
            // Books the gain on the server without telling the client, so their balances differ by
            // 1000 coins, 20 pearls and 3 tickets before the claim is sent.
            Server.ChangePlayer(player, books => (books.Coins, books.Pearls, books.Tickets) = (books.Coins + 1000, books.Pearls + 20, books.Tickets + 3));
            // The fault has to cover all attempts: one for a Once row, four for the others. With
            // fewer, a repeat would bring an answer and the request would succeed.
            Server.Faults.Add(new Fault(FaultKind.LoseAnswer, row.Name, row.Once ? 1 : 4));
            IRequest request = row.Ask(NetworkSystem.HTTPRequester);
            // The limit of 30 leaves room for the repeats to run out before the request is given
            // up.
            Assert.True(Host.RunUntil(() => request.isDone, 30), row.Name);
            Assert.False(request.isSuccess);
            // Nothing runs between the end of the request and this comparison, so the new balances
            // must be there by the time the claim counts as done. The claim's own reply was lost,
            // so they can't come from it.
            Assert.Equal(
                (row.Name, Server.WithPlayer(player, books => (books.Coins, books.Pearls, books.Tickets))),
                (row.Name, (MyInfo.Coin, MyInfo.Pearl, MyInfo.Ticket)));
        }
    }

    /// <summary>The end of a chapter hands over its coins in a popup, which can't be downloaded here.</summary>
    [Fact]
    public void A_gift_is_booked_although_its_popup_never_comes()
    {
        Assert.EndsWith("done", LogIn());
        // The target is the server's balance plus the gift of 1000. It is written to the server
        // first, so the client is behind by exactly that amount when the popup is asked for.
        long player = long.Parse(MyInfo.ID), coins = Server.WithPlayer(player, books => books.Coins + 1000);
        Server.ChangePlayer(player, books => books.Coins = coins);
        Popups.CoinBubble(1000, 0, default, CoinBubblePopupState.Start);
        // The call to the popup isn't followed by any reply to it; what counts is that the
        // client's coins reach the server's figure without it.
        Assert.True(Host.RunUntil(() => MyInfo.Coin == coins));
    }

    [Fact]
    public void The_first_requests_describe_the_device()
    {
        LogIn();
        string[] device = ["device_model", "country", "ver", "os", "os_ver", "tz", "sdk_ver", "channel", "adid"];
        // Keeps only requests to the game's own address, in the order they were sent, so that
        // bodies[0] and bodies[1] are the first two of the login.
        JsonObject[] bodies = [.. Sent.Where(request => request.Url.EndsWith("/api")).Select(request => JsonNode.Parse(request.Body)!.AsObject())];

        // The lists are exact and ordered, so they also show what is missing: neither of these
        // bodies carries userid or sessid yet. The second puts its own keys between device_id and
        // the device's description.
        Assert.Equal(["pos", "store", "req", "device_id", .. device], bodies[0].Select(key => key.Key));
        Assert.Equal(["pos", "store", "req", "device_id", "pf_sess", "ab_ver", "route", "route_value", .. device], bodies[1].Select(key => key.Key));
        // The casts check the kinds as well as the values: channel has to be the text "1000",
        // while store and os are numbers.
        Assert.Equal(("register", 1, 1, "1000", "1.5.2"), (
            (string)bodies[0]["req"]!, (int)bodies[0]["store"]!, (int)bodies[0]["os"]!, (string)bodies[0]["channel"]!, (string)bodies[0]["sdk_ver"]!));
        Assert.Equal((1, 0), ((int)bodies[1]["route"]!, (int)bodies[1]["route_value"]!));
    }

    /// <summary>The body that went out, once its reply could be read.</summary>
    JsonObject LastBodyAfter(IRequest request)
    {
        // The body is read only after the request is done, so a request that waits before sending
        // is in the list by then.
        Assert.True(Host.RunUntil(() => request.isDone));
        // Success alone isn't enough: an empty raw reply fails too. The reply's error text becomes
        // the message.
        Assert.True(request.data is { isSuccess: true, rawData: not "" }, request.data!.error);
        return LastBody;
    }

    /// <summary>
    /// Throws straight from Send instead of returning a failed task, so the sender must also
    /// survive an error raised before it has anything to await.
    /// </summary>
    sealed class NoWay : IWebTransport
    {
        public Task<WebReply> Send(WebRequest request, Action<float> progress, CancellationToken stopped) => throw new HttpRequestException();
    }
}
