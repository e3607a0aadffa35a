/*
 * Tells when the daily bonus is next due and pays it out. A claim moves the row of days on, works
 * out coins for the day, the row and the fish, adds the VIP bonus and then pays coins and gifts.
 * Days are whole numbers of the game's calendar, not spans of 24 hours.
 */
namespace Pelmora.Server.Features.Bonuses;

using Keltro;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Features.Missions;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Players;
using Pelmora.Server.Requests;

/// <summary>Coins for every day, more for days in a row and for many fish.</summary>
static class DailyBonus
{
    /// <summary>
    /// The time is the start of the day after the last claim, so it lies in the past once a bonus
    /// is due.
    /// </summary>
    public static CasinoBonusResponse Answer(Call call) => new()
    {
        data = new CasinoBonusData { daily = new DailyBonusData { available = 1, claim_ts = GameDay.Begin(call.Player.Bonuses.DailyBonusDay + 1) } },
    };

    public static DailyBonusClaimResponse Claim(Call call)
    {
        Player player = call.Player;
        BonusState state = player.Bonuses;
        long today = GameDay.Of(call.Now);
        if (today <= state.DailyBonusDay)
            throw Refusal.NotDue;
        // Needs the old day, so it comes before the next line overwrites it. After a claim on day
        // 100 with 4 in a row, day 101 makes 5, while day 102 starts again at 1.
        state.DaysInARow = today == state.DailyBonusDay + 1 ? state.DaysInARow + 1 : 1;
        state.DailyBonusDay = today;

        // Limits only what is paid; the reply still tells the full number of days.
        int counted = Math.Min(state.DaysInARow, DailyBonusTable.LongestRow);
        int fish = call.Server.Options.Features.Ocean ? player.Seas.CountAll() : 0;
        // Once the row is longer than the list of gifts, the last gift is given every day.
        int turn = Math.Min(state.DaysInARow, DailyBonusTable.Gifts.Length) - 1;
        Gift[] gifts = RewardScale.Gifts(call, MissionHub.IsUnlocked(call) ? DailyBonusTable.Gifts[turn] : DailyBonusTable.EarlyGift);
        DailyBonusClaimResponse reply = new()
        {
            daily_bonus = RewardScale.Coins(player, DailyBonusTable.Coins),
            coin_per_streak = RewardScale.Coins(player, DailyBonusTable.CoinsPerDay),
            streak_max = DailyBonusTable.LongestRow,
            streak_day = state.DaysInARow,
            starting_coin = RewardScale.Coins(player, DailyBonusTable.CoinsPerFish),
            fish_cnt = fish,
            limit_fish_cnt = DailyBonusTable.MostFish,
            vip_rate = (float)RewardScale.VipRate(player, benefits => benefits.daily_bonus),
            vip_rate_type = "per",
            reward = [.. gifts.Select(gift => new DailyBonusRewardData { rwd = $"{gift.Kind}", val = gift.Value })],
        };
        // These sums build on the scaled amounts set in the reply above, so they can only follow
        // it.
        reply.streak_bonus = reply.coin_per_streak * counted;
        reply.fish_bonus = reply.starting_coin * Math.Min(fish, DailyBonusTable.MostFish);
        long coins = reply.daily_bonus + reply.streak_bonus + reply.fish_bonus;
        // Reckoned on all three coin parts together; the gifts have no share in it.
        reply.vip_bonus = RewardScale.VipBonus(player, coins, benefits => benefits.daily_bonus);

        Rewards.Pay(call, RewardType.coin, coins + reply.vip_bonus);
        foreach (Gift gift in gifts)
            Rewards.Pay(call, gift.Kind, gift.Value);
        return reply;
    }
}
