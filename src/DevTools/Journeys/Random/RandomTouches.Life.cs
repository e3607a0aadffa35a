namespace Pelmora.DevTools;

using System.Globalization;
using Keltro.Tutorial;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Players;

/// <summary>Who plays, and what happens to him while he does.</summary>
partial class RandomTouches
{
    const int LowestLevel = 2, EverythingOpen = 80;

    /// <summary>In seconds: between two turns of his life, and of sitting at a machine or wandering about.</summary>
    const double LongestCalm = 300, LongestSitting = 400, LongestWandering = 120;

    /// <summary>Just before a day or a season ends, in seconds.</summary>
    const int Eve = 60;

    /// <summary>On a good computer, on a plain one, and on one that can hardly follow.</summary>
    static readonly double[] frameLengths = [1 / 60.0, 1 / 30.0, 1 / 20.0, 1 / 20.0];

    double nextTurn, changesSeat;
    bool isSeated;

    public override void Prepare(Player newcomer)
    {
        // Half of the players are below level 21: most that is new comes early.
        int level = LowestLevel + (int)((EverythingOpen + 1 - LowestLevel) * Math.Pow(random.NextDouble(), 2));
        Progress.Raise(newcomer, level);
        newcomer.Coins = (long)(BetTable.UsualAt(level) * Math.Pow(10, 1 + 3 * random.NextDouble()));
        newcomer.Pearls = random.Next(20_000);
        newcomer.Tickets = random.Next(30);
        newcomer.Bonuses.DailyBonusDay = 0;
        if (level < DailyMissionTable.UnlockLevel)
            newcomer.Settings = new() { [MyTutorial.KEY_TUTORIAL] = $"{(int)TutorialChapter.Welcome},{(int)TutorialChapter.PlaySlot}" };
        Console.WriteLine($"A player of level {level} with {newcomer.Coins:N0} coins, {newcomer.Pearls:N0} pearls and {newcomer.Tickets} tickets");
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
        if (random.Next(2) == 0)
        {
            ChangeOnServer(Progress.FinishLevel);
            Note("a level that ends");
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
}
