namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Covers the way from a slot to the sea that has just opened.</summary>
public class BackToLobbyPopup : PopupBehaviour
{
    public void Open()
    {
    }

    public void Open(string info, float delay)
    {
    }
}
