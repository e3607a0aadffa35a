namespace Keltro.Platform;

using System.Collections;
using Keltro.User;
using SlotGame;

/// <summary>Connects the account to other platforms, and keeps the player's profile in step with Facebook.</summary>
public class PlatformLoginSystem : SceneSingleton<PlatformLoginSystem>
{
    FacebookProfileInfo? facebookProfileInfo;

    public FacebookStateInfo FacebookStateInfo { get; } = new();

    public void Initialize()
    {
    }

    /// <summary>Connects the account to the platform or takes it off, and ends when that is done.</summary>
    public IEnumerator TogglePlatformLogin(TogglePlatformInfo info)
    {
        yield break;
    }

    /// <summary>Keeps the name and picture for the player's profile.</summary>
    public void SaveFacebookProfileInfo(FBUser fbUser) =>
        facebookProfileInfo = new FacebookProfileInfo(fbUser.name ?? "", fbUser.pic_url ?? "");

    /// <summary>Hands the kept name and picture over, once.</summary>
    public FacebookProfileInfo? ConsumeFacebookProfileInfo()
    {
        FacebookProfileInfo? consumed = facebookProfileInfo;
        facebookProfileInfo = null;
        return consumed;
    }
}
