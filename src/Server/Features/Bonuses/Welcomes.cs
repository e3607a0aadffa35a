namespace Pelmora.Server.Features.Bonuses;

using Keltro;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Players;
using Pelmora.Server.Requests;

/// <summary>Gifts for those who come for the first time, and for those who come back.</summary>
static class Welcomes
{
    /// <summary>Asked whenever the player enters the lobby.</summary>
    public static WelcomeBackClaimResponse WelcomeBack(Call call)
    {
        BonusState state = call.Player.Bonuses;
        long daysAway = state.SeenAt == 0 ? 0 : (call.Now - state.SeenAt) / (24 * 3600);
        state.VisitsThatDay = GameDay.Of(state.SeenAt) == GameDay.Of(call.Now) ? state.VisitsThatDay + 1 : 1;
        state.SeenAt = call.Now;
        // Whoever was never greeted would miss his start bonus with coins of his own.
        Gift[] gifts = IsNew(call.Player) ? [] : RewardScale.Gifts(call, WelcomeBackTable.After(daysAway));
        foreach (Gift gift in gifts)
            Rewards.Pay(call, gift.Kind, gift.Value);
        return new WelcomeBackClaimResponse { type = [.. gifts.Select(gift => (int)gift.Kind)], value = [.. gifts.Select(gift => gift.Value)] };
    }

    /// <summary>The first lesson gives it to whoever has neither coins nor experience.</summary>
    public static StartBonusResponse Start(Call call)
    {
        Player player = call.Player;
        if (!IsNew(player))
            throw Refusal.NothingToClaim;
        player.Bonuses.HasStartBonus = true;
        Rewards.Pay(call, RewardType.coin, WelcomeBackTable.StartBonus);
        return new StartBonusResponse { data = new StartBonusData { coin = WelcomeBackTable.StartBonus } };
    }

    static bool IsNew(Player player) => player is { Bonuses.HasStartBonus: false, Experience: 0, Coins: 0 };
}
