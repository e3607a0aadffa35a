/*
 * Builds the sea beside the reels: day and night water, a bed of plants and a school of fish for
 * each entry of Levels, the name sign, and the board with three coral counters. AddSea calls
 * AddWater twice, then AddCorals and AddSchool once per level; AddHud calls AddCounter three times
 * and AddDetail once. What they create is handed to MySea1013, SeaHUD1013 and SeaProgress1013
 * through their fields. The position in Levels ties a level's name, plants and fish together, with
 * index 0 standing for level 1.
 */
namespace Pelmora.Content.S1013;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Machine.S1013;
using SlotGame.UI;

/// <summary>The sea with its twelve levels, and the board that tells how far it has come.</summary>
partial class Looks1013
{
    /// <summary>
    /// Layers within the sea, from back to front: the clearing at SeaOrder - 1, the bank at
    /// SeaOrder, plants at +1 and +2, fish at +4.
    /// </summary>
    const int SeaOrder = SortingOrders.Background + 5, FishPerLevel = 2, CoralsPerLevel = 2;

    /// <summary>
    /// The sign's picture is raised by half of this, 105, while its labels keep to the box's own
    /// centre, so the drawing and its offset must share this number.
    /// </summary>
    const float Ropes = 210;

    static readonly Vector2 SignSize = new(320, 84);

    /// <summary>
    /// The array is built anew at each read. Size belongs to the fish alone; AddCorals works out
    /// the size of the plants. A thirteenth entry would outgrow the 24 places that AddCorals deals
    /// out.
    /// </summary>
    static (string Name, string Fish, float Size, string Plant)[] Levels =>
    [
        ("SANDY NOOK", "tropical-fish", 76, "coral"), ("MINNOW BAY", "fish", 66, "herb"), ("PUFFER POINT", "blowfish", 72, "coral:amethyst"),
        ("SHRIMP SHOAL", "shrimp", 54, "spiral-shell"), ("RUBY REEF", "tropical-fish:ruby", 70, "coral:gold"), ("TURTLE BANK", "turtle", 88, "herb:jade"),
        ("JADE GROTTO", "fish:jade", 62, "coral:sapphire"), ("JELLY DRIFT", "jellyfish", 72, "amphora"), ("DOLPHIN COVE", "dolphin", 104, "coral:rose"),
        ("SHARK LEDGE", "shark", 112, "anchor:bronze"), ("WHALE DEEP", "whale", 124, "coral:ice"), ("GOLDEN GARDEN", "tropical-fish:gold", 88, "trident-emblem"),
    ];

    static void AddSea(Cabinet<SlotMachine1013> cabinet)
    {
        SlotMachine1013 machine = cabinet.Machine;
        MySea1013 sea = machine.mySea = machine.Child<MySea1013>("sea");
        sea.fishAreaMin = new(-5.4f, -0.4f);
        sea.fishAreaMax = new(-1, 1.9f);
        cabinet.RegularParts.Add(AddWater(sea, false));
        cabinet.FeatureParts.Add(AddWater(sea, true));
        // The spread runs the query at once, so all beds and schools exist when this statement
        // ends. Within a level the corals are made before the fish.
        sea.levelInfoList = [.. Levels.Select((level, i) => new MySea1013.LevelInfo { seaName = level.Name, coral = AddCorals(sea, i), fish = AddSchool(sea, i) })];
        Canvas signs = cabinet.AddCanvas(sea, SortingOrders.Display);
        RectTransform sign = signs.Box("sign").At(SeaX, 234);
        sign.Picture(Art1013.Sign(SignSize, Ropes)).At(0, Ropes / 2);
        sign.Label("YOUR SEA", 18).At(0, 20);
        // This is the longest name in Levels, 13 characters with its space, in a field of 320 - 44
        // = 276 that leaves a margin at both edges of the sign.
        sea.seaNameText = sign.Title("GOLDEN GARDEN", 36).At(0, -10, SignSize.X - 44, 42);
        sea.seaNameText.Animate(new Clip("Show", sea.upgradeSeaNameDuration).Scale(sea.seaNameText, 0.2f, 1, Ease.OutBack));
        RectTransform show = signs.Box("upgrade").At(SeaX, 0), light = show.Box("light").Hidden();
        light.Rays(Color.Hex("b8fff060"), 900);
        light.Bubbles(900, 500, 30);
        light.Word("YOUR SEA GROWS", Color.Hex("14b0c8"), 64, 700).At(0, -226);
        // The light stays hidden at rest. The trigger shows it, fades it in by 0.3, holds it to
        // 2.6 and has it at zero alpha by 3, where the clip ends and Rest hides it again, so the
        // hiding is not seen as a jump.
        sea.upgradeAnimator = show.Animate(new Clip("Rest").Hide(light), new Clip(MySea1013.UpgradeTrigger, 3).Show(light)
            .Along(light, AnimatedProperty.Alpha, (0, 0), (0.3f, 1), (2.6f, 1), (3, 0)).Then("Rest"));
        machine.mySeaUpgradeSFX = machine.Sound(Sounds.LevelUp).With(sound => sound.depth = SlotMachine1013.SoundDepth + 1);

        RectTransform intro = cabinet.Stages.Box("intro").Hidden();
        Text welcome = intro.Title("COLLECT CORALS TO GROW YOUR SEA", 44).At(0, -200);
        // The clip outlasts introDuration by 0.4 and the fade starts at introDuration, so the
        // words stand at full strength for that whole time and vanish in the remainder.
        intro.Animate(new Clip("Show", machine.introDuration + 0.4f).Fade(welcome, 1, 0, start: machine.introDuration));
        machine.intro = intro.SceneObject;
    }

