/*
 * Dresses the machine's main grid: it fills in the machine's settings and gives it lights, door
 * effects, jackpot celebrations and sounds. Build is the single entry; it hangs the cabinet under
 * a stage, copies the main reel references, then runs the Add methods in turn and ends with the
 * sounds. The steps pass nothing to each other but leave their results in fields of the machine,
 * which plays them later. Arrays made per jackpot follow the order of gradeTones, from grade 0 for
 * the grand down to 3 for the mini, and arrays made per cell follow the cell numbers.
 */
namespace Pelmora.Content.S1039;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1039;
using SlotGame.Skeleton;
using SlotGame.Sound;

/// <summary>Builds the machine: here its main grid, with the lights that tease and celebrate.</summary>
sealed partial class Castle1039(Cabinet<SlotMachine1039> cabinet)
{
    /// <summary>Above the pumpkins, whose cells each add a little: their points, the doors, and what covers a whole grid.</summary>
    const int PointsOrder = 90, DoorOrder = 91, CoverOrder = 96;

    /// <summary>As on the jackpots' plates.</summary>
    static readonly Tone[] gradeTones = [Tone.Red, Tone.Purple, Tone.Blue, Tone.Green];

    static readonly Color ghostly = Color.Hex("7de8ff"), magic = Color.Hex("d07aff"), candlelight = Color.Hex("ffd24a");

    /// <summary>All that the zoom moves.</summary>
    readonly Transform stage = cabinet.Machine.Child<Transform>("stage");

    /// <summary>
    /// Stays null until AddCabinetLight has run, so a step that reads it has to come later in
    /// Build.
    /// </summary>
    Transform cabinetLight = null!;

    SlotMachine1039 Machine => cabinet.Machine;

    Theme Theme => cabinet.Theme;

    MachineSheet Sheet => cabinet.Sheet;

    Vector2 Cell => cabinet.Layout.Cell;

    /// <summary>
    /// Size of the whole main grid, from which the halo around it takes its own size.
    /// </summary>
    Vector2 Window => cabinet.Layout.SizeOf(Sheet.MainSet);

    Vector2 Center => cabinet.Layout.Center;

    public void Build()
    {
        // The zoom has the stage as its one target, so the cabinet must hang below it to move
        // along.
        cabinet.Item.Transform.SetParent(stage, false);
        Machine.useLineFormatSummary = true;
        Machine.summary = "EACH PUMPKIN POINT PAYS {0}";
        Machine.summaryLines = Sheet.Lines.Length;
        Machine.paylineIgnoreType = SlotMachine.PaylineIgnoreType.Feature1;
        // Takes the reel group as it is now, so this reference keeps to the main grid even if
        // reelGroup is later given another value. The strip feed has to sit on the same object;
        // the exclamation mark only quiets the compiler.
        Machine.mainReelGroup = Machine.reelGroup;
        Machine.mainReelStripFeed = Machine.reelGroup.GetComponent<ReelStripFeed>()!;
        Machine.stickyContainer = cabinet.Item.Child<Transform>("held pumpkins");
        Machine.linkHitAnimationTime = 1.6f;

        // The machine has a pause of its own for its link, so it sets this one as well.
        Machine.regularBigwinHitDelayTime = 1.2f;
        // Copied from the value set just above, so the two pauses stay equal at 1.2 seconds; a new
        // value belongs in that line, before this one.
        Machine.bigwinHitDelayTime = Machine.regularBigwinHitDelayTime;

        // The link plays on grids of its own, beside the hidden main one.
        Machine.MayLack(Proofs.SamePicture);
        cabinet.Item.GetComponentInChildren<Paylines>(true)!.lineType = Paylines.LineType.Default;
        cabinet.AddMascot("ghost", false, 170);
        cabinet.AddMascot("black-cat", true, 170, pedestal: 130);
        AddSymbols();
        AddZoom();
        AddMysteries();
        AddAnticipation();
        AddCabinetLight();
        AddFullMatch();
        AddDisplay();
        AddLink();
        AddEffects();
        AddTransition();
        AddPopups();
        ChooseSounds();
    }

