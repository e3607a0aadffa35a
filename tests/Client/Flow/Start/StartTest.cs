/*
 * Sets up the client with scenes, templates and bundles that hold just enough for a start, and a
 * real GameServer in the same process. The test itself is the web transport: Send logs each
 * request, offers it to Intercept and otherwise passes it to the server. A derived test calls
 * Begin and ChooseGuest, each of which runs until the lobby, a popup or the title's buttons
 * appear, and then reads the log. Reading empties it. Dispose restores the transport and settings
 * that were in place before.
 */
namespace Pelmora.Tests;

using System.Text.Json;
using Keltro.Build;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.UI;
using Pelmora.Engine;
using Pelmora.Server;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.Popup;

/// <summary>The whole program from its first scene on, with a server of its own that it reaches without a network.</summary>
public abstract class StartTest : GameTest, IWebTransport
{
    /// <summary>
    /// Field initialisers run before the constructor's body, so these two hold the former values
    /// that Dispose puts back.
    /// </summary>
    readonly IWebTransport network = Web.Transport;
    readonly ServerSettings settings = ServerSettings.Current;

    protected StartTest()
    {
        AddBuiltIns();
        AddBundles();
        // The server reads the host's clock, so time that a test skips passes for both sides. The
        // fixed seed lets its draws repeat.
        Server = new GameServer(new ServerOptions
        {
            DataFolder = Path.Combine(Folders.Root, "server"),
            Clock = () => Host.UtcNow,
            Seed = 1,
            Newcomer = Pelmora.Server.Data.Welcome.SkipLessons,
            Bundles = Content,
        });
        // From here on whatever the program sends through Web.Transport arrives in Send below.
        Web.Transport = this;
        ServerSettings.Current = new ServerSettings { TitleId = "title" };
        // Only has to be a well-formed address: no connection is made, and NameOf looks at the
        // path alone.
        ServerSettings.Current.MoveTo(new Uri("http://127.0.0.1"));
    }

    protected GameServer Server { get; }

    protected TestContent Content { get; } = new();

    /// <summary>Stands between the client and its server when a test wants other answers.</summary>
    protected Func<WebRequest, WebReply?> Intercept { get; set; } = _ => null;

    /// <summary>What has been asked for since the last look: requests by name, bundles and other addresses by path.</summary>
    protected List<string> Asked { get; } = [];

    /// <summary>
    /// Null when the title is not there, despite the mark; callers have to know that the intro is
    /// showing.
    /// </summary>
    protected static IntroLoadingScreen Title => SceneObject.FindFirst<IntroLoadingScreen>()!;

    protected static ErrorPopup? ErrorShown => SceneObject.FindFirst<ErrorPopup>();

    /// <summary>
    /// True from the lobby's entry until its exit, so it is false while the lobby is loading, but
    /// still true just after a scene change was asked for.
    /// </summary>
    protected static bool IsInLobby => TestLobby.Current is { HasEntered: true };

    /// <summary>Starts the program, and goes on until it is in the lobby or waits for the player.</summary>
    protected void Begin()
    {
        // Has to be called by hand before the first scene; among other things it applies the
        // player's setting for keeping the screen on.
        BaseScene.OnRuntimeMethodLoad();
        Scenes.Load(SceneSystem.SplashScene);
        RunUntilPlayerIsAsked();
    }

    /// <summary>
    /// Ends in one of three states, which the caller tells apart by IsInLobby and ErrorShown. If
    /// none comes within 120 seconds of the host's time, the test fails and names the last three
    /// requests as a hint where the program got stuck.
    /// </summary>
    protected void RunUntilPlayerIsAsked() => Assert.True(
        Host.RunUntil(() => IsInLobby || SceneObject.FindFirst<PopupBehaviour>() is not null || IsChoosing, 120),
        $"Nothing more happens in {Scenes.Active} after {string.Join(' ', Asked.TakeLast(3))}");

    /// <summary>
    /// The buttons may be active while the title still fades in; only at full alpha is the player
    /// really being asked.
    /// </summary>
    static bool IsChoosing => SceneObject.FindFirst<IntroLoadingScreen>() is { buttonRoot.ActiveInHierarchy: true, content.alpha: 1 };

    /// <summary>The first start as far as the lobby.</summary>
    protected void BeginAsGuest()
    {
        Begin();
        ChooseGuest();
    }

    /// <summary>
    /// Needs the title on screen. It may end at an error popup as well as in the lobby.
    /// </summary>
    protected void ChooseGuest()
    {
        Title.GuestLogin();
        // The title still counts as choosing right after the click, which would end the next wait
        // at once.
        Host.Step(3);
        RunUntilPlayerIsAsked();
    }

    /// <summary>What the server is asked for, in order, without what nobody waits for.</summary>
    protected string Requests() => string.Join(' ', TakeAsked().Where(name => !name.StartsWith('/') && name != "user_set"));

    /// <summary>
    /// Each call empties the log, also when it comes through Requests, so a result that is needed
    /// twice must be kept.
    /// </summary>
    protected string[] TakeAsked()
    {
        // Send may run on another thread, so copying and clearing happen under the same lock as
        // adding.
        lock (Asked)
        {
            string[] taken = [.. Asked];
            Asked.Clear();
            return taken;
        }
    }

    public override void Dispose()
    {
        // The base is disposed of first, while the test's own transport is still in place.
        base.Dispose();
        (Web.Transport, ServerSettings.Current) = (network, settings);
        GC.SuppressFinalize(this);
    }

