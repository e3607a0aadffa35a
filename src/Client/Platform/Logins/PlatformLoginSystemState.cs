namespace Keltro.Platform;

/// <summary>What follows a change of a sign-in, each by the routine of the same name.</summary>
public enum PlatformLoginSystemState
{
    TogglePlatformLogin = 0,
    UpdateFacebook = 1,
    SetFacebookProfile = 2,
    SetCurrentProfile = 3,
    SaveProfile = 4,
    Done = 5,
    ReleaseSceneLoading = 6,
}