    /// <summary>
    /// Cells count row by row from the top left, and the ones in the formula center a grid of three
    /// by three. Cell 5 has column 2 and row 1, which gives (1, 0): the right end of the middle
    /// row. Cell 0 gives (-1, 1). The size then turns these steps into distances.
    /// </summary>
    static Vector2 PlaceOf(int cell, Vector2 size) => new Vector2(cell % Sheet1039.Side - 1, 1 - cell / Sheet1039.Side) * size;

    static Color ColorOf(Tone tone) => Shades.Of(tone).Main.ToColor();

    /// <summary>
    /// Gives one light per cell, with the cell's number as its index. Each is 6 smaller than the
    /// cell both ways, so a cell of 164 by 130 gets a light of 158 by 124 and neighbours don't
    /// touch.
    /// </summary>
    static Animator[] AddCellLights(Component parent, Color color, Vector2 size) =>
    [
        .. Enumerable.Range(0, Sheet1039.Cells).Select(cell =>
            parent.PulsingFrame(color, size - new Vector2(6), SortingOrders.Frame + 1).At(PlaceOf(cell, size).X, PlaceOf(cell, size).Y)),
    ];

    /// <summary>
    /// Puts the figure in hidden and returns its player, so nothing is seen until the player's
    /// object is switched on. The player starts with the figure's own first animation.
    /// </summary>
    static SkeletonPlayer AddPlayer(Figure figure, Component parent, int order, bool loops = false)
    {
        SkeletonPlayback shown = figure.PutInto(parent, order).Hidden();
        SkeletonPlayer player = shown.Add<SkeletonPlayer>();
        player.animationName = shown.initialAnimation;
        player.loop = loops;
        return player;
    }

    void AddZoom()
    {
        ZoomInOut1039 zoom = Machine.zoomInOut = Machine.Child<ZoomInOut1039>("zoom");
        zoom.useZoom = true;
        // Only what hangs below the stage moves with the zoom; the list names no other target.
        zoom.zoomTargets = [new() { target = stage }];
        zoom.moveRateX = zoom.moveRateY = -0.08f;
        zoom.zoomScale = 1.05f;
        zoom.emphasisScale = 1.03f;
    }

    void AddMysteries()
    {
        Machine.mysteryContainer = cabinet.Item.Child<Transform>("opened doors");
        // One light per cell, kept under the same container as the opened doors.
        Machine.mysteryAreas = AddCellLights(Machine.mysteryContainer, magic, Cell);
        Machine.mysteryOpenDuration = DoorTime;
        // A door of the feature rattles before it opens, so its time is the sum of both.
        // ChooseSounds delays the opening sound by the same RattleTime, which keeps the sound on
        // the moment of opening.
        Machine.mysteryFeatureOpenDuration = RattleTime + DoorTime;
        Machine.mysteryHitDelay = 0.2f;
        Machine.mysteryFailDelay = 0.05f;
    }

    /// <summary>
    /// Adds one light for each jackpot symbol, in the jackpot's color, and after these a last one
    /// for the pumpkins.
    /// </summary>
    void AddAnticipation()
    {
        const int MatchTeasedFrom = 6;
        ReelEffect effect = Machine.mainReelEffect = cabinet.Item.Child<ReelEffect>("anticipation");
        effect.reelGroup = Machine.reelGroup;
        foreach ((int grade, Tone tone) in gradeTones.Index())
        {
            ReelEffectPreset match = AddPreset(ColorOf(tone), Sheet1039.Cells);
            // Jackpot symbols count down from the grand one, so grade 2 is GrandSymbol - 2. The
            // second id counts toward the same run.
            match.triggerSymbols = [new() { id = $"{Sheet1039.GrandSymbol - grade}" }, new() { id = SlotMachine1039.SYMBOL_M_NORMAL }];
            match.appearInaRow = match.useMinCount = true;
            match.minCount = MatchTeasedFrom;
        }

        // The machine counts the pumpkins itself.
        AddPreset(Theme.Accent, SlotMachine1039.LINK_TRIGGER_COUNT - 1);
        Machine.linkReelEffectDuration = 0.7f;
        Machine.linkReelEffectLastDuration = 2;

        // Adds the preset to the effect and hands back the same entry, so that the caller can set
        // its trigger symbols and counts afterwards.
        ReelEffectPreset AddPreset(Color color, int startCount)
        {
            // Here each cell is a reel of its own: there are as many enabled columns as cells, and
            // just one row.
            effect.presets.Add(new()
            {
                template = effect.AnticipationLight(Theme with { Accent = color }, Cell, 0),
                controlPositionY = true,
                duration = 1.5f,
                hideDelay = AnticipationParts.FarewellTime,
                startCount = startCount,
                overPaylineOnly = false,
                enabledColumns = [.. Enumerable.Repeat(true, Sheet1039.Cells)],
                enabledRows = [true],
            });
            return effect.presets[^1];
        }
    }

