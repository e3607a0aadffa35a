/*
 * Opens the shop and the popups around buying: missing resources, extra benefits, failed
 * purchases, the piggy bank, offers and coupons. Data reaches the popup in the initialiser, after
 * the caller's hook where there is one. Offer gets its view from the offer's category through
 * GetOfferPopupID, and both coupon openers end in Coupon.
 */
namespace Keltro.Popup;

using Keltro.User;
using SlotGame.Popup;

public static partial class Popups
{
    public static PopupObject<ShopPopup> Shop(ShopProductItemType tabType, Action? onInit = null) =>
        Open<ShopPopup>("popup_shop", "ShopPopup", popup =>
        {
            onInit?.Invoke();
            popup.Open(tabType);
        });

    public static PopupObject<NeedMorePopup> NeedMore(NeedMorePopup.ResourceType resourceType, Action? letParentClose = null) =>
        Open<NeedMorePopup>("popup_needmore", "NeedMorePopup", popup => popup.Initialize(resourceType, letParentClose));

    /// <summary>
    /// The bundle name belongs to ExtraBenefitsPopup and has to be changed there, while the view
    /// name is given here.
    /// </summary>
    public static PopupObject<ExtraBenefitsPopup> ExtraBenefits(List<RewardInfo> rewardInfos, Action<ExtraBenefitsPopup>? onInit = null) =>
        Open<ExtraBenefitsPopup>(ExtraBenefitsPopup.Bundle, "ExtraBenefitsPopup", popup =>
        {
            onInit?.Invoke(popup);
            popup.Open(rewardInfos);
        });

    public static PopupObject<PurchaseFailPopup> PurchaseFail(string transactionID) =>
        OpenDimmed<PurchaseFailPopup>("popup_purchasefail", "PurchaseFailPopup", popup => popup.Init(transactionID));

    public static PopupObject<PiggyBankPopup> PiggyBank(Action<PiggyBankPopup>? onInit = null) =>
        Open<PiggyBankPopup>("popup_piggybank", "PiggyBankPopup", popup =>
        {
            onInit?.Invoke(popup);
            popup.Initialize();
        });

    /// <summary>
    /// The categories share one bundle, and the view is picked within it: an OfferType of "swimmer"
    /// gives OfferSwimmerPopup. The type is read at the call, but info itself is handed over only
    /// when the popup is initialised.
    /// </summary>
    public static PopupObject<OfferPopup> Offer(OfferInfo info, Action? onPurchased = null, Action? onOpen = null) =>
        Open<OfferPopup>("popup_offer", GetOfferPopupID(info.OfferType), popup =>
        {
            onOpen?.Invoke();
            popup.Open(info, onPurchased);
        }).SetBackgroundAlpha(0, false);

    /// <summary>For a campaign with one coupon.</summary>
    public static PopupObject<CouponPopup> Coupon1(CouponInfo info, Action? onInit = null) =>
        Coupon("popup_coupon_1", "CouponPopup_1", info, onInit);

    /// <summary>For a campaign with two coupons.</summary>
    public static PopupObject<CouponPopup> Coupon2(CouponInfo info, Action? onInit = null) =>
        Coupon("popup_coupon_2", "CouponPopup_2", info, onInit);

    /// <summary>The view of an offer category; none for an unknown one.</summary>
    public static string GetOfferPopupID(string category) => category switch
    {
        "allin" => "OfferAllinPopup",
        "starter" => "OfferStarterPopup",
        "event" => "OfferEventPopup",
        "bigwin" => "OfferBigwinPopup",
        "ocean" => "OfferOceanPopup",
        "swimmer" => "OfferSwimmerPopup",
        _ => "",
    };

    /// <summary>
    /// Bundle and view must match, as popup_coupon_1 does with CouponPopup_1, so each opener passes
    /// them as a pair.
    /// </summary>
    static PopupObject<CouponPopup> Coupon(string bundle, string view, CouponInfo info, Action? onInit) =>
        OpenDimmed<CouponPopup>(bundle, view, popup =>
        {
            onInit?.Invoke();
            popup.Open(info);
        });
}
