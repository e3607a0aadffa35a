/*
 * Builds the wheel feature: a stage with three prize wheels, the boards and counters around them,
 * and the popups that open and close it. AddWheels wires stage, wheels, indicator, particles and
 * sounds into the machine and its WheelBonus1038, which drive them through animator parameters and
 * triggers. AddHud must run after AddWheels, since it finds the stage through machineAnim and
 * hangs the counters under its ground. AddPopups makes three cards whose buttons call back into
 * SlotPopups1038. Jackpot grades index the names, tones and text lists throughout, so these must
 * keep one order.
 */
namespace Pelmora.Content.S1038;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1038;

/// <summary>The three wheels, what counts beside them, and their popups.</summary>
partial class Looks1038
{
    /// <summary>
    /// Base of the feature's drawing order. Offsets stack upwards from it: the stand at -3, rays at
    /// -2, bulbs and outline at +1, coins at +3, the HUD at +5, the LEVEL UP banner at +6, popups
    /// at +15 and the rockets at +18.
    /// </summary>
    const int WheelOrder = SortingOrders.Effect + 30;
    const float WheelSize = 520, WheelY = -26, SideX = 430;
    /// <summary>
    /// Indexed by jackpot grade, so it needs an entry for each grade on the sheet; with these four,
    /// a grade above 3 would be out of range.
    /// </summary>
    static readonly Tone[] jackpotTones = [Tone.Red, Tone.Purple, Tone.Blue, Tone.Green];

    static string JackpotName(int grade) => Sheet1038.Sheet.Jackpots[grade].Name.ToUpperInvariant();

    /// <summary>
    /// Levels count from 1 and the sheet's array from 0. A wedge's Prize has three meanings: on the
    /// jackpot level it is a grade, elsewhere 0 leads a level up and a positive number is a
    /// multiple of the bet. On level 1 a Prize of 5 at an even index becomes "5X" in blue, at an
    /// odd one in teal.
    /// </summary>
    static Wedge[] WedgesOf(int level) => [.. Sheet1038.Wedges[level - 1].Select((wedge, i) =>
        level == Sheet1038.JackpotLevel ? new Wedge(JackpotName(wedge.Prize), jackpotTones[wedge.Prize])
        : wedge.Prize == 0 ? new Wedge("UP", Tone.Gold, level == 1 ? "up-arrow" : "crown")
        : new Wedge($"{wedge.Prize}X", level == 1 ? i % 2 == 0 ? Tone.Blue : Tone.Teal : i % 2 == 0 ? Tone.Red : Tone.Purple))];