    async Task<WebReply> IWebTransport.Send(WebRequest request, Action<float> progress, CancellationToken stopped)
    {
        // Logged before anything is awaited, so the log follows the order of sending and not that
        // of the answers.
        lock (Asked)
            Asked.Add(NameOf(request));
        // Keeps the answer from being ready within the caller's own call, as it would never be
        // over a network.
        await Task.Yield();
        // A null from Intercept means no objection, and the server answers.
        return Intercept(request) ?? await Server.Send(request, progress, stopped);
    }

    protected static string NameOf(WebRequest request)
    {
        string path = new Uri(request.Url).AbsolutePath;
        // All named requests share one path and carry their name as "req" in the body. The others
        // keep their path, whose leading slash is what Requests filters them out by.
        return path == "/api" ? JsonDocument.Parse(request.Body!).RootElement.GetProperty("req").GetString()! : path;
    }

    static void AddBuiltIns()
    {
        LoadingScreens.AddTemplates();
        AddScene<SplashScene>(SceneSystem.SplashScene);
        AddScene<IntroScene>(SceneSystem.IntroScene);
        AddScene<TestLobby>(SceneSystem.LobbyScene);
        BuiltIn.Add(SceneSystem.LoadingScene, SceneObject.Blueprint(SceneSystem.LoadingScene));
        BuiltIn.Add(nameof(LoadingIndicator), Wired.Template<LoadingIndicator>(nameof(LoadingIndicator)).SceneObject);
        BuiltIn.Add(nameof(ErrorPopup), Wired.Template<ErrorPopup>(nameof(ErrorPopup)).SceneObject);
        // The directory name becomes part of each bundle's address; the tests look for "/r1/" when
        // they intercept one.
        BuiltIn.Add(nameof(AssetBundleVersion), new AssetBundleVersion { directoryName = "r1", version = 1 });
        BuiltIn.Add(nameof(StreamingAssetBundles), new StreamingAssetBundles());
        BuiltIn.Add(nameof(SlotPresetList), new SlotPresetList());
        BuiltIn.Add(nameof(WarningPopup), Wired.Template<WarningPopup>(nameof(WarningPopup)).SceneObject);
    }

    void AddBundles()
    {
        // Nothing is taken from these bundles in the tests, but most of them must arrive for a
        // start to succeed, so they are listed and empty.
        foreach (string name in (ReadOnlySpan<string>)["common_textures", "common_fonts", "slot_posters", "icon_profile", "icon_sea_profile", "icon_slots", "effect", "tutorial"])
            Content.Add(name);
        Content.Add("popup_game_profile", Sleeping<GameProfilePopup>(nameof(GameProfilePopup)));
        Content.Add("fish", "FishPresetTable", new Keltro.Ocean.FishPresetTable(), new Keltro.Ocean.FishTargetTable());
        Content.Add("icon_fish");
        Content.Add("sea_thumbnail");
        // One bundle, two templates: they are stored under their own names, one for each shape of
        // the screen.
        Content.Add("top_ui", Sleeping<TopUI>("TopUI"), Sleeping<TopUI>("TopUIPortrait"));
        Content.Add("game_bottom_ui", Sleeping<GameBottomUI>("GameBottomUI"));
        Content.Add("vip_bonus_badge", Sleeping<VipBonusBadge>("VipBonusBadge"));
        Content.Add(ExtraBenefitsPopup.Bundle, Sleeping<ExtraBenefitsButton>("ExtraBenefitsButton"));
        Content.Add("popup_shop", Sleeping<ShopPopup>("ShopPopup"));
        Content.Add("popup_missionpass", Sleeping<MissionPassPopup>(nameof(MissionPassPopup)));
        Content.Add("popup_blocked", Wired.Template<BlockedUserPopup>("BlockedUserPopup"));
        Content.Add("popup_exit", Wired.Template<ExitAppPopup>("ExitAppPopup"));
        Content.Add("popup_maintenance", Wired.Template<MaintenancePopup>("MaintenancePopup"));
    }

    /// <summary>A template whose copies lie in their pool and do nothing.</summary>
    static T Sleeping<T>(string name) where T : Component, new()
    {
        T template = Wired.Template<T>(name);
        template.SceneObject.SetActive(false);
        return template;
    }

    /// <summary>
    /// The name is both the key by which the scene is found and the name of its root object.
    /// </summary>
    protected static void AddScene<T>(string name) where T : BaseScene, new() => BuiltIn.Add(name, SceneObject.Blueprint(name).AddComponent<T>().SceneObject);

    /// <summary>Notes whether the player has got there.</summary>
    public sealed class TestLobby : BaseScene
    {
        /// <summary>
        /// Looked up anew each time. Every visit has a lobby of its own whose counters begin at 0,
        /// so Entries above 1 would mean that one lobby was entered twice.
        /// </summary>
        public static TestLobby? Current => SceneObject.FindFirst<TestLobby>();

        public bool HasEntered { get; private set; }

        public int Entries { get; private set; }

        public int Exits { get; private set; }

        public int Backs { get; private set; }

        public override void OnSceneEnter()
        {
            base.OnSceneEnter();
            HasEntered = true;
            Entries++;
        }

        public override void OnSceneExit()
        {
            base.OnSceneExit();
            HasEntered = false;
            Exits++;
        }

        /// <summary>
        /// Only counts and does not call the base, so a back key in the tests has no further
        /// effect.
        /// </summary>
        public override void GoBack() => Backs++;
    }
}
