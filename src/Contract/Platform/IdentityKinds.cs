namespace Pelmora.Contract;

/// <summary>By what services the backend can know a player.</summary>
public static class IdentityKinds
{
    public const string FaceBook = "FaceBook";
    public const string Google = "Google";
    public const string AndroidDevice = "Device";
    public const string IOSDevice = "IosDevice";
    public const string GameCenter = "IosGameCenter";
    public const string Apple = "IosApple";

    /// <summary>The portals that speak OpenID Connect.</summary>
    public const string OpenId = "OpenID";

    /// <summary>The OpenID connection of the accounts that have come over from the former publisher.</summary>
    public const string MasterConnection = "orvanemasterID";
}
