namespace Keltro.User;

using global::SlotGame;

/// <summary>What every view of a mission does to its numbers.</summary>
static class MissionNumbers
{
    const int ShownDigits = 3;

    /// <summary>The goal as it is shown, with three digits that count.</summary>
    public static long Ceil(long all) => MathUtils.Ceiling(all, ShownDigits);

    /// <summary>The sentence of the mission, or null when there is none.</summary>
    public static MissionFormatInfo? Describe(string? mission, long all, long requirement) =>
        string.IsNullOrEmpty(mission) ? null : new MissionFormatInfo(mission, Ceil(all), requirement);
}
