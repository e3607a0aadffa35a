/*
 * Describes the look of one slot machine: a theme, a layout and a callback that furnishes the
 * cabinet and connects its parts to the machine's fields. The callback runs the Add methods one
 * after another, each building one area, from symbols, suspense and gauge to flying diamonds, free
 * spins, map, wheel and popups. They share no state but the cabinet and its machine. Behaviour is
 * expressed as clips joined by named parameters, which the machine's components are meant to set
 * later. The gauge draws its goals with the AddGoal helpers, and Gold, Patterns and GaugeY keep
 * separate areas alike.
 */
namespace Pelmora.Content.S1047;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1047;
using static SlotGame.Machine.S1047.SlotMachine1047;

/// <summary>Diamond Trail: a cart rolls through a crystal mine.</summary>
public static partial class Looks1047
{
    /// <summary>
    /// Used by both the gauge and the counter of free spins, so the counter, hidden at first, takes
    /// the very place of the gauge.
    /// </summary>
    const float GaugeY = 160;

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1047>(Sheet1047.Sheet, new Theme("Diamond Trail")
    {
        Scenery = Scenery.Cave,
        Time = TimeOfDay.Night,
        Shape = CabinetShape.Boulders,
        Frame = FrameStyle.Ice,
        Ground = ReelGround.Stars,
        Letters = LetterSet.Jewels,
        HasLargeSymbols = true,
        Typeface = Typeface.Regal,
        Mood = Mood.Mysterious,
        Main = Color.Hex("2848b8"),
        Accent = Color.Hex("9af4ff"),
        Hero = "gem-stone + pick:gold@behind",
        Icons = new()
        {
            ["Lamp"] = "diya-lamp",
            ["Bat"] = "bat:amethyst",
            ["Dragon"] = "dragon-face",
            ["Diamond"] = "gem-stone",
            ["Ruby"] = "gem-stone:ruby",
            ["Nugget"] = "gem-stone:gold",
            ["Twin Rubies"] = "gem-stone:ruby + gem-stone:ruby@right",
            ["Pickaxe"] = "pick",
            ["Golden Pickaxe"] = "pick:gold",
        },
        Stones = new() { ["Diamond"] = Tone.Blue, ["Ruby"] = Tone.Red, ["Twin Rubies"] = Tone.Pink, ["Nugget"] = Tone.Gold, ["Golden Pickaxe"] = Tone.Purple },
        Without = Unasked.ScatterSounds | Unasked.SecondLook | Unasked.Anticipation,
    }, cabinet =>
    {
        SlotMachine1047 machine = cabinet.Machine;
        machine.paylineIgnoreType = SlotMachine.PaylineIgnoreType.Feature1;
        machine.showTotalFreeSpinBigwin = false;

        // Whoever comes back finds nothing under the sticky wilds, where symbols had landed unseen.
        machine.MayLack(Proofs.SamePicture);
        cabinet.BoxTitle(cabinet.Canvas).At(0, 78).Scaled(0.82f);
        cabinet.AddMascot("beaver + miner-helmet@28,-5,40,-6 + pick@13,56,60,45", isRight: false, 180);
        AddSymbols(cabinet);
        AddSuspense(cabinet);
        AddGauge(cabinet);
        AddFlyingDiamonds(cabinet);
        AddFreeSpins(cabinet);
        AddMap(cabinet);
        AddWheel(cabinet);
        AddPopups(cabinet);
        machine.AddFreeJingles();
        machine.AddFreeJingles(1.5f);
    }, layout => layout with { Cell = new(126, 91), Center = new(0, -60) });

    /// <summary>
    /// The one gold for tints; users that need it paler set the alpha themselves.
    /// </summary>
    static Color Gold => Color.Hex("ffd24a");

    /// <summary>
    /// Makes a new array at each use, with the stage as index. The gauge and the free spins popup
    /// both take it, so index 0 is the first stage's pattern in either.
    /// </summary>
    static Sprite[] Patterns => [.. Enumerable.Range(0, Trail1047.Stages).Select(Art1047.Pattern)];

