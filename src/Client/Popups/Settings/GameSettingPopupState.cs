namespace Keltro.Popup;

/// <summary>What the settings popup does one after another, each by the routine of the same name.</summary>
public enum GameSettingPopupState
{
    None = 0,
    Release = 1,
    TogglePlatformLogin = 2,
    UpdateContent = 3,
}
