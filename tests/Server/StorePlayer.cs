namespace Pelmora.Server.Tests;

using Keltro.Net.Client;
using Pelmora.Contract;
using Pelmora.Server.Players;

/// <summary>Pays for things, and comes to riches that no table gives.</summary>
static class StorePlayer
{
    /// <summary>The receipt of the store beyond the game.</summary>
    public static ReceiptReply Pay(this TestServer server, string item, string device = "device") =>
        server.Backend<ReceiptReply>(BackendRoutes.Pay, new PayCall { ticket = server.StoreTicket(device), item = item });

    public static string StoreTicket(this TestServer server, string device = "device")
    {
        RegisterResponse account = server.Ask<RegisterResponse>("register", new() { ["device_id"] = device });
        return server.Backend<SessionReply>(BackendRoutes.Login, new LoginCall { name = account.userid!, password = account.pwd! }).ticket;
    }

    /// <summary>Asks for the goods as the client does it.</summary>
    public static PurchaseResponse Redeem(this TestPlayer player, string item, ReceiptReply payment, string requestId = "", int coupon = -1) =>
        player.Ask<PurchaseResponse>("purchase", new()
        {
            ["position"] = 2,
            ["platform"] = "android",
            ["pf_sess"] = "",
            ["receipt"] = payment.receipt,
            ["signature"] = payment.signature,
            ["currency"] = "USD",
            ["price"] = 1,
            ["itemid"] = item,
            ["trxid"] = payment.order_id,
            ["coupon_index"] = coupon,
        }, requestId);

    public static PurchaseResponse Buy(this TestServer server, TestPlayer player, string item, int coupon = -1)
    {
        ReceiptReply payment = server.Pay(item);
        PurchaseResponse reply = player.Redeem(item, payment, coupon: coupon);
        server.Confirm(payment);
        return reply;
    }

    /// <summary>Until then the store sells the item no second time.</summary>
    public static void Confirm(this TestServer server, ReceiptReply payment) =>
        server.Backend<BackendReply>(BackendRoutes.Confirm, new ConfirmCall { ticket = server.StoreTicket(), order_id = payment.order_id });

    /// <summary>Changes a player's file while the server is down.</summary>
    public static void Change(this TestServer server, TestPlayer player, Action<Player> change)
    {
        PlayerFiles files = new(Path.Combine(server.Options.DataFolder, "players"));
        Player state = files.Find(player.Id)!;
        change(state);
        files.Save(state);
        server.Restart();
    }
}
