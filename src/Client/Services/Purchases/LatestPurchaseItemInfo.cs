namespace Keltro;

/// <summary>What a receipt doesn't tell about its purchase, kept on the device for one that has to be finished later.</summary>
public class LatestPurchaseItemInfo
{
    public const int None = -1;

    public string itemID = "";
    public int offerID = None;
    public int shopOfferID = None;
    public int couponIndex = None;
    public string passType = "";
}
