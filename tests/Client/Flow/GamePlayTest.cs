namespace Pelmora.Tests;

using Keltro;
using Keltro.Auth;
using Keltro.Effect;
using Keltro.Game;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Scene;
using Keltro.User;
using Pelmora.Content;
using Pelmora.DevTools;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Data;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.DeveloperTools;
using SlotGame.Machine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>The scene of a machine with its real content, against a server of its own.</summary>
public abstract class GamePlayTest : GameTest
{
    const int EffectDepth = 60;

    /// <summary>Enough for any test, so one that spins until something comes about fails when it never does.</summary>
    const int MostSpins = 2000;

    /// <summary>Drawn pictures stay from test to test.</summary>
    static readonly ContentStore content = new(Checkout.ContentFolder());

    readonly IWebTransport network = Web.Transport;
    readonly ServerSettings settings = ServerSettings.Current;
    readonly Func<string, SceneObject?> source = Scenes.Source;

    AutoPlayer? hand;
    int spins;

    /// <summary>How often something waited for the player.</summary>
    protected int Touches { get; private set; }

    protected GamePlayTest()
    {
        AuthoredTypes.Register(typeof(GameScene).Assembly);
        content.MountBuiltIns();
        Scenes.Source = name => BuiltIn.Load<SceneObject>(name) ?? SceneObject.Blueprint(name);
        ServerSettings.Current = new ServerSettings { TitleId = "title" };
        ServerSettings.Current.MoveTo(new Uri("http://127.0.0.1"));
        Server = new GameServer(new ServerOptions
        {
            DataFolder = Path.Combine(Folders.Root, "server"),
            Clock = () => Host.UtcNow,
            Seed = 1,
            PasswordRounds = 1,
            Bundles = content,
            IsForDevelopers = true,

            Features = MeetsMissions ? Features : Features with { DailyMissions = false, MissionPass = false, PointEvent = false, ClamHarvest = false },
            Newcomer = player =>
            {
                Pelmora.Server.Data.Welcome.SkipLessons(player);
                Pelmora.DevTools.Journey.SpareOffers(player);
                Prepare(player);
            },
        });
        Web.Transport = Server;
        LogIn();
    }

    protected GameServer Server { get; }

    /// <summary>What the server has opened. The sea needs services that only a whole start sets up.</summary>
    protected virtual FeatureTable Features => new() { Ocean = false, RandomBonus = false };

    /// <summary>Rewards of missions would interrupt the spins, with bars that only the intro loads.</summary>
    protected virtual bool MeetsMissions => false;

    /// <summary>Whether the player closes what the game offers between spins.</summary>
    protected virtual bool ClosesOffers => false;

    protected GameScene Scene => SceneObject.FindFirst<GameScene>()!;

    protected GameUI UI => Scene.gameUI;

    protected SlotMachine Machine => SceneObject.FindFirst<SlotMachine>()!;

    protected BottomUI Bar => Machine.MachineUI!;

    /// <summary>Nothing keeps the player from pressing the spin button.</summary>
    protected bool IsWaiting =>
        Machine is { CurrentState: SlotMachineState.IDLE, AutoSpin: false } machine && !machine.IsPause() && UI.canvasGroup.interactable
        && machine.Info is { IsFreespin: false, IsRespin: false, IsLinkRespin: false } && PopupSystem.Instance.Count == 0 && hand is not { IsBusy: true };

    public override void Dispose()
    {
        (CheatInfo.cheatkey, CheatInfo.symbols) = (-1, null);
        base.Dispose();
        (Web.Transport, ServerSettings.Current, Scenes.Source) = (network, settings, source);
        GC.SuppressFinalize(this);
    }

    /// <summary>What the player owns before he first logs in.</summary>
    protected virtual void Prepare(Server.Players.Player newcomer)
    {
    }

    /// <summary>Ends the program and starts it again.</summary>
    protected void StartAnew()
    {
        Restart();
        LogIn();
    }

