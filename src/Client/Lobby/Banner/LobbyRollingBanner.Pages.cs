/*
 * Fills the banner with copies of templates, one kind after another: update, notices, coin sale,
 * coupon, offers, events. The order of the steps in Build is thus the order of the pages. AddItem
 * enters each copy in pages and in the list, and the caller then fills it through Initialize.
 * ShowFromFirst comes last because it counts the pages for the dots and puts in the slot page if
 * there are none.
 */
namespace Keltro.Lobby;

using Keltro.User;
using SlotGame.UI;

/// <summary>The pages are made once in a visit, of what is promoted at that moment.</summary>
partial class LobbyRollingBanner
{
    public LobbyRollingBannerUpdateItem updateItemRef;
    public LobbyRollingBannerNoticeItem noticeItemRef;
    public LobbyRollingBannerSaleItem saleItemRef;
    public LobbyRollingBannerCouponItem couponItemRef;
    public LobbyRollingBannerOfferItem offerItemRef;
    public LobbyRollingBannerEventItem eventItemRef;
    public LobbyRollingBannerSlotItem slotItemRef;

    void Build()
    {
        // Roll starts anew each time the banner is enabled; the flag keeps it from making a second
        // set of pages.
        isBuilt = true;
        listView.Initialize();
        listView.movement = BaseListView.Movement.Page;
        listView.onTargetIndexChanged += OnListIndexChanged;

        if (MyInfo.UpdateInfo is { State: not MyUpdateInfo.UpdateState.None, BannerImageURL.Length: > 0 } update)
            AddItem(updateItemRef).Initialize(update.BannerImageURL, null);
        foreach (AdminNoticeData notice in AdminNoticeSystem.Instance.GetAllDatas())
            if (AdminNoticeSystem.Instance.IsValidData(notice) && !string.IsNullOrEmpty(notice.rolling_banner_img))
                AddItem(noticeItemRef).Initialize(notice);
        if (MyInfo.Shop.CoinSale is { IsInSale: true, BannerImgUrl.Length: > 0 } sale)
            AddItem(saleItemRef).Initialize(sale);
        AddCouponItem();
        foreach (OfferInfo offer in OfferSystem.Instance.GetOffers(OfferSystem.TRIGGER_SLOT_LOBBY))
            if (OfferSystem.Instance.IsValidInfo(offer) && !string.IsNullOrEmpty(offer.BannerImagePath))
                AddItem(offerItemRef).Initialize(offer);
        foreach (AdminEventData running in AdminEventSystem.Instance.GetAllDatas().Where(AdminEventSystem.Instance.IsValidData))
            AddItem(eventItemRef).Initialize(running);
        ShowFromFirst();
    }

    /// <summary>
    /// Tells whether a page was added, so that OnCouponClaimed knows if a dot has to follow.
    /// </summary>
    bool AddCouponItem()
    {
        if (MyInfo.Shop.CoinCoupon.GetOne() is null)
            return false;
        AddItem(couponItemRef).Initialize(null, null);
        return true;
    }

    T AddItem<T>(T template) where T : LobbyRollingBannerBaseItem
    {
        T page = template.SceneObject.Copy(Transform).GetComponent<T>()!;
        // Set before Initialize starts a download, which falls back on this sprite when it brings
        // none.
        page.DefaultSprite = defaultSprite;
        page.ClickSound = clickSound;
        pages.Add(page);
        listView.AddItem(page.CachedTransform);
        return page;
    }
}
