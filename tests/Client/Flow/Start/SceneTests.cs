/*
 * Moves a signed-in player between lobby, intro and machine scenes and checks what is asked for,
 * which scene shows and what it is handed. Enter brings a test to the lobby with an empty request
 * log, and the tests then call SceneSystem and let the host run until something is reached.
 * TestLobby and TestGame stand in the scenes and record their entries, exits and parameters. Tests
 * with a machine call AddMachine before Enter, because the start already fetches the manifest that
 * must list the machine's bundles.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.LoadingScreen;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.User;
using Nibo.Popup;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Data;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Popup;

/// <summary>From scene to scene once the player is in the game.</summary>
public class SceneTests : StartTest
{
    /// <summary>
    /// Used as text for loading and for the bundle name, and parsed where a number is needed.
    /// NeededForGame spells out the same bundle as "slot_1012".
    /// </summary>
    const string Slot = "1012";

    /// <summary>
    /// Shorter than the list of a first start: sign-in, profile and the like are not asked for
    /// again. "target" is missing too, which lets other tests recognise a new start by it.
    /// </summary>
    const string BackToLobby = "get_asset_file user_core slot_list casino_bonus reward_center welcome_back_claim coupon offer notice event mission sea_story shop noti_check";

    void Enter()
    {
        BeginAsGuest();
        TakeAsked();
    }

    void GoToLobby()
    {
        SceneSystem.LoadLobby();
        // The old lobby stays entered for a moment after LoadLobby. Without this wait
        // RunUntilPlayerIsAsked would see it and return at once.
        Host.RunUntil(() => !IsInLobby, 5);
        RunUntilPlayerIsAsked();
    }

    [Fact]
    public void The_way_back_to_the_lobby_asks_only_for_what_may_have_changed()
    {
        Enter();
        // Kept because Current finds the new lobby later, while the exit is counted on the old
        // one.
        TestLobby left = TestLobby.Current!;
        SceneSystem.LoadLobby();
        Assert.True(LoadingScreenSystem.Instance.IsLoading);
        // The loading screen covers the lobby first: after 0.1 seconds the lobby has not been
        // left, after 0.3 it has.
        Host.Run(0.1);
        Assert.Equal(0, left.Exits);
        Host.Run(0.2);
        Assert.Equal((1, SceneSystem.LoadingScene), (left.Exits, Scenes.Active));
        RunUntilPlayerIsAsked();
        Assert.Equal((1, BackToLobby, false), (TestLobby.Current!.Entries, Requests(), LoadingScreenSystem.Instance.IsLoading));
    }

    /// <summary>Both the answer to the error and the failed way itself lead to the intro.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_failed_way_to_the_lobby_leads_to_the_intro_once(bool isHeld)
    {
        Enter();
        // Added only after Enter, so that the refusal hits the way back and not the start.
        Server.Faults.Add(new Fault(FaultKind.Refuse, "mission") { Error = "no missions" });
        GoToLobby();
        if (isHeld)
            SceneSystem.Hold();
        TakeAsked();
        ErrorShown!.Close();
        Host.Step(3);
        RunUntilPlayerIsAsked();
        Assert.True(IsInLobby);
        // "target" is asked for once per start, so a single one shows that two causes led to only
        // one new start.
        Assert.Single(TakeAsked(), "target");
    }

    [Fact]
    public void While_it_is_on_hold_the_game_starts_anew_only_by_the_release()
    {
        Enter();
        // A release without a hold must not be saved up: the Hold after it still has to work.
        SceneSystem.Release();
        SceneSystem.Hold();
        SceneSystem.LoadIntro();
        // Two wishes during one hold end in a single start, as the one "target" after the release
        // shows.
        SceneSystem.LoadIntro();
        Host.Run(1);
        Assert.Equal(SceneSystem.LobbyScene, Scenes.Active);
        TakeAsked();
        SceneSystem.Release();
        Host.Step(3);
        RunUntilPlayerIsAsked();
        Assert.Single(TakeAsked(), "target");
    }

    [Theory]
    [InlineData(3599, false)]
    [InlineData(3600, true)]
    public void After_an_hour_away_the_game_starts_anew(int seconds, bool startsAnew)
    {
        Enter();
        TestLobby lobby = TestLobby.Current!;
        Host.Pause(true);
        // The clock jumps one frame less than the given time, and the frames that follow make up
        // the rest. So 3600 reaches the limit of an hour and 3599 stays below it.
        Host.UtcNow += TimeSpan.FromSeconds(seconds) - TimeSpan.FromSeconds(HeadlessHost.FrameLength);
        Host.Pause(false);
        Host.Step(5);
        Assert.Equal(startsAnew, lobby.IsDestroyed);
        RunUntilPlayerIsAsked();
        // An empty text splits into one empty item, so "" as the first name means that nothing was
        // asked for at all.
        Assert.Equal((startsAnew ? "target" : "", true), (Requests().Split(' ')[0], IsInLobby));
    }

    [Fact]
    public void The_back_key_waits_until_the_scene_shows()
    {
        Enter();
        PressBack();
        Assert.Equal(1, TestLobby.Current!.Backs);
        SceneSystem.LoadLobby();
        // Loading has begun but the old lobby is still current; the key pressed now must not reach
        // it, so its count stays at 1.
        TestLobby left = TestLobby.Current!;
        PressBack();
        Assert.Equal(1, left.Backs);
    }

    [Fact]
    public void Cameras_that_popups_switched_off_come_back_with_the_last_popup()
    {
        Enter();
        Camera camera = New<Camera>();
        CameraDisabler disabler = New<CameraDisabler>();
        // Switched off while the layers are set, so that On works with the new ones.
        disabler.Off();
        disabler.targetLayers = Layers.Everything;
        disabler.On();
        Host.Step();
        Assert.False(camera.Enabled);
        PopupObject<ErrorPopup> popup = Popups.Error("text", ErrorPopup.ActionType.None);
        Host.Run(1);
        popup.GetPopup()!.Close();
        Host.Run(1);
        // The camera went off before any popup was open; opening one and closing it as the last is
        // enough to bring it back.
        Assert.True(camera.Enabled);
    }

    [Theory]
    [InlineData(SlotOrientationType.Landscape, SceneSystem.GameScene, 1280, "GameLoadingScreen")]
    [InlineData(SlotOrientationType.Portrait, SceneSystem.GameScenePortrait, 720, "GameLoadingScreenPortrait")]
    public void A_machine_gets_the_scene_of_its_shape(SlotOrientationType shape, string scene, float width, string screen)
    {
        AddMachine(shape);
        Enter();
        // The reference outlives the card, so Ends can still be read after the poster is
        // destroyed. It must be 1, not 0 or 2.
        TestPoster poster = New<TestPoster>("poster", New<Camera>("card").Transform);
        SceneSystem.LoadGame(Slot, poster);
        Assert.Equal(screen, SceneObject.FindFirst<GameLoadingScreen>()!.Name);
        Assert.False(poster.Interactable);
        Host.RunUntil(() => TestGame.Current is { HasEntered: true }, 30);
        Assert.Equal((scene, width), (Scenes.Active, LoadingScreenSystem.Instance.Canvas.GetComponent<CanvasScaler>()!.referenceSize.X));
        Assert.Equal((int.Parse(Slot), Slot, 1), (MyInfo.Position, MyInfo.SlotGame.currentSlotID, poster.Ends));

        // The order of the parameters is a contract with the game scene: slot, enter data, bet
        // data, a zero, the machine, and last the automatic spins left.
        object?[] given = TestGame.Current!.Given;
        Assert.Equal((Slot, 0L, 0), (given[0], given[3], given[5]));
        Assert.Equal(((EnterData)given[1]!).bet, ((BetData)given[2]!).bet);
        Assert.IsType<SlotMachine>(given[4]);
        Assert.Equal("user_core mission enter bet noti_check", Requests());

        GoToLobby();
        // The loading screen outlives the scene, so after a portrait machine its width has to
        // return from 720 to 1280.
        Assert.Equal(1280, LoadingScreenSystem.Instance.Canvas.GetComponent<CanvasScaler>()!.referenceSize.X);
    }

    /// <summary>Coins must never be spent unasked on another machine.</summary>
    [Theory]
    [InlineData(Slot, 0, true, 25)]
    [InlineData(Slot, 1, false, 25)]
    [InlineData("1020", 0, false, 0)]
    public void Interrupted_play_goes_on_at_the_same_machine(string savedSlot, long missing, bool keepsBet, int autoSpins)
    {
        AddMachine(SlotOrientationType.Landscape);
        Enter();
        // The case with another machine can only tell a kept bet from the usual one as long as
        // this is not the bet a machine opens with.
        long bet = BetTable.Amounts[3];
        // With 1 missing, the saved bet is one coin more than the player owns. The bet is then
        // dropped, but the 25 automatic spins stay; for another machine both are dropped.
        MyInfo.SlotGame.SetSlotPlayInfo(savedSlot, missing > 0 ? MyInfo.Coin + missing : bet, 25);
        SceneSystem.LoadGame(Slot, null);
        Host.RunUntil(() => TestGame.Current is { HasEntered: true }, 30);
        object?[] given = TestGame.Current!.Given;
        Assert.Equal((keepsBet, autoSpins), (((BetData)given[2]!).bet == bet, given[5]));
        // The saved play is used up by entering, even when nothing of it was taken over.
        Assert.False(MyInfo.SlotGame.GetSlotPlayInfo().IsValid);
    }

    /// <summary>
    /// The first four are requests, told with the server's own text "no"; the last two are bundles,
    /// told with a text of the client.
    /// </summary>
    public static TheoryData<string, string> NeededForGame => new()
    {
        { "user_core", "no" }, { "mission", "no" }, { "enter", "no" }, { "bet", "no" },
        { "slot_common", "slot_common load failed" }, { "slot_1012", "slot_1012 load failed" },
    };

    [Theory]
    [MemberData(nameof(NeededForGame))]
    public void A_failed_way_to_a_machine_leads_back_to_the_lobby(string missing, string error)
    {
        AddMachine(SlotOrientationType.Landscape);
        Enter();
        // Fault and interception are both set for each name, but only one can match: requests are
        // known by name, bundles by their path.
        Server.Faults.Add(new Fault(FaultKind.Refuse, missing) { Error = "no" });
        Intercept = request => request.Url.Contains($"/r1/{missing}_") ? new WebReply(503, []) : null;
        SceneSystem.LoadGame(Slot, null);
        Host.RunUntil(() => ErrorShown is not null, 60);
        Assert.Contains($"({error})", ErrorShown!.messageText.Content);
        Intercept = _ => null;
        ErrorShown.Close();
        Host.Step(3);
        RunUntilPlayerIsAsked();
        Assert.True(IsInLobby);
    }

    /// <summary>Wherever the player stands, "EXIT" ends the program.</summary>
    [Fact]
    public void The_exit_button_of_an_error_ends_the_program()
    {
        Enter();
        PopupObject<ErrorPopup> popup = Popups.Error("text", ErrorPopup.ActionType.Exit);
        Host.Run(1);
        // Showing the error does not quit yet; only closing it does.
        Assert.False(Host.World.Services.IsQuitRequested);
        popup.GetPopup()!.Close();
        Assert.True(Host.World.Services.IsQuitRequested);
    }

    /// <summary>
    /// Takes one step with the key down and one with it up, so that the next call counts as a new
    /// press.
    /// </summary>
    void PressBack()
    {
        Host.Input.SetKey(Key.Escape, true);
        Host.Step();
        Host.Input.SetKey(Key.Escape, false);
        Host.Step();
    }

    /// <summary>
    /// Must run before the program starts. It adds a slot list with one entry under the name that
    /// StartTest used for an empty one, both game scenes, and the two bundles a machine needs.
    /// </summary>
    void AddMachine(SlotOrientationType shape)
    {
        SlotPresetList slots = new();
        slots.Items.Add(new SlotPosterItem { id = int.Parse(Slot), name = "Test", orientation = shape, show = true });
        BuiltIn.Add(nameof(SlotPresetList), slots);
        AddScene<TestGame>(SceneSystem.GameScene);
        // Both names lead to a TestGame, so only the active scene's name tells which shape was
        // chosen.
        AddScene<TestGame>(SceneSystem.GameScenePortrait);
        SlotMachine machine = Wired.Template<SlotMachine>("SlotMachine");
        // The template is switched off, so copies of it do not run until they are activated.
        machine.SceneObject.SetActive(false);
        Content.Add("slot_" + Slot, machine);
        Content.Add(SlotGame.AssetBundleName.COMMON);
    }

    /// <summary>Keeps what it was given on the way in.</summary>
    sealed class TestGame : BaseScene
    {
        public static TestGame? Current => SceneObject.FindFirst<TestGame>();

        public object?[] Given { get; private set; } = [];

        public bool HasEntered { get; private set; }

        /// <summary>
        /// Does not call the base, so entering has no effect here but the mark that the tests wait
        /// for.
        /// </summary>
        public override void OnSceneEnter() => HasEntered = true;

        /// <summary>
        /// Copies the parameters as the scene awakes, so they can be compared later whatever
        /// becomes of the list.
        /// </summary>
        protected override void Awake() => Given = [.. parameters];
    }

    sealed class TestPoster : Keltro.Lobby.SlotCardSkin
    {
        public int Ends { get; private set; }

        protected override void OnDestroy() => Ends++;
    }
}
