namespace Pelmora.Server.Features.Store;

using Keltro;
using Keltro.Net.Client;
using Pelmora.Server.Data;
using Pelmora.Server.Players;
using Pelmora.Server.Requests;

/// <summary>
/// With each new year a player goes back to where his class begins, with a share of what he has earned on top. Only the highest
/// class has to be earned anew.
/// </summary>
static class VipResets
{
    const int December = 12;
    const decimal YearShare = 0.1m;

    /// <summary>The class multiplies it.</summary>
    const decimal DecemberShare = 0.2m;

    /// <summary>Has to come before whatever may bring points.</summary>
    public static void Note(Call call)
    {
        VipYear year = call.Player.Store.VipYear;
        DateTimeOffset now = Later.InGameZone(call.Now);
        if (year.Year == 0)
        {
            year.Year = now.Year;
            year.PointsAtBeginning = call.Player.VipPoints;
        }
        if (now.Year > year.Year || now.Month == December)
            year.PointsAtDecember ??= call.Player.VipPoints;
    }

    /// <summary>Names the rules only in the answer that resets.</summary>
    public static VipResetResponse Answer(Call call)
    {
        Player player = call.Player;
        int thisYear = Later.InGameZone(call.Now).Year;
        bool isDue = thisYear > player.Store.VipYear.Year;
        if (isDue)
            Reset(player, thisYear);
        return new VipResetResponse { vip = VipTable.Standing(player.VipPoints), vip_reset = isDue ? Rules(player) : [] };
    }

    public static VipResetData[] Rules(Player player) =>
    [
        new() { range_index = 0, coe = (float)YearShare, begin_month = 1, end_month = December - 1, point = player.Store.VipYear.CarriedFromYear },
        new() { range_index = 1, coe = (float)DecemberShare, begin_month = December, end_month = December, point = player.Store.VipYear.CarriedFromDecember },
    ];

    static void Reset(Player player, int thisYear)
    {
        VipYear past = player.Store.VipYear;
        long atDecember = past.PointsAtDecember ?? player.VipPoints;
        VipYear next = new()
        {
            Year = thisYear,
            CarriedFromYear = (long)((atDecember - past.PointsAtBeginning) * YearShare),
            CarriedFromDecember = (long)((player.VipPoints - atDecember) * DecemberShare * RewardScale.VipRate(player, benefits => benefits.vip_points)),
        };
        int keptClass = Math.Min(VipTable.ClassFor(player.VipPoints), VipTable.Classes.Length - 1);
        next.PointsAtBeginning = player.VipPoints = VipTable.PointsOf(keptClass) + next.CarriedFromYear + next.CarriedFromDecember;
        player.Store.VipYear = next;
    }
}
