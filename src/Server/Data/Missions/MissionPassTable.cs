namespace Pelmora.Server.Data.Missions;

using Keltro.User;

/// <summary>The steps of the mission pass. What is given here is what those get who have bought it; coins are those of level 1.</summary>
public static class MissionPassTable
{
    /// <summary>The steps of every pass. The last one is a vault.</summary>
    public const int Steps = 102;

    /// <summary>The super pass goes on by so many, which bring the same as the first ones, and a second vault.</summary>
    public const int SuperSteps = 30;

    /// <summary>Comes with what wasn't taken before the season's end, and is kept for so many days.</summary>
    public const string LeftMessage = "You left this behind on the last Mission Pass.";

    public const int LeftDays = 14;

    /// <summary>Points to the next step, from the step on that the row begins with.</summary>
    static readonly (int Step, int Points)[] goals = [(0, 300), (10, 500), (30, 800), (60, 1_000)];

    static readonly Gift[] track =
    [
        .. Ten(Pearl(3_000), Golden, Pearl(3_000), Coin(16_890_000), Vip(450), Pearl(3_000), Ticket(3), Coin(16_890_000), Fish(20), Pearl(3_000)),
        .. Ten(Coin(16_890_000), Golden, Fish(10), Pearl(3_000), Ticket(3), Coin(16_890_000), Ticket(3), Pearl(3_000), Fish(7), Coin(16_890_000)),
        .. Ten(Pearl(3_000), Ticket(3), Coin(16_890_000), Pearl(5_000), Golden, Ticket(3), Coin(16_890_000), Pearl(5_000), Fish(4), Coin(59_070_000)),
        .. Ten(Ticket(3), Pearl(5_000), Vip(450), Coin(34_890_000), Ticket(3), Pearl(5_000), Coin(16_890_000), Pearl(5_000), Fish(27), Coin(16_890_000)),
        .. Ten(Pearl(5_000), Golden, Coin(59_070_000), Vip(450), Pearl(7_500), Ticket(3), Coin(75_930_000), Fish(27), Coin(16_890_000), Pearl(7_500)),
        .. Ten(Coin(75_930_000), Vip(450), Coin(59_070_000), Pearl(7_500), Coin(16_890_000), Fish(27), Pearl(7_500), Coin(75_930_000), Ticket(5), Golden),
        .. Ten(Coin(16_890_000), Pearl(7_500), Vip(450), Coin(59_070_000), Ticket(5), Fish(5), Coin(16_890_000), Pearl(7_500), Coin(75_930_000), Vip(750)),
        .. Ten(Pearl(7_500), Coin(59_070_000), Ticket(5), Pearl(7_500), Coin(75_930_000), Obsidian, Coin(16_890_000), Fish(24), Ticket(5), Coin(124_890_000)),
        .. Ten(Vip(750), Coin(75_930_000), Pearl(7_500), Golden, Coin(16_890_000), Pearl(10_000), Ticket(5), Coin(124_890_000), Fish(24), Coin(75_930_000)),
        .. Ten(Pearl(10_000), Coin(16_890_000), Vip(750), Pearl(10_000), Coin(75_930_000), Golden, Fish(29), Coin(124_890_000), Obsidian, Pearl(10_000)),
        Coin(56_250_000), Coin(325_140_000),
    ];

    /// <summary>By how much the free lane brings less, where a kind can be divided. Everything else comes whole.</summary>
    static readonly Dictionary<RewardType, int> freeDivisors = new()
    {
        [RewardType.coin] = 20,
        [RewardType.pearl] = 20,
        [RewardType.vip_point] = 10,
        [RewardType.ticket] = 3,
    };

    public static readonly Gift[] Bought = [.. track, .. track[..(SuperSteps - 1)], track[^1]];

    public static readonly Gift[] Free = [.. Bought.Select(prize => prize with { Value = prize.Value / freeDivisors.GetValueOrDefault(prize.Kind, 1) })];

    public static long GoalAt(int step) => Array.FindLast(goals, row => row.Step <= step).Points;

    static Gift[] Ten(params Gift[] steps) => steps;

    static Gift Coin(long coins) => new(RewardType.coin, coins);

    static Gift Pearl(long pearls) => new(RewardType.pearl, pearls);

    static Gift Ticket(long tickets) => new(RewardType.ticket, tickets);

    static Gift Vip(long points) => new(RewardType.vip_point, points);

    static Gift Fish(int id) => new(RewardType.fish, id);

    static Gift Golden => new(RewardType.golden, 1);

    static Gift Obsidian => new(RewardType.obsidian, 1);
}
