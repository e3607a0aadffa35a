namespace Pelmora.Server.Data.Bonuses;

/// <summary>How the coins that are sold and given away grow with the player's level, as the bets do.</summary>
public static class GrowthTable
{
    static readonly (int Level, int Percent)[] rows =
    [
        (1, 100), (10, 120), (20, 150), (30, 200), (40, 300), (55, 450), (70, 700), (85, 1_000), (100, 1_500),
    ];

    /// <summary>Of what holds at level 1.</summary>
    public static int At(long level) => rows[Array.FindLastIndex(rows, row => row.Level <= level)].Percent;
}
