/*
 * Starts the program on a headless host and compares the requests it sends, the active scene and
 * the popup texts with what a start must yield. Begin runs as far as the lobby, a popup or the
 * title, ChooseGuest signs in, and Requests empties its log on reading, so a check sees only what
 * came after the one before. Failures come from a server fault, an intercepted download or a
 * missing scene. Those that must be told end in ReloadAfter, which closes the error and expects
 * the next try to reach the lobby.
 */
namespace Pelmora.Tests;

using Keltro.Popup;
using Keltro.Scene;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server;
using SlotGame.Popup;

/// <summary>From the first scene to the lobby, also where something goes wrong.</summary>
public class ProgramStartTests : StartTest
{
    /// <summary>
    /// Names stand in the order of asking and are compared as one joined text, so a request that is
    /// added, dropped or moved fails the test.
    /// </summary>
    const string BeforeTitle = "target get_asset_file noti_check";
    const string ToLobby = "version server_info register login user_get user_core slot_list sea_list sea_mine fish_list swimmer_list item_list "
        + "ocean_bonus casino_bonus reward_center piggy_bank welcome_back_claim vip_reset profile mission coupon notice offer event sea_story "
        + "tutorial_slot profile_set shop";

    /// <summary>The lobby looks out for a maintenance from its first moment on.</summary>
    const string Watch = "noti_check";

    [Fact]
    public void The_first_start_asks_how_to_sign_in_and_later_ones_do_not()
    {
        Begin();
        Assert.Equal((SceneSystem.IntroScene, BeforeTitle), (Scenes.Active, Requests()));
        Assert.False(Title.iosButton.ActiveSelf);
        // The log was emptied by the check above, so five quiet seconds prove that the title waits
        // for the player.
        Host.Run(5);
        Assert.Equal("", Requests());
        ChooseGuest();
        Assert.Equal($"{ToLobby} {Watch}", Requests());
        Assert.Equal((SceneSystem.LobbyScene, 1), (Scenes.Active, TestLobby.Current!.Entries));
        string player = MyInfo.ID;

        // The second start needs no ChooseGuest and must find the same player. Nothing reads the
        // log in between, so all its requests appear in one piece.
        Restart();
        Begin();
        Assert.Equal((SceneSystem.LobbyScene, player), (Scenes.Active, MyInfo.ID));
        Assert.Equal($"{BeforeTitle} {ToLobby} {Watch}", Requests());
    }

    [Fact]
    public void The_screen_stays_on_until_the_player_has_switched_that_off()
    {
        BaseScene.OnRuntimeMethodLoad();
        Assert.True(World.Current!.Services.KeepsAwake);
        MyInfo.Settings.AlwaysScreenOn = false;

        Restart();
        BaseScene.OnRuntimeMethodLoad();
        Assert.False(World.Current!.Services.KeepsAwake);
    }

    /// <summary>
    /// Leaves out "target" and "tutorial_slot", whose refusal does not stop a start;
    /// Some_requests_can_do_without_an_answer covers these two.
    /// </summary>
    public static TheoryData<string> NeededRequests => [.. "get_asset_file noti_check".Split(' '), .. ToLobby.Split(' ').Except(["tutorial_slot"])];

    [Theory]
    [MemberData(nameof(NeededRequests))]
    public void A_request_that_fails_is_told_and_the_next_try_succeeds(string request)
    {
        Server.Faults.Add(new Fault(FaultKind.Refuse, request) { Error = "out of order" });
        Begin();
        // A request before the title fails within Begin. For a later one the title is still
        // waiting, and only the sign-in leads to the failure.
        if (ErrorShown is null)
            ChooseGuest();
        ReloadAfter(request == "user_get" ? "Settings load failed" : "out of order");
    }

    public static TheoryData<string, string> NeededBundles => new()
    {
        { "assetbundles", "Loading abmanifest failed." },
        { "common_textures", "common_textures load failed" },
        { "common_fonts", "common_fonts load failed" },
        { "slot_posters", "slot_posters load failed" },
        { "icon_profile", "Failed to load profile icons." },
        { "icon_sea_profile", "Failed to load profile icons." },
        { "icon_slots", "Failed to load slot icons." },
        { "effect", "effect load failed" },
        { "tutorial", "Tutorial load faield" },
        { "top_ui", "TopUI preload failed" },
        { "game_bottom_ui", "GameBottomUI preload failed" },
        { "vip_bonus_badge", "VipBonusBadge preload failed" },
    };

    [Theory]
    [MemberData(nameof(NeededBundles))]
    public void A_bundle_that_does_not_come_is_told_and_the_next_try_succeeds(string bundle, string error)
    {
        Intercept = request => request.Url.Contains($"/r1/{bundle}_") ? new WebReply(503, []) : null;
        Begin();
        if (ErrorShown is null)
            ChooseGuest();
        // Unlike the server's fault, which is not taken back in these tests, the interception
        // lasts until it is replaced and would fail the second try too.
        Intercept = _ => null;
        ReloadAfter(error);
    }

    [Fact]
    public void The_lobby_that_can_not_be_had_is_told_as_well()
    {
        Func<string, SceneObject?> source = Scenes.Source;
        Scenes.Source = name => name == SceneSystem.LobbyScene ? null : source(name);
        // The source is put back before ReloadAfter, since the second try has to find the lobby.
        try { BeginAsGuest(); }
        finally { Scenes.Source = source; }
        Assert.Contains("LobbyScene", Assert.Single(TakeErrors()));
        ReloadAfter("Load Failed");
    }

    [Theory]
    [InlineData("target")]
    [InlineData("tutorial_slot")]
    public void Some_requests_can_do_without_an_answer(string request)
    {
        Server.Faults.Add(new Fault(FaultKind.Refuse, request));
        BeginAsGuest();
        Assert.True(IsInLobby);
    }

    void ReloadAfter(string error)
    {
        ErrorPopup popup = ErrorShown!;
        Assert.Equal(
            $"Failed to login to game server.\n<color=#FF00FF><size=26>({error})</color></size>\n\nPlease try again.\nYour sea needs you!",
            popup.messageText.Content);
        Assert.Equal("RELOAD", popup.buttonText.Content);
        // Without an answer from the player nothing is retried: after five seconds the very same
        // popup is still there.
        Host.Run(5);
        Assert.Same(popup, ErrorShown);

        popup.Close();
        // Gives the closed popup time to go, as RunUntilPlayerIsAsked stops at any popup it finds.
        Host.Step(3);
        RunUntilPlayerIsAsked();
        // A start that failed after the sign-in may go straight to the lobby; one that failed
        // earlier stops at the title again.
        if (!IsInLobby)
            ChooseGuest();
        Assert.True(IsInLobby, ErrorShown?.messageText.Content);
        Assert.Equal((1, 0), (TestLobby.Current!.Entries, PopupSystem.Instance.Count));
    }
}
