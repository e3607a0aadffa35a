namespace Pelmora.Server.Data;

/// <summary>The total bets of every machine, and the player's level from which each can be chosen.</summary>
public static class BetTable
{
    static readonly (long Amount, int Level)[] rows =
    [
        (1_000, 1), (2_000, 1), (4_000, 1), (6_000, 1), (10_000, 1),
        (20_000, 2), (40_000, 4), (60_000, 6), (100_000, 10),
        (200_000, 15), (400_000, 20), (600_000, 25), (1_000_000, 30),
        (2_000_000, 35), (4_000_000, 40), (6_000_000, 45), (10_000_000, 50),
        (20_000_000, 60), (40_000_000, 70), (60_000_000, 80), (100_000_000, 90),
    ];

    public static readonly long[] Amounts = [.. rows.Select(row => row.Amount)];
    public static readonly int[] Levels = [.. rows.Select(row => row.Level)];

    public static long Lowest => Amounts[0];

    public static int IndexOf(long bet) => Array.IndexOf(Amounts, bet);

    public static long HighestAt(long level) => Amounts[IndexAt(level)];

    /// <summary>
    /// What is usually played at a level: the higher bets are an offer. Levels, missions, quests and gifts are reckoned in it, in what
    /// they ask for as in what they pay, so that they are worth as many spins to everybody.
    /// </summary>
    public static long UsualAt(long level) => Amounts[IndexAt(level) - 2];

    /// <summary>A bet that the balance bears for a long while.</summary>
    public static long ComfortableFor(long coins, long level, long most = long.MaxValue) =>
        Math.Max(Lowest, Amounts.LastOrDefault(bet => bet <= coins / 200 && bet <= HighestAt(level) && bet <= most));

    static int IndexAt(long level) => Array.FindLastIndex(Levels, needed => needed <= level);
}
