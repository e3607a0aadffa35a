namespace Pelmora.Server.Data.Missions;

using Keltro.User;

/// <summary>The five missions of a day, and the points of the week that they fill.</summary>
public static class DailyMissionTable
{
    /// <summary>All missions that aren't played beside the reels open together, at this level.</summary>
    public const int UnlockLevel = 7;

    /// <param name="Missions">One of them is drawn.</param>
    /// <param name="PassPoints">For the mission pass.</param>
    /// <param name="Others">What else the step brings.</param>
    public readonly record struct Row(MissionRow[] Missions, int PassPoints, Gift[] Others)
    {
        public long WeeklyPoints => Others.Sum(gift => gift.Kind == RewardType.weekly_point ? gift.Value : 0);
    }

    static readonly Row[] rows =
    [
        new([new("spin", 20), new("bettotal", 20)], 200, [new(RewardType.weekly_point, 10), new(RewardType.s_pickaxe, 1)]),
        new([new("wintotal", 20), new("paybet", 20, 1)], 300, [new(RewardType.weekly_point, 10), new(RewardType.s_pickaxe, 1)]),
        new([new("bettotal", 50), new("spin", 50)], 400, [new(RewardType.weekly_point, 20), new(RewardType.g_pickaxe, 1)]),
        new([new("paywin", 5, 2), new("big", 1)], 500, [new(RewardType.weekly_point, 20), new(RewardType.s_pickaxe, 1)]),
        new([new("free", 1), new("wintotal", 100)], 700, [new(RewardType.weekly_point, 40), new(RewardType.g_pickaxe, 1)]),
    ];

    public static int Steps => rows.Length;

    /// <summary>Four whole days.</summary>
    public const int WeeklyGoal = 400;

    public static readonly Gift[] WeeklyPrizes =
    [
        new(RewardType.coin, 100), new(RewardType.pearl, 1_000), new(RewardType.ticket, 3), new(RewardType.obsidian, 1), new(RewardType.golden, 2),
    ];

    /// <param name="step">From 1.</param>
    public static Row At(int step) => rows[step - 1];
}
