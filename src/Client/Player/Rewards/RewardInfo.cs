namespace Keltro.User;

using System.Globalization;
using SlotGame;

/// <summary>One reward as views and effects pass it on. Made by the thousand, so they are lent out of a pool.</summary>
public class RewardInfo
{
    static readonly ObjectPool<RewardInfo> pool = new(10, () => new RewardInfo(), autoPooling: true);

    public RewardType type;
    public long value;

    /// <summary>What else comes with it, such as the pickaxes that were used.</summary>
    public long additionalValue;
    public bool skipEffect;

    /// <summary>The look of the reward; higher ones come first.</summary>
    public int skinIndex;

    public RewardInfo()
    {
    }

    public RewardInfo(RewardType type, long value, long additionalValue, bool skipEffect, int skinIndex) =>
        Set(type, value, additionalValue, skipEffect, skinIndex);

    public RewardInfo(string? typeName, long value)
    {
        type = RewardTypes.FromName(typeName);
        this.value = value;
    }

    public static RewardInfo New(RewardType type, long value, long additionalValue = 0, bool skipEffect = false, int skinIndex = 0)
    {
        RewardInfo info = pool.Get();
        info.Set(type, value, additionalValue, skipEffect, skinIndex);
        return info;
    }

    public RewardInfo Clone() => New(type, value, additionalValue, skipEffect, skinIndex);

    /// <summary>Gives the object back; it belongs to somebody else from then on.</summary>
    public void Release() => pool.Return(this);

    public bool IsCoinType() => type is RewardType.coin or RewardType.coin_g_pickaxe or RewardType.coin_s_pickaxe;

    public bool IsValid() => type != RewardType.none && value > 0;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{type}:{value}");

    /// <summary>The same reward, however it is shown.</summary>
    public override bool Equals(object? other) =>
        other is RewardInfo info && info.type == type && info.value == value && info.additionalValue == additionalValue;

    public override int GetHashCode() => HashCode.Combine(type, value, additionalValue);

    void Set(RewardType type, long value, long additionalValue, bool skipEffect, int skinIndex)
    {
        this.type = type;
        this.value = value;
        this.additionalValue = additionalValue;
        this.skipEffect = skipEffect;
        this.skinIndex = skinIndex;
    }
}