    static void AddSymbols(Cabinet<SlotMachine1047> cabinet)
    {
        const int Sticky = Sheet1047.StickyWild;
        SlotMachine1047 machine = cabinet.Machine;
        // The ready-made Appear look is taken off first, so that the look added next, with its own
        // clip name and 0.45 seconds, replaces it and does not join it.
        cabinet.Symbol(Sheet1047.Diamond).WithoutLook(SymbolVisualType.Appear).isExtra = true;
        cabinet.AddLook(Sheet1047.Diamond, SymbolVisualType.Appear, Pose.Appear, ANIMATION_APPEAR, 0.45f);
        // Idle and Disable are given back below in other poses, but Appear is not: the sticky wild
        // has its arrival under Etc4, together with the pose in which it vanishes.
        Symbol wild = cabinet.Symbol(Sticky).WithoutLook(SymbolVisualType.Idle).WithoutLook(SymbolVisualType.Disable).WithoutLook(SymbolVisualType.Appear);
        cabinet.AddLooks(Sticky, SymbolVisualType.Idle, Pose.Still, Pose.Glow);
        cabinet.AddLook(Sticky, SymbolVisualType.Disable, Pose.Dim);
        cabinet.AddLooks(Sticky, SymbolVisualType.Etc4, Pose.Appear, Pose.Vanish);
        cabinet.AddLook(Sticky, SymbolVisualType.Etc5, Pose.Still);
        // Each round gives the wild an Etc2 and a Hit look that show this scatter, and an Etc3
        // look of its own. After three rounds each of those types has gained three looks in the
        // order red, gold, double, so they stay in step. A new scatter, or another order here,
        // shifts them all.
        foreach (int scatter in (ReadOnlySpan<int>)[Sheet1047.RedScatter, Sheet1047.GoldScatter, Sheet1047.DoubleScatter])
        {
            cabinet.AddLook(scatter, SymbolVisualType.Etc1, Pose.Appear, ANIMATION_APPEAR, 0.5f);
            cabinet.AddLooks(scatter, SymbolVisualType.Etc2, Pose.Vanish, Pose.Still);
            cabinet.AddLook(Sticky, SymbolVisualType.Etc2, Pose.Appear, shows: cabinet.Sheet.FindSymbol(scatter));
            cabinet.AddLook(Sticky, SymbolVisualType.Hit, Pose.Win, shows: cabinet.Sheet.FindSymbol(scatter));
            cabinet.AddLook(Sticky, SymbolVisualType.Etc3, Pose.Appear);
        }
        // Slightly larger than the cell, 130 by 97 for a cell of 126 by 91, and one step behind,
        // so the plate covers the whole place that the wild holds.
        wild.Sprite(Art.Plate(), -1, "held ground").Sized(cabinet.Layout.Cell.X + 4, cabinet.Layout.Cell.Y + 6);
        wild.Add<StickyWild1047>().symbol = wild;
        machine.symbolPool = cabinet.Symbols;
        machine.stickyWildContainer = cabinet.Item.Child<Transform>("sticky wilds");
        // The group sorts everything inside it as one unit, eight steps above winning symbols, so
        // held wilds stay on top of whatever lands beneath them.
        machine.stickyWildContainer.Add<SortingGroup>().sortingOrder = SortingOrders.WinningSymbol + 8;
        machine.wildToScatterDuration = machine.scatterToWildDuration = 1;
        // Counts start at 1 and indexes at 0, so the sound for the third scatter is entry 2. There
        // is one for each column of the main reels.
        machine.sfxScatterAppears = [.. Enumerable.Range(1, cabinet.Sheet.MainSet.Columns).Select(count => machine.Sound(Sounds.ScatterLand(count)))];
        machine.sfxScatter = machine.Sound(Sounds.Alarm);
    }

    /// <summary>Reels are teased for as long as the run of scatters lasts. And diamonds burst up before a big win.</summary>
    static void AddSuspense(Cabinet<SlotMachine1047> cabinet)
    {
        SlotMachine1047 machine = cabinet.Machine;
        ReelEffectPreset preset = cabinet.AddAnticipation(SymbolKinds.Scatter, Sheet1047.ScatterReels);
        preset.duration = 1.3f;
        preset.appearInaRow = true;
        // Searches inactive children too. The search has to succeed, as a missing player would end
        // in a null reference here, so the anticipation is added first.
        machine.sfxReelEffect = machine.GetComponentInChildren<ReelEffectSoundPlayer>(true)!.soundPlayer!;
        Particles gems = machine.CoinFountain(40, 1200).At(0, -300).Hidden();
        gems.sprites = [Art.Icon("gem-stone", 60), Art.Gem(Tone.Teal), Art.Gem(Tone.White)];
        gems.SortingOrder = SortingOrders.Effect;
        machine.bigwinEffect = gems.SceneObject;

        // The pause before every big win follows, and that one can be skipped.
        machine.bigwinEffectDuration = 0;
        machine.sfxBinwinSignal = machine.Sound(Sounds.Magic);
    }

