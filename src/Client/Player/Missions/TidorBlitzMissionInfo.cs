/*
 * Holds one mission as the server described it. Only curr moves later, when a slot's reply reports
 * progress to MyTidorBlitz, and Clone makes a copy that such a move doesn't reach.
 */
namespace Keltro.User;

/// <summary>One mission of the point event, played on one slot.</summary>
public class TidorBlitzMissionInfo(
    int slotID,
    string? mission,
    long curr,
    long all,
    long requirement,
    int status,
    List<RewardInfo>? rewardInfos,
    int difficulty)
{
    public int slotID { get; } = slotID;

    public string mission { get; } = mission ?? "";

    /// <summary>
    /// Capped at the goal, because IsReached asks for equality: 120 of 100 is kept as 100 and
    /// counts as reached.
    /// </summary>
    public long curr { get; internal set; } = Math.Min(curr, all);

    public long all { get; } = all;

    public long ceiledAll { get; } = MissionNumbers.Ceil(all);

    public long requirement { get; } = requirement;

    public int status { get; } = status;

    public MissionFormatInfo? missionFormatInfo { get; } = MissionNumbers.Describe(mission, all, requirement);

    public List<RewardInfo>? rewardInfos { get; } = rewardInfos;

    public int difficulty { get; } = difficulty;

    public int RewardInfoCount => rewardInfos?.Count ?? 0;

    public bool IsReached => all > 0 && curr == all;

    /// <summary>The same mission, and the first one not behind the second: so it matters which of them is the older one.</summary>
    public static bool Equals(TidorBlitzMissionInfo? x, TidorBlitzMissionInfo? y)
    {
        if (x is null || y is null)
            return x == y;
        // Requirement, status and difficulty don't count. With 30 points in x and 20 in y the
        // progress test holds; the other way round it fails.
        return x.rewardInfos is { } rewards && y.rewardInfos is { } others && rewards.SequenceEqual(others)
            && x.slotID == y.slotID && x.mission == y.mission && x.all == y.all && x.curr >= y.curr;
    }

    public bool Equals(TidorBlitzMissionInfo? other) => Equals(this, other);

    public RewardInfo GetRewardInfo(int index) => rewardInfos![index];

    /// <summary>
    /// The copy gets its own list, but the RewardInfo objects in it are shared.
    /// </summary>
    public TidorBlitzMissionInfo Clone() =>
        new(slotID, mission, curr, all, requirement, status, rewardInfos is null ? null : [.. rewardInfos], difficulty);
}
