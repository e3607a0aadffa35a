/*
 * Maps the request names of the aquarium feature to the methods that answer them, so a handler can
 * be looked up by name. A handler takes the call and returns its response; the table itself holds
 * no player state.
 */
namespace Pelmora.Server.Features.Seas;

using Keltro.Net.Client;
using Pelmora.Server.Requests;

/// <summary>The aquariums: seas, fish and swimmers, their story and bonuses, and the contest of sea pictures.</summary>
static class SeaRequests
{
    /// <summary>
    /// Handlers that return a more derived response fit here, since a method group may do that. A
    /// name entered twice raises no error: the later handler replaces the earlier one.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Call, ClientResponse>> Answers = new Dictionary<string, Func<Call, ClientResponse>>
    {
        ["sea_list"] = SeaMap.List,
        ["sea_mine"] = SeaMap.Mine,
        ["sea_clear"] = SeaMap.Clear,
        ["sea_move"] = SeaMap.Move,
        ["fish_list"] = FishStore.ListFish,
        ["swimmer_list"] = FishStore.ListSwimmers,
        ["fish_list_unlock"] = FishStore.MarkSeen,
        ["fish_info"] = FishStore.Count,
        ["fish_buy"] = FishStore.BuyFish,
        ["swimmer_buy"] = FishStore.BuySwimmer,
        ["item_list"] = SeaStock.List,
        ["item_list_unlock"] = SeaStock.MarkSeen,
        ["item_move"] = SeaStock.Move,
        ["ocean_bonus"] = SeaCare.Tell,
        ["ocean_bonus_claim"] = SeaCare.Claim,
        ["sea_story"] = SeaStory.Tell,
        ["sea_story_claim"] = SeaStory.Claim,
        ["vote_open"] = SeaContest.Open,
        ["vote"] = SeaContest.Vote,
        ["vote_capture"] = SeaContest.HandIn,
        ["vote_score"] = SeaContest.Score,
    };
}
