/*
 * Offers one developer scene for each name in a list and brings the top or bottom bar into the
 * state that goes with the name. Build makes the template with its camera, canvas and screen, and
 * stores the name in the show field, which the later steps read. Start mounts the content, puts a
 * server of its own behind Web and initializes the systems. Open then waits for the manifest and
 * for five loads, and Show picks the bar. The order matters, since each step uses what the earlier
 * ones set up.
 */
namespace Pelmora.DevTools;

using System.Collections;
using System.Numerics;
using Keltro;
using Keltro.Effect;
using Keltro.Net;
using Keltro.Ocean;
using Keltro.UI;
using Keltro.User;
using Pelmora.Content;
using Pelmora.Engine;
using Pelmora.Server;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.Popup;

/// <summary>Shows the bars for a player of its own, without logging in: <c>--scene hud-lobby</c>.</summary>
public sealed class HudStage : Component
{
    const string Prefix = "hud-";
    const int PopupLayer = 5, EffectLayer = 6;
    const long Hour = 3600;

    public string show = "";
    public RectTransform? screen;

    static readonly string[] shows =
    [
        "lobby", "game", "sea", "rich", "menu", "hint", "slide", "levelup", "sale", "deal", "saledeal", "upright", "upright-levelup",
        "bottom", "locked", "rewards", "missions", "badge",
    ];

    public static IEnumerable<DeveloperScene> All => shows.Select(show => new DeveloperScene(Prefix + show, () => Build(show)));

    static SceneObject Build(string show)
    {
        HudStage stage = Template.World<HudStage>(Prefix + show);
        stage.show = show;
        // Upright names swap the sides: 720 by 1280 with a half height of 6.4, in place of 1280 by
        // 720 with 3.6. Either way a hundred canvas units match one unit of the world, as 1280 / 2
        // / 100 = 6.4.
        bool isUpright = stage.show.StartsWith("upright", StringComparison.Ordinal);
        Camera camera = stage.Child<Camera>("Main Camera");
        camera.Transform.LocalPosition = new Vector3(0, 0, -100);
        camera.HalfHeight = isUpright ? 6.4f : 3.6f;
        camera.Background = Color.Hex("1c8fd0");
        Canvas canvas = Template.Ui<Canvas>("canvas");
        canvas.Transform.SetParent(stage.Transform, false);
        canvas.camera = camera;
        canvas.Add<HitTester>();
        CanvasScaler scaler = canvas.Add<CanvasScaler>();
        (scaler.matchMode, scaler.referenceSize) = (CanvasMatchMode.Expand, isUpright ? new Vector2(720, 1280) : new Vector2(1280, 720));
        stage.screen = canvas.Box("screen").Filling();
        return stage.SceneObject;
    }

    protected override void Start()
    {
        ContentStore content = new(ContentStore.UsualFolder);
        content.MountBuiltIns();
        GameServer server = new(new ServerOptions
        {
            DataFolder = Path.Combine(Folders.Root, "hud-server"),
            Clock = () => Clock.UtcNow,
            Seed = 1,
            Newcomer = Pelmora.Server.Data.Welcome.SkipLessons,
            Bundles = content,
        });
        // Web hands its requests to this object in the same process, so it has to be set before
        // anything below can send one.
        Web.Transport = server;
        ServerSettings.Current.MoveTo(new Uri("http://127.0.0.1"));
        // The layers are defined before the two systems that are initialized with their names.
        Layers.Define(PopupLayer, "S_Popup");
        Layers.Define(EffectLayer, "Effect");
        PopupSystem.Instance.Initialize("S_Popup", 1280, 720, ScreenMatchMode.Expand, 100, 50);
        EffectSystem.Instance.Initialize("Effect", 1280, 720, 60);
        AssetBundleSystem.Instance.Initialize(false, "android", null, new NetConfig(0, 1, 0), AssetBundleSystem.VersionManagementType.Hash);
        MyInfo.Initialize();
        NetworkSystem.Initialize();
        StartRoutine(Open(content.Version));
    }

    IEnumerator Open(string version)
    {
        // Counts the callbacks that are still to come: one for the manifest, then one for each
        // load.
        int waiting = 1;
        AssetBundleSystem.Instance.SetupRemoteManifest(Address.CDN_ASSETBUNDLES, "hud", "", version, _ => waiting--);
        yield return Wait.While(() => waiting > 0);
        // Each load gets a callback of its own, but all of them lower the same counter. They
        // ignore the success flag, so a failed load doesn't hold up the scene.
        Action<bool>[] done = [.. Enumerable.Repeat<Action<bool>>(success => waiting--, 5)];
        // Set before the first load starts, because a callback may come at once. The number must
        // match the loads below: a callback that nobody is given would leave the wait without an
        // end.
        waiting = done.Length;
        GivePlayer();
        AssetBundleSystem.Instance.Load(
            AssetBundleLoadType.Load, Address.CDN_ASSETBUNDLES, "effect", (success, _) => done[0](success), null, AssetBundleSystem.VersionManagementType.None);
        TopUISystem.Instance.Preload(done[1], null);
        GameBottomUISystem.Instance.LoadPool(done[2], null);
        VipBonusBadgeSystem.Instance.Preload(done[3], null);
        ProfileIconSystem.Instance.Initialize(done[4], null);
        yield return Wait.While(() => waiting > 0);
        Log.Info($"The bars are there after {Clock.Now:0.0} s");
        StartRoutine(Show());
    }

