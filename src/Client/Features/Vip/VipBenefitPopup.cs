namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>What each VIP class brings.</summary>
public class VipBenefitPopup : PopupBackable
{
    public bool RunAsFake { get; set; }

    public void Open()
    {
    }
}
