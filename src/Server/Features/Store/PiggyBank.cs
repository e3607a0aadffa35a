/*
 * Runs a savings bank that grows with the player's bets and is sold for money. Fill adds to Saved
 * up to a limit, and the moment the bank becomes full is kept in PiggyFullAt, from which the sale
 * period is reckoned. Sell pays out the contents and resets both values. The contents are a
 * starting sum scaled to the player plus Saved, so a bank just sold isn't empty.
 */
namespace Pelmora.Server.Features.Store;

using Keltro;
using Keltro.Net.Client;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Players;
using Pelmora.Server.Requests;

/// <summary>Saves a part of what is bet, until the player buys it.</summary>
static class PiggyBank
{
    public static PiggyBankStateData Fill(Play play)
    {
        Call call = play.Call;
        if (!call.Server.Options.Features.PiggyBank)
            return new PiggyBankStateData();
        StoreState store = call.Player.Store;
        long room = RoomIn(call.Player);
        // The cast drops fractions of a coin, and the room left caps what is added.
        store.Saved += Math.Min(room, (long)(play.Bet * PiggyTable.Share * VipRate(call.Player)));
        // Only the bet that fills the bank sets the time; later bets on a full one don't prolong
        // the sale.
        if (room > 0 && RoomIn(call.Player) == 0)
            store.PiggyFullAt = call.Now;
        return Describe(call);
    }

    public static PiggyBankResponse Answer(Call call) => new()
    {
        data = new PiggyBankData
        {
            coin = CoinsIn(call.Player),
            itemid = IsSale(call.Player, call.Now) ? PiggyTable.SaleItem : PiggyTable.Item,
            price = (float)PiggyTable.Price,
            sale_price = (float)PiggyTable.SalePrice,
        },
        state = Describe(call),
    };

    public static bool Sell(Order order)
    {
        Player player = order.Call.Player;
        // False passes the order on to the next counter, while a refusal ends the search.
        if (order.Item is not (PiggyTable.Item or PiggyTable.SaleItem))
            return false;
        // The sale is judged by when the player may have seen the price, so one that ends during
        // payment still holds.
        if (!order.Call.Server.Options.Features.PiggyBank
            || (order.Item == PiggyTable.SaleItem && !IsSale(player, order.OpenedAt)))
            throw Refusal.NotForSale;
        // Must come before the reset, because the contents are reckoned from Saved.
        order.GiveCoins(CoinsIn(player));
        player.Store.Saved = player.Store.PiggyFullAt = 0;
        order.GiveVipPoints(PiggyTable.VipPoints);
        return true;
    }

    static PiggyBankStateData Describe(Call call) => new()
    {
        max = RoomIn(call.Player) == 0 ? 1 : 0,
        sale = IsSale(call.Player, call.Now) ? SaleEnd(call.Player) : 0,
    };

    static long CoinsIn(Player player) => RewardScale.Coins(player, PiggyTable.Beginning) + player.Store.Saved;

    /// <summary>It grows with the player's level and VIP class, so that a full one can have room again.</summary>
    static long RoomIn(Player player) => Math.Max(0, (long)(RewardScale.Coins(player, PiggyTable.Full) * VipRate(player)) - CoinsIn(player));

    /// <summary>As that of the coin packages, which it would else fall behind.</summary>
    static decimal VipRate(Player player) => RewardScale.VipRate(player, benefits => benefits.coin_packages);

    /// <summary>
    /// PiggyFullAt is 0 until the bank has been filled, and again after it is sold. Room gained
    /// later by a higher level doesn't end a running sale.
    /// </summary>
    static bool IsSale(Player player, long time) => player.Store.PiggyFullAt > 0 && time < SaleEnd(player);

    static long SaleEnd(Player player) => player.Store.PiggyFullAt + PiggyTable.SaleHours * 3600;
}
