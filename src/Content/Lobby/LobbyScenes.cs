namespace Pelmora.Content;

using System.Numerics;
using Keltro.Lobby;
using Keltro.Scene;
using Keltro.UI;
using Nibo.UI;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The lobby of the machines: a palace under the sea, with their cards in a row.</summary>
public static class LobbyScenes
{
    /// <summary>As many cards stand whole beside the banner, so that none is passed unseen.</summary>
    const int CardsOnPage = 4;

    public static readonly ContentBundle Bundle = new("lobby_scene", bundle => bundle.Add(Make())) { IsBuiltIn = true };

    static LobbyScene Make()
    {
        LobbyScene scene = Template.World<LobbyScene>(SceneSystem.LobbyScene);
        Camera camera = scene.Child<Camera>("Main Camera");
        camera.Transform.LocalPosition = new Vector3(0, 0, -100);
        camera.LeastHalfWidth = 6.4f;
        (camera.Mask, camera.Background) = (1, Color.Hex("0b3f8a"));
        LobbyManager manager = scene.lobbyManager = scene.Child<LobbyManager>(nameof(LobbyManager));
        RectTransform sea = AddCanvas(manager, camera, "sea", 0);
        sea.OpenLobbySea();
        manager.bgEffectSkin = sea.SeasonalSnow();
        manager.gameLobby = AddLobby(manager, AddCanvas(manager, camera, "game lobby", 100));
        RectTransform front = AddCanvas(manager, camera, "front", 200);
        manager.commonUiRoot = SafeArea(front, "top bar");
        manager.playGameEffect = AddFarewell(front);
        manager.raycastBlock = front.Child<TouchCatcher>("blocker").Filling().Hidden().SceneObject;
        manager.lobbyBgm = manager.Sound(Sounds.LobbyMusic);
        (manager.lobbyBgm.isBgm, manager.lobbyBgm.playType, manager.lobbyBgm.fadeIn, manager.lobbyBgm.fadeOut) = (true, SoundPlayType.Loop, 0.6f, 0.6f);
        manager.welcomeSfx = manager.Sound(Sounds.Magic);
        manager.playGameSfx = manager.Sound(Sounds.Transition);
        return scene;
    }

    static GameLobby AddLobby(LobbyManager manager, RectTransform screen)
    {
        GameLobby lobby = screen.Add<GameLobby>();
        lobby.canvas = screen.SceneObject.GetComponent<Canvas>()!;
        RectTransform safe = SafeArea(screen, "safe area");
        SlotListView list = lobby.slotListView = SlotLists.Add(safe);
        AddControls(lobby, list, safe);
        lobby.sortingMenu = SortMenus.Add(safe, list);
        lobby.bottomUI = screen.Child<GameBottomUI>("bottom bar");
        BottomBars.Fill(lobby.bottomUI);
        Tighten(lobby.bottomUI);
        AddBonusMark(lobby);
        return lobby;
    }

    /// <summary>
    /// A coin beside the way to the sea, while one of its bonuses waits there. The first was there when the lobby opened; the second shows
    /// as soon as the fish are hungry again.
    /// </summary>
    static void AddBonusMark(GameLobby lobby)
    {
        BonusNoti mark = lobby.Add<BonusNoti>();
        RectTransform place = lobby.bottomUI.aqualium.Box("bonuses").At(-34, 36).Breathing(0.1f, 1.2f);
        mark.content = place.Picture(Art.Coin(), 38, 38).Named("bonus").Hidden().SceneObject;
        Keltro.Lobby.Badge meal = place.Add<Keltro.Lobby.Badge>();
        meal.flagType = Keltro.Lobby.Badge.FlagType.OnFeed;
        meal.flagObejct = place.Picture(Art.Coin(), 38, 38).Named("meal").Hidden().SceneObject;
        lobby.onShow.Bind(mark, nameof(mark.Show));
        lobby.onHide.Bind(mark, nameof(mark.Hide));
    }

