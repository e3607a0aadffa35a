/*
 * Adapts MarkingStore to the Microsoft Store. The game's result carries a receipt recomposed by
 * GetBrisolReceiptData, whereas the backend validates the untouched one from the product.
 */
namespace orvane.Client.IAP;

using orvane.Client.Util;
using Pelmora.Contract;

/// <summary>The Microsoft Store.</summary>
public sealed class IAPMicrosoftStore() : MarkingStore("MICROSOFT STORE", shared)
{
    static readonly MobileStoreState shared = new();

    /// <summary>
    /// With 0 as base, the detail of a missing login is the bare error code.
    /// </summary>
    protected override int LoginErrorBase => 0;

    /// <summary>The receipt as the maker's payment service reads it. The order of the keys counts.</summary>
    public static string GetBrisolReceiptData(BillingProduct product)
    {
        // Insertion order gives country, payload, the receipt's other texts, price, currency.
        // Setting a key that exists replaces its value but keeps its place, so a price inside the
        // receipt becomes "0" where it stood.
        OrderedDictionary<string, string> composed = new() { ["country"] = Util.GetTwoLetterCountryCode ?? "" };
        foreach ((string key, string value) in GetReceiptData(product.receipt))
            composed[key] = value;
        composed["price"] = "0";
        composed["currency"] = product.isoCurrencyCode;
        return Wire.Write(composed);
    }

    protected override BillingConfiguration Configure(CatalogueItem[] products) => new("MicrosoftStore", products);

    protected override (string Signature, string? Transaction) ReceiptOf(BillingProduct product) => ("", GetBrisolReceiptData(product));

    protected override ValidateCall ProofOf(BillingProduct product) => new() { receipt = product.receipt };

    /// <summary>The payload first, then everything else.</summary>
    static IEnumerable<KeyValuePair<string, string>> GetReceiptData(string receipt)
    {
        Dictionary<string, string> texts = JsonTexts.TryParse(receipt, out _) ?? [];
        // Taken out so that it can return in front under its lower-case key and not appear twice.
        // An unreadable receipt or a missing payload yields an empty one.
        texts.Remove(nameof(WholeReceipt.Payload), out string? payload);
        return texts.Prepend(new("payload", payload ?? ""));
    }
}
