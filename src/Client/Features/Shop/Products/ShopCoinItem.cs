/*
 * Adds a picture and a name tag to the common product view. The picture depends on the row's index
 * alone, so a pack that moves in the list changes its picture.
 */
namespace Keltro.Popup;

using Keltro.User;
using SlotGame;

/// <summary>A coin pack, whose picture goes by its place in the list.</summary>
public class ShopCoinItem : BaseShopProductItem
{
    public VisibleToggle productImageVisibleToggle;
    public VisibleToggle nameTagVisibleToggle;

    public void UpdateContent(int itemIndex, ShopCoinItemInfo itemInfo, ShopProductShowing showing)
    {
        UpdateProduct(itemInfo, showing);
        UpdateProductImage(itemIndex);
        nameTagVisibleToggle.TurnOnByNameInMultiple(itemInfo.nameTag.ToString());
    }

    public void UpdateProductImage(int index) => productImageVisibleToggle.TurnOnByIndexInMultiple(index);
}
