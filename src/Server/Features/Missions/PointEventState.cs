namespace Pelmora.Server.Features.Missions;

/// <summary>Where a player is in the point event.</summary>
public sealed class PointEventState
{
    /// <summary>The season that the points belong to.</summary>
    public int Season { get; set; }

    /// <summary>The step that the player is working on, from 1.</summary>
    public int Step { get; set; } = 1;

    /// <summary>Towards the end of the step. On the last step they go on growing until its reward is taken.</summary>
    public long Points { get; set; }

    /// <summary>The steps whose reward was taken.</summary>
    public SortedSet<int> Taken { get; set; } = [];

    /// <summary>The day that the missions belong to.</summary>
    public int Day { get; set; }

    public List<MachineMission> Missions { get; set; } = [];
}

/// <summary>A mission that only counts on one machine.</summary>
public sealed class MachineMission
{
    public int Machine { get; set; }

    /// <summary>How many were done on this machine today.</summary>
    public int Done { get; set; }

    public Mission Mission { get; set; } = new();
}
