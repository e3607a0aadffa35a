namespace Pelmora.Server.Data.Missions;

/// <summary>Which pass a player has, the better the higher.</summary>
public enum MissionPassKind
{
    Free,

    /// <summary>Opens the bought lane.</summary>
    Mission,

    /// <summary>Also lifts the player by some steps, and makes mission points worth more.</summary>
    Boost,

    /// <summary>Also goes on after the last step of the others.</summary>
    Super,
}

/// <summary>What can be bought for the mission pass, in dollars.</summary>
public static class MissionPassProductTable
{
    /// <param name="Type">By the client's name for it.</param>
    /// <param name="Price">Shown as what it used to cost.</param>
    /// <param name="SalePrice">What is paid.</param>
    public readonly record struct Pass(MissionPassKind Kind, string Type, string Name, string ItemId, decimal Price, decimal SalePrice, int VipPoints);

    public static readonly Pass[] Passes =
    [
        new(MissionPassKind.Mission, "missionpass", "Mission Pass", "missionpass.mission", 4.99m, 2.49m, 500),
        new(MissionPassKind.Boost, "boostpass", "Boost Pass", "missionpass.boost", 9.99m, 4.99m, 1_000),
        new(MissionPassKind.Super, "superpass", "Super Pass", "missionpass.super", 15.99m, 7.99m, 1_600),
    ];

    /// <summary>Steps that come with the boost and the super pass.</summary>
    public const int BoostSteps = 20;

    /// <summary>What mission points are worth with the boost and the super pass.</summary>
    public const int BoostPercent = 150;

    /// <summary>Each lifts the player to a step that the next ten divide: the first to the next such step, the others to those after it.</summary>
    public static readonly (string ItemId, decimal Price, int VipPoints)[] Lifts =
        [("missionpass.l0", 2.99m, 90), ("missionpass.l1", 4.99m, 150), ("missionpass.l2", 6.99m, 210)];

    public const int LiftSteps = 10;
}
