/*
 * Schedules local reminders for bonuses that are still running down and for players who stay away.
 * SetNotifications drops everything and rebuilds it from the remaining times at that moment, so it
 * has to be called again for later changes to count. A test notification can be asked for
 * beforehand and joins the next schedule. Apart from that, ReleaseNotificationLog logs the ids
 * found in push deep links.
 */
namespace Keltro.Notification;

using System.Globalization;
using Keltro.User;
using Pelmora.Engine;

/// <summary>The game's own reminders, which wait while the game is in the background.</summary>
public static class KeltroNotifications
{
    const string TITLE = "PELMORA CASINO";
    const int FeedId = 1000000001, ComeBackId = 1000000008;
    const int ComeBackDays = 50, DaysPerOffer = 7, TestSeconds = 10;

    /// <summary>
    /// Seconds is a function, so that the remaining time is read when scheduling and not when the
    /// class is first used.
    /// </summary>
    static readonly (int Id, Func<long> Seconds, string Text)[] reminders =
    [
        (FeedId, () => MyInfo.OceanBonus.FeedRemainingSec, "🧂Feed Bonus is ready!\n👉Tap to Claim your 🎁BONUS"),
        (1000000002, () => MyInfo.MissionPass.EndRemainingSec, "🛎NEW Mission Pass season starts now!\n👉Tap to join and check out 😄"),
        (1000000003, () => MyInfo.OceanBonus.CleanRemainingSec, "😎Come & Enjoy Pelmora Casino!\n👍Don’t miss out lots of fun!"),
        (1000000004, () => MyInfo.CasinoBonus.DailyBonusRemainingSec, "Your 🎁Free Daily Bonus is ready ⚡\n📲Tap to claim + spin + win!"),
        (1000000005, () => MyInfo.RewardsCenter.GoldChestRemainingSec, "Claim your FREE 💥Chest!\n😎TAP to win FISH + FREE Coins!"),
        (1000000007, () => MyInfo.RewardsCenter.FreeCoinsRemainingSec, "🎁Your FREE BONUS is ready! 🎁\n💜Don’t miss out!"),
    ];

    /// <summary>One for each week; the last holds to the end.</summary>
    static readonly string[] offers = ["2,000,000", "$ 3 worth of", "$ 6 worth of", "$ 12 worth of", "$ 15 worth of"];

    /// <summary>
    /// Goes back to 0 in SendTestPush, so one request gives one test.
    /// </summary>
    static int testLocalPushType;

    /// <summary>
    /// Local time, since delivery times go by the device's own clock.
    /// </summary>
    static DateTime Now => Clock.UtcNow.LocalDateTime;

    /// <summary>Drops all reminders, and schedules them anew when asked.</summary>
    public static void SetNotifications(bool isOn)
    {
        NotificationSystem noti = NotificationSystem.Instance;
        // Comes before the check, so that switching off also drops what was scheduled earlier.
        noti.CancelAllNotifications();
        if (!noti.IsEnabled || !isOn)
            return;
        // A remaining time of 0 or less gets no reminder.
        foreach ((int id, Func<long> seconds, string text) in reminders)
            if (seconds() > 0)
                noti.SendNotification(id, TITLE, text, Now.AddSeconds(seconds()));
        for (int day = 1; day <= ComeBackDays; day++)
        {
            // Integer division counts whole weeks: days 1 to 7 give index 0 and day 8 gives 1. Day
            // 29 reaches 4, the last offer, and Min holds it there, as day 50 would give 7.
            string offer = offers[Math.Min((day - 1) / DaysPerOffer, offers.Length - 1)];
            noti.SendNotification(ComeBackId, TITLE, $"🎁Claim {offer} coin BONUS ! 🎁\n😭WE'VE MISSED YOU!\n👉Tap to Spin and Win!", Now.AddDays(day));
        }
        // Not reached while notifications are off, so a requested test then waits for a later
        // call.
        SendTestPush(noti);
    }

    /// <summary>1 adds a notification to the next schedule that comes almost at once.</summary>
    public static void SetTestPush(int type) => testLocalPushType = type;

    public static void SendTestPush(NotificationSystem noti)
    {
        if (testLocalPushType == 1)
            noti.SendNotification(FeedId, "TestPush", "This is test!\n👉Tap~~", Now.AddSeconds(TestSeconds));
        testLocalPushType = 0;
    }

    /// <summary>Tells the event log about reminders that have opened the game.</summary>
    public static void ReleaseNotificationLog()
    {
        DeepLinkSystem links = DeepLinkSystem.Instance;
        // A link whose id isn't an integer is neither logged nor removed.
        foreach (DeepLinkData link in links.FindDatas(DeepLinkSystem.PROTOCOL_PUSH_LOG))
            if (int.TryParse(link.GetParameter("id"), CultureInfo.InvariantCulture, out int id))
            {
                KeltroGameLog.Quenlo.PushTracking(id);
                // Taken away once logged, so that a later call doesn't count it again.
                links.RemoveData(link);
            }
    }
}
