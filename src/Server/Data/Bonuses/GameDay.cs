namespace Pelmora.Server.Data.Bonuses;

/// <summary>The days of the game's calendar, which is kept six hours behind.</summary>
public static class GameDay
{
    const long Length = 24 * 3600, Behind = 6 * 3600;

    public static long Of(long time) => (time - Behind) / Length;

    /// <summary>When a day begins, in Unix seconds.</summary>
    public static long Begin(long day) => day * Length + Behind;

    /// <summary>The first day of all was a Thursday.</summary>
    public static DayOfWeek WeekdayOf(long day) => (DayOfWeek)((day + (int)DayOfWeek.Thursday) % 7);
}
