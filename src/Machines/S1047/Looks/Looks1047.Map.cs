/*
 * Builds the trail map and connects it to the machine and its UIMap1047. AddMap lays out the
 * window and the scrolling trail, fills the trail with rails, steps and the cart, and then adds
 * the reset cover, the heading, the arrows, the close button and the clips that open and close the
 * map. The trail's content has to exist before steps and cart are put into it. Rails, steps and
 * the free spin counts all take their place from PlaceOf, so a change there moves them together.
 */
namespace Pelmora.Content.S1047;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1047;
using SlotGame.Sound;
using SlotGame.UI;
using static SlotGame.Machine.S1047.SlotMachine1047;

/// <summary>The trail: rails from wheel to wheel, with crystals at the end of each stage.</summary>
partial class Looks1047
{
    /// <summary>
    /// StepPitch is the distance between neighbouring steps and TrailMargin the room at both ends
    /// of the trail, so step 3 stands at 200 + 3 * 190 = 770.
    /// </summary>
    const float WindowWidth = 900, WindowHeight = 440, MapY = 10, StepPitch = 190, TrailMargin = 200;

    /// <summary>How far above the window's middle the ends of the stages tell their free spins.</summary>
    const float CountY = 100;

    /// <summary>
    /// Indexed by stage, so there must be a tone for each of Trail1047.Stages.
    /// </summary>
    static Tone[] StageTones => [Tone.Teal, Tone.Green, Tone.Blue, Tone.Pink, Tone.Purple];

    /// <summary>The rails go up and down between the stages' ends.</summary>
    static Vector2 PlaceOf(int order) => new(TrailMargin + order * StepPitch, -150 + (Trail1047.EndsStage(order) ? 0 : order * 2 % 3 * 28));

