namespace Keltro;

using orvane.Client.IAP;

/// <summary>What the game server needs to know about one store transaction.</summary>
public class ProductInfo
{
    public BillingProduct? product;
    public string platform = "";
    public string transactionID = "";
    public string receipt = "";
    public string signature = "";
    public string currencyCode = "";

    /// <summary>The price times 100, cut off towards zero.</summary>
    public long priceMultiplied;

    public double priceOrigin;
}