    /// <summary>
    /// Day and night are two full sets of the same two sprites at the same places. Day starts
    /// active and night inactive, in keeping with the caller, which files them under RegularParts
    /// and FeatureParts.
    /// </summary>
    static SceneObject AddWater(Component sea, bool isNight)
    {
        Transform water = sea.Child<Transform>(isNight ? "night" : "day");
        water.Sprite(Art1013.Clearing(isNight), SeaOrder - 1).At(SeaX, 92);
        water.Sprite(Art1013.Bank(), SeaOrder).At(SeaX, -226).Tinted(isNight ? Color.Hex("b898f0") : Color.White);
        water.SceneObject.SetActive(!isNight);
        return water.SceneObject;
    }

    /// <summary>
    /// Two plants for one level, in a hidden bed with its own animator. Because 7 shares no factor
    /// with 24, the 24 plants of twelve levels get 24 different places: level 0 takes 0 and 7,
    /// level 1 takes 14 and 21. The step is odd, so the first plant of a level lands on an even
    /// place and the second on an odd one, giving one behind and one in front.
    /// </summary>
    static Animator AddCorals(Component sea, int level)
    {
        Transform bed = sea.Child<Transform>("corals").Hidden();
        Clip idle = new(MySea1013.IdleTrigger), grow = new(MySea1013.UpgradeTrigger, 0.9f);
        for (int i = 0; i < CoralsPerLevel; i++)
        {
            // Steps of 7 scatter the levels over 24 places; the odd ones stand in front.
            int place = (level * CoralsPerLevel + i) * 7 % 24;
            // Plants at the back shrink with the level, from 124 at level 0 to 102 at level 11;
            // those in front stay at 76, which keeps them from covering the back row.
            float size = place % 2 == 0 ? 124 - level * 2 : 76;
            // Adding 8 before the remainder turns the row round, so level 0 begins near the
            // middle: place 0 gives 8 * 19 - 230 = -78 and place 7 gives 55. Over all places the
            // offset runs from -230 to 207.
            Transform foot = bed.Child<Transform>("foot").At(SeaX + (place + 8) % 24 * 19 - 230, -104 - place % 2 * 14);
            // The sprite is raised by 0.42 of its size above the foot, so scaling the foot makes
            // the plant grow up from the ground and the sway turns it about its base.
            foot.Child<Transform>("stem").Swaying(3, 2.6f + place * 0.07f).Sprite(Art.Icon(Levels[level].Plant, size), SeaOrder + 1 + place % 2).At(0, size * 0.42f);
            idle.Scale(foot, 1, 1);
            // The second plant starts 0.2 after the first and ends at 0.8, inside the clip's 0.9.
            // A third would run to 1.0, past the end of the clip.
            grow.Scale(foot, 0, 1, Ease.OutBack, i * 0.2f, i * 0.2f + 0.6f);
            // Runs just while a bundle build is current. Names count from 1, as in UICoral_Lv1_01
            // and UICoral_Lv1_02, at sizes 72 and 56.
            BundleBuild.Current?.Add($"UICoral_Lv{level + 1}_0{i + 1}", Art.Icon(Levels[level].Plant, 72 - i * 16));
        }
        return bed.Animate(idle, grow);
    }

