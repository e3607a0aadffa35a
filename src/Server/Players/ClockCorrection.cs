namespace Pelmora.Server.Players;

using Pelmora.Server.Data;
using Pelmora.Server.Data.Accounts;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Features.Store;

/// <summary>
/// When a clock that was ahead has been put right, what a player did meanwhile would keep him waiting until that time comes again.
/// So nothing may lie further ahead than it could if it were done now.
/// </summary>
static class ClockCorrection
{
    /// <summary>A client that runs on takes no missions that are older than those it has, so small steps are left alone.</summary>
    const long SmallStep = 60;

    public static void Note(Player player, long now)
    {
        // Files of earlier versions only tell when the player was last in the lobby.
        long before = Enumerable.Max([player.AnsweredAt, player.RegisteredAt, player.Bonuses.SeenAt]);
        player.AnsweredAt = now;
        if (before - now <= SmallStep)
            return;

        long done(long time) => Math.Min(time, now);
        long doneOn(long day) => Math.Min(day, GameDay.Of(now));

        // A gift comes no earlier by it, or the same one could be had twice.
        long due(long time, long pause) => Math.Min(time, now + pause);

        // What ends nearer to the right time than to the wrong one was there before, and stays. The rest keeps the time that it had left.
        long end(long time) => time - now <= before - time ? time : now + Math.Max(0, time - before);

        player.MissionsToldAt = 0;
        player.RegisteredAt = done(player.RegisteredAt);
        player.NewsSeenAt = done(player.NewsSeenAt);
        player.ExperienceBoostEnds = end(player.ExperienceBoostEnds);
        player.PearlBoostEnds = end(player.PearlBoostEnds);
        player.Social.NextAsking = due(player.Social.NextAsking, FriendTable.Keeps * Inbox.Day);

        player.Bonuses.DailyBonusDay = doneOn(player.Bonuses.DailyBonusDay);
        player.Bonuses.SeenAt = done(player.Bonuses.SeenAt);
        player.Bonuses.FreeChestAt = due(player.Bonuses.FreeChestAt, ChestTable.GoldPause);
        player.Bonuses.FreeCoinsAt = due(player.Bonuses.FreeCoinsAt, ChestTable.FreeCoinsPause);

        player.Seas.FedAt = done(player.Seas.FedAt);
        player.Seas.CleanedAt = done(player.Seas.CleanedAt);
        player.Seas.Contest.Entries = [.. player.Seas.Contest.Entries.Select(entry => entry with { Time = done(entry.Time) })];

        player.Store.VipYear.Year = Math.Min(player.Store.VipYear.Year, Later.InGameZone(now).Year);
        player.Store.BonusAt = due(player.Store.BonusAt, ShopBonusTable.Pause * 3600);
        player.Store.PiggyFullAt = done(player.Store.PiggyFullAt);
        player.Store.Offers.Values.ToList().ForEach(offer => offer.Ends = end(offer.Ends));
        player.Store.Coupons.ForEach(coupon => coupon.Ends = end(coupon.Ends));
        player.Store.Messages.ForEach(message => message.Ends = end(message.Ends));
        player.Store.CouponDays = player.Store.CouponDays.ToDictionary(pair => pair.Key, pair => doneOn(pair.Value));
        player.Store.MessageDays = player.Store.MessageDays.ToDictionary(pair => pair.Key, pair => doneOn(pair.Value));
    }
}
