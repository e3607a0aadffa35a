namespace Pelmora.Server.Features.Store;

using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Features.Missions;

/// <summary>Everything that is sold for money, with its price.</summary>
static class Products
{
    public static readonly IReadOnlyList<(string Item, string Name, decimal Price)> All =
    [
        .. CoinPackages.All.Select(row => (row.Item, $"{row.Coins:#,##0} coins", row.Price)),
        .. BoosterTable.All.Select(row => (row.Item, $"Booster: {row.Type}", row.Price)),
        .. OfferTable.All.Select(row => (row.Item, $"Offer: {row.Type}", row.Price)),
        (PiggyTable.Item, "Piggy bank", PiggyTable.Price),
        (PiggyTable.SaleItem, "Piggy bank", PiggyTable.SalePrice),
        (ChestTable.EpicItem, "Epic chest", ChestTable.EpicPrice),
        (TopDollarTable.DeluxeItem, "Top dollar deluxe", TopDollarTable.DeluxePrice),
        .. MissionProducts.All.Select(product => (product.ItemId, product.ItemId, product.Price)),
    ];
}
