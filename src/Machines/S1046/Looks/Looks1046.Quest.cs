/*
 * Builds the views of the road from the same parts, all measured by Road1046. AddStep makes one
 * station, and AddChapters strings stations on a bar for each chapter; the board above the reels
 * and the intro popup both use it with different dressing. AddMap instead lays all stations along
 * one winding route and shares them out among the chapters. The finished HUDs go to the machine
 * and the popups, and the popups to the cabinet.
 */
namespace Pelmora.Content.S1046;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1046;
using SlotGame.UI;
using static SlotGame.Machine.S1046.QuestStep1046;

/// <summary>The road three times: above the reels, on the map, and before the hunt.</summary>
partial class Looks1046
{
    static void AddQuest(Cabinet<SlotMachine1046> cabinet)
    {
        SlotMachine1046 machine = cabinet.Machine;
        // The machine gets its chapters from Road1046 too, so its steps agree with the stations
        // drawn here.
        machine.bonusChapterInfoList = [.. Enumerable.Range(0, Road1046.Chapters).Select(chapter =>
            new SlotMachine1046.BonusChapterInfo { chapter = chapter, step = StepsOf(chapter), removedSymbols = Road1046.RemovedIn(chapter) })];
        machine.questMapPopupFreeStartDuration = 1.8f;
        // Shares its place above the reels with the row of enemies, which starts hidden.
        RectTransform root = cabinet.Canvas.Box("quest").At(ReelsX, DisplayY - 8);
        root.Board(cabinet.Theme, 668, 66);
        QuestHUD1046 hud = machine.questHUD = AddChapters(root.Box("road").At(76, 0), 420, (item, chapter) =>
        {
            item.Label($"TRIAL {chapter + 1}", 15).At(-291, 12);
            item.Title(Monsters[chapter].Name, 20).At(-291, -8, 92, 24);
        }, root);
        Button map = root.PictureButton(Art.RoundButton(Tone.Gold, "", 62)).At(-300, 0).Click(hud.OpenQuestMap).Aside();
        map.Picture(Art.Icon("treasure-map", 40)).At(0, 6).Swaying();
        map.Label("MAP", 16).At(0, -18);
        RectTransform tip = root.Box("tip").At(-160, -70);
        Image balloon = tip.Picture(Art.Balloon(Tone.Gold), 350, 56).Hidden();
        balloon.Label("THE MAP OPENS BETWEEN SPINS", 20).At(0, 2, 320, 30);
        hud.toolTip = tip.Animate(new Clip("Rest").Hide(balloon), new Clip(QuestHUD1046.OPEN_TRIGGER, 2).Show(balloon).Scale(balloon, 0.4f, 1, Ease.OutBack, 0, 0.25f).Then("Rest"));
        AddMap(cabinet);
        AddIntro(cabinet);
    }

    static int StepsOf(int chapter) => Road1046.EndOf(chapter) - Road1046.StartOf(chapter);

    /// <summary>One chapter at a time, as a bar from its start to its monster.</summary>
    static QuestHUD1046 AddChapters(RectTransform place, float width, Action<QuestHudItem1046, int> dress, Component? owner = null)
    {
        QuestHUD1046 hud = (owner ?? place).Add<QuestHUD1046>().LeaveOut("road");
        hud.questItemList = [.. Enumerable.Range(0, Road1046.Chapters).Select(chapter =>
        {
            QuestHudItem1046 item = place.Box($"chapter {chapter}").Hidden().Add<QuestHudItem1046>();
            dress(item, chapter);
            item.startEffect = item.Sparkles(60, 60, 6).At(-width / 2, 0).SceneObject;
            item.Picture(Art.Track(), width + 8, 18).PixelsPerUnitMultiplier = 2;
            item.slider = item.Box("bar", width, 10).Picture(Art.White(), "fill").Tinted(Gold).AsSlider();
            int steps = StepsOf(chapter);
            // Both ends are stations, so 4 steps give 5: at a width of 420 they stand at -210,
            // -105, 0, 105 and 210. Step 0 takes node 0, so each bar starts with the flag,
            // whatever stands at StartOf(chapter) on the map. A chapter needs at least one step
            // for the division.
            QuestStep1046[] stepList = [.. Enumerable.Range(0, steps + 1).Select(step =>
                AddStep(item, step == 0 ? 0 : Road1046.StartOf(chapter) + step, 40, 0).At((step / (float)steps - 0.5f) * width, 0))];
            item.chapterList = [new() { id = chapter, stepList = stepList }];
            return item;
        })];
        return hud;
    }

