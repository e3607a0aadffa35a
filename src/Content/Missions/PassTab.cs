namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>The pass: a palace with two lanes of rewards along one way.</summary>
static class PassTab
{
    const float ListWidth = 900;
    const float ListX = 72;
    const float ListY = -8;

    public static MissionPassPanel Add(Component window, MissionPassPopup hub)
    {
        MissionPassPanel panel = window.Tab<MissionPassPanel>("pass", Scenery.Palace, 0.35f);
        AddHeader(panel);
        AddLanes(panel);
        AddList(panel);
        panel.unlockButton = UnlockButton(panel).At(-178, -264);
        panel.collectAllButton = panel.Button("COLLECT ALL", Tone.Green, 290).At(360, -264).Click(panel.OpenCollectDialog);

        RectTransform flash = panel.Box("flash").At(200, 0);
        flash.Rays(MissionParts.Warm, 800);
        flash.Sparkles(700, 400, 60);
        Animator flashing = flash.Animate(
            new Clip("Stay", 0.1f).Fade(flash, 0, 0), new Clip("On", 1.6f).Along(flash, AnimatedProperty.Alpha, (0, 0), (0.3f, 1), (1.6f, 0)));
        panel.superVaultEffectStayAnimation = flashing.Playing("Stay");
        panel.superVaultEffectOnAnimation = flashing.Playing("On");
        panel.Help(panel.OpenInfo);
        panel.Cross(hub.OnCloseButtonClicked);
        panel.tooltipCloser = panel.TouchArea("tooltip closer", 1800, 2400).Click(panel.CloseTooltip).Hidden().SceneObject;
        return panel;
    }

    static void AddHeader(MissionPassPanel panel)
    {
        panel.Headline("MISSION PASS", "ffd04a", "1b5fd6", 400, 84).At(-310, 276);
        panel.Label("SEASON", 22).At(-445, 222);
        panel.seasonText = panel.Number("000", 26).Left().At(-400, 222);
        panel.Countdown(out panel.endsInText, "00d 00h 00m", 20).At(-235, 222);

        RectTransform level = panel.missionLevelRoot = panel.Box("level", 400, 84).At(110, 246);
        level.Glass(400, 80);
        panel.missionLevelGauge = level.Gauge(290, Tone.Gold, 38);
        level.Icon(RewardType.mp_point, 66).At(-160, 0).Swaying();
        panel.missionLevelPointText = level.Label("1000/1000", 23).At(0, 1);
        panel.levelVisibleToggle = level.Picture(Art.RoundButton(Tone.Blue, "", 76), 76, 76).At(158, 0).LevelLook(76, out panel.missionLevelText);
        panel.buyLevelsButton = panel.Button("BUY LEVELS", Tone.Purple, 230).Scaled(0.8f).At(416, 240).Click(panel.BuyLevels);
    }

    static void AddLanes(MissionPassPanel panel)
    {
        RectTransform lanes = panel.Box("lanes").At(0, ListY);
        lanes.Picture(Art.Panel(Tone.Gold), 1044, 186).At(0, PassSteps.LaneY).Tinted(Color.Hex("ffffff70"));
        lanes.Glass(1044, 182).At(0, -PassSteps.LaneY);
        Image bought = lanes.Picture(Art.Panel(Tone.Purple), 140, 186).At(-452, PassSteps.LaneY);
        bought.Icon("crown", 92).At(0, 26).Floating(4);
        bought.Title("PASS", 34).At(0, -50);
        Image free = lanes.Picture(Art.Panel(Tone.Teal), 140, 186).At(-452, -PassSteps.LaneY);
        free.Icon("wrapped-gift", 84).At(0, 26).Floating(4, 2.7f);
        free.Label("FREE", 34).At(0, -50);
    }

    static void AddList(MissionPassPanel panel)
    {
        RectTransform behind = panel.Box("behind", ListWidth, PassSteps.Height - 14).At(ListX, ListY);
        behind.Add<ClipRect>();
        panel.itemListProgressBG = behind.Picture(Art.White(), 1400, PassSteps.Height).Tinted(Color.Hex("5cf0d238")).RectTransform;
        panel.itemListProgressBG.Pivot = new(1, 0.5f);
        panel.itemListView = panel.List<RecyclerListView>(ListWidth, PassSteps.Height, 0, sideways: true).At(ListX, ListY);
        panel.itemContainerRef = PassSteps.Container(panel);

        panel.prevPageMoveButton = panel.RoundButton("back", Tone.Blue, 54).At(-408, ListY).Click(panel.MoveToPrevPage);
        panel.nextPageMoveButton = panel.RoundButton("next", Tone.Blue, 54).At(524, ListY).Click(panel.MoveToNextPage);
        panel.leftQuickMoveButton = panel.RoundButton("", Tone.Coral, 62).Named("back to my step").At(-470, ListY).Click(panel.MoveToCurrentProgressItem);
        panel.leftQuickMoveText = panel.leftQuickMoveButton.Label("100", 27).At(0, 3);
        panel.rightQuickMoveButton = panel.RoundButton("", Tone.Coral, 62).Named("on to my step").At(448, ListY).Click(panel.MoveToCurrentProgressItem);
        panel.rightQuickMoveVisibleToggle = panel.rightQuickMoveButton.LevelLook(62, out panel.rightQuickMoveText);
    }

    static MissionPassUnlockButton UnlockButton(MissionPassPanel panel)
    {
        MissionPassUnlockButton unlock = panel.Child<MissionPassUnlockButton>("unlock").Sized(660, 84);
        unlock.worthMissionPass = PassShop.MissionPassWorth;
        unlock.worthSuperPass = PassShop.SuperPassWorth;
        RectTransform offer = unlock.Box("offer");
        offer.Glass(660, 84);
        unlock.button = offer.Button("UNLOCK MISSION PASS", Tone.Gold, 380).At(-132, 0).Click(panel.OpenPurchasePopup);
        unlock.buttonText = unlock.button.Caption();
        offer.Label("WORTH", 18).At(120, 20);
        unlock.worthText = offer.Number("$1000", 34).At(120, -12);
        offer.Label("UP TO", 18).At(248, 20);
        panel.uptoTextGroup = offer.Row(-3, "up to").At(248, -12).Add<TextGroup>();
        panel.uptoTextGroup.textPoolRoot = offer.Box("letters").SceneObject;
        panel.uptoTextGroup.textRef = offer.Number("0", 34).Hidden();
        RectTransform owned = unlock.Box("owned");
        owned.Glass(480, 76).Icon("crown", 60).At(-190, 2);
        owned.Title("SUPER PASS IS YOURS", 32).At(30, 0);

        Component[] faces = [offer, owned];
        unlock.animator = unlock.Animate(
            Rest("MissionPass", offer), Rest("SuperPass", offer), Rest("Disabled", owned),
            Change("MissionPassToSuperPass", offer), Change("MissionPassToDisabled", owned), Change("SuperPassToDisabled", owned));
        unlock.animationSound = unlock.Sound(Sounds.Magic);
        return unlock;

        Clip Rest(string name, Component face) => new Clip(name, 2).Only(faces, face).Pulse(face, 1.02f).Loops();

        Clip Change(string name, Component face) => new Clip(name, 0.6f).Only(faces, face).PopsIn(face).Call(0.02f, unlock.OnMissionPassToSuperPass);
    }
}
