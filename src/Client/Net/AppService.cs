namespace Keltro;

using System.Globalization;
using Nibo;

/// <summary>What any screen may need to know of the program and its time.</summary>
public static class AppService
{
    /// <summary>The game's days begin in this zone, summer and winter.</summary>
    static readonly TimeSpan zone = TimeSpan.FromHours(-6);

    public static string ApplicationVersion { get; } = typeof(AppService).Assembly.GetName().Version!.ToString(3);

    /// <summary>The server's time as logs and the platform want it.</summary>
    public static string Now() =>
        NowDate(GlobalTime.Instance.GetTimeStamp()).ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    public static DateTime NowDate(long timestamp) => ToCST(timestamp);

    public static DateTime ToCST(long timestamp) => ToCST(DateTime.UnixEpoch.AddSeconds(timestamp));

    public static DateTime ToCST(DateTime utc) => utc + zone;
}
