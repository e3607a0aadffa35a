namespace Keltro.Platform;

using SlotGame;

/// <summary>Facebook: the sign-in, the profile, friends and their requests.</summary>
public class FacebookLogin : Singleton<FacebookLogin>, IPlatformLogin
{
    /// <summary>What the requests of invited friends carry.</summary>
    public const string REQUEST_DATA_INVITE = "invite";

    public bool IsLoggedIn => false;

    public string IdentityToken => "";

    public string Error => "Facebook connection failed.";

    public void LogIn(Action<PlatformLoginResult>? onComplete) => onComplete?.Invoke(PlatformLoginResult.Failed);

    public void LogOut()
    {
    }

    /// <summary>Answers with null while nobody is signed in.</summary>
    public void GetMe(Action<FBUser?>? onComplete, bool useCachedData) => onComplete?.Invoke(null);

    /// <inheritdoc cref="GetMe"/>
    public void GetFriends(Action<FBFriend[]?>? onComplete, bool useCachedData) => onComplete?.Invoke(null);

    /// <summary>Answers with the requests that wait for the player, or with null when there are none.</summary>
    public void GetRequests(Action<List<FBRequest>?>? complete) => complete?.Invoke(null);

    public void DeleteRequest(string requestID)
    {
    }
}
