namespace Keltro.User;

using Keltro.Platform;

/// <summary>Whether the player is signed in to Facebook, and as whom.</summary>
public class FacebookStateInfo
{
    public bool isLoggedIn;
    public FBUser? fbUser;

    public void Update(bool isLoggedIn, FBUser? fbUser)
    {
        this.isLoggedIn = isLoggedIn;
        this.fbUser = fbUser;
    }
}
