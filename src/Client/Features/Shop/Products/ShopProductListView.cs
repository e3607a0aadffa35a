/*
 * Feeds one tab's products to a recycling list. Init has to come first, as it supplies the row
 * template, the icon pool and the callbacks that the showing carries. UpdateContent stores how
 * products are to be shown, then has the list enable its rows again, and OnItemEnable draws each
 * from the player's shop data. Rows that scroll into sight later take the same path, but without
 * motion.
 */
namespace Keltro.Popup;

using Keltro.User;
using Nibo.System;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

/// <summary>The products of one tab.</summary>
public class ShopProductListView : Component, IRecyclingItemProvider
{
    const int IconsAtFirst = 10;

    public ShopProductItemType itemType;
    public RecyclerListView listView;
    public RectTransform itemPoolRoot;

    /// <summary>
    /// Starts at -1, which no real count equals, so the first sale or coupon update counts as a
    /// change.
    /// </summary>
    readonly CountState multiplierCountState = new(-1);
    ShopProductItemContainer shopProductItemContainerRef;

    /// <summary>As it holds for a row that scrolls into sight; a redraw adds its motion.</summary>
    ShopProductShowing showing;

    float couponTargetValue;

    public ShopProductItemType ItemType => itemType;

    public void Init(ShopProductItemContainer shopProductItemContainerRef, SimpleRewardItem shopBenefitsItemRef, Action<ShopProductItemInfo> onBuyClick, Action onTimeOut)
    {
        this.shopProductItemContainerRef = shopProductItemContainerRef;
        SceneObject parking = new("ShopBenefitsItemPool", itemPoolRoot, true);
        SceneObjectPool<SimpleRewardItem> icons = new(parking, IconsAtFirst, () => shopBenefitsItemRef.CopyObject(), autoPooling: true, autoActivating: true);
        // The callbacks and the pool are set once here; later updates copy the record and replace
        // only what changes.
        showing = new(ShopCoinTransitionType.None, [], false, onBuyClick, onTimeOut, 0, icons, VipClassType.none);
    }

    public void UpdateContent(
        ShopCoinTransitionType coinTransitionType, float coinAnimDuration, bool showItemTransition,
        List<ShopCoinMultiplierInfo> multiplierInfos, float couponTargetValue, bool isFirstUpdate)
    {
        this.couponTargetValue = couponTargetValue;
        showing = showing with
        {
            coinTransitionType = coinTransitionType,
            multiplierInfos = itemType == ShopProductItemType.Coin ? multiplierInfos : [],
            vipClassType = MyInfo.VipClass.Type,
        };
        if (coinTransitionType == ShopCoinTransitionType.SaleOrCoupon)
        {
            multiplierCountState.Set(multiplierInfos.Count);
            // Only the number of multipliers is compared, so swapping one coupon for another goes
            // unnoticed unless ResetMultiplierCount was called before.
            if (!multiplierCountState.IsStateChanged)
                return;
        }
        listView.ItemProvider = this;
        listView.UpdateCount();
        // CenterShortList stands first because it also sets the margins; behind isFirstUpdate it
        // would be skipped on a first update.
        if (CenterShortList() || isFirstUpdate)
            listView.GoToFirst();
        ShopProductShowing atRest = showing;
        // The motion is in the field only while the visible rows are enabled again. Left there, it
        // would make each row that scrolls in later replay its transition and count its coins.
        showing = atRest with { showItemTransition = showItemTransition, coinAnimDuration = coinAnimDuration };
        listView.ReactivateAllItems();
        showing = atRest;
    }

    /// <summary>The next update with a sale or coupon redraws in any case.</summary>
    public void ResetMultiplierCount() => multiplierCountState.Set(-1);

    public int GetItemsCount() => itemType switch
    {
        ShopProductItemType.Coin => MyInfo.Shop.Coin.ItemCount,
        ShopProductItemType.Offer => MyInfo.Shop.Offer.ItemCount,
        ShopProductItemType.Booster => MyInfo.Shop.Booster.ItemCount,
        _ => 0,
    };

    public RectTransform CreateItem() => shopProductItemContainerRef.CopyObject().RectTransform;

    public RecyclerListView.InitializationItemInfo OnItemInitialize(int index, RectTransform item)
    {
        // The row is given its width here, before any content, because the list and
        // CenterShortList work with row sizes.
        item.GetComponent<ShopProductItemContainer>()!.ToggleItem(itemType, OfferTypeOf(index));
        return new(item);
    }

    public void OnItemEnable(int index, RectTransform item)
    {
        ShopProductItemContainer row = item.GetComponent<ShopProductItemContainer>()!;
        // Toggled again because a reused row may last have shown an offer of another type.
        row.ToggleItem(itemType, OfferTypeOf(index));
        MyShop shop = MyInfo.Shop;
        switch (itemType)
        {
            case ShopProductItemType.Coin when shop.Coin.GetItemInfo(index) is { } pack:
                // Has to precede UpdateContent, which reads the pack's amounts to draw them.
                pack.ApplySaleOrCoupon(showing.multiplierInfos, couponTargetValue);
                row.Coin!.UpdateContent(index, pack, showing);
                break;
            case ShopProductItemType.Offer when shop.Offer.GetItemInfo(index) is { } offer:
                // Offer is null for an offer type without a look, and the row then stays blank
                // with width 0.
                row.Offer?.UpdateContent(offer, showing);
                break;
            case ShopProductItemType.Booster when shop.Booster.GetItemInfo(index) is { } booster:
                row.Booster!.UpdateContent(booster, showing);
                break;
        }
    }

    public void RemoveItem(int index)
    {
    }

    public void OnItemDisable(int index, RectTransform item)
    {
    }

    /// <summary>
    /// Also called for coin and booster lists, where the result has no effect because their rows
    /// hold no offer container.
    /// </summary>
    static ShopOfferItemType OfferTypeOf(int index) => MyInfo.Shop.Offer.GetItemInfo(index)?.type ?? ShopOfferItemType.none;

    /// <returns>Whether the rows have to move for it.</returns>
    bool CenterShortList()
    {
        // Three rows of 200 with a space of 10 take 3 * 210 - 10 = 620; in a view 1000 wide that
        // leaves (1000 - 620) / 2 = 190 on each side. A list longer than the view gets margins of
        // 0.
        float length = Enumerable.Range(0, listView.GetCount()).Sum(index => listView.GetItemInfo(index)!.Size.X + listView.space) - listView.space;
        float spare = Math.Max(0, listView.RectTransform.Size.X - length) / 2;
        BaseListView.Margin before = listView.margin;
        listView.margin = before with { left = spare, right = spare };
        return listView.margin != before;
    }
}
