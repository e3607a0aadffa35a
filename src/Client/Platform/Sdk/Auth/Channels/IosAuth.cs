namespace orvane.Client.Auth;

using Pelmora.Engine;

/// <summary>A channel that only a phone of the other kind has. Whatever it is asked, it says so.</summary>
public abstract class IosAuth(string service) : IAuth
{
    string Message => $"{service} is not supported in the editor";

    public void LoginPlatform(Auth.OnLoginResult? callback, string? ID, string? Password) =>
        callback?.Invoke(new AuthResult(Result.ErrorCode.Fail, Result.Error_Orvane, Message));

    public void LinkPlatform(Auth.OnLinkResult? callback, string? ID, string? Password) => callback?.Invoke(Refusal());

    public void UnlinkPlatform(Auth.OnUnlinkResult? callback) => callback?.Invoke(Refusal());

    LinkResult Refusal() => new(Result.ErrorCode.Fail, Result.Error_Orvane, Message);
}

public sealed class IosAppleAuth() : IosAuth("Apple ID sign-in"), ILogOutAuth
{
    public void LogOut()
    {
        Preferences.Delete("iOSAppleToken");
        Preferences.Delete("iOSAppleID");
        Preferences.Save();
    }
}

public sealed class IosGameCenterAuth() : IosAuth("Game Center");

public sealed class IosGoogleAuth() : IosAuth("Google sign-in on iOS"), ILogOutAuth
{
    public void LogOut()
    {
    }
}
