namespace Pelmora.Server.Features;

using Keltro.User;
using Pelmora.Server.Features.Seas;
using Pelmora.Server.Players;
using Pelmora.Server.Requests;

/// <summary>Gives a player what the rules promise, of whatever kind it is.</summary>
static class Rewards
{
    /// <summary>Every kind but fish, which also need an id.</summary>
    public static void Pay(Call call, RewardType kind, long value)
    {
        Player player = call.Player;
        switch (kind)
        {
            case RewardType.coin: player.Coins += value; break;
            case RewardType.pearl: player.Pearls += value; break;
            case RewardType.ticket: player.Tickets += value; break;
            case RewardType.vip_point: player.VipPoints += value; break;
            case RewardType.xp_booster: player.ExperienceBoostEnds = Math.Max(player.ExperienceBoostEnds, call.Now) + value; break;
            case RewardType.pearl_booster: player.PearlBoostEnds = Math.Max(player.PearlBoostEnds, call.Now) + value; break;
            case RewardType.fish: SeaGifts.AddFish(call, (int)value, 1); break;
            default: throw new ArgumentException($"Nobody can be given \"{kind}\"");
        }
    }
}
