/*
 * Plays visits to the lobby against a simulated host, server and player data, and checks what the
 * player sees, hears and can press. A test first puts the player's data and the server's replies
 * in place, then loads the scene, lets time run with Host.Run and reads the outcome from the
 * lobby, the popups, the asked requests or the story. The test object registers itself as the
 * receiver of attribution events, so events sent during a visit end up in its list of names.
 * Several tests open the lobby twice, because what they check is the difference between a first
 * visit and a later one.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.Lobby;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.User;
using Nibo;
using orvane.Client;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>From the player's arrival in the lobby to his leaving.</summary>
public class LobbyVisitTests : LobbyTest, IAttribution
{
    /// <summary>
    /// Names of the attribution events in the order they were sent, filled by SendEvent below and
    /// carried over from one Open to the next within a test.
    /// </summary>
    readonly List<string> logs = [];

    /// <summary>
    /// Has to happen before a scene is opened, or events sent on arrival would miss the list.
    /// </summary>
    public LobbyVisitTests() => Attribution.Current = this;

    /// <summary>
    /// Searched for anew at each use, so after another Open it can't return a scene kept from
    /// before.
    /// </summary>
    static LobbyScene Scene => SceneObject.FindFirst<LobbyScene>()!;

    [Fact]
    public void Presents_for_coming_back_are_handed_over_before_the_lobby_can_be_used()
    {
        // The 500 coins must be there before the scene loads, since the popup is expected during
        // arrival.
        MyInfo.CasinoBonus.Update([(int)RewardType.coin], [500]);
        LoadScene();
        Host.Run(2);
        // Two seconds on, the lobby is still in Enter: the popup holds it there, and closing it
        // leads to Execute within 0.2 seconds.
        Assert.Equal(("WelcomeBackPopup", LobbyManager.State.Enter, false), (Story.Take(), Lobby.CurrentState, Lobby.Interactable));
        Assert.False(Scene.CanBack());
        TopPopup!.Close();
        Host.Run(0.2);
        Assert.Equal((LobbyManager.State.Execute, true, true), (Lobby.CurrentState, Lobby.Interactable, Scene.CanBack()));
    }

    /// <summary>The music comes with every visit, the greeting only with the first.</summary>
    [Fact]
    public void The_player_is_greeted_once()
    {
        Open();
        Assert.Equal((true, true), (Lobby.lobbyBgm.IsInPlay(), Lobby.welcomeSfx.IsInPlay()));
        Open();
        Assert.Equal((true, false), (Lobby.lobbyBgm.IsInPlay(), Lobby.welcomeSfx.IsInPlay()));
    }

    [Fact]
    public void The_watch_for_the_turn_of_the_VIP_year_outlives_a_notice_that_goes_with_its_scene()
    {
        Server.Replies[nameof(IGameRequests.VipReset)] = new VipResetResponse { vip_reset = [new()] };
        VipResetNoticeSystem.Instance.Initialize("", 1280, 720, ScreenMatchMode.Expand, 100, 60);
        Open();
        // A reset time of now is due at once, so the notice is expected within five seconds.
        MyInfo.VipClass.UpdateResetTimeStamp(Now);
        Assert.True(Host.RunUntil(() => TopPopup is VipResetNoticePopup, 5));
        PopupSystem.Instance.Clear(true, true);
        // Forgets the request that brought the notice, so the next check sees just those made
        // after the popup was cleared away.
        Requests.Asked.Clear();
        Host.Run(2);
        Assert.DoesNotContain(nameof(IGameRequests.VipReset), Requests.Asked);

        // A year later.
        VipResetNoticePopup.IsOpened = false;
        // The same two seconds as before, with IsOpened set to false as the one difference. That a
        // request comes now shows that the watch kept running after its popup was gone.
        Host.Run(2);
        Assert.Contains(nameof(IGameRequests.VipReset), Requests.Asked);
    }

    [Fact]
    public void The_back_key_closes_the_menu_before_it_asks_about_leaving()
    {
        Open();
        Host.Run(0.5);
        SlotSortingMenu menu = Lobby.GameLobby.SortingMenu;
        menu.Open();
        Host.Run(0.5);
        Scene.GoBack();
        // The first press is used up by the menu: it closes, and the empty story shows that no
        // popup was opened.
        Assert.Equal((false, ""), (menu.IsOpened, Story.Take()));
        Scene.GoBack();
        Host.Run(1);
        Assert.Equal(("ExitAppPopup", false), (Story.Take(), Scene.CanBack()));
        TopPopup!.Close();
        Host.Run(0.2);
        Assert.True(Scene.CanBack());
        // With no popup open, a lobby that isn't interactable is by itself enough to refuse the
        // back key.
        Lobby.Interactable = false;
        Assert.False(Scene.CanBack());
    }

    /// <summary>Except behind the one in which its volume is set.</summary>
    [Theory]
    [InlineData(false, 0.3f)]
    [InlineData(true, 1)]
    public void Music_steps_back_behind_popups(bool isSetting, float share)
    {
        SoundSystem.Instance.Initialize();
        SoundSystem.Instance.BgmVolumeLimit = 1;
        Open();
        Host.Run(1);
        // Measured, not assumed, so the expected volume is a share of whatever the music plays at:
        // 0.3 of it behind the exit popup, all of it behind the settings.
        float before = Volume();
        // The cast gives both branches a common type; the popup itself is reached through
        // TopPopup.
        _ = isSetting ? (object)Popups.GameSetting(0) : Popups.ExitApp();
        Host.Run(1);
        Assert.Equal(before * share, Volume(), 0.01);
        TopPopup!.Close();
        Host.Run(0.2);
        Assert.Equal(before, Volume(), 0.01);

        static float Volume() => SoundSystem.Instance.GetAudioSource(Lobby.lobbyBgm.Key)!.Volume;
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(1, "D1_login")]
    [InlineData(2, "D2_login")]
    [InlineData(3, "")]
    public void Coming_back_on_the_first_two_days_is_told_once(int days, string told)
    {
        // Whole days in seconds: for 2 the player registered 172,800 seconds ago.
        MyInfo.registedTimeStmap = Now - days * 86400;
        Open();
        Open();
        // Joining all matches also proves the "once": reported on both visits, day 1 would read
        // "D1_login D1_login".
        Assert.Equal(told, string.Join(' ', logs.Where(log => log.Contains("_login")).Select(log => log.Replace("attribution_", ""))));
        Assert.Equal($"{days}", KeltroPrefs.GetRemoteValue("visiting_days"));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_season_that_ends_in_the_lobby_gives_way_to_the_next(bool isFirstAnswerLost)
    {
        Open();
        CloseAll();
        long now = GlobalTime.Instance.GetTimeStamp();
        // Season 39 ends five seconds from now, while the player stands in the lobby, and the
        // reply prepared below brings season 40.
        MyInfo.MissionPass.Update(new MissionPassData { season = 39, end_ts = now + 5 });
        MissionPassData next = new() { season = 40, end_ts = now + 3600, free = new() };
        Server.Replies[nameof(IGameRequests.Mission)] = new MissionResponse { data = new() { ocean_pass = next } };
        if (isFirstAnswerLost)
        {
            Requests.Refused.Add(nameof(IGameRequests.Mission));
            // Remove returns true once the refused request has been made and takes it off the
            // list, so the last check counts the repeated request alone.
            Assert.True(Host.RunUntil(() => Requests.Asked.Remove(nameof(IGameRequests.Mission)), 10));
            Requests.Refused.Clear();
        }
        // Popups that come up in these ten seconds are closed, leaving the lobby free to ask for
        // the season.
        CloseAll(10);
        Assert.Equal(40, MyInfo.MissionPass.Season);
        Assert.Single(Requests.Asked, nameof(IGameRequests.Mission));
    }

    [Fact]
    public void A_slot_opens_at_once_while_the_next_season_is_asked_for()
    {
        Open();
        CloseAll();
        MyInfo.MissionPass.Update(new MissionPassData { season = 39, end_ts = GlobalTime.Instance.GetTimeStamp() + 2 });
        Requests.Refused.Add(nameof(IGameRequests.Mission));
        // Held as well as refused, so the request stays without an answer while the test goes on.
        Requests.Held.Add(nameof(IGameRequests.Mission));
        Assert.True(Host.RunUntil(() => Requests.Asked.Contains(nameof(IGameRequests.Mission)), 10));
        Host.Run(5);
        // Five seconds of waiting bring no second request as long as the first is open.
        Assert.Single(Requests.Asked, nameof(IGameRequests.Mission));
        Lobby.PlayGame("1012");
        // A tenth of a second is too short for waiting on the answer, so the effect proves that
        // the slot doesn't wait.
        Host.Run(0.1);
        Assert.True(Lobby.playGameEffect.ActiveSelf);
    }

    /// <summary>Only cards at rest count, once each time they come into sight.</summary>
    [Fact]
    public void New_slots_count_how_often_they_were_seen()
    {
        // Slots 1, 10 and 20 are new: one at the start, one in the middle and one at the end of
        // the list.
        List("latest", [.. Enumerable.Range(1, 20).Select(id => id is 1 or 10 or 20 ? $"{id}:new" : $"{id}")]);
        Open();
        Host.Run(1);
        Assert.Equal((1, null, null), (Views("1"), Views("10"), Views("20")));
        Cards.listView.GoToLast(1);
        Host.Run(2);
        // Slot 10 passed by while the list was moving and still has no record, whereas 20 came to
        // rest in sight.
        Assert.Equal((1, null, 1), (Views("1"), Views("10"), Views("20")));
        Cards.listView.GoToFirst(0);
        Host.Run(1);
        Assert.Equal((2, null, 1), (Views("1"), Views("10"), Views("20")));
        // The event belongs to a slot's first view: slots 1 and 20 make two, and the second view
        // of 1 adds none.
        Assert.Equal(2, logs.Count(log => log == "poster_new_slot_poster_first_view"));

        // Null means that no record exists for the slot, which is different from a count of zero.
        static int? Views(string slot) => MyInfo.SlotGame.GetNewSlotInfo(slot)?.posterViewCount;
    }

    [Fact]
    public void Slots_behind_a_popup_are_not_seen()
    {
        List("default", "1012:new");
        // An available daily bonus makes a popup open on arrival, so the card is covered from the
        // beginning.
        MyInfo.CasinoBonus.Update(new CasinoBonusData { daily = new DailyBonusData { available = 1, claim_ts = Now - 1 } });
        Open();
        Host.Run(1);
        PopupBehaviour bonus = TopPopup!;
        Popups.ExitApp();
        Host.Run(1);
        // Closes the lower popup first: the exit popup remains, and the cards must still count as
        // covered.
        bonus.Close();
        Host.Run(1);
        Assert.Equal(1, PopupSystem.Instance.Count);
        TopPopup!.Close();
        Host.Run(1);
        Assert.Equal((0, null), (PopupSystem.Instance.Count, MyInfo.SlotGame.GetNewSlotInfo("1012")));
    }

    /// <summary>A slot that a notice has announced is reported with the first visit.</summary>
    [Fact]
    public void The_first_visit_to_a_new_slot_is_reported()
    {
        List("default", "1012:new");
        // The record exists before the first visit, so the report can't depend on its being
        // created there.
        MyInfo.SlotGame.CheckAndCreateNewSlotInfo(5, "1012");
        for (int visit = 0; visit < 2; visit++)
        {
            Open();
            Lobby.PlayGame("1012");
            Host.Run(0.3);
        }
        // Two visits, one report.
        Assert.Single(logs, "slot_new_slot_first_enter");
    }

    [Fact]
    public void Leaving_gives_the_top_bar_back()
    {
        Open();
        Keltro.UI.TopUI bar = Lobby.TopUI!;
        Assert.True(bar.SceneObject.ActiveInHierarchy);
        // Sends the exit message by name without loading another scene, so the bar's return can be
        // checked by itself.
        SceneObject.FindFirst<BaseScene>()!.SceneObject.Broadcast("OnSceneExit");
        Assert.Null(Lobby.TopUI);
        Open();
        Assert.Same(bar, Lobby.TopUI);
    }

    void IAttribution.SendEvent(string name, IReadOnlyDictionary<string, object> attributes) => logs.Add(name);
}
