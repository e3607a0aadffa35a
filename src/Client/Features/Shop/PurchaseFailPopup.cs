namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Tells that a purchase has failed, with what the support needs to know.</summary>
public class PurchaseFailPopup : PopupBackable
{
    public void Init(string transactionID)
    {
    }
}
