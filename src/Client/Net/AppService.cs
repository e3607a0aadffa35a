namespace Keltro;

using System.Globalization;
using Keltro.Net;
using Nibo;
using Pelmora.Engine;
using SlotGame.AssetBundle;

/// <summary>What any screen may need to know of the program, its time and its pages outside the game.</summary>
public static partial class AppService
{
    /// <summary>The game's days begin in this zone, summer and winter.</summary>
    static readonly TimeSpan zone = TimeSpan.FromHours(-6);

    static string? serverTimeZone;

    static AppService() => World.Beginning += Forget;

    public static string ApplicationVersion { get; } = typeof(AppService).Assembly.GetName().Version!.ToString(3);

    /// <summary>The store that this build is for.</summary>
    public static Store Store { get; set; } = Store.Android;

    public static int StoreIntValue => (int)Store;

    /// <summary>Server, program and content in one line.</summary>
    public static string GetAppVersion() =>
        $"{Address.SERVER_NAME} {ApplicationVersion}{AssetBundleSystem.InstanceOrNull?.DisplayVersion}";

    public static void ExitApp() => World.Current?.Services.Quit();

    /// <summary>The server's time as logs and the platform want it.</summary>
    public static string Now() =>
        NowDate(GlobalTime.Instance.GetTimeStamp()).ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    public static DateTime NowDate(long timestamp) => ToCST(timestamp);

    public static DateTime ToCST(long timestamp) => ToCST(DateTime.UnixEpoch.AddSeconds(timestamp));

    public static DateTime ToCST(DateTime utc) => utc + zone;

    /// <summary>How far the device's clock is from UTC in winter.</summary>
    public static string GetLocalTimeZone() => GetTimeZoneText(TimeZoneInfo.Local.BaseUtcOffset);

    /// <summary>Such as "+09:00".</summary>
    public static string GetTimeZoneText(TimeSpan offset) =>
        (offset < TimeSpan.Zero ? "-" : "+") + offset.ToString(@"hh\:mm", CultureInfo.InvariantCulture);

    public static void SetServerTimeZone(string? tz) => serverTimeZone = tz;

    /// <summary>As the game server has told it; null before that.</summary>
    public static string? GetServerTimeZone() => serverTimeZone;

    static void Forget()
    {
        Store = Store.Android;
        serverTimeZone = null;
        webViewSettings = null;
    }
}