    static void AddWheels(Cabinet<SlotMachine1038> cabinet)
    {
        const float Speed = 0.95f, Entry = 2.7f;
        SlotMachine1038 machine = cabinet.Machine;
        Color gold = Color.Hex("ffd24a");
        RectTransform stage = cabinet.Stages.Box("wheel stage"), ground = cabinet.AddStageGround(stage, cabinet.Theme.InFeature).Hidden();
        // Wheel fades the ground in over 0.5 seconds. Reel keeps it until 0.4, fades it out by 0.9
        // and then goes on to Rest without a further call.
        machine.machineAnim = stage.AnimateFromRest(
            new Clip("Rest"), new Clip("Wheel", 0.5f).Show(ground).Fade(ground, 0, 1), new Clip("Reel", 0.9f).Show(ground).Fade(ground, 1, 0, start: 0.4f).Then("Rest"));
        // These are made without a period, so they wait until code sets them off, unlike the two
        // rockets below.
        machine.wheelStartFireworks = [.. new[] { -400, 0, 400 }.Select(x => Fireworks(machine, x, 120, WheelOrder + 8))];
        Transform rockets = machine.Child<Transform>("rockets").Hidden();
        machine.wheelBGFX = rockets.SceneObject;
        // The rockets loop by themselves once their hidden parent is shown. Periods of 1.1 and 0.8
        // seconds keep the sides from firing together; they coincide only every 8.8 seconds.
        Fireworks(rockets, -SideX, 60, WheelOrder + 18, 1.1f);
        Fireworks(rockets, SideX, 60, WheelOrder + 18, 0.8f);

        WheelBonus1038 bonus = machine.wheelBonus = machine.Child<WheelBonus1038>("wheels").At(0, WheelY);
        Transform zoom = bonus.Child<Transform>("zoom"), frame = zoom.Child<Transform>("frame").Hidden();
        bonus.frameRoots = [zoom];
        bonus.wheelBGFX = frame.Light(Art.Rays(), gold, 860, WheelOrder - 2).Turning(8).Hidden().SceneObject;
        frame.Sprite(Stand(), WheelOrder - 3, "stand").At(0, -WheelSize * 0.28f);
        // Index i holds the wheel of level i + 1, and bonus.wheels is filled in the same order.
        // The clips below rely on it too.
        PrizeWheel[] wheels = [.. new[] { Liberty, "eagle", "crown" }.Select((hub, i) => new PrizeWheel(frame, WheelSize, WedgesOf(i + 1), hub, order: WheelOrder))];
        foreach (PrizeWheel wheel in wheels)
        {
            wheel.Root.Hidden();
            bonus.wheels.Add(wheel.Outer.Wheel);
            wheel.Outer.Wheel.speedChangeTime = 0.5f;
            wheel.Outer.Wheel.decelerateSpinCount = 2;
            // The braking time is worked out from the speed, the number of turns and the entry
            // slope. The 2 repeats decelerateSpinCount, Speed goes into wheelSpeeds, and Entry is
            // the slope with which both deceleration curves start, so change them together.
            wheel.Outer.Wheel.decelerateTime = PrizeWheel.Variation(Speed, 2, Entry).decelerateTime;
        }
        bonus.wheelSpeeds = [Speed];
        // One creeps into its wedge, the other nearly leaves it and falls back.
        bonus.decelerateAnimation = [new(new CurveKey(0, 0, 0, Entry), new CurveKey(1, 1)), new(new CurveKey(0, 0, 0, Entry), new CurveKey(0.85f, 1.015f), new CurveKey(1, 1))];
        bonus.hitEndDelay = bonus.hitBeforeDelay = bonus.indicatorAnimDuration = 0.35f;
        bonus.WheelUpDuration = 1.8f;
        // Setting Level to 2 enters "level 2", which shows the frame and the second wheel while
        // the frame grows and turns upright in 0.7 seconds. The trigger Out, bound in the loop
        // below, leads from there to "leave 2", which shrinks the frame and returns to Rest. The
        // clip names are the link between the two, so they must match.
        bonus.wheelAnim = bonus.AnimateFromRest(
        [
            new Clip("Rest"),
            .. wheels.Select((wheel, i) => new Clip($"level {i + 1}", 0.7f).Show(frame).Show(wheel.Root).Scale(frame, 0.2f, 1, Ease.OutBack).Turn(frame, 90, 0).When("Level", i + 1)),
            .. wheels.Select((wheel, i) => new Clip($"leave {i + 1}", 0.4f).Show(frame).Show(wheel.Root).Scale(frame, 1, 0, Ease.InBack).Then("Rest")),
        ]);
        for (int level = 1; level <= wheels.Length; level++)
            bonus.wheelAnim.OnTrigger("Out", $"level {level}", $"leave {level}");

        Transform indicator = frame.Child<Transform>("indicator");
        // One outline serves all three wheels, yet its angle comes from the first wheel's number
        // of wedges, so the three need equally many. It reaches from radius 52 to 241.8 on a wheel
        // 520 wide.
        SpriteRenderer outline = indicator.Sprite(WedgeArt.Outline(WheelSize * 0.1f, WheelSize * 0.465f, Sheet1038.Wedges[0].Length), WheelOrder + 1).Hidden();
        outline.SharedMaterial = LightParts.Shining();
        // Here Level is the phase of a stop, not the wheel's level: 1 while turning, with the
        // outline hidden, 2 for a beating outline, 3 for one that fades out in 0.8 seconds, 4 for
        // the pulse on payment.
        bonus.indicator = indicator.AnimateFromRest(
            new Clip("turning").When("Level", 1), new Clip("stopped", 0.2f).Show(outline).Beating(outline).Loops().When("Level", 2),
            new Clip("shown", 0.8f).Show(outline).Fade(outline, 1, 0, Ease.InQuad).When("Level", 3), new Clip("paid").Show(outline).Pulse(outline, 1.1f).When("Level", 4));
        bonus.indicatorParticle = Fireworks(frame, 0, WheelSize * 0.52f, WheelOrder - 1);
        bonus.dotHitParticle = frame.Burst(18, 600).With(coins => coins.playOnAwake = false);
        bonus.dotSpinParticle = frame.Sparkles(WheelSize, WheelSize, 20).With(sparks => sparks.playOnAwake = false);
        bonus.dotHitParticle.SortingOrder = bonus.dotSpinParticle.SortingOrder = WheelOrder + 3;
        Transform dots = frame.Child<Transform>("dots");
        // The half step keeps the topmost point free: bulbs stand at 7.5 degrees, 22.5 and so on.
        // Sine for x and cosine for y count clockwise from the top, on a radius of 254.8.
        SpriteRenderer[] bulbs = dots.Bulbs(
            Enumerable.Range(0, 24).Select(i => (i + 0.5f) * MathF.Tau / 24).Select(angle => new Vector2(MathF.Sin(angle), MathF.Cos(angle)) * WheelSize * 0.49f), gold, WheelOrder + 1);
        // Idle and Spin run a light around the ring, while Hit folds the 24 bulbs into one clip so
        // that they beat together.
        bonus.dotAnim = dots.Animate(new Clip("Idle", 1.5f).Chasing(bulbs), new Clip("Spin").Chasing(bulbs), bulbs.Aggregate(new Clip("Hit", 0.2f), (clip, bulb) => clip.Beating(bulb)).Loops());

        Image banner = cabinet.AddCanvas(bonus, WheelOrder + 6).Headline("LEVEL UP", "ffd84a", "d01818", 640, 170).Hidden();
        banner.Animate(new Clip("Show", 0.4f).Scale(banner, 0, 1, Ease.OutBack));
        bonus.WheelUpText = banner.SceneObject;
        bonus.spinSound = bonus.Sound(Sounds.Whoosh);
        bonus.lastSpinSound = bonus.Sound(Sounds.Anticipation);
        bonus.indicatorSound1 = bonus.Sound(Sounds.Collect);
        bonus.indicatorSound2 = bonus.wheelUpSound = bonus.Sound(Sounds.LevelUp);
        bonus.indicatorSound3 = bonus.Sound(Sounds.Alarm);
        // Machine and bonus hold the same sound here, so a change to it is heard in both places.
        bonus.wheelChangeSound = machine.scatterSound5 = bonus.Sound(Sounds.Transition);
        machine.scatterSound1 = machine.Sound(Sounds.ScatterLand(2));
        machine.scatterSound2 = machine.Sound(Sounds.Flip);
        machine.scatterSound3 = machine.Sound(Sounds.Magic);
        machine.scatterSound4 = machine.Sound(Sounds.Boom);
    }