    static void AddGauge(Cabinet<SlotMachine1047> cabinet)
    {
        const float Width = 520;
        // The root only places the gauge and carries the animator. The goals hang on it and not on
        // the body, so the pulse of a filled gauge does not scale them.
        RectTransform root = cabinet.Canvas.Box("gauge").At(0, GaugeY), body = root.Box("body");
        UIGauge1047 gauge = cabinet.Machine.uiGauge = root.Add<UIGauge1047>();
        body.Board(cabinet.Theme, 660, 56);
        Image fill = body.GaugeBar(Width, 32, Tone.Teal);
        gauge.slider = fill.AsSlider();
        fill.Sprite = Art.Fill(Tone.Teal);
        // A sliced image keeps its rounded ends at any width, where a simple one would stretch
        // them.
        fill.Type = ImageType.Sliced;
        // Its alpha is 00, so the glow stays unseen until a clip raises it. At 820 by 130 it
        // reaches well past the board of 660 by 56.
        Image flash = body.Glow(Color.Hex("9af4ff00")).Sized(820, 130);
        body.Label("COLLECT DIAMONDS TO RIDE THE TRAIL", 19).At(0, 1);
        // Counted from the bar's left end: -520 / 2 - 40 puts the diamond at -300, and the map
        // button below comes to -376. Both follow when Width changes.
        Image diamond = body.Picture(Art.Icon("gem-stone", 70)).At(-Width / 2 - 40, 0);
        gauge.gaugeDestination = diamond.RectTransform;
        gauge.addGaugeCurve = Curves.Ease(Ease.OutQuad);
        Image map = body.Picture(Art.RoundButton(Tone.Gold, "", 70)).At(-Width / 2 - 116, 0);
        map.Picture(Art.Icon("treasure-map", 46)).At(0, 6).Swaying();
        map.Label("MAP", 18).At(0, -21);
        GaugeLock cover = new(body, Width + 10, 44, "TRAIL OPENS AT A BET OF");
        cover.Button.Aside();
        gauge.unlockBetText = cover.Bet;
        gauge.cannotOpenInfo = cover.Tooltip("THE MAP OPENS BETWEEN SPINS", out _).GetComponent<Animator>()!;
        // With ANIM_UNLOCK false the gauge goes from Rest to Locking; true leads on to Unlocking,
        // which returns to Rest by itself. ANIM_FULL holds the looping Filled in the same way. No
        // lead joins Locking and Filled directly, so a change between them passes through Rest.
        // The clips of the open gauge each hide the veil again, so none depends on what the clip
        // before it left behind.
        gauge.anim = root.AnimateFromRest(
            new Clip("Rest").Hide(cover.Veil),
            cover.Locking("Locking"),
            cover.Unlocking("Unlocking").Then("Rest"),
            new Clip(UIGauge1047.ANIM_COLLECT, 0.4f).Hide(cover.Veil).Pulse(diamond, 1.35f).Fade(flash, 0.5f, 0).Then("Rest"),
            new Clip("Filled", 0.5f).Hide(cover.Veil).Pulse(body, 1.05f).Along(flash, AnimatedProperty.Alpha, (0, 0.2f), (0.25f, 1), (0.5f, 0.2f)).Loops())
            .Leads("Rest", "Locking", UIGauge1047.ANIM_UNLOCK, false).Leads("Locking", "Unlocking", UIGauge1047.ANIM_UNLOCK, true)
            .Leads("Rest", "Filled", UIGauge1047.ANIM_FULL, true).Leads("Filled", "Rest", UIGauge1047.ANIM_FULL, false);

        gauge.goalWheel = AddWheelGoal(root, false);
        gauge.goalWheelMega = AddWheelGoal(root, true);
        gauge.stikcySprits = Patterns;
        // The callback fills two fields from one tuple. The mega goal starts with the pattern of
        // stage 0 and hands its picture over; the epic goal shows the last stage, at index Stages
        // - 1, and hands over only its count.
        gauge.goalMega = AddGoal(root, "MEGA", goal => (gauge.megaStickyImage, gauge.textMegaFreespin) = AddSpinsSign(goal, 0));
        gauge.goalEpick = AddGoal(root, "EPIC", goal => gauge.textEpickFreespin = AddSpinsSign(goal, Trail1047.Stages - 1).Count);

        // An invisible click area, added last and so on top. It is 780 wide around -20, from -410
        // to 370, and takes in the map button and the goal as well as the bar. With no transition
        // and zero alpha, nothing of it is drawn when it is pressed.
        Button all = cabinet.Machine.uiUnlockButton = root.PictureButton(Art.White()).At(-20, 0, 780, 70).Aside();
        all.transition = ControlTransition.None;
        all.targetGraphic!.Color = Color.White.WithAlpha(0);
    }

