namespace Pelmora.DevTools;

/// <summary>The day that <see cref="TestDailyMissionIcon"/> plays.</summary>
public enum TestDailyMissionType
{
    /// <summary>One step.</summary>
    Count1 = 0,

    /// <summary>Two steps, which fill the week's points.</summary>
    Count2 = 1,

    /// <summary>The last step, with spins that bring the point event nothing.</summary>
    Complete2 = 2,

    /// <summary>The last step, begun without a mission of the point event.</summary>
    Complete1 = 3,
}
