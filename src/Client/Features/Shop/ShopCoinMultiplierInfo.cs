namespace Keltro.Popup;

/// <summary>A sale or coupon that raises the coins of the shop's packs.</summary>
public class ShopCoinMultiplierInfo
{
    public ShopCoinMultiplierTag tag;
    public float value;
    public string name = "";

    /// <summary>Null for a sale.</summary>
    public List<MultiplierAppliedCoinInfo>? appliedCoins;

    public MultiplierAppliedCoinInfo? GetAppliedCoinInfo(string itemID) => appliedCoins?.Find(info => info.itemid == itemID);
}
