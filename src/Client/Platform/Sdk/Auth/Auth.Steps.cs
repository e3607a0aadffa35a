/*
 * Finishes logins, links and unlinks once the backend has answered them: it updates the player
 * data in Util, writes the log and answers the caller. After a login the steps are chained through
 * callbacks, from the player's channel ids to the stored notification choice to the caller. After
 * a link, the device identities held before it are removed one by one. The order matters, since
 * later steps read the player id that OnLoginLogAuth stores first.
 */
namespace orvane.Client.Auth;

using System.Globalization;
using orvane.Client.Push;
using orvane.Client.Util;
using Pelmora.Contract;
using Pelmora.Engine;

using EventLog = orvane.Client.Log.Log;
using Map = Dictionary<string, object>;

/// <summary>What happens after every login and link, whatever channel it came by.</summary>
partial class Auth
{
    const string BACKEND_NAME = "Backend";

    /// <summary>The player is in: everything that goes by the player is told who it is, and the caller is answered last.</summary>
    public static void OnLoginLogAuth(Platform platform, SessionReply login, OnLoginResult? callback, bool isEmailVerification)
    {
        string player = login.player_id;
        // Stored before the rest, because SetTermsInfoForTZTransferUser saves the terms under this
        // id.
        Util.BackendPlayerID = player;
        Util.LoginPlatform = platform;
        // The remaining steps run inside this answer, so the caller hears nothing until it has
        // come.
        Util.GetPlayerCIDInfo(info =>
        {
            Util.PlayerCIDInfo = info;
            // Null for the two platforms that HasLoginId leaves out. The log then gets an empty
            // id, and the success message has a gap in its place.
            string? channelId = HasLoginId(platform) ? info.GetCID(platform) : null;
            Util.SetGameDataToAndroid(player, BackendService.TitleId);
            if (login.is_new)
                NoteFirstLogin();
            EventLog.SendOrvaneLog("orvane_account", "login", new Map
            {
                ["channel_type"] = platform.ToString(),
                ["channel_userid"] = channelId ?? "",
                ["userid"] = player,
                ["gamecode"] = BackendService.TitleId,
            });
            // Holds the player's id, so it is built anew at each login.
            Util.OrvaneURLS.SelfAuthURL = $"{Util.OrvaneURLS.OringCertURL}{player}&TitleID={BackendService.TitleId}";
            Util.SetURL();
            TakePushChoice(player, () => callback?.Invoke(
                new AuthResult(Result.ErrorCode.Success, Result.Error_Orvane, $"Login {BACKEND_NAME} with {channelId} Success", login)
                {
                    IsEmailVerification = isEmailVerification,
                }));
        });
    }

    public static void OnFailLogAuth(BackendReply error, OnLoginResult? callback, bool isCancelled)
    {
        EventLog.SendOrvaneLog("orvane_account", "login_fail", new Map
        {
            ["code"] = error.code,
            ["message"] = error.message,
            ["gamecode"] = BackendService.TitleId,
        });
        // The caller decides what counts as cancelled. The backend's own code is kept in the
        // detail either way: 5 becomes Error_Backend + 5.
        Result.ErrorCode code = isCancelled ? Result.ErrorCode.LoginUserCancelled : Result.ErrorCode.Fail;
        callback?.Invoke(new AuthResult(code, Result.Error_Backend + error.code, error.message));
    }

    /// <summary>An account that can be entered another way needs no link to its device any more.</summary>
    public static void OnAccountLink(Platform platform, OnLinkResult? callback)
    {
        // Held on to before the refresh, which replaces Util.PlayerCIDInfo once its answer comes.
        // The device ids below are those from before the link.
        Info.PlayerCIDInfo before = Util.PlayerCIDInfo;
        // Nobody waits for this answer, so the callback may run while Util.PlayerCIDInfo is still
        // the old one.
        Util.GetPlayerCIDInfo(info => Util.PlayerCIDInfo = info);
        EventLog.SendOrvaneLog("orvane_account", "link_account", new Map
        {
            ["channel_type"] = (int)platform,
            ["cahnnel_userid"] = before.GetCID(platform) ?? "",
            ["gamecode"] = BackendService.TitleId,
        });
        // A device without an id becomes null and is dropped by OfType. With only an Android id
        // the queue holds one kind, with neither it is empty.
        string?[] devices =
        [
            before.DeviceIDInfo.AndroidDeviceID is null ? null : IdentityKinds.AndroidDevice,
            before.DeviceIDInfo.IOSDeviceID is null ? null : IdentityKinds.IOSDevice,
        ];
        RemoveDevices(new Queue<string>(devices.OfType<string>()), result => callback?.Invoke(result));
    }

