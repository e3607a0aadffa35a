/*
 * Lays out the pass tab and hands its parts to the MissionPassPanel that runs it. Add makes the
 * panel, then the header, the lanes, the list, the purchase offer and the flash for the super
 * vault, and connects the buttons to methods of the panel or of the hub popup. The list's entries
 * come from PassSteps, whose Width, Height and LaneY also fix the measures here. Most places are
 * given twice, once for a wide window and once through the IfUpright calls for an upright one, so
 * a moved part usually needs both changed.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>The pass: a palace with two lanes of rewards along one way.</summary>
static class PassTab
{
    /// <summary>
    /// Six steps of 150 fit across a wide list. Centred at 72, it spans -378 to 522, which leaves
    /// room on the left for the names of the lanes.
    /// </summary>
    const float ListWidth = 900;
    const float ListX = 72;
    const float ListY = -8;
    /// <summary>
    /// Five steps, 750 units. The lanes, the clipping box and the page buttons of the upright
    /// layout are all derived from this.
    /// </summary>
    const float UprightListWidth = 5 * PassSteps.Width;

    public static MissionPassPanel Add(Component window, MissionPassPopup hub)
    {
        MissionPassPanel panel = window.Tab<MissionPassPanel>("pass", Scenery.Palace, 0.35f);
        AddHeader(panel);
        // Lanes and list share this box, so moving or scaling it keeps the steps on their lanes.
        // The lanes go in before the list, to lie behind it.
        RectTransform way = panel.Box("way", MissionParts.PanelWidth, PassSteps.Height).At(0, ListY).MovedIfUpright(0, 4, 1.34f);
        AddLanes(way);
        AddList(panel, way);
        panel.unlockButton = UnlockButton(panel, panel.Box("offer").At(-178, -264).MovedIfUpright(0, -456, 1.45f));
        panel.collectAllButton = panel.Button("COLLECT ALL", Tone.Green, 290).At(360, -264).MovedIfUpright(0, -608, 1.5f).Click(panel.OpenCollectDialog);

        RectTransform flash = panel.Box("flash").At(200, 0);
        flash.Rays(MissionParts.Warm, 800);
        flash.Sparkles(700, 400, 60);
        // Stay keeps the flash invisible. On raises it to full in 0.3 s and fades it out by 1.6 s,
        // so it ends as unseen as Stay leaves it.
        Animator flashing = flash.Animate(
            new Clip("Stay", 0.1f).Fade(flash, 0, 0), new Clip("On", 1.6f).Along(flash, AnimatedProperty.Alpha, (0, 0), (0.3f, 1), (1.6f, 0)));
        panel.superVaultEffectStayAnimation = flashing.Playing("Stay");
        panel.superVaultEffectOnAnimation = flashing.Playing("On");
        panel.Help(panel.OpenInfo);
        panel.Cross(hub.OnCloseButtonClicked);
        // A hidden sheet, larger than the panel, that closes an open tooltip when touched
        // anywhere. It is added last so that it lies over the other parts once it is shown.
        panel.tooltipCloser = panel.TouchArea("tooltip closer", 1800, 2400).Click(panel.CloseTooltip).Hidden().SceneObject;
        return panel;
    }

    static void AddHeader(MissionPassPanel panel)
    {
        panel.Box("title").At(-310, 276).MovedIfUpright(-30, MissionParts.UprightHeadY, 1.6f).Headline("MISSION PASS", "ffd04a", "1b5fd6", 400, 84);
        RectTransform season = panel.Box("season").At(-310, 222).MovedIfUpright(0, 544, 1.5f);
        season.Label("SEASON", 22).At(-135, 0);
        panel.seasonText = season.Number("000", 26).Left().At(-90, 0);
        season.Countdown(out panel.endsInText, "00d 00h 00m", 20).At(75, 0);

        // The seat carries the place for both layouts, and missionLevelRoot is the box inside it.
        // Moving or scaling the root therefore works from zero and doesn't disturb the layout.
        RectTransform level = panel.missionLevelRoot = panel.Box("level seat").At(110, 246).MovedIfUpright(-165, 442, 1.5f).Box("level", 400, 84);
        level.Glass(400, 80);
        panel.missionLevelGauge = level.Gauge(290, Tone.Gold, 38);
        level.Icon(RewardType.mp_point, 66).At(-160, 0).Swaying();
        panel.missionLevelPointText = level.Label("1000/1000", 23).At(0, 1);
        // LevelLook gives back the toggle and hands the level's text out through its out
        // parameter, so both panel fields are filled by this one chain.
        panel.levelVisibleToggle = level.Picture(Art.RoundButton(Tone.Blue, "", 76), 76, 76).At(158, 0).LevelLook(76, out panel.missionLevelText);
        panel.buyLevelsButton = panel.Button("BUY LEVELS", Tone.Purple, 230).Scaled(0.8f).At(416, 240).MovedIfUpright(326, 438, 1.25f).Click(panel.BuyLevels);
    }

    /// <summary>
    /// Draws the ground for the two rows of rewards at +LaneY and -LaneY, the same heights at which
    /// PassSteps puts its bonus and free elements.
    /// </summary>
    static void AddLanes(RectTransform way)
    {
        // 750 + 16 = 766, which leaves 8 units of lane to be seen on each side of an upright list.
        const float UprightLane = UprightListWidth + 16;
        way.Picture(Art.Panel(Tone.Gold), 1044, 186).At(0, PassSteps.LaneY).SizedIfUpright(UprightLane, 186).Tinted(Color.Hex("ffffff70"));
        way.Glass(1044, 182).At(0, -PassSteps.LaneY).SizedIfUpright(UprightLane, 182);
        // The name plate fills the lane's left end: 140 wide around -452, it runs from -522 to
        // -382, four units short of the list's left edge at -378. An upright list would cover it,
        // so it is left out there.
        Image bought = way.Picture(Art.Panel(Tone.Purple), 140, 186).At(-452, PassSteps.LaneY).OnlyIfUpright(false);
        bought.Icon("crown", 92).At(0, 26).Floating(4);
        bought.Title("PASS", 34).At(0, -50);
        Image free = way.Picture(Art.Panel(Tone.Teal), 140, 186).At(-452, -PassSteps.LaneY).OnlyIfUpright(false);
        free.Icon("wrapped-gift", 84).At(0, 26).Floating(4, 2.7f);
        free.Label("FREE", 34).At(0, -50);

        // An upright list takes the whole width, and has the lanes' names above and below.
        Image above = way.Picture(Art.Plate(Tone.Purple), 250, 46).At(0, PassSteps.LaneY + 112).OnlyIfUpright(true);
        above.Icon("crown", 44).At(-98, 4);
        above.Title("PASS REWARDS", 22).At(14, 1);
        // Mirrors the plate above: at -114 - 112 = -226 its upper edge is at -203 and laps the
        // lane's lower edge at about -205 by a few units.
        Image below = way.Picture(Art.Plate(Tone.Teal), 250, 46).At(0, -PassSteps.LaneY - 112).OnlyIfUpright(true);
        below.Icon("wrapped-gift", 40).At(-98, 4);
        below.Label("FREE REWARDS", 22).At(14, 1);
    }

    /// <summary>
    /// Adds the list with its progress colour behind it and the buttons that move it. The order
    /// matters: the colour goes in before the list and the buttons after it, so that they lie on
    /// top.
    /// </summary>
    static void AddList(MissionPassPanel panel, RectTransform way)
    {
        // Half the upright list less 6, so 369. Upright, the page buttons stand on the list's
        // edges, as there is no room beside it.
        const float Edge = UprightListWidth / 2 - 6;
        RectTransform behind = way.Box("behind", ListWidth, PassSteps.Height - 14).At(ListX, 0).MovedIfUpright(0, 0).SizedIfUpright(UprightListWidth, PassSteps.Height - 14);
        // The progress picture is 1400 wide and the list at most 900, so it needs this clipping to
        // keep it from spilling over the lane names.
        behind.Add<ClipRect>();
        panel.itemListProgressBG = behind.Picture(Art.White(), 1400, PassSteps.Height).Tinted(Color.Hex("5cf0d238")).RectTransform;
        // With the pivot on its right edge, the picture's position says where the progress ends,
        // and all the rest of it trails off to the left.
        panel.itemListProgressBG.Pivot = new(1, 0.5f);
        panel.itemListView = way.List<RecyclerListView>(ListWidth, PassSteps.Height, 0, sideways: true).At(ListX, 0)
            .MovedIfUpright(0, 0).SizedIfUpright(UprightListWidth, PassSteps.Height);
        // The template is made under the panel, not under the list. The list shows entries of
        // exactly this step size, so its height and the container's have to stay equal.
        panel.itemContainerRef = PassSteps.Container(panel);

        panel.prevPageMoveButton = way.RoundButton("back", Tone.Blue, 54).At(-408, 0).MovedIfUpright(-Edge, 0).Click(panel.MoveToPrevPage);
        panel.nextPageMoveButton = way.RoundButton("next", Tone.Blue, 54).At(524, 0).MovedIfUpright(Edge, 0).Click(panel.MoveToNextPage);
        // Both quick buttons lead to the same step; there is one on each side because that step
        // may lie either way. Upright, they move 62 units inwards from the page buttons, to -307
        // and 307.
        panel.leftQuickMoveButton = way.RoundButton("", Tone.Coral, 62).Named("back to my step").At(-470, 0).MovedIfUpright(62 - Edge, 0).Click(panel.MoveToCurrentProgressItem);
        panel.leftQuickMoveText = panel.leftQuickMoveButton.Label("100", 27).At(0, 3);
        panel.rightQuickMoveButton = way.RoundButton("", Tone.Coral, 62).Named("on to my step").At(448, 0).MovedIfUpright(Edge - 62, 0).Click(panel.MoveToCurrentProgressItem);
        panel.rightQuickMoveVisibleToggle = panel.rightQuickMoveButton.LevelLook(62, out panel.rightQuickMoveText);
    }

    /// <summary>
    /// Makes the offer and the face that replaces it once there is nothing left to buy. The panel
    /// gets the text group, and the returned button gets everything else.
    /// </summary>
    static MissionPassUnlockButton UnlockButton(MissionPassPanel panel, RectTransform seat)
    {
        MissionPassUnlockButton unlock = seat.Child<MissionPassUnlockButton>("unlock").Sized(660, 84);
        unlock.worthMissionPass = PassShop.MissionPassWorth;
        unlock.worthSuperPass = PassShop.SuperPassWorth;
        RectTransform offer = unlock.Box("offer");
        offer.Glass(660, 84);
        unlock.button = offer.Button("UNLOCK MISSION PASS", Tone.Gold, 380).At(-132, 0).Click(panel.OpenPurchasePopup);
        unlock.buttonText = unlock.button.Caption();
        offer.Label("WORTH", 18).At(120, 20);
        unlock.worthText = offer.Number("$1000", 34).At(120, -12);
        offer.Label("UP TO", 18).At(248, 20);
        // The amount is put together from single texts: textRef is the hidden pattern for them and
        // letters the place where spare ones are kept. The row lays them out with a spacing of -3.
        panel.uptoTextGroup = offer.Row(-3, "up to").At(248, -12).Add<TextGroup>();
        panel.uptoTextGroup.textPoolRoot = offer.Box("letters").SceneObject;
        panel.uptoTextGroup.textRef = offer.Number("0", 34).Hidden();
        RectTransform owned = unlock.Box("owned");
        owned.Glass(480, 76).Icon("crown", 60).At(-190, 2);
        owned.Title("SUPER PASS IS YOURS", 32).At(30, 0);

        Component[] faces = [offer, owned];
        // MissionPass and SuperPass rest on the same offer face, and Disabled on the owned one. A
        // change is named by its two ends and shows the face of the state it leads to.
        unlock.animator = unlock.Animate(
            Rest("MissionPass", offer), Rest("SuperPass", offer), Rest("Disabled", owned),
            Change("MissionPassToSuperPass", offer), Change("MissionPassToDisabled", owned), Change("SuperPassToDisabled", owned));
        unlock.animationSound = unlock.Sound(Sounds.Magic);
        return unlock;

        Clip Rest(string name, Component face) => new Clip(name, 2).Only(faces, face).Pulse(face, 1.02f).Loops();

        // All three changes report through OnMissionPassToSuperPass, 0.02 s after they begin, and
        // not just the one with that name.
        Clip Change(string name, Component face) => new Clip(name, 0.6f).Only(faces, face).PopsIn(face).Call(0.02f, unlock.OnMissionPassToSuperPass);
    }
}
