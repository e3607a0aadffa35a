/*
 * Opens the iOS consent popups over a dimmed background; IosAttConsent needs no setup and passes
 * null, while IosNotiConsent hands its callback to the popup's Open.
 */
namespace Keltro.Popup;

using SlotGame.Popup;

public static partial class Popups
{
    public static PopupObject<IosAttConsentPopup> IosAttConsent() => OpenDimmed<IosAttConsentPopup>("popup_ios_att_consent", "IosAttConsentPopup", null);

    public static PopupObject<IosNotiConsentPopup> IosNotiConsent(Action? onCompelte = null) =>
        OpenDimmed<IosNotiConsentPopup>("popup_ios_noti_consent", "IosNotiConsentPopup", popup => popup.Open(onCompelte));
}
