namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Announces a sale of coins.</summary>
public class AdminSalePopup : PopupBackable
{
    public void Open(Action<bool>? onComplete)
    {
    }
}
