namespace Pelmora.Server.Features.Missions;

using Keltro;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Requests;

/// <summary>A chain of missions for each day, and a prize for who does enough of them in a week.</summary>
static class DailyMissions
{
    public static DailyMissionData Tell(Call call)
    {
        const int inProgress = 0, collect = 1, complete = 2;
        DailyMissionState state = Renew(call);
        Mission mission = state.Mission;
        return new DailyMissionData
        {
            prev_step = state.ClaimedStep,
            step = state.Step,
            mission = mission.Kind,
            curr = mission.Count,
            // The client takes nothing of nothing for a mission that is done.
            all = Math.Max(1, mission.Goal),
            require = mission.Requirement,
            daily_end_ts = MissionCalendar.DayAt(call.Now).Ends,
            mp_point = call.Server.Options.Features.MissionPass
                ? [.. Enumerable.Range(1, DailyMissionTable.Steps).Select(step => MissionPass.Boost(call, DailyMissionTable.At(step).PassPoints))] : [],
            weekly_curr = state.IsFormerWeekFull ? DailyMissionTable.WeeklyGoal : Math.Clamp(state.WeeklyPoints, 0, DailyMissionTable.WeeklyGoal),
            weekly_all = DailyMissionTable.WeeklyGoal,
            weekly_end_ts = MissionCalendar.WeekAt(call.Now).Ends,
            n = IsWeekDue(state) ? collect : state.IsWeekClaimed ? complete : inProgress,
        };
    }

    public static void Count(Call call, MissionEvent missionEvent) => Renew(call).Mission.Add(missionEvent);

    public static void AddWeeklyPoints(Call call, long points) => Renew(call).WeeklyPoints += points;

    public static DailyMissionItemClaimResponse Claim(Call call)
    {
        DailyMissionState state = Renew(call);
        if (!state.Mission.IsDone)
            throw Refusal.NothingToClaim;
        DailyMissionTable.Row row = DailyMissionTable.At(state.Step);
        CommonRewardData[] rewards = Prizes.Reckon(call, [new(RewardType.mp_point, row.PassPoints), .. row.Others], state.Mission.Stake);
        state.ClaimedStep = state.Step;
        Begin(call, state, state.Step < DailyMissionTable.Steps ? state.Step + 1 : 0);
        return new DailyMissionItemClaimResponse
        {
            prev_step = state.ClaimedStep,
            reward = Prizes.Pay(call, rewards),
            daily_quest = SlotMissions.Daily(call),
            mission_pass_step = MissionPass.StepOf(call),
        };
    }

    public static DailyMissionPointClaimResponse ClaimWeek(Call call)
    {
        DailyMissionState state = Renew(call);
        if (!IsWeekDue(state))
            throw Refusal.NothingToClaim;
        state.IsWeekClaimed |= !state.IsFormerWeekFull;
        state.IsFormerWeekFull = false;
        CommonRewardData[] rewards = Prizes.Reckon(call, DailyMissionTable.WeeklyPrizes, BetTable.UsualAt(call.Player.Level));
        return new DailyMissionPointClaimResponse { data = new DailyMissionPointClaimData { reward = Prizes.Pay(call, rewards) } };
    }

    static bool IsWeekDue(DailyMissionState state) =>
        state.IsFormerWeekFull || (!state.IsWeekClaimed && state.WeeklyPoints >= DailyMissionTable.WeeklyGoal);

    /// <summary>A mission that is done waits for its player. The day in which he has its reward begins with that.</summary>
    static DailyMissionState Renew(Call call)
    {
        DailyMissionState state = call.Player.Missions.Daily;
        int day = MissionCalendar.DayAt(call.Now).Number, week = MissionCalendar.WeekAt(call.Now).Number;
        if (state.Week != week)
            BeginWeek(state, week);
        if (state.Day != day && !state.Mission.IsDone)
        {
            state.Day = day;
            Begin(call, state, 1);
        }
        return state;
    }

    /// <summary>
    /// The prize of a full week waits as well. The points of a mission that was done in time can have filled it: then they count no
    /// second time when they come with its reward.
    /// </summary>
    static void BeginWeek(DailyMissionState state, int week)
    {
        long onTheirWay = state.Mission.IsDone ? DailyMissionTable.At(state.Step).WeeklyPoints : 0;
        bool isFull = !state.IsWeekClaimed && state.WeeklyPoints + onTheirWay >= DailyMissionTable.WeeklyGoal;
        state.IsFormerWeekFull |= isFull;
        state.Week = week;
        state.WeeklyPoints = isFull ? -onTheirWay : Math.Min(0, state.WeeklyPoints);
        state.IsWeekClaimed = false;
    }

    static void Begin(Call call, DailyMissionState state, int step)
    {
        state.Step = step;
        state.Mission = step == 0 ? new Mission() : Mission.Begin(call.Server.Dice.Pick(DailyMissionTable.At(step).Missions), call.Player.Level);
    }
}
