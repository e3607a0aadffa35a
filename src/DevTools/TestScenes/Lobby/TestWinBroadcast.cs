/*
 * Shows the news of other players' wins under a real top bar, with made-up data. After loading,
 * Begin sets up the bar and calls ShowWinNoti, which sets the fake replies and then activates the
 * broadcast that Layout has added hidden.
 */
namespace Pelmora.DevTools;

using System.Collections;
using Keltro;
using Keltro.Game;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.UI;
using Keltro.User;
using Pelmora.Content;
using Pelmora.Engine;
using SlotGame;

public sealed class TestWinBroadcast : BaseTestScene
{
    /// <summary>
    /// Watch must outlast the 5 seconds before the first win, or the journey might stop watching
    /// before a WinNoti appears.
    /// </summary>
    public static readonly TestScene Layout = TestScene.Of<TestWinBroadcast>("Other players' wins; the first comes after 5 seconds", (scene, desk) =>
    {
        scene.winBroadcast = GameNews.Add(desk.Stage, -92, 1).Hidden();
        scene.topUiRoot = desk.Stage.Box("top bar").Filling();
        scene.type = TestWinBroadcastType.mega;
    }) with
    { OpensPopups = false, Watch = 6, Shows = typeof(WinNoti) };

    const int NewsAtOnce = 4, ClapBonus = 2000;
    const long TestPlayer = 4242;

    public RectTransform topUiRoot;
    public WinBroadcast winBroadcast;
    public TestWinBroadcastType type;

    public TopUI? TopUI { get; private set; }

    public void ShowWinNoti()
    {
        // Each call of this function makes four new wins, with the type that is set at that
        // moment.
        Fake.LoadedNotiResponse = () => new NotiResponse { data = [.. Enumerable.Range(0, NewsAtOnce).Select(_ => MakeNotiData())] };
        Fake.LoadedClapResponse = (_, _) => new ClapResponse { data = new ClapData { bonus = ClapBonus } };
        // While the broadcast is already active, a further call only replaces the replies.
        if (winBroadcast.SceneObject.ActiveSelf)
            return;
        // Set before activation, so that the broadcast is already marked as fake when it starts.
        winBroadcast.RunAsFake = true;
        winBroadcast.SceneObject.SetActive(true);
    }

    protected override void Start() => StartRoutine(Begin());

    IEnumerator Begin()
    {
        yield return SetupAndLoad(new LoginLoadingItem(), new ProfileIconLoadingItem(), new SlotIconLoadingItem(), TestSteps.Effects(), new TopUILoadingItem());
        SetupTopUI();
        ShowWinNoti();
    }

    void SetupTopUI()
    {
        TopUI = TopUISystem.Instance.Get(topUiRoot, ScreenSystem.IsLandscape, bgVisible: false);
        TopUI.Transform.SetAsFirstSibling();
        TopUI.Use([TopUiItem.Home, TopUiItem.Profile, TopUiItem.Coin, TopUiItem.Shop, TopUiItem.Level, TopUiItem.PiggyBankGroup, TopUiItem.PiggyBank, TopUiItem.Setting]);
        TopUI.OrderAsDefault();
        // This scene has no fish pot to give to the level-up view.
        TopUI.LevelHUD.LevelUpResultView.SetFishPot(null);
    }

    /// <summary>
    /// Call it only after the load: it picks from SlotPresetList, which must not be null by then,
    /// and draws the picture's number from the count of profile icons. The time is that of the
    /// call, so the news is always fresh.
    /// </summary>
    NotiData MakeNotiData() => new()
    {
        ts = FakeTime.Now,
        type = $"{type}",
        uid = TestPlayer,
        nick = "Lucky Tester",
        win = Chance.Range(100_000, 100_000_000),
        sid = $"{Chance.Pick(MyInfo.SlotGame.SlotPresetList!.Items).id}",
        pic = Chance.Range(0, ProfileIconSystem.Instance.AssetCount),
        url = "",
    };
}