    /// <summary>
    /// Tuple items are made from left to right, so the pattern comes first and the knob with the
    /// count lies over its corner.
    /// </summary>
    static (Image Pattern, Text Count) AddSpinsSign(Component goal, int stage) => (
        goal.Picture(Art1047.Pattern(stage), 98, 80),
        goal.Picture(Art.Knob(Tone.Red), 48, 48).At(48, 36).Label("10", 27).At(0, 2, 36, 32));

    static Animator AddWheelGoal(Component parent, bool multiplies)
    {
        // Set by the callback, which AddGoal runs before it returns. Were that call put off, the
        // last line would meet a null.
        GoalWheel1047 turning = null!;
        Animator goal = AddGoal(parent, multiplies ? $"WHEEL X{Sheet1047.WheelFactor}" : "WHEEL", body => turning = body.Picture(Art1047.SmallWheel(multiplies)).Add<GoalWheel1047>());
        // No clip or lead mentions this number, so it has to be declared by hand. It starts at 1.
        goal.Controller!.parameters.Add(new() { name = UIGauge1047.ANIM_WHEELSPEED, kind = ParameterKind.Float, initial = 1 });
        return turning.goal = goal;
    }

    /// <summary>
    /// Every goal is hidden and stands at the same place beside the bar, so they are meant to be
    /// shown in turn. The callback draws first, which leaves the name on top. Clips scale only the
    /// inner body and leave the goal's own position and scale alone.
    /// </summary>
    static Animator AddGoal(Component parent, string name, Action<RectTransform> fill)
    {
        RectTransform goal = parent.Box(name).At(326, 16).Hidden(), body = goal.Box("body");
        fill(body);
        body.Label(name, 23).At(0, -42);
        return goal.AnimateFromRest(
            new Clip(UIGauge1047.ANIM_IDLE),
            new Clip(ANIM_OPEN, 0.5f).Scale(body, 0, 1, Ease.OutBack),
            new Clip(ANIM_CLOSE).Scale(body, 1, 0),
            new Clip(UIGauge1047.ANIM_COLLECT).Pulse(body),
            new Clip(UIGauge1047.ANIM_WIN, 0.5f).Pulse(body, 1.4f).Loops());
    }

    static void AddFlyingDiamonds(Cabinet<SlotMachine1047> cabinet)
    {
        SlotMachine1047 machine = cabinet.Machine;
        EffectPlayer1047 player = machine.effectPlayer = machine.Child<EffectPlayer1047>("flying diamonds");
        player.gaugePoolRoot = player.Child<Transform>("pool").SceneObject;
        // A hidden template that the player gets along with a pool root; the flying diamonds take
        // their look from it, so changes here reach them all.
        Dia1047 dia = player.gaugeTemplate = player.Child<Dia1047>("diamond").Hidden();
        dia.curveMove = dia.Add<CurveMovement>();
        Transform parts = SceneObject.Blueprint("diamond").Transform;

        // It never turns or shrinks, so that it covers the one that it leaves behind.
        SpriteRenderer stone = parts.Sprite(Art.Symbol(cabinet.Theme, cabinet.Sheet.FindSymbol(Sheet1047.Diamond)!, cabinet.Layout.Cell).Idle);
        dia.skeleton = (SkeletonAnimation)new Figure("diamond", parts).Moves(new Clip("fly", 0.5f).Pulse(stone, 1.12f)).PutInto(dia, SortingOrders.Effect + 1);
        Particles dust = dia.Sparkles(30, 30, 40);
        // In world space the sparkles stay where they were shed and form a trail. Otherwise they
        // would travel along with the diamond. They are sorted one step beneath the stone.
        dust.useWorldSpace = true;
        dust.SortingOrder = SortingOrders.Effect;
        player.gaugeUseCurve = true;
        player.gaugeMoveDuration = 0.6f;
        player.gaugeMoveEndDelay = 0.03f;
        player.gaugeEndFade = player.gaugeEndScale = 0.6f;
        player.gaugeMoveCurve = Curves.Ease(Ease.InOutQuad);
        machine.sfxDiaReady = machine.Sound(Sounds.Pop).With(sound => sound.volume = 0.3f);
        machine.sfxDiaStart = machine.Sound(Sounds.Fly).With(sound => sound.volume = 0.3f);
        machine.sfxDiaEnd = machine.Sound(Sounds.Collect).With(sound => sound.volume = 0.5f);
    }