    void AddCabinetLight()
    {
        const string Rest = "Rest";
        Transform light = stage.Child<Transform>("cabinet light").At(Center.X, Center.Y);
        // Reaches 42 beyond the window on each side. It starts hidden and with no alpha, so a clip
        // has to show it before it can glow.
        SpriteRenderer halo = light.Halo(SortingOrders.Frame + 1).Sized(Window.X + 84, Window.Y + 84).Tinted(candlelight.WithAlpha(0)).Hidden();
        cabinetLight = light;
        // The emphasis and light clips run once and go on to Rest, which hides the halo again. The
        // other two repeat, and the hit clip does so while its flag holds.
        Machine.machineLight = light.Animate(
            new Clip(Rest).Hide(halo),
            Flicker(SlotMachine1039.ANIM_EMPHASIS, 1.2f, 3).Then(Rest),
            Flicker(SlotMachine1039.ANIM_LIGHT, 2, 2).Then(Rest),
            Flicker(SlotMachine1039.ANIM_WAIT, 0.9f, 1).Loops(),
            Flicker("Hit", 0.25f, 1).Loops().While(SlotMachine1039.ANIM_HIT));

        DimPanel dim = Machine.linkDimPanel = stage.Child<DimPanel>("night");
        // Sorted four steps below the reels' ground, so it darkens what lies behind the reels and
        // leaves them bright.
        dim.targetList = [dim.Sprite(Art.White(), SortingOrders.ReelGround - 4).Sized(1700, 1100).Tinted(Color.Hex("10042a").WithAlpha(0.6f))];

        // Each flash takes two steps, up and down, so the alpha starts and ends at 0 and a loop
        // closes without a jump. With 1.2 seconds and 3 flashes there are 7 keys, 0.2 seconds
        // apart: 0, 1, 0, 1, 0, 1, 0. The number of flashes must be at least 1, as it is divided
        // by.
        Clip Flicker(string name, float seconds, int times) =>
            new Clip(name, seconds).Show(halo).Along(halo, AnimatedProperty.Alpha, [.. Enumerable.Range(0, 2 * times + 1).Select(i => (seconds * i / (2 * times), i % 2 * 1f))]);
    }

