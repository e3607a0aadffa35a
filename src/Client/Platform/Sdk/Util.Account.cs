/*
 * Asks the backend about the player's account, writes player statistics, logs out, and keeps the
 * one OrvaneHost that native messages are sent to. The questions return at once and hand their
 * results to a callback. GetPlayerCIDInfo needs two calls in a row, the account first and then one
 * stored value, and fills the same record from both. LogOut clears the state that the rest of the
 * platform shares: the player's id, the player's names and the backend's session.
 */
namespace orvane.Client.Util;

using orvane.Client.Info;
using Pelmora.Contract;
using Pelmora.Engine;

using EventLog = orvane.Client.Log.Log;

partial class Util
{
    /// <summary>
    /// The name under which the player's stored data holds the Google id from iOS, which doesn't
    /// come with the account's links.
    /// </summary>
    const string IOS_GOOGLE_KEY = "IOSGoogle";
    const int LONGEST_PORTAL_ID = 14;

    static OrvaneHost? orvaneInternalObject;

    /// <summary>What the native side sends its messages to. It is made when there is none; a second one ends itself.</summary>
    public static OrvaneHost OrvaneObject
    {
        get
        {
            // A host that is already in the scene is taken before a new one is made, so that
            // messages sent by name don't meet two of them.
            if (!orvaneInternalObject.Exists())
                orvaneInternalObject = SceneObject.FindFirst<OrvaneHost>() ?? new SceneObject(OrvaneHost.NAME).AddComponent<OrvaneHost>();
            return orvaneInternalObject;
        }
        set
        {
            // While a host is in use, another one is destroyed along with its scene object and the
            // first stays. Setting null, the same host, or a host after the first has ended goes
            // to the other branch and is stored.
            if (orvaneInternalObject.Exists() && value.Exists() && value != orvaneInternalObject)
                value.SceneObject.Destroy();
            else
                orvaneInternalObject = value;
        }
    }

    /// <summary>Forgets the host that ends, if it is the one in use.</summary>
    internal static void Forget(OrvaneHost host)
    {
        // A surplus host also ends, and without this comparison its end would make the platform
        // forget the one in use.
        if (orvaneInternalObject == host)
            orvaneInternalObject = null;
    }

    /// <summary>Answers with what the backend knows of the player's links, or as much of it as could be had.</summary>
    public static void GetPlayerCIDInfo(Action<PlayerCIDInfo> callback)
    {
        // One record goes through both replies, and each path calls back once with it: empty if
        // the account can't be read, otherwise filled.
        PlayerCIDInfo info = new();
        BackendService.Call<AccountReply>(BackendRoutes.Account, new BackendCall(), account =>
        {
            if (account.code != BackendCodes.Success)
            {
                callback(info);
                return;
            }
            Fill(info, account);
            DataCall question = new() { publisher = true, keys = [IOS_GOOGLE_KEY] };
            BackendService.Call<DataReply>(BackendRoutes.ReadData, question, data =>
            {
                // One key was asked for, so its value is the first. An empty list gives null, and
                // the names from the account still go out.
                info.IosGoogleID = data.values.ElementAtOrDefault(0);
                callback(info);
            });
        });
    }

    /// <summary>Answers with an empty record when the backend doesn't know.</summary>
    public static void GetCountry(Action<CountryInfo> callback) =>
        BackendService.Call<AccountReply>(BackendRoutes.Account, new BackendCall(), account => callback(
            account.code == BackendCodes.Success && account.country != ""
                ? new CountryInfo { CountryCode = account.country, ContinentCode = account.continent, CountryCurrency = null }
                : new CountryInfo()));

