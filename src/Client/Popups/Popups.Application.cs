/*
 * Opens the popups about the app itself and the player's account: update, maintenance, block,
 * exit, notification setting, deletion and restoring. Each method names a bundle and a popup and
 * passes its arguments on in a lambda.
 */
namespace Keltro.Popup;

using SlotGame.Popup;

public static partial class Popups
{
    public static PopupObject<AppUpdatePopup> AppUpdate(bool force, string img) =>
        OpenDimmed<AppUpdatePopup>("popup_update", "AppUpdatePopup", popup => popup.Open(force, img, null));

    /// <summary>
    /// Uses Open and sets the background alpha to 0, unlike the dimmed popups around it.
    /// </summary>
    public static PopupObject<MaintenancePopup> Maintenance(MaintenanceData? data, Action? onCompelte = null) =>
        Open<MaintenancePopup>("popup_maintenance", "MaintenancePopup", popup => popup.Open(data, onCompelte))
            .SetBackgroundAlpha(0, false);

    public static PopupObject<BlockedUserPopup> BlockedUser() =>
        OpenDimmed<BlockedUserPopup>("popup_blocked", "BlockedUserPopup", popup => popup.Initialize());

    public static PopupObject<ExitAppPopup> ExitApp() =>
        OpenDimmed<ExitAppPopup>("popup_exit", "ExitAppPopup", popup => popup.Initialize());

    /// <summary>
    /// Opened as a plain PopupBehaviour with null for the setup, as no arguments have to reach it.
    /// </summary>
    public static PopupObject<PopupBehaviour> NotiSetting() =>
        OpenDimmed<PopupBehaviour>("popup_android_noti_setting", "AndroidNotiSettingPopup", null);

    public static PopupObject<DeleteAccountPopup> DeleteAccount() =>
        OpenDimmed<DeleteAccountPopup>("popup_delete_account", "DeleteAccountPopup", popup => popup.Open());

    /// <summary>
    /// Comes from the same bundle as DeleteAccountPopup.
    /// </summary>
    public static PopupObject<RestoreAccountPopup> RestoreAccount(Action? onRestoreClick) =>
        OpenDimmed<RestoreAccountPopup>("popup_delete_account", "RestoreAccountPopup", popup => popup.Open(onRestoreClick));
}