    static SceneObject AddSchool(Component sea, int level)
    {
        (_, string icon, float size, _) = Levels[level];
        // The body is drawn once as a blueprint, and the figure made from it is put into every
        // fish of the school below.
        Transform school = sea.Child<Transform>("school").Hidden(), parts = SceneObject.Blueprint("fish").Transform;
        SpriteRenderer body = parts.Sprite(Art.Icon(icon, size));
        body.FlipX = true;
        // Both tracks end on the value they start with, so the swim can repeat without a jerk. The
        // width narrows twice per cycle, against one swing of the rotation.
        Figure figure = new Figure("fish", parts).Moves(new Clip(FishAI1013.Swim, 1)
            .Along(body, AnimatedProperty.RotationZ, (0, -4), (0.5f, 4), (1, -4)).Along(body, AnimatedProperty.ScaleX, (0, 1), (0.25f, 0.93f), (0.5f, 1), (0.75f, 0.93f), (1, 1)));
        for (int i = 0; i < (level == 0 ? FishPerLevel + 1 : FishPerLevel); i++)
        {
            // The remainders keep the starting points within 340 by 190 whatever the level. At
            // level 0 the three fish start at x offsets -170, -20 and 130 and at heights 0, 80 and
            // 160.
            FishAI1013 fish = school.Child<FishAI1013>("fish").At(SeaX - 170 + (level * 97 + i * 150) % 340, (level * 53 + i * 80) % 190);
            fish.visual = fish.Child<Transform>("visual");
            fish.skeleton = (SkeletonAnimation)figure.PutInto(fish.visual, SeaOrder + 4);
            Particles wake = fish.Bubbles(30, 120, 40).Hidden();
            // In world space, bubbles already released stay behind as the fish swims on; without
            // prewarm the trail starts empty.
            wake.useWorldSpace = true;
            wake.prewarm = false;
            // The place of a number in these lists is the numeric value of the state it leads to.
            // Zero rules a state out: the three lists after the start bar the first, second and
            // third state in turn.
            fish.startTransitionWeightList = Weights(1, 3, 1);
            fish.waitStateTransitionWeightList = Weights(0, 2, 1);
            fish.slowSwimStateTransitionWeightList = Weights(1, 0, 2);
            fish.fastSwimStateTransitionWeightList = Weights(1, 2, 0);
        }
        BundleBuild.Current?.Add($"UIFish_Lv{level + 1}", Art.Icon(icon, 80));
        return school.SceneObject;

        // Casts the index to State, so reordering that enum would silently give the weights to
        // other states.
        static FishAI1013.TransitionWeight[] Weights(params int[] byState) =>
            [.. byState.Select((weight, state) => new FishAI1013.TransitionWeight { state = (FishAI1013.State)state, weight = weight })];
    }

