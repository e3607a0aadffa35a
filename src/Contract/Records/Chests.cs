namespace Keltro;

/// <summary>The keys of the gold chest.</summary>
public class GoldChestData
{
    public long free_ts;
    public long key;
}

/// <summary>The keys of the epic chest.</summary>
public class EpicChestData
{
    public long key;
    public int gold_chest_open_cnt;
}

/// <summary>When the golden bonus is due.</summary>
public class GoldenBonusData
{
    public long free_ts;
    public long key;
    public int unlock;
}

/// <summary>When the obsidian bonus is due.</summary>
public class ObsidianBonusData
{
    public long free_ts;
    public long key;
    public int times;
    public int unlock;
}

/// <summary>What the gold chest held.</summary>
public class GoldenRewardData
{
    public int fish;
    public long free_ts;
    public long key;
    public long bonus_coin;
    public int ads;
    public long vip_bonus;
    public float vip_rate;
}

/// <summary>What the epic chest held.</summary>
public class ObsidianRewardData
{
    public int fish;
    public int gold_chest_open_cnt;
    public long key;
    public long bonus_coin;
    public long vip_bonus;
    public float vip_rate;
    public bool buy;
    public float price;
}

/// <summary>How far the top-dollar bonus is.</summary>
public class TopDollarBonusData
{
    public int epic_chest_open_cnt;
}

/// <summary>The bought version of the top-dollar bonus.</summary>
public class TopDollarBonusDeluxeData
{
    public string? itemid;
    public float price;
    public long max;
}

/// <summary>Everything that the rewards center offers.</summary>
public class RewardsCenterData
{
    public GoldChestData? gold_chest;
    public EpicChestData? epic_chest;
    public FreeCoinsData? free;
    public TopDollarBonusData? topdollar;
}
