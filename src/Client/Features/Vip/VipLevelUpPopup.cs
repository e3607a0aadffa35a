namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Celebrates a new VIP class.</summary>
public class VipLevelUpPopup : PopupBackable
{
    public void Open(Action? onCheckTheBenefit)
    {
    }
}
