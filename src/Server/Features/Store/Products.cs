/*
 * Gathers the items of the separate shop tables into one list, built once when the class is first
 * used. Purchases looks up the price here when no counter sells an item, to pay its worth in
 * coins.
 */
namespace Pelmora.Server.Features.Store;

using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Features.Missions;

/// <summary>Everything that is sold for money, with its price.</summary>
static class Products
{
    public static readonly IReadOnlyList<(string Item, string Name, decimal Price)> All =
    [
        .. CoinPackages.All.Select(row => (row.Item, row.Name, row.Price)),
        .. BoosterTable.All.Select(row => (row.Item, row.Type == "sea" ? "Sea booster" : "Level booster", row.Price)),
        .. OfferTable.All.Select(row => (row.Item, $"Offer with {row.More}% more coins", row.Price)),
        (PiggyTable.Item, "Piggy bank", PiggyTable.Price),
        (PiggyTable.SaleItem, "Piggy bank", PiggyTable.SalePrice),
        (ChestTable.EpicItem, "Obsidian chest", ChestTable.EpicPrice),
        (TopDollarTable.DeluxeItem, "Captain's Offer Deluxe", TopDollarTable.DeluxePrice),
        .. MissionProducts.All.Select(product => (product.ItemId, product.Name, product.Price)),
    ];

    /// <summary>
    /// The cast to a nullable tuple makes an unknown item come back as null; without it,
    /// FirstOrDefault would give a tuple with a price of 0.
    /// </summary>
    public static (string Item, string Name, decimal Price)? Find(string item) =>
        All.Where(product => product.Item == item).Cast<(string, string, decimal)?>().FirstOrDefault();
}
