namespace Pelmora.Server.Data;

/// <summary>Times ahead, for things that aren't due. The client reloads what seems to have run out.</summary>
public static class Later
{
    /// <summary>So far ahead that no session sees it.</summary>
    public static long NextYear(long now) => now + 365 * 24 * 3600;

    /// <summary>The coming turn of the year where the game's calendar is kept, six hours behind.</summary>
    public static long NewYear(long now)
    {
        DateTimeOffset today = InGameZone(now);
        return new DateTimeOffset(today.Year + 1, 1, 1, 0, 0, 0, today.Offset).ToUnixTimeSeconds();
    }

    /// <summary>The calendar by which the VIP year goes.</summary>
    public static DateTimeOffset InGameZone(long time) => DateTimeOffset.FromUnixTimeSeconds(time).ToOffset(TimeSpan.FromHours(-6));
}
