namespace Keltro;

/// <summary>The VIP class and the points on the way to the next one.</summary>
public class VipData
{
    public int vip_class;
    public long xp;
    public long next_xp;
}

/// <summary>One rule by which VIP points are cut at the turn of a season.</summary>
public class VipResetData
{
    public int range_index;
    public float coe;
    public int begin_month;
    public int end_month;
    public long point;
}

/// <summary>What one VIP class multiplies, as rates.</summary>
public class VipBenefitTableData
{
    public int vip_class;
    public float coin_packages;
    public float vip_points;
    public float daily_bonus;
    public float daily_mission;
    public float mission_pass;
    public float tidor_blitz;
    public float clam_harvest;
    public float top_dollar;
    public float free_coins;
    public float gold_chest;
    public float epic_chest;
    public float sea;
    public bool vip_support;
}

/// <summary>The rate of one VIP benefit.</summary>
public class VipBenefitTableItemData
{
    public string? vip_class;
    public float bonus_rate;
}
