/*
 * Gives each step of an ad reward popup a fixed number.
 */
namespace Keltro.Popup;

public enum AdsRewardPopupState
{
    None = 0,
    Reset = 1,
    LoadNext = 2,
    Watch = 3,
    LoadClaim = 4,
    Spin = 5,
    Collect = 6,
    Check = 7,
    Release = 8,
    NoAds = 9,
}
