namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;

/// <summary>The three looks of an offer in the shop.</summary>
public class ShopOfferItemContainer : Component
{
    public ShopOfferItem sale;
    public ShopOfferItem special;
    public ShopOfferItem today;

    /// <summary>Shows the look of a type alone; an unknown type has none.</summary>
    public ShopOfferItem? Toggle(ShopOfferItemType type)
    {
        ShopOfferItem? picked = type switch
        {
            ShopOfferItemType.sale => sale,
            ShopOfferItemType.special => special,
            ShopOfferItemType.today => today,
            _ => null,
        };
        foreach (ShopOfferItem item in (ReadOnlySpan<ShopOfferItem>)[sale, special, today])
            item.SceneObject.SetActive(item == picked);
        return picked;
    }
}
