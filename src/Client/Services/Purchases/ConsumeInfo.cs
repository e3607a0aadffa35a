/*
 * Carries the store's answer to PurchaseSystem, which hands over UpdateResult as the callback and
 * waits on WaitForComplete.
 */
namespace Keltro;

using orvane.Client.IAP;
using SlotGame.CustomYield;

/// <summary>How closing a transaction at the store went.</summary>
public class ConsumeInfo
{
    public bool IsSuccess { get; private set; }

    public string Error { get; private set; } = "";

    public WaitForComplete WaitForComplete { get; } = new();

    public void UpdateResult(IAPResult result)
    {
        IsSuccess = result.IsSuccess();
        Error = result.Message ?? "";
        // Comes last, so that whoever waits finds both values set.
        WaitForComplete.Done();
    }
}
