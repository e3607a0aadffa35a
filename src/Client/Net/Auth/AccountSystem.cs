namespace Keltro.Auth;

using Keltro.Platform;
using Pelmora.Engine;

/// <summary>Signs the device in: to the game server, to the maker's platform, and to the platforms that the player has connected.</summary>
public static partial class AccountSystem
{
    public const string KEY_FIRST_LAUNCH = "ac_first_launch";

    static readonly Dictionary<PlatformLoginType, PlatformLoginInfo> platformLoginInfos = [];

    /// <summary>Sign-ins that wait to be taken up again by the first login.</summary>
    static readonly Queue<PlatformLoginInfo> platformLoginInfoQueue = [];

    /// <summary>Known for this run only: every start asks the game server for it.</summary>
    static OrvaneAccountInfo? orvaneAccount;

    static AccountSystem() => World.Beginning += Forget;

    /// <summary>Proves the platform's login to the game server.</summary>
    public static string SessionTicket { get; private set; } = "";

    public static string BackendPlayerID { get; private set; } = "";

    public static bool IsFacebookConnected => IsPlatformLoginConnected(PlatformLoginType.Facebook);

    public static bool IsAppleLoginConnected => IsPlatformLoginConnected(PlatformLoginType.Apple);

    /// <summary>Learns which platforms there are.</summary>
    public static void Initialize()
    {
        platformLoginInfos.Clear();
        platformLoginInfoQueue.Clear();
        AddPlatformLogin(new(PlatformLoginType.Facebook, FacebookLogin.Instance, "fb_connect", "access_token"));
        if (AppService.Store == Store.iOS)
            AddPlatformLogin(new(PlatformLoginType.Apple, AppleLogin.Instance, "apple_connect", "token"));
    }

    /// <summary>Takes the place of one of the same type.</summary>
    public static void AddPlatformLogin(PlatformLoginInfo info)
    {
        platformLoginInfos[info.type] = info;
        platformLoginInfoQueue.Enqueue(info);
    }

    /// <summary>Ends with one of the callbacks, unless the game starts anew meanwhile or the player is asked something.</summary>
    /// <param name="onProgress">Gets the share that is done.</param>
    public static void Login(Action? onComplete, Action<float>? onProgress, Action<string>? onError) =>
        new LoginChain(onComplete, onProgress, onError).Start();

    public static bool IsPlatformLoginConnected(PlatformLoginType type) =>
        platformLoginInfos.TryGetValue(type, out PlatformLoginInfo? info) && info.platformLogin.IsLoggedIn;

    /// <param name="exceptType">Flags of the platforms that don't count.</param>
    public static bool IsAnyPlatformLoggedIn(PlatformLoginType exceptType) => LoggedInBut(exceptType).Any();

    /// <inheritdoc cref="IsAnyPlatformLoggedIn"/>
    public static void LogoutPlatformLogin(PlatformLoginType exceptType)
    {
        foreach (PlatformLoginInfo info in LoggedInBut(exceptType))
            info.platformLogin.LogOut();
    }

    /// <summary>Whether the player still has to choose how to sign in.</summary>
    public static bool IsFirstLaunch() => GetFirstLaunchVlaue() == 1 && !IsAnyPlatformLoggedIn(PlatformLoginType.None);

    /// <summary>1 until the first login has worked.</summary>
    public static int GetFirstLaunchVlaue() => KeltroPrefs.GetLocalValue(KEY_FIRST_LAUNCH, 1);

    public static void SetFirstLaunchValue(bool isOn) => KeltroPrefs.SetLocalValue(KEY_FIRST_LAUNCH, isOn ? 1 : 0);

    public static OrvaneAccountInfo CreateOrvaneAccount(string id, string pwd) => new(id, pwd);

    /// <summary>The next login asks the game server for an account.</summary>
    public static void DeleteOrvaneAccount() => orvaneAccount = null;

    static IEnumerable<PlatformLoginInfo> LoggedInBut(PlatformLoginType exceptType) =>
        platformLoginInfos.Values.Where(info => (info.type & exceptType) == 0 && info.platformLogin.IsLoggedIn);

    static void Forget()
    {
        platformLoginInfos.Clear();
        platformLoginInfoQueue.Clear();
        orvaneAccount = null;
        SessionTicket = BackendPlayerID = "";
    }
}
