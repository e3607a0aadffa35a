namespace Pelmora.Server.Data;

/// <summary>What each level takes and brings. A point of experience is a coin that was bet.</summary>
public static class LevelTable
{
    /// <param name="Level">The first level that the row holds for.</param>
    /// <param name="Experience">From such a level to the next.</param>
    /// <param name="Bonus">Coins for reaching the next.</param>
    /// <param name="VipPoints">For reaching the next.</param>
    public readonly record struct Row(int Level, long Experience, long Bonus, int VipPoints);

    static readonly Row[] rows =
    [
        new(1, 100_000, 50_000, 1),
        new(3, 300_000, 60_000, 1),
        new(6, 600_000, 80_000, 2),
        new(10, 1_500_000, 150_000, 2),
        new(15, 3_000_000, 250_000, 3),
        new(20, 6_000_000, 400_000, 3),
        new(30, 15_000_000, 800_000, 4),
        new(40, 30_000_000, 1_500_000, 5),
        new(55, 60_000_000, 2_500_000, 6),
        new(70, 120_000_000, 4_000_000, 8),
        new(100, 300_000_000, 8_000_000, 10),
    ];

    public static Row At(long level) => rows[Array.FindLastIndex(rows, row => row.Level <= level)];
}
