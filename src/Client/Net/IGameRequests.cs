/*
 * Names the calls by which screens reach the server, from login, seas and slots to missions,
 * purchases and votes. A call takes its own arguments first and an optional callback last; where a
 * request is returned, the caller can follow that instead of, or besides, the callback.
 * SetDefaultMessages belongs before calls that speak for a logged-in player. Replies that change
 * the player's state go on to HTTPHandler.Do, but only once the caller has seen that they
 * succeeded, because Do doesn't check.
 */
namespace Keltro.Net;

using Keltro.Net.Client;
using Keltro.User;

/// <summary>
/// Every question that the client can put to the game server. Screens ask through it, so that a test can answer in the
/// server's place. A callback runs with the reply before its request counts as done.
/// </summary>
public interface IGameRequests
{
    /// <summary>Every request from now on carries who is logged in.</summary>
    void SetDefaultMessages(long userID, string sessID);

    IRequest<RegisterResponse> Register(Action<RegisterResponse>? onComplete = null);
    IRequest<LoginResponse> Login(string pfSessionTicket, bool isRevoke, Action<LoginResponse>? onComplete = null);
    /// <summary>
    /// Both key and value are text, so numbers and flags have to be turned into strings first.
    /// </summary>
    IRequest<ClientResponse> UserSet(string key, string value, Action<ClientResponse>? onComplete = null);
    /// <summary>
    /// The keys may be null here, while GetSetting needs its one key. Both share their reply type
    /// with GetAllSettings, so one callback can serve all three.
    /// </summary>
    IRequest<GetSettingResponse> GetSettings(string[]? keys, Action<GetSettingResponse>? onComplete = null);
    IRequest<GetSettingResponse> GetAllSettings(Action<GetSettingResponse>? onComplete = null);
    IRequest<GetSettingResponse> GetSetting(string key, Action<GetSettingResponse>? onComplete = null);
    IRequest<UserCoreResponse> UserCore(Action<UserCoreResponse>? onComplete = null);
    /// <summary>
    /// Answers with the same type as UserCore, so the same overload of HTTPHandler.Do takes it.
    /// That overload stores only the reply's user; whatever else a caller wants it must read from
    /// the reply itself.
    /// </summary>
    IRequest<UserCoreResponse> UserCoreWithAlarms(Action<UserCoreResponse>? onComplete = null);

    IRequest<NotiResponse> Noti(Action<NotiResponse>? onComplete = null);
    /// <summary>
    /// The uid comes before the ts. Both are long, so the compiler won't notice a swap.
    /// </summary>
    IRequest<ClapResponse> Clap(long uid, long ts, Action<ClapResponse>? onComplete = null);
    IRequest<ClapsResponse> Claps(long ts, Action<ClapsResponse>? onComplete = null);

    IRequest<SeaClearResponse> SeaClear(int seaID, Action<SeaClearResponse>? onComplete = null);
    IRequest<ClientResponse> SeaMove(int seaID, Action<ClientResponse>? onComplete = null);
    IRequest<SeaListResponse> SeaList(Action<SeaListResponse>? onComplete = null);
    IRequest<SeaMineResponse> SeaMine(Action<SeaMineResponse>? onComplete = null);
    IRequest<FishInfoResponse> FishInfo(int seaID, int fishID, Action<FishInfoResponse>? onComplete = null);
    /// <summary>
    /// Fish are bought with a count and swimmers without one, yet both calls answer with the same
    /// type, so a callback can't tell from the type which was bought.
    /// </summary>
    IRequest<SeaItemBuyResponse> FishBuy(int id, int count, Action<SeaItemBuyResponse>? onComplete = null);
    IRequest<SeaItemBuyResponse> SwimmerBuy(int id, Action<SeaItemBuyResponse>? onComplete = null);
    /// <summary>
    /// Refreshes two things when handled: the fish book and the alarms for new fish.
    /// SwimmerBookList does the same for swimmers.
    /// </summary>
    IRequest<FishBookListResponse> FishBookList(Action<FishBookListResponse>? onComplete = null);
    IRequest<SwimmerBookListResponse> SwimmerBookList(Action<SwimmerBookListResponse>? onComplete = null);
    /// <summary>
    /// HTTPHandler has no overload for a plain ClientResponse, so this reply changes nothing in
    /// MyInfo. Ask for FishBookList again to see the effect there.
    /// </summary>
    IRequest<ClientResponse> FishBookListUnlock(Action<ClientResponse>? onComplete = null);
    /// <summary>
    /// HTTPHandler stores the reply under the current sea and not under this seaID. Asked for sea 3
    /// while the player is in sea 5, the items would be stored under 5, so pass the reply on only
    /// when the two agree.
    /// </summary>
    IRequest<SeaItemListResponse> SeaItemList(int seaID, bool includeUnplaced, Action<SeaItemListResponse>? onComplete = null);
    IRequest<ClientResponse> SeaItemListUnlock(int seaID, Action<ClientResponse>? onComplete = null);
    /// <summary>
    /// All four lists travel as plain strings, each kind followed by its counts. A swap of fishes
    /// and swimmers would compile, so named arguments are the surer way to call it.
    /// </summary>
    IRequest<SeaItemMoveResponse> SeaItemMove(
        int seaID,
        string fishes,
        string fish_cnts,
        string swimmers,
        string swimmer_cnts,
        Action<SeaItemMoveResponse>? onComplete = null);

