/*
 * Offers free coins scaled by level and VIP class, and pays them once the time kept in the
 * player's store state has come.
 */
namespace Pelmora.Server.Features.Store;

using Keltro;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Requests;

/// <summary>Coins that the shop gives for nothing, every few hours.</summary>
static class ShopBonus
{
    /// <summary>
    /// With 1000 coins in the table, growth of 150 and a rate of 1.2, this gives 1500, then 1800.
    /// </summary>
    public static FreeCoinsData Next(Call call) => new()
    {
        coin = (long)(RewardScale.Coins(call.Player, ShopBonusTable.Coins) * RewardScale.VipRate(call.Player, benefits => benefits.coin_packages)),
        end_ts = Math.Max(call.Player.Store.BonusAt, call.Player.RegisteredAt),
    };

    public static ShopBonusClaimResponse Claim(Call call)
    {
        FreeCoinsData bonus = Next(call);
        if (call.Now < bonus.end_ts)
            throw Refusal.NotDue;
        Rewards.Pay(call, RewardType.coin, bonus.coin);
        // Counted from the claim, not from when it was due, so missed pauses don't add up. It's
        // set before Next runs again, which puts the new time in the answer.
        call.Player.Store.BonusAt = call.Now + ShopBonusTable.Pause * 3600;
        return new ShopBonusClaimResponse { coin = bonus.coin, next = Next(call) };
    }
}
