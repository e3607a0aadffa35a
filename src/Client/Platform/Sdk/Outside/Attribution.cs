namespace orvane.Client;

using Pelmora.Engine;

/// <summary>Learns which advertisement has brought a player, and what became of him.</summary>
public interface IAttribution
{
    void SendEvent(string name, IReadOnlyDictionary<string, object> attributes);

    /// <summary>Something was bought in a store of the device.</summary>
    void SendPurchase(IAP.BillingProduct product) => SendRevenue(product.isoCurrencyCode, product.localizedPrice, product.receipt, "");

    void SendRevenue(string currency, decimal amount, string receipt, string signature) =>
        SendEvent("revenue", new Dictionary<string, object> { ["currency"] = currency, ["amount"] = amount, ["receipt"] = receipt, ["signature"] = signature });
}

/// <summary>The attribution service in use.</summary>
public static class Attribution
{
    static Attribution() => World.Beginning += () => Current = new NoAttribution();

    public static IAttribution Current { get; set; } = new NoAttribution();

    /// <summary>The values stay out of the log, since receipts can be among them.</summary>
    sealed class NoAttribution : IAttribution
    {
        public void SendEvent(string name, IReadOnlyDictionary<string, object> attributes) =>
            Pelmora.Engine.Log.Debug($"Event {name}({string.Join(", ", attributes.Keys)})");
    }
}
