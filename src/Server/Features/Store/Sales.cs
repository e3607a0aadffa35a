namespace Pelmora.Server.Features.Store;

using Keltro;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Data.Store;

/// <summary>Where the calendar of sales stands.</summary>
static class Sales
{
    public static decimal MultiplierAt(long time) => Find(time) is var (_, begins, _, multiplier) && begins <= time ? multiplier : 1;

    /// <summary>The sale that runs, or the next.</summary>
    public static ShopSaleData Describe(long time)
    {
        (long day, long begins, long ends, decimal multiplier) = Find(time);
        return new ShopSaleData
        {
            id = (uint)day,
            sale = (float)multiplier,
            start_dt = begins,
            end_dt = ends,
            img = "",
            rolling_banner_img = "",
            btn = SaleTable.Button,
            is_popup_visible = true,
        };
    }

    static (long Day, long Begins, long Ends, decimal Multiplier) Find(long time)
    {
        const int Week = 7;
        for (long day = GameDay.Of(time) - Week; ; day++)
            foreach (SaleTable.Row row in SaleTable.All)
                if (GameDay.WeekdayOf(day) == row.From && GameDay.Begin(day + row.Days) is var ends && ends > time)
                    return (day, GameDay.Begin(day), ends, row.Multiplier);
    }
}
