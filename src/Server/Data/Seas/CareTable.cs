namespace Pelmora.Server.Data.Seas;

/// <summary>Coins for feeding the fish and for wiping the glass of the aquarium, by the player's level.</summary>
public static class CareTable
{
    /// <summary>Seconds until the fish are hungry again. The client's gauge counts on an hour.</summary>
    public const int FeedPause = 3_600;

    /// <summary>Seconds until the glass is dirty again.</summary>
    public const int CleanPause = 8 * 3_600;

    static readonly (int Level, long Feed, long Clean)[] rows =
    [
        (1, 20_000, 50_000),
        (10, 40_000, 100_000),
        (20, 80_000, 200_000),
        (30, 160_000, 400_000),
        (40, 300_000, 750_000),
        (55, 500_000, 1_250_000),
        (70, 800_000, 2_000_000),
        (100, 1_500_000, 4_000_000),
    ];

    public static long FeedAt(long level) => At(level).Feed;

    public static long CleanAt(long level) => At(level).Clean;

    static (int Level, long Feed, long Clean) At(long level) => rows[Array.FindLastIndex(rows, row => row.Level <= level)];
}
