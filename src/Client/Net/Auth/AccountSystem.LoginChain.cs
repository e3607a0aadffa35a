/*
 * Takes the device from its start to a session with the game server. LoginChain takes up old
 * platform sign-ins, creates the host, gets an account from the game server if none is known, logs
 * in to the maker's platform and then to the game server. Each step is started by the answer to
 * the one before, and Fail ends the chain through onError. The account and the session ticket lie
 * in the static fields of AccountSystem, while the two flags belong to one chain.
 */
namespace Keltro.Auth;

using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Platform;
using Keltro.Popup;
using Keltro.User;
using orvane.Client;
using orvane.Client.Auth;
using orvane.Client.Util;
using Pelmora.Engine;
using SlotGame.IO;

using Platform = orvane.Client.Util.Platform;

partial class AccountSystem
{
    /// <summary>
    /// A known account skips the first two shares and begins at 0.6. The share can also fall: when
    /// the server has refused an account after 0.6, the second pass reports 0.2 again.
    /// </summary>
    public const float PROGRESS_REGISTER_SERVER = 0.2f;
    public const float PROGRESS_REGISTER_ORVANE = 0.4f;
    public const float PROGRESS_LOGIN_ORVANE = 0.6f;
    public const float PROGRESS_LOGIN_SERVER = 1f;

    const string NO_HOST = "Failed to create the platform's host.";
    const string NO_ACCOUNT = "The game server named no account.";

    /// <summary>
    /// Compared letter for letter with the error of a refused login; any other text ends the chain.
    /// </summary>
    const string ERROR_REVOKE = "revoke";
    const string ERROR_NO_UID = "no uid";
    const string ERROR_REMOVED = "removed";

    /// <summary>What the platform says to a name that it doesn't know, which is normal on a device's first start.</summary>
    const int USER_NOT_FOUND = 201001;
    const string USER_NOT_FOUND_MESSAGE = "User not found";

    /// <summary>One way through the login, each step in the answer to the one before.</summary>
    sealed class LoginChain(Action? onComplete, Action<float>? onProgress, Action<string>? onError)
    {
        /// <summary>
        /// True when the game server has just given the account or the platform didn't know it.
        /// Enter then connects a platform that is signed in.
        /// </summary>
        bool isFirstLogin;
        bool hasRestarted;

        public void Start() => RestorePlatformLogins();

        /// <summary>
        /// Drops entries that are signed out and resumes one sign-in at a time, whose answer calls
        /// this again. With Facebook signed out and Apple signed in, Facebook is dropped, Apple
        /// resumed, and the next call finds the queue empty and goes on. The result is ignored, so
        /// a failed sign-in doesn't stop the login.
        /// </summary>
        void RestorePlatformLogins()
        {
            while (platformLoginInfoQueue.TryDequeue(out PlatformLoginInfo? info))
                if (info.platformLogin.IsLoggedIn)
                {
                    info.platformLogin.LogIn(_ => RestorePlatformLogins());
                    return;
                }
            StartPlatform();
        }

        void StartPlatform()
        {
            SDKConfig.SDKInfo settings = SDKConfig.GetCurrentSdkInfo ?? SDKConfig.GetSdkInfo(ServerSettings.Current.Environment);
            Util.CreateOrvaneHost((Zone)settings.orvaneZoneIndex, isReady =>
            {
                if (isReady)
                    FindAccount();
                else
                    Fail(NO_HOST);
            });
        }

        void FindAccount()
        {
            // Null at the start of a run and after DeleteOrvaneAccount; a restart with another
            // account has set it already.
            isFirstLogin = orvaneAccount is null;
            if (isFirstLogin)
                NetworkSystem.HTTPRequester.Register(TakeAccount);
            else
                LogInToPlatform();
        }

        void TakeAccount(RegisterResponse response)
        {
            if (response is not { isSuccess: true, ret: 0 })
                Fail(response.error);
            else if (string.IsNullOrEmpty(response.userid) || string.IsNullOrEmpty(response.pwd))
                Fail(NO_ACCOUNT);
            else
            {
                // Losses are only reported; the login goes on.
                if (!string.IsNullOrEmpty(response.lost))
                    DataLosses.Report(response.lost);
                onProgress?.Invoke(PROGRESS_REGISTER_SERVER);
                // Must be set before the next call, which reads the ID and password from it.
                orvaneAccount = CreateOrvaneAccount(response.userid, response.pwd);
                LogInToPlatform();
            }
        }

