/*
 * Announces a maintenance through the answers to "noti_check" and follows what the popup says and
 * in which scene the player ends up. Announce changes the list, and the game learns of it with its
 * next request, so tests in the lobby let about 32 seconds pass after a change. The times are
 * chosen so that the steps of a countdown fall between two checks.
 */
namespace Pelmora.Tests;

using System.Text;
using Keltro;
using Keltro.Popup;
using Keltro.Scene;
using Nibo;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>What the player hears of a maintenance, before the game and in it.</summary>
public class MaintenanceTests : StartTest
{
    /// <summary>What the server answers to "noti_check".</summary>
    MaintenanceData[] closed = [];

    /// <summary>
    /// Check runs anew for each request, so a list changed in the middle of a test is in the next
    /// answer.
    /// </summary>
    public MaintenanceTests() => Intercept = request => NameOf(request) == "noti_check" ? Check() : null;

    /// <summary>
    /// Looks for the popup at each use, since it can be gone or another one after a change of
    /// scene.
    /// </summary>
    static MaintenancePopup? Shown => SceneObject.FindFirst<MaintenancePopup>();

    long Now => Host.UtcNow.ToUnixTimeSeconds();

    WebReply Check()
    {
        string list = string.Join(',', closed.Select(data => $$"""{"id":"{{data.id}}","start":{{data.start}},"end":{{data.end}}}"""));
        return new WebReply(200, Encoding.UTF8.GetBytes($$"""{"ret":0,"ts":{{Now}},"check":[{{list}}]}"""));
    }

    /// <summary>
    /// Replaces the whole list. Start and end are seconds from the present moment and are fixed
    /// here, so they draw nearer as the host runs.
    /// </summary>
    void Announce(string id, long start, long end) => closed = [new MaintenanceData { id = id, start = Now + start, end = Now + end }];

    /// <summary>
    /// The rows are a maintenance that is going on, one that begins in a minute, and one that ended
    /// a second ago.
    /// </summary>
    [Theory]
    [InlineData(-60, 300, true)]
    [InlineData(60, 300, false)]
    [InlineData(-60, -1, false)]
    public void The_door_stays_closed_until_the_maintenance_is_over(long start, long end, bool isClosed)
    {
        Announce("app", start, end);
        Begin();
        Assert.Equal(isClosed, Shown is not null);
        if (!isClosed)
            return;
        // The popup stands outside the popup system, whose count stays 0, and the gauge is hidden
        // behind it.
        Assert.Equal((0f, 0), (SceneObject.FindAll<Keltro.LoadingScreen.IntroLoadingScreen>()[0].gaugeGroup.alpha, PopupSystem.Instance.Count));
        Host.Run(1);
        Assert.StartsWith("Maintenance for better game experience is undergoing.\n        We will endeavor", Shown!.message.Content);
        // Of the 300 seconds a few have passed, so between 4m 50s and 4m 59s are left.
        Assert.Matches("<size=28>Maintenance is scheduled to end in\n        4m 5[0-9]s</color></size>$", Shown.message.Content);
        // Goes past the end at 300 seconds. The title must come back by itself, with nothing
        // pressed.
        Host.Run(310);
        Assert.Equal((true, 1f), (Title.buttonRoot.ActiveInHierarchy, Title.gaugeGroup.alpha));
        ChooseGuest();
        Assert.True(IsInLobby);
    }

    /// <summary>As when the computer has slept meanwhile.</summary>
    [Fact]
    public void The_door_stays_closed_when_the_game_begins_anew_before_it()
    {
        Announce("app", -60, 300);
        Begin();
        // The intro is loaded a second time while the maintenance goes on, and must not open the
        // title beside the popup.
        SceneSystem.LoadIntro();
        Host.Run(10);
        Assert.Equal((true, false, 0f), (Shown is not null, Title.buttonRoot.ActiveInHierarchy, Title.gaugeGroup.alpha));
        Host.Run(310);
        Assert.Equal((true, 1f), (Title.buttonRoot.ActiveInHierarchy, Title.gaugeGroup.alpha));
    }

