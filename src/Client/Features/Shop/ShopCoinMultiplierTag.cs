namespace Keltro.Popup;

/// <summary>Why a coin pack holds more coins.</summary>
public enum ShopCoinMultiplierTag
{
    None = 0,
    Sale = 1,
    CouponRed = 2,
    CouponPurple = 3,
}
