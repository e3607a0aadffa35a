namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>The pay table of a slot, page by page.</summary>
public class PaytablePopup : PopupBackable
{
    public void Initialize(string slotID)
    {
    }
}
