namespace orvane.Client.TZService;

using System.Security.Cryptography;
using Keltro.Net;
using orvane.Client.Info;
using orvane.Client.Util;
using orvane.Client.WebView;
using Pelmora.Contract;

using EventLog = orvane.Client.Log.Log;
using State = OrvaneTZServiceState;

/// <summary>Moves accounts from the game's former publisher to its maker, one at a time. Every operation answers exactly once.</summary>
public static partial class OrvaneTZService
{
    const string MASTER_LETTERS = "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";
    const int MASTER_LENGTH = 31;

    static GetTZDeviceIDCallBack? GetTZDeviceCallBackVar;

    static OrvaneTZService() => Pelmora.Engine.World.Beginning += () =>
    {
        TempToken = TempIDToken = mID = UserEmail = null;
        GetTZDeviceCallBackVar = null;
    };

    public delegate void GetTZDeviceIDCallBack(bool isSuccess);

    /// <summary>Opens the former publisher's service.</summary>
    public static string? TempToken { get; set; }

    /// <summary>Opens the master account.</summary>
    public static string? TempIDToken { get; set; }

    /// <summary>The master id that the transfer server has accepted.</summary>
    public static string? mID { get; set; }

    public static string? UserEmail { get; set; }

    /// <summary>What has been learnt of the player so far.</summary>
    internal static TZPlayerInfo Player => Util.TZPlayerInfo ??= new();

    public static string GetTZGameCode() => ServerSettings.Current.TransferGameCode;

    public static void InitTZData()
    {
        TempToken = TempIDToken = mID = null;
        Util.TZPlayerInfo = null;
    }

    /// <summary>A new channel; null when the former publisher had none of that kind.</summary>
    public static object? GetTargetClass(Platform platform)
    {
        object? channel = platform switch
        {
            Platform.Google => new OrvaneTZGoogle(),
            Platform.FaceBook => new OrvaneTZFaceBook(),
            Platform.TZPCAuth => new OrvaneTZTZPCAuth(),
            Platform.PCFaceBook => new OrvaneTZPCFaceBook(),
            Platform.Palqo => new OrvaneTZPalqo(),
            _ => null,
        };
        if (channel is not null)
            EventLog.SendOrvaneLog("orvane_util", "getkit", Util.KitLog("Core_TZKit"));
        return channel;
    }

    public static void GetTZDeviceID(GetTZDeviceIDCallBack callback)
    {
        GetTZDeviceCallBackVar = callback;
        NativePlugin.Current.Call(NativePlugin.TZService, "GetTZPlayerID", OrvaneHost.NAME, nameof(OrvaneHost.TZPlayerIDCallBack));
    }

    /// <summary>Who waits for the former publisher's device id.</summary>
    public static GetTZDeviceIDCallBack? GetTZDeviceCallBackResult() => GetTZDeviceCallBackVar;

    /// <summary>Nobody waits any more.</summary>
    public static void SetTZDeviceCallBackResult() => GetTZDeviceCallBackVar = null;

    public static void SetMasterID(Action<bool> callback) =>
        TransferCalls.GetMasterId("", TempToken, reply => callback(TransferCalls.CodeOf(reply) is "1" or "2" && TakeMaster(reply!)));

    /// <summary>When the id is taken, another is tried.</summary>
    public static void SetMasterIDPalqo(Action<bool> callback) => TransferCalls.GetMasterId(TransferCalls.Portal, Util.PalqoToken, reply =>
    {
        if (TransferCalls.CodeOf(reply) != "2")
        {
            callback(TransferCalls.CodeOf(reply) == "1" && TakeMaster(reply!));
            return;
        }
        Player.TZPID = CreateOrvaneMID();
        SetMasterID(callback);
    });

    public static void LinkMasterID(Action<bool> callback) => TransferCalls.Link(Identities.Master(TempIDToken), reply => callback(reply.code == BackendCodes.Success));

    public static void LoginToOrvaneMaster(Action<bool> callback) =>
        TransferCalls.LogIn(Identities.Master(TempIDToken), reply => callback(reply.code == BackendCodes.Success));

    /// <summary>Whether the player has already agreed that his data is handed over.</summary>
    public static void GetTZTransferAgreeInfo(OrvaneTZTransferResult result, Action<bool> callback)
    {
        if (Util.LoginPlatformForTZ is Platform.IosApple or Platform.IosGameCenter)
            callback(true);
        else
            TransferCalls.GetAgreement(result, callback);
    }

    public static void GetTransferAgreement(Action<bool> callback) => Ask(ServerSettings.Current.TransferAgreementPage, callback);

    public static void GetOrvanePIDFromTZPID(string id, Action<OrvaneTZPIDResult>? callback) => TransferCalls.ConvertId("orvane", id, callback);

    public static void GetTZPIDFromOrvanePID(string id, Action<OrvaneTZPIDResult>? callback) => TransferCalls.ConvertId("tansoro", id, callback);

    /// <summary>It leads to an account, so nobody may be able to guess it.</summary>
    public static string CreateOrvaneMID() => RandomNumberGenerator.GetString(MASTER_LETTERS, MASTER_LENGTH);

    public static string TestCrateMID() => CreateOrvaneMID();

    public static string GetTZLogUserType(State state) => state switch
    {
        State.TransferAlready => "5",
        State.TransferNotYet or State.TransferNeeded => "4",
        State.NewlyCreated => "1",
        _ => "Error",
    };

    /// <summary>Shows a page, and answers whether it has ended well.</summary>
    internal static void Ask(string page, Action<bool> callback)
    {
        PageEnd end = new();
        WebView.ShowWebView(page, WebViewSettings.ForQuestion(hasTitleBar: false), (WebState state, string _) =>
        {
            if (end.IsReachedBy(state))
                callback(state == WebState.Success);
        });
    }

    static bool TakeMaster(Dictionary<string, string> reply)
    {
        mID = Player.TZPID;
        TempIDToken = reply.GetValueOrDefault("idToken");
        return true;
    }
}