    static void AddMap(Cabinet<SlotMachine1047> cabinet)
    {
        SlotMachine1047 machine = cabinet.Machine;
        RectTransform frame = cabinet.Stages.Box("map frame");
        // The shade is a hit target, so while it shows it also catches presses meant for what lies
        // beneath.
        Image shade = frame.Picture(Art.White(), 2400, 2400).Tinted(Color.Hex("03102eb0")).Hidden().With(image => image.HitTarget = true);
        // Lifting fades the shade and passes on to Shut, which hides it altogether, so that it
        // doesn't go on catching presses unseen.
        machine.mapFrame = frame.Animate(new Clip("Shut").Hide(shade), new Clip("Shown").Show(shade).Fade(shade, 0, 0.7f), new Clip("Lifting").Fade(shade, 0.7f, 0).Then("Shut"))
            .Leads("Shut", "Shown", ANIM_OPEN, true).Leads("Shown", "Lifting", ANIM_OPEN, false);

        RectTransform root = cabinet.Stages.Box("map").At(0, MapY).Hidden();
        UIMap1047 map = machine.uiMap = root.Add<UIMap1047>();
        root.Board(cabinet.Theme, WindowWidth + 36, WindowHeight + 36);
        map.scrollRect = root.Scroll(WindowWidth, WindowHeight, true);
        map.viewPort = map.scrollRect.RectTransform;
        // Both layers hang on the window and not on the trail, so scrolling doesn't carry them
        // along by itself. The map gets them through parallelChilds.
        map.parallelChilds = [new() { target = AddFarWall(cabinet, map.viewPort) }, new() { target = AddNearCrystals(map.viewPort) }];
        map.content = map.scrollRect.content = map.viewPort.Box("trail", 2 * TrailMargin + Trail1047.Steps * StepPitch, WindowHeight).Pinned(Side.Left);
        // Steps stretches of rail join Steps + 1 places, so PlaceOf(order + 1) still has a step at
        // the last turn. Each picture gets the levels of both its ends and thus meets its
        // neighbour.
        for (int order = 0; order < Trail1047.Steps; order++)
            map.content.Picture(Art1047.Rails(StepPitch, PlaceOf(order).Y, PlaceOf(order + 1).Y)).Pinned(Side.Left, PlaceOf(order).X);
        // One more than Trail1047.Steps, since order 0 is a place as well. The array's index is
        // the step's order.
        map.steps = [.. Enumerable.Range(0, Trail1047.Steps + 1).Select(order => AddStep(map.content, order))];
        AddCart(map);
        AddReset(map);

        root.Board(cabinet.Theme, 560, 70).At(0, WindowHeight / 2 + 8).Word("THE DIAMOND TRAIL", cabinet.Theme.Bright, 40, 480).At(0, 0);
        Image average = root.Picture(Art.Pill(), 290, 42).At(0, -WindowHeight / 2 - 6);
        average.Label("AVERAGE BET", 21).At(-48, 0);
        map.txtAverageBet = average.Number("100K", 27).At(78, 0, 100, 32);
        map.leftArrow = root.RoundButton("back", Tone.Blue, 60).At(-WindowWidth / 2 + 14, 0).Aside().Add<UIHoldButton>();
        map.rightArrow = root.RoundButton("next", Tone.Blue, 60).At(WindowWidth / 2 - 14, 0).Aside().Add<UIHoldButton>();
        // The speed is for a held arrow; the durations and curves below are for moves with a set
        // end.
        map.arrowHoldMoveSpeed = 700;
        map.arrowMoveDuration = map.moveToMegaOrEpickDuration = 0.6f;
        map.arrowMoveCurve = map.mapMoveCurve = map.naviMoveCurve = map.moveToMegaOrEpickCurve = Curves.Ease(Ease.InOutQuad);
        machine.uiMapCloseButton = root.RoundButton("close", Tone.Red, 64).At(WindowWidth / 2 - 6, WindowHeight / 2 - 2);
        // The back key is bound to the machine's OnCloseButtonListener by name, so renaming that
        // method has to be done with nameof in view.
        machine.uiMapCloseButton.Add<SlotGame.BackKeyCatcher>().onBack.Bind(machine, nameof(machine.OnCloseButtonListener));
        // There are two ways out. Closing fades the map and reports after 0.29 seconds;
        // ANIM_DIRECT leads from there to Gone, which has no visible fade and reports after 0.04.
        // Both call OnCloseAnimComplete, so the map learns of its end either way, and from both it
        // can open again.
        map.anim = root.Animate(
            new Clip("Opening", 0.4f).Fade(root, 0, 1, end: 0.2f).Scale(root, 0.7f, 1, Ease.OutBack),
            new Clip("Closing").Fade(root, 1, 0).Call(0.29f, map.OnCloseAnimComplete),
            new Clip("Gone", 0.05f).Fade(root, 0, 0).Call(0.04f, map.OnCloseAnimComplete))
            .Leads("Opening", "Closing", ANIM_OPEN, false).Leads("Closing", "Opening", ANIM_OPEN, true)
            .Leads("Closing", "Gone", UIMap1047.ANIM_DIRECT, true).Leads("Gone", "Opening", ANIM_OPEN, true);
        machine.sfxMapAmbient = machine.Sound(Sounds.Bubbles);
        machine.sfxMapAmbient.playType = SoundPlayType.Loop;
        machine.sfxMapAmbient.volume = 0.15f;
        machine.sfxMapAmbient.pitch = 0.6f;
        // The ambient sound is a loop without an end of its own, so it is tied to its object being
        // active.
        machine.sfxMapAmbient.stopWhenDisabled = true;
        machine.sfxMapScatter = machine.Sound(Sounds.Alarm);
    }

    /// <summary>
    /// The with expression makes a changed copy for this picture, and the cabinet keeps its own
    /// theme.
    /// </summary>
    static RectTransform AddFarWall(Cabinet<SlotMachine1047> cabinet, Component window) =>
        window.Picture(Art.Background(cabinet.Theme with { Time = TimeOfDay.Dusk }), 1280, 720).Tinted(Color.Hex("9098c8")).Pinned(Side.Left).RectTransform;

    static RectTransform AddNearCrystals(Component window)
    {
        const int Clusters = 10;
        const float Width = 2600;
        RectTransform layer = window.Box("crystals", Width, WindowHeight).Pinned(Side.Left);
        // Ten clusters spread evenly, from -1170 to 1170 about the layer's middle, in turn upright
        // at the bottom and upside down at the top. Whole-number division shares out the tones:
        // with five stages, clusters 4 and 5 both get tone 2.
        for (int i = 0; i < Clusters; i++)
            layer.Picture(Art1047.Crystals(StageTones[i * Trail1047.Stages / Clusters])).Tinted(Color.Hex("7078a8")).Scaled(0.45f + i * 2 % 3 * 0.1f)
                .At(((i + 0.5f) / Clusters - 0.5f) * Width, i % 2 == 0 ? -180 : 186).Turned(i % 2 * 180);
        return layer;
    }

