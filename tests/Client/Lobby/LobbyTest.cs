/*
 * Sets up a whole lobby in one process: the game server answers as the web transport, and its
 * clock follows the host's simulated time. The constructor mounts the content, starts the systems,
 * loads the bundles the lobby needs and ends with Settle, which gives the player a state in which
 * nothing is due. A test then changes that state, calls Open to enter the lobby and CloseAll to
 * close and name the popups that came. Popups reach CloseAll through OnPopupOpen, which keeps the
 * latest in TopPopup and writes each name to Story. Static settings are put back in Dispose.
 */
namespace Pelmora.Tests;

using System.Collections;
using Keltro;
using Keltro.LoadingScreen;
using Keltro.Lobby;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.Tutorial;
using Keltro.User;
using Pelmora.Content;
using Pelmora.Engine;
using Pelmora.Server;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.Popup;

/// <summary>The lobby's scene as it was authored, with popups that show nothing, for a player whose state the test makes up.</summary>
public abstract class LobbyTest : PlayerTest
{
    /// <summary>
    /// The first name is the bundle's, the second the view's. The view's name is given wherever it
    /// differs from the type's, as with the Idle classes, which have to be found under the name of
    /// the popup they replace.
    /// </summary>
    static readonly ContentBundle[] popups =
    [
        Popup<AppUpdatePopup>("popup_update"),
        Popup<CouponPopup>("popup_coupon_1", "CouponPopup_1"),
        Popup<IdleDailyBonus>("popup_dailybonus", nameof(DailyBonusPopup)),
        Popup<ExitAppPopup>("popup_exit"),
        Popup<GameSettingPopup>("popup_game_setting"),
        Popup<InstantMessagePopup>("popup_missionpass_open", "MissionPassOpenPopup"),
        Popup<IdleHub>("popup_missionpass", nameof(MissionPassPopup)),
        Popup<ShopPopup>("popup_shop"),
        Popup<VipLevelUpPopup>("popup_vip_levelup"),
        Popup<VipResetNoticePopup>("popup_vip_reset_notice"),
        Popup<IdleWelcomeBack>("popup_welcomeback", nameof(WelcomeBackPopup)),
    ];

    static readonly ContentBundle tutorial = new("tutorial", build => build.Add(TutorialSystem.INFO_NAME, new TutorialInfo
    {
        items = [.. ((TutorialChapter[])[TutorialChapter.Welcome, TutorialChapter.PlaySlot]).Select(chapter => new TutorialInfo.Item
        {
            chapter = chapter, tutorial = Template.Ui<EndlessChapter>().SceneObject,
        })],
    }));

    /// <summary>Built anew with every change of the code; drawn pictures stay.</summary>
    static readonly ContentStore content = new(
        Checkout.ContentFolder("lobby"),
        [SharedBundle.Bundle, TitleContent.Bundle, LoadingContent.Bundle, LobbyScenes.Bundle, TopBars.Bundle, MachinePosters.Bundle, tutorial, .. popups],
        string.Join(' ', ((Type[])[typeof(LobbyTest), typeof(LobbyScenes), typeof(LobbyScene)]).Select(type => type.Module.ModuleVersionId)));

    /// <summary>
    /// Field initializers run before any constructor body, the base class's included, so these
    /// three hold what was in place before the set-up touched it.
    /// </summary>
    readonly IWebTransport network = Web.Transport;
    readonly ServerSettings settings = ServerSettings.Current;
    readonly Func<string, SceneObject?> source = Scenes.Source;

