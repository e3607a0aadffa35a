/*
 * Gives each player one running mission from QuestTable.Clam and pays coins, pearls and tickets
 * for it. Tell, Count and Claim get the state through Renew, which begins a mission whenever the
 * goal is 0. Claim relies on that: it puts an empty mission in place, and the following Tell
 * begins the next.
 */
namespace Pelmora.Server.Features.Missions;

using Keltro;
using Keltro.Net.Client;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Features.Seas;
using Pelmora.Server.Requests;

/// <summary>One mission after the other beside the reels, without end.</summary>
static class QuestClam
{
    public static QuestClamData Tell(Call call)
    {
        QuestClamState state = Renew(call);
        QuestTable.Row row = RowOf(state).For(SeaMap.HasSea(call));
        return new QuestClamData
        {
            unlock = QuestTable.ClamUnlockLevel,
            mission = state.Mission.Kind,
            curr = state.Mission.Count,
            goal = state.Mission.Goal,
            reward_coin = row.Coins * state.Mission.PrizeStakeAt(call.Player.Level),
            reward_pearl = row.Pearls,
            reward_ticket = row.Tickets,
        };
    }

    public static void Count(Call call, MissionEvent missionEvent)
    {
        // Below the unlock level events are lost, and no mission is begun here.
        if (call.Player.Level >= QuestTable.ClamUnlockLevel)
            Renew(call).Mission.Add(missionEvent);
    }

    public static QuestClamCollectResponse Claim(Call call)
    {
        QuestClamState state = Renew(call);
        if (!state.Mission.IsDone)
            throw Refusal.NothingToClaim;
        // Taken before Done grows, because Tell finds the row by it. Paying from its numbers keeps
        // the payment equal to what was shown.
        QuestClamData done = Tell(call);
        call.Player.Coins += done.reward_coin;
        call.Player.Pearls += done.reward_pearl;
        call.Player.Tickets += done.reward_ticket;
        state.Done++;
        state.Mission = new Mission();
        QuestClamData next = Tell(call);
        return new QuestClamCollectResponse
        {
            data = new QuestClamCollectData
            {
                reward_coin = done.reward_coin,
                reward_pearl = done.reward_pearl,
                reward_ticket = done.reward_ticket,
                next_mission = next.mission,
                next_goal = next.goal,
            },
        };
    }

    static QuestClamState Renew(Call call)
    {
        QuestClamState state = call.Player.Missions.QuestClam;
        if (state.Mission.Goal == 0)
            state.Mission = Mission.Begin(RowOf(state).Mission, call.Player.Level);
        return state;
    }

    /// <summary>
    /// The remainder starts the table over: with 5 rows, Done 7 gives index 2.
    /// </summary>
    static QuestTable.Row RowOf(QuestClamState state) => QuestTable.Clam[state.Done % QuestTable.Clam.Length];
}
