namespace orvane.Client;

using Pelmora.Contract;

using URLS = orvane.Client.Util.Util.OrvaneURLS;

/// <summary>How the backend is told who somebody is at another service. A login by them makes the account when there is none.</summary>
public static class Identities
{
    public static IdentityCall Device() =>
        new() { kind = IdentityKinds.AndroidDevice, id = DeviceFacts.UniqueId, model = DeviceFacts.Model, system = DeviceFacts.OperatingSystem, create = true };

    public static IdentityCall FaceBook() => new() { kind = IdentityKinds.FaceBook, token = Facebook.Token, create = true };

    public static IdentityCall Google(string serverAuthCode = "") => new() { kind = IdentityKinds.Google, token = serverAuthCode, create = true };

    public static IdentityCall Portal(string? idToken = null) =>
        new() { kind = IdentityKinds.OpenId, connection = URLS.OpenIDConnectionString, token = idToken ?? "", create = true };

    /// <summary>This one only finds an account that is there.</summary>
    public static IdentityCall Master(string? idToken) => new() { kind = IdentityKinds.OpenId, connection = IdentityKinds.MasterConnection, token = idToken ?? "" };
}
