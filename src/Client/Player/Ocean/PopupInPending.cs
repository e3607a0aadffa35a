namespace Keltro.User;

/// <summary>What opens by itself at the next visit to the ocean.</summary>
public enum PopupInPending
{
    None = 0,
    GrowFish = 1,
    GrowSwimmer = 2,
    Manage = 3,
    Bonus = 4,
}
