namespace Keltro;

/// <summary>The clam event with both of its boards.</summary>
public class ClamHarvestData
{
    public long start_ts;
    public long end_ts;
    public ClamHarvestClamData? gold;
    public ClamHarvestClamData? silver;
    public PickaxPurchaseItemData[]? item;
}

/// <summary>One board of clams: which are open, and the pickaxes left.</summary>
public class ClamHarvestClamData
{
    public int clam_index;
    public int pickaxe;
    public int max_pickaxe;
    public CommonRewardData[]? reward;
}

/// <summary>What an opened clam held.</summary>
public class HarvestData
{
    public string? type;
    public int clam_index;
    public int pickaxe;
    public long remaining_bonus;
    public int use_pickaxe;
    public CommonRewardData[]? reward;
    public PickaxPurchaseItemData[]? item;
    public int mission_pass_step;
}

/// <summary>One package of pickaxes.</summary>
public class PickaxPurchaseItemData
{
    public string? rwd;
    public int val;
    public float price;
    public string? itemid;
}
