namespace Pelmora.Server.Data;

using Pelmora.Server.Players;

/// <summary>How a new player is received. He begins with nothing, and has seen nothing.</summary>
public static class Welcome
{
    /// <summary>What the first lesson gives.</summary>
    public const long Coins = 3_000_000;

    /// <summary>The machine of the first spins: open from the start, and not upright.</summary>
    public const int Machine = 1012;

    /// <summary>The first spin of all, right after "Matching symbols pay": four turtles on the middle line, for four times the bet.</summary>
    public static readonly int[] FirstSpin = [8, 7, 6, 8, 7, 3, 3, 3, 3, 1, 9, 6, 7, 5, 6];

    /// <summary>The levels up to this one bring news enough; offers that come unasked wait for it.</summary>
    const int OffersLevel = 12;

    /// <summary>Whether the player has begun with the lessons, not long ago.</summary>
    public static bool IsNovice(Player player) => player.Bonuses.HasStartBonus && player.Level < OffersLevel;

    /// <summary>Whether the lessons bring the player to his first spin.</summary>
    public static bool IsAtFirstSpin(Player player, int machine) => machine == Machine && player is { Bonuses.HasStartBonus: true, Spins: 0 };

    /// <summary>For players who aren't meant to be taught, such as test profiles: as if the lessons lay behind them.</summary>
    public static void SkipLessons(Player player)
    {
        player.Coins = Coins;
        player.Spins = 2;
        player.Settings["tutorial"] = "1,3,6,200";
        player.Settings["mpp_first"] = "0";
        player.Settings["visiting_days"] = "0";
    }
}
