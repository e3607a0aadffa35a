/*
 * Runs the shop's tabs: it passes each update to the list of the current tab, fades what belongs
 * to the tabs, and remembers which product was tapped. UpdateCoinTransition is the centre of it:
 * it stores the stage of the coin amounts, gathers the sale and the coupon when the coin list
 * needs them, and redraws the list. Taps and expired offers come back from the rows through
 * OnBuyClick and OnTimeOut and go on to whoever has set the two actions. Init must run before any
 * update, since it prepares the lists and their first-update flags.
 */
namespace Keltro.Popup;

using System.Globalization;
using Keltro.User;
using Pelmora.Engine;

/// <summary>What fades in and out with a tab.</summary>
[AuthoredRecord]
public class ShopProductItemFadeGroup
{
    public ShopProductItemType itemType;
    public List<CanvasGroup> canvasGroups = [];
}

/// <summary>The shop's tabs and their lists of products. Everything that comes in threes is in the order of the tabs.</summary>
public class ShopProductPanel : BaseShopPopupContentPanel
{
    const int NoCoupon = -1;

    public List<Toggle> tabToggles = [];
    public List<ShopProductListView> listViews = [];
    public List<ShopProductItemFadeGroup> fadeGroups = [];
    public float fadeDuration = 0.25f;
    public float fadeDelay = 1 / 60f;
    public SceneObject itemRefRoot;
    public ShopProductItemContainer shopProductItemContainerRef;
    public SimpleRewardItem shopBenefitsItemRef;
    public float coinAnimDuration = 0.3f;

    /// <summary>
    /// Cleared and refilled in place. The coin list keeps a reference to it, so a row that scrolls
    /// in later reads its current contents.
    /// </summary>
    readonly List<ShopCoinMultiplierInfo> multiplierInfos = [];
    bool[] isFirstUpdates = [];
    bool isTabIndexChanged;
    float couponTargetValue;
    ShopCoinTransitionType coinTransitionType;

    public Action? OnProductItemClicked { get; set; }

    public Action? OnProductItemExpired { get; set; }

    public ShopProductItemInfo? ClickedProductItemInfo { get; private set; }

    /// <summary>-1 when no coupon holds for the product.</summary>
    public int ClickedCouponIndex { get; private set; } = NoCoupon;

    public int TabCount => tabToggles.Count;

    public float CoinAnimDuration => coinAnimDuration;

    public override void Init()
    {
        foreach ((int tab, Toggle toggle) in tabToggles.Index())
            toggle.changed.Add(isOn => OnTabToggled(tab, isOn));
        itemRefRoot.SetActive(false);
        listViews.ForEach(view => view.Init(shopProductItemContainerRef, shopBenefitsItemRef, OnBuyClick, OnTimeOut));
        isFirstUpdates = new bool[listViews.Count];
    }

    public override void Reset()
    {
        multiplierInfos.Clear();
        // Shows the current tab's packs at their coinOrigin amounts, without motion, as the start
        // for the transitions that follow.
        UpdateCoinTransition(ShopCoinTransitionType.Reset, false);
    }

    public override void UpdateTab(int tabIndex, List<bool> tabVisibles)
    {
        base.UpdateTab(tabIndex, tabVisibles);
        // Without this, a list whose multiplier count is unchanged would skip its next sale or
        // coupon redraw.
        ResetListViewMultiplierCount(tabIndex);
        tabToggles[tabIndex].IsOn = true;
        foreach ((int tab, Toggle toggle) in tabToggles.Index())
            toggle.SceneObject.SetActive(tabVisibles[tab]);
        foreach ((int tab, ShopProductItemFadeGroup group) in fadeGroups.Index())
            group.canvasGroups.ForEach(view => Fade(view, tab == tabIndex));
    }

    /// <returns>Whether the player's class has raised the coin packs with it.</returns>
    public bool UpdateCoinTransition(ShopCoinTransitionType type, bool useCoinAnimation)
    {
        coinTransitionType = type;
        bool showItemTransition = false;
        // A Reset leaves isTabIndexChanged standing, so the item transition is saved for the first
        // real stage after a tab switch and plays once.
        if (type != ShopCoinTransitionType.Reset)
        {
            showItemTransition = isTabIndexChanged;
            isTabIndexChanged = false;
        }
        bool showsCoins = listViews[TabIndex].ItemType == ShopProductItemType.Coin;
        if (showsCoins && type == ShopCoinTransitionType.SaleOrCoupon)
            UpdateMultiplierInfos();
        UpdateListView(useCoinAnimation, showItemTransition);
        // Lets the caller wait for the coins to finish counting only when the class has in fact
        // raised them: a bonusRate of 1 gives false.
        return showsCoins && type == ShopCoinTransitionType.Vip
            && MyInfo.VipClass.GetVipBenefitTableItemInfo(VipBenefitTableItemType.CoinPackages).bonusRate > 1;
    }

