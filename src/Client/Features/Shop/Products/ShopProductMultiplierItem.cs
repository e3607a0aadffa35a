namespace Keltro.Popup;

using Pelmora.Engine;

/// <summary>The tag of a sale or coupon on a product.</summary>
public class ShopProductMultiplierItem : Component
{
    public ShopCoinMultiplierTag multiplierTag;
    public Text valueText;
}
