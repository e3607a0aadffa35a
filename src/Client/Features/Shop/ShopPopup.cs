namespace Keltro.Popup;

using Keltro.User;
using SlotGame.Popup;

/// <summary>The shop.</summary>
public class ShopPopup : PopupBackable
{
    public bool RunAsFake { get; set; }

    public void Open(ShopProductItemType tabType)
    {
    }
}
