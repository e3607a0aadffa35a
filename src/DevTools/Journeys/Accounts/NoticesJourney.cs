/*
 * Plays a guest through the operator's news by rewriting the announcements file while the game
 * runs. Run first gets past the popups of the start, then tries the banner's pages, the fan page's
 * gift and a machine that a notice names, and returns to the lobby. After that come maintenance
 * that is still ahead, a blocked player and maintenance under way. Those last two leave the game
 * at the title, so nothing that needs the lobby can follow them.
 */
namespace Pelmora.DevTools;

using Keltro;
using Keltro.Lobby;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.User;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Data;
using Pelmora.StandIns;
using SlotGame.Popup;

/// <summary>A player is told the news, and follows the banner's pages and the fan page's link.</summary>
sealed class NoticesJourney(Traveller player) : NewsReader(player)
{
    const string Gift = "pelmora://fanpage?link_key=welcome";
    const int Hour = 3600;

    /// <summary>
    /// Path of the announcements file. Arrange sets it, and Announce can't write before that.
    /// </summary>
    string announcements = "";

    public override ServerOptions Arrange(ServerOptions usual)
    {
        Directory.CreateDirectory(usual.DataFolder);
        announcements = Path.Combine(usual.DataFolder, Announcements.FileName);
        Announce(new() { latest_version = "99.0" });
        // The run expects its popups in a fixed order, and those of these features would come in
        // between.
        return usual with { Features = usual.Features with { DailyBonus = false, WelcomeBack = false, Offers = false, Coupons = false } };
    }

    public override void Run()
    {
        Player.Press("PLAY AS GUEST", LoadingTime);
        AwaitPopup<AppUpdatePopup>("update");
        Player.Press("LATER", 5);
        AdminNoticePopup notice = AwaitPopup<AdminNoticePopup>("notice");
        // Switching the notice off here is what lets the count near the end of Run come to 0.
        Player.Press("not today", notice.dontShowToggle!, 5);
        notice.GoBack();
        AwaitPopup<AdminEventPopup>("event").GoBack();
        AwaitLobby();

        int first = Banner.listView.TargetIndex;
        Player.Await("the banner turns by itself", () => Banner.listView.TargetIndex != first, 3);
        PressPage("update", page => page.type == LobbyRollingBannerType.Update);
        Player.Press("UPDATE NOW", 5);
        Player.Check("the page of the update", "APP STORE", AwaitPopup<WebPagePopup>("store").title.Content);
        CloseAll();
        PressPage("event", page => page.type == LobbyRollingBannerType.Event);
        AwaitPopup<AdminEventPopup>();
        CloseAll();

        FollowLinks();

        PressPage("machine", page => page.buttonText?.Content == "PLAY NOW" && page.type == LobbyRollingBannerType.Notice);
        Player.Press("its button", AwaitPopup<AdminNoticePopup>().buttonNameText.GetComponentInParent<Button>()!, 5);
        AwaitMachine();
        // The machine's number is taken from the notice itself. Single throws unless exactly one
        // notice leads to a machine.
        int announced = AdminNoticeSystem.Instance.GetAllDatas().Single(data => data.target1 == (int)TargetToMove.Slot).target2;
        Player.Check("the announced machine was entered", true, MyInfo.SlotGame.GetNewSlotInfo($"{announced}")?.isEnter);

        Popups.Rateus();
        AwaitPopup<RateusPopup>("rate-us");
        Player.Press("LATER", 5);
        Player.Check("asked again at once", false, RateusPopup.CanReviewed);
        AwaitMachine();

        Player.Press("the way home", SceneObject.FindFirst<Keltro.UI.TopUI>()!.homeButtonBasic, 5);
        AwaitPopup<AppUpdatePopup>();
        Player.Press("LATER", 5);
        AwaitLobby();
        Player.Check("notices that were switched off", 0, AdminNoticeSystem.Instance.FindDatas(AdminNoticeSystem.PlacementType.Lobby, false, true).Count);

        // This goes before the closed doors, because it still has to enter a machine and spin.
        AnnounceMaintenance(announced);
        // The id is read while the player is still logged in, before the game starts anew.
        MeetClosedDoor<BlockedUserPopup>("blocked", new() { blocked = [long.Parse(MyInfo.ID)] });
        long now = Now.ToUnixTimeSeconds();
        // The present lies in the middle of this span, an hour from either end, so the maintenance
        // is already under way.
        MeetClosedDoor<MaintenancePopup>("maintenance", new() { maintenance = [new() { id = MaintenanceData.ID_APP, start = now - Hour, end = now + Hour }] });
    }

