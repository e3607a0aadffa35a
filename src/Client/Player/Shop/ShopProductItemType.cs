namespace Keltro.User;

/// <summary>What a shop product is, and on which tab of the shop it stands.</summary>
public enum ShopProductItemType
{
    None = -1,
    Coin = 0,
    Offer = 1,
    Booster = 2,
}
