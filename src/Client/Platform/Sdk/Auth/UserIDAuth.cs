namespace orvane.Client.Auth;

using System.Globalization;
using Keltro.Net;
using orvane.Client.Util;
using Pelmora.Contract;
using Pelmora.Engine;

using EventLog = orvane.Client.Log.Log;

/// <summary>Name and password: what the game server gives every player to log in to the platform with.</summary>
public sealed class UserIDAuth : IAuth, IRegister
{
    const int LINK_TRIES = 3;

    public void LoginPlatform(Auth.OnLoginResult? callback, string? ID, string? Password) =>
        BackendService.Call<SessionReply>(BackendRoutes.Login, new LoginCall { name = ID ?? "", password = Password ?? "" }, reply =>
        {
            if (reply.code == BackendCodes.Success)
                Auth.OnLoginLogAuth(Platform.UserID, reply, callback, isEmailVerification: false);
            else
                Auth.OnFailLogAuth(reply, callback, isCancelled: false);
        });

    public void LinkPlatform(Auth.OnLinkResult? callback, string? ID, string? Password) => Link(callback, ID ?? "", Password ?? "", LINK_TRIES);

    /// <summary>A name can't be taken away again.</summary>
    public void UnlinkPlatform(Auth.OnUnlinkResult? callback) =>
        callback?.Invoke(new LinkResult(Result.ErrorCode.Fail, Result.Error_Orvane, nameof(Result.ErrorCode.Fail)));

    public void RegisterAccount(string ID, string PW, Auth.OnAccountCreateResult? callback) =>
        Register(new RegisterCall { name = ID, password = PW }, callback);

    public void RegisterAccountWithDisplayName(string ID, string PW, Auth.OnAccountCreateResult? callback) =>
        Register(new RegisterCall { name = ID, password = PW, display_name = ID }, callback);

    public void SetDisplayName(string displayName, Auth.SetDiplayNameCallBack? callback) =>
        BackendService.Call<BackendReply>(BackendRoutes.DisplayName, new DisplayNameCall { display_name = displayName }, reply => callback?.Invoke(
            reply.code == BackendCodes.Success
                ? new SetDisplayResult(Result.ErrorCode.Success, Result.Error_Orvane, "Set Display Name Success", displayName)
                : new SetDisplayResult(Result.ErrorCode.Fail, Result.Error_Backend + reply.code, reply.message, null)));

    static void Register(RegisterCall account, Auth.OnAccountCreateResult? callback) =>
        BackendService.Call<SessionReply>(BackendRoutes.Register, account, reply =>
        {
            if (reply.code != BackendCodes.Success)
            {
                callback?.Invoke(new CreateAccountResult(Result.ErrorCode.Fail, Result.Error_Backend + reply.code, reply.message));
                return;
            }
            EventLog.SendOrvaneLog("orvane_account", "check", new Dictionary<string, object> { ["check_type"] = 1 });
            callback?.Invoke(new CreateAccountResult(Result.ErrorCode.Success, Result.Error_Orvane, "Create UserID Account Success", reply));
        });

    /// <summary>Another address is made up when the backend doesn't take the first.</summary>
    static void Link(Auth.OnLinkResult? callback, string name, string password, int tries) =>
        BackendService.Call<BackendReply>(BackendRoutes.LinkName, new LinkNameCall { name = name, password = password, email = MakeAddress() }, reply =>
        {
            if (reply.code == BackendCodes.Success)
                Auth.OnAccountLink(Platform.UserID, callback);
            else if (reply.code is BackendCodes.InvalidEmail or BackendCodes.EmailNotAvailable && tries > 1)
                Link(callback, name, password, tries - 1);
            else
                callback?.Invoke(new LinkResult(Result.ErrorCode.Fail, Result.Error_Backend + reply.code, BackendService.Describe(reply)));
        });

    static string MakeAddress()
    {
        long number = Math.Abs((long)(int)Clock.UtcNow.UtcTicks);
        return string.Create(CultureInfo.InvariantCulture, $"{number}@{ServerSettings.Current.LinkMailDomain}");
    }
}
