namespace Pelmora.Server.Features.Missions;

using Keltro;
using Keltro.User;
using Pelmora.Server.Data;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Requests;

/// <summary>
/// What the rows of the tables are worth to one player, whose coins are counted in stakes of the level for the most part. The same
/// is shown and paid.
/// </summary>
static class Prizes
{
    /// <summary>Leaves out what belongs to a feature that isn't open.</summary>
    /// <param name="stake">What a coin of the table stands for.</param>
    public static CommonRewardData[] Reckon(Call call, IEnumerable<Gift> prizes, long stake) =>
        [.. from prize in prizes
            where Rewards.IsOpen(call.Server.Options.Features, prize.Kind)
            select new CommonRewardData(prize.Kind.ToString(), Amount(call, prize, stake))];

    /// <summary>Coins grow with the VIP class, mission points with the pass.</summary>
    public static long Amount(Call call, Gift prize, long stake = 1) => prize.Kind switch
    {
        RewardType.coin => (long)(prize.Value * stake * RewardScale.VipRate(call.Player, row => row.daily_mission)),
        RewardType.mp_point => MissionPass.Boost(call, prize.Value),
        _ => prize.Value,
    };

    public static CommonRewardData[] Pay(Call call, CommonRewardData[] rewards)
    {
        foreach (CommonRewardData reward in rewards)
            Rewards.Pay(call, RewardTypes.FromName(reward.rwd), reward.val);
        return rewards;
    }
}
