namespace Keltro.User;

/// <summary>In which order rewards are shown, by the names of their kinds.</summary>
public enum RewardOrder
{
    none = 0,
    coin_g_pickaxe = 1,
    coin_s_pickaxe = 2,
    coin = 3,
    pearl = 4,
    ticket = 5,
    obsidian = 6,
    golden = 7,
    fish = 8,
    xp_booster = 9,
    pearl_booster = 10,
    mp_point = 11,
    mp_point_boost = 12,
    weekly_point = 13,
    blitz_point = 14,
    g_pickaxe = 15,
    s_pickaxe = 16,
    vip_point = 17,
    lounge_point = 18,
}
