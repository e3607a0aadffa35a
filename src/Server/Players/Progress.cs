namespace Pelmora.Server.Players;

using Keltro;
using Pelmora.Server.Data;
using Pelmora.Server.Machines;

/// <summary>Level, experience and VIP points, which come from playing.</summary>
public static class Progress
{
    public static LevelData Standing(Player player)
    {
        long end = player.LevelBegan + LevelTable.At(player.Level).Experience;
        return new LevelData
        {
            current = player.Level,
            // Whoever began the level when it took longer may be past its end, and gets the next one with the next spin.
            xp = Math.Min(player.Experience, end - 1),
            xp_base = player.LevelBegan,
            next_xp = end,
            vip_class = VipTable.ClassFor(player.VipPoints),
            booster_end_ts = player.ExperienceBoostEnds,
        };
    }

    /// <summary>Puts the player at the beginning of a higher level, without what the way there would have paid.</summary>
    public static void Raise(Player player, long level)
    {
        for (; player.Level < level; player.Level++)
        {
            player.LevelBegan += LevelTable.At(player.Level).Experience;
            player.Experience = player.LevelBegan;
        }
    }

    /// <summary>
    /// Lets the next spin bring the next level. Most levels take more than they once did, and what was done of one shall not be lost.
    /// </summary>
    public static void FinishLevel(Player player) =>
        player.Experience = Math.Max(player.Experience, player.LevelBegan + LevelTable.At(player.Level).Experience - 1);

    /// <summary>Counts a bet. When that lifts the level, the bonus is paid and the record tells what is new.</summary>
    public static LevelData Count(Player player, long bet, MachineCatalogue machines, long now)
    {
        long before = player.Level, bonus = 0;
        int vipPoints = 0;
        player.Experience += now < player.ExperienceBoostEnds ? 2 * bet : bet;
        for (LevelTable.Row row = LevelTable.At(before); player.Experience >= player.LevelBegan + row.Experience; row = LevelTable.At(player.Level))
        {
            player.LevelBegan += row.Experience;
            player.Level++;
            bonus += row.Bonus;
            vipPoints += row.VipPoints;
        }
        player.Coins += bonus;
        player.VipPoints += vipPoints;

        LevelData level = Standing(player);
        if (player.Level == before)
            return level;
        bool isNew(int neededLevel) => neededLevel > before && neededLevel <= player.Level;
        level.levelup_bonus = bonus;
        level.vip_point = vipPoints;
        level.any_bet = BetTable.Levels.Any(isNew);
        level.max_bet = level.any_bet ? BetTable.HighestAt(player.Level) : 0;
        level.unlock_slot = machines.All.FirstOrDefault(machine => isNew(machine.Sheet.UnlockLevel))?.Sheet.Id.ToString();
        return level;
    }
}
