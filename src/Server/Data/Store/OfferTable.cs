namespace Pelmora.Server.Data.Store;

using Keltro.User;

/// <summary>Packages that can be had for a while only: inside the shop, and at certain moments of the play.</summary>
public static class OfferTable
{
    /// <param name="Moment">When the client asks for it: "slot_lobby", "allin", "bigwin", "leave_shop", "swimmer" or "newocean"; empty inside the shop.</param>
    /// <param name="Type">What it looks like: "starter", "event", "allin", "bigwin", "ocean" or "swimmer"; inside the shop "sale", "special" or "today".</param>
    /// <param name="Price">That of a coin package.</param>
    /// <param name="More">Percent of coins on top of what that package holds.</param>
    /// <param name="Hours">How long it stands.</param>
    /// <param name="Pause">Hours from its end until it comes again; 0 for once in a player's life.</param>
    /// <param name="LowestWin">The win that brings it, in total bets.</param>
    public sealed record Row(
        string Moment, string Type, string Item, decimal Price, decimal PriceBefore, int More, int VipPoints, int Hours, int Pause, int LowestWin, params Gift[] Gifts);

    public static readonly Row[] All =
    [
        new("", "sale", "shop.offer.now_on_sale", 19.99m, 39.99m, 100, 840, 24, 72, 0, new(RewardType.obsidian, 1), new(RewardType.golden, 2)),
        new("", "special", "shop.offer.special_offer", 9.99m, 24.99m, 150, 360, 4, 20, 0, new(RewardType.golden, 2), new(RewardType.xp_booster, 240)),
        new("", "today", "shop.offer.just_for_today", 4.99m, 9.99m, 120, 150, 12, 12, 0, new Gift(RewardType.xp_booster, 120)),

        new("slot_lobby", "starter", "offer.starter", 1.99m, 9.99m, 400, 60, 72, 0, 0, new(RewardType.golden, 2), new(RewardType.xp_booster, 240)),
        new("slot_lobby", "event", "offer.event", 9.99m, 19.99m, 120, 360, 24, 96, 0, new Gift(RewardType.obsidian, 1)),
        new("allin", "allin", "offer.allin", 4.99m, 14.99m, 200, 150, 1, 23, 0, new Gift(RewardType.golden, 1)),
        new("bigwin", "bigwin", "offer.bigwin", 4.99m, 9.99m, 150, 150, 1, 23, 60, new Gift(RewardType.xp_booster, 240)),
        new("leave_shop", "event", "offer.leave_shop", 1.99m, 3.99m, 100, 60, 1, 47, 0, new Gift(RewardType.golden, 1)),
        new("swimmer", "swimmer", "offer.swimmer", 4.99m, 9.99m, 100, 150, 24, 48, 0, new(RewardType.ticket, 100), new(RewardType.pearl_booster, 240)),
        new("newocean", "ocean", "offer.ocean", 9.99m, 19.99m, 100, 360, 48, 96, 0, new(RewardType.pearl, 2_000), new(RewardType.pearl_booster, 480)),
    ];

    /// <summary>Seconds that whoever decided in time has for paying.</summary>
    public const int TimeToPay = 600;
}
