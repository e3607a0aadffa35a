/*
 * Runs the shop as a queue of steps fed by its content panels. Open remembers the tab, wires the
 * panels once and starts loading; when loading ends, ShowTab empties the queue and adds the steps
 * that fill the tab. From then on panel callbacks add further steps, and IsPending looks through
 * the queue first so that a repeated event does not add the same work twice. Closing is a step
 * too, and CanBack refuses it during loading or while a purchase waits.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.UI;
using Keltro.User;
using Nibo.Popup;
using Nibo.System;

/// <summary>The shop. Its panels show the goods and tell what the player does; a queue of states answers, one thing at a time.</summary>
public partial class ShopPopup : PreLoadingPopup
{
    public List<BaseShopPopupContentPanel> contentPanels = [];
    public ShopProductPanel product;
    public ShopVipPanel vip;
    public ShopSalePanel sale;
    public ShopCouponsPanel coupons;

    /// <summary>True for each tab until it has played its intro.</summary>
    readonly List<bool> introPlayFlags = [];

    readonly List<bool> tabVisibles = [];
    StateQueue<ShopPopupState> stateQueue;
    ShopProductItemType tabType;
    bool runAsFake;
    bool initOnce;

    /// <summary>Set by test scenes.</summary>
    public bool RunAsFake
    {
        get => runAsFake;
        set
        {
            runAsFake = value;
            contentPanels.ForEach(panel => panel.RunAsFake = value);
        }
    }

    public void Open(ShopProductItemType tabType)
    {
        // Init has to come before loading, because it creates the queue that OnLoadComplete uses.
        // The intro flags are set again at each opening, while Init does its work once.
        this.tabType = tabType;
        Init();
        Interactable = true;
        ResetIntroPlayFlags();
        StartLoading();
    }

    public void OpenVipBenefitPopup()
    {
        if (!IsPending(ShopPopupState.OpenVipBenefitPopup))
            Queue(ShopPopupState.OpenVipBenefitPopup);
    }

    /// <summary>A shop that may not close yet goes on with what it is doing.</summary>
    public override void Close()
    {
        if (CanBack())
            stateQueue.Set(ShopPopupState.Release);
    }

    /// <summary>What was bought shows over the shop. If that had gone by then, the next popup could cover the goods.</summary>
    public override bool CanBack() =>
        !Popups.IsLoading() && contentPanels.TrueForAll(panel => panel.CanBack()) && !IsInLoading && !IsPending(ShopPopupState.TryPurchase);

    public void OpenErrorPopup(string message)
    {
        // The reset drops a waiting TryPurchase, which would otherwise make CanBack refuse the
        // Close that follows the error.
        stateQueue.Reset();
        Popups.Error(message, ErrorPopup.ActionType.None).OnClose(Close);
    }

    /// <summary>
    /// Drops the CheckVipLevelUp step queued behind the purchase as well, so the next click on a
    /// product is accepted.
    /// </summary>
    public void OnPurchaseFail() => stateQueue.Reset();

    protected override IEnumerator OnLoading(Action<Result> onResult)
    {
        yield return PurchaseSystem.Instance.CheckIfStoreInit(OpenErrorPopup);
        yield return LoadShopRoutine();
    }

    protected override void OnLoadComplete(Result? result) => ShowTab();

    void Init()
    {
        if (initOnce)
            return;
        initOnce = true;
        stateQueue = new(this);
        foreach (BaseShopPopupContentPanel panel in contentPanels)
        {
            panel.Init();
            panel.OnRefresh = OnRefresh;
            panel.OnError = text => stateQueue.Add(ShopPopupState.OpenErrorPopup, text);
            panel.OnClose = () => Queue(ShopPopupState.Release);
            panel.OnTabIndexChanged = OnTabIndexChanged;
            panel.OnInteractable = value => Interactable = value;
        }
        sale.OnSaleChanged = () => AddUpdateMultipliersState(reload: true);
        coupons.OnCouponSelected = () => AddUpdateMultipliersState(reload: false);
        product.OnProductItemClicked = OnProductItemClicked;
        product.OnProductItemExpired = () => AddUpdateMultipliersState(reload: true);
    }

    void OnRefresh()
    {
        // With the release already waiting, a reload would only add work behind the closing of the
        // shop.
        if (!IsPending(ShopPopupState.Release))
            AddUpdateMultipliersState(reload: true);
    }

    void OnTabIndexChanged(int tab)
    {
        // The index is cast as it is, so the panels must number their tabs as ShopProductItemType
        // does.
        tabType = (ShopProductItemType)tab;
        ShowTab();
    }

    void OnProductItemClicked()
    {
        // CheckVipLevelUp stays queued behind a purchase, so it blocks a second click until that
        // purchase is dealt with. Clicks are also ignored while a newly shown tab still waits for
        // its multipliers.
        if (!IsPending(ShopPopupState.CheckVipLevelUp, ShopPopupState.UpdateVipAndMultipliers))
        {
            // A purchase that fails at once clears the queue before anything can follow it.
            Queue(ShopPopupState.TryPurchase);
            if (IsPending(ShopPopupState.TryPurchase))
                Queue(ShopPopupState.CheckVipLevelUp);
        }
    }

    void ShowTab()
    {
        // Steps left from the tab shown before are dropped, so they cannot run against the new
        // one.
        stateQueue.Reset();
        QueueContent(UpdateContentType.First);
    }

    void QueueContent(UpdateContentType updateType)
    {
        Queue(ShopPopupState.UpdateTab);
        // Added directly because this step carries an argument, which Queue cannot pass.
        stateQueue.Add(ShopPopupState.UpdateContent, updateType);
        Queue(ShopPopupState.UpdateVipAndMultipliers);
    }

    void AddUpdateMultipliersState(bool reload)
    {
        // One waiting update serves several events. If a sale changes and a product expires
        // together, the first call adds four steps and the second finds SelectCurrentCoupon
        // waiting and adds none.
        if (IsPending(ShopPopupState.SelectCurrentCoupon, ShopPopupState.UpdateMultipliers, ShopPopupState.UpdateVipAndMultipliers))
            return;
        if (reload)
            Queue(ShopPopupState.LoadShop, ShopPopupState.UpdateTab);
        Queue(ShopPopupState.SelectCurrentCoupon, ShopPopupState.UpdateMultipliers);
    }

    void ResetIntroPlayFlags()
    {
        // Without the clearing, a second opening would append new flags behind the used ones.
        introPlayFlags.Clear();
        introPlayFlags.AddRange(Enumerable.Repeat(true, product.TabCount));
    }

    bool IsPending(params ShopPopupState[] states) => Array.Exists(states, stateQueue.Contains);

    void Queue(params ReadOnlySpan<ShopPopupState> states)
    {
        foreach (ShopPopupState state in states)
            stateQueue.Add(state);
    }
}
