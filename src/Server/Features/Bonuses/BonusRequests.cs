/*
 * Links the names of the bonus requests to the methods that answer them. The work and the refusals
 * are left to those methods, which keep what they need in the player's bonus state.
 */
namespace Pelmora.Server.Features.Bonuses;

using Keltro.Net.Client;
using Pelmora.Server.Requests;

/// <summary>Gifts for coming back: daily bonus, chests, free coins, films and the top-dollar game.</summary>
static class BonusRequests
{
    /// <summary>
    /// The names are matched exactly, upper and lower case included. A method may return its own
    /// kind of response, as long as that derives from ClientResponse.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Call, ClientResponse>> Answers = new Dictionary<string, Func<Call, ClientResponse>>
    {
        ["casino_bonus"] = DailyBonus.Answer,
        ["daily_bonus_claim"] = DailyBonus.Claim,
        ["welcome_back_claim"] = Welcomes.WelcomeBack,
        ["start_bonus_claim"] = Welcomes.Start,
        ["reward_center"] = Chests.Answer,
        ["golden_reward"] = Chests.OpenGold,
        ["obsidian_reward"] = Chests.OpenEpic,
        ["free_bonus_claim"] = Chests.ClaimFreeCoins,
        ["topdollar_bonus"] = TopDollar.Answer,
        ["ads_check"] = AdWheel.Check,
        ["ads_next"] = AdWheel.Next,
        ["ads_claim"] = AdWheel.Claim,
    };
}
