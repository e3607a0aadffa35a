namespace Pelmora.Server.Players;

using Pelmora.Server.Data.Accounts;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Features.Store;

/// <summary>
/// When a clock that was ahead has been put right, what a player did meanwhile would keep him waiting until that time comes again.
/// So nothing may lie further ahead than it could if it were done now. When the clock then goes ahead by as much, it was the new time that
/// was wrong, and all of that is taken back. A long absence can pass for that, too.
/// </summary>
static class ClockCorrection
{
    /// <summary>A client that runs on takes no missions that are a little older than those it has, so small steps are left alone.</summary>
    const long SmallStep = 60;

    const int MostSteps = 20;

    /// <summary>How long a gift in the inbox and a coupon can last.</summary>
    static readonly long longestGift = InboxTable.All.Max(row => row.Keeps) * Inbox.Day, longestCoupon = CouponTable.All.Max(row => row.Hours) * 3600;

    /// <summary>
    /// When something was taken or is due again, and how late that can be. A gift comes no earlier by it, or the same one could be had twice.
    /// The names stand in players' files.
    /// </summary>
    static readonly (string Name, Func<Player, long> Read, Action<Player, long> Write, Func<long, long> Latest)[] times =
    [
        ("DailyBonusDay", player => player.Bonuses.DailyBonusDay, (player, day) => player.Bonuses.DailyBonusDay = day, GameDay.Of),
        ("SeenAt", player => player.Bonuses.SeenAt, (player, time) => player.Bonuses.SeenAt = time, now => now),
        ("FreeChestAt", player => player.Bonuses.FreeChestAt, (player, time) => player.Bonuses.FreeChestAt = time, now => now + ChestTable.GoldPause),
        ("ChestFilmDay", player => player.Bonuses.ChestFilms.Day, (player, day) => player.Bonuses.ChestFilms.Day = day, GameDay.Of),
        ("WheelFilmDay", player => player.Bonuses.WheelFilms.Day, (player, day) => player.Bonuses.WheelFilms.Day = day, GameDay.Of),
        ("FreeCoinsAt", player => player.Bonuses.FreeCoinsAt, (player, time) => player.Bonuses.FreeCoinsAt = time, now => now + ChestTable.FreeCoinsPause),
        ("ShopBonusAt", player => player.Store.BonusAt, (player, time) => player.Store.BonusAt = time, now => now + ShopBonusTable.Pause * 3600),
        ("NextAsking", player => player.Social.NextAsking, (player, time) => player.Social.NextAsking = time, now => now + FriendTable.Keeps * Inbox.Day),
        ("FedAt", player => player.Seas.FedAt, (player, time) => player.Seas.FedAt = time, now => now),
        ("CleanedAt", player => player.Seas.CleanedAt, (player, time) => player.Seas.CleanedAt = time, now => now),
    ];

    public static void Note(Player player, long now)
    {
        // Files of earlier versions only tell when the player was last in the lobby.
        long before = Enumerable.Max([player.AnsweredAt, player.RegisteredAt, player.Bonuses.SeenAt]);
        player.AnsweredAt = now;
        if (before - now > SmallStep)
            GoBack(player, before, now);
        // A clock without a battery begins at the same moment again and again, until it is put right at last.
        for (; player.ClockSteps.LastOrDefault() is { } step && now - before >= step.Seconds; before += step.Seconds)
            Return(player, step, before);
    }

    static void GoBack(Player player, long before, long now)
    {
        ClockStep step = new()
        {
            Seconds = before - now,
            Times = times.ToDictionary(time => time.Name, time => time.Read(player)),
            CouponDays = player.Store.CouponDays,
            MessageDays = player.Store.MessageDays,
        };
        player.ClockSteps.Add(step);
        // A clock that never finds the right time goes back at every start, by as long as it was on. The step that matters is larger.
        if (player.ClockSteps.Count > MostSteps)
            player.ClockSteps.Remove(player.ClockSteps.MinBy(earlier => earlier.Seconds)!);
        foreach ((_, Func<Player, long> read, Action<Player, long> write, Func<long, long> latest) in times)
            write(player, Math.Min(read(player), latest(now)));
        player.Store.CouponDays = player.Store.CouponDays.ToDictionary(pair => pair.Key, pair => Math.Min(pair.Value, GameDay.Of(now)));
        player.Store.MessageDays = player.Store.MessageDays.ToDictionary(pair => pair.Key, pair => Math.Min(pair.Value, GameDay.Of(now)));

        player.MissionsToldAt = 0;
        player.RegisteredAt = Math.Min(player.RegisteredAt, now);
        player.NewsSeenAt = Math.Min(player.NewsSeenAt, now);
        player.Store.BoughtAt = Math.Min(player.Store.BoughtAt, now);
        player.Store.PiggyFullAt = Math.Min(player.Store.PiggyFullAt, now);
        player.Seas.Contest.Entries = [.. player.Seas.Contest.Entries.Select(entry => entry with { Time = Math.Min(entry.Time, now) })];

        player.Store.Messages.InsertRange(0, player.Store.OverMessages);
        player.Store.OverMessages.Clear();

        // What ends nearer to the right time than to the wrong one was there before, and stays, as does all that would last as long if it
        // were new. The rest keeps the time that it had left.
        MoveEnds(player, (time, longest) =>
        {
            if (time - now > Math.Max(before - time, longest))
                return now + Math.Max(0, time - before);
            if (time > now)
                step.Kept.Add(time);
            return time;
        });
    }

    /// <summary>The clock seems to have been right before it was set back: the times from then hold again.</summary>
    static void Return(Player player, ClockStep step, long before)
    {
        player.ClockSteps.Remove(step);
        foreach ((string name, Func<Player, long> read, Action<Player, long> write, _) in times)
            write(player, Math.Max(read(player), step.Times.GetValueOrDefault(name)));
        Restore(player.Store.CouponDays, step.CouponDays);
        Restore(player.Store.MessageDays, step.MessageDays);
        MoveEnds(player, (time, _) => time > before && !step.Kept.Contains(time) ? time + step.Seconds : time);
    }

    static void Restore(Dictionary<int, long> days, Dictionary<int, long> taken)
    {
        foreach ((int id, long day) in taken)
            days[id] = Math.Max(days.GetValueOrDefault(id), day);
    }

    /// <param name="move">Is told an end, and how long such a thing lasts at most; 0 for what may have come and gone within the step.</param>
    static void MoveEnds(Player player, Func<long, long, long> move)
    {
        player.ExperienceBoostEnds = move(player.ExperienceBoostEnds, 0);
        player.PearlBoostEnds = move(player.PearlBoostEnds, 0);
        player.Store.Offers.Values.ToList().ForEach(offer => offer.Ends = move(offer.Ends, 0));
        player.Store.Coupons.ForEach(coupon => coupon.Ends = move(coupon.Ends, longestCoupon));
        player.Store.Messages.ForEach(message => message.Ends = move(message.Ends, longestGift));
    }
}