    /// <summary>Does what the loading screen does, and waits until the player can play.</summary>
    protected void Enter(string slotID = "1012", int autoSpinCount = 0)
    {
        Load(LoadingRequest<UserCoreResponse>(() => NetworkSystem.HTTPRequester.UserCore(), NetworkSystem.HTTPHandler.Do));
        Load(LoadingRequest<MissionResponse>(() => NetworkSystem.HTTPRequester.Mission(), NetworkSystem.HTTPHandler.Do));
        SlotEnterAndBetLoadingItem.Data seat = default;
        Load(new SlotEnterAndBetLoadingItem(slotID, (_, data, _) => seat = data));
        Load(new ABLoadingItem(SlotGame.AssetBundleName.COMMON));
        Load(new ABLoadingItem(SlotGame.AssetBundleName.Slot(slotID)));
        SlotMachine? template = null;
        Load(new SlotMachineLoadingItem(slotID, (_, machine) => template = machine));
        BaseScene.parameters.Clear();
        BaseScene.parameters.AddRange([slotID, seat.enterData, seat.betData, 0L, template, autoSpinCount]);
        // In a flat window the bar of an upright machine would cover what has to be touched.
        bool isUpright = Pelmora.Contract.MachineSheets.All.Any(sheet => sheet.Portrait && $"{sheet.Id}" == slotID);
        if (isUpright)
            LoadingScreenSystem.Instance.SetOrientation(ScreenSystem.Orientation.Portrait);
        SceneLoad load = Scenes.Load(isUpright ? SceneSystem.GameScenePortrait : SceneSystem.GameScene);
        Assert.True(Host.RunUntil(() => load.IsDone));
        Scene.SceneObject.Broadcast("OnSceneEnter");
        hand = New<Chooser>().Player;
        hand.ClosesOffers = ClosesOffers;
        hand.Touching += _ => Touches++;
    }

    protected void EnterAndWait(string slotID = "1012")
    {
        Enter(slotID);
        WaitForPlayer();
    }

    protected void WaitForPlayer(double limit = 120) =>
        Assert.True(Host.RunUntil(() => IsWaiting, limit), $"{Machine.CurrentState} doesn't end, with {PopupSystem.Instance.Count} popups");

    /// <summary>From now on nothing is touched unless the test does it.</summary>
    protected static void TakeHandsOff() => SceneObject.FindAll<Chooser>().ForEach(chooser => chooser.Enabled = false);

    /// <summary>Presses the spin button and waits for all that follows.</summary>
    /// <param name="scenario">By its number in the machine's sheet.</param>
    protected void Spin(int scenario = -1, double limit = 1200)
    {
        PressSpin(scenario);
        WaitForPlayer(limit);
    }

    protected void PressSpin(int scenario = -1)
    {
        Assert.True(++spins <= MostSpins, $"{MostSpins} spins haven't brought what this test spins for");
        CheatInfo.cheatkey = scenario;
        Bar.OnSpinButtonClick();
        Host.Step();
        // Keno sends its marks first.
        Assert.True(Host.RunUntil(() => Machine.CurrentState != SlotMachineState.KENO_PICK, 60));
        CheatInfo.cheatkey = -1;
    }

    /// <summary>The player's coins by the server's books. The client doesn't learn of them.</summary>
    protected long AskForCoins()
    {
        IRequest<UserCoreResponse> request = NetworkSystem.HTTPRequester.UserCore();
        Assert.True(Host.RunUntil(() => request.isDone));
        return request.data!.user!.coin;
    }

    /// <summary>Both books agree, at the latest when the last coins have flown in.</summary>
    protected void CheckCoins()
    {
        long coins = AskForCoins();
        Host.RunUntil(() => MyInfo.Coin == coins, 15);
        Assert.Equal((coins, coins), (MyInfo.Coin, Machine.Info.coins));
    }

    static BaseLoadingItem LoadingRequest<T>(Func<IRequest<T>> send, Action<T> take) where T : ClientResponse, new() => new HTTPLoadingItem<T>(send, take);

    void LogIn()
    {
        DrawingLayers.Define();
        ScreenSystem.Instance.Initialize(true);
        PopupSystem.Instance.Initialize(DrawingLayers.Popup, 1280, 720, ScreenMatchMode.Expand, 100, 50);
        LoadingScreenSystem.Instance.Initialize(DrawingLayers.Loading, 1280, 720, ScreenMatchMode.Expand, 100, 40);
        EffectSystem.Instance.Initialize(DrawingLayers.Effect, 1280, 720, EffectDepth);
        AssetBundleSystem.Instance.Initialize(false, "android", null, new NetConfig(0, 3, 0.3f), AssetBundleSystem.VersionManagementType.Hash);
        AccountSystem.Initialize();
        MyInfo.Initialize();
        NetworkSystem.Initialize();
        SceneSystem.Initialize();
        bool isDone = false;
        AccountSystem.Login(() => isDone = true, null, error => Assert.Fail(error));
        Assert.True(Host.RunUntil(() => isDone, 60));
        isDone = false;
        KeltroPrefs.Sync(success => isDone = success);
        Assert.True(Host.RunUntil(() => isDone));
        isDone = false;
        AssetBundleSystem.Instance.SetupRemoteManifest(Address.CDN_ASSETBUNDLES, "any", "", content.Version, success => isDone = success);
        Assert.True(Host.RunUntil(() => isDone));
        Load(new ABLoadingItem(Keltro.Util.AssetBundleName.EFFECT));
        Load(new TopUILoadingItem());
        Load(new SlotIconLoadingItem());
    }

    /// <summary>Plays whatever the machine waits for.</summary>
    sealed class Chooser : Component
    {
        public AutoPlayer Player { get; } = new();

        protected override void Update() => Player.Step();
    }
}