    protected LobbyTest()
    {
        AuthoredTypes.Register(typeof(LobbyScene).Assembly);
        AuthoredTypes.Register(typeof(LobbyTest).Assembly);
        content.MountBuiltIns();
        SlotPresetList catalogue = new();
        catalogue.Items.AddRange(((int[])[.. Enumerable.Range(1, 20), 1012, 1014, 1020]).Select(id => new SlotPosterItem { id = id, name = $"Slot {id}", show = true }));
        BuiltIn.Add(nameof(SlotPresetList), catalogue);
        // A scene that isn't among the built-in ones becomes an empty object of that name, so a
        // change to it can still be loaded.
        Scenes.Source = name => BuiltIn.Load<SceneObject>(name) ?? SceneObject.Blueprint(name);
        ServerSettings.Current = new ServerSettings { TitleId = "title" };
        ServerSettings.Current.MoveTo(new Uri("http://127.0.0.1"));
        // The fixed seed and the host's clock make the server's answers repeatable and let its
        // time pass with Host.Run.
        Web.Transport = new GameServer(new ServerOptions { DataFolder = Path.Combine(Folders.Root, "server"), Clock = () => Host.UtcNow, Seed = 1, Newcomer = Pelmora.Server.Data.Welcome.SkipLessons, Bundles = content });
        DrawingLayers.Define();
        PopupSystem.Instance.Initialize(DrawingLayers.Popup, 1280, 720, ScreenMatchMode.Expand, 100, 50);
        LoadingScreenSystem.Instance.Initialize(DrawingLayers.Loading, 1280, 720, ScreenMatchMode.Expand, 100, 40);
        LoadingScreenSystem.Instance.PreloadAndCaching(Assert.True);
        TutorialSystem.Instance.Initialize(DrawingLayers.Tutorial, 1280, 720, ScreenMatchMode.Expand, 100, 100);
        AssetBundleSystem.Instance.Initialize(false, "android", null, new NetConfig(0, 1, 0), AssetBundleSystem.VersionManagementType.Hash);
        SceneSystem.Initialize();
        CouponSystem.Instance.Initialize();
        // Wraps the requester in place at this moment. What the set-up asks for from here on is
        // noted too, so a test that compares the whole list clears it first.
        Requests = LobbyServer.Install();
        bool isReady = false;
        AssetBundleSystem.Instance.SetupRemoteManifest(Address.CDN_ASSETBUNDLES, "any", "", content.Version, success => isReady = success);
        // The manifest has to be there before the bundles below are loaded.
        Assert.True(Host.RunUntil(() => isReady));
        Load(new ABLoadingItem(Keltro.Util.AssetBundleName.SLOT_POSTERS));
        Load(new TopUILoadingItem());
        GamePosterSystem.Instance.Initialize();
        // isReady is still true from the manifest, so success is stored the other way round: it
        // turns false when the assets are loaded, and stays true on failure, which makes the wait
        // below fail.
        TutorialSystem.Instance.LoadAssets(success => isReady = !success);
        Assert.True(Host.RunUntil(() => !isReady));
        PopupSystem.Instance.onPopupOpen += OnPopupOpen;
        Settle();
    }

    protected LobbyServer Requests { get; }

    /// <summary>
    /// Looked up at each use, since every visit loads the scene anew. There must be a lobby, or the
    /// result is null.
    /// </summary>
    protected static LobbyManager Lobby => SceneObject.FindFirst<LobbyManager>()!;

    protected static SlotListView Cards => Lobby.GameLobby.SlotListView;

    /// <summary>The popup that opened last, until it has closed.</summary>
    protected PopupBehaviour? TopPopup { get; private set; }

    public override void Dispose()
    {
        // The base class cleans up first, while this server and these settings are still in place.
        base.Dispose();
        (Web.Transport, ServerSettings.Current, Scenes.Source) = (network, settings, source);
        GC.SuppressFinalize(this);
    }

    /// <summary>Goes into the lobby, and on until it can be used.</summary>
    protected void Open()
    {
        LoadScene();
        // The scene is loaded well before the lobby is usable; ten seconds are allowed for it to
        // reach Execute.
        Assert.True(Host.RunUntil(() => Lobby.CurrentState == LobbyManager.State.Execute, 10), "The lobby doesn't open");
    }

    protected void LoadScene()
    {
        SceneLoad load = Scenes.Load(SceneSystem.LobbyScene);
        Assert.True(Host.RunUntil(() => load.IsDone));
        // The load alone isn't enough here: the test itself tells the scene that it was entered.
        SceneObject.FindFirst<LobbyScene>()!.SceneObject.Broadcast("OnSceneEnter");
    }

    /// <summary>Closes every popup that comes up within so many seconds, and tells which there were.</summary>
    protected string CloseAll(double seconds = 3)
    {
        // Each step may open a popup, which the next round closes. One that opens in the very last
        // step is named in this result but stays open until the next call.
        for (double end = Clock.RealNow + seconds; Clock.RealNow < end; Host.Step())
        {
            // The shop would first wait for a store, which this player has none of.
            if (TopPopup is ShopPopup shop)
                PopupSystem.Instance.Close(shop);
            else
                TopPopup?.Close();
            // Forgotten at once, so that no popup is closed twice.
            TopPopup = null;
        }
        // Names come in the order of opening, parted by spaces, and "" means that none came.
        // Taking them empties Story for the next call.
        return Story.Take();
    }

