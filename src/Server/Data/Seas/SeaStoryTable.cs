namespace Pelmora.Server.Data.Seas;

/// <summary>The twelve steps of a sea's story. Every fourth brings a star.</summary>
public static class SeaStoryTable
{
    public const int StepsPerStar = 4;

    /// <summary>Those of the first sea, counted from the beginning of its story.</summary>
    public static readonly long[] Points = [300, 600, 900, 1200, 1700, 2200, 2700, 3200, 3900, 4600, 5300, 6000];

    /// <summary>Coins for reaching a step, at level 1.</summary>
    public static readonly long[] Rewards =
    [
        300_000, 300_000, 300_000, 1_200_000, 500_000, 500_000, 500_000, 2_000_000, 700_000, 700_000, 700_000, 2_800_000,
    ];

    public static long[] PointsOf(int sea) => Array.ConvertAll(Points, points => points * SeaTable.At(sea).Story / 100);
}
