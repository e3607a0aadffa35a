namespace Keltro.User;

/// <summary>Whether the player may enter a sea.</summary>
public enum SeaUnlockState
{
    Lock = 0,
    Unlockable = 1,
    Unlock = 2,
}
