namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>The player's profile, records and inbox.</summary>
public class GameProfilePopup : PopupBackable
{
    public void Open(int tabIndex)
    {
    }
}
