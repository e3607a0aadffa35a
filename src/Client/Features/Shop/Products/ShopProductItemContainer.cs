/*
 * Wraps the view of a product so that one kind of row can serve lists of coins, offers or
 * boosters. The first call of Init copies the one template that the list's type needs, and later
 * calls reuse that copy. ToggleItem then picks the look of an offer and sets the row's width.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;

/// <summary>One row of a list. It makes the view that its list's products need, and is as wide as that.</summary>
public class ShopProductItemContainer : Component
{
    public ShopCoinItem shopCoinItemRef;
    public ShopOfferItemContainer shopOfferItemContainerRef;
    public ShopBoosterItem shopBoosterItemRef;

    ShopOfferItemContainer? offerItemContainer;
    bool initOnce;

    public ShopCoinItem? Coin { get; private set; }

    public ShopOfferItem? Offer { get; private set; }

    public ShopBoosterItem? Booster { get; private set; }

    public void Init(ShopProductItemType itemType)
    {
        // The type of the first call is final: a row made for coins never gets an offer or booster
        // view.
        if (initOnce)
            return;
        initOnce = true;
        if (itemType == ShopProductItemType.Coin)
            Coin = shopCoinItemRef.CopyObject(Transform);
        else if (itemType == ShopProductItemType.Offer)
            offerItemContainer = shopOfferItemContainerRef.CopyObject(Transform);
        else if (itemType == ShopProductItemType.Booster)
            Booster = shopBoosterItemRef.CopyObject(Transform);
    }

    public void ToggleItem(ShopProductItemType itemType, ShopOfferItemType offerType = ShopOfferItemType.none)
    {
        Init(itemType);
        Offer = offerItemContainer?.Toggle(offerType);
        // Init fills at most one of the three, so their order here does not matter. With no view
        // to show, the width becomes 0.
        BaseShopProductItem? shown = Coin ?? Offer ?? (BaseShopProductItem?)Booster;
        RectTransform.SizeDelta = RectTransform.SizeDelta with { X = shown?.CachedTransform.Size.X ?? 0 };
    }
}