    static UIStep1047 AddStep(Component trail, int order)
    {
        Vector2 place = PlaceOf(order);
        UIStep1047 step = trail.Box("step").Pinned(Side.Left, place.X, place.Y).Add<UIStep1047>();
        step.stepType = GetStepType(order);
        step.naviTarget = step.Box("stand").At(0, 44);
        // Names the fields that not every kind of step has, before the kind is looked at. A wheel
        // then fills normalObject, multiplierObject and freeSpinCount, the end of a stage the
        // sticky fields and freeSpinCount.
        step.LeaveOut(nameof(step.stikcyImage), nameof(step.stikcySprites), nameof(step.normalObject), nameof(step.multiplierObject), nameof(step.freeSpinCount));
        // An empty step ends here, without number or animator, so code that goes through the steps
        // must allow for both being absent.
        if (step.stepType == StepType.Empty)
        {
            step.Picture(Art.Pill(Tone.Green), 130, 42).At(0, -20).Label("START", 26);
            return step.LeaveOut(nameof(step.stepNum), nameof(step.animator));
        }
        bool isWheel = step.stepType == StepType.Wheel;
        Image light = step.Glow(Gold, isWheel ? 280 : 440).At(0, 150).Hidden();
        RectTransform body = step.Box("body").At(0, isWheel ? 156 : 130), done = step.Box("done").Hidden();
        step.stepNum = step.Picture(Art.Knob(isWheel ? Tone.Blue : Tone.Gold), 42, 42).At(0, -22).Label("25", 23).At(0, 1);
        if (isWheel)
            AddWheelStep(step, body, done);
        else
            AddStageEnd(step, body, done, order);
        // Ahead changes nothing and is the rest to which the one-shot clips return. Now and Behind
        // last as long as their flags are set. The animator starts from rest, so clips need to
        // state only what differs from it.
        step.animator = step.AnimateFromRest(
            new Clip("Ahead"),
            new Clip("Now", 0.6f).Show(light).Pulse(body, 1.18f).Loops().While(UIStep1047.ANIM_NOW),
            new Clip("Behind").Show(done).Fade(body, 0.55f, 0.55f).While(UIStep1047.ANIM_COLLECT),
            new Clip(UIStep1047.ANIM_ADDCOUNT, 0.8f).Show(light).Pulse(body, 1.2f).Then("Ahead"),
            new Clip(UIStep1047.ANIM_MULTIPLIER, 1.2f).Show(light).Pulse(body, 1.6f).Then("Ahead"),
            // The name of a stage stands just below the map's, which it mustn't reach.
            new Clip(UIStep1047.ANIM_RESET, 1).Show(light).Pulse(body, isWheel ? 1.4f : 1.12f).Then("Ahead"));
        return step;
    }

    static void AddWheelStep(UIStep1047 step, RectTransform body, RectTransform done)
    {
        body.Picture(Art.Track(), 110, 12).At(0, -100).Turned(90);
        step.normalObject = body.Picture(Art1047.SmallWheel(false), 110, 110).Turning(14).SceneObject;
        // The golden wheel is built on the same body and stays hidden, so that the step can change
        // from one to the other without building anything.
        RectTransform golden = body.Box("multiplier").Hidden();
        golden.Picture(Art1047.SmallWheel(true), 124, 124).Turning(7);
        golden.Number($"X{Sheet1047.WheelFactor}", 54).At(0, 66);
        step.multiplierObject = golden.SceneObject;
        Image won = done.Picture(Art.Pill(Tone.Green), 132, 42).At(0, 156);
        won.Label("+", 24).At(-46, 1);
        won.Label("SPINS", 20).At(24, 0);
        // The number is a label of its own between plus sign and word, so it can change without
        // them.
        step.freeSpinCount = won.Label("8", 28).At(-26, 0);
    }

