/*
 * Turns a reward, given as a kind and a number, into a change of the player's state. Pay adds to
 * the player's own balances and boosters directly, and passes fish, points and pickaxes on to the
 * features that keep them. IsOpen tells from the feature switches whether a kind is of use. Pay
 * doesn't ask it, so a caller that wants to leave out closed features has to ask first.
 */
namespace Pelmora.Server.Features;

using Keltro.User;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Features.Missions;
using Pelmora.Server.Features.Seas;
using Pelmora.Server.Players;
using Pelmora.Server.Requests;

/// <summary>Gives a player what the rules promise, of whatever kind it is.</summary>
static class Rewards
{
    /// <param name="value">How many; the minutes of a booster, the id of a fish.</param>
    public static void Pay(Call call, RewardType kind, long value)
    {
        Player player = call.Player;
        switch (kind)
        {
            case RewardType.coin: player.Coins += value; break;
            case RewardType.pearl: player.Pearls += value; break;
            case RewardType.ticket: player.Tickets += value; break;
            case RewardType.vip_point: player.VipPoints += value; break;
            // Time is added to what is left of a running booster; one that has run out starts from
            // now. With now at 1000 and 5 minutes given, an end at 1600 becomes 1900, but an end
            // at 400 becomes 1300.
            case RewardType.xp_booster: player.ExperienceBoostEnds = Math.Max(player.ExperienceBoostEnds, call.Now) + value * 60; break;
            case RewardType.pearl_booster: player.PearlBoostEnds = Math.Max(player.PearlBoostEnds, call.Now) + value * 60; break;
            case RewardType.golden: player.Bonuses.GoldKeys += value; break;
            case RewardType.obsidian: player.Bonuses.EpicKeys += value; break;
            // Here the value is the id, so the count is fixed at 1. AddFish throws for an id that
            // SeaBook doesn't know.
            case RewardType.fish: SeaGifts.AddFish(call, (int)value, 1); break;
            case RewardType.mp_point or RewardType.mp_point_boost: MissionPass.AddPoints(call, value); break;
            case RewardType.weekly_point: DailyMissions.AddWeeklyPoints(call, value); break;
            case RewardType.blitz_point: PointEvent.AddPoints(call, value); break;
            case RewardType.g_pickaxe: ClamHarvest.AddPickaxes(call, ClamTable.Gold, value); break;
            case RewardType.s_pickaxe: ClamHarvest.AddPickaxes(call, ClamTable.Silver, value); break;
            default: throw new ArgumentException($"Nobody can be given \"{kind}\"");
        }
    }

    /// <summary>Whether the player has a use for a kind: nothing is given for a feature that is closed.</summary>
    public static bool IsOpen(FeatureTable features, RewardType kind) => kind switch
    {
        RewardType.mp_point => features.MissionPass,
        RewardType.weekly_point => features.DailyMissions,
        RewardType.blitz_point => features.PointEvent,
        RewardType.g_pickaxe or RewardType.s_pickaxe => features.ClamHarvest,
        RewardType.golden or RewardType.obsidian => features.RewardCenter,
        RewardType.pearl or RewardType.ticket or RewardType.pearl_booster or RewardType.fish => features.Ocean,
        _ => true,
    };
}
