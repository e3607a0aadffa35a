namespace Pelmora.Server.Data;

/// <summary>
/// What each level takes and brings. A point of experience is a coin that was bet. At bets that the balance bears, a level takes a
/// few minutes in the first hour, and the last machine opens after about ten hours: the journey "ten-hours" measures that.
/// </summary>
public static class LevelTable
{
    /// <summary>In usual bets: what reaching a level pays, and the most that one takes.</summary>
    const int Bonus = 10, MostBets = 500;

    /// <param name="Experience">From the level to the next.</param>
    /// <param name="Bonus">Coins for reaching the next.</param>
    /// <param name="VipPoints">For reaching the next.</param>
    public readonly record struct Row(long Experience, long Bonus, int VipPoints);

    public static Row At(long level)
    {
        long bet = BetTable.UsualAt(level);
        return new Row(Math.Min(MostBets, 15 + level * level / 5) * bet, Bonus * bet, (int)Math.Min(10, 1 + (level + 5) / 10));
    }
}
