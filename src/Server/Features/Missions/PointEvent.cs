/*
 * Keeps a player's progress in the point event: missions tied to single machines, and a row of
 * steps that points climb. Public methods reach the state through Renew, which replaces it in a
 * new season and draws new missions on a new day, so they have no stale missions to work on. Count
 * moves a mission forward, ClaimMission pays for it and begins the next on the same machine,
 * AddPoints turns points into steps, and ClaimStep pays for reached steps. Both claims change the
 * state before they pay, and their reply reads it afterwards.
 */
namespace Pelmora.Server.Features.Missions;

using Keltro;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Contract;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Machines;
using Pelmora.Server.Requests;

/// <summary>Missions on single machines bring points, and points reach steps with rewards.</summary>
static class PointEvent
{
    /// <summary>
    /// Steps are numbered from 1, so the length of the table is also the number of the last step.
    /// </summary>
    static int LastStep => PointEventTable.Steps.Length;

    public static TidorBlitzData Tell(Call call)
    {
        PointEventState state = Renew(call);
        // The day is told as its place in the season: on the day in which the season begins the
        // difference is 0 and the client gets 1.
        MissionRound season = MissionCalendar.PointSeasonAt(call.Now), day = MissionCalendar.DayAt(call.Now);
        CommonRewardData[] rewards = [.. PointEventTable.Steps.Select(step => RewardOf(call, step))];
        // The lists for types, values and status hold one entry per step in table order, while big
        // holds indices from 0, so step 1 appears there as 0.
        return new TidorBlitzData
        {
            season = season.Number,
            day = day.Number - MissionCalendar.DayAt(season.Begins).Number + 1,
            step = state.Step,
            types = [.. rewards.Select(reward => reward.rwd!)],
            values = [.. rewards.Select(reward => reward.val)],
            status = [.. Enumerable.Range(1, LastStep).Select(step => (int)StatusOf(state, step))],
            big = [.. Enumerable.Range(0, LastStep).Where(index => PointEventTable.Steps[index].IsBig)],
            end_ts = season.Ends,
            curr = state.Points,
            all = GoalOf(state),
            mission = [.. state.Missions.Select(mission => Tell(call, mission))],
            mission_end_ts = day.Ends,
        };
    }

    /// <summary>How far the mission of a machine is; without a goal when it has none.</summary>
    public static TidorBlitzMissionSpinData TellMachine(Call call, int machine)
    {
        List<MachineMission> missions = Renew(call).Missions;
        // The index is the mission's place in the list, the same number that ClaimMission reads
        // from the request.
        int index = missions.FindIndex(mission => mission.Machine == machine);
        return index < 0 ? new TidorBlitzMissionSpinData()
            : new TidorBlitzMissionSpinData { index = index, curr = missions[index].Mission.Count, all = missions[index].Mission.Goal };
    }

    /// <summary>
    /// Draw gives a machine at most one mission, so the first match is the only one. On a machine
    /// without a mission nothing is counted.
    /// </summary>
    public static void Count(Call call, int machine, MissionEvent missionEvent) =>
        Renew(call).Missions.Find(mission => mission.Machine == machine)?.Mission.Add(missionEvent);

    public static void AddPoints(Call call, long points)
    {
        PointEventState state = Renew(call);
        state.Points += points;
        // The goal is read anew on each turn because it depends on the step. With goals of 100 and
        // 150, 270 points on step 1 lead to step 3 with 20 left over, if there are more steps. On
        // the last step the loop stops and points pile up.
        for (long goal; state.Step < LastStep && state.Points >= (goal = GoalOf(state)); state.Step++)
            state.Points -= goal;
    }

    public static TidorBlitzClaimResponse ClaimStep(Call call)
    {
        PointEventState state = Renew(call);
        int step = call.Body.Int("step");
        // The range is checked first, since the step comes from the request and later serves as an
        // index into the table.
        if (step < 1 || step > LastStep || StatusOf(state, step) != StepStatus.Done)
            throw Refusal.NothingToClaim;
        // The last step is never put into Taken; it only costs its goal, so it can be claimed
        // again. With a goal of 500, 1200 points pay twice and leave 200.
        if (step == LastStep)
            state.Points -= GoalOf(state);
        else
            state.Taken.Add(step);
        return Pay(call, [RewardOf(call, PointEventTable.Steps[step - 1])]);
    }

    public static TidorBlitzClaimResponse ClaimMission(Call call)
    {
        PointEventState state = Renew(call);
        int index = call.Body.Int("index");
        if (index < 0 || index >= state.Missions.Count || !state.Missions[index].Mission.IsDone)
            throw Refusal.NothingToClaim;
        MachineMission mission = state.Missions[index];
        // Reckoned before Done grows, because the points depend on the difficulty of the mission
        // just finished.
        CommonRewardData[] rewards = RewardsOf(call, mission);
        // Must precede Begin, which takes the effort of the next mission from the new count.
        mission.Done++;
        Begin(call, mission);
        return Pay(call, rewards);
    }

