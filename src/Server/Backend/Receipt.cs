namespace Pelmora.Server.Backend;

using System.Security.Cryptography;
using System.Text;
using Pelmora.Contract;

/// <summary>A payment, with the keys that it has in the text of the receipt.</summary>
public sealed class Receipt
{
    public string orderId = "";
    public string packageName = "";

    /// <summary>The player as the maker's accounts know him.</summary>
    public string obfuscatedAccountId = "";

    public string productId = "";

    /// <summary>Unix milliseconds.</summary>
    public long purchaseTime;

    public int purchaseState;
    public string purchaseToken = "";

    /// <summary>The payment that a receipt tells of; null when this server hasn't signed it.</summary>
    public static Receipt? Read(ServerKey key, string text, string signature) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(signature), Encoding.UTF8.GetBytes(key.SignReceipt(text)))
            ? Wire.Read<Receipt>(text) : null;
}
