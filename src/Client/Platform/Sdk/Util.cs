namespace orvane.Client.Util;

using orvane.Client.Info;
using Pelmora.Engine;

/// <summary>What the platform knows of this run: the player, the device, and where the maker's services are.</summary>
public static partial class Util
{
    public const string Version = "1.5.2";

    const string LOCAL_PACKAGE = "Local";
    const string SEOUL_ZONE = "Korea Standard Time";

    static Zone orvaneZone;
    static DownloadPlatform downloadPlatform;
    static string packageName = LOCAL_PACKAGE;
    static string? languageCode;
    static string? countryCode;
    static string? currencyCode;

    static Util()
    {
        World.Beginning += Forget;
        Forget();
    }

    /// <summary>What the backend calls the player; null while nobody is logged in.</summary>
    public static string? BackendPlayerID { get; set; }

    /// <summary>The PC portal's access token.</summary>
    public static string? PalqoToken { get; set; }

    public static string? PalqoIDToken { get; set; }

    public static string? TZ_PublicToken { get; set; }

    public static PlayerCIDInfo PlayerCIDInfo { get; set; } = new();

    public static TZPlayerInfo? TZPlayerInfo { get; set; } = new();

    /// <summary>The channel of the current login.</summary>
    public static Platform LoginPlatform { get; set; }

    public static Platform LoginPlatformForTZ { get; set; }

    public static Platform LinkPlatformForTZ { get; set; }

    /// <summary>The key that the maker's collectors of logs ask for.</summary>
    public static string? QuenloLogKey { get; private set; }

    public static Zone GetZone => orvaneZone;

    /// <summary>The device's public address, once a service outside has told it.</summary>
    public static string? GetIP { get; private set; }

    /// <summary>The device's address in its own network.</summary>
    public static string? GetLocalIP { get; private set; }

    public static string? GetTwoLetterLanguageCode => languageCode;

    public static string? GetTwoLetterCountryCode => countryCode;

    public static string? GetTwoLetterCurrencyCode => currencyCode;

    public static void SetTwoLetterLanguageCode(LanguageCode code) => languageCode = code.ToString();

    public static void SetTwoLetterCountryCode(CountryCode code) => countryCode = code.ToString();

    public static void SetTwoLetterCurrencyCode(CurrencyCode code) => currencyCode = code.ToString();

    public static DownloadPlatform GetDownloadPlatform() => downloadPlatform;

    public static void SetDownloadPlatform(DownloadPlatform platform) => downloadPlatform = platform;

    public static string GetPackageName() => packageName;

    public static void SetPackageName(string name) => packageName = name;

    /// <summary>Takes language and country from the system.</summary>
    public static void Get2LetterISOCodeFromSystemLanguage() => (languageCode, countryCode) = DeviceLanguage.Read(DeviceLanguage.Name);

    public static T? FindObjectOfTypeEvenIfInactive<T>() where T : class => SceneObject.FindFirst<T>(true);

    /// <summary>Where the system doesn't know the zone, the hours are added and the time has no kind.</summary>
    public static DateTime ToSeoulTime(DateTime utc) =>
        TimeZoneInfo.TryFindSystemTimeZoneById(SEOUL_ZONE, out TimeZoneInfo? zone)
            ? TimeZoneInfo.ConvertTimeFromUtc(utc, zone)
            : DateTime.SpecifyKind(utc.AddHours(9), DateTimeKind.Unspecified);

    /// <summary>What is told when a part of the platform is taken into use.</summary>
    public static Dictionary<string, object> KitLog(string kitName) =>
        new() { ["kitName"] = kitName, ["version"] = Version, ["gamecode"] = BackendService.TitleId };

    static void Forget()
    {
        BackendPlayerID = PalqoToken = PalqoIDToken = TZ_PublicToken = QuenloLogKey = GetIP = GetLocalIP = null;
        PlayerCIDInfo = new();
        TZPlayerInfo = new();
        LoginPlatform = LoginPlatformForTZ = LinkPlatformForTZ = Platform.None;
        downloadPlatform = DownloadPlatform.None;
        packageName = LOCAL_PACKAGE;
        orvaneZone = Zone.QA;
        languageCode = countryCode = currencyCode = null;
        orvaneInternalObject = null;
        OrvaneURLS.Forget();
    }
}
