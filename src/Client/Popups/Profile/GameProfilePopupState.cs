/*
 * Names the steps that GameProfilePopup queues and runs as routines.
 */
namespace Keltro.Popup;

public enum GameProfilePopupState
{
    None = 0,
    UpdateContent = 1,
    TogglePlatformLogin = 2,
    UpdateFacebook = 3,
    SaveProfile = 4,
    Release = 5,
}
