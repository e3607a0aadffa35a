namespace Pelmora.Contract;

/// <summary>A receipt as the store hands it to the game.</summary>
public class WholeReceipt
{
    public string Store = "";
    public string TransactionID = "";

    /// <summary>A <see cref="SignedReceipt"/> as a JSON text.</summary>
    public string Payload = "";
}

public class SignedReceipt
{
    /// <summary>The purchase, character for character as it was signed.</summary>
    public string json = "";

    public string signature = "";
}
