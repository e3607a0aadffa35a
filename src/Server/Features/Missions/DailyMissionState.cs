namespace Pelmora.Server.Features.Missions;

/// <summary>Where a player is in the missions of the day and the points of the week.</summary>
public sealed class DailyMissionState
{
    /// <summary>The day that the mission belongs to.</summary>
    public int Day { get; set; }

    /// <summary>From 1; 0 when all of the day are done.</summary>
    public int Step { get; set; }

    /// <summary>The step that was claimed last.</summary>
    public int ClaimedStep { get; set; }

    public Mission Mission { get; set; } = new();

    /// <summary>The week that the points belong to.</summary>
    public int Week { get; set; }

    /// <summary>Below 0 while points are on their way that have counted for the week before.</summary>
    public long WeeklyPoints { get; set; }

    public bool IsWeekClaimed { get; set; }

    /// <summary>Whether the prize of a week that has ended still waits.</summary>
    public bool IsFormerWeekFull { get; set; }
}
