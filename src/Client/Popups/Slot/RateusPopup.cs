namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Asks the player to rate the game.</summary>
public class RateusPopup : PopupBackable
{
    public static bool CanOpen => false;

    public void Open(Action? onCompelte)
    {
    }
}