    public void ResetListViewMultiplierCount(int tabIndex) => listViews[tabIndex].ResetMultiplierCount();

    /// <summary>
    /// Both the product and its coupon are stored before the action is invoked, because the
    /// purchase reads them from here.
    /// </summary>
    public void OnBuyClick(ShopProductItemInfo itemInfo)
    {
        ClickedProductItemInfo = itemInfo;
        // A coupon counts only with an activated entry for this very product; a missing entry
        // means no coupon, and a sale never counts.
        bool hasCoupon = multiplierInfos.Exists(multiplier => multiplier.tag is ShopCoinMultiplierTag.CouponRed or ShopCoinMultiplierTag.CouponPurple
            && multiplier.GetAppliedCoinInfo(itemInfo.itemID) is { isActivated: true });
        ClickedCouponIndex = hasCoupon ? MyInfo.Shop.CoinCoupon.CurrInfoIndex : NoCoupon;
        OnProductItemClicked?.Invoke();
    }

    public void OnTimeOut() => OnProductItemExpired?.Invoke();

    /// <summary>
    /// After the panel is enabled, the first update of each tab scrolls its list back to the start.
    /// </summary>
    protected override void OnEnable() => Array.Fill(isFirstUpdates, true);

    void OnTabToggled(int tab, bool isOn)
    {
        // A toggle that turns off, or one for the tab already shown, is passed over, so only a
        // real switch is announced.
        if (!isOn || TabIndex == tab)
            return;
        // The shop redraws before the call returns.
        isTabIndexChanged = true;
        OnTabIndexChanged?.Invoke(tab);
    }

    void Fade(CanvasGroup view, bool isShown)
    {
        // A fade-out still running would deactivate the view at its end, even though it is being
        // shown again.
        Tweens.Kill(view);
        // Set at once and not at the end of the fade, so a tab on its way out no longer takes
        // touches.
        view.blocksTouches = isShown;
        if (isShown)
        {
            view.SceneObject.SetActive(true);
            view.TweenFade(1, fadeDuration).SetDelay(fadeDelay);
        }
        else
            view.TweenFade(0, fadeDuration).OnComplete(() => view.SceneObject.SetActive(false));
    }

    void UpdateMultiplierInfos()
    {
        couponTargetValue = 0;
        multiplierInfos.Clear();
        if (MyInfo.Shop.CoinSale is { IsInSale: true } sale)
            multiplierInfos.Add(new() { tag = ShopCoinMultiplierTag.Sale, value = sale.Multiplier, name = sale.Multiplier.ToString(CultureInfo.InvariantCulture) + "X" });
        MyShopCoinCoupon coupons = MyInfo.Shop.CoinCoupon;
        // Only the first info at the current index is used. If there is none, the target stays 0
        // and at most the sale is in the list.
        if (coupons.GetInfos(coupons.CurrInfoIndex) is not [var coupon, ..])
            return;
        couponTargetValue = coupon.targetValue;
        // A bonusRate of 50 becomes the value 1.5 and the name "50%".
        multiplierInfos.Add(new()
        {
            tag = coupon.index == 0 ? ShopCoinMultiplierTag.CouponRed : ShopCoinMultiplierTag.CouponPurple,
            value = (coupon.bonusRate + 100) / 100f,
            name = $"{coupon.bonusRate}%",
            appliedCoins = coupon.appliedCoins,
        });
    }

    void UpdateListView(bool useCoinAnimation, bool showItemTransition)
    {
        bool isFirstUpdate = isFirstUpdates[TabIndex];
        isFirstUpdates[TabIndex] = false;
        listViews[TabIndex].UpdateContent(
            coinTransitionType, useCoinAnimation ? coinAnimDuration : 0, showItemTransition, multiplierInfos, couponTargetValue, isFirstUpdate);
    }
}
