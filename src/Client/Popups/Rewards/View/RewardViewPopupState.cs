namespace Keltro.Popup;

/// <summary>What the reward view does besides opening and collecting.</summary>
public enum RewardViewPopupState
{
    None = 0,
    NoAds = 1,
    LoadRewardCenter = 2,
    Release = 3,
}
