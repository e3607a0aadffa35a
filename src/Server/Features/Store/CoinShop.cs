/*
 * Lists coin packages and hands out their coins, gifts and VIP points for paid orders. List, Sell
 * and WorthOf share the sum in CoinsOf; Sell then lets a coupon raise it. Sell returns false for
 * an item that is no coin package.
 */
namespace Pelmora.Server.Features.Store;

using Keltro;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Players;
using Pelmora.Server.Requests;

/// <summary>Sells coin packages, which a VIP class, a sale and a coupon make richer.</summary>
static class CoinShop
{
    public static ShopCoinItemData[] List(Call call) => [.. CoinPackages.All.Select(row => new ShopCoinItemData
    {
        itemid = row.Item,
        price = (float)row.Price,
        vip_point = RewardScale.VipPoints(call.Player, row.VipPoints),
        coin_ori = RewardScale.Coins(call.Player, row.Coins),
        coin_vip = CoinsOf(row, call.Player, 1),
        coin = CoinsOf(row, call.Player, Sales.MultiplierAt(call.Now)),
        benefit = RewardScale.Describe(RewardScale.Gifts(call, row.Gifts)),
    })];

    public static bool Sell(Order order)
    {
        if (Array.Find(CoinPackages.All, row => row.Item == order.Item) is not { } package)
            return false;
        // The better of the two sales counts: 1.5 at opening and 1 at payment gives 1.5.
        long coins = CoinsOf(package, order.Call.Player, Math.Max(Sales.MultiplierAt(order.OpenedAt), Sales.MultiplierAt(order.PaidAt)));
        order.GiveCoins(Coupons.Use(order, package.Price) is { } coupon ? Coupons.Apply(coupon.Percent, coins) : coins);
        order.Give(RewardScale.Gifts(order.Call, package.Gifts));
        order.GiveVipPoints(package.VipPoints);
        return true;
    }

    /// <summary>The coins that a price is worth, at the rate of the dearest package that it would pay for.</summary>
    public static long WorthOf(Player player, decimal price)
    {
        // Relies on the rows standing dearest first. With rows at 20, 10 and 5, a price of 12
        // takes the 10 row and gives 1.2 times its coins; a price of 3 falls back to the last row
        // and gives 0.6 times.
        CoinPackages.Row package = Array.Find(CoinPackages.All, row => row.Price <= price) ?? CoinPackages.All[^1];
        return (long)(CoinsOf(package, player, 1) * price / package.Price);
    }

    static long CoinsOf(CoinPackages.Row row, Player player, decimal sale) =>
        (long)(RewardScale.Coins(player, row.Coins) * RewardScale.VipRate(player, benefits => benefits.coin_packages) * sale);
}
