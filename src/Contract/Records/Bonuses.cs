namespace Keltro;

/// <summary>One reward: its kind by name, and its amount.</summary>
public class CommonRewardData
{
    public string? rwd;
    public long val;

    public CommonRewardData()
    {
    }

    public CommonRewardData(string? rwd, long val)
    {
        this.rwd = rwd;
        this.val = val;
    }
}

/// <summary>A surprise that came with a spin.</summary>
public class RandomBonusData
{
    public int type;
    public int id;
    public long value;
    public int is_new;
    public long is_prize;

    public bool IsNew => is_new > 0;
    public bool IsPrize => is_prize > 0;
}

/// <summary>The bonuses that wait in the lobby.</summary>
public class CasinoBonusData
{
    public DailyBonusData? daily;
}

/// <summary>Whether the daily bonus can be had.</summary>
public class DailyBonusData
{
    public int available;
    public long claim_ts;
}

/// <summary>Free coins just taken, and the next ones.</summary>
public class FreeBonusClaimData
{
    public long coin;
    public FreeCoinsData? next;
}

/// <summary>When the sea can be cleaned and the fish fed.</summary>
public class OceanBonusData
{
    public long clean;
    public long clean_ts;
    public long max_feed;
    public long feed;
    public long feed_ts;
}

/// <summary>What cleaning or feeding brought.</summary>
public class OceanBonusClaimData
{
    public string? type;
    public long bonus;
}

/// <summary>A gift that a link from the fan page brought.</summary>
public class FanpageRewardData
{
    public string? rwd;
    public long val;
    public int is_mystery;
}

/// <summary>Whether an advertisement with a reward is at hand.</summary>
public class AdsCheckData
{
    public int dailycnt;
    public bool avail;
}

/// <summary>The wheel that the next advertisement turns.</summary>
public class AdsNextData
{
    public int dailycnt;
    public long[]? wheel;
}

/// <summary>What a watched advertisement brought.</summary>
public class AdsClaimData
{
    public long reward;
    public long coin;
}