    /// <summary>Writes numbers by which the maker tells groups of players apart.</summary>
    public static void SetSegmentData(Dictionary<string, int> segments, Action<Result>? callback)
    {
        // Nothing is sent for an empty set, and the callback runs before this method returns.
        if (segments.Count == 0)
        {
            callback?.Invoke(new Result(
                Result.ErrorCode.ParametersCanNotBeZero, Result.Error_Orvane + (int)Result.ErrorCode.ParametersCanNotBeZero, "Parameter can not be zero"));
            return;
        }
        // Keys and values are matched by position. A dictionary lists both in the same order as
        // long as it isn't changed in between.
        StatisticsCall call = new() { keys = [.. segments.Keys], values = [.. segments.Values] };
        // The detail code is the module's base plus the backend's code, so a reply with code 5 is
        // told as 100005.
        BackendService.Call<BackendReply>(BackendRoutes.WriteStatistics, call, reply => callback?.Invoke(
            reply.code == BackendCodes.Success
                ? new Result(Result.ErrorCode.Success, Result.Error_Orvane, "Set Segment Success")
                : new Result(Result.ErrorCode.Fail, Result.Error_Orvane + reply.code, reply.message)));
    }

    public static void LogOut(List<Platform> platforms)
    {
        // The player's id is put in the map now, because the callback below clears it.
        Dictionary<string, object> map = new() { ["gamecode"] = BackendService.TitleId, ["userid"] = BackendPlayerID ?? "" };
        // The logout itself happens in the log call's callback, so a caller can't count on it
        // being done when this method returns.
        EventLog.SendOrvaneLog("orvane_account", "logout", map, _ =>
        {
            // The channels are logged out while the player's id and names are still there; the
            // backend's session goes last.
            foreach (Platform platform in platforms)
                Auth.Auth.LogOutPlatform(platform);
            BackendPlayerID = null;
            PlayerCIDInfo = new();
            BackendService.Forget();
        });
    }

    /// <summary>Signs in to the device's own games service, which a desktop doesn't have.</summary>
    public static void LoginToDevicePlatform(Action<DeviceLoginInfo> callback) =>
        MainThread.Post(() => callback(new DeviceLoginInfo(Platform.Google, false, "There is no games service on this device")));

    static void Fill(PlayerCIDInfo info, AccountReply account)
    {
        // Takes the first link of a kind, and gives null when the account has none.
        string? idOf(string kind) => account.links.FirstOrDefault(link => link.kind == kind)?.id;
        info.PID = account.player_id;
        info.EmailID = NotEmpty(account.email);
        info.UserID = NotEmpty(account.name);
        info.FaceBookID = idOf(IdentityKinds.FaceBook);
        info.GoogleID = idOf(IdentityKinds.Google);
        info.IosGameCenterID = idOf(IdentityKinds.GameCenter);
        info.IosAppleID = idOf(IdentityKinds.Apple);
        // The Android id goes to two places, as the name for the Device channel and as the
        // device's own id. The iOS id only goes to the second.
        info.DeviceID = info.DeviceIDInfo.AndroidDeviceID = idOf(IdentityKinds.AndroidDevice);
        info.DeviceIDInfo.IOSDeviceID = idOf(IdentityKinds.IOSDevice);
        // Other sign-ins, such as the master one, use the OpenId kind too, so the kind alone
        // doesn't tell a portal account; the form of the id decides.
        info.PAlqoID = account.links.FirstOrDefault(link => link.kind == IdentityKinds.OpenId && IsPortalId(link.id))?.id;
        info.Models = [.. account.links];
    }

    /// <summary>
    /// The prefixes are matched by exact case: "PQ12345" passes, while "pq12345" and an id of 15
    /// characters don't.
    /// </summary>
    static bool IsPortalId(string id) =>
        id.Length <= LONGEST_PORTAL_ID && (id.StartsWith("PQ", StringComparison.Ordinal) || id.StartsWith("TZ", StringComparison.Ordinal));

    /// <summary>
    /// The backend sends empty text for a missing name, whereas GetCID promises null.
    /// </summary>
    static string? NotEmpty(string text) => text == "" ? null : text;
}