    /// <summary>Behind a wipe the mine is lit. The spins of a stage add a golden frame.</summary>
    static void AddFreeSpins(Cabinet<SlotMachine1047> cabinet)
    {
        SlotMachine1047 machine = cabinet.Machine;
        Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet), screen = cabinet.Layout.Screen;
        Wipe wipe = cabinet.AddWipe();
        // The same scenery at dusk, one step above the night background. Showing or hiding this
        // one sprite therefore switches the light of the whole mine.
        SpriteRenderer lit = wipe.Root.Sprite(Art.Background(cabinet.Theme with { Time = TimeOfDay.Dusk }, screen.X, screen.Y), SortingOrders.Background + 1, "lit mine").Hidden();
        lit.Add<Backdrop>();
        Clip free = new Clip("Lit").Show(lit);
        // ANIM_FREE plays the wipe and swaps the background at Wipe.Shut, then rests in Lit; when
        // it turns false, Out hides the lit mine at the same point of its pass. ANIM_IMMEDIATELY
        // goes from Idle straight to Lit with no wipe.
        Animator scenery = wipe.Animate(wipe.Pass("In", 0.5f).Show(lit, Wipe.Shut).Then("Lit"), free, wipe.Pass("Out", 0.2f).Hide(lit, Wipe.Shut))
            .Leads("Idle", "Lit", ANIM_IMMEDIATELY, true).Leads("Idle", "In", ANIM_FREE, true).Leads("Lit", "Out", ANIM_FREE, false);
        Transform frame = cabinet.Item.Child<Transform>("golden frame");
        // Adds 84 to both sides of the window, so the halo stands out by 42 on each edge.
        SpriteRenderer halo = frame.Halo(SortingOrders.Frame + 1).Sized(window.X + 84, window.Y + 84).Tinted(Gold).Twinkling(0.45f, 1.4f).Hidden();
        // The scenery asks for ANIM_FREE alone, while the halo also names ANIM_BONUS, which is how
        // plain free spins light the mine without a golden frame.
        machine.freeTransitionAnims = [scenery, frame.Animate(new Clip("Off").Hide(halo), new Clip("On").Show(halo).While(ANIM_FREE).While(ANIM_BONUS))];
        machine.freeStartTransitionDuration = machine.potFreeStartTransitionDuration = 1.6f;
        machine.freeEndTransitionDuration = machine.potFreeEndTransitionDuration = 1.3f;
        machine.removeStickyWildDelay = 0;
        // A tenth of a second past the moment at which the wipe swaps the scenery, so the wilds go
        // while the view is covered. A shorter time would let them vanish in plain sight.
        machine.unStickyDuration = Wipe.Shut + 0.1f;

        RectTransform counter = cabinet.Canvas.Box("free spins").At(0, GaugeY).Hidden();
        counter.Board(cabinet.Theme, 420, 60);
        counter.Label("FREE SPIN", 28).At(-96, 1);
        counter.Label("OF", 22).At(76, 0);
        machine.freeSipnUICurrent = counter.Number("100", 36).At(22, 1, 66, 42);
        machine.freeSipnUITotal = counter.Number("100", 36).At(130, 1, 66, 42);
        // There holds the counter at full size, and ANIM_IMMEDIATELY reaches it without waiting
        // for Show to end. Scaling to zero would leave the object active, so the closing clip also
        // calls DeactiveSelf on the helper at 0.29 seconds.
        machine.freeSipnUI = counter.Animate(
            new Clip("Show", 1).Scale(counter, 0, 1, Ease.OutBack, 0.6f),
            new Clip("There").Scale(counter, 1, 1),
            new Clip(ANIM_CLOSE).Scale(counter, 1, 0).Call(0.29f, counter.Add<AnimationEventHelper1047>().DeactiveSelf)).Leads("Show", "There", ANIM_IMMEDIATELY, true);
    }
}