    /// <summary>Two steel legs from the hub to the quay.</summary>
    static Sprite Stand() => Art.Draw(new Picture("liberty-wheel-stand", 560, 300, c =>
    {
        Shades steel = Shades.Of(Tone.Blue), gold = Shades.Of(Tone.Gold);
        using SKPath legs = Shapes.Svg("M262 4 H298 L534 270 H552 V296 H456 V270 H478 L280 44 L82 270 H104 V296 H8 V270 H26 Z");
        c.Draw(legs, Ink.Around(steel.Edge, 5));
        c.Draw(legs, Ink.Down(0, 296, steel.Light, steel.Main, steel.Dark));
        // The gold blocks cover the feet of the path: 56 ± 48 gives 8 to 104, and 504 ± 48 gives
        // 456 to 552.
        foreach (float x in (ReadOnlySpan<float>)[56, 504])
            c.Box(new SKRect(x - 48, 270, x + 48, 296), 5, Ink.Down(270, 296, gold.Shine, gold.Main, gold.Dark));
    }));

    static void AddHud(Cabinet<SlotMachine1038> cabinet)
    {
        Theme theme = cabinet.Theme;
        SlotMachineHUD1038 hud = cabinet.Machine.hud = cabinet.AddCanvas(cabinet.Machine, WheelOrder + 5).Box("hud").Add<SlotMachineHUD1038>();
        hud.normalHUD = Boards("reels", hud.normalJackpotTexts, 306, 192, true);
        hud.wheelHUD = Boards("wheel", hud.wheelBoardJackpotTexts, SideX, 236, true);
        hud.jackpotHUD = Boards("jackpot wheel", hud.jackpotBoardJackpotTexts, SideX, 236, false);

        // The counters come and go with the wheel's stage.
        RectTransform counters = cabinet.Machine.machineAnim.Transform.FindChild("ground")!.Box("counters");
        Image turns = counters.Picture(ThemeArt.Medal(theme), 220, 220).At(-SideX - 20, -70), bets = counters.Picture(ThemeArt.Medal(theme), 220, 220).At(SideX + 20, -70);
        hud.spinCountText = turns.Number("12", 96).At(0, 16);
        Text left = turns.Label("SPINS LEFT", 23).At(0, -48), last = turns.Title("LAST\nSPIN", 52).Hidden(), done = turns.Title("WELL\nDONE", 48).Hidden();
        // Last decides what the medal says: 0 keeps SPINS LEFT, while the two constants of
        // SlotMachineHUD1038 replace it with LAST SPIN or WELL DONE.
        hud.spinCountAnimator = turns.AnimateFromRest(
            new Clip("counting").When("Last", 0),
            new Clip("last", 0.5f).Hide(left).Show(last).Pulse(last).Loops().When("Last", SlotMachineHUD1038.LastSpin),
            new Clip("paid").Hide(left).Show(done).Scale(done, 0, 1, Ease.OutBack).When("Last", SlotMachineHUD1038.LastSpinPaid));
        hud.multiplierText = bets.Number("100", 90).At(0, 16, 140, 96);
        bets.Label("X YOUR BET", 23).At(0, -48);
        hud.multiplierAnimator = bets.AnimateFromRest(new Clip("rest"), new Clip("counting", 0.2f).Pulse(bets).Loops().While("Hit"));

        Image score = hud.Picture(ThemeArt.Plaque(theme), 440, 110).At(0, -302).Hidden();
        score.Label("BONUS WIN", 19).At(0, 27);
        hud.bottomScoreText = score.Number("100,000,000", 48).At(0, -10, 380, 52).ShowsTotal();
        hud.bottomScore = score.Animate(new Clip("In").Scale(score, 0, 1, Ease.OutBack), Leaving(score).Scale(score, 1, 0));

        // Fills texts in order of grade and returns the board's animator. A rolling board has both
        // pages at one height and shows one at a time through the clips Gm and Mm. The other sets
        // its second page 84 lower, shows both together and has In instead.
        Animator Boards(string name, List<Text> texts, float x, float y, bool rolls)
        {
            RectTransform look = hud.Box(name).Hidden();
            RectTransform[] pages = [look.Box("great").At(0, y), look.Box("small").At(0, rolls ? y : y - 84)];
            for (int grade = 0; grade < cabinet.Sheet.Jackpots.Length; grade++)
            {
                // Grades 0 and 1 go left and right on the first page, 2 and 3 left and right on
                // the second.
                Image plate = pages[grade / 2].Picture(Art.JackpotPlate(theme, grade), 196, 62).At(grade % 2 == 0 ? -x : x, 0).Scaled(1.22f);
                plate.Label(JackpotName(grade), 15).At(0, 13);
                texts.Add(plate.Number("0", 25).At(0, -7, 160, 29));
            }
            Clip leave = Leaving(look).Fade(look, 1, 0);
            return rolls ? look.Animate(Page("Gm", 0), Page("Mm", 1), leave) : look.Animate(new Clip("In").Fade(look, 0, 1), leave);

            // The fade from 1 to 1 restores the opacity that the Out clip took to 0; without it a
            // board that had left would stay invisible.
            Clip Page(string state, int page) =>
                new Clip(state).Fade(look, 1, 1).ShowOnly(pages, pages[page]).Along(pages[page], AnimatedProperty.ScaleY, (0, 0), (0.2f, 1.1f), (0.3f, 1));
        }

        // The helper sits on the part and has that same part as its target, called at 0.29
        // seconds. Callers add the visible change to the clip they get back, so it should be
        // finished by then.
        static Clip Leaving(Component part) => new Clip("Out").Call(0.29f, part.Add<AnimationEventHelper1038>().With(helper => helper.target = part.SceneObject).DeactvieTargetObject);
    }

