/*
 * Declares the offer popup's test switch and its entry point, Open.
 */
namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>One offer to buy.</summary>
public class OfferPopup : PopupBackable
{
    public bool RunAsFake { get; set; }

    public void Open(OfferInfo info, Action? onPurchased)
    {
    }
}
