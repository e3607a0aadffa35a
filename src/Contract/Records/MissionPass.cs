namespace Keltro;

/// <summary>The mission pass of the season, with its free and bought lanes.</summary>
public class MissionPassData
{
    public long end_ts;
    public int season;
    public int step;
    public long curr;
    public long all;
    public MissionPassSuperItemData? super;
    public MissionPassItemData? free;
    public MissionPassBuyItemData? buy;
}

/// <summary>One lane of the pass, as parallel columns.</summary>
public class MissionPassItemData
{
    public string[]? types;
    public long[]? values;
    public int[]? status;
}

/// <summary>The lane that has to be bought, and what it costs.</summary>
public class MissionPassBuyItemData : MissionPassItemData
{
    public float missionpass_price;
    public MissionPassBuyItemProductData[]? items;
    public bool missionpass;
    public bool boostpass;
    public bool superpass;
    public MissionPassReachLevelData[]? reach_level;
}

/// <summary>One product that opens the bought lane.</summary>
public class MissionPassBuyItemProductData
{
    public string? type;
    public string? itemid;
    public float sale_price;
    public float price;
    public long vip_point;
    public long lounge_point;
}

/// <summary>A product that lifts the player to a step of the pass.</summary>
public class MissionPassReachLevelData
{
    public string? itemid;
    public int level;
    public float price;
    public long vip_point;
}

/// <summary>The rewards that only the super pass adds.</summary>
public class MissionPassSuperItemData
{
    public string[]? types;
    public long[]? values;
}

/// <summary>One reward taken from the pass.</summary>
public class MissionPassClaimData
{
    public int n;
    public string? rwd;
    public long val;
    public long val2;
}
