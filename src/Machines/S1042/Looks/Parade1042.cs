/*
 * Puts the machine together on its cabinet. Build is the way in: it calls the Add methods in turn,
 * which make the objects and store them in fields of the machine, its slotUI or its linkFeature,
 * and ChooseSounds at the end. Clips are named or chosen by the trigger constants of the game's
 * classes, so a trigger sent by the game finds its animation. Positions come from the cabinet's
 * layout and from beside, which the pot and the link's counter share.
 */
namespace Pelmora.Content.S1042;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1042;
using SlotGame.Sound;

/// <summary>Builds the machine: here its pot, gauge, jackpots and trails.</summary>
sealed partial class Parade1042(Cabinet<SlotMachine1042> cabinet)
{
    /// <summary>The pot stands to the right of the reels, and the link's counter to the left.</summary>
    static readonly Vector2 beside = new(452, -120);

    /// <summary>As on the jackpots' plates.</summary>
    static readonly Tone[] gradeTones = [Tone.Red, Tone.Purple, Tone.Blue, Tone.Green, Tone.Teal, Tone.Pink];

    static readonly Color gold = Color.Hex("ffd24a");

    SlotMachine1042 Machine => cabinet.Machine;

    Theme Theme => cabinet.Theme;

    MachineSheet Sheet => cabinet.Sheet;

    Vector2 Cell => cabinet.Layout.Cell;

    Vector2 Window => cabinet.Layout.SizeOf(Sheet.MainSet);

    /// <summary>The row above the jackpots.</summary>
    float Crest => cabinet.Top + 32;

    static Sprite[] Sweets => [Art.Icon("candy", 44), Art.Icon("lollipop", 44), Art.Star(Tone.Teal), Art.TurningCoin(1)];

    public void Build()
    {
        // Order matters from here on: slotUI is made before AddPot and AddGauge fill it, and
        // AddLink runs before ChooseSounds, which reaches linkFeature.linkMerge and reads its
        // changeTime.
        Machine.feed = Machine.reelGroup.GetComponent<ReelStripFeed>()!;
        Machine.paylineIgnoreType = SlotMachine.PaylineIgnoreType.Feature1;
        Machine.jackpotDelayTime = 1.8f;
        Machine.freespinEndDelayTime = 0.5f;
        Machine.slotUI = Machine.Child<SlotUI1042>("ui");
        cabinet.BoxTitle(cabinet.Canvas).At(-262, 10);
        cabinet.AddJackpotCounts("glowing-star");
        AddSpecials();
        AddBlocks();
        AddPot();
        AddGauge();
        AddJackpotLights();
        AddTrails();
        AddMoods();
        AddLink();
        AddPopups();
        ChooseSounds();
    }

    string NameOfJackpot(int grade) => Sheet.Jackpots[grade].Name.ToUpperInvariant();

    void AddSpecials()
    {
        foreach (int id in (int[])[Sheet1042.Scatter, Sheet1042.Star, Sheet1042.Wild])
        {
            // The symbol's usual Appear look is taken off, because the figure made here plays its
            // own for that visual.
            Symbol symbol = cabinet.Symbol(id).WithoutLook(SymbolVisualType.Appear);
            SkeletonAnimation figure = symbol.AddFigure(Art.Symbol(Theme, Sheet.FindSymbol(id)!, Cell), (picture, flash) =>
            [
                new Clip("appear", 0.5f).Pulse(picture, 1.16f).Flaring(flash, 0.6f),
                new Clip("throw", 0.5f).Rocking(picture, 10, 1.18f).Flaring(flash),
                new Clip("hope", 0.4f).Rocking(picture, 6, 1.1f).Flaring(flash, 0.4f),
                new Clip(SlotMachine1042.LoopAnimation, 1.8f).Pulse(picture, 1.03f).Flaring(flash, 0.2f),
            ]);
            symbol.Plays(figure, SymbolVisualType.Appear, "appear").Plays(figure, SymbolVisualType.Etc1, "throw").Plays(figure, SymbolVisualType.Etc3, FigureLook.Looped("hope"));
        }
    }

