namespace Keltro.User;

/// <summary>One rule by which VIP points are cut at the turn of a season.</summary>
public class VipResetInfo(VipResetData data)
{
    public int rangeIndex { get; } = data.range_index;

    /// <summary>What is left of the points, as a factor.</summary>
    public float coe { get; } = data.coe;

    /// <summary>In decimals, since 0.29 times 100 is less than 29 as a float.</summary>
    public int Percent => (int)((decimal)coe * 100);

    public int beginMonth { get; } = data.begin_month;

    public int endMonth { get; } = data.end_month;

    public long point { get; } = data.point;
}