    static TidorBlitzClaimResponse Pay(Call call, CommonRewardData[] rewards)
    {
        Prizes.Pay(call, rewards);
        // Read after the payment, so that the reply shows whatever the payment changed.
        PointEventState state = call.Player.Missions.PointEvent;
        return new TidorBlitzClaimResponse
        {
            reward = rewards,
            mission_pass_step = MissionPass.StepOf(call),
            tidor_blitz_step = state.Step,
            tidor_blitz_curr = state.Points,
        };
    }

    static PointEventState Renew(Call call)
    {
        PointEventState state = call.Player.Missions.PointEvent;
        int season = MissionCalendar.PointSeasonAt(call.Now).Number, day = MissionCalendar.DayAt(call.Now).Number;
        // Points, steps, taken rewards and missions of the old season are dropped together. The
        // new state has Day 0, so any other day number makes the next check draw missions.
        if (state.Season != season)
            call.Player.Missions.PointEvent = state = new PointEventState { Season = season };
        // A new day replaces only the missions, with their counts of Done; step, points and Taken
        // stay. A finished mission that wasn't claimed goes with the old list.
        if (state.Day != day)
        {
            state.Day = day;
            state.Missions = Draw(call);
        }
        return state;
    }

    /// <summary>Each on a machine of its own that the player can enter.</summary>
    static List<MachineMission> Draw(Call call)
    {
        // A list of its own, so that removing machines below leaves the server's untouched.
        List<SheetMachine> machines = [.. call.Server.Machines.All.Where(machine => machine.Sheet.UnlockLevel <= call.Player.Level)];
        List<MachineMission> missions = [];
        // With fewer open machines than the table asks for, the player gets fewer missions, and
        // the dice never pick from an empty list.
        while (missions.Count < PointEventTable.Machines && machines.Count > 0)
        {
            SheetMachine machine = call.Server.Dice.Pick(machines);
            machines.Remove(machine);
            MachineMission mission = new() { Machine = machine.Sheet.Id };
            Begin(call, mission);
            missions.Add(mission);
        }
        return missions;
    }

    static void Begin(Call call, MachineMission mission)
    {
        MachineSheet? machine = call.Server.Machines.Find(mission.Machine)?.Sheet;
        // Only missions that the machine can count are drawn. When the server doesn't find the
        // machine, every row is possible.
        MissionRow[] possible = Array.FindAll(PointEventTable.Missions, row => machine is null || MissionEvent.CanCount(row.Kind, machine));
        mission.Mission = Mission.Begin(call.Server.Dice.Pick(possible), call.Player.Level, DifficultyOf(mission).Effort);
    }

    /// <summary>
    /// Stays on the hardest row once the table ends: with 4 rows, Done 3 and Done 7 both give index
    /// 3.
    /// </summary>
    static PointEventTable.Difficulty DifficultyOf(MachineMission mission) =>
        PointEventTable.Difficulties[Math.Min(mission.Done, PointEventTable.Difficulties.Length - 1)];

    static TidorBlitzMissionData Tell(Call call, MachineMission mission)
    {
        const int playable = 0, underRepair = 1;
        return new TidorBlitzMissionData
        {
            slotid = mission.Machine,
            mission = mission.Mission.Kind,
            curr = mission.Mission.Count,
            all = mission.Mission.Goal,
            requirement = mission.Mission.Requirement,
            status = call.Server.Machines.Find(mission.Machine) is null ? underRepair : playable,
            reward = [.. RewardsOf(call, mission).Select(reward => new TidorBlitzMissionRewardData { rwd = reward.rwd, val = reward.val })],
            difficulty = Math.Min(mission.Done, PointEventTable.Difficulties.Length - 1),
        };
    }

    /// <summary>
    /// Reckon drops kinds whose feature is closed, so there may be fewer than two rewards. The
    /// stake only matters for coins, thus not for these kinds.
    /// </summary>
    static CommonRewardData[] RewardsOf(Call call, MachineMission mission) => Prizes.Reckon(
        call,
        [new(RewardType.mp_point, DifficultyOf(mission).PassPoints), new(RewardType.blitz_point, DifficultyOf(mission).EventPoints)],
        mission.Mission.Stake);

    /// <summary>
    /// Unlike Reckon this leaves nothing out, which keeps one reward per step in Tell. Coins follow
    /// the player's present level.
    /// </summary>
    static CommonRewardData RewardOf(Call call, PointEventTable.Step step) =>
        new(step.Prize.Kind.ToString(), Prizes.Amount(call, step.Prize, BetTable.UsualAt(call.Player.Level)));

    /// <summary>
    /// Needs a step from 1 to LastStep, which the start at 1 and the limit in AddPoints ensure.
    /// </summary>
    static long GoalOf(PointEventState state) => PointEventTable.Steps[state.Step - 1].Points;

    static StepStatus StatusOf(PointEventState state, int step)
    {
        // On step 4, steps 1 to 3 are reached and 4 is not. The last step has none after it, so
        // its points decide.
        bool isReached = step < state.Step || (step == LastStep && step == state.Step && state.Points >= GoalOf(state));
        return !isReached ? StepStatus.InProgress : state.Taken.Contains(step) ? StepStatus.Collected : StepStatus.Done;
    }

    /// <summary>By the client's numbers.</summary>
    enum StepStatus
    {
        InProgress,
        Done,
        Collected,
    }
}
