namespace Pelmora.Server.Data.Missions;

using Keltro.User;

/// <summary>The point event: the steps that points reach, and the missions on single machines that bring them.</summary>
public static class PointEventTable
{
    /// <param name="Points">From the step before.</param>
    /// <param name="IsBig">Shown larger than the others.</param>
    public readonly record struct Step(int Points, Gift Prize, bool IsBig = false);

    /// <summary>The last one can be reached again and again.</summary>
    public static readonly Step[] Steps =
    [
        new(300, new(RewardType.coin, 5)),
        new(600, new(RewardType.pearl, 300)),
        new(900, new(RewardType.coin, 10)),
        new(1_200, new(RewardType.coin, 30), IsBig: true),
        new(1_500, new(RewardType.ticket, 1)),
        new(1_800, new(RewardType.coin, 15)),
        new(2_100, new(RewardType.pearl, 1_500), IsBig: true),
        new(2_500, new(RewardType.coin, 20)),
        new(3_000, new(RewardType.ticket, 2)),
        new(3_500, new(RewardType.coin, 100), IsBig: true),
        new(3_500, new(RewardType.coin, 50)),
    ];

    /// <summary>On how many machines there is a mission.</summary>
    public const int Machines = 5;

    public static readonly MissionRow[] Missions =
        [new("spin", 20), new("bettotal", 25), new("wintotal", 20), new("paywin", 4, 2), new("paybet", 20, 1), new("big", 1), new("free", 1)];

    /// <summary>After each mission, a harder one follows on the same machine until the day ends; the last row stays.</summary>
    /// <param name="Effort">Percent of what the mission asks for.</param>
    public readonly record struct Difficulty(int Effort, int PassPoints, int EventPoints);

    public static readonly Difficulty[] Difficulties = [new(100, 200, 300), new(150, 300, 450), new(200, 500, 700)];
}
