/*
 * Ranks players by their VIP points and gives the multipliers that go with each class. Classes are
 * counted from 1 while the rows are counted from 0, so the methods shift by one between them. The
 * public tables are built once from the rows.
 */
namespace Pelmora.Server.Data;

using Keltro;

/// <summary>The seven VIP classes: the points that each takes, and what it multiplies.</summary>
public static class VipTable
{
    /// <summary>
    /// Must stay in rising order of points and start at 0, as ClassFor looks for the last row
    /// reached. It also has to stand above the fields built from it, since static initialisers run
    /// from top to bottom.
    /// </summary>
    static readonly (long Points, float Rate, bool HasSupport)[] rows =
    [
        (0, 1.0f, false),
        (200, 1.3f, false),
        (1_000, 1.5f, false),
        (4_000, 1.8f, false),
        (15_000, 2.5f, true),
        (50_000, 3.0f, true),
        (200_000, 5.0f, true),
    ];

    public static readonly int[] Classes = [.. Enumerable.Range(1, rows.Length)];
    public static readonly float[] Rates = [.. rows.Select(row => row.Rate)];

    /// <summary>
    /// With 1,000 points the last row reached has index 2, which makes class 3; 999 points give
    /// class 2.
    /// </summary>
    public static int ClassFor(long points) => Array.FindLastIndex(rows, row => row.Points <= points) + 1;

    /// <summary>Where a class begins.</summary>
    public static long PointsOf(int vipClass) => rows[vipClass - 1].Points;

    public static VipData Standing(long points)
    {
        int vipClass = ClassFor(points);
        // The class number, counted from 1, is also the index of the next row. In class 7 there is
        // none, so the limit keeps it at 200,000, the beginning of that class itself.
        return new VipData { vip_class = vipClass, xp = points, next_xp = rows[Math.Min(vipClass, rows.Length - 1)].Points };
    }

    /// <summary>One row for each class, in their order.</summary>
    public static VipBenefitTableData[] Benefits { get; } = [.. rows.Select((row, index) => new VipBenefitTableData
    {
        vip_class = index + 1,
        coin_packages = row.Rate,
        vip_points = row.Rate,
        daily_bonus = row.Rate,
        daily_mission = row.Rate,
        mission_pass = row.Rate,
        tidor_blitz = row.Rate,
        clam_harvest = row.Rate,
        top_dollar = row.Rate,
        free_coins = row.Rate,
        gold_chest = row.Rate,
        epic_chest = row.Rate,
        sea = row.Rate,
        vip_support = row.HasSupport,
    })];
}