    /// <param name="rise">How far above the step the hero stands.</param>
    static QuestStep1046 AddStep(Component parent, int node, float size, float rise)
    {
        RectTransform root = parent.Box("step");
        // Negative where no monster stands. A monster's shield is larger, so the tick shrinks into
        // a corner and the hero moves to the left: with size 40 the shield is 70 wide, the tick
        // sits at (24, -16) and the hero at -36. On a plain station both keep to the middle.
        int trial = Road1046.TrialAt(node);
        Image light = root.Glow(Gold, size * 3).Hidden();
        Image shield = root.Picture(trial >= 0 ? Art1046.Shield(Monsters[trial].Icon, Monsters[trial].Tone, size * 1.75f) : Art1046.Shield(node == 0 ? "triangular-flag" : Temple, Tone.Deep, size));
        Image won = root.Picture(Art1046.Shield("check-mark:gold", Tone.Green, size)).At(trial >= 0 ? size * 0.6f : 0, trial >= 0 ? -size * 0.4f : 0).Scaled(trial >= 0 ? 0.6f : 1).Hidden();
        // The clips scale this box while the picture inside floats, so the two movements do not
        // work on the same object.
        RectTransform hero = root.Box("hero").At(trial >= 0 ? -size * 0.9f : 0, rise).Hidden();
        hero.Picture(Art1046.Shield(Hero, Tone.Coral, size * 1.35f)).Floating(3, 1.2f);
        // Four states for the four values of one parameter. Tick, hero and light are built hidden,
        // which is the look of Ahead, and each other clip shows what it needs. Only the two
        // arriving states bring the hero.
        Animator animator = root.AnimateFromRest(
            new Clip("Ahead").When(TRIGGER_NAME, TRIGGER_NONE),
            Arriving("Here").Pulse(shield, 1.3f).When(TRIGGER_NAME, TRIGGER_PROGRESS),
            Arriving("Here and done").Show(won).When(TRIGGER_NAME, TRIGGER_PROGRESS_AND_CLEAR),
            new Clip("Done").Show(won).When(TRIGGER_NAME, TRIGGER_CLEAR));
        // The animator shows the tick and the hero, so these two fields stay empty.
        QuestStep1046 step = root.Add<QuestStep1046>().LeaveOut("clearObject", "progressObject");
        step.animator = animator;
        return step;

        Clip Arriving(string name) => new Clip(name, 0.5f).Show(hero).Show(light).Scale(hero, 2, 1, Ease.OutBack);
    }

    static void AddMap(Cabinet<SlotMachine1046> cabinet)
    {
        QuestMapPopup1046 popup = Template.Ui<QuestMapPopup1046>(SlotMachine1046.POPUP_QUESTMAP_1046);
        RectTransform map = popup.Box("map", Art1046.MapWidth, Art1046.MapHeight).At(0, -16);
        // A road of Length steps needs one node more. The same route goes to the painted map and
        // to the stations, so the dots run under them; the shift of 8 is made before both.
        Vector2[] route = [.. MapParts.WindingRoute(Road1046.Length + 1, 6, 770, 320, 10).Select(place => place - new Vector2(0, 8))];
        map.Picture(Art1046.Map(route));
        QuestHUD1046 hud = popup.questHUD = map.Add<QuestHUD1046>().LeaveOut("toolTip");
        hud.road = map.Box("road").Add<UIRoad>();
        hud.road.generalColor = new Gradient(Color.Hex("d8341c"), Color.Hex("d8341c"));
        // One item holds the stations of all chapters at once, where AddChapters makes an item for
        // each chapter.
        QuestHudItem1046 item = map.Box("steps").Add<QuestHudItem1046>().LeaveOut("slider");
        item.zeroStepIsClear = true;
        item.startEffect = item.Sparkles(110, 110, 12).At(route[0].X, route[0].Y).SceneObject;
        QuestStep1046[] steps = [.. route.Select((place, node) => AddStep(item, node, 54, 34).At(place.X, place.Y))];
        // The end of a range is left out, hence the + 1 to keep the chapter's last station: 4
        // steps give 5 stations, as on the bars.
        item.chapterList = [.. Enumerable.Range(0, Road1046.Chapters).Select(chapter =>
        {
            // The text counts chapter + 1 and has to agree with what Road1046.RemovedIn gives the
            // machine.
            steps[Road1046.EndOf(chapter)].Label($"{chapter + 1} REMOVED", 19).At(0, -56);
            return new QuestHudItem1046.Chapter { id = chapter, stepList = steps[Road1046.StartOf(chapter)..(Road1046.EndOf(chapter) + 1)] };
        })];
        hud.questItemList = [item];
        hud.road.roadList = [.. steps.Select(step => new UIRoad.RoadInfo { node = step.Transform })];
        hud.normalStepSFX = hud.Sound(Sounds.Pop);
        hud.bonusStepSFX = hud.Sound(Sounds.Unlock);
        map.Board(cabinet.Theme, 520, 80).At(0, Art1046.MapHeight / 2).Title("THE FOUR TRIALS", 44).Sized(450, 52);
        map.Picture(Art.Pill(), 800, 36).At(0, 16 - Art1046.MapHeight / 2).Label("FREE SPINS MOVE YOU ON. EACH MONSTER REMOVES MORE LOW SYMBOLS.", 20).Sized(760, 26);
        popup.closeButton = map.RoundButton("close", Tone.Red).At(Art1046.MapWidth / 2 - 14, Art1046.MapHeight / 2 - 14).Click(popup.Close).OnBackKey(popup.Close).SceneObject;
        popup.freeSFX = popup.Sound(Sounds.Collect);
        popup.bonusFreeSFX = popup.Sound(Sounds.LevelUp);
        popup.Opening(map);
        cabinet.AddPopup(popup);
    }

