/*
 * Works out from a weekly table which sale runs at a given time, or else which comes next.
 * MultiplierAt and Describe both rely on Find, which keeps no state, so they agree for the same
 * time.
 */
namespace Pelmora.Server.Features.Store;

using Keltro;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Requests;

/// <summary>Where the calendar of sales stands.</summary>
static class Sales
{
    /// <summary>
    /// Find may return a sale that is still to come, so until its beginning the multiplier stays 1.
    /// </summary>
    public static decimal MultiplierAt(long time) => Find(time) is var (_, begins, _, multiplier) && begins <= time ? multiplier : 1;

    /// <summary>The sale that runs, or the next.</summary>
    public static ShopSaleData Describe(Call call)
    {
        (long day, long begins, long ends, decimal multiplier) = Find(call.Now);
        return new ShopSaleData
        {
            id = (uint)day,
            sale = (float)multiplier,
            start_dt = begins,
            end_dt = ends,
            img = call.Server.PictureUrl(SaleTable.Picture),
            rolling_banner_img = call.Server.PictureUrl(NoticeTable.BannerOf(SaleTable.Picture)),
            btn = SaleTable.Button,
            is_popup_visible = Notices.MayPopUp(call, Headline.Sale),
        };
    }

    static (long Day, long Begins, long Ends, decimal Multiplier) Find(long time)
    {
        // Looking back a week catches sales already running: one of 3 days that began yesterday
        // still has its end ahead.
        const int Week = 7;
        for (long day = GameDay.Of(time) - Week; ; day++)
            foreach (SaleTable.Row row in SaleTable.All)
            {
                long ends = GameDay.Begin(day + row.Days);
                if (GameDay.WeekdayOf(day) == row.From && ends > time)
                    return (day, GameDay.Begin(day), ends, row.Multiplier);
            }
    }
}
