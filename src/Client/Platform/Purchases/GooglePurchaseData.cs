namespace orvane.Client.IAP;

using Pelmora.Contract;

/// <summary>The receipt of one purchase, with the texts inside it read.</summary>
public class GooglePurchaseData : WholeReceipt
{
    public PayloadData PayloadData = new();

    /// <summary>What can't be read stays empty, and the game's server then refuses it.</summary>
    public static GooglePurchaseData FromJson(string json)
    {
        GooglePurchaseData data = Read<GooglePurchaseData>(json);
        data.PayloadData = Read<PayloadData>(data.Payload);
        data.PayloadData.JsonData = Read<ItemJsonData>(data.PayloadData.json);
        return data;
    }

    internal static T Read<T>(string json) where T : class, new()
    {
        try
        {
            return Wire.Read<T>(json);
        }
        catch (WireException)
        {
            return new T();
        }
    }
}

public class PayloadData : SignedReceipt
{
    public ItemJsonData JsonData = new();
}

/// <summary>The purchase as the store has signed it.</summary>
public class ItemJsonData
{
    public string? orderId;
    public string? packageName;

    /// <summary>The backend's id of the player who paid.</summary>
    public string? obfuscatedAccountId;

    public string? productId;
    public long purchaseTime;
    public int purchaseState;
    public string? purchaseToken;
}
