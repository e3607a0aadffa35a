/*
 * Names the steps that the shop's queue can hold, from loading to purchase and release.
 */
namespace Keltro.Popup;

public enum ShopPopupState
{
    LoadShop = 0,
    UpdateTab = 1,
    UpdateContent = 2,
    UpdateVipAndMultipliers = 3,
    UpdateMultipliers = 4,
    SelectCurrentCoupon = 5,
    TryPurchase = 6,
    CheckVipLevelUp = 7,
    OpenVipBenefitPopup = 8,
    Release = 9,
    OpenErrorPopup = 10,
    None = 11,
}
