/*
 * Asks the server about the seas, their fish and swimmers, the ocean bonus and the votes. Each
 * method only names its request and its fields; the reply comes through the returned request and
 * the optional callback. Purchases, claims and the vote itself go through PostClaim, SeaStory goes
 * through PostOnce, and the rest through Post, so a new request has to pick its helper with the
 * same care.
 */
namespace Keltro.Net;

using Keltro.Net.Client;

partial class HTTPRequester
{
    public IRequest<SeaClearResponse> SeaClear(int seaID, Action<SeaClearResponse>? onComplete = null) =>
        Post("sea_clear", onComplete, ("sea", seaID));

    public IRequest<ClientResponse> SeaMove(int seaID, Action<ClientResponse>? onComplete = null) => Post("sea_move", onComplete, ("sea", seaID));

    public IRequest<SeaListResponse> SeaList(Action<SeaListResponse>? onComplete = null) => Post("sea_list", onComplete);

    public IRequest<SeaMineResponse> SeaMine(Action<SeaMineResponse>? onComplete = null) => Post("sea_mine", onComplete);

    /// <summary>
    /// Here the fish travels as "fish" beside its sea, while FishBuy sends its number as "id" and
    /// names no sea.
    /// </summary>
    public IRequest<FishInfoResponse> FishInfo(int seaID, int fishID, Action<FishInfoResponse>? onComplete = null) =>
        Post("fish_info", onComplete, ("sea", seaID), ("fish", fishID));

    /// <summary>
    /// Shares its reply type with SwimmerBuy, so one handler can serve both purchases. The count
    /// goes out unchecked by this method; SwimmerBuy has none to give.
    /// </summary>
    public IRequest<SeaItemBuyResponse> FishBuy(int id, int count, Action<SeaItemBuyResponse>? onComplete = null) =>
        PostClaim("fish_buy", onComplete, ("id", id), ("cnt", count));

    public IRequest<SeaItemBuyResponse> SwimmerBuy(int id, Action<SeaItemBuyResponse>? onComplete = null) =>
        PostClaim("swimmer_buy", onComplete, ("id", id));

    /// <summary>
    /// The caller can't choose update_ts: it is 0 in each call, here and in SwimmerBookList, so the
    /// body doesn't depend on earlier replies.
    /// </summary>
    public IRequest<FishBookListResponse> FishBookList(Action<FishBookListResponse>? onComplete = null) =>
        Post("fish_list", onComplete, ("update_ts", 0));

    public IRequest<SwimmerBookListResponse> SwimmerBookList(Action<SwimmerBookListResponse>? onComplete = null) =>
        Post("swimmer_list", onComplete, ("update_ts", 0));

    public IRequest<ClientResponse> FishBookListUnlock(Action<ClientResponse>? onComplete = null) => Post("fish_list_unlock", onComplete);

    public IRequest<SeaItemListResponse> SeaItemList(int seaID, bool includeUnplaced, Action<SeaItemListResponse>? onComplete = null) =>
        Post("item_list", onComplete, ("sea", seaID), ("unplaced", includeUnplaced));

    /// <summary>
    /// Works on one sea, whereas FishBookListUnlock sends no fields and so can't be narrowed.
    /// </summary>
    public IRequest<ClientResponse> SeaItemListUnlock(int seaID, Action<ClientResponse>? onComplete = null) =>
        Post("item_list_unlock", onComplete, ("sea", seaID));

    /// <summary>
    /// The four texts are sent just as the caller has built them, fish and swimmers each with a
    /// separate text for the counts. Their form and order are the caller's business, since nothing
    /// is split or compared here.
    /// </summary>
    public IRequest<SeaItemMoveResponse> SeaItemMove(
        int seaID,
        string fishes,
        string fish_cnts,
        string swimmers,
        string swimmer_cnts,
        Action<SeaItemMoveResponse>? onComplete = null) =>
        Post(
            "item_move",
            onComplete,
            ("sea", seaID),
            ("fishes", fishes),
            ("fish_cnts", fish_cnts),
            ("swimmers", swimmers),
            ("swimmer_cnts", swimmer_cnts));

    public IRequest<OceanBonusResponse> OceanBonus(Action<OceanBonusResponse>? onComplete = null) => Post("ocean_bonus", onComplete);

    /// <summary>
    /// The type is sent as given. OceanBonus asks without one and goes through Post, so looking at
    /// the bonus and claiming it stay separate requests.
    /// </summary>
    public IRequest<OceanBonusClaimResponse> OceanBonusClaim(string type, Action<OceanBonusClaimResponse>? onComplete = null) =>
        PostClaim("ocean_bonus_claim", onComplete, ("type", type));

    public IRequest<SeaStoryResponse> SeaStory(int seaID, Action<SeaStoryResponse>? onComplete = null) =>
        PostOnce("sea_story", onComplete, ("sea", seaID));

    /// <summary>
    /// The flag is sent as a number, 1 for the tutorial and 0 otherwise, unlike the flag in
    /// SeaItemList, which goes out as a boolean.
    /// </summary>
    public IRequest<SeaStoryCalimResponse> SeaStoryClaim(int seaID, bool isTutorial, Action<SeaStoryCalimResponse>? onComplete = null) =>
        PostClaim("sea_story_claim", onComplete, ("sea", seaID), ("tutorial", isTutorial ? 1 : 0));

    public IRequest<VoteOpenResponse> VoteOpen(Action<VoteOpenResponse>? onComplete = null) => Post("vote_open", onComplete);

    public IRequest<VoteResponse> Vote(string id, Action<VoteResponse>? onComplete = null) => PostClaim("vote", onComplete, ("id", id));

    /// <summary>
    /// The sea's number travels as "id" here, not as "sea" like in the other requests about a sea.
    /// The image is handed on as raw bytes, so turning it into something that can be sent is left
    /// to the code behind Post.
    /// </summary>
    public IRequest<ClientResponse> VoteCapture(int seaid, string title, byte[] img, Action<ClientResponse>? onComplete = null) =>
        Post("vote_capture", onComplete, ("id", seaid), ("title", title), ("img", img));

    public IRequest<VoteScoreResponse> VoteScore(Action<VoteScoreResponse>? onComplete = null) => Post("vote_score", onComplete);
}
