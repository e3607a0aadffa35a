namespace Pelmora.DevTools;

using System.Collections;
using System.Numerics;
using Keltro;
using Keltro.Game;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.UI;
using Keltro.User;
using Nibo.UI;
using Pelmora.Content;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;
using static Keltro.UI.TopUiItem;
using SettingMenuItemType = Keltro.UI.TopUI.SettingMenuItemType;

public sealed partial class TestTopUIandLevelUp : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestTopUIandLevelUp>("The top bar in each of its forms", (scene, desk) =>
    {
        scene.orientationText = desk.Stage.Label("Landscape").At(0, -310);
        desk.Button("SLOT", scene.Slot);
        desk.Button("LEVEL UP", scene.LevelUp);
        desk.Button("WITH A FISH", scene.LevelUpWithFish);
        desk.Button("NOTCH", scene.SetSafeArea, 80);
        desk.Button("NO NOTCH", scene.SetSafeArea, 0);
        desk.Button("BOOSTERS", scene.GetBooster);
        desk.Button("DEAL", scene.GetDeal);
        desk.Button("SALE", scene.GetSale);
        desk.Button("NO DEAL, NO SALE", scene.SetEmtpy);
        desk.Button("SLOT LOBBY", scene.SlotLobby);
        desk.Button("OCEAN LOBBY", scene.OceanLobby);
        desk.Button("PROFILE, COINS", scene.ProfileCoin);
        desk.Button("PROFILE, ALL", scene.ProfileCoinPearlAndTicket);
        desk.Button("COINS", scene.Coin);
        desk.Button("COINS, PEARLS", scene.CoinPearlAndTicket);
        desk.Button("ALL, LEVEL", scene.CoinPearlAndTicketLevel);
        desk.Button("COINS, LEVEL", scene.CoinLevel);
        desk.Button("HIDE", scene.Hide);
        desk.Board.Scaled(0.8f);
        scene.uiRoot = desk.Board.Parent!.Box("above the buttons").Filling();
        scene.fishPot = GameBonuses.AddFishPot(scene.uiRoot, -40);
    }) with
    { OpensPopups = false, Shows = typeof(LevelUpResultView) };

    public static readonly TestScene Upright = Layout with { Name = $"{Layout.Name}Portrait", Build = BuildUpright };

    const SettingMenuItemType LobbyMenu = SettingMenuItemType.Help | SettingMenuItemType.System;

    public TopUiOrientation startingOrientation;
    public Text orientationText;
    public RectTransform uiRoot;
    public FishPot fishPot;

    TopUI topUI;

    public enum TopUiOrientation
    {
        Landscape = 0,
        Portrait = 1,
    }

    public void Hide() => topUI.Hide(true);

    public void Slot()
    {
        topUI.Use([Home, Profile, TopUiItem.Coin, Shop, Level, PiggyBank, PiggyBankGroup, Setting]);
        topUI.OrderAsDefault();
        ShowWithMenu(LobbyMenu | SettingMenuItemType.Paytable);
    }

    public void SlotLobby()
    {
        topUI.SlotLobbyStyle();
        ShowWithMenu(LobbyMenu);
    }

    public void OceanLobby()
    {
        topUI.OceanLobbyStyle();
        ShowWithMenu(LobbyMenu);
    }

    public void ProfileCoin() => Arrange(Profile, TopUiItem.Coin);

    public void ProfileCoinPearlAndTicket() => Arrange(Profile, TopUiItem.Coin, PearlAndTicket);

    public void Coin() => ShowBare(TopUiItem.Coin);

    public void CoinPearlAndTicket() => ShowBare(TopUiItem.Coin, PearlAndTicket);

    public void CoinPearlAndTicketLevel() => ShowBare(TopUiItem.Coin, PearlAndTicket, Level);

    public void CoinLevel() => ShowBare(TopUiItem.Coin, Level);

    public void LevelUp() => ShowLevelUp(null);

    public void LevelUpWithFish()
    {
        topUI.LevelHUD.LevelUpResultView.SetFishPot(fishPot);
        ShowLevelUp(new RandomBonusData { type = 0, is_prize = 1, id = (int)FakeRewardDataMaker.Instance.GetFishData().value, value = 50 });
    }

    public void SetSafeArea(int left) => SafePanelHasMaxSize.SetCustomSafeArea(new SafePanel.SafeMargin(left, 0, 0, 0));

    protected override void Start() => StartRoutine(Begin());

    static TestTopUIandLevelUp BuildUpright()
    {
        TestTopUIandLevelUp scene = (TestTopUIandLevelUp)Layout.Build().Named(Upright.Name);
        scene.startingOrientation = TopUiOrientation.Portrait;
        scene.GetComponentsInChildren<GridLayout>().First(grid => grid.Name == TestDesk.BoardName).Scaled(0.58f);
        return scene;
    }

    IEnumerator Begin()
    {
        if (startingOrientation == TopUiOrientation.Portrait)
            ScreenSystem.Instance.SetPortrait();
        orientationText.Content = $"{startingOrientation}";
        Init();
        yield return SetupAndLoad(
            new LoginLoadingItem(), LoadingRequests.UserCore(), LoadingRequests.SeaList(), LoadingRequests.FishBookList(), LoadingRequests.Profile(),
            new HTTPLoadingItem<SeaStoryResponse>(() => Fake.SeaStory(MyInfo.Ocean.CurrentSeaID), NetworkSystem.HTTPHandler.Do), new ABFishLoadingItem(),
            new ABFishIconLoadingItem(), new ProfileIconLoadingItem(), TestSteps.Effects(), new TopUILoadingItem(), new ProfileFirstPicLoadingItem());
        SetupTopUI();
        MakeDeal();
        QueueShop(3, UsualSeconds, 0);
    }

    void SetupTopUI()
    {
        bool isLandscape = startingOrientation == TopUiOrientation.Landscape;
        if (!isLandscape && GetComponentInChildren<CanvasScaler>() is { } scaler)
            scaler.referenceSize = new Vector2(scaler.referenceSize.Y, scaler.referenceSize.X);
        topUI = TopUISystem.Instance.Get(uiRoot, isLandscape, bgVisible: false);
        topUI.RunAsFake = true;
        topUI.Use([Home, Profile, TopUiItem.Coin, Shop, PearlAndTicket, Setting]);
        topUI.Hide(false);
    }

    void Show(bool withGround)
    {
        topUI.SetBgVisible(withGround);
        topUI.Show(false);
    }

    void ShowWithMenu(SettingMenuItemType menu)
    {
        topUI.SetSettingMenuItemType(menu);
        Show(withGround: true);
    }

    void ShowBare(params TopUiItem[] items)
    {
        topUI.Use(items);
        if (items.Length > 1)
            topUI.OrderAsDefault();
        Show(withGround: false);
    }

    /// <summary>A hidden bar stays hidden.</summary>
    void Arrange(params TopUiItem[] items)
    {
        topUI.SetBgVisible(false);
        topUI.Use(items);
        topUI.Order(items);
    }

    void ShowLevelUp(RandomBonusData? bonus)
    {
        Show(withGround: true);
        topUI.LevelHUD.ShowLevelUP(10, 1_000_000, VipClassType.gold, 50, bonus);
    }
}
