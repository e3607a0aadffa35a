/*
 * Supplies the wording around reward amounts: formats with a place for the value, counts, and
 * which kinds are measured in time.
 */
namespace Keltro.Popup;

using System.Globalization;
using Keltro.User;

/// <summary>What rewards are called where there is room for words.</summary>
static class RewardTexts
{
    public const string Plain = "{0}";

    /// <summary>
    /// The caller formats the value and puts it at {0}, so 5 silver pickaxes read "5 SILVER
    /// PICKAXE"; kinds without words of their own, such as fish, show the bare value.
    /// </summary>
    public static string VerboseFormat(RewardType type) => type switch
    {
        RewardType.coin => "{0} COINS",
        RewardType.pearl => "{0} PEARLS",
        RewardType.ticket => "{0} TICKETS",
        RewardType.golden => "{0} GOLDEN CHEST",
        RewardType.obsidian => "{0} OBSIDIAN CHEST",
        RewardType.xp_booster => "2x XP BOOST ({0})",
        RewardType.pearl_booster => "2x PEARL&TICKET BOOST ({0})",
        RewardType.s_pickaxe => "{0} SILVER PICKAXE",
        RewardType.g_pickaxe => "{0} GOLD PICKAXE",
        RewardType.mp_point => "{0} MISSION PASS POINT",
        RewardType.blitz_point => "{0} TIDOR BLITZ POINT",
        RewardType.vip_point => "{0} VIP POINT",
        _ => Plain,
    };

    /// <summary>
    /// The invariant culture keeps the result the same whatever the device's language: 3 gives x3.
    /// </summary>
    public static string Count(long count) => string.Create(CultureInfo.InvariantCulture, $"x{count}");

    /// <summary>The value of a booster is its minutes.</summary>
    public static bool IsBooster(RewardType type) => type is RewardType.xp_booster or RewardType.pearl_booster;
}
