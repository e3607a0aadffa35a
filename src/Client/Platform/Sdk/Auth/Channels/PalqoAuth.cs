namespace orvane.Client.Auth;

using orvane.Client.Util;
using orvane.Client.WebView;
using Pelmora.Contract;

/// <summary>The PC portal, whose own page signs the player in and hands tokens back.</summary>
public sealed class PalqoAuth : IAuth, IPalqoAuth, ILogOutAuth
{
    const string LINK_SEPARATOR = "\\?";

    public void LoginPlatform(Auth.OnLoginResult? callback, string? ID, string? Password) =>
        callback?.Invoke(LoginFailure(Result.ErrorCode.ThisAPINotSupportOnTargetPlatform));

    public void LinkPlatform(Auth.OnLinkResult? callback, string? ID, string? Password) =>
        callback?.Invoke(LinkFailure(Result.ErrorCode.ThisAPINotSupportOnTargetPlatform));

    public void LoginPlatform(Auth.OnLoginResult? callback, string loginToken)
    {
        bool isGiven = !string.IsNullOrEmpty(loginToken);
        if (!isGiven && !PortalSession.IsStored)
        {
            LogInOnPage(callback);
            return;
        }
        Util.OrvaneObject.StopRefresh();
        if (!isGiven)
            Renew(PortalSession.StoredToken, $"{DeviceFacts.OperatingSystem}, {DeviceFacts.Model}, {Util.GetLocalIP}, {Util.GetIP}", isGiven, callback);
        else if (PortalSession.IsStored)
            Renew(PortalSession.StoredToken, null, isGiven, callback);
        else
        {
            (Util.PalqoToken, string? id) = PortalSession.Split(loginToken);
            LogIn(id, callback, () => Renew(Util.PalqoToken, $"point :: PalqoAuth FakeLogin, HasKey :: {PortalSession.IsStored}", isGiven, callback));
        }
    }

    public void LinkPlatform(Auth.OnLinkResult? callback, string loginToken)
    {
        void link((string? Access, string? Id) tokens)
        {
            Util.PalqoToken = tokens.Access;
            ChannelSteps.Link(Platform.Palqo, Identities.Portal(tokens.Id), callback);
        }
        if (string.IsNullOrEmpty(loginToken))
            PortalSession.ShowLogin((state, id, access) =>
            {
                if (state == WebState.PalqoLogin)
                    link((access, id));
                else
                    callback?.Invoke(LinkFailure(FailureOf(state)));
            });
        else if (loginToken.Split(LINK_SEPARATOR, 2) is [_, string tokens])
            link(PortalSession.Split(tokens));
        else
            callback?.Invoke(LinkFailure(Result.ErrorCode.InvalidParams));
    }

    public void UnlinkPlatform(Auth.OnUnlinkResult? callback) => ChannelSteps.Unlink(Identities.Portal(), callback, () =>
        Auth.OnAccountUnLink(Platform.Palqo, _ => callback?.Invoke(ChannelSteps.Success("UnLink Palqo Account Success"))));

    public void LogOut()
    {
        PortalSession.Delete(OrvaneHost.PORTAL_TOKEN_KEY);
        PortalSession.Delete(OrvaneHost.PORTAL_PLAYER_KEY);
        Util.OrvaneObject.StopRefresh();
    }

    static void LogInOnPage(Auth.OnLoginResult? callback) => PortalSession.ShowLogin((state, id, access) =>
    {
        if (state != WebState.PalqoLogin)
        {
            callback?.Invoke(LoginFailure(FailureOf(state)));
            return;
        }
        Util.PalqoToken = access;
        LogIn(id, callback);
    });

    static void Renew(string? accessToken, string? etc, bool isGiven, Auth.OnLoginResult? callback) => PortalSession.Renew(accessToken, etc, renewal =>
    {
        if (renewal == PortalSession.Renewal.Done)
        {
            if (isGiven && PortalSession.IsStored)
                PortalSession.StoreToken();
            LogIn(Util.PalqoIDToken, callback);
            return;
        }

        // A token that was refused would be sent again at every login, and the portal's page never shown.
        if (isGiven || renewal == PortalSession.Renewal.Refused)
            PortalSession.Delete(OrvaneHost.PORTAL_TOKEN_KEY);
        if (renewal == PortalSession.Renewal.Refused)
            callback?.Invoke(LoginFailure(Result.ErrorCode.CanNotGetPalqoToken));
        else
            ChannelSteps.FailLogIn(BackendCodes.JsonParseError, nameof(BackendCodes.JsonParseError), callback);
    });

    static void LogIn(string? idToken, Auth.OnLoginResult? callback, Action? fallBack = null) =>
        BackendService.Call<SessionReply>(BackendRoutes.LoginWith, Identities.Portal(idToken), reply =>
        {
            if (reply.code == BackendCodes.Success)
            {
                PortalSession.StoreToken();
                PortalSession.StorePlayer(reply.player_id);
                Util.OrvaneObject.StartRefresh();
                Auth.OnLoginLogAuth(Platform.Palqo, reply, callback, isEmailVerification: false);
            }
            else if (fallBack is not null)
                fallBack();
            else
                Auth.OnFailLogAuth(reply, callback, isCancelled: false);
        });

    static Result.ErrorCode FailureOf(WebState state) => state == WebState.Close ? Result.ErrorCode.LoginUserCancelled : Result.ErrorCode.PalqoLoginFailed;

    static AuthResult LoginFailure(Result.ErrorCode code) => new(code, Result.Error_Orvane + (int)code, $"{code}");

    static LinkResult LinkFailure(Result.ErrorCode code) => new(code, Result.Error_Orvane + (int)code, $"{code}");
}
