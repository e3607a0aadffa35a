namespace orvane.Client.IAP;

/// <summary>A product on a store's list.</summary>
public class StoreProduct
{
    public string? Store;
    public string? ItemID;
    public string? Despcription;
    public double PurchasePrice;
    public string? ImageURL;
}
