namespace orvane.Client.Auth;

using orvane.Client.Util;
using Pelmora.Contract;

public sealed class FaceBookAuth : IAuth, ILogOutAuth
{
    public void LoginPlatform(Auth.OnLoginResult? callback, string? ID, string? Password) => Facebook.Activate(() => LoginToFB(callback));

    public void LinkPlatform(Auth.OnLinkResult? callback, string? ID, string? Password) => Facebook.Activate(() => LinkToFB(callback));

    public void UnlinkPlatform(Auth.OnUnlinkResult? callback) =>
        ChannelSteps.Unlink(Identities.FaceBook(), callback, () => Auth.OnAccountUnLink(Platform.FaceBook, callback));

    public void LogOut()
    {
        if (Facebook.IsLoggedIn)
            Facebook.Client.LogOut();
    }

    static void LoginToFB(Auth.OnLoginResult? callback)
    {
        void logIn() => ChannelSteps.LogIn(Platform.FaceBook, Identities.FaceBook(), callback);
        if (Facebook.IsLoggedIn)
        {
            logIn();
            return;
        }
        Facebook.Client.LogInWithReadPermissions([], answer =>
        {
            if (answer.Cancelled || answer.Error != "" || !Facebook.IsLoggedIn)
                ChannelSteps.FailLogIn(BackendCodes.FacebookApiError, answer.RawResult, callback, answer.Cancelled);
            else
                logIn();
        });
    }

    /// <summary>The player always chooses anew which profile it shall be.</summary>
    void LinkToFB(Auth.OnLinkResult? callback)
    {
        LogOut();
        Facebook.Client.LogInWithReadPermissions([], answer =>
        {
            if (answer.Error == "" && Facebook.IsLoggedIn)
                ChannelSteps.Link(Platform.FaceBook, Identities.FaceBook(), callback);
            else
                callback?.Invoke(new LinkResult(Result.ErrorCode.Fail, Result.Error_FaceBook, answer.RawResult));
        });
    }
}
