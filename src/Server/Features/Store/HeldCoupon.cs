namespace Pelmora.Server.Features.Store;

/// <summary>A coupon that a player has taken.</summary>
public sealed class HeldCoupon
{
    public int Id { get; set; }

    /// <summary>Where the shop shows it, from 0. Coupons that do the same share a place.</summary>
    public int Place { get; set; }

    public int Percent { get; set; }

    public string Target { get; set; } = "";

    public int Count { get; set; }

    public long Ends { get; set; }
}
