namespace Keltro.Popup;

/// <summary>Which of their amounts the products show.</summary>
public enum ShopCoinTransitionType
{
    None = 0,
    Reset = 1,
    Vip = 2,
    SaleOrCoupon = 3,
}