        void LogInToPlatform() => Auth.LoginPlatform(Platform.UserID, result =>
        {
            if (!result.IsSuccess())
            {
                // Only the warning depends on this. After any failure the chain tries to register
                // the account with the platform.
                if (result.DetailCode != USER_NOT_FOUND || result.Message != USER_NOT_FOUND_MESSAGE)
                    Note("LoginFail", result);
                isFirstLogin = true;
                RegisterWithPlatform();
                return;
            }
            // Stored before LogInToServer, which sends the ticket as its proof.
            SessionTicket = result.SessionTicket ?? "";
            BackendPlayerID = result.BackendPlayerId ?? "";
            onProgress?.Invoke(PROGRESS_LOGIN_ORVANE);
            LogInToServer(isRevoke: false);
        }, orvaneAccount!.id, orvaneAccount.password);

        void RegisterWithPlatform() => Auth.RegisterAccount(Platform.UserID, orvaneAccount!.id, orvaneAccount.password, result =>
        {
            if (!result.IsSuccess())
            {
                Note("RegisterFail", result);
                Fail(result.Message);
                return;
            }
            Util.BackendPlayerID = result.BackendPlayerId;
            KeltroGameLog.Quenlo.AccountJoin();
            onProgress?.Invoke(PROGRESS_REGISTER_ORVANE);
            // Registering stores no session ticket, so the login has to follow.
            LogInToPlatform();
        });

        /// <summary>
        /// The first try sends false; true is sent only from the popup that offers to restore the
        /// account.
        /// </summary>
        void LogInToServer(bool isRevoke) => NetworkSystem.HTTPRequester.Login(SessionTicket, isRevoke, response =>
        {
            // Set even from a refused reply, and empty if that names nobody. The ID must also be a
            // whole number: "12a" or an empty one fails as no account.
            MyInfo.ID = response.userid ?? "";
            if (response is not { isSuccess: true, ret: 0 })
                Refused(response.error);
            else if (!long.TryParse(MyInfo.ID, out long id))
                Fail(NO_ACCOUNT);
            else
                Enter(response, id);
        });

        void Refused(string? error)
        {
            switch (error)
            {
                case ERROR_REVOKE:
                    // The chain rests until the popup calls back: one way logs in again with the
                    // revoke flag, the other fails with the server's error.
                    Popups.RestoreAccount(() => LogInToServer(isRevoke: true)).OnError(() => Fail(error));
                    break;
                // A server that forgets every account at once would have us register for ever.
                case ERROR_NO_UID or ERROR_REMOVED when !hasRestarted:
                    // The condition covers both errors. The first time, the account is dropped and
                    // FindAccount registers a new one; the second time the case no longer matches
                    // and the default fails.
                    hasRestarted = true;
                    DeleteOrvaneAccount();
                    Start();
                    break;
                default:
                    Fail(error);
                    break;
            }
        }

        /// <summary>
        /// The first-launch flag is cleared before Connect, so a connection that fails doesn't
        /// bring the choice of sign-in back. The default messages are set before it too, since
        /// Connect sends a further request in this session.
        /// </summary>
        void Enter(LoginResponse response, long id)
        {
            SetFirstLaunchValue(false);
            onProgress?.Invoke(PROGRESS_LOGIN_SERVER);
            MyInfo.registedTimeStmap = response.reg_ts;
            MyInfo.broadcastPollingTime = response.time?.poll ?? 0;
            MyInfo.notiCheckPollingTime = response.time?.check_poll ?? 0;
            NetworkSystem.HTTPRequester.SetDefaultMessages(id, response.sessid ?? "");
            // None has no flag to exclude, so any signed-in platform counts, but only one is
            // connected even if two are signed in.
            if (isFirstLogin && LoggedInBut(PlatformLoginType.None).FirstOrDefault() is { } platform)
                Connect(platform);
            else
                onComplete?.Invoke();
        }

        /// <summary>The new account belongs to whoever is signed in already. After the other results the game starts anew.</summary>
        void Connect(PlatformLoginInfo platform) => ConnectToPlatform(platform.type, result =>
        {
            if (result == PlatformConnectionResult.Success)
                onComplete?.Invoke();
            else if (result is PlatformConnectionResult.Failed or PlatformConnectionResult.Canceled)
                Fail($"{platform.platformLogin} failed.");
        });

        void Fail(string? error) => onError?.Invoke(error ?? "");

        static void Note(string what, Result result) =>
            Log.Warning($"{what}, Code: {result.Code}, DetailCode: {result.DetailCode}, Message: {result.Message}");
    }
}
