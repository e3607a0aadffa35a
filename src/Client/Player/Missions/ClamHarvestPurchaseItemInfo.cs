namespace Keltro.User;

using global::SlotGame;

/// <summary>A pack of pickaxes that is on sale.</summary>
public class ClamHarvestPurchaseItemInfo(PickaxPurchaseItemData data)
{
    public RewardType rewardType { get; } = RewardTypes.FromName(data.rwd);

    /// <summary>How many there are in it.</summary>
    public int val { get; } = data.val;

    public float price { get; } = data.price;

    public string itemID { get; } = data.itemid ?? "";

    public string priceCurrency { get; } = data.price.ToCurrency();
}
