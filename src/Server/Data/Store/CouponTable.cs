namespace Pelmora.Server.Data.Store;

/// <summary>Coupons for coin packages, which players are given now and then. The shop has room for two kinds at a time.</summary>
public static class CouponTable
{
    /// <param name="Every">Days from one to the next.</param>
    /// <param name="Hours">How long it can be used once it is taken.</param>
    /// <param name="FromLevel">The player's level from which it is given.</param>
    public sealed record Row(int Id, int Every, int Hours, int FromLevel, params Coupon[] Coupons);

    /// <param name="Percent">Of coins on top.</param>
    /// <param name="Target">"all", or "above" and a price in whole dollars, of which a cent may be missing.</param>
    public readonly record struct Coupon(int Percent, string Target, int Count);

    public const string AnyPurchase = "all", Above = "above";

    public static readonly Row[] All =
    [
        new(1, 7, 72, 2, new Coupon(50, AnyPurchase, 1)),
        new(2, 30, 168, 10, new Coupon(100, Above + "20", 1)),
    ];

    /// <summary>How many kinds can be held at a time.</summary>
    public const int Places = 2;
}
