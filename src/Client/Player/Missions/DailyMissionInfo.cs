/*
 * Holds one accepted answer as an unchanging snapshot, which MyDailyMission replaces whole.
 */
namespace Keltro.User;

/// <summary>The daily mission of the moment.</summary>
public class DailyMissionInfo(int step, long curr, long all, long requirement, string? mission, List<RewardInfo>? rewardInfos)
{
    public int step { get; } = step;

    public long curr { get; } = curr;

    public long all { get; } = all;

    public long ceiledAll { get; } = MissionNumbers.Ceil(all);

    public List<RewardInfo>? rewardInfos { get; } = rewardInfos;

    /// <summary>
    /// Null for a null or empty mission name; its goal is rounded like ceiledAll, while all stays
    /// exact.
    /// </summary>
    public MissionFormatInfo? missionFormatInfo { get; } = MissionNumbers.Describe(mission, all, requirement);
}