    static void AddIntro(Cabinet<SlotMachine1046> cabinet)
    {
        const float Seconds = 3.4f;
        FreeGameIntroPopup1046 popup = Template.Ui<FreeGameIntroPopup1046>(SlotMachine1046.POPUP_FREEINTRO_1046);
        RectTransform stage = popup.Box("stage");
        stage.Night(Color.Hex("1c0608e0"));
        stage.Rays(Color.Hex("ff7a2a"), 900).At(0, 70);
        // Two boxes, one inside the other: the clip slides entrance while the popup shakes hero,
        // so neither overwrites the other's position.
        RectTransform entrance = stage.Box("entrance").At(-280, 80), hero = entrance.Box("hero");
        Image club = hero.Picture(Art1046.Club(), 112, 240).At(150, 20);
        hero.Picture(Art1046.Shield(Hero, Tone.Coral, 280));
        popup.characterRoot = hero;
        popup.characterShakeStrength = 22;
        popup.characterShakeVibrato = 30;
        stage.Title("VS", 96).At(20, 70);
        // The road stands at -130, so a monster at 210 ends up at 80, level with the hero on the
        // other side.
        popup.questHUD = AddChapters(stage.Box("road").At(0, -130), 560, (item, chapter) =>
        {
            item.Picture(Art1046.Shield(Monsters[chapter].Icon, Monsters[chapter].Tone, 280)).At(280, 210).Breathing(0.05f, 0.9f);
            item.Title($"HUNT {Monsters[chapter].Name}", 64).At(0, 410);
        }).LeaveOut("toolTip");
        stage.Board(cabinet.Theme, 900, 104).At(0, -236).Label("A MONSTER IN THE CENTER PAYS ITS BOUNTY", 32).At(0, 17, 820, 38);
        stage.Title("HERCULES PAYS ALL FOUR", 30).At(0, -255);
        // The club comes down at 1.3 and 2.1, the moments of the two shake calls. The stage has
        // faded out at 3.35; EndAnimation runs then and Close 0.02 later, both still inside the
        // clip's 3.4 seconds.
        popup.Animate(new Clip("Intro", Seconds).Along(stage, AnimatedProperty.Alpha, (0, 0), (0.25f, 1), (Seconds - 0.35f, 1), (Seconds - 0.05f, 0))
            .Move(entrance, new Vector2(-600, 0), Vector2.Zero, Ease.OutBack, 0.2f, 0.8f).Along(club, AnimatedProperty.RotationZ, (0, 0), (1.1f, 25), (1.3f, -60), (1.9f, 25), (2.1f, -60), (2.6f, -15))
            .Call(1.3f, popup.ShakeCharacter).Call(2.1f, popup.ShakeCharacterOnlyBonus).Call(Seconds - 0.05f, popup.EndAnimation).Call(Seconds - 0.02f, popup.Close));
        cabinet.AddPopup(popup);
    }
}
