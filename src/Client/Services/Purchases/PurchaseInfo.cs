namespace Keltro;

using SlotGame.CustomYield;

/// <summary>How one purchase in the store went.</summary>
public class PurchaseInfo
{
    /// <summary>Null until the store has taken the money.</summary>
    public ProductInfo? ProductInfo { get; protected set; }

    public bool IsSuccess { get; protected set; }

    public string Error { get; protected set; } = "";

    public WaitForComplete WaitForComplete { get; } = new();

    public bool IsDuplicateTransaction => Error == "DuplicateTransaction";

    public bool IsUserCancelled => Error == "UserCancelled";
}
