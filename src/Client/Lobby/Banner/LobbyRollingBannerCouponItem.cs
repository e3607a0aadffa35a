/*
 * Shows the player's coupons on one page, a preset for each group, and opens the coin shop when
 * clicked. Initialize, OnEnable and each change in the number of coupons lead to UpdateContent;
 * OnEnable thereby catches up on changes missed while the page was off.
 */
namespace Keltro.Lobby;

using Keltro.Popup;
using Keltro.User;
using SlotGame;

public sealed class LobbyRollingBannerCouponItem : LobbyRollingBannerBaseItem
{
    /// <summary>A ground for each number of coupons, from one on.</summary>
    public VisibleToggle couponBgVisibleToggle;
    public List<CouponPreset> couponPresets = [];

    /// <summary>
    /// The object joined in OnEnable, so that OnDisable leaves that very one.
    /// </summary>
    MyShopCoinCoupon? watched;

    static MyShopCoinCoupon Coupons => MyInfo.Shop.CoinCoupon;

    public override void Initialize(string? imageUrl, string? buttonStr)
    {
        base.Initialize(imageUrl, buttonStr);
        UpdateContent();
    }

    public override void OnClick()
    {
        base.OnClick();
        Popups.Shop(ShopProductItemType.Coin).Cache();
    }

    public override bool IsValid() => Coupons.InfoCount > 0;

    protected override void OnEnable()
    {
        watched = Coupons;
        watched.onCouponCountChanged += UpdateContent;
        UpdateContent();
    }

    protected override void OnDisable() => watched?.onCouponCountChanged -= UpdateContent;

    void UpdateContent()
    {
        if (!IsValid())
            return;
        // The grounds count from 0, so 3 coupons turn on number 2. The test above keeps the index
        // from becoming -1.
        couponBgVisibleToggle.TurnOnByIndexInMultiple(Coupons.InfoCount - 1);
        foreach ((int index, CouponPreset preset) in couponPresets.Index())
        {
            List<CouponItemInfo>? group = Coupons.GetInfos(index);
            preset.SceneObject.SetActive(group is { Count: > 0 });
            // The first coupon lends its target, value and bonus to the whole group; only the
            // counts are added up.
            if (group is [CouponItemInfo first, ..])
                preset.Setup(index, first.target, first.targetValueCurrency ?? "", first.bonusRate, group.Sum(coupon => coupon.count), null);
        }
    }
}
