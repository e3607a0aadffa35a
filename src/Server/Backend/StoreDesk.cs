namespace Pelmora.Server.Backend;

using Pelmora.Contract;
using Pelmora.Server.Features.Store;

/// <summary>
/// The store beyond the game: it knows the prices and writes receipts. It takes no money, so they hold on this server only.
/// </summary>
public sealed class StoreDesk(ServerContext server)
{
    const string Currency = "USD";

    public static ReceiptReply[] OpenOrders(Account account) => [.. account.OpenOrders.Select(Describe)];

    public CatalogueReply Catalogue() => new()
    {
        items = [.. Products.All.Select(product => new CatalogueItem { id = product.Item, name = product.Name, price = Cents(product.Price), currency = Currency })],
    };

    /// <summary>
    /// Nobody pays twice for an item: while an order of it is open, that one is the answer. Nobody pays for what the game would
    /// then refuse.
    /// </summary>
    public ReceiptReply Pay(Account account, string item)
    {
        if (Products.Find(item) is null)
            return new ReceiptReply { code = BackendCodes.UnknownItem, message = "Item not found" };
        if (account.OpenOrders.Find(order => order.Item == item) is { } open)
            return Describe(open);
        Receipt payment = new()
        {
            orderId = Convert.ToHexStringLower(server.Options.Secrets(8)),
            packageName = "pelmora",
            obfuscatedAccountId = account.PlayerId,
            productId = item,
            purchaseTime = server.Now * 1000,
            purchaseToken = Convert.ToHexStringLower(server.Options.Secrets(16)),
        };
        if (!long.TryParse(account.Name, out long id) || server.Players.Find(id) is not { } player || !Purchases.CanSell(server, player, payment))
            return new ReceiptReply { code = BackendCodes.NotForSale, message = "Item not for sale" };
        string receipt = Wire.Write(payment);
        OpenOrder paid = new(payment.orderId, item, receipt, server.Key.SignReceipt(receipt));
        account.OpenOrders.Add(paid);
        server.Accounts.Save(account);
        return Describe(paid);
    }

    public BackendReply Confirm(Account account, string orderId)
    {
        account.OpenOrders.RemoveAll(order => order.Id == orderId);
        server.Accounts.Save(account);
        return new BackendReply();
    }

    public BackendReply Validate(Account account, ValidateCall call)
    {
        SignedReceipt signed = call.signature == ""
            ? Wire.Read<SignedReceipt>(Wire.Read<WholeReceipt>(call.receipt).Payload)
            : new SignedReceipt { json = call.receipt, signature = call.signature };
        if (Receipt.Read(server.Key, signed.json, signed.signature) is not { } payment || payment.obfuscatedAccountId != account.PlayerId
            || Products.Find(payment.productId) is not { } product || Cents(product.Price) != call.price || call.currency != Currency)
            return new BackendReply { code = BackendCodes.InvalidReceipt, message = "Invalid receipt" };
        if (!account.ValidatedOrders.Add(payment.orderId))
            return new BackendReply { code = BackendCodes.ReceiptUsed, message = "Receipt already used" };
        server.Accounts.Save(account);
        return new BackendReply();
    }

    static int Cents(decimal price) => (int)(price * 100);

    static ReceiptReply Describe(OpenOrder order) => new() { receipt = order.Receipt, signature = order.Signature, order_id = order.Id };
}
