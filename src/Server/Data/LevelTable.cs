namespace Pelmora.Server.Data;

/// <summary>
/// What each level takes and brings. A point of experience is a coin that was bet. At bets that the balance bears, a level takes a
/// few minutes in the first hour, and the last machine opens after about ten hours: the journey "ten-hours" measures that.
/// </summary>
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
        new(10, 1_000_000, 150_000, 2),
        new(13, 1_500_000, 200_000, 2),
        new(15, 2_000_000, 250_000, 3),
        new(17, 3_500_000, 300_000, 3),
        new(20, 8_000_000, 400_000, 3),
        new(25, 17_000_000, 700_000, 3),
        new(30, 34_000_000, 1_200_000, 4),
        new(35, 60_000_000, 2_000_000, 4),
        new(40, 105_000_000, 3_000_000, 5),
        new(45, 160_000_000, 4_000_000, 5),
        new(55, 220_000_000, 6_000_000, 6),
        new(70, 400_000_000, 10_000_000, 8),
        new(100, 900_000_000, 20_000_000, 10),
    ];

    public static Row At(long level) => rows[Array.FindLastIndex(rows, row => row.Level <= level)];
}