    /// <summary>Once it has been read, the player can go on until it begins.</summary>
    void AnnounceMaintenance(int machine)
    {
        long now = Now.ToUnixTimeSeconds();
        // It begins in 3600 seconds and ends in 7200, so it is announced but doesn't yet keep
        // anybody out.
        Announce(new() { maintenance = [new() { id = MaintenanceData.ID_APP, start = now + Hour, end = now + 2 * Hour }] });
        // The game isn't started anew here, so the wait allows time for the news to reach it as it
        // runs.
        Player.Await("the announcement", () => SceneObject.FindFirst<MaintenancePopup>() is not null, 40);
        Player.Look("maintenance-announced", 1);
        AwaitSign("maintenance-sign");
        Enter(machine);
        AwaitSign("maintenance-sign-at-machine");
        Spin();
    }

    void AwaitSign(string picture)
    {
        // The pattern fails both when there is no popup and when its sign is hidden, so either way
        // the wait goes on.
        Player.Await("the sign", () => SceneObject.FindFirst<MaintenancePopup>() is { sign.ActiveSelf: true }, 20);
        Player.Look(picture, 1);
    }

    /// <summary>
    /// The whole file is replaced, so whatever an earlier call announced is gone unless it is given
    /// again. That is how the block ends before the last maintenance.
    /// </summary>
    void Announce(Announcements news) => File.WriteAllText(announcements, Wire.Write(news));

    /// <summary>The game starts anew, and doesn't get past the title.</summary>
    void MeetClosedDoor<T>(string picture, Announcements news) where T : PopupBehaviour
    {
        // The news must be in place before the intro loads, since the new start is what has to
        // meet it.
        Announce(news);
        SceneSystem.LoadIntro();
        Player.Await(typeof(T).Name, () => SceneObject.FindFirst<T>() is not null, LoadingTime);
        Player.Look(picture, 1);
    }

    void FollowLinks()
    {
        long before = MyInfo.Coin;
        PressPage("fans", page => page.buttonText?.Content == "VISIT");
        AwaitPopup<WebPagePopup>("fan-page");
        Player.Press("FREE COINS", 5);
        AwaitPopup<RewardViewPopup>("gift");
        Player.Press("COLLECT", 10);
        AwaitLobby();
        CheckCoins();
        long after = MyInfo.Coin;
        Player.Check("the link has brought coins", true, after > before);

        // The gift has been collected by now, so asking for it again brings a warning and no
        // coins.
        DeviceLinks.Open(Gift);
        AwaitPopup<WarningPopup>("link-used");
        Player.Press("OK", 5);
        AwaitLobby();
        // Each of these lacks the scheme or the key, or can't be read as a link. None may open a
        // popup.
        foreach (string link in (ReadOnlySpan<string>)["", "fanpage?link_key=welcome", "/fanpage?link_key=welcome", "pelmora://fanpage", "pelmora://[?="])
        {
            DeviceLinks.Open(link);
            // Gives a popup the time to appear, as a check made at once would pass too early.
            Player.Pass(0.5);
            Player.Check($"popups after \"{link}\"", 0, PopupSystem.Instance.Count);
        }
        // Asks the server's books, so that coins which the game doesn't show would be noticed too.
        Player.Check("the coins after further links", after, ReadOnServer(books => books.Coins));
    }
}