    void AddFullMatch()
    {
        Transform holder = cabinet.Item.Child<Transform>("full match");
        // One hidden player per grade, with the picture of that grade's symbol in front of turning
        // rays. The index is the grade, so the order must stay that of gradeTones and of the
        // sheet's jackpots.
        Machine.fullMachingSkeletons = [.. gradeTones.Select((tone, grade) =>
        {
            Transform parts = SceneObject.Blueprint("match").Transform;
            SpriteRenderer rays = parts.Light(Art.Rays(), ColorOf(tone), 620, 0);
            SpriteRenderer hero = parts.Sprite(Art.Icon(Theme.IconOf(Sheet.FindSymbol(Sheet1039.GrandSymbol - grade)!), 300), 1, "hero").At(0, 36);
            // The duration is read once, while building; a later change of it would not reach this
            // clip or the title's.
            Clip rise = new Clip("Rise", Machine.fullMatchDuration).Popping(hero).Popping(rays).Turn(rays, 0, 60, Ease.Linear);
            return AddPlayer(new Figure($"match {grade}", parts).Moves(rise), holder, CoverOrder);
        })];

        RectTransform title = cabinet.Canvas.Box("full match").At(Center.X, Center.Y - 130);
        title.Burst(40, 1100, Art.TurningCoin(1), Art.Icon("candy", 56));
        title.Board(Theme, 470, 116);
        title.Label("ALL NINE MATCH", 24).At(0, 27, 300, 30);
        // The four names lie on the same spot of one board, again indexed by grade.
        Machine.fullMatchTitles = [.. gradeTones.Select((tone, grade) =>
            title.Picture(LinkEffects.Words($"{Sheet.Jackpots[grade].Name.ToUpperInvariant()} JACKPOT", 420, 66, tone)).At(0, -14).SceneObject)];
        Machine.fullMatchTitleAnimator = title.Hidden().Animate(new Clip("Show", Machine.fullMatchDuration).Popping(title));
    }

    /// <summary>Those that their names would choose badly.</summary>
    void ChooseSounds()
    {
        // Used at once below, so the link feature has to be in place by now; that is one reason to
        // keep the sounds at the end of Build.
        LinkFeature1039 link = Machine.linkFeature;
        Machine.bgmLinkBonanaza = Machine.MachineMusic(Sounds.Music(Theme, Arrangement.Feature));
        Machine.sfxLinkStartLoop = Looping(Sounds.CountUp).With(counting => counting.depth = 1);
        Machine.longSpinLink = Looping(Sounds.Anticipation);
        // The same clip as for the link, about two semitones higher, so that the ear can tell the
        // two waits apart.
        Machine.longSpinJackpot = Looping(Sounds.Anticipation).With(higher => higher.pitch = 1.12f);
        Machine.sfxFullMatcheLongspin = Machine.Sound(Sounds.Magic);
        Machine.sfxMysteryAppear = Machine.Sound(Sounds.Slam).With(knock => knock.volume = 0.35f);
        Machine.sfxOpenMysteryFocus = Machine.Sound(Sounds.Lightning);
        Machine.sfxOpenMysteryFocsuEnd = Machine.Sound(Sounds.ChestOpen).With(opening => opening.delay = RattleTime);
        Machine.sfxLinkJackpotAddon = Machine.Sound(Sounds.WildLand);
        Machine.sfxLinkFullAppear = Machine.Sound(Sounds.LevelUp);
        Machine.sfxIntro = Machine.Sound(Sounds.Transition);
        Machine.sfxCong = Machine.Sound(Sounds.CoinShower);
        Machine.sfxOutro = Machine.Sound(Sounds.Whoosh);
        link.sfxAppearSpecial = link.Sound(Sounds.Magic);
        link.sfxAppearUnlock = link.Sound(Sounds.ScatterLand(3));
        link.sfxAppearFull = link.Sound(Sounds.LevelUp);
        link.sfxSumReady = link.Sound(Sounds.Magic);
        link.sfxSum = link.Sound(Sounds.Fly);
        link.sfxMultiplier = link.Sound(Sounds.Lightning);
        link.sfxReadyToCollectA = link.Sound(Sounds.Alarm);
        link.sfxReadyToCollectB = link.Sound(Sounds.Whoosh);
        link.sfxJackpot = link.Sound(Sounds.Alarm);
        link.sfxJackpotUILight = link.Sound(Sounds.Magic);
        link.sfxJackpotPopup = link.Sound(Sounds.PopupOpen);
        link.sfxReelStop = link.Sound(Sounds.ReelStop(Theme, 0)).With(stop => stop.volume = 0.4f);
        Machine.AddFreeJingles();

        // Gives a sound the settings that the loops share. A caller's own With comes after it and
        // so can override them.
        SoundPlayer Looping(SoundClip clip) => Machine.Sound(clip).With(sound =>
        {
            sound.playType = SoundPlayType.Loop;
            sound.overlap = false;
            sound.volume = 0.5f;
            sound.fadeOut = 0.1f;
        });
    }
}
