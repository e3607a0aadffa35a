namespace Pelmora.Server.Data;

/// <summary>The total bets of every machine, and the player's level from which each can be chosen.</summary>
public static class BetTable
{
    static readonly (long Amount, int Level)[] rows =
    [
        (1_000, 1), (2_000, 1), (4_000, 1), (6_000, 1), (10_000, 1),
        (20_000, 3), (40_000, 6), (60_000, 9), (100_000, 13),
        (200_000, 18), (400_000, 25), (600_000, 32), (1_000_000, 40),
        (2_000_000, 55), (4_000_000, 70), (6_000_000, 85), (10_000_000, 100),
    ];

    public static readonly long[] Amounts = [.. rows.Select(row => row.Amount)];
    public static readonly int[] Levels = [.. rows.Select(row => row.Level)];

    public static long Lowest => Amounts[0];

    public static int IndexOf(long bet) => Array.IndexOf(Amounts, bet);

    public static long HighestAt(long level) => Amounts[Array.FindLastIndex(Levels, needed => needed <= level)];

    /// <summary>A bet that the balance bears for a long while.</summary>
    public static long ComfortableFor(long coins, long level) =>
        Math.Max(Lowest, Amounts.LastOrDefault(bet => bet <= coins / 200 && bet <= HighestAt(level)));
}