    /// <summary>
    /// Quests count as all done when done equals all. Settle passes Now, and tests that replace the
    /// quests pass later times, such as Now + 1.
    /// </summary>
    protected static void SetQuests(long time, long done, long all, FeatureDisplayUnlockState unlock = FeatureDisplayUnlockState.Lock) =>
        MyInfo.DailyMission.Update(time, new DailyMissionData { is_unlock = (int)unlock, curr = done, all = all, daily_end_ts = Now + 3600, weekly_end_ts = Now + 3600 });

    /// <summary>Lists these slots, such as "12", "14:new" or, for one that opens at a level, "16:normal:30".</summary>
    protected static void List(string order, params string[] slots) => MyInfo.Update(new SlotListData { list = [.. slots.Select(Slot)] }, order);

    /// <summary>
    /// "16:normal:30" gives slot 16 with mark "normal" and level 30; "14:new" gives level 1, and
    /// "12" the mark "normal" as well. A level needs the mark spelled out, since "16::30" would
    /// give an empty mark. A third part that isn't a number throws.
    /// </summary>
    protected static SlotData Slot(string word)
    {
        string[] parts = word.Split(':');
        return new SlotData(parts[0]) { mark = parts.ElementAtOrDefault(1) ?? "normal", ver = "0.1", unlock_level = parts.Length > 2 ? int.Parse(parts[2]) : 1 };
    }

    /// <summary>A player who isn't new, in a lobby with a few slots, to whom nothing is due.</summary>
    void Settle()
    {
        KeltroPrefs.SetRemoteValue(MyTutorial.KEY_TUTORIAL, "1,3,6,200");
        // Marks this popup as already shown, so it isn't due in the lobby.
        VipOpenPopup.IsOpened = true;
        MyInfo.Update(new UserData { coin = 1000, spins = 100, level = new LevelData { current = 12, xp = 5, next_xp = 10 } });
        SetQuests(Now, 0, 10);
        // Empty answers to these three requests, so that no bonus, shop content or offer comes
        // from the server. A test can put its own reply in their place.
        Server.Replies[nameof(IGameRequests.CasinoBonus)] = new CasinoBonusResponse();
        Server.Replies[nameof(IGameRequests.Shop)] = new ShopResponse();
        Server.Replies[nameof(IGameRequests.Offer)] = new OfferResponse();
        List(MySlotGame.DEFAULT_ORDER, "1012", "1014", "1020");
    }

    void OnPopupOpen(PopupBehaviour popup)
    {
        TopPopup = popup;
        // An instance can carry "(Clone)" in its name; without it the name equals that of the
        // view, which the tests compare.
        Story.Add(popup.Name.Replace("(Clone)", ""));
    }

    static ContentBundle Popup<T>(string bundle, string? view = null) where T : PopupBehaviour, new() =>
        new(bundle, build => build.Add(Template.Ui<T>(view ?? typeof(T).Name)));

    /// <summary>
    /// Shows none of the hub's content. Closing goes straight to the popup system, and Awake makes
    /// the root object itself, without running the base class's Awake.
    /// </summary>
    public sealed class IdleHub : MissionPassPopup
    {
        public override void Open(MissionPassPopupTab tab, bool openingSync, bool interactable)
        {
        }

        public override void Close() => PopupSystem.Instance.Close(this);

        protected override void Awake() => root = new SceneObject("root", Transform);
    }

    /// <summary>
    /// Opening does nothing, so the popup needs no bonus data or authored views, but it still
    /// counts as open and is closed like others.
    /// </summary>
    public sealed class IdleDailyBonus : DailyBonusPopup
    {
        public override void Open()
        {
        }
    }

    public sealed class IdleWelcomeBack : WelcomeBackPopup
    {
        public override void Open(List<RewardInfo> rewardInfos)
        {
        }
    }

    /// <summary>A chapter of the tutorial that only the test ends.</summary>
    public sealed class EndlessChapter : BaseTutorial
    {
        protected override IEnumerator PlaySteps()
        {
            // Waits one step at a time without an end of its own, so the chapter stays in play
            // until a test calls Clear.
            while (true)
                yield return null;
        }
    }
}
