namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Explains the system's question about tracking.</summary>
public sealed class IosAttConsentPopup : PopupBackable
{
    public void OnPrivacyNoticeClick() => AppService.OpenPrivacyPolicy();
}
