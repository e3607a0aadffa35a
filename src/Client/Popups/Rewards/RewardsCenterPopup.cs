namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>The chests and free coins that the player can open.</summary>
public class RewardsCenterPopup : PopupBackable
{
    public void Open()
    {
    }
}
