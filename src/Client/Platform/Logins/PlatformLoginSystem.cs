namespace Keltro.Platform;

using SlotGame;

/// <summary>Connects the account to other platforms, and keeps the player's profile in step with Facebook.</summary>
public class PlatformLoginSystem : SceneSingleton<PlatformLoginSystem>
{
    public void Initialize()
    {
    }

    /// <summary>Keeps the name and picture for the player's profile.</summary>
    public void SaveFacebookProfileInfo(FBUser fbUser)
    {
    }
}
