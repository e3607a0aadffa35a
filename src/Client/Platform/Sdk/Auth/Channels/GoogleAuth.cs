namespace orvane.Client.Auth;

using orvane.Client.Util;
using Pelmora.Contract;

public sealed class GoogleAuth : IAuth, ILogOutAuth
{
    readonly IPlayGamesClient client = PlayGames.Prepare();

    public void LoginPlatform(Auth.OnLoginResult? callback, string? ID, string? Password) => LoginGoogle(callback);

    public void LinkPlatform(Auth.OnLinkResult? callback, string? ID, string? Password) => LinkGoogle(callback);

    /// <summary>What the former publisher called the player at this service goes too.</summary>
    public void UnlinkPlatform(Auth.OnUnlinkResult? callback) => ChannelSteps.Unlink(Identities.Google(), callback, () =>
    {
        Util.PlayerCIDInfo.TZGoogleID = "";
        BackendService.WriteData("TZGoogleCID", "", _ =>
            Auth.OnAccountUnLink(Platform.Google, _ => callback?.Invoke(ChannelSteps.Success("UnLink Google Account Success"))));
    });

    public void LogOut()
    {
        if (client.IsSignedIn)
            client.SignOut();
    }

    void LoginGoogle(Auth.OnLoginResult? callback)
    {
        void logIn(string code) => ChannelSteps.LogIn(Platform.Google, Identities.Google(code), callback);
        if (client.IsSignedIn)
        {
            client.GetAnotherServerAuthCode(logIn);
            return;
        }
        client.SignIn((isSuccess, error) =>
        {
            if (isSuccess)
                logIn(client.ServerAuthCode);
            else if (error == PlayGames.Cancelled)
                ChannelSteps.FailLogIn(BackendCodes.GoogleSignInCancelled, error, callback, isCancelled: true);
            else
                ChannelSteps.FailLogIn(0, "", callback);
        });
    }

    void LinkGoogle(Auth.OnLinkResult? callback)
    {
        LogOut();
        client.SignIn((isSuccess, error) =>
        {
            if (isSuccess)
                ChannelSteps.Link(Platform.Google, Identities.Google(client.ServerAuthCode), callback, "Link Google Account Success");
            else
                callback?.Invoke(new LinkResult(Result.ErrorCode.Fail, Result.Error_Google, error));
        });
    }
}
