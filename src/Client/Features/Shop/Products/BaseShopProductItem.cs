/*
 * Draws the part that coin packs, offers and boosters share: tags, coins, benefits, price and the
 * buy button. A derived view calls UpdateProduct first, which keeps the info and the showing for
 * later taps. The tags are settled before the coins, because the number of tags that show decides
 * whether the old amount appears. The amount last shown is kept in the product's info, so the next
 * draw counts on from there.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>One product: its coins, what comes with them, and its price.</summary>
public abstract class BaseShopProductItem : Component
{
    public List<ShopProductMultiplierItem> multiplierTagItems = [];
    public AnimatorParser? multiplierTagOnAnimation;

    /// <summary>None for what holds no coins.</summary>
    public Text? coinText;

    public Text? coinWasText;
    public ShopProductBenefitsBoard benefitsBoard;
    public Button buyButton;
    public Text priceText;
    public SoundPlayer? coinSound;
    public AnimatorParser onAnimation;

    ShopProductItemInfo? itemInfo;

    public RectTransform CachedTransform => RectTransform;

    protected ShopProductShowing? Showing { get; private set; }

    public void BuyClick() => Showing?.onBuyClick(itemInfo!);

    protected void UpdateProduct(ShopProductItemInfo itemInfo, ShopProductShowing showing)
    {
        this.itemInfo = itemInfo;
        Showing = showing;
        if (showing.showItemTransition)
            onAnimation.SetTrigger();
        bool isDiscounted = UpdateMultiplierTags(itemInfo, showing) > 0;
        if (isDiscounted && showing.coinAnimDuration > 0)
            multiplierTagOnAnimation.OrNull()?.SetTrigger();
        UpdateCoins(itemInfo, showing, isDiscounted);
        benefitsBoard.UpdateContent(showing.shopBenefitsItemPool, itemInfo.rewardInfos, showing.vipClassType);
        priceText.Content = itemInfo.priceCurrency;
    }

    /// <returns>How many show.</returns>
    int UpdateMultiplierTags(ShopProductItemInfo info, ShopProductShowing showing)
    {
        int activeMultiplierCount = 0;
        foreach (ShopProductMultiplierItem tag in multiplierTagItems)
        {
            // Only an entry with isActivated false rules a multiplier out. A null entry passes,
            // which is how a sale, having no list of applied coins, reaches all products. If two
            // multipliers carry the same tag, the later one gives the text.
            ShopCoinMultiplierInfo? multiplier = showing.multiplierInfos.LastOrDefault(
                multiplier => multiplier.tag == tag.multiplierTag && multiplier.GetAppliedCoinInfo(info.itemID) is not { isActivated: false });
            tag.SceneObject.SetActive(multiplier is not null);
            if (multiplier is null)
                continue;
            tag.valueText.Content = multiplier.name;
            activeMultiplierCount++;
        }
        return activeMultiplierCount;
    }

    void UpdateCoins(ShopProductItemInfo info, ShopProductShowing showing, bool isDiscounted)
    {
        coinWasText.OrNull()?.SceneObject.SetActive(isDiscounted);
        coinWasText.SetNumber(info.coinVip, true);
        // None and SaleOrCoupon share the last arm: with coin 1000 and coinCoupon 1500 it gives
        // 1500, with coinCoupon 0 it gives 1000.
        long amount = showing.coinTransitionType switch
        {
            ShopCoinTransitionType.Reset => info.coinOrigin,
            ShopCoinTransitionType.Vip => info.coinVip,
            _ => info.coinCoupon > 0 ? info.coinCoupon : info.coin,
        };
        // Puts the last shown amount in place first, so that the timed call below has its starting
        // point.
        coinText.SetNumber(info.cachedCoin, true);
        coinText.SetNumber(amount, true, showing.coinAnimDuration, EasingFunction.Ease.Linear);
        if (showing.coinAnimDuration > 0 && (info.cachedCoin < amount || isDiscounted))
            coinSound.OrNull()?.Play();
        // Stored in the info and not in the view, since a row can be reused for another product.
        info.cachedCoin = amount;
    }
}
