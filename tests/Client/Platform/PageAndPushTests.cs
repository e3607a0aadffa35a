/*
 * Checks web pages, payment forms, notifications, deep links and popups as the player meets them.
 * Each test stages its failure or stored state first, lets time pass with Host.Run where an answer
 * comes later, and then reads what was shown, scheduled or saved. Pages and Events record what
 * happened, and Shelf gives a view of the scheduled notifications.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.Net;
using Keltro.Notification;
using Nibo;
using orvane.Client.IAP;
using orvane.Client.Push;
using orvane.Client.WebView;
using Pelmora.Engine;
using Pelmora.StandIns;
using SlotGame.Popup;

public sealed class PageAndPushTests : StandInTest
{
    static NotificationShelf Shelf => (NotificationShelf)NotificationCenter.Current;

    /// <summary>
    /// A lost script or page ends in Fail with no Open or Close before it. The terms page closes
    /// without showing anything, and customer service puts up a "No Connection" page even though it
    /// fails.
    /// </summary>
    [Theory]
    [InlineData(WebViewMode.Promotion, "", "Open Close", "News, Fan Page")]
    [InlineData(WebViewMode.Promotion, "/script", "Fail", "")]
    [InlineData(WebViewMode.LimitLose, "", "Open Close", "Limits")]
    [InlineData(WebViewMode.UPPTest, "/script", "Fail", "")]
    [InlineData(WebViewMode.TermsInfo, "", "Close", "")]
    [InlineData(WebViewMode.Customerservice, "/pages/", "Fail", "No Connection")]
    public void The_platforms_pages_end_once(WebViewMode mode, string lost, string states, string pages)
    {
        if (lost != "")
            Intercept(lost);
        List<WebState> heard = [];
        WebView.ShowWebView(mode, new(), heard.Add);
        Host.Run(2);

        Assert.Equal((states, pages, -1), (string.Join(' ', heard), string.Join(", ", Pages), WebView.GetPromotionCallBackNum()));
    }

    /// <summary>Else he would press again, and get it twice.</summary>
    [Fact]
    public void The_player_sees_that_a_page_is_on_its_way()
    {
        PopupSystem popups = PopupSystem.Instance;
        popups.SetIndicator(new SceneObject("busy", rect: true).AddComponent<PopupTest.TestIndicator>());
        // The delay must be set before the visit begins. After 1 second the indicator is up and no
        // page is there; after 6 the 5 are over and both have changed.
        MainThread.DelayNext(5);
        new PageVisit((_, _) => { }).Begin("https://pages.test");
        Host.Run(1);
        Assert.Equal((true, 0), (popups.IsLoading(), Pages.Count));
        Host.Run(5);
        Assert.Equal((false, 1), (popups.IsLoading(), Pages.Count));
    }

    [Fact]
    public void Nothing_in_a_form_can_end_its_text_or_its_script()
    {
        string page = FormPage.Write("POST", "https://pay.test/\"</script>", new Dictionary<string, string> { ["a"] = "inputURL\"\n", ["b"] = "2" });

        Assert.Contains("\telem0.value = \"inputURL\\\"\\n\"\n", page, StringComparison.Ordinal);
        Assert.Contains("form.appendChild(elem1)\n\ndocument.body.appendChild(form)", page, StringComparison.Ordinal);
        // Two pieces mean a single closing tag, the page's own; the one in the address must not
        // survive as it stands.
        Assert.Equal(2, page.Split("</script>").Length);
    }

    /// <summary>
    /// From level 33 Android asks the player for the notification permission at run time, so one
    /// row lies on each side of that change.
    /// </summary>
    [Theory]
    [InlineData(30)]
    [InlineData(33)]
    public void Reminders_wait_only_while_the_game_is_away(int apiLevel)
    {
        ServerSettings.Current.AndroidApiLevel = apiLevel;
        NotificationSystem.Instance.Initialize();
        Host.Run(1);
        Assert.Equal(PushOption.On, Await<PushResult>(done => Push.GetPushNotification(result => done(result))).SetPushOption);
        Assert.Single(Events, line => line.StartsWith("orvane_push_register_push", StringComparison.Ordinal));

        KeltroNotifications.SetNotifications(true);
        string[] series = [.. Shelf.Scheduled.Where(kept => kept.Id == 1000000008).Select(kept => kept.Notification.Text!)];
        // Four texts appear 7 times and one 22 times, 4 × 7 + 22 = 50 in all. The last one
        // scheduled is due in 50 days.
        Assert.Equal([7, 7, 7, 7, 22], series.CountBy(text => text).Select(offer => offer.Value));
        Assert.Equal(Host.UtcNow.LocalDateTime.AddDays(50), Shelf.Scheduled[^1].Notification.FireTime, TimeSpan.FromSeconds(1));

        KeltroNotifications.SetNotifications(false);
        Assert.Empty(Shelf.Scheduled);
    }

    [Fact]
    public void A_notification_is_handled_once_and_takes_no_later_link_away()
    {
        DeepLinkSystem links = DeepLinkSystem.Instance;
        // The intent has to be there before Initialize, which takes the number 57 from it.
        Shelf.LastIntent = new(57, "", default);
        links.Initialize();
        Assert.Equal((true, 57), (links.IsActivateByNotification, links.NotificationID));
        KeltroNotifications.ReleaseNotificationLog();
        Assert.False(links.HasData);

        DeviceLinks.Open("https://links.test/to/fanpage?a=&id=5&id=6&link_key=K");
        // The old intent is still there when the game regains focus, but it was handled already
        // and must not replace the new link. Of the two ids the first counts, and a parameter
        // without a value reads as empty.
        links.ApplicationFocus(true);
        Assert.Equal((5, "", true), (links.FacebokID, links.GetParameter("a"), DeepLinkReward.Fanpage.HasReward));
    }

    /// <summary>Else the store would wait for it, and refuse every further purchase.</summary>
    [Fact]
    public void A_counter_that_is_dropped_while_it_loads_means_no()
    {
        List<bool> answers = [];
        BillingPopup.Ask("Coins", "$0.99", answers.Add);
        // Dropped before any frame has run, so the popup is still loading. The question must be
        // answered exactly once, with false.
        PopupSystem.Instance.Clear(true, true);
        Host.Run(2);
        Assert.Equal([false], answers);
    }

    [Fact]
    public void What_is_not_wanted_comes_back_after_a_day()
    {
        long now = GlobalTime.Instance.GetTimeStamp();
        // A day has 86400 seconds. Entry 17 is one second short of that and stays hidden, while 23
        // has reached it and lapses. The malformed pieces "x_1", "5" and the empty one are passed
        // over, so Save writes back only 17.
        KeltroPrefs.SetLocalValue("unwanted", $"17_{now - 86399},x_1,,23_{now - 86400},5");
        DontShowSetting setting = new("unwanted");
        setting.Load();
        setting.Save();

        Assert.Equal((true, false), (setting.Hides(17), setting.Hides(23)));
        Assert.Equal($"17_{now - 86399}", KeltroPrefs.GetLocalValue("unwanted"));
    }
}
