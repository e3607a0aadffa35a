namespace Pelmora.Server.Data.Bonuses;

/// <summary>
/// How the coins that are sold and given away grow with the player's level. A twentieth of them grows as the usual bet does; the rest stays,
/// and helps those whose purse is empty.
/// </summary>
public static class GrowthTable
{
    /// <summary>Levels from one growth to the next: each is news.</summary>
    const int Step = 10;

    /// <summary>Percent of what holds at level 1.</summary>
    public static int At(long level) => (int)(95 + 5 * BetTable.UsualAt(Math.Max(1, level / Step * Step)) / BetTable.UsualAt(1));
}
