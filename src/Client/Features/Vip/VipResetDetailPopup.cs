namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>What the reset of the VIP classes means for the player.</summary>
public class VipResetDetailPopup : PopupBackable
{
    public void Open()
    {
    }
}
