namespace Pelmora.Server.Data;

/// <summary>Times ahead, for things that aren't due. The client reloads what seems to have run out.</summary>
public static class Later
{
    /// <summary>So far ahead that no session sees it.</summary>
    public static long NextYear(long now) => now + 365 * 24 * 3600;

    /// <summary>The coming turn of the year where the game's calendar is kept, six hours behind.</summary>
    public static long NewYear(long now)
    {
        TimeSpan zone = TimeSpan.FromHours(-6);
        int year = DateTimeOffset.FromUnixTimeSeconds(now).ToOffset(zone).Year;
        return new DateTimeOffset(year + 1, 1, 1, 0, 0, 0, zone).ToUnixTimeSeconds();
    }
}
