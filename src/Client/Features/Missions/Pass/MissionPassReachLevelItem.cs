/*
 * Shows the level and price of one product and passes that product to the callback from Init when
 * it is pressed.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;

/// <summary>The card of a level that can be bought.</summary>
public class MissionPassReachLevelItem : Component
{
    public Text levelText;
    public Text priceText;

    Action<MissionPassLevelProductInfo>? onBuyClick;
    MissionPassLevelProductInfo? productInfo;

    public void Init(Action<MissionPassLevelProductInfo> onBuyClick) => this.onBuyClick = onBuyClick;

    public void UpdateContent(MissionPassLevelProductInfo levelInfo)
    {
        productInfo = levelInfo;
        levelText.Content = $"{levelInfo.level}";
        priceText.Content = MissionPassSellingPopup.PriceText(levelInfo.price);
    }

    /// <summary>
    /// UpdateContent must have run first, since it supplies the product that the callback receives.
    /// </summary>
    public void BuyClick() => onBuyClick?.Invoke(productInfo!);
}
