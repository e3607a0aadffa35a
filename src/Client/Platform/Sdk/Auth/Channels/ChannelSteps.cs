namespace orvane.Client.Auth;

using orvane.Client.Util;
using Pelmora.Contract;

/// <summary>The calls to the backend that all channels make, and how their replies reach the caller.</summary>
static class ChannelSteps
{
    public static void LogIn(Platform platform, IdentityCall who, Auth.OnLoginResult? callback) =>
        BackendService.Call<SessionReply>(BackendRoutes.LoginWith, who, reply =>
        {
            if (reply.code == BackendCodes.Success)
                Auth.OnLoginLogAuth(platform, reply, callback, isEmailVerification: false);
            else
                Auth.OnFailLogAuth(reply, callback, isCancelled: false);
        });

    public static void FailLogIn(int code, string message, Auth.OnLoginResult? callback, bool isCancelled = false) =>
        Auth.OnFailLogAuth(new BackendReply { code = code, message = message }, callback, isCancelled);

    /// <param name="success">Takes the place of whatever the steps after the link report.</param>
    public static void Link(Platform platform, IdentityCall who, Auth.OnLinkResult? callback, string? success = null) =>
        BackendService.Call<BackendReply>(BackendRoutes.Link, who, reply =>
        {
            if (reply.code == BackendCodes.Success)
                Auth.OnAccountLink(platform, result => callback?.Invoke(success is null ? result : Success(success)));
            else
                callback?.Invoke(Failure(reply));
        });

    public static void Unlink(IdentityCall who, Auth.OnUnlinkResult? callback, Action unlinked) =>
        BackendService.Call<BackendReply>(BackendRoutes.Unlink, new IdentityCall { kind = who.kind, connection = who.connection }, reply =>
        {
            if (reply.code == BackendCodes.Success)
                unlinked();
            else
                callback?.Invoke(Failure(reply));
        });

    public static LinkResult Success(string message) => new(Result.ErrorCode.Success, Result.Error_Orvane, message);

    static LinkResult Failure(BackendReply error) => new(Result.ErrorCode.Fail, Result.Error_Backend + error.code, error.message);
}