    static void AddHud(Cabinet<SlotMachine1013> cabinet)
    {
        const float Width = 356;
        RectTransform root = cabinet.Canvas.Box("sea board").At(SeaX, -192), panel = root.Box("detail").At(0, 172);
        root.Board(cabinet.Theme, Width, 146);
        SeaProgress1013 progress = root.Box("progress").Add<SeaProgress1013>();
        progress.indicatorDistance = 28;
        RectTransform lamp = progress.Box("lamp").At(-140, 40);
        lamp.Picture(Art.Knob(Tone.Deep), 24, 24);
        // The indicator's two looks share the lamp's place, over a dark knob that stays when both
        // are off.
        progress.indicatorRef = lamp.Add<SeaLevelIndicator1013>();
        progress.indicatorRef.on = lamp.Picture(Art.Pearl(24)).SceneObject;
        progress.indicatorRef.progress = lamp.Picture(Art.Icon("tropical-fish", 32)).Breathing(0.12f, 1.2f).SceneObject;
        progress.fullLevelView = progress.Title("YOUR SEA IS COMPLETE", 23).At(0, 40).SceneObject;
        // Ids start at 1 here and must match coralID1 to coralID3 below, whereas AddCounter takes
        // the index from 0.
        progress.coralSpriteList = [.. Corals.Select((icon, i) => new SeaProgress1013.CoralSpriteInfo { id = i + 1, sprite = Art.Icon(icon, 52) })];
        progress.upgradeInfoList = [.. Enumerable.Range(1, Sheet1013.TopLevel).Select(level =>
            new SeaProgress1013.UpgradeInfo { goal = Sheet1013.GoalOf(level), coralID1 = 1, coralID2 = 2, coralID3 = 3 })];
        progress.coralItem1 = AddCounter(progress, 0);
        progress.coralItem2 = AddCounter(progress, 1);
        progress.coralItem3 = AddCounter(progress, 2);
        progress.collectSFX = progress.Sound(Sounds.Collect).With(sound => sound.volume = 0.35f);
        // One group of four flights per coral, in the order of Corals, so the index of a coral
        // also finds its flights.
        cabinet.Machine.coralFlights = [.. Corals.Select(icon => cabinet.Machine.Child<CoinFlights>("coral flights").With(flights =>
            flights.flights = [.. Enumerable.Range(0, 4).Select(i => flights.Flight(Art.Icon(icon, 64), Color.Hex("8af0ff30"), 64, 0.35f).Named($"flight {i}"))]))];

        // Closed holds the panel at scale zero; the other two clips move it between zero and full
        // size.
        Animator animator = root.Animate(new Clip("Closed").Scale(panel, 0, 0),
            new Clip(SeaHUD1013.InfoOn).Scale(panel, 0, 1, Ease.OutBack), new Clip(SeaHUD1013.InfoOff, 0.2f).Scale(panel, 1, 0));
        SeaHUD1013 hud = cabinet.Machine.seaHUD = root.Add<SeaHUD1013>();
        hud.animator = animator;
        hud.progress = progress;
        hud.detail = AddDetail(cabinet.Theme, panel, Width);
        GaugeLock cover = new(root, Width - 30, 56, "CORALS AT A BET OF");
        cover.Root.At(0, -18);
        hud.lockView = cover.Veil.SceneObject;
        hud.lockBetText = cover.Bet;
        // The click is bound to hud, so the component has to be added before the button is made.
        hud.detailButton = root.PictureButton(Art.RoundButton(Tone.Blue, "", 46)).At(Width / 2 - 8, 72).Click(hud.OnDetailButtonClicked).Aside();
        hud.detailButton.Label("X", 24).At(0, 1);
        Image question = hud.detailButton.Picture(Art.RoundButton(Tone.Gold, "", 46));
        question.Label("?", 28).At(0, 1);
        // The toggle's target is the question picture alone; the X is part of the button beneath
        // it and shows once that picture is off.
        hud.detailDisplayToggle = hud.detailButton.Add<DisplayToggle>();
        hud.detailDisplayToggle.ActivationToggleItem.targetObject = question.SceneObject;
    }

    /// <summary>
    /// Counters stand at -106, 0 and 106. Picture and numbers sit inside the counting box while the
    /// check mark is its sibling, so one can be switched off without the other.
    /// </summary>
    static SeaProgress1013.CoralItem AddCounter(Component progress, int coral)
    {
        RectTransform counter = progress.Box("counter").At((coral - 1) * 106, -18), counting = counter.Box("counting");
        Image image = counting.Picture(Art.Icon(Corals[coral], 52)).At(-24, 0);
        Text current = counting.Number("500", 28).At(26, 14, 48, 30);
        counting.Picture(Art.White(), 40, 2).At(26, -3);
        return new()
        {
            collectingState = counting.SceneObject,
            image = image,
            currentText = current,
            maxText = counting.Label("500", 20).At(26, -17, 46, 22),
            collectedState = counter.Picture(Art.Icon("check-mark:jade", 40)).At(-24, -4).Hidden().SceneObject,
            animator = counter.Animate(new Clip("Rest"), new Clip(SeaProgress1013.Collect, 0.5f).Pulse(image, 1.35f).Pulse(current, 1.25f).Then("Rest")),
        };
    }

    static SeaDetail1013 AddDetail(Theme theme, RectTransform panel, float width)
    {
        panel.Board(theme, width, 196);
        SeaDetail1013 detail = panel.Add<SeaDetail1013>();
        detail.title = panel.Title("THE NEXT LEVEL BRINGS", 24).At(0, 64).SceneObject;
        detail.rewardView = panel.Picture(Art.Well(), width - 50, 92).At(0, 2).SceneObject;
        detail.listView = panel.List<ListView>(240, 88, 14, true).At(0, 2).Aside();
        detail.bonusView = panel.Label("AND A BUBBLE JACKPOT", 22).At(0, -62).SceneObject;
        detail.allClearView = panel.Words("Every fish is here! Full counters still bring a bubble jackpot.", width - 70, 130, 26).SceneObject;
        detail.listItemPoolRoot = panel.Box("pool").SceneObject;
        // Level numbers as text, counted from 1 like the endings of the UIFish_Lv names in
        // AddSchool.
        detail.fishLevelList = [.. Levels.Select((_, i) => $"{i + 1}")];
        return detail;
    }
}
