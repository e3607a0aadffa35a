/*
 * Holds the steps that the popup runs one after another: load the shop, settle the tab, fill the
 * panels, then show the class, sale and coupon on the coins. The tab is settled before the panels
 * are told of it, as an empty tab may have to give way. On the coin tab an intro raises the
 * amounts in stages, and introPlayFlags records per tab whether it is still due. A purchase is
 * followed up by the level-up check, which either refreshes the multipliers or reloads everything
 * for the new class.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The routines of <see cref="ShopPopupState"/>.</summary>
partial class ShopPopup
{
    IEnumerator LoadShopRoutine()
    {
        IRequest<ShopResponse> request = runAsFake ? FakeHttpRequester.Instance.Shop() : NetworkSystem.HTTPRequester.Shop();
        yield return request.Take(NetworkSystem.HTTPHandler.Do, OpenErrorPopup);
    }

    IEnumerator UpdateTabRoutine()
    {
        UpdateTabType();
        UpdateTabVisibles();
        contentPanels.ForEach(panel => panel.UpdateTab((int)tabType, tabVisibles));
        yield break;
    }

    IEnumerator UpdateContentRoutine(UpdateContentType updateType)
    {
        RoutineGroup group = RoutineGroup.Create(this);
        foreach (BaseShopPopupContentPanel panel in contentPanels)
        {
            // The reset clears the old multipliers and shows the base amounts before the panel's
            // new content arrives.
            panel.Reset();
            group.Add(panel.UpdateContent(updateType));
        }
        yield return group.Parallel();
    }

    IEnumerator UpdateVipAndMultipliersRoutine()
    {
        // The amounts must not start to move while the popup is still loading.
        while (IsInLoading)
            yield return null;
        if (tabType == ShopProductItemType.Coin)
        {
            // The flag is only read here and cleared after PlayCoinIntro, so an intro that is cut
            // short stays due.
            if (introPlayFlags[(int)tabType])
            {
                // Whoever turns to another tab before its end sees it when he comes back.
                yield return PlayCoinIntro();
                ConsumePlayIntro();
                yield break;
            }
            vip.Show();
            sale.Show();
            coupons.SelectCurrentCoupon();
        }
        // On the coin tab the flag is already false here, so the amounts appear at once; on
        // another tab its first visit passes true.
        product.UpdateCoinTransition(ShopCoinTransitionType.SaleOrCoupon, ConsumePlayIntro());
    }

    /// <summary>The packs grow before the player's eyes: by his class, then by a sale and his best coupon.</summary>
    IEnumerator PlayCoinIntro()
    {
        yield return vip.Apply();
        bool changed = product.UpdateCoinTransition(ShopCoinTransitionType.Vip, true);
        if (MyInfo.Shop.CoinCoupon.InfoCount < 1 && !MyInfo.Shop.CoinSale.IsInSale)
        {
            // The slots may still show the coupon that has just bought a new class.
            coupons.UpdateCoupon();
            yield break;
        }
        // Lets the count for the class end before the sale starts the next one. If the class
        // changed nothing, there is nothing to wait for.
        if (changed && product.CoinAnimDuration > 0)
            yield return Wait.Seconds(product.CoinAnimDuration);
        yield return sale.Apply();
        // The transition reads the coupon at CurrInfoIndex, so the selection has to come first.
        coupons.SelectHighestCoupon();
        product.UpdateCoinTransition(ShopCoinTransitionType.SaleOrCoupon, true);
    }

    IEnumerator UpdateMultipliersRoutine()
    {
        product.UpdateCoinTransition(ShopCoinTransitionType.SaleOrCoupon, true);
        yield break;
    }

    IEnumerator SelectCurrentCouponRoutine()
    {
        coupons.SelectCurrentCoupon();
        // Going from one coupon to another keeps the count at, say, 1, and the list would skip the
        // redraw. The coin list is named outright, whichever tab is open.
        product.ResetListViewMultiplierCount((int)ShopProductItemType.Coin);
        yield break;
    }

    IEnumerator TryPurchaseRoutine()
    {
        // OnBuyClick has set this before announcing the tap, so it is not null once a product was
        // tapped.
        ShopProductItemInfo item = product.ClickedProductItemInfo!;
        PurchaseSystem purchases = PurchaseSystem.Instance;
        if (!runAsFake)
        {
            // Not on this popup: clearing the queue must never stop a purchase half-way.
            yield return purchases.StartRoutine(purchases.Purchase(item.itemID, null, item.shopOfferID, product.ClickedCouponIndex, "", OnPurchaseFail, true));
            yield break;
        }
        IRequest<PurchaseResponse> request = FakeHttpRequester.Instance.PurchaseCoin(item);
        yield return request.WaitBehindIndicator();
        // A failed fake request ends here, with no points gained and no reward.
        if (!request.isSuccess)
            yield break;
        MyInfo.VipClass.Gain(request.data!.vip_point, request.data.vip_class);
        purchases.RunAsFake = true;
        yield return purchases.RewardFake(request.data);
    }

    IEnumerator CheckVipLevelUpRoutine()
    {
        // Consuming the level-up keeps the same one from being celebrated twice. Without one, only
        // the multipliers are brought up to date.
        if (!MyInfo.VipClass.ConsumeLevelUp())
        {
            AddUpdateMultipliersState(reload: true);
            yield break;
        }
        yield return Popups.VipLevelUpRoutine(runAsFake, gameBottomUiVipIcon: false);
        // The flags are set back so that the intro plays again with the new class, and the shop is
        // queued before the content that is drawn from it.
        ResetIntroPlayFlags();
        Queue(ShopPopupState.LoadShop);
        QueueContent(UpdateContentType.Refresh);
    }

    IEnumerator OpenVipBenefitPopupRoutine() => Popups.VipBenefitRoutine(runAsFake);

    IEnumerator ReleaseRoutine()
    {
        if (!CanBack())
            yield break;
        contentPanels.ForEach(panel => panel.Close());
        base.Close();
    }

    IEnumerator OpenErrorPopupRoutine(string message)
    {
        OpenErrorPopup(message);
        yield break;
    }

    /// <summary>
    /// Serves both the choice of the current tab and the visibility of the toggles. Values other
    /// than Booster and Offer count as filled, which ends the loop in UpdateTabType.
    /// </summary>
    static bool HasProducts(ShopProductItemType tab) => tab switch
    {
        ShopProductItemType.Booster => MyInfo.Shop.Booster.ItemCount > 0,
        ShopProductItemType.Offer => MyInfo.Shop.Offer.ItemCount > 0,
        _ => true,
    };

    /// <summary>An empty tab gives way to the one before it. The first, the coins, is never empty.</summary>
    void UpdateTabType()
    {
        // None is replaced first, because HasProducts would accept it, and the tab is used as an
        // index later.
        if (tabType == ShopProductItemType.None)
            tabType = ShopProductItemType.Coin;
        while (!HasProducts(tabType))
            tabType--;
    }

    void UpdateTabVisibles()
    {
        tabVisibles.Clear();
        tabVisibles.AddRange(Enumerable.Range(0, product.TabCount).Select(tab => HasProducts((ShopProductItemType)tab)));
    }

    /// <summary>
    /// Reads and clears in one step, so a second call for the same tab gives false until the flags
    /// are reset.
    /// </summary>
    bool ConsumePlayIntro()
    {
        bool intro = introPlayFlags[(int)tabType];
        introPlayFlags[(int)tabType] = false;
        return intro;
    }
}
