namespace Keltro.Popup;

using Keltro.User;
using SlotGame;

/// <summary>How a list wants a product shown, and whom the product tells.</summary>
/// <param name="multiplierInfos">Empty for anything but coin packs.</param>
/// <param name="coinAnimDuration">0 shows the amount at once.</param>
public sealed record ShopProductShowing(
    ShopCoinTransitionType coinTransitionType,
    IReadOnlyList<ShopCoinMultiplierInfo> multiplierInfos,
    bool showItemTransition,
    Action<ShopProductItemInfo> onBuyClick,
    Action onTimeOut,
    float coinAnimDuration,
    SceneObjectPool<SimpleRewardItem> shopBenefitsItemPool,
    VipClassType vipClassType);
