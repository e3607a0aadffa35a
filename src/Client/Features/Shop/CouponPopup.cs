/*
 * Shows the coupons of an offer in the slots they will take in the shop, and claims them when the
 * player redeems. The public methods only put states in a queue, and each state except None has a
 * routine here of the same name. Open goes through Reset, Setup and LoadImage; Redeem claims and
 * then releases. The popup really closes only in the Release state.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.UI;
using Keltro.User;
using Nibo.System;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

public enum CouponPopupState
{
    Reset = 0,
    Setup = 1,
    LoadImage = 2,
    Redeem = 3,
    Release = 4,
    None = 5,
}

/// <summary>Coupons for the shop's coin packs, to be taken.</summary>
public class CouponPopup : PopupBackable
{
    const string OpenTrigger = "Open";

    public ImageLoader imageLoader;

    /// <summary>By the slot that a coupon will have in the shop.</summary>
    public List<CouponPreset> couponPresets = [];

    public Button redeemButton;
    [Plays(OpenTrigger)] public Animator animator;
    public SoundPlayer? openSFX;

    StateQueue<CouponPopupState>? stateQueue;
    CouponInfo info;

    /// <summary>Set by test scenes.</summary>
    public bool RunAsFake { get; set; }

    StateQueue<CouponPopupState> States => stateQueue ??= new(this);

    public void Open(CouponInfo info)
    {
        this.info = info;
        States.Set(CouponPopupState.Reset);
        States.Add(CouponPopupState.Setup);
        States.Add(CouponPopupState.LoadImage);
    }

    public void Redeem()
    {
        States.Add(CouponPopupState.Redeem);
        States.Add(CouponPopupState.Release);
    }

    /// <summary>
    /// Closing is queued like any other step; ReleaseRoutine calls the base class.
    /// </summary>
    public override void Close() => States.Add(CouponPopupState.Release);

    public override bool CanBack() => !Popups.IsLoading();

    public void OpenErrorPopup(string message)
    {
        // Redeem has already queued a Release behind itself, so the queue is reset before the
        // error is shown. Closing the error then queues the release anew.
        States.Reset();
        Popups.Error(message, ErrorPopup.ActionType.None).OnClose(Close);
    }

    IEnumerator ResetRoutine()
    {
        redeemButton.Interactable = true;
        imageLoader.Blank();
        couponPresets.ForEach(preset => preset.SceneObject.SetActive(false));
        yield break;
    }

    IEnumerator SetupRoutine()
    {
        MyShopCoinCoupon held = MyInfo.Shop.CoinCoupon;
        // Must come before the loop, which asks for merge indexes and merges coupon by coupon.
        held.PrepareMerge();
        foreach (CouponItemInfo item in info.itemInfos)
        {
            int index = held.GetMergeIndex(item.target, item.bonusRate);
            // With three presets, a coupon given index 3 has no slot and is neither merged nor
            // shown.
            if (index >= couponPresets.Count)
                continue;
            held.Merge(index, item);
            couponPresets[index].SceneObject.SetActive(true);
            couponPresets[index].Setup(index, item.target, item.targetValueCurrency, item.bonusRate, item.count, null);
        }
        yield break;
    }

    IEnumerator LoadImageRoutine()
    {
        // The opening animation and sound wait for the load, so the popup doesn't open on the
        // blank image from ResetRoutine.
        yield return imageLoader.LoadBehindIndicator(info.imgUrl);
        animator.SetTrigger(OpenTrigger);
        openSFX.OrNull()?.Play();
    }

    IEnumerator RedeemRoutine()
    {
        // Blocks a second claim while the request runs; ResetRoutine enables the button again at
        // the next Open.
        redeemButton.Interactable = false;
        IRequest<ClientResponse> request = RunAsFake ? FakeHttpRequester.Instance.CouponClaim() : NetworkSystem.HTTPRequester.CouponClaim(info.id);
        yield return request.Take(_ => MyInfo.Shop.CoinCoupon.IsCouponClaimed = true, OpenErrorPopup);
    }

    IEnumerator ReleaseRoutine()
    {
        base.Close();
        yield break;
    }
}
