namespace Pelmora.Server.Features.Bonuses;

/// <summary>What a player has of this room, as a part of the player's file.</summary>
public sealed class BonusState
{
    /// <summary>The day of the latest daily bonus, by the game's calendar.</summary>
    public long DailyBonusDay { get; set; }

    /// <summary>Days in a row with a daily bonus.</summary>
    public int DaysInARow { get; set; }

    /// <summary>When the player was last in the lobby, or 0.</summary>
    public long SeenAt { get; set; }

    /// <summary>How often on the day of <see cref="SeenAt"/>.</summary>
    public int VisitsThatDay { get; set; }

    public bool HasStartBonus { get; set; }

    public long GoldKeys { get; set; }

    public long EpicKeys { get; set; }

    /// <summary>When the next gold chest is free.</summary>
    public long FreeChestAt { get; set; }

    /// <summary>Gold chests opened towards epic ones.</summary>
    public int GoldOpened { get; set; }

    /// <summary>Epic chests opened towards top-dollar games.</summary>
    public int EpicOpened { get; set; }

    public DailyCount ChestFilms { get; set; } = new();

    public long FreeCoinsAt { get; set; }

    public DailyCount WheelFilms { get; set; } = new();

    /// <summary>Whether the player was shown the wheel that the next film turns.</summary>
    public bool HasWheel { get; set; }

    public TopDollarGame? TopDollar { get; set; }
}
