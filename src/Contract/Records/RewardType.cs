namespace Keltro.User;

/// <summary>The kinds of reward; replies name a kind by its member's name.</summary>
public enum RewardType
{
    none = 0,
    coin = 1,
    pearl = 2,
    ticket = 3,
    golden = 4,
    obsidian = 5,
    xp_booster = 6,
    pearl_booster = 7,
    fish = 8,
    s_pickaxe = 9,
    g_pickaxe = 10,
    weekly_point = 11,
    coin_g_pickaxe = 12,
    coin_s_pickaxe = 13,
    mp_point = 14,
    mp_point_boost = 15,
    blitz_point = 16,
    vip_point = 17,
    lounge_point = 18,
    rand = 100,
}

/// <summary>Turns the reward names of replies into kinds, in one way for everybody.</summary>
public static class RewardTypes
{
    /// <summary>The kind of exactly that name, or none. (Enum.TryParse would take "3" or "coin,fish" as well.)</summary>
    public static RewardType FromName(string? name) =>
        name != null && Enum.IsDefined(typeof(RewardType), name) ? Enum.Parse<RewardType>(name) : RewardType.none;
}
