namespace Pelmora.Server.Players;

using Pelmora.Server.Data;
using Pelmora.Server.Data.Bonuses;

/// <summary>
/// When a clock that was ahead has been put right, what a player did meanwhile would keep him waiting until that time comes again.
/// So whatever was still to come moves back with the clock, and whatever had come is over.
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

        long move(long time) => time <= now ? time : now + Math.Max(0, time - before);
        long moveDay(long day) => Math.Min(day, GameDay.Of(now));

        player.MissionsToldAt = 0;
        player.RegisteredAt = move(player.RegisteredAt);
        player.NewsSeenAt = move(player.NewsSeenAt);
        player.ExperienceBoostEnds = move(player.ExperienceBoostEnds);
        player.PearlBoostEnds = move(player.PearlBoostEnds);
        player.Social.NextAsking = move(player.Social.NextAsking);

        player.Bonuses.DailyBonusDay = moveDay(player.Bonuses.DailyBonusDay);
        player.Bonuses.SeenAt = move(player.Bonuses.SeenAt);
        player.Bonuses.FreeChestAt = move(player.Bonuses.FreeChestAt);
        player.Bonuses.FreeCoinsAt = move(player.Bonuses.FreeCoinsAt);

        player.Seas.FedAt = move(player.Seas.FedAt);
        player.Seas.CleanedAt = move(player.Seas.CleanedAt);
        player.Seas.Contest.Entries = [.. player.Seas.Contest.Entries.Select(entry => entry with { Time = move(entry.Time) })];

        player.Store.VipYear.Year = Math.Min(player.Store.VipYear.Year, Later.InGameZone(now).Year);
        player.Store.BonusAt = move(player.Store.BonusAt);
        player.Store.PiggyFullAt = move(player.Store.PiggyFullAt);
        player.Store.Offers.Values.ToList().ForEach(offer => offer.Ends = move(offer.Ends));
        player.Store.Coupons.ForEach(coupon => coupon.Ends = move(coupon.Ends));
        player.Store.Messages.ForEach(message => message.Ends = move(message.Ends));
        player.Store.CouponDays = player.Store.CouponDays.ToDictionary(pair => pair.Key, pair => moveDay(pair.Value));
        player.Store.MessageDays = player.Store.MessageDays.ToDictionary(pair => pair.Key, pair => moveDay(pair.Value));
    }
}
