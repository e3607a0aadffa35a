namespace orvane.Client.Auth;

using orvane.Client.Util;

using EventLog = orvane.Client.Log.Log;

/// <summary>
/// The one door to all ways of logging in. Each is a class that is found by its name; the caller's callback is answered
/// exactly once.
/// </summary>
public static partial class Auth
{
    public const string NameSpaceString = "orvane.Client.Auth.";

    static Auth() => Pelmora.Engine.World.Beginning += () => (AuthInterface, RegisterInterface) = (null, null);

    public delegate void OnLoginResult(AuthResult result);

    public delegate void OnLinkResult(LinkResult result);

    public delegate void OnUnlinkResult(LinkResult result);

    public delegate void OnAccountCreateResult(CreateAccountResult result);

    public delegate void SetDiplayNameCallBack(SetDisplayResult result);

    /// <summary>The last one that was asked to log in, link or unlink.</summary>
    public static IAuth? AuthInterface { get; private set; }

    /// <summary>The last one that was asked to register or name an account.</summary>
    public static IRegister? RegisterInterface { get; private set; }

    public static void RegisterAccount(Platform platform, string ID, string PW, OnAccountCreateResult? callback)
    {
        if (Open<IRegister>(platform, refuse: error => callback?.Invoke(new(error.Code, error.DetailCode, error.Message))) is { } channel)
            (RegisterInterface = channel).RegisterAccount(ID, PW, callback);
    }

    public static void RegisterAccountWithDisplayName(Platform platform, string ID, string PW, OnAccountCreateResult? callback)
    {
        if (Open<IRegister>(platform, refuse: error => callback?.Invoke(new(error.Code, error.DetailCode, error.Message))) is { } channel)
            (RegisterInterface = channel).RegisterAccountWithDisplayName(ID, PW, callback);
    }

    public static void SetDisplayName(Platform platform, string displayName, SetDiplayNameCallBack? callback)
    {
        if (Open<IRegister>(platform, refuse: error => callback?.Invoke(new(error.Code, error.DetailCode, error.Message, null))) is { } channel)
            (RegisterInterface = channel).SetDisplayName(displayName, callback);
    }

    public static void LoginPlatform(Platform platform, OnLoginResult? callback, string? ID, string? Password)
    {
        if (Open<IAuth>(platform, refuse: error => callback?.Invoke(new(error.Code, error.DetailCode, error.Message))) is { } channel)
            (AuthInterface = channel).LoginPlatform(callback, ID, Password);
    }

    /// <summary>Only the PC portal knows such tokens.</summary>
    public static void LoginPlatform(Platform platform, OnLoginResult? callback, string loginToken)
    {
        void refuse(Result error) => callback?.Invoke(new(error.Code, error.DetailCode, error.Message));
        if (platform != Platform.Palqo)
            refuse(NotSupported());
        else
            Open<IPalqoAuth>(platform, refuse)?.LoginPlatform(callback, loginToken);
    }

    public static void LinkPlatform(Platform platform, OnLinkResult? callback, string? ID, string? Password)
    {
        if (Open<IAuth>(platform, refuse: error => callback?.Invoke(new(error.Code, error.DetailCode, error.Message))) is { } channel)
            (AuthInterface = channel).LinkPlatform(callback, ID, Password);
    }

    /// <inheritdoc cref="LoginPlatform(Platform, OnLoginResult, string)"/>
    public static void LinkPlatform(Platform platform, OnLinkResult? callback, string loginToken)
    {
        void refuse(Result error) => callback?.Invoke(new(error.Code, error.DetailCode, error.Message));
        if (platform != Platform.Palqo)
            refuse(NotSupported());
        else
            Open<IPalqoAuth>(platform, refuse)?.LinkPlatform(callback, loginToken);
    }

    public static void UnlinkPlatform(Platform platform, OnUnlinkResult? callback)
    {
        if (Open<IAuth>(platform, refuse: error => callback?.Invoke(new(error.Code, error.DetailCode, error.Message))) is { } channel)
            (AuthInterface = channel).UnlinkPlatform(callback);
    }

    /// <summary>Nothing happens for a channel without a session of its own.</summary>
    public static void LogOutPlatform(Platform platform) => (Create(platform) as ILogOutAuth)?.LogOut();

    /// <summary>A new channel, or null after having told why there is none.</summary>
    static T? Open<T>(Platform platform, Action<Result> refuse) where T : class
    {
        object? channel = Create(platform);
        if (channel is null)
            refuse(new Result(
                Result.ErrorCode.AuthClassLoaderNotFindTargetClass, Result.Error_Orvane, nameof(Result.ErrorCode.AuthClassLoaderNotFindTargetClass)));
        else if (channel is not T)
            refuse(NotSupported());
        return channel as T;
    }

    static object? Create(Platform platform)
    {
        if (typeof(Auth).Assembly.GetType($"{NameSpaceString}{platform}Auth") is not { } type)
            return null;
        EventLog.SendOrvaneLog("orvane_util", "getkit", Util.KitLog("Core_AuthKit"));
        return Activator.CreateInstance(type);
    }

    static Result NotSupported() => new(
        Result.ErrorCode.ThisAPINotSupportOnTargetPlatform,
        Result.Error_Orvane + (int)Result.ErrorCode.ThisAPINotSupportOnTargetPlatform,
        nameof(Result.ErrorCode.ThisAPINotSupportOnTargetPlatform));
}
