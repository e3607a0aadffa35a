/*
 * Carries the replies to bonus, ad and reward requests as plain data without logic. Each reply
 * extends ClientResponse, directly or through GameResponse, which adds slotid, so a caller checks
 * isSuccess and ret == 0 before it reads the payload. Payload objects and arrays are nullable and
 * need their own test even then.
 */
namespace Keltro.Net.Client;

/// <summary>Answers "casino_bonus".</summary>
public class CasinoBonusResponse : ClientResponse
{
    public CasinoBonusData? data;
}

/// <summary>Answers "daily_bonus_claim".</summary>
public class DailyBonusClaimResponse : ClientResponse
{
    /// <summary>
    /// Plain numbers like this one start at 0, so a value that was never filled in reads the same
    /// as a real zero.
    /// </summary>
    public long daily_bonus;
    public long coin_per_streak;
    public long streak_max;
    public long streak_day;
    public long streak_bonus;
    public long starting_coin;
    public long fish_cnt;
    public long fish_bonus;
    public long vip_bonus;
    public float vip_rate;
    public string? vip_rate_type;
    public long limit_fish_cnt;
    public DailyBonusRewardData[]? reward;
}

/// <summary>Answers "welcome_back_claim".</summary>
public class WelcomeBackClaimResponse : ClientResponse
{
    /// <summary>
    /// Types and values come as two separate arrays, not as objects like the daily bonus rewards;
    /// either can be null, so check both, and their lengths, before using one index for the two.
    /// </summary>
    public int[]? type;
    public long[]? value;
}

/// <summary>Answers "free_bonus_claim".</summary>
public class FreeBonusClaimResponse : ClientResponse
{
    public FreeBonusClaimData? data;
}

/// <summary>Answers "fan_page_reward".</summary>
public class FanpageRewardResponse : ClientResponse
{
    public FanpageRewardData? data;
}

/// <summary>Answers "ads_check".</summary>
public class AdsCheckResponse : GameResponse
{
    public AdsCheckData? data;
}

/// <summary>Answers "ads_next".</summary>
public class AdsNextResponse : GameResponse
{
    public AdsNextData? data;
}

/// <summary>Answers "ads_claim".</summary>
public class AdsClaimResponse : GameResponse
{
    public AdsClaimData? data;
}

/// <summary>Answers "reward_center".</summary>
public class RewardsCenterResponse : ClientResponse
{
    public RewardsCenterData? data;
}

/// <summary>Answers "golden_reward".</summary>
public class GoldenRewardResponse : GameResponse
{
    public GoldenRewardData? data;
}

/// <summary>Answers "obsidian_reward".</summary>
public class ObsidianRewardResponse : GameResponse
{
    public ObsidianRewardData? data;
}

/// <summary>Answers "topdollar_bonus".</summary>
public class TopDollarBonusResponse : ClientResponse
{
    public int mode;
    public float vip;
    public long coin;
    public long reward;
    public long[]? extras;
    public TopDollarBonusDeluxeData? deluxe;
}

/// <summary>One gift on top of the daily bonus.</summary>
public class DailyBonusRewardData
{
    /// <summary>
    /// Holds the name of a kind, not its number: RewardTypes.FromName turns "pearl" into
    /// RewardType.pearl (2), but null, "Pearl" or an unknown name into none.
    /// </summary>
    public string? rwd;
    public long val;
}
