namespace Pelmora.Content;

using System.Numerics;
using Keltro.Game;
using Keltro.UI;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

/// <summary>The scenes in which machines are played, flat and upright. The machine itself comes from its own bundle.</summary>
public static class GameScenes
{
    public static readonly ContentBundle Bundle = new("game_scenes", bundle =>
    {
        bundle.Add(Make("GameScene", isUpright: false));
        bundle.Add(Make("GameScenePortrait", isUpright: true));
    })
    { IsBuiltIn = true };

    /// <summary>Over everything that belongs to the machine.</summary>
    const int Order = 500;

    /// <summary>What stands beside flat reels finds room above upright ones, under the top bar, when it is smaller.</summary>
    const float UprightScale = 0.7f, UprightTop = -88;

    static GameScene Make(string name, bool isUpright)
    {
        GameScene scene = Template.World<GameScene>(name);
        Camera camera = scene.Child<Camera>("Main Camera");
        camera.Transform.LocalPosition = new Vector3(0, 0, -100);
        (camera.HalfHeight, camera.LeastHalfWidth) = isUpright ? (6.4f, 3.6f) : (3.6f, 6.4f);
        camera.Background = Color.Hex("0a3a6e");
        camera.Mask = 1;
        scene.gameManager = scene.Child<GameManager>("machine");
        scene.gameUI = MakeUI(scene, camera, isUpright);
        if (isUpright)
            AddWideShape(scene, camera);
        return scene;
    }

    /// <summary>The bars grow with the width of the window, so the machine draws together between them.</summary>
    static void AddWideShape(GameScene scene, Camera camera)
    {
        PortraitSlot slot = scene.Add<PortraitSlot>();
        slot.cam = camera;
        slot.executeType = ExecuteType.EveryFrame;
        slot.camMatchMode = PortraitSlot.CameraMatchMode.Height;
        slot.matchWidthOrHeight_4_3 = 0;
        slot.elements = [new() { target = scene.gameManager.Transform, anchor = PortraitSlot.Anchor.C, scale_4_3 = 0.96f, ypos_4_3 = 0.27f }];
    }

    /// <summary>From back to front: the widgets at the sides, the machine's bar, the top bar, and what comes up over all of them.</summary>
    static GameUI MakeUI(GameScene scene, Camera camera, bool isUpright)
    {
        GameUI ui = Template.Ui<GameUI>("interface");
        ui.Transform.SetParent(scene.Transform, false);
        Canvas canvas = ui.Add<Canvas>();
        (canvas.camera, canvas.sortingOrder) = (camera, Order);
        ui.graphicRaycaster = ui.Add<HitTester>();
        ui.canvasGroup = ui.Add<CanvasGroup>();
        CanvasScaler scaler = ui.Add<CanvasScaler>();
        (scaler.matchMode, scaler.referenceSize) = (CanvasMatchMode.Expand, isUpright ? new Vector2(720, 1280) : new Vector2(1280, 720));
        ui.canvasScaler = ui.Add<SlotCanvasScaler>();

        RectTransform sides = SafeArea(ui, "sides");
        GameBanners.Add(ui, Place(sides, "left", isUpright, Side.Left, 270));
        // Between the news of wins above it and the signs that stand beside some reels.
        GameChallenges.Add(ui, Place(sides, "right", isUpright, Side.Right, 186).Scaled(isUpright ? UprightScale : 0.86f));
        (float newsTop, float newsScale) = isUpright ? (-77, 0.62f) : (-92, 0.78f);
        ui.winBroadcast = GameNews.Add(sides, newsTop, newsScale);
        ui.bottomUiRoot = SafeArea(ui, "machine's bar");
        GameNotices.AddBets(ui, isUpright);
        ui.fishPot = GameBonuses.AddFishPot(sides, isUpright ? -350 : -40);
        ui.topUiRoot = SafeArea(ui, "top bar");
        GameNotices.AddUnlocks(ui, isUpright);
        GameBonuses.AddBonus(ui);
        AddMissionIcons(ui, isUpright ? null : GameNews.Corner(sides, newsTop, newsScale));
        return ui;
    }

    /// <summary>A point at the edge of the screen, from which something hangs.</summary>
    static RectTransform Place(Component sides, string name, bool isUpright, Side side, float y)
    {
        RectTransform place = sides.Box(name);
        return isUpright ? place.Pinned(side == Side.Left ? Side.TopLeft : Side.TopRight, 0, UprightTop).Scaled(UprightScale) : place.Pinned(side, 0, y);
    }

    static RectTransform SafeArea(Component ui, string name)
    {
        SafePanel area = ui.Child<SafePanel>(name);
        area.RectTransform.Stretch();
        return area.RectTransform;
    }

    /// <summary>They take the place of the pay table's button.</summary>
    /// <param name="corner">Where the next mission is told, since flat reels and their signs leave no room for it at the icons.</param>
    static void AddMissionIcons(GameUI ui, Component? corner)
    {
        MissionIconManager icons = ui.missionIconManager = ui.Child<MissionIconManager>("mission icons");
        MissionIcons.Fill(icons, isPlaying: true, corner?.Box("missions").Scaled(1.25f));
    }
}
