namespace Pelmora.Server.Features.Store;

using Keltro;
using Keltro.User;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Players;
using Pelmora.Server.Requests;

/// <summary>What the amounts of the tables are worth to a player, by level and VIP class.</summary>
static class RewardScale
{
    public static long Coins(Player player, long amount) => amount * GrowthTable.At(player.Level) / 100;

    public static decimal VipRate(Player player, Func<VipBenefitTableData, float> benefit) =>
        (decimal)benefit(VipTable.Benefits[VipTable.ClassFor(player.VipPoints) - 1]);

    /// <summary>What the VIP class adds to coins.</summary>
    public static long VipBonus(Player player, long coins, Func<VipBenefitTableData, float> benefit) => (long)(coins * VipRate(player, benefit)) - coins;

    public static int VipPoints(Player player, int points) => (int)(points * VipRate(player, row => row.vip_points));

    public static Gift Grow(Player player, Gift gift) => gift.Kind == RewardType.coin ? gift with { Value = Coins(player, gift.Value) } : gift;

    /// <summary>The gifts without those for features that are closed.</summary>
    public static Gift[] Gifts(Call call, params Gift[] gifts)
    {
        FeatureTable features = call.Server.Options.Features;
        return
        [
            .. gifts.Where(gift => Rewards.IsOpen(features, gift.Kind))
                .Select(gift => Grow(call.Player, gift)),
        ];
    }

    public static CommonRewardData[] Describe(Gift[] gifts) => [.. gifts.Select(gift => new CommonRewardData($"{gift.Kind}", gift.Value))];
}
