namespace Pelmora.Server.Data.Missions;

/// <summary>When the rounds of the missions begin and end. One follows the other without a gap, all with the game's calendar.</summary>
public static class MissionCalendar
{
    const long Day = 24 * 3600;

    /// <summary>Monday, the 1st of January 2024, where the calendar is kept: six hours behind.</summary>
    const long FirstDay = 1_704_067_200 + 6 * 3600;

    public static MissionRound DayAt(long now) => Find(now, 1);

    public static MissionRound WeekAt(long now) => Find(now, 7);

    public static MissionRound PassSeasonAt(long now) => Find(now, 28);

    public static MissionRound PointSeasonAt(long now) => Find(now, 7);

    /// <summary>The clams of a week can be opened from Tuesday on.</summary>
    public static MissionRound ClamHarvestAt(long now)
    {
        MissionRound week = Find(now, 7);
        return week with { Begins = week.Begins + Day };
    }

    static MissionRound Find(long now, int days)
    {
        long length = days * Day, number = (now - FirstDay) / length;
        return new MissionRound((int)number + 1, FirstDay + number * length, FirstDay + (number + 1) * length);
    }
}

/// <summary>One of the rounds of a mission.</summary>
/// <param name="Number">From 1.</param>
/// <param name="Begins">Unix seconds, as <paramref name="Ends"/>.</param>
public readonly record struct MissionRound(int Number, long Begins, long Ends);