    void AddPot()
    {
        const string Rest = "Rest";
        SlotUI1042 ui = Machine.slotUI;
        PotLook pot = new(Machine, PotArt.Basket(Theme.Main, "paper-donkey"), Theme.Accent, "candy");
        // Each reaction leads back to Rest, so that the pot is ready for the next trigger.
        ui.potAnim = pot.Root.At(beside.X, beside.Y).Scaled(0.75f).AnimateFromRest(
            pot.Rest(Rest), pot.Catch(SlotUI1042.TWINKLE_TRIGGER).Then(Rest), pot.Burst(SlotUI1042.LINK_TRIGGER).Then(Rest), pot.Burst(SlotUI1042.POT_LINK_SUPER_TRIGGER, 3).Then(Rest));
        // One clip for each step from 0 to TopPotStep, chosen by the number that goes with
        // POT_UP_TRIGGER. It fills the pile from the level of the step before to its own; step 0
        // has none before it, so Max keeps it level.
        ui.coinAnim = pot.Pile.Animate([.. Enumerable.Range(0, Sheet1042.TopPotStep + 1).Select(step =>
            pot.Holding(new Clip($"Step {step}", 0.4f), Share(Math.Max(0, step - 1)), Share(step)).When(SlotUI1042.POT_UP_TRIGGER, step))]);
        Machine.wildTrailMoveTarget = pot.Mouth;
        cabinet.AddPedestal(beside.X, -190, 130);

        // A quarter full at step 0 and full at the top: with a top step of 4, step 2 gives 0.625.
        // The float stands first, so the division is not one of integers.
        static float Share(int step) => 0.25f + 0.75f * step / Sheet1042.TopPotStep;
    }

    void AddGauge()
    {
        // The cells start at -216 and go right by 37. The title's boxes begin at 150, so ten cells
        // fit, the tenth ending at 136; a greater GaugeGoal needs another Width or Step.
        const float Width = 500, Step = 37;
        const string Rest = "Rest";
        SlotUI1042 ui = Machine.slotUI;
        RectTransform board = cabinet.Canvas.Box("gauge").At(205, Crest);
        board.Board(Theme, Width, 58);
        board.Title("SUPER", 19).At(Width / 2 - 58, 10, 84, 22);
        board.Title("FIESTA", 19).At(Width / 2 - 58, -9, 84, 22);
        ui.gauge = [.. Enumerable.Range(0, Sheet1042.GaugeGoal).Select(i =>
        {
            // The last cell, the one that completes the goal, is golden.
            Sprite pinata = Art.Icon(i == Sheet1042.GaugeGoal - 1 ? "paper-donkey:gold" : "paper-donkey", 38);
            RectTransform cell = board.Box("cell").At(34 - Width / 2 + Step * i, 1);
            // The pale silver donkey stays as the empty place; lit lies over it and is switched by
            // the cell's own two clips.
            cell.Picture(Art.Icon("paper-donkey:silver", 38)).Tinted(Color.White.WithAlpha(0.8f));
            RectTransform lit = cell.Box("lit").Hidden();
            lit.Glow(gold.WithAlpha(0.7f), 70);
            lit.Picture(pinata);
            return cell.Animate(new Clip(SlotUI1042.RESET_TRIGGER).Hide(lit), new Clip(SlotUI1042.BONUS_TRIGGER, 0.5f).Show(lit).Scale(lit, 2.2f, 1, Ease.OutBack));
        })];
        // The hit falls back to Rest, which also straightens the board; the super clip loops, and
        // so goes on until another trigger ends it.
        ui.gaugeHit = board.Animate(
            new Clip(Rest).Turn(board, 0, 0),
            new Clip(SlotUI1042.HIT_TRIGGER, 0.5f).Rocking(board, 1, 1.08f).Then(Rest),
            new Clip(SlotUI1042.POT_LINK_SUPER_TRIGGER, 0.25f).Rocking(board, 1.5f, 1.04f).Loops());
    }

    void AddJackpotLights()
    {
        // Sits on the parent that holds the plates, found through the first of them, so there must
        // be at least one plate.
        JackpotUI1042 display = Machine.jackpotUI = cabinet.JackpotPlates[0].Transform.Parent!.Add<JackpotUI1042>();
        Image[] lights = [.. cabinet.JackpotPlates.Select(plate => plate.Glow(gold, 200).Sized(230, 120).Hidden())];
        Clip sweep = new Clip(JackpotUI1042.IDLE_TRIGGER, 1.2f).Then(JackpotUI1042.STOP_TRIGGER);
        foreach ((int grade, Image light) in lights.Index())
        {
            // A wave over the plates: each light rises and fades within 0.4 seconds and starts
            // 0.12 after the one before. Six plates end at 1.1, inside the sweep's 1.2 seconds; a
            // seventh would end at 1.22.
            float start = 0.1f + 0.12f * grade;
            sweep.During(light, start, start + 0.4f).Along(light, AnimatedProperty.Alpha, (start, 0), (start + 0.2f, 0.4f), (start + 0.4f, 0));
        }

        // The hit clips are named by grade, which is the plate's index, and loop until another
        // clip takes over.
        display.animator = display.AnimateFromRest(
        [
            new Clip(JackpotUI1042.STOP_TRIGGER), sweep,
            .. lights.Select((light, grade) => new Clip(JackpotUI1042.GetJackpotHitTriggerName(grade), 0.35f).Show(light).Flaring(light).Pulse(cabinet.JackpotPlates[grade], 1.12f).Loops()),
        ]);
    }

