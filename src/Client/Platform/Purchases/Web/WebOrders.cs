namespace orvane.Client.IAP;

public class WebPurchaseData(string itemID, string itemInstanceID, string itemDisplayName)
{
    public string ItemID = itemID;
    public string ItemInstanceID = itemInstanceID;
    public string ItemDisplayName = itemDisplayName;
}

/// <summary>One product of Xsolla's list.</summary>
public class XsollaData
{
    public string? productId;
    public string? name;
    public string? description;
    public double price;
    public string? imageUrl;
}

/// <summary>One open order as OneStore's service tells it.</summary>
public class OneStoreRemainID
{
    public string? orderId;
    public string? itemCD;

    /// <summary>A whole number.</summary>
    public string? amtPay;
}

public class OneStorePurchaseData
{
    public string? ProductID;
    public int ProductPrice;
    public string? OrderID;
}

public class DeskoraPurchaseData
{
    public string? ProductID;
    public int ProductPrice;
    public string? OrderID;
}

public class XsollaPurcahseData
{
    public string? OrderID;
}

/// <summary>The open orders of a web store, or why there are none to tell.</summary>
public abstract class RemainData<T>
{
    public Result.ErrorCode ErrorCode;
    public string? ErrorMessage;
    public List<T> remianDataList = [];
}

public class OneStoreRemainData : RemainData<OneStorePurchaseData>;

public class XsollaRemainData : RemainData<XsollaPurcahseData>;
