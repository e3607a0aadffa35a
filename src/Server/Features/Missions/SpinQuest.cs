/*
 * Leads a player through the steps of QuestTable.Spins, one mission at a time, and starts over on
 * a new day. Tell, Count and Claim all pass through Renew, which does the daily reset but holds it
 * back while a finished mission is unclaimed. Done counts the claimed steps and picks the current
 * row.
 */
namespace Pelmora.Server.Features.Missions;

using Keltro;
using Keltro.Net.Client;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Features.Seas;
using Pelmora.Server.Requests;

/// <summary>Rewards for spinning at all, in steps that begin anew every day.</summary>
static class SpinQuest
{
    /// <summary>Null when the day's steps are done.</summary>
    public static SpinQuestData? Tell(Call call)
    {
        SpinQuestState state = Renew(call);
        if (RowOf(state)?.For(SeaMap.HasSea(call)) is not { } row)
            return null;
        return new SpinQuestData
        {
            mission = state.Mission.Kind,
            curr = state.Mission.Count,
            goal = state.Mission.Goal,
            reward_coin = row.Coins * state.Mission.PrizeStakeAt(call.Player.Level),
            reward_pearl = row.Pearls,
            reward_ticket = row.Tickets,
            step = state.Done + 1,
        };
    }

    public static void Count(Call call, MissionEvent missionEvent) => Renew(call).Mission.Add(missionEvent);

    public static CollectSpinQuestResponse Claim(Call call)
    {
        SpinQuestState state = Renew(call);
        if (!state.Mission.IsDone)
            throw Refusal.NothingToClaim;
        // Renew leaves a finished mission alone, so this still finds the row to be paid, as long
        // as Done hasn't grown yet.
        SpinQuestData done = Tell(call)!;
        call.Player.Coins += done.reward_coin;
        call.Player.Pearls += done.reward_pearl;
        call.Player.Tickets += done.reward_ticket;
        state.Done++;
        Begin(call, state);
        // This renews again. If the claimed step was from an earlier day, the reset happens here:
        // after yesterday's step 2 the reply names step 1 of today. After the last step of today
        // it is null, and the reply carries zeros and an empty mission name.
        SpinQuestData? next = Tell(call);
        return new CollectSpinQuestResponse
        {
            data = new SpinQuestCollectData
            {
                reward_coin = done.reward_coin,
                reward_pearl = done.reward_pearl,
                reward_ticket = done.reward_ticket,
                next_mission = next?.mission ?? "",
                next_goal = next?.goal ?? 0,
                next_reward_coin = next?.reward_coin ?? 0,
                next_reward_pearl = next?.reward_pearl ?? 0,
                next_reward_ticket = next?.reward_ticket ?? 0,
                next_step = next?.step ?? 0,
            },
        };
    }

    /// <summary>A step that is done waits for its reward to be fetched.</summary>
    static SpinQuestState Renew(Call call)
    {
        SpinQuestState state = call.Player.Missions.SpinQuest;
        int day = MissionCalendar.DayAt(call.Now).Number;
        // Day keeps its old value for a finished mission, so the reset is only put off until the
        // claim has replaced it.
        if (state.Day == day || state.Mission.IsDone)
            return state;
        state.Day = day;
        state.Done = 0;
        Begin(call, state);
        return state;
    }

    /// <summary>
    /// Past the last step an empty mission takes the place of the finished one, so its reward can't
    /// be claimed twice.
    /// </summary>
    static void Begin(Call call, SpinQuestState state) =>
        state.Mission = RowOf(state) is { } row ? Mission.Begin(row.Mission, call.Player.Level) : new Mission();

    /// <summary>
    /// Unlike the clam's quest this doesn't wrap: with 5 rows, Done 5 gives null, and the day is
    /// over.
    /// </summary>
    static QuestTable.Row? RowOf(SpinQuestState state) => state.Done < QuestTable.Spins.Length ? QuestTable.Spins[state.Done] : null;
}
