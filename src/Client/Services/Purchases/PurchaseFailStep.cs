namespace Keltro;

/// <summary>Where a test lets the next purchase fail.</summary>
public enum PurchaseFailStep
{
    None = 0,
    StorePurchaseFail = 1,
    StorePurchaseAndQuit = 2,
    ExchangeFail = 3,
    ConsumeFail = 4,
}