    IRequest<StartBonusResponse> CollectStartBonus(Action<StartBonusResponse>? onComplete = null);
    IRequest<QuestClamCollectResponse> CollectQuestClam(Action<QuestClamCollectResponse>? onComplete = null);
    IRequest<CollectSpinQuestResponse> CollectSpinQuest(Action<CollectSpinQuestResponse>? onComplete = null);
    IRequest<AdsCheckResponse> AdsCheck(Action<AdsCheckResponse>? onComplete = null);
    IRequest<AdsNextResponse> AdsNext(Action<AdsNextResponse>? onComplete = null);
    IRequest<AdsClaimResponse> AdsClaim(Action<AdsClaimResponse>? onComplete = null);

    IRequest<GetAssetFileResponse> GetAssetFile(string platformName, Action<GetAssetFileResponse>? onComplete = null);
    /// <summary>
    /// Keep the sort until the reply comes: HTTPHandler.Do needs it as a second argument to store
    /// the list under the right order.
    /// </summary>
    IRequest<SlotListResponse> SlotList(string sort, Action<SlotListResponse>? onComplete = null);
    IRequest<GameEnterResponse> GameEnter(string slotID, Action<GameEnterResponse>? onComplete = null);
    /// <summary>
    /// Both syms and cheat have to be given to reach this overload; null is allowed for syms only.
    /// </summary>
    IRequest<GameSpinResponse> GameSpin(
        string slotID,
        string buy,
        int[]? syms,
        int cheat,
        Action<GameSpinResponse>? onComplete = null);
    /// <summary>
    /// Chosen when the slot and buy are followed by nothing or by a callback, since the longer
    /// overload can't do without syms and cheat.
    /// </summary>
    IRequest<GameSpinResponse> GameSpin(string slotID, string buy, Action<GameSpinResponse>? onComplete = null);
    IRequest<ClientResponse> GameLeave(string slotID, Action<ClientResponse>? onComplete = null);
    IRequest<GameBetResponse> GameBet(string slotID, long totalBet, Action<GameBetResponse>? onComplete = null);
    /// <summary>
    /// The third argument decides between the two overloads: GameChoice(slotID, 2, 1) lands here
    /// with cheat 1, while GameChoice(slotID, 2, callback) takes the shorter one.
    /// </summary>
    IRequest<GameChoiceResponse> GameChoice(string slotID, int choice, int cheat, Action<GameChoiceResponse>? onComplete = null);
    IRequest<GameChoiceResponse> GameChoice(string slotID, int choice, Action<GameChoiceResponse>? onComplete = null);
    /// <summary>
    /// Returns no request, and neither does KenoSpecial, so the callback is the only way to learn
    /// of the reply. Without one the caller can't tell when it came or whether it worked.
    /// </summary>
    void GameSpecial(string slotID, string act, int cheat, Action<GameSpecialResponse>? onComplete = null);
    void KenoSpecial(string slotID, int[] extras, Action<GameSpecialResponse>? onComplete = null);
    IRequest<GameResponse> GameClear(string slotID, Action<GameResponse>? onComplete = null);

    IRequest<ProfileResponse> Profile(Action<ProfileResponse>? onComplete = null);
    /// <summary>
    /// Answers without the new profile, so MyInfo keeps the old one until Profile is asked and its
    /// reply handled.
    /// </summary>
    IRequest<ClientResponse> ProfileSet(string nick, long pic_num, string pic_url, Action<ClientResponse>? onComplete = null);
    /// <summary>
    /// One reply refills the coins, sale, coupon, offer, boosters and bonus of the shop, along with
    /// the VIP entry for coin packages.
    /// </summary>
    IRequest<ShopResponse> Shop(Action<ShopResponse>? onComplete = null);
    IRequest<GoldenRewardResponse> GoldenReward(bool ads, Action<GoldenRewardResponse>? onComplete = null);
    IRequest<ObsidianRewardResponse> ObsidianReward(Action<ObsidianRewardResponse>? onComplete = null);

