namespace Keltro.Popup;

using SlotGame.Popup;

public static partial class Popups
{
    /// <param name="tabIndex">0 profile, 1 records, 2 inbox; -1 keeps the tab.</param>
    public static PopupObject<GameProfilePopup> GameProfile(int tabIndex, Action? onInit = null) =>
        Open<GameProfilePopup>("popup_game_profile", "GameProfilePopup", popup =>
        {
            onInit?.Invoke();
            popup.Open(tabIndex);
        });

    /// <param name="tabIndex">0 settings, 1 help; -1 keeps the tab.</param>
    public static PopupObject<GameSettingPopup> GameSetting(int tabIndex, Action? onInit = null) =>
        Open<GameSettingPopup>("popup_game_setting", "GameSettingPopup", popup =>
        {
            onInit?.Invoke();
            popup.Open(tabIndex);
        });
}
