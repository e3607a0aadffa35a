namespace Pelmora.Server.Features.Missions;

using Keltro.User;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Requests;

/// <summary>
/// What this room has for sale: mission passes, steps of the pass, and pickaxes. The purchase desk asks <see cref="Sell"/> for
/// every item that it doesn't know itself, once the payment holds, and finds what is to be paid in <see cref="All"/>.
/// </summary>
static class MissionProducts
{
    /// <param name="Price">In dollars.</param>
    /// <param name="IsOpen">The feature that it belongs to.</param>
    /// <param name="Sell">Hands out the item itself.</param>
    public sealed record Product(
        string ItemId, string Name, decimal Price, int VipPoints, Func<FeatureTable, bool> IsOpen, Action<Call> Sell);

    public static readonly Product[] All =
    [
        .. MissionPassProductTable.Passes.Select(pass => new Product(
            pass.ItemId, pass.Name, pass.SalePrice, pass.VipPoints, f => f.MissionPass, call => MissionPassShop.Sell(call, pass.Kind))),
        .. MissionPassProductTable.Lifts.Select((lift, index) => new Product(
            lift.ItemId, "Mission Pass levels", lift.Price, lift.VipPoints, f => f.MissionPass, call => MissionPassShop.SellLift(call, index))),
        .. ClamTable.Packages.Select(package => new Product(
            package.ItemId, $"Pickaxes ({package.Bed.Type}): {package.Pickaxes}", package.Price, package.VipPoints, f => f.ClamHarvest,
            call => ClamHarvest.AddPickaxes(call, package.Bed, package.Pickaxes))),
    ];

    /// <summary>Hands out an item that has been paid for, with its VIP points; false when it isn't one of this room's.</summary>
    /// <exception cref="Refusal">The item is known, but can't be had now. Nothing has changed then.</exception>
    public static bool Sell(Call call, string itemId)
    {
        if (Array.Find(All, product => product.ItemId == itemId) is not { } product)
            return false;
        if (!product.IsOpen(call.Server.Options.Features))
            throw Refusal.Closed;
        product.Sell(call);
        Rewards.Pay(call, RewardType.vip_point, RewardScale.VipPoints(call.Player, product.VipPoints));
        return true;
    }
}
