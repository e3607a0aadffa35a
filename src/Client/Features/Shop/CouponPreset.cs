namespace Keltro.Popup;

using Pelmora.Engine;

/// <summary>Shows one coupon.</summary>
public class CouponPreset : Component
{
    public void Setup(int index, string target, string targetValueCurrency, int bonus, int count, Action<int>? onClick)
    {
    }
}
