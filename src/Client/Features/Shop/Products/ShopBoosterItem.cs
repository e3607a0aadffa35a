/*
 * Adds a booster's picture and its remaining stock to the common product view. The common part is
 * drawn first, then the count left decides whether the booster is marked available and can be
 * bought.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>A booster, and how many of it can still be had today.</summary>
public class ShopBoosterItem : BaseShopProductItem
{
    /// <summary>In minutes.</summary>
    const long BOOSTER_DURATION_DAY1 = 1440, BOOSTER_DURATION_DAY3 = 4320;

    public VisibleToggle productImageVisibleToggle;
    public VisibleToggle availableVisibleToggle;
    public List<Text> availableTexts = [];

    public void UpdateContent(ShopBoosterItemInfo itemInfo, ShopProductShowing showing)
    {
        UpdateProduct(itemInfo, showing);
        // The sea type is tested before the duration, so a sea booster of 4320 minutes still gets
        // "SeaBooster"; the durations only tell the other types apart.
        productImageVisibleToggle.TurnOnByNameInMultiple(itemInfo switch
        {
            { type: ShopBoosterItemType.sea } => "SeaBooster",
            { value: BOOSTER_DURATION_DAY3 } => "LevelBooster3",
            { value: BOOSTER_DURATION_DAY1 } => "LevelBooster1",
            _ => "",
        });
        availableTexts.ForEach(text => text.Content = $"{itemInfo.purchaseCount}/{itemInfo.maxPurchaseCount}");
        availableVisibleToggle.IsOn = buyButton.Interactable = itemInfo.purchaseCount > 0;
    }
}