    /// <summary>
    /// The reply may cover only some of the missions; HTTPHandler leaves the state of those that
    /// are null as it was.
    /// </summary>
    IRequest<MissionResponse> Mission(Action<MissionResponse>? onComplete = null);
    IRequest<MissionPassClaimResponse> MissionPassClaim(int step, int type, Action<MissionPassClaimResponse>? onComplete = null);
    IRequest<MissionPassClaimAllResponse> MissionPassClaimAll(Action<MissionPassClaimAllResponse>? onComplete = null);
    /// <summary>
    /// Answers with the same type as MissionPassClaimAll. A callback shared by both can't tell a
    /// preview from a real claim, so the caller has to keep track of which it asked for.
    /// </summary>
    IRequest<MissionPassClaimAllResponse> MissionPassClaimAllPreview(Action<MissionPassClaimAllResponse>? onComplete = null);
    /// <summary>
    /// Takes a step, while TidorBlitzMissionClaim takes the index of a mission. Both are int and
    /// share a reply type, so a mix-up of the two calls shows only at run time.
    /// </summary>
    IRequest<TidorBlitzClaimResponse> TidorBlitzClaim(int step, Action<TidorBlitzClaimResponse>? onComplete = null);
    IRequest<TidorBlitzClaimResponse> TidorBlitzMissionClaim(
        int missionIndex,
        Action<TidorBlitzClaimResponse>? onComplete = null);
    IRequest<OceanBonusResponse> OceanBonus(Action<OceanBonusResponse>? onComplete = null);
    /// <summary>
    /// Its reply goes into the same state as that of OceanBonus, so there is no need to ask for the
    /// bonus again after a claim.
    /// </summary>
    IRequest<OceanBonusClaimResponse> OceanBonusClaim(string type, Action<OceanBonusClaimResponse>? onComplete = null);
    IRequest<CasinoBonusResponse> CasinoBonus(Action<CasinoBonusResponse>? onComplete = null);
    IRequest<DailyBonusClaimResponse> DailyBonusClaim(Action<DailyBonusClaimResponse>? onComplete = null);
    /// <summary>
    /// The reply ends up in MyInfo.CasinoBonus, so screens that show the casino bonus are affected
    /// by it too.
    /// </summary>
    IRequest<WelcomeBackClaimResponse> WelcomeBackClaim(Action<WelcomeBackClaimResponse>? onComplete = null);

    IRequest<InboxRespnose> Inbox(Action<InboxRespnose>? onComplete = null);
    /// <summary>
    /// Has a reply type of its own, whereas InboxSend and InboxDelete answer with the type of Inbox
    /// and can share its callback.
    /// </summary>
    IRequest<InboxClaimRespnose> InboxClaim(ulong inboxID, Action<InboxClaimRespnose>? onComplete = null);
    IRequest<InboxRespnose> InboxSend(ulong inboxID, Action<InboxRespnose>? onComplete = null);
    IRequest<InboxRespnose> InboxDelete(ulong inboxID, Action<InboxRespnose>? onComplete = null);

    /// <summary>
    /// Three strings in a row: the compiler can't catch a token's name and value in the wrong
    /// order.
    /// </summary>
    IRequest<PlatformConnectResponse> PlatformConnect(
        string req,
        string tokenName,
        string tokenValue,
        Action<PlatformConnectResponse>? onComplete = null);
    IRequest<PlatformConnectResponse> FBDisconnect(Action<PlatformConnectResponse>? onComplete = null);
    IRequest<ClientResponse> FBSendFriends(string[] friednsIDs, Action<ClientResponse>? onComplete = null);
    IRequest<ClientResponse> FBInvite(string requestID, Action<ClientResponse>? onComplete = null);
    IRequest<FBRequestResponse> FBRequest(string[] requests, Action<FBRequestResponse>? onComplete = null);
    /// <summary>
    /// The offerID and shopOfferID stand side by side with the same type, and either may be null
    /// when the purchase has no such offer. The couponIndex can't be null, so a value is needed
    /// even for a purchase without a coupon.
    /// </summary>
    IRequest<PurchaseResponse> Purchase(
        string sessionTicket,
        string itemID,
        int? offerID,
        int? shopOfferID,
        int couponIndex,
        string passType,
        ProductInfo productInfo,
        Action<PurchaseResponse>? onComplete = null);

