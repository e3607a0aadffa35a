namespace Keltro;

using System.Globalization;
using SlotGame;

/// <summary>A bonus on coin packs above a price.</summary>
public class CouponItemInfo
{
    const string Above = "above";
    const double Cent = 0.01;

    public CouponItemInfo(
        int id,
        int index,
        int bonusRate,
        string? target,
        long expireTime,
        int count,
        List<MultiplierAppliedCoinInfo>? appliedCoins,
        string? bannerImgUrl)
    {
        this.id = id;
        this.index = index;
        this.bonusRate = bonusRate;
        this.target = target ?? "";
        this.expireTime = expireTime;
        this.count = count;
        this.appliedCoins = appliedCoins;
        this.bannerImgUrl = bannerImgUrl ?? "";
        if (!this.target.StartsWith(Above, StringComparison.Ordinal) ||
            !int.TryParse(this.target.AsSpan(Above.Length), CultureInfo.InvariantCulture, out int price))
            return;
        targetValue = (float)(price - Cent);
        targetValueCurrency = targetValue.ToCurrency();
    }

    public int id { get; }

    /// <summary>The slot in which the shop shows it.</summary>
    public int index { get; internal set; }

    /// <summary>In percent.</summary>
    public int bonusRate { get; }

    /// <summary>"above" and a whole price, or something that this client doesn't know.</summary>
    public string target { get; }

    /// <summary>The price of the first pack that the coupon is good for: packs cost a cent less than a whole amount.</summary>
    public float targetValue { get; }

    public string? targetValueCurrency { get; }

    public long expireTime { get; }

    public long remainingSec { get; internal set; }

    public int count { get; }

    /// <summary>What each coin pack holds with the coupon; null for one that isn't taken yet.</summary>
    public List<MultiplierAppliedCoinInfo>? appliedCoins { get; }

    public string bannerImgUrl { get; }
}
