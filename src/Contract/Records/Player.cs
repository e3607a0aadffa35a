namespace Keltro;

/// <summary>The balances and the standing of the player.</summary>
public class UserData
{
    public LevelData? level;
    public long coin;
    public long pearl;
    public long ticket;
    public long spins;
    public long pearl_booster_end_ts;
    public AlarmsData? alarms;
    public int vip_class;
    public long vip_reset_ts;
}

/// <summary>Where the player stands on the level ladder, and what a level-up has just brought.</summary>
public class LevelData
{
    public long current;
    public double xp;
    public double xp_base;
    public double next_xp;
    public long levelup_bonus;
    public long levelup_bonus_added;
    public int vip_class;
    public long vip_point;
    public string? unlock_swimmer;
    public long max_bet;
    public bool any_bet;
    public string? unlock_slot;
    public long booster_end_ts;
    public RandomBonusData? random_bonus;
    public GrowthData? growth;
}

/// <summary>What grew with a level-up, for the popup that tells about it.</summary>
public class GrowthData
{
    public int shop;
    public int daily;
    public int free;
    public int feed;
    public int chest;
    public int congrat;

    public bool IsValid => shop > 0 || daily > 0 || free > 0 || feed > 0 || chest > 0 || congrat > 0;
}

/// <summary>Counts behind the red dots of the menus.</summary>
public class AlarmsData
{
    public long inbox;
}

/// <summary>The profile as its owner sees it.</summary>
public class ProfileData
{
    public string? nick;
    public int pic_num = -1;
    public string? pic_url;
    public int level;
    public int seas;
    public long max_win;
    public long tot_win;
    public long clap_sent;
    public VipResetData[]? vip_reset;
    public VipData? vip;
    public VipBenefitTableData[]? vip_benefit;
}

/// <summary>How often the client asks for news, in seconds.</summary>
public class TimeData
{
    public float poll;
    public float check_poll;
}

/// <summary>The coins that a new player starts with.</summary>
public class StartBonusData
{
    public long coin;
}

/// <summary>The machine on which the tutorial takes place.</summary>
public class TutorialSlotData
{
    public string? slotid;
    public int back_to_slot_after_swimmer_tuto;
}

/// <summary>Settings of the player that the server keeps.</summary>
public class SettingData
{
    public string[]? fields;
    public string[]? values;
}