    public static void OnAccountUnLink(Platform platform, OnUnlinkResult? callback)
    {
        // Taken before the refresh, so the log can still name the id that was unlinked.
        Info.PlayerCIDInfo before = Util.PlayerCIDInfo;
        Util.GetPlayerCIDInfo(info => Util.PlayerCIDInfo = info);
        EventLog.SendOrvaneLog("orvane_account", "unlink_account", new Map
        {
            ["channel_type"] = (int)platform,
            ["channel_userid"] = before.GetCID(platform) ?? "",
            ["gamecode"] = BackendService.TitleId,
        });
        // Nothing here asks the backend to unlink, so this may be called only after the unlinking
        // has succeeded.
        callback?.Invoke(new LinkResult(Result.ErrorCode.Success, Result.Error_Orvane, "UnLink Account Success"));
    }

    /// <summary>Applies what the player chose about notifications before the login.</summary>
    public static void SetTermsInfoForTZTransferUser(string choice, Action<bool>? done)
    {
        // Needs BackendPlayerID, which OnLoginLogAuth sets before it comes here.
        OrvaneHost.SaveTermsInfo(Util.BackendPlayerID ?? "");
        // "DayOnly" gives day On and night Off, "NightOnly" the reverse and "AllOn" both On. Any
        // other text turns both Off.
        PushOption day = choice is "DayOnly" or "AllOn" ? PushOption.On : PushOption.Off;
        PushOption night = choice is "NightOnly" or "AllOn" ? PushOption.On : PushOption.Off;
        // The night choice is written only after the day choice has been answered. Neither result
        // is looked at, so done gets true even if a write failed.
        Push.SetPushNotification(day, _ => Push.SetNightPushAgreement(night, _ => done?.Invoke(true)));
    }

    static void TakePushChoice(string player, Action done)
    {
        // Null and empty both mean that no choice is waiting. Then only the terms are saved, and
        // the choices at the backend stay as they are.
        if (OrvaneHost.GetTempNotificationInfo() is not { Length: > 0 } choice)
        {
            OrvaneHost.SaveTermsInfo(player);
            done();
            return;
        }
        SetTermsInfoForTZTransferUser(choice, _ =>
        {
            // Removed only after both writes have been answered, so that the next login does not
            // apply the choice again.
            OrvaneHost.RemoveTempNotificationInfo();
            done();
        });
    }

    static void NoteFirstLogin()
    {
        EventLog.SendOrvaneLog("orvane_account", "check", new Map { ["check_type"] = 1, ["gamecode"] = BackendService.TitleId });
        // Local time down to the hour, with two digits each for year, month, day and hour, so five
        // in the afternoon ends in 17.
        string time = Clock.UtcNow.ToLocalTime().ToString("yyMMddHH", CultureInfo.InvariantCulture);
        // Sent without a callback: the login goes on at once, whatever the answer.
        BackendService.Call<BackendReply>(BackendRoutes.WriteData, new DataCall { keys = ["FirstLogin"], values = [time] });
    }

    /// <summary>The other channels log in without a name of their own in the logs.</summary>
    static bool HasLoginId(Platform platform) => platform is not (Platform.IosGoogle or Platform.IosApple);

    /// <summary>The first removal that fails ends it, and is the answer.</summary>
    static void RemoveDevices(Queue<string> kinds, Action<LinkResult> done)
    {
        // An empty queue is the end of the chain. If it was empty from the start, the link
        // succeeds without a call to the backend.
        if (!kinds.TryDequeue(out string? kind))
        {
            done(new LinkResult(Result.ErrorCode.Success, Result.Error_Orvane, "Link Account Success"));
            return;
        }
        // The next removal starts only from the reply to this one. If Android is removed and iOS
        // then fails, the answer is LinkFail and Android stays removed.
        BackendService.Call<BackendReply>(BackendRoutes.Unlink, new IdentityCall { kind = kind }, reply =>
        {
            if (reply.code == BackendCodes.Success)
                RemoveDevices(kinds, done);
            else
                done(new LinkResult(Result.ErrorCode.LinkFail, Result.Error_Backend + reply.code, BackendService.Describe(reply)));
        });
    }
}
