namespace Pelmora.Server.Backend;

using Pelmora.Contract;
using Pelmora.Server.Features.Store;

/// <summary>
/// The store beyond the game: it knows the prices and writes receipts. It takes no money, so they hold on this server only.
/// </summary>
public sealed class StoreDesk(ServerContext server)
{
    public CatalogueReply Catalogue() => new()
    {
        items = [.. Products.All.Select(product => new CatalogueItem { id = product.Item, name = product.Name, price = (int)(product.Price * 100), currency = "USD" })],
    };

    /// <summary>Null when there is no such item.</summary>
    public ReceiptReply? Pay(Account account, string item)
    {
        if (!Products.All.Any(product => product.Item == item))
            return null;
        Receipt payment = new()
        {
            orderId = Convert.ToHexStringLower(server.Options.Secrets(8)),
            packageName = "pelmora",
            obfuscatedAccountId = account.PlayerId,
            productId = item,
            purchaseTime = server.Now * 1000,
            purchaseToken = Convert.ToHexStringLower(server.Options.Secrets(16)),
        };
        string receipt = Wire.Write(payment);
        return new ReceiptReply { receipt = receipt, signature = server.Key.SignReceipt(receipt), order_id = payment.orderId };
    }
}
