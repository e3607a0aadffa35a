namespace Pelmora.Server.Data.Missions;

/// <summary>What a mission asks of a player, and pays, by the player's level.</summary>
public static class StakeTable
{
    /// <param name="Level">The first level that the row holds for.</param>
    /// <param name="Stake">The usual bet. Missions reckon coins in it.</param>
    /// <param name="Effort">Percent of what has to be done so many times.</param>
    public readonly record struct Row(int Level, long Stake, int Effort);

    static readonly Row[] rows =
    [
        new(1, 2_000, 100),
        new(6, 10_000, 100),
        new(13, 20_000, 120),
        new(25, 60_000, 140),
        new(40, 200_000, 160),
        new(55, 400_000, 180),
        new(70, 1_000_000, 200),
        new(100, 2_000_000, 200),
    ];

    public static Row At(long level) => rows[Array.FindLastIndex(rows, row => row.Level <= level)];
}
