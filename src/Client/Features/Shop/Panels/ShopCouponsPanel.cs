/*
 * Manages the coupon slots of the shop's coin tab and the one choice among them, which lives in
 * Coupons.CurrInfoIndex. UpdateCoupon remembers the choice, clears it and refills the slots;
 * SelectHighestCoupon and SelectCurrentCoupon call it and then choose again. Clicks go through
 * SelectCoupon, which also sets the presets to On or Off. OnCouponSelected fires after clicks and
 * after both reselecting methods, but not from SelectCoupon or UpdateCoupon themselves.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.UI;
using Keltro.User;
using SlotGame.Sound;

/// <summary>The player's coupons, of which he chooses one or none.</summary>
public class ShopCouponsPanel : BaseShopPopupContentPanel
{
    const int NoCoupon = -1;

    /// <summary>By slot.</summary>
    public List<CouponPreset> couponPresets = [];

    public SoundPlayer couponOffSFX;

    /// <summary>
    /// The object subscribed to in OnEnable, kept so that OnDisable leaves the same one even if
    /// MyInfo has changed.
    /// </summary>
    MyShopCoinCoupon? heard;
    int highestIndex;
    /// <summary>
    /// The choice as it was before the last UpdateCoupon, or NoCoupon.
    /// </summary>
    int previousIndex;

    public Action? OnCouponSelected { get; set; }

    static MyShopCoinCoupon Coupons => MyInfo.Shop.CoinCoupon;

    public override void Init() => couponPresets.ForEach(preset => preset.SetState(CouponPresetState.Empty));

    public override void UpdateTab(int tabIndex, List<bool> tabVisibles)
    {
        base.UpdateTab(tabIndex, tabVisibles);
        SceneObject.SetActive(tabIndex == (int)ShopProductItemType.Coin);
    }

    public override IEnumerator UpdateContent(UpdateContentType updateType)
    {
        UpdateTime();
        yield break;
    }

    /// <summary>What the player has chosen before goes first.</summary>
    public void SelectHighestCoupon()
    {
        UpdateCoupon();
        SelectIfHeld(previousIndex == NoCoupon ? highestIndex : previousIndex);
    }

    public void SelectCurrentCoupon()
    {
        UpdateCoupon();
        SelectIfHeld(previousIndex);
    }

    /// <summary>Choosing the chosen one puts it back.</summary>
    public void SelectCoupon(int targetIndex)
    {
        // With slot 2 chosen, choosing 2 again gives -1 and every held slot turns Off, while
        // choosing 1 moves the choice there.
        Coupons.CurrInfoIndex = targetIndex == Coupons.CurrInfoIndex ? NoCoupon : targetIndex;
        // Empty slots are left alone: they hold no coupon, and their index may stem from an
        // earlier one.
        foreach (CouponPreset preset in couponPresets.Where(preset => preset.State != CouponPresetState.Empty))
            preset.SetState(preset.index == Coupons.CurrInfoIndex ? CouponPresetState.On : CouponPresetState.Off);
        if (!couponPresets.Exists(preset => preset.State == CouponPresetState.On))
            couponOffSFX.Play();
    }

    /// <summary>Fills the slots anew, with none chosen.</summary>
    public void UpdateCoupon()
    {
        previousIndex = Coupons.CurrInfoIndex;
        // The choice must be cleared before anything is chosen again, because SelectCoupon would
        // take the same index as a wish to put the coupon back.
        Coupons.CurrInfoIndex = NoCoupon;
        highestIndex = NoCoupon;
        // Only a strictly higher rate replaces the best, so of rates 20, 50 and 50 the first 50
        // wins, and a rate of 0 is never picked.
        int bestRate = 0;
        for (int i = 0; i < couponPresets.Count; i++)
        {
            // The pattern fails for null and for an empty group, and both make the slot empty.
            if (Coupons.GetInfos(i) is not [var coupon, ..] group)
            {
                couponPresets[i].SetState(CouponPresetState.Empty);
                continue;
            }
            if (coupon.bonusRate > bestRate)
            {
                highestIndex = coupon.index;
                bestRate = coupon.bonusRate;
            }
            // The first coupon of a group supplies the terms, and the counts are added up: a group
            // holding 2 and 1 shows 3.
            couponPresets[i].Setup(i, coupon.target, coupon.targetValueCurrency, coupon.bonusRate, group.Sum(held => held.count), OnClickCoupon);
            couponPresets[i].SetState(CouponPresetState.Off);
        }
    }

    public void UpdateTime()
    {
        for (int i = 0; i < couponPresets.Count; i++)
        {
            if (Coupons.GetInfos(i) is [var coupon, ..])
                couponPresets[i].UpdateTime(coupon.remainingSec);
        }
    }

    /// <summary>While hidden it misses nothing: the slots are filled anew whenever it shows.</summary>
    protected override void OnEnable()
    {
        heard = Coupons;
        heard.onTimeUpdated += UpdateTime;
        // When a coupon runs out the slots are refilled, and the current choice survives only if
        // its slot still holds one.
        heard.onTimesUp += SelectCurrentCoupon;
    }

    protected override void OnDisable()
    {
        heard!.onTimeUpdated -= UpdateTime;
        heard.onTimesUp -= SelectCurrentCoupon;
    }

    void SelectIfHeld(int index)
    {
        // An index of -1 finds no preset, so nothing gets chosen. The callback below runs
        // regardless, since UpdateCoupon has already dropped the old choice.
        if (couponPresets.ElementAtOrDefault(index) is { State: not CouponPresetState.Empty })
            SelectCoupon(index);
        OnCouponSelected?.Invoke();
    }

    void OnClickCoupon(int index)
    {
        SelectCoupon(index);
        OnCouponSelected?.Invoke();
    }
}