    void AddTrails()
    {
        Machine.wildTrailRoot = Machine.Child<Transform>("sweets in the air");
        Machine.wildTrailPool = Machine.Child<Transform>("sweets").SceneObject;
        // The flight time is copied from the machine now, so a later change of wildTrailMoveTime
        // or sctTrailMoveTime does not reach the trails.
        Machine.wildTrailReference = Trail("candy", 60, Machine.wildTrailMoveTime);
        // Three trails of one kind, so that several can be in the air at once, each on its own
        // path.
        Machine.sctTrail1 = Trail("party-popper", 110, Machine.sctTrailMoveTime);
        Machine.sctTrail2 = Trail("party-popper", 110, Machine.sctTrailMoveTime);
        Machine.sctTrail3 = Trail("party-popper", 110, Machine.sctTrailMoveTime);
        Machine.sctTrailTarget = Machine.Child<Transform>("middle");

        CurveMovement Trail(string icon, float size, float seconds) => Machine.Child<CurveMovement>("trail").Hidden().With(trail =>
        {
            trail.duration = seconds;
            trail.min = 0.3f;
            trail.max = 0.7f;
            trail.animationCurve = Curves.Ease(Ease.InOutQuad);
            trail.Wake(Theme.Accent);
            trail.Sprite(Art.Icon(icon, size), SortingOrders.Effect + 1).Turning(0.8f);
        });
    }

    /// <summary>Each change of the game throws confetti over the reels, and the super link keeps a golden light.</summary>
    void AddMoods()
    {
        const float Dawn = 0.3f;
        Transform moods = cabinet.Item.Child<Transform>("moods");
        Particles confetti = moods.Spray(70, 1300, Art.Star(Tone.Pink), Art.Star(Tone.Teal), Art.Star(), Art.Icon("candy", 44)).Hidden();
        confetti.playOnAwake = true;
        confetti.shapeSize = new Vector3(260);
        confetti.startLifetime = new FloatRange(0.9f, 1.3f);
        Color warm = Color.Hex("f6b980");
        SpriteRenderer flash = moods.Sprite(Art.White(), SortingOrders.Frame - 1, "flash").Sized(Window.X, Window.Y).Tinted(warm).Hidden();

        // Night turns into day in one frame, behind this. White, or longer, it would dazzle.
        SpriteRenderer dawn = moods.Sprite(Art.White(), SortingOrders.Background + 20, "dawn").Sized(1800, 1200).Tinted(warm).Hidden();
        Animator halo = moods.PulsingFrame(gold, Window + new Vector2(30), SortingOrders.Frame + 2);
        // The intro clip calls Play by its name, so the SoundPlayer has to sit on moods, the
        // object animated here; it is added just below. The halo is shown by the two super clips.
        Machine.wholeAnimator = moods.AnimateFromRest(
            new Clip("Rest"),
            Party(SlotMachine1042.INTRO_TRIGGER).Call(0.05f, nameof(SoundPlayer.Play)),
            Party(SlotMachine1042.IDLE_TRIGGER, Dawn).During(dawn, 0, Dawn).Fade(dawn, 1, 0, end: Dawn), Party(SlotMachine1042.FREE_TRIGGER), Party(SlotMachine1042.LINK_TRIGGER),
            new Clip(SlotMachine1042.POT_LINK_SUPER_TRIGGER).Show(halo), Party(SlotMachine1042.LINK_SUPER_START_TRIGGER).Show(halo));
        Machine.introSound = moods.Add<SoundPlayer>().With(sound => sound.audioItems[0].value = Sounds.LevelUp);

        // The flash starts at 0.9 and is gone after light seconds: 0.6 as a rule, but 0.3 on the
        // way back to idle, where the dawn fades along with it.
        Clip Party(string name, float light = 0.6f) => new Clip(name, 1.5f).During(confetti, 0, 1.4f).During(flash, 0, light).Fade(flash, 0.9f, 0, end: light);
    }