    static void AddPopups(Cabinet<SlotMachine1038> cabinet)
    {
        // A copy with a gold accent for the popups; the cabinet's own theme keeps its red.
        Theme theme = cabinet.Theme with { Accent = Color.Hex("ffd24a") };
        SlotPopups1038 popups = cabinet.Machine.popups = cabinet.AddCanvas(cabinet.Machine, WheelOrder + 15).Box("popups").Add<SlotPopups1038>();
        popups.dimmed = popups.Picture(Art.White(), 1800, 1000).Tinted(Color.Hex("020618").WithAlpha(0.72f));
        popups.startPopupSound = popups.Sound(Sounds.FreeSpinsStart);

        RectTransform root = popups.Box("start");
        InnerCard start = new(root, theme, "WHEEL BONUS", "START");
        start.Button.Click(popups.CloseWheelStart);
        start.Coins.Hidden();
        start.Body.Picture(Art.Icon(Liberty, 170)).At(-190, 14);
        start.Body.Picture(Art.Icon("ferris-wheel", 160)).At(190, 14).Swaying();
        popups.wheelSpinText = start.Body.Number("12", 140).At(0, 40);
        start.Body.Label("SPINS", 40).At(0, -50);
        start.Body.Label("ARROWS LEAD UP TO THE JACKPOT WHEEL", 24).At(0, -108);
        popups.wheelStart = root.Animate(start.Open("Open"));

        root = popups.Box("result");
        InnerCard result = new(root, theme, "WHEEL WIN", "COLLECT");
        result.Button.Click(popups.CloseWheelResult);
        popups.wheelResulCoinsText = InnerCard.Sum(result.Body).ShowsTotal();
        RectTransform count = result.Body.Box("count").At(0, 44), bets = count.Box("bets");
        popups.wheelResulMulText = bets.Number("100", 84).Right().At(-30, 0, 200, 90);
        bets.Label("X YOUR BET", 42).Left().At(-14, 0);
        Text jackpot = count.Title("+ JACKPOT", 44).At(0, -48).Hidden();
        // While jackpot is set, the bet line stands 24 higher to make room for "+ JACKPOT" below
        // it. Start and end of the move are equal, so it jumps there at once.
        popups.wheelResultCount = count.AnimateFromRest(new Clip("plain"), new Clip("both").Show(jackpot).Move(bets, new(0, 24), new(0, 24)).While("jackpot"));
        popups.congratuParticles = [result.Coins];
        popups.wheelResult = root.Animate(result.Open("Open"), result.Out("Out"));

        root = popups.Box("jackpot");
        InnerCard won = new(root, theme, "JACKPOT", "COLLECT");
        won.Button.Click(popups.CloseWheelJackpot);
        RectTransform[] grades = [.. cabinet.Sheet.Jackpots.Select((_, grade) =>
        {
            RectTransform box = won.Body.Box(JackpotName(grade));
            box.Picture(Art.Ribbon(jackpotTones[grade]), 320, 76).At(0, 44).Scaled(1.6f).Title(JackpotName(grade), 46).At(0, 6);
            popups.jackpotCoinTexts.Add(InnerCard.Sum(box));
            return box;
        })];
        popups.jackpotParticles = [won.Coins, Fireworks(won.Body, -420, 120, 0, 0.7f), Fireworks(won.Body, 420, 120, 0, 0.9f)];
        // Wait keeps the card invisible until Grade is known. Each grade's clip bears its box's
        // name, by which the transitions below find it, so the jackpot names must differ from one
        // another and from Wait and Out.
        popups.jackpots = root.Animate([new Clip("Wait").Fade(won.Body, 0, 0), .. grades.Select(box => won.Open(box.Name).ShowOnly(grades, box)), won.Out("Out")]);
        foreach ((int grade, RectTransform box) in grades.Index())
            popups.jackpots.Leads("Wait", box.Name, "Grade", grade, -1);
    }
}