    IRequest<AdminNoticeResponse> Notice(Action<AdminNoticeResponse>? onComplete = null);
    IRequest<AdminEventResponse> Event(Action<AdminEventResponse>? onComplete = null);
    IRequest<FanpageRewardResponse> FanPageReward(string link_key, Action<FanpageRewardResponse>? onComplete = null);
    IRequest<VersionResponse> Version(Action<VersionResponse>? onComplete = null);
    IRequest<NotiCheckResponse> NotiCheck(Action<NotiCheckResponse>? onComplete = null);
    IRequest<VoteOpenResponse> VoteOpen(Action<VoteOpenResponse>? onComplete = null);
    IRequest<VoteResponse> Vote(string id, Action<VoteResponse>? onComplete = null);
    /// <summary>
    /// The picture is passed whole as bytes, so it has to be encoded in memory before the call.
    /// </summary>
    IRequest<ClientResponse> VoteCapture(int seaid, string title, byte[] img, Action<ClientResponse>? onComplete = null);
    IRequest<VoteScoreResponse> VoteScore(Action<VoteScoreResponse>? onComplete = null);
    IRequest<TutorialSlotResponse> TutorialSlot(Action<TutorialSlotResponse>? onComplete = null);
    IRequest<CheckBetResponse> CheckBet(string slotID, Action<CheckBetResponse>? onComplete = null);
    IRequest<DealResponse> Deal(Action<DealResponse>? onComplete = null);
    IRequest<OfferResponse> Offer(string trigger, long winMultiplier, Action<OfferResponse>? onComplete = null);
    /// <summary>
    /// Answers with the same type as Offer, so what follows a purchase can go through the code that
    /// shows an offer.
    /// </summary>
    IRequest<OfferResponse> OfferBuy(int offerID, Action<OfferResponse>? onComplete = null);
    IRequest<CouponResponse> Coupon(Action<CouponResponse>? onComplete = null);
    /// <summary>
    /// Answers with a plain ClientResponse that holds no coupons; ask Coupon again for the list
    /// after a claim.
    /// </summary>
    IRequest<ClientResponse> CouponClaim(int couponID, Action<ClientResponse>? onComplete = null);
    IRequest<FreeBonusClaimResponse> FreeBonusClaim(Action<FreeBonusClaimResponse>? onComplete = null);
    IRequest<ShopBonusClaimResponse> ShopBonusClaim(Action<ShopBonusClaimResponse>? onComplete = null);
    /// <summary>
    /// HTTPHandler writes the story into CurrentSeaStory whatever seaID was asked for, so a story
    /// of another sea would replace the one on show.
    /// </summary>
    IRequest<SeaStoryResponse> SeaStory(int seaID, Action<SeaStoryResponse>? onComplete = null);
    IRequest<SeaStoryCalimResponse> SeaStoryClaim(int seaID, bool isTutorial, Action<SeaStoryCalimResponse>? onComplete = null);
    IRequest<DailyQuestResponse> DailyQuest(Action<DailyQuestResponse>? onComplete = null);
    /// <summary>
    /// HTTPHandler stores this reply in MyInfo.DailyMission but has no overload for that of
    /// DailyMissionItemClaim, whose caller has to use the reply itself.
    /// </summary>
    IRequest<DailyMissionPointClaimResponse> DailyMissionPointClaim(Action<DailyMissionPointClaimResponse>? onComplete = null);
    IRequest<DailyMissionItemClaimResponse> DailyMissionItemClaim(Action<DailyMissionItemClaimResponse>? onComplete = null);
    IRequest<ClamHarvestResponse> ClamHarvest(Action<ClamHarvestResponse>? onComplete = null);
    IRequest<HarvestResponse> Harvest(ClamHarvestClamType type, int index, Action<HarvestResponse>? onComplete = null);
    IRequest<TargetResponse> Target(string platform, Action<TargetResponse>? onComplete = null);
    IRequest<UserDeleteResponse> UserDelete(string appleToken, string appleCode, Action<UserDeleteResponse>? onComplete = null);
    /// <summary>
    /// Handling the reply sets the server's time zone for the app, so ask before showing times that
    /// depend on it.
    /// </summary>
    IRequest<ServerInfoResponse> ServerInfo(Action<ServerInfoResponse>? onComplete = null);
    /// <summary>
    /// The server tells of a reset only once, so pass the reply to HTTPHandler, which remembers it
    /// until the player has seen it.
    /// </summary>
    IRequest<VipResetResponse> VipReset(Action<VipResetResponse>? onComplete = null);
    IRequest<TopDollarBonusResponse> TopDollarBonus(string act, Action<TopDollarBonusResponse>? onComplete = null);
    IRequest<RewardsCenterResponse> RewardCenter(Action<RewardsCenterResponse>? onComplete = null);
    IRequest<PiggyBankResponse> PiggyBank(Action<PiggyBankResponse>? onComplete = null);
    /// <summary>
    /// The bet comes before the winCoin. Both are long, so a swap compiles and reports a wrong win.
    /// </summary>
    IRequest<WinEventResponse> SlotBigWin(
        string slotID,
        string winType,
        long bet,
        long winCoin,
        Action<WinEventResponse>? onComplete = null);
    IRequest<VipClassListResponse> VipClassList(string type, Action<VipClassListResponse>? onComplete = null);
}
