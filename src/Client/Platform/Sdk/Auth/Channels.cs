namespace orvane.Client.Auth;

/// <summary>A way to log in.</summary>
public interface IAuth
{
    void LoginPlatform(Auth.OnLoginResult? callback, string? ID, string? Password);

    void LinkPlatform(Auth.OnLinkResult? callback, string? ID, string? Password);

    void UnlinkPlatform(Auth.OnUnlinkResult? callback);
}

/// <summary>A way to log in for which accounts are made here.</summary>
public interface IRegister
{
    void RegisterAccount(string ID, string PW, Auth.OnAccountCreateResult? callback);

    void RegisterAccountWithDisplayName(string ID, string PW, Auth.OnAccountCreateResult? callback);

    void SetDisplayName(string displayName, Auth.SetDiplayNameCallBack? callback);
}

/// <summary>A way to log in with a token that a web page has brought.</summary>
public interface IPalqoAuth
{
    void LoginPlatform(Auth.OnLoginResult? callback, string loginToken);

    void LinkPlatform(Auth.OnLinkResult? callback, string loginToken);
}

/// <summary>A way to log in that keeps a session of its own.</summary>
public interface ILogOutAuth
{
    void LogOut();
}
