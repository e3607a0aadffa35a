/*
 * Connects the player's account to a platform and parts them again. ConnectToPlatform signs in on
 * the device, sends the identity token to the game server and passes an accepted answer to
 * TakeConnection, which either keeps the present account or starts the game anew. The work runs in
 * nested callbacks, so results arrive through onComplete and not on return. It relies on
 * platformLoginInfos, which Initialize fills, and on orvaneAccount, which a restart replaces for
 * the next login.
 */
namespace Keltro.Auth;

using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Platform;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.User;

partial class AccountSystem
{
    const string REQUIRED_REGISTER = "register";
    /// <summary>
    /// Numbers for the log of links only, apart from PlatformConnectionResult: a cancelled sign-in
    /// is logged as 2, while Canceled there is 5.
    /// </summary>
    const int LINK_SUCCESS = 1, LINK_CANCELED = 2, LINK_FAILED = 3;

    /// <summary>
    /// LoginChain goes on after Success, fails on Failed and Canceled and ignores the rest, so a
    /// new value needs a decision there too.
    /// </summary>
    public enum PlatformConnectionResult
    {
        AlreadyConnected = 0,
        Success = 1,

        /// <summary>The platform has led to another account, with which the game starts anew.</summary>
        SuccessAndRestart = 2,
        Failed = 3,

        /// <summary>The game starts anew to register.</summary>
        FailedAndRestart = 4,
        Canceled = 5,
    }

    public static void ConnectToFacebook(Action<PlatformConnectionResult>? onComplete) => ConnectToPlatform(PlatformLoginType.Facebook, onComplete);

    public static void ConnectToApple(Action<PlatformConnectionResult>? onComplete) => ConnectToPlatform(PlatformLoginType.Apple, onComplete);

    /// <summary>Signs in to the platform and tells the game server, which may know another account for it.</summary>
    public static void ConnectToPlatform(PlatformLoginType type, Action<PlatformConnectionResult>? onComplete)
    {
        // A platform that was never added fails at once, with no log entry and no popup.
        // Initialize adds Apple only when the store is iOS.
        if (!platformLoginInfos.TryGetValue(type, out PlatformLoginInfo? info))
        {
            onComplete?.Invoke(PlatformConnectionResult.Failed);
            return;
        }
        // Taken before the sign-in, so that the log entry spans the time the player spends in it.
        string startTime = AppService.Now();
        void note(int result) => KeltroGameLog.Quenlo.AccountLink(startTime, (int)type, AppService.Now(), (int)type, result);
        info.platformLogin.LogIn(result =>
        {
            switch (result)
            {
                case PlatformLoginResult.Success:
                    NetworkSystem.HTTPRequester.PlatformConnect(info.connectReq, info.tokenName, info.platformLogin.IdentityToken, response =>
                    {
                        // Both parts are needed: RestClient also sets isSuccess on a reply it
                        // can't parse, and only its ret of 1 tells that apart.
                        bool isSuccess = response is { isSuccess: true, ret: 0 };
                        note(isSuccess ? LINK_SUCCESS : LINK_FAILED);
                        if (isSuccess)
                        {
                            TakeConnection(info, response, onComplete);
                            return;
                        }
                        // The device is signed in by now, and IsPlatformLoginConnected looks at
                        // nothing else. Without signing out, the platform would seem connected
                        // although the server has not accepted it.
                        info.platformLogin.LogOut();
                        onComplete?.Invoke(PlatformConnectionResult.Failed);
                    });
                    break;
                case PlatformLoginResult.Canceled:
                    note(LINK_CANCELED);
                    onComplete?.Invoke(PlatformConnectionResult.Failed);
                    break;
                default:
                    note(LINK_FAILED);
                    onComplete?.Invoke(PlatformConnectionResult.Failed);
                    Popups.Error(info.platformLogin.Error, ErrorPopup.ActionType.None);
                    break;
            }
        });
    }

    /// <summary>Only Facebook can be disconnected at the game server.</summary>
    public static void DisconnectToPlatform(PlatformLoginType type, Action<bool>? onComplete)
    {
        if (type == PlatformLoginType.Apple)
            DisconnectToApple(onComplete);
        else if (type == PlatformLoginType.Facebook)
            DisconnectToFacebook(onComplete);
    }

    public static void DisconnectToFacebook(Action<bool>? onComplete)
    {
        // Without a sign-in there is nothing to part, and no request is sent.
        if (!IsFacebookConnected)
        {
            onComplete?.Invoke(false);
            return;
        }
        NetworkSystem.HTTPRequester.FBDisconnect(response =>
        {
            // The reply must also name the account held here; otherwise the sign-in on the device
            // stays.
            bool isDone = response is { isSuccess: true, ret: 0 } && response.userid == orvaneAccount?.id;
            if (isDone)
                platformLoginInfos[PlatformLoginType.Facebook].platformLogin.LogOut();
            onComplete?.Invoke(isDone);
        });
    }

    public static void DisconnectToApple(Action<bool>? onComplete)
    {
        if (IsAppleLoginConnected)
            platformLoginInfos[PlatformLoginType.Apple].platformLogin.LogOut();
        onComplete?.Invoke(false);
    }

    /// <summary>
    /// Say the present account is "7". A reply for "7" keeps it and asks for the bonus; one for "9"
    /// starts anew with "9"; one without an ID that requires "register" starts anew with no
    /// account. Without an ID and without that demand, the present account is kept as well. The
    /// demand to register is tested before another account's ID, so it wins if a reply has both.
    /// </summary>
    static void TakeConnection(PlatformLoginInfo info, PlatformConnectResponse response, Action<PlatformConnectionResult>? onComplete)
    {
        bool isOwn = response.userid == orvaneAccount?.id;
        bool namesAnother = !isOwn && !string.IsNullOrEmpty(response.userid);
        if (!isOwn && response.required == REQUIRED_REGISTER)
            Restart(null, PlatformConnectionResult.FailedAndRestart);
        else if (namesAnother)
            Restart(CreateOrvaneAccount(response.userid!, response.pwd ?? ""), PlatformConnectionResult.SuccessAndRestart);
        else
            NetworkSystem.HTTPRequester.OceanBonus(bonus =>
            {
                // A bonus that fails doesn't undo the connection: Success is reported either way.
                if (bonus is { isSuccess: true, ret: 0 })
                    NetworkSystem.HTTPHandler.Do(bonus);
                onComplete?.Invoke(PlatformConnectionResult.Success);
            });

        // The account is replaced before the intro loads, because the next login's FindAccount
        // reads it: null makes it register, anything else logs in. LogoutPlatformLogin takes the
        // type to spare, so the platform just used stays signed in and the others are signed out.
        // After registering, LoginChain can thus connect the new account to it.
        void Restart(OrvaneAccountInfo? account, PlatformConnectionResult result)
        {
            MyInfo.Initialize();
            orvaneAccount = account;
            LogoutPlatformLogin(info.type);
            onComplete?.Invoke(result);
            SceneSystem.LoadIntro();
        }
    }
}
