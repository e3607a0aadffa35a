namespace orvane.Client.IAP;

/// <summary>A product as the store bills it: what it is, what it costs here, and the receipt once it is paid.</summary>
public class BillingProduct
{
    /// <summary>The id under which the game sells it.</summary>
    public string id = "";

    public string storeSpecificId = "";

    /// <summary>The price as the store writes it for this player.</summary>
    public string localizedPriceString = "";

    public decimal localizedPrice;

    public string isoCurrencyCode = "";

    public string transactionID = "";

    public string receipt = "";
}
