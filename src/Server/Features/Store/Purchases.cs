namespace Pelmora.Server.Features.Store;

using Keltro.Net.Client;
using Pelmora.Server.Backend;
using Pelmora.Server.Data;
using Pelmora.Server.Features.Bonuses;
using Pelmora.Server.Features.Missions;
using Pelmora.Server.Players;
using Pelmora.Server.Requests;

/// <summary>Hands out what was paid for, once for every payment.</summary>
static class Purchases
{
    /// <summary>The text upon which the client takes a payment for done.</summary>
    const string TakenBefore = "1022";

    /// <summary>Each sells what it knows, and leaves the rest to the next.</summary>
    static readonly Func<Order, bool>[] counters =
        [CoinShop.Sell, BoosterShop.Sell, Offers.Sell, PiggyBank.Sell, Chests.Sell, TopDollar.Sell, order => MissionProducts.Sell(order.Call, order.Item)];

    public static PurchaseResponse Buy(Call call)
    {
        Player player = call.Player;
        Receipt receipt = ReadReceipt(call);
        if (player.Store.Orders.Contains(receipt.orderId) || FindAccount(call)!.FormerOrders.Contains(receipt.orderId))
            return Complete(call, new PurchaseResponse { ret = 25, error = TakenBefore });

        long vipPoints = player.VipPoints;
        Order order = new(call, receipt);
        if (!TrySell(order))
            order.GiveCoins(CoinShop.WorthOf(player, Products.Find(order.Item)?.Price ?? throw Refusal.NotForSale));
        player.Store.Orders.Add(receipt.orderId);
        player.Store.BoughtAt = call.Now;
        order.Reply.vip_point = player.VipPoints - vipPoints;
        order.Reply.cnt = player.Store.Orders.Count;
        return Complete(call, order.Reply);
    }

    /// <summary>Whether a payment would bring its goods now. It is tried out and taken back, so no counter states its rules twice.</summary>
    public static bool CanSell(ServerContext server, Player player, Receipt receipt)
    {
        using Request nothing = Request.Read("{}");
        try
        {
            return server.Options.Features.Shop && TrySell(new Order(new Call(server, nothing, player), receipt));
        }
        finally
        {
            server.Players.Revert(player);
        }
    }

    /// <summary>False for what can't be had. A receipt that comes so late is paid out in coins.</summary>
    static bool TrySell(Order order)
    {
        try
        {
            return Array.Exists(counters, sell => sell(order));
        }
        catch (Refusal)
        {
            return false;
        }
    }

    static PurchaseResponse Complete(Call call, PurchaseResponse reply)
    {
        reply.vip_class = VipTable.ClassFor(call.Player.VipPoints);
        reply.deal = Offers.Deal(call);
        return reply;
    }

    /// <exception cref="Refusal">The receipt isn't this server's, not this player's, or not for what is asked.</exception>
    static Receipt ReadReceipt(Call call)
    {
        Request body = call.Body;
        Receipt? receipt = Receipt.Read(call.Server.Key, body.Text("receipt"), body.Text("signature", ""));
        return receipt is not null && receipt.obfuscatedAccountId == FindAccount(call)?.PlayerId && receipt.productId == body.Text("itemid") && receipt.orderId == body.Text("trxid")
            ? receipt : throw Refusal.InvalidReceipt;
    }

    static Account? FindAccount(Call call) => call.Server.Accounts.FindByName($"{call.Player.Id}");
}
