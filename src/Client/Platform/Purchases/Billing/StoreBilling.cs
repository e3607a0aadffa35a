/*
 * Keeps the billing that MobileStore initializes through: a LocalBilling made on first use,
 * dropped whenever World begins.
 */
namespace orvane.Client.IAP;

using Pelmora.Engine;

/// <summary>The billing in use.</summary>
public static class StoreBilling
{
    static IStoreBilling? current;

    static StoreBilling() => World.Beginning += () => current = null;

    public static IStoreBilling Current
    {
        get => current ??= new LocalBilling(BillingPopup.Ask);
        set => current = value;
    }
}
