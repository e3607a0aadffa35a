namespace Keltro.Platform;

/// <summary>The device's side of Sign in with Apple. Each question is answered once, in a later frame, by one of its callbacks.</summary>
public interface IAppleClient
{
    bool IsSupported { get; }

    Action? CredentialsRevoked { get; set; }

    void GetCredentialState(string userId, Action<AppleCredentialState> done, Action<AppleError> failed);

    /// <summary>A credential of another kind comes as null.</summary>
    void QuickLogin(Action<AppleCredential?> done, Action<AppleError> failed);

    void LoginWithAppleId(AppleLoginOptions options, Action<AppleCredential?> done, Action<AppleError> failed);
}

public sealed record AppleCredential(string User, byte[] IdentityToken, byte[] AuthorizationCode);

public sealed record AppleError(AppleErrorCode Code, string LocalizedFailureReason);

public enum AppleErrorCode
{
    Unknown = 1000,
    Canceled = 1001,
    InvalidResponse = 1002,
    NotHandled = 1003,
    Failed = 1004,
}

public enum AppleCredentialState
{
    Revoked = 0,
    Authorized = 1,
    NotFound = 2,
    Transferred = 3,
}

[Flags]
public enum AppleLoginOptions
{
    FullName = 1,
    Email = 2,
}
