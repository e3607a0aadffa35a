namespace Keltro.User;

using System.Globalization;

/// <summary>One benefit of a VIP class, in the form its badge shows.</summary>
public struct VipBenefitTableItemInfo
{
    public float bonusRate;
    public VipBenefitTableItemDisplayType displayType;

    public VipBenefitTableItemInfo(float bonusRate, VipBenefitTableItemDisplayType displayType)
    {
        this.bonusRate = bonusRate;
        this.displayType = displayType;
    }

    public override readonly string ToString() =>
        displayType == VipBenefitTableItemDisplayType.mul
            ? string.Create(CultureInfo.InvariantCulture, $"X{bonusRate}")
            : string.Create(CultureInfo.InvariantCulture, $"+{(int)MathF.Round(bonusRate * 100f) - 100}%");
}

/// <summary>Whether a benefit is told as a factor or as a percentage on top.</summary>
public enum VipBenefitTableItemDisplayType
{
    none = 0,
    mul = 1,
    per = 2,
}
