namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Asks the player to update the game.</summary>
public class AppUpdatePopup : PopupBehaviour
{
    public void Open(bool force, string img, Action? onLater)
    {
    }
}
