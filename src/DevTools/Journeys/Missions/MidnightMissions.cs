/*
 * Fulfils a one-spin mission a second before a day ends and then before a week ends, and collects
 * its rewards once the new period may have begun. ReachInTheLastSecond sets the clock and the
 * mission, CollectDaily from the base class takes the rewards, and GoOn proves with one more spin
 * that the machine and the missions run on. The week's part builds on the day's, since both are
 * played in the machine entered at the start.
 */
namespace Pelmora.DevTools;

using Keltro.Popup;
using Keltro.User;
using Pelmora.Contract;
using Pelmora.Server.Data.Missions;

/// <summary>Missions that are reached in the last second of a day and of a week: the rewards come, and the new day begins with its first mission.</summary>
sealed class MidnightMissions(Traveller player) : MissionJourney(player)
{
    static readonly int noWin = Array.Find(MachineSheets.Find(1012)!.Scenarios, row => row.Name == Scenario.NoWin)!.Id;

    public override void Run()
    {
        LogInAsHarvester();
        Enter(1012);
        ReachInTheLastSecond(MissionCalendar.DayAt, step: 3);
        CollectDaily(popup => popup.itemRewardPanel, "day-reward");
        AwaitClosed<DailyMissionRewardPopup>();
        Player.Look("day-next", 1);
        Player.Check("the new day's rows", "InProgress Lock Lock Lock Lock", string.Join(' ', Find<DailyMissionPanel>().missionItems.Select(row => row.animator.State)));
        GoOn();
        Player.Check("the week's points", 20L, MyInfo.DailyMission.PointInfo!.curr);

        // Ten points short of the goal, so that the one mission that follows carries the week over
        // it and brings the point prize after the item reward.
        ChangeOnServer(books => books.Missions.Daily.WeeklyPoints = DailyMissionTable.WeeklyGoal - 10);
        ReachInTheLastSecond(MissionCalendar.WeekAt, DailyMissionTable.Steps);
        CollectDaily(popup => popup.itemRewardPanel, "week-reward");
        Player.Check("the hub beneath the rewards", 1f, Hub.canvasGroup!.alpha);
        CollectDaily(popup => popup.pointRewardPanel, "week-prize");
        GoOn();
        Player.Check("the new week", (0L, DailyMissionPointState.InProgress), (MyInfo.DailyMission.PointInfo.curr, MyInfo.DailyMission.PointInfo.state));
    }

    void ReachInTheLastSecond(Func<long, MissionRound> roundAt, int step)
    {
        DateTimeOffset end = DateTimeOffset.FromUnixTimeSeconds(roundAt(Now.ToUnixTimeSeconds()).Ends);
        // For an end at 00:00 the clock goes to 23:50 for the preparations and to 23:59:59 just
        // before the spin.
        Now = end.AddMinutes(-10);
        // The mission is to be one of the last day.
        OpenTab<DailyMissionPanel>(MissionPassPopupTab.DailyMission);
        CloseHub();
        AskForSpins(step, spins: 1);
        Now = end.AddSeconds(-1);
        PressSpin(noWin);
    }

    void GoOn()
    {
        AwaitEnd("the machine goes on");
        CheckWallet();
        Spin(noWin);
        Player.Check("the new day's step", 1, MyInfo.DailyMission.Info!.step);
    }
}
