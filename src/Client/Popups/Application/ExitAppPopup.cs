namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Asks whether to leave the game.</summary>
public class ExitAppPopup : PopupBehaviour
{
    public void Initialize()
    {
    }
}
