/*
 * Lists the boosters on offer and hands them out for paid orders. Both go through OpenRows, so an
 * item that isn't listed can't be sold either, and through SoldAt, which reads the player's
 * DailyCount for the item. Sell returns false for an item it doesn't find, and changes nothing
 * then.
 */
namespace Pelmora.Server.Features.Store;

using Keltro;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Features.Bonuses;
using Pelmora.Server.Requests;

/// <summary>Sells boosters, a few of each a day.</summary>
static class BoosterShop
{
    /// <summary>
    /// purchase_cnt carries what is left today: with 3 a day and 1 sold it is 2.
    /// </summary>
    public static ShopBoosterItemData[] List(Call call) => [.. OpenRows(call).Select(row => new ShopBoosterItemData
    {
        type = row.Type,
        itemid = row.Item,
        val = row.Minutes,
        price = (float)row.Price,
        vip_point = RewardScale.VipPoints(call.Player, row.VipPoints),
        max_purchase_cnt = row.PerDay,
        purchase_cnt = row.PerDay - SoldAt(call, row, call.Now),
        benefit = RewardScale.Describe(RewardScale.Gifts(call, row.Gifts)),
    })];

    public static bool Sell(Order order)
    {
        Call call = order.Call;
        if (OpenRows(call).FirstOrDefault(row => row.Item == order.Item) is not { } booster)
            return false;
        // Goes by the time of payment, not by now, and comes before anything is counted or given.
        if (SoldAt(call, booster, order.PaidAt) >= booster.PerDay)
            throw Refusal.NotForSale;
        if (!call.Player.Store.Boosters.TryGetValue(booster.Item, out DailyCount? sold))
            call.Player.Store.Boosters[booster.Item] = sold = new DailyCount();
        sold.Add(order.PaidAt);
        order.Give(RewardScale.Gifts(call, booster.Gifts));
        order.GiveVipPoints(booster.VipPoints);
        return true;
    }

    static IEnumerable<BoosterTable.Row> OpenRows(Call call) =>
        BoosterTable.All.Where(row => row.Type != "sea" || call.Server.Options.Features.Ocean);

    static int SoldAt(Call call, BoosterTable.Row row, long time) => call.Player.Store.Boosters.GetValueOrDefault(row.Item)?.At(time) ?? 0;
}