    /// <summary>Those that their names would choose badly.</summary>
    void ChooseSounds()
    {
        LinkMerge1042 merge = Machine.linkFeature.linkMerge;
        Machine.bgmLinkSuper = Machine.MachineMusic(Sounds.Music(Theme, Arrangement.Bonus)).With(faster => faster.pitch = 1.12f);
        Machine.linkPopupSound = Machine.Sound(Sounds.Whoosh);
        Machine.linkSuperPopupSound = Machine.Sound(Sounds.Anticipation);
        Machine.linkEndPopupSound = Machine.Sound(Sounds.CoinShower);
        Machine.jackpotPopupSound = Machine.Sound(Sounds.PopupOpen);
        Machine.jackpotHitSound = Machine.Sound(Sounds.Alarm);
        Machine.jackpotHitFreeSound = Machine.Sound(Sounds.Alarm).With(higher => higher.pitch = 1.12f);
        Machine.nomalToLinkSound = Machine.Sound(Sounds.Transition);
        Machine.freeToNormalSound = Machine.Sound(Sounds.Transition);
        Machine.retriggerPopupEndSound = Machine.Sound(Sounds.PopupClose);
        Machine.slotUI.superGaugeSound = Machine.Sound(Sounds.LevelUp);
        Machine.slotUI.linkPotSound = Machine.Sound(Sounds.Alarm);
        Machine.linkFeature.reelStopSound = Machine.Sound(Sounds.ReelStop(Theme, 0)).With(stop => stop.volume = 0.4f);
        merge.mergeSound1 = Pitched(Sounds.Magic, 1.15f);
        merge.mergeSound2 = Pitched(Sounds.Magic, 0.9f);
        merge.mergeSound3 = Pitched(Sounds.LevelUp, 1);
        merge.normalExplod1 = Burst(1.3f);
        merge.normalExplod2 = Burst(1.1f);
        merge.normalExplod3 = Burst(0.9f);
        merge.bigReelSpin = Pitched(Sounds.ReelRun(Theme), 0.8f).With(run => run.playType = SoundPlayType.Loop);
        merge.bigMergeSound = Pitched(Sounds.Pop, 1);
        merge.resultCoinSound = Pitched(Sounds.ChestOpen, 1);
        merge.pressPlaySound = Pitched(Sounds.Boom, 1);
        merge.availableJackptEndSound = Pitched(Sounds.Unlock, 1);

        // The argument true makes the search include objects that are switched off.
        WinSoundPlayer jingles = Machine.GetComponentInChildren<WinSoundPlayer>(true)!;
        // The second box takes multiples and durations from the first one already in the list,
        // with small win sounds and a last entry of its own, so jukeboxes must not be empty here.
        // The third lasts as long as jackpotTextAnimTime.
        jingles.jukeboxes.AddRange(
        [
            new() { infos = [Jingle(0, 1.3f, Sounds.Win(Content.WinGrade.Normal)), Jingle(5, 0.45f, Sounds.Collect), Jingle(5.01f, 2.7f, Sounds.Win(Content.WinGrade.Mini))] },
            new() { infos = [.. jingles.jukeboxes[0].infos.SkipLast(1).Select(usual => Jingle(usual.multiple, usual.duration, Sounds.SmallWin(Theme))), Jingle(5, 2.7f, Sounds.Win(Content.WinGrade.Mini))] },
            new() { infos = [Jingle(0, Machine.jackpotTextAnimTime, Sounds.CoinShower)] },
        ]);

        SoundPlayer Pitched(SoundClip clip, float pitch) => merge.Sound(clip).With(sound => sound.pitch = pitch);

        // Waits out the shake: the delay is changeTime, the half second set in AddLink, so the
        // boom comes as the shaking ends.
        SoundPlayer Burst(float pitch) => Pitched(Sounds.Boom, pitch).With(sound => sound.delay = merge.changeTime);

        // CoinShower is recognised by its name and made as a plain sound, the other clips as
        // jingles.
        WinSoundInfo Jingle(float from, float seconds, SoundClip clip) => new() { multiple = from, duration = seconds, useFadeOut = true, fadeOutVol = 0.25f, sound = clip.Name == Sounds.CoinShower.Name ? jingles.Sound(clip) : jingles.Jingle(clip) };
    }
}
