/*
 * Opens the admin popups over a dimmed background. Each method gives OpenDimmed the bundle, the
 * popup's name and a lambda that passes the arguments on to the popup's Open, and returns the
 * PopupObject to the caller.
 */
namespace Keltro.Popup;

using SlotGame.Popup;

public static partial class Popups
{
    /// <summary>
    /// Shared by all three, so a new value moves them together.
    /// </summary>
    const string BUNDLE_ADMIN = "popup_admin";

    public static PopupObject<AdminNoticePopup> AdminNotice(AdminNoticeData data, Action<bool>? onExecute, Action<bool>? onComplete) =>
        OpenDimmed<AdminNoticePopup>(BUNDLE_ADMIN, "AdminNoticePopup", popup => popup.Open(data, onExecute, onComplete));

    public static PopupObject<AdminEventPopup> AdminEvent(AdminEventData data, Action<bool>? onExecute, Action<bool>? onComplete) =>
        OpenDimmed<AdminEventPopup>(BUNDLE_ADMIN, "AdminEventPopup", popup => popup.Open(data, onExecute, onComplete));

    public static PopupObject<AdminSalePopup> AdminSale(Action<bool>? onComplete) =>
        OpenDimmed<AdminSalePopup>(BUNDLE_ADMIN, "AdminSalePopup", popup => popup.Open(onComplete));
}