    [Fact]
    public void An_announced_maintenance_ends_the_game_when_it_begins()
    {
        BeginAsGuest();
        Announce("app", 90, 4000);
        // The start is 90 seconds away. After 32 seconds 58 are left and the large window shows;
        // after 15 more, 43 are left and only the small sign does. The sign must still be there
        // after the lobby is loaded anew, and the last 47 seconds lead past the start, back to the
        // intro.
        Host.Run(32);
        Assert.Contains("Remaining time until the maintenance starts in", Shown!.message.Content);
        Assert.Equal((0, true, false), (PopupSystem.Instance.Count, Shown.window!.ActiveSelf, Shown.sign!.ActiveSelf));
        Host.Run(15);
        Assert.Equal((false, true), (Shown.window.ActiveSelf, Shown.sign.ActiveSelf));
        Assert.Matches("^<color=#ffff00><size=28>Remaining time until the maintenance starts in\n[0-9]+s</color></size>$", Shown.signText!.Content);
        SceneSystem.LoadLobby();
        Host.Run(8);
        Assert.Equal((true, false, true), (IsInLobby, Shown!.window!.ActiveSelf, Shown.sign!.ActiveSelf));
        Host.Run(47);
        Assert.Equal(SceneSystem.IntroScene, Scenes.Active);
        Host.Run(5);
        Assert.Contains("scheduled to end", Shown!.message.Content);
    }

    /// <summary>The game asks for the list in the very second in which the maintenance begins.</summary>
    [Fact]
    public void An_announced_maintenance_ends_the_game_even_when_the_list_is_read_just_then()
    {
        BeginAsGuest();
        Announce("app", 50, 4000);
        Host.Run(32);
        Assert.NotNull(Shown);
        Assert.True(Host.RunUntil(() => GlobalTime.Instance.GetTimeStamp() >= closed[0].start, 30));
        Assert.True(IsInLobby);
        // Hands in the same list when its start has just been reached, though the player is still
        // in the lobby. The maintenance now counts as begun, and that must not keep the countdown
        // from ending the game.
        MaintenanceSystem.Instance.UpdateDatas(closed);
        Host.Run(3);
        Assert.Equal(SceneSystem.IntroScene, Scenes.Active);
    }

    [Fact]
    public void A_maintenance_that_is_called_off_takes_its_popup_away()
    {
        BeginAsGuest();
        Announce("app", 900, 4000);
        Host.Run(32);
        Assert.NotNull(Shown);
        // The next answer has an empty list, which must close the popup but leave the player in
        // the lobby. The same announcement afterwards has to show again.
        closed = [];
        Host.Run(32);
        Assert.Equal((true, SceneSystem.LobbyScene), (Shown is null, Scenes.Active));
        Announce("app", 900, 4000);
        Host.Run(32);
        Assert.NotNull(Shown);
    }

    /// <summary>
    /// The player's machine is 1012. A start in 40 seconds is told to him, one that began 5 seconds
    /// ago is not, and neither is one for machine 1020.
    /// </summary>
    [Theory]
    [InlineData("1012", 40, "This slot is about to undergo maintenance.")]
    [InlineData("1012", -5, null)]
    [InlineData("1020", 40, null)]
    public void Only_the_machine_that_is_being_played_matters(string slot, long start, string? told)
    {
        BeginAsGuest();
        MaintenanceSystem system = MaintenanceSystem.Instance;
        system.CurrentSlotID = "1012";
        Announce(slot, start, 4000);
        Host.Run(31);
        Assert.Equal(told, Shown?.message.Content.Split('\n')[0]);
        // The system knows the maintenance of the slot even when no popup tells of it.
        Assert.NotNull(system.GetSlotData(slot));
        // By now 51 seconds have passed, more than the 40 to the start. For 1012 the current slot
        // must have been cleared; for 1020 it stays.
        Host.Run(20);
        RunUntilPlayerIsAsked();
        Assert.Equal((slot == "1020" ? "1012" : "", true), (system.CurrentSlotID, IsInLobby));
    }

    [Fact]
    public void The_popup_calls_back_once()
    {
        BeginAsGuest();
        int calls = 0;
        MaintenancePopup popup = New<MaintenancePopup>();
        popup.message = New<Text>();
        popup.Open(new MaintenanceData { id = "app", start = 0, end = GlobalTime.Instance.GetTimeStamp() + 60 }, () => calls++);
        // A second Close, as from a double press, must not run the callback again.
        popup.Close();
        popup.Close();
        Assert.Equal(1, calls);
    }
}
