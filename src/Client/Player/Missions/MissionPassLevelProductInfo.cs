namespace Keltro.User;

/// <summary>A product that lifts the player to a step of the pass.</summary>
public class MissionPassLevelProductInfo(MissionPassReachLevelData data)
{
    public string itemID { get; } = data.itemid ?? "";

    public int level { get; } = data.level;

    public float price { get; } = data.price;
}
