namespace orvane.Client.Auth;

using orvane.Client.Util;
using Pelmora.Contract;

/// <summary>The installation itself is the way to the account.</summary>
public sealed class DeviceAuth : IAuth
{
    public void LoginPlatform(Auth.OnLoginResult? callback, string? ID, string? Password) => ChannelSteps.LogIn(Platform.Device, Identities.Device(), callback);

    public void LinkPlatform(Auth.OnLinkResult? callback, string? ID, string? Password) => ChannelSteps.Link(Platform.Device, Identities.Device(), callback);

    public void UnlinkPlatform(Auth.OnUnlinkResult? callback) => BackendService.Call<BackendReply>(BackendRoutes.Unlink, Identities.Device(), reply =>
    {
        if (reply.code == BackendCodes.Success)
            Auth.OnAccountUnLink(Platform.Device, callback);
        else
            callback?.Invoke(new LinkResult(Result.ErrorCode.LinkFail, Result.Error_Backend + reply.code, BackendService.Describe(reply)));
    });
}
