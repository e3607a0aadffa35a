namespace Keltro.Platform;

using SlotGame;

/// <summary>Sign in with Apple.</summary>
public class AppleLogin : SceneSingleton<AppleLogin>, IPlatformLogin
{
    public bool IsLoggedIn => false;

    public string IdentityToken => "";

    public string AuthorizationCode => "";

    public string Error => "";

    public void LogIn(Action<PlatformLoginResult>? onComplete) => onComplete?.Invoke(PlatformLoginResult.Failed);

    public void LogOut()
    {
    }
}
