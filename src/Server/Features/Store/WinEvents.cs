/*
 * Divides the calendar into events of equal length and counts a player's wins in the present one.
 * Count is told of a celebrated win and sends the reward through the inbox; Answer shows the
 * progress. Both go through Find first, which resets the stored count when a new event has begun.
 */
namespace Pelmora.Server.Features.Store;

using Keltro;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Requests;

/// <summary>Counts great wins for the event that runs, and rewards whoever has enough of them.</summary>
static class WinEvents
{
    const int DaysToCollect = 14;

    public static AdminEventResponse Answer(Call call)
    {
        if (!IsOpen(call))
            return new AdminEventResponse { data = [] };
        (long number, WinEventTable.Row row) = Find(call);
        // Find has to run before Wins is read below, or the count of a past event would be shown.
        return new AdminEventResponse
        {
            data =
            [
                new AdminEventData
                {
                    id = (uint)number,
                    pos = (int)NoticeTable.Place.Lobby,
                    img = "",
                    btn = WinEventTable.Button,
                    start_ts = GameDay.Begin(number * WinEventTable.Days),
                    end_ts = GameDay.Begin((number + 1) * WinEventTable.Days),
                    link = "",
                    ver = NoticeTable.LowestClient,
                    is_popup_visible = Notices.MayPopUp(call, Headline.Event),
                    is_time_remaining_visible = true,
                    win_type = row.Type,
                    cur = call.Player.Store.Wins,
                    win_count = row.Count,
                    reward = RewardScale.Coins(call.Player, row.Reward),
                },
            ],
        };
    }

    /// <param name="grade">That of the win that has just been celebrated.</param>
    public static void Count(Call call, int grade)
    {
        if (!IsOpen(call))
            return;
        (_, WinEventTable.Row row) = Find(call);
        // Lesser wins stop at the first condition and aren't counted. The test is for equality, so
        // the reward goes out once: with a count of 5 the fifth win sends it, while the sixth only
        // raises the number.
        if (grade >= CelebrationTable.GradeOf(row.Type) && ++call.Player.Store.Wins == row.Count)
            Inbox.Send(call, InboxItemType.CSReward, new Gift(RewardType.coin, RewardScale.Coins(call.Player, row.Reward)), WinEventTable.Message, DaysToCollect);
    }

    /// <summary>The reward needs the inbox.</summary>
    static bool IsOpen(Call call) => call.Server.Options.Features is { Notices: true, Inbox: true };

    /// <summary>The event of today. Every one begins at no wins.</summary>
    static (long Number, WinEventTable.Row Row) Find(Call call)
    {
        // Whole division gives all days of an event one number: with 7 days each, days 14 to 20
        // give 2.
        long number = GameDay.Of(call.Now) / WinEventTable.Days;
        StoreState store = call.Player.Store;
        if (store.WinEvent != number)
            (store.WinEvent, store.Wins) = (number, 0);
        // The remainder starts the table over after its last row.
        return (number, WinEventTable.All[number % WinEventTable.All.Length]);
    }
}
