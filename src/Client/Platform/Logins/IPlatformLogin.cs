namespace Keltro.Platform;

/// <summary>The sign-in of another platform, which an account can be connected to.</summary>
public interface IPlatformLogin
{
    bool IsLoggedIn { get; }

    /// <summary>Proves the sign-in to the game server.</summary>
    string IdentityToken { get; }

    /// <summary>What the player reads when the sign-in has failed.</summary>
    string Error { get; }

    void LogIn(Action<PlatformLoginResult>? onComplete);

    void LogOut();
}