    /// <summary>The bar's ground is only as wide as what stands on it, and leaves the sea to be seen.</summary>
    static void Tighten(GameBottomUI bar)
    {
        RectTransform row = (RectTransform)bar.Transform.FindChild("displays")!, ground = (RectTransform)bar.Transform.FindChild("ground")!;
        row.Pinned(Side.Bottom);
        row.Add<ContentFitter>().horizontal = FitMode.Preferred;
        ground.SetParent(row, false);
        ground.SetAsFirstSibling();
        ground.Add<LayoutElement>().ignoreLayout = true;
        ground.Stretch(-44, -8, -44, 18);
    }

    /// <summary>
    /// Arrows that turn the pages of the list. The way back always stands beside the sort button's place: if it gave way only when the
    /// button comes, whoever goes on pressing would open the menu. The way on stands as far from its side.
    /// </summary>
    static void AddControls(GameLobby lobby, SlotListView list, Component parent)
    {
        RectTransform panel = parent.Box("arrows").Filling();
        list.exceptSortPanelTransform = panel.Box("beside the sort button").Filling();
        lobby.slotListControCanvasGroup = panel.GetComponent<CanvasGroup>()!;
        lobby.slotListControlPanel = panel.Add<PlatformActivator>();
        ListViewControlPanel arrows = panel.Add<ListViewControlPanel>();
        (arrows.target, arrows.pageCount, arrows.defaultMoveDuration) = (list.listView, CardsOnPage, 0.6f);
        arrows.buttonInfoList =
        [
            Arrow(panel, "back", Side.Left, 12 + list.sortButtonMoveDistance, ButtonBehaviour.Prev),
            Arrow(list.exceptSortPanelTransform, "next", Side.Right, -12 - list.sortButtonMoveDistance, ButtonBehaviour.Next),
        ];
    }

    static ButtonInfo Arrow(Component panel, string sign, Side side, float margin, ButtonBehaviour behaviour) => new()
    {
        button = panel.RoundButton(sign, Tone.Blue, SlotLists.ButtonSize).Pinned(side, margin, SlotLists.ButtonsY),
        behaviour = behaviour,
        disableType = ButtonDisableType.InactiveObject,
    };

    /// <summary>Light and air shoot up while the chosen machine comes nearer.</summary>
    static SceneObject AddFarewell(Component front)
    {
        RectTransform effect = front.Box("way into the machine").Filling();
        Image light = effect.Glow(Color.Hex("bff4ff"), 1300);
        Particles air = effect.Bubbles(1200, 900, 0).Pinned(Side.Bottom, 0, -20);
        (air.prewarm, air.loop, air.duration, air.bursts) = (false, false, 1, [new ParticleBurst(0, 70)]);
        (air.startSpeed, air.startLifetime, air.startSize) = (new FloatRange(700, 1500), new FloatRange(0.7f, 1.2f), new FloatRange(14, 52));
        effect.Animate(new Clip("Go", 0.7f).Scale(light, 0.2f, 1.6f, Ease.OutCubic).Along(light, AnimatedProperty.Alpha, (0, 0), (0.15f, 0.9f), (0.7f, 0)));
        return effect.Hidden().SceneObject;
    }

    internal static RectTransform AddCanvas(Component parent, Camera camera, string name, int order)
    {
        Canvas canvas = Template.Ui<Canvas>(name);
        canvas.Transform.SetParent(parent.Transform, false);
        (canvas.camera, canvas.sortingOrder) = (camera, order);
        canvas.Add<HitTester>();
        canvas.Add<CanvasScaler>().matchMode = CanvasMatchMode.Expand;
        return canvas.RectTransform;
    }

    internal static RectTransform SafeArea(Component parent, string name)
    {
        SafePanel area = parent.Child<SafePanel>(name);
        area.RectTransform.Stretch();
        return area.RectTransform;
    }
}