    void GivePlayer()
    {
        long now = Clock.UtcNow.ToUnixTimeSeconds();
        // The end times below count from the same moment as the global time, so a countdown of
        // seven hours starts with seven hours.
        Nibo.GlobalTime.Instance.SetTimeStamp(now);
        MyInfo.Update(new UserData
        {
            coin = 12_345_678,
            pearl = 9_876,
            ticket = 1_234_567,
            spins = 100,
            vip_class = 4,
            level = new LevelData { current = 38, xp = 640, xp_base = 0, next_xp = 1000, booster_end_ts = now + 2 * Hour },
        });
        MyInfo.Profile.Update(new ProfileData { nick = "Mia", pic_num = 3 });
        // Only the locked show gets 0 for is_unlock and, further down, data for the sea mine. The
        // mission stands at 300,000 of 1,000,000 in every show, which is 30 percent.
        MyInfo.DailyMission.Update(now, new DailyMissionData
        {
            is_unlock = show == "locked" ? 0 : 2,
            unlock = 25,
            step = 2,
            mission = "wintotal",
            curr = 300_000,
            all = 1_000_000,
            daily_end_ts = now + 7 * Hour,
            weekly_all = 100,
        });
        if (show == "locked")
            MyInfo.Ocean.UpdateSeaMine(new SeaMineData { sea = 1, unlock = 50 });
        MyInfo.Alarms.UpdateInbox(12);
        MyInfo.RewardsCenter.UpdateGoldChest(new GoldChestData { key = 2, free_ts = now + Hour });
    }

    IEnumerator Show()
    {
        // These five names belong to the bottom bar, so no top bar is fetched for them.
        if (show is "bottom" or "rewards" or "missions" or "locked" or "badge")
        {
            yield return ShowBelow();
            yield break;
        }
        TopUI bar = TopUISystem.Instance.Get(screen, !show.StartsWith("upright"), true);
        bar.Use([TopUiItem.Home, TopUiItem.Profile, TopUiItem.Coin, TopUiItem.Shop, TopUiItem.Level, TopUiItem.PiggyBankGroup, TopUiItem.PiggyBank, TopUiItem.Setting]);
        bar.OrderAsDefault();
        bar.SetSettingMenuItemType((TopUI.SettingMenuItemType)7);
        yield return Wait.Seconds(0.5f);
        // Each case changes a bar that has already stood for half a second. The names game and
        // upright have no case and leave it as it is.
        switch (show)
        {
            case "lobby": bar.SlotLobbyStyle(); break;
            case "sea": bar.OceanLobbyStyle(); break;
            // The new values are set before Reset, so that the bar starts over with them: twelve
            // nines of coins and a level of four digits.
            case "rich": (MyInfo.Coin, MyInfo.Level) = (999_999_999_999, 9999); bar.Reset(); break;
            case "slide":
                bar.Hide(true);
                yield return Wait.Seconds(1);
                bar.Show(true);
                break;
            case "menu": bar.OpenSettingMenu(); break;
            case "hint": bar.PaytableGuideTooltip.SetActive(true); break;
            case "levelup" or "upright-levelup":
                // One above the 38 that GivePlayer has set.
                bar.LevelHUD.SetLevel(39);
                bar.LevelHUD.SetXP(0.1f, true);
                bar.LevelHUD.ShowLevelUP(39, 250_000, VipClassType.platinum, 45, null);
                break;
            case "sale" or "deal" or "saledeal":
                long now = Clock.UtcNow.ToUnixTimeSeconds();
                // The name saledeal starts with sale and ends with deal, so it passes both tests,
                // while sale passes only this one and deal only the next.
                if (show.StartsWith("sale"))
                    MyInfo.Shop.CoinSale.Update(new ShopSaleData { sale = 1.5f, start_dt = now - 10, end_dt = now + Hour });
                if (show.EndsWith("deal"))
                    MyInfo.Deal.Update(new OfferData { type = "event", offer_id = 3, end_ts = now + 5 * Hour });
                MyInfo.Shop.Bonus.Update(new FreeCoinsData { coin = 5, end_ts = now });
                // Comes last, so that the check finds the sale, the deal and the bonus from above.
                bar.shopHUD.CheckShopStatus();
                break;
        }
    }

    IEnumerator ShowBelow()
    {
        GameBottomUI bar = GameBottomUISystem.Instance.Get(screen);
        if (show == "rewards")
        {
            bar.Reset();
            bar.Setup([RewardInfo.New(RewardType.golden, 1), RewardInfo.New(RewardType.fish, 1), RewardInfo.New(RewardType.g_pickaxe, 3)]);
            MyInfo.ClamHarvest.UpdateClamHarvestDisplayInfo(3);
            bar.Show();
            yield break;
        }
        bar.ResetFeatureDisplays();
        bar.ShowFeatureDisplays();
        if (show == "missions")
            foreach (MissionIconType type in Enum.GetValues<MissionIconType>())
            {
                bar.MissionIconManager.GetIcon(type).Switch(true);
                bar.MissionIconManager.GetIcon(type).UpdateInfo(true);
                // Started on its own and not yielded, so each icon gets four seconds however long
                // its routine takes. It relies on the daily mission that GivePlayer has filled in.
                StartRoutine(bar.MissionIconManager.GetIcon(type).NextRoutine(MyInfo.DailyMission.DisplayInfo!.missionFormatInfo));
                yield return Wait.Seconds(4);
            }
        // The shows bottom, locked and missions end here; the badge goes on the same screen as the
        // bar.
        if (show != "badge")
            yield break;
        VipBonusBadge badge = VipBonusBadgeSystem.Instance.Get(screen);
        badge.Setup(null, 1000, new VipBenefitTableItemInfo(1.5f, VipBenefitTableItemDisplayType.per));
        // Yielding holds back Hide until the routine of Show has ended.
        yield return badge.Show(0.5f, null, null);
        badge.Hide();
    }
}
