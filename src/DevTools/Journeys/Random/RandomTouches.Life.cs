namespace Pelmora.DevTools;

using System.Globalization;
using Keltro.Tutorial;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Data.Seas;
using Pelmora.Server.Features.Missions;
using Pelmora.Server.Players;

/// <summary>Who plays, and what happens to him while he does.</summary>
partial class RandomTouches
{
    protected const int LowestLevel = 2;
    const int EverythingOpen = 80;

    /// <summary>In seconds: between two turns of his life, and of sitting at a machine or wandering about.</summary>
    const double LongestCalm = 60, LongestSitting = 400, LongestWandering = 120;

    /// <summary>Just before a day or a season ends, in seconds.</summary>
    const int Eve = 60;

    /// <summary>On a good computer, on a plain one, and on one that can hardly follow.</summary>
    static readonly double[] frameLengths = [1 / 60.0, 1 / 30.0, 1 / 20.0, 1 / 20.0];

    double nextTurn, changesSeat;
    bool isSeated;

    public override void Prepare(Player newcomer)
    {
        int level = ChooseLevel();
        Raise(newcomer, level);
        newcomer.Coins = (long)(BetTable.UsualAt(level) * Math.Pow(10, 1 + 3 * random.NextDouble()));
        newcomer.Pearls = random.Next(20_000);
        newcomer.Tickets = random.Next(30);
        newcomer.Bonuses.DailyBonusDay = 0;
        Console.WriteLine($"A player of level {level} with {newcomer.Coins:N0} coins, {newcomer.Pearls:N0} pearls and {newcomer.Tickets} tickets");
    }

    /// <summary>Half of the players are below level 21: most that is new comes early.</summary>
    protected virtual int ChooseLevel() => LowestLevel + (int)((EverythingOpen + 1 - LowestLevel) * Math.Pow(random.NextDouble(), 2));

    /// <summary>As somebody who has had the lessons of the levels below.</summary>
    protected static void Raise(Player player, int level)
    {
        Progress.Raise(player, level);
        List<TutorialChapter> lessons = [TutorialChapter.Welcome, TutorialChapter.PlaySlot];
        if (level > SeaTable.At(1).Level)
            lessons.Add(TutorialChapter.UnlockSea);
        if (level >= DailyMissionTable.UnlockLevel)
            lessons.Add(TutorialChapter.MissionPass);
        player.Settings[MyTutorial.KEY_TUTORIAL] = string.Join(',', lessons.Select(lesson => (int)lesson));
        player.Settings[MyMissionPass.KEY_POPUP_FIRST_OPEN] = level < DailyMissionTable.UnlockLevel ? "1" : "0";
    }

    /// <summary>Time leaps while the game runs, as on a computer that was asleep, and levels come sooner than they would in an hour.</summary>
    void LiveOn()
    {
        if (Clock.RealNow > changesSeat)
        {
            isSeated = !isSeated;
            changesSeat = Clock.RealNow + random.NextDouble() * (isSeated ? LongestSitting : LongestWandering);
        }
        if (Clock.RealNow < nextTurn)
            return;
        bool isFirst = nextTurn == 0;
        nextTurn = Clock.RealNow + random.NextDouble() * LongestCalm;
        if (isFirst || MyInfo.ID == "")
            return;
        if (random.Next(3) > 0)
        {
            bool isLevel = random.Next(3) == 0;
            ChangeOnServer(isLevel ? Progress.FinishLevel : FinishMissions);
            Note(isLevel ? "a level that ends" : "missions that end");
            return;
        }
        long now = Now.ToUnixTimeSeconds();
        DateTimeOffset eveOf(MissionRound round) => DateTimeOffset.FromUnixTimeSeconds(Math.Max(now, round.Ends - random.Next(Eve)));
        Now = Draw<Func<DateTimeOffset>>([
            () => Now.AddMinutes(random.Next(180)),
            () => Now.AddDays(1),
            () => Now.AddDays(3),
            () => Now.AddDays(30),
            () => eveOf(MissionCalendar.DayAt(now)),
            () => eveOf(MissionCalendar.PassSeasonAt(now)),
        ])();
        Note($"a leap to {Now.ToString("u", CultureInfo.InvariantCulture)}");
    }

    /// <summary>
    /// All but the last of what they ask for is done, and often they are the last of the day. What has been reached stays so, since
    /// its reward may just be asked for.
    /// </summary>
    void FinishMissions(Player books)
    {
        MissionState missions = books.Missions;
        foreach (Mission mission in (Mission[])
            [missions.Daily.Mission, missions.SpinQuest.Mission, missions.QuestClam.Mission, .. missions.PointEvent.Missions.Select(row => row.Mission)])
            if (mission is { Goal: > 0, IsDone: false } && random.Next(2) == 0)
                mission.Count = mission.Goal - 1;
        if (missions.Daily is { Step: > 0, Mission.IsDone: false } && random.Next(3) == 0)
            missions.Daily.Step = DailyMissionTable.Steps;
        if (random.Next(6) == 0)
            missions.Daily.WeeklyPoints = Math.Max(missions.Daily.WeeklyPoints, DailyMissionTable.WeeklyGoal - 1);
    }
}