    static void AddStageEnd(UIStep1047 step, RectTransform body, RectTransform done, int order)
    {
        // The place of the step and of the body are taken off, so the count stands CountY above
        // the window's middle whatever they are. At -150 and 130 this gives 100 + 150 - 130 = 120.
        float countY = CountY - PlaceOf(order).Y - body.AnchoredPosition.Y;
        body.Picture(Art1047.Crystals(StageTones[Trail1047.StageOf(order)]));
        body.Title(step.stepType == StepType.Epic ? "EPIC" : "MEGA", 44).At(0, countY + 48);
        Image plate = body.Picture(Art.Pill(Tone.Red), 190, 50).At(0, countY);
        step.freeSpinCount = plate.Number("10", 38).At(-52, 1, 56, 42);
        plate.Label("SPINS", 27).At(28, 0);
        step.stikcySprites = Patterns;
        step.stikcyImage = body.Picture(step.stikcySprites[0], 128, 104).At(0, 30);
        done.Picture(Art.Check(true), 64, 64).At(0, 160);
    }

    /// <summary>It leans back, and rolls; it takes the ends of stages with a leap.</summary>
    static void AddCart(UIMap1047 map)
    {
        map.naviMoveDelay = 0.8f;
        map.naviBounceMoveDuration = 0.3f;
        // Cart and map get the same duration, so the view arrives together with the cart.
        map.naviMoveDuration = map.mapMoveDurationViaNavi = 0.9f;
        map.naviNowWheelDuration = 1.4f;
        map.naviTransform = map.content.Box("marker");
        // The cart is a child of the marker. The clips lean, lift and scale just the cart, so they
        // add to the marker's travel along the trail and don't fight it.
        Image cart = map.naviTransform.Picture(Art1047.Cart());
        cart.Sparkles(70, 40, 4).At(0, 24);
        map.naviAnim = map.naviTransform.AnimateFromRest(
            new Clip("Rest", 1.6f).Pulse(cart, 1.04f).Loops(), new Clip(UIMap1047.ANIM_APPEAR, 1).Scale(cart, 0, 1, Ease.OutBack, 0.5f).Then("Rest"),
            Roll(UIMap1047.ANIM_EMPTY_TO_WHEEL, 0), Roll(UIMap1047.ANIM_WHEEL_TO_WHEEL, 6), Roll(UIMap1047.ANIM_WHEEL_TO_MEGA, 70), Roll(UIMap1047.ANIM_MEGA_TO_WHEEL, 30));

        // leap is the height reached after 0.75 seconds, 70 on the way to a stage's end and 0 from
        // the start. Tilt and height both finish at 0, so Rest takes over without a jerk.
        Clip Roll(string name, float leap) => new Clip(name, 1.4f).Along(cart, AnimatedProperty.RotationZ, (0, 0), (0.3f, 14), (0.8f, 2), (1.2f, -9), (1.4f, 0))
            .Along(cart, AnimatedProperty.AnchoredY, (0.3f, 0), (0.75f, leap), (1.2f, 0)).Then("Rest");
    }

    static void AddReset(UIMap1047 map)
    {
        map.resetMapDelay = 0.8f;
        map.resetMapAnimDuration = 1;
        // Put on the map and not on its content, so the cover stays over the window while the
        // trail scrolls beneath.
        RectTransform cover = map.Box("new trail").Hidden();
        cover.Picture(Art.Panel(Tone.Purple), WindowWidth + 8, WindowHeight + 8);
        cover.Picture(Art1047.Crystals(Tone.Teal)).At(0, 66);
        cover.Title("A NEW TRAIL BEGINS", 64).At(0, -110);
        cover.Sparkles(WindowWidth, WindowHeight, 30);
        // Fully opaque from 0.4 to 1.6 seconds, which hides the trail for that time.
        // resetAnimationDuration must be longer than 1.6, or the last two keys would be out of
        // order.
        cover.Animate(new Clip("Cover", map.resetAnimationDuration).Along(cover, AnimatedProperty.Alpha, (0, 0), (0.4f, 1), (1.6f, 1), (map.resetAnimationDuration, 0)));
        map.resetAnimator = cover.SceneObject;
        map.sfxMapResetCastle = map.Sound(Sounds.Boom);
        map.sfxMapResetPurple = map.Sound(Sounds.Magic);
    }
}
