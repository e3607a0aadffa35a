namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Coupons for the shop's coin packs, to be taken.</summary>
public class CouponPopup : PopupBackable
{
    public bool RunAsFake { get; set; }

    public void Open(CouponInfo info)
    {
    }
}
