namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Tells that the shop now sells more coins for the same price.</summary>
public class ShopGrowthPopup : PopupBackable
{
    public void Initialize(int percent, Action? onAction)
    {
    }
}
