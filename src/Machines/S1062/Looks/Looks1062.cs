/*
 * Assembles the whole machine: the bundle joins the sheet, a theme, a build callback and a layout
 * callback. The build callback sets the machine's own fields first, then creates the mode control,
 * and then lets the Add methods make one area each: reels and small games, jackpots, modes, pot,
 * teases and win panel. These methods return nothing; they work by storing what they build in
 * fields of the machine and of its mode control, which the game logic uses later. Games1062
 * supplies the small games, Art1062 the candy pictures and PopupLooks1062 the popups.
 */
namespace Pelmora.Content.S1062;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Machine.S1062;
using SlotGame.UI;

/// <summary>Candy Pop Lane: a sweet stall under an awning, with a glass bowl of candies beside it.</summary>
public static class Looks1062
{
    /// <summary>The jackpots keep to the awning's width, clear of the banners beside it.</summary>
    const float PlateScale = 0.89f;

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1062>(Sheet1062.Sheet, new Theme("Candy Pop Lane")
    {
        Scenery = Scenery.Candy,
        Time = TimeOfDay.Day,
        Shape = CabinetShape.Awning,
        Frame = FrameStyle.Candy,
        Ground = ReelGround.Pastel,
        Letters = LetterSet.Candy,
        Mood = Mood.Sweet,
        Main = Color.Hex("e04a9a"),
        Accent = Color.Hex("8af0ff"),
        Seed = 62,
        Hero = "lollipop + candy@right",
        Without = Unasked.Wipe | Unasked.SecondLook | Unasked.Signal | Unasked.Music | Unasked.ScatterSounds,
        Icons = new()
        {
            ["Cake"] = "birthday-cake",
            ["Cupcake"] = "cupcake",
            ["Doughnut"] = "doughnut",
            ["Ice Cream"] = "soft-ice-cream",
            ["Chocolate"] = "chocolate-bar",
            ["Cookie"] = "cookie",
            ["Lollipop"] = "lollipop",
            ["Gingerbread House"] = "house:bronze + candy@right",
        },
    }, cabinet =>
    {
        SlotMachine1062 machine = cabinet.Machine;
        machine.includeFeatureToLineWin = true;
        machine.saveSymbolsBeforeFreespins = false;
        machine.winCoinDuration = 1.3f;
        machine.feed = machine.reelGroup.GetComponent<ReelStripFeed>()!;
        machine.defaultStrip = cabinet.Sheet.MainSet.Strips[0];
        machine.candyPopSFX = machine.Sound(Sounds.Pop);
        machine.candyGoldPopSFX = machine.Sound(Sounds.ChestOpen);
        machine.candyResultSFX = machine.Sound(Sounds.Collect);
        machine.beforeBigWinSFX = machine.Sound(Sounds.Magic);
        machine.candyPotSFX = [machine.Sound(Sounds.Boom), machine.Sound(Sounds.CoinShower)];

        // The cells of a small game that hold nothing come back with other symbols.
        machine.MayLack(Proofs.SamePicture);
        // Has to exist before the methods below, since AddReelAreas through AddWinPanel all store
        // their parts in it.
        machine.backgroundControl = machine.Child<BackgroundControl1062>("modes");
        Symbols1062.Add(cabinet);
        AddReelAreas(cabinet);
        AddJackpots(cabinet);
        AddModes(cabinet);
        AddPot(cabinet);
        AddTeases(cabinet);
        AddWinPanel(cabinet);
        PopupLooks1062.Add(cabinet);
    }, layout => layout.WithCell(Sheet1062.Sheet.Sets[3], 136 * 5 / 6f, 126) with { Cell = new(136, 126), Center = new(-64, -44) });

    static void AddReelAreas(Cabinet<SlotMachine1062> cabinet)
    {
        SlotMachine1062 machine = cabinet.Machine;
        BackgroundControl1062 modes = machine.backgroundControl;
        Games1062 games = new(cabinet);
        // Relies on the cabinet having a child of exactly this name; without it the build stops
        // here on null.
        modes.normalReelGroup = cabinet.Item.Transform.FindChild("ground")!.SceneObject;
        modes.spinMatchReelGroup = (machine.spinMatchMiniGame = games.AddSpinMatch()).SceneObject;
        modes.collectWinReelGroup = (machine.collectWinMiniGame = games.AddCollectWin()).SceneObject;
        modes.upgradeWinReelGroup = (machine.upgradeWinMiniGame = games.AddUpgradeWin()).SceneObject;
        modes.majorWinWinReelGroup = (machine.majorWinMiniGame = games.AddMajorWin()).SceneObject;
    }

    static void AddJackpots(Cabinet<SlotMachine1062> cabinet)
    {
        SlotMachine1062 machine = cabinet.Machine;
        RectTransform top = cabinet.Canvas.Box("top");
        JackpotHUD plates = machine.jackpotHUD = machine.GetComponentInChildren<JackpotHUD>(true)!;
        plates.Scaled(PlateScale).Transform.SetParent(top, false);
        cabinet.BoxTitle(top);
        // The mode control gets the box rather than the plates, so whatever it does to the box
        // covers the title as well.
        machine.backgroundControl.jackpotHUD = top.SceneObject;
        machine.benefitJackpotHUD = plates.AddLocks();
        // One animator per plate, in the order of JackpotPlates, so a plate's index is also the
        // index of its animator.
        machine.jackpotAnimator = [.. cabinet.JackpotPlates.Select(plate =>
        {
            Image light = plate.Glow(Color.Hex("ffd24a"), 1).Sized(320, 150).Hidden();
            return light.Transform.Parent!.AnimateFromRest(new Clip("Idle"), new Clip("Win", 0.4f).Show(light).Fade(light, 0.9f, 0.2f).Loops());
        })];
        // Plates 3 and 4 must be the minor and the mini one, as the clips are tied to them by
        // position alone.
        machine.jackpotHudAnimator = plates.Animate(new Clip("Rest"), new Clip("Minor", 0.8f).Pulse(cabinet.JackpotPlates[3], 1.25f), new Clip("Mini", 0.8f).Pulse(cabinet.JackpotPlates[4], 1.25f));
    }

    static void AddModes(Cabinet<SlotMachine1062> cabinet)
    {
        SlotMachine1062 machine = cabinet.Machine;
        BackgroundControl1062 modes = machine.backgroundControl;
        Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);
        SpriteRenderer dusk = modes.Sprite(Art.Background(cabinet.Theme.InFeature, cabinet.Layout.Screen.X, cabinet.Layout.Screen.Y), SortingOrders.Background, "dusk").Hidden();
        modes.normalBg = [Toggle(machine.GetComponentInChildren<Backdrop>(true)!, true)];
        modes.freeBg = [Toggle(dusk.Add<Backdrop>(), false)];
        Transform lights = cabinet.Item.Child<Transform>("lights");
        // Makes a halo for one mode and a clip that shows it. The small games' names count from 1,
        // so game 0 is "MG01" and game 3 is "MG04"; "Normal" shows no halo.
        Clip Lit(string name, Tone tone) =>
            new Clip(name).Show(lights.Halo(SortingOrders.Frame + 1).Sized(window.X + 84, window.Y + 84).Tinted(Shades.Of(tone).Light.ToColor()).Twinkling(0.45f, 1.4f).Hidden());
        modes.machineAnimator = lights.AnimateFromRest([new Clip("Normal"), Lit("Free", Tone.Gold), .. Symbols1062.Games.Select((game, i) => Lit($"MG0{i + 1}", game.Tone))]);
        modes.collectWinBGM = modes.MachineMusic(Sounds.Music(cabinet.Theme, Arrangement.Bonus));

        WinSoundPlayer jingles = modes.winSoundPlayer = machine.GetComponentInChildren<WinSoundPlayer>(true)!;
        // Goes to the end of the list, so its index depends on how many jukeboxes the player
        // already has.
        jingles.jukeboxes.Add(new() { infos = [new() { duration = 1, sound = jingles.Sound(Sounds.SmallWin(cabinet.Theme)).With(sound => sound.pitch = 1.26f) }] });

        Wipe wipe = cabinet.AddWipe();
        Clip back = wipe.Pass("Back", 0.1f);
        wipe.Root.Animate(back);
        machine.changeModeEffect = wipe.Root.Hidden().SceneObject;
        machine.beforeChangeModeEffectDuration = Wipe.Shut;
        // The two durations add up to the full length of the clip. The mode thus changes at the
        // moment the wipe is shut, and the rest of the time is left for opening it again.
        machine.afterChangeModeEffectDuration = back.Seconds - Wipe.Shut;

        DisplayToggle Toggle(Component shown, bool isOn) => modes.Child<DisplayToggle>("toggle").With(toggle =>
        {
            toggle.isOn = isOn;
            toggle.ActivationToggleItem.targetObject = shown.SceneObject;
        });
    }

    static void AddPot(Cabinet<SlotMachine1062> cabinet)
    {
        // Shared by pot, stand and name, which must stay in one column.
        const float PotX = 388;
        SlotMachine1062 machine = cabinet.Machine;
        PotLook look = new(machine, Art1062.Bowl(), Color.Hex("ff9ad8"), "candy");
        Transform corner = machine.Child<BottomAnchor>("corner").Transform;
        look.Root.At(PotX, -140).Scaled(0.78f).SetParent(corner, false);
        corner.Sprite(Art1062.Stand(), SortingOrders.Display - 24, "stand").At(PotX, -236);
        corner.Letters("MYSTERY POT", 26, SortingOrders.Display - 23, Fonts.White).At(PotX, -229, 144, 30);
        look.Fountain.sprites = Candies();
        CandyPot1062 pot = machine.backgroundControl.pot = look.Root.Add<CandyPot1062>();
        machine.backgroundControl.potTransform = look.Mouth;
        // Runs from 0 up to and including the top step, hence the + 1.
        int[] steps = [.. Enumerable.Range(0, Sheet1062.TopPotStep + 1)];
        // "Idle" and "Upgrade" last 0.01 s and serve as junctions to the clips of the current
        // step. "Hit" drains the pot from full to empty. "Fake" shakes the body with keys every
        // 0.09 s: odd keys turn it to 6 degrees, even ones to -6, and keys 0 and 10 to 0, so it
        // starts and ends upright. Each "to" clip fills from the step below and returns to "Idle",
        // which leads on to the resting clip.
        pot.animator = look.Root.Animate(
        [
            new Clip("Idle", 0.01f).Hide(look.Fountain), new Clip("Upgrade", 0.01f), look.Catch("Save").Then("Idle"), look.Holding(look.Burst("Hit", 2.4f), 1, 0),
            new Clip("Fake", 0.9f).Along(look.Body, AnimatedProperty.RotationZ, [.. Enumerable.Range(0, 11).Select(i => (i * 0.09f, i % 10 == 0 ? 0f : i % 2 * 12 - 6))]).Then("Idle"),
            .. steps.Select(step => look.Holding(look.Rest($"step {step}"), Height(step), Height(step))),
            .. steps.Select(step => look.Holding(look.Catch($"to {step}"), Height(step - 1), Height(step)).Then("Idle")),
        ]);
        // The step number decides the way out of both junctions, so it should be set before either
        // is entered. A number above the top step has no clip to go to.
        foreach (int step in steps)
            pot.animator.Leads("Idle", $"step {step}", CandyPot1062.STEP_POT_INT_NAME, step).Leads("Upgrade", $"to {step}", CandyPot1062.STEP_POT_INT_NAME, step);

        MovableEffect flight = machine.potTrailEffect = machine.Flight(Art.Glow(), Color.Hex("ff9ad8")).Hidden();
        // Hides the flight's first picture while the preset still points to it; further down the
        // candy trail takes its place there.
        flight.presets[0].movableEffect!.Hidden();
        PotTrail1062 trail = flight.Child<PotTrail1062>("candy");
        // In world space the sparks stay where they were born, so they trail behind the moving
        // candy.
        trail.Sparkles(30, 30, 50).With(sparks => (sparks.useWorldSpace, sparks.SortingOrder) = (true, SortingOrders.Effect));
        // State i takes its name from flavour i and its picture from candy i, which match because
        // both lists come from Art1062.Flavours.
        trail.ani = trail.OneOf([.. Art1062.Flavours.Select(tone => $"{tone}")], (place, i) => place.Sprite(Candies()[i], SortingOrders.Effect + 1).Scaled(0.6f).Turning(1.2f))
            .Switching(PotTrail1062.CNADY_COLOR_INT_NAME);
        flight.presets[0].movableEffect = trail;
        machine.potTrailEffectRoot = machine.Child<Transform>("trails").SceneObject;

        // The share of the pot that is full at a step. With a top step of 4, step 0 gives 0.2 and
        // step 4 gives 1. The clip "to 0" asks for step -1, which gives 0, an empty pot.
        static float Height(int step) => (step + 1f) / (Sheet1062.TopPotStep + 1);
    }

    static void AddTeases(Cabinet<SlotMachine1062> cabinet)
    {
        SlotMachine1062 machine = cabinet.Machine;
        Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);
        machine.dimmedPanel = cabinet.Item.Sprite(Art.White(), SortingOrders.Frame - 2, "mystery dim").Sized(window.X, window.Y).Tinted(Color.Hex("30083000"));
        SignalEffect signals = machine.Child<SignalEffect>("signals");
        // The shower fills both delays of the mystery spin. They are read once, while building, so
        // changing the fields later does not retime it.
        float seconds = machine.setMisteryReelDelay + machine.setAfterMisteryReelDelay;
        signals.spinList = [new() { id = "mystery", duration = seconds, lifeTime = 0, target = Shower("MYSTERY\nSPIN", seconds), sound = signals.Sound(Sounds.Magic), conditions = [new()] }];
        machine.backgroundControl.beforeBigWinObject = Shower("SWEET!", machine.beforeBigWinDelay);

        SceneObject Shower(string words, float length)
        {
            // Only the body is scaled by the clip. The candies hang on the outer object, so they
            // keep their size while the words grow and shrink.
            Transform shower = cabinet.Item.Child<Transform>("shower").Hidden(), body = shower.Child<Transform>("body");
            Particles candies = shower.CoinFountain(40, 1300).At(0, -330);
            candies.sprites = Candies();
            candies.startSize = new FloatRange(60, 100);
            candies.SortingOrder = SortingOrders.Effect + 1;
            body.Light(Art.Rays(), Color.Hex("ff9ad8"), 700, SortingOrders.Effect).Turning();
            body.Letters(words, 110, SortingOrders.Effect + 2);
            // The fourth key lies 0.2 s before the end and must come after the one at 0.4 s, so
            // the length has to be more than 0.6 s.
            shower.Animate(new Clip("Show", length).Along(body, AnimatedProperty.Scale, (0, 0), (0.25f, 1.15f), (0.4f, 1), (length - 0.2f, 1.05f), (length, 0)));
            return shower.SceneObject;
        }
    }

    static void AddWinPanel(Cabinet<SlotMachine1062> cabinet)
    {
        // The component sits on the box and its root is the plate inside, so hiding the plate
        // leaves the panel itself active.
        FeatureWinPanel1062 panel = cabinet.Machine.backgroundControl.winPanel = cabinet.Canvas.Box("feature win").Add<FeatureWinPanel1062>();
        Image plate = panel.Picture(Art.Plate(Tone.Pink), 456, 112).At(158, 56).Hidden();
        panel.root = plate.SceneObject;
        plate.Picture(Art.Pill(Tone.Purple), 400, 64).At(0, -18);

        // All there is to see in it until something is won.
        for (int i = -1; i <= 1; i++)
            plate.Picture(Art.Icon("candy", 46)).At(i * 74, -18).Tinted(Color.White.WithAlpha(0.35f));
        // Heading and amount share the place at (0, 26), as SetWin shows one or the other.
        panel.winImage = plate.Headline("CANDY WIN", "8af0ff", "e04a9a", 230, 44).At(0, 26);
        panel.winCoinText = plate.Label("+1,000,000", 30).At(0, 26, 300, 36);
        panel.totalWinCoinText = plate.Number("1,000,000,000", 48).At(0, -18, 340, 52);
        // The clip's name must equal the panel's private trigger constant, so a change to one
        // needs the same change to the other.
        panel.ani = plate.Animate(new Clip("Rest"), new Clip("Win", 0.3f).Pulse(panel.totalWinCoinText, 1.15f));
    }

    /// <summary>
    /// Builds a new list on each call, in the order of Art1062.Flavours.
    /// </summary>
    static List<Sprite> Candies() => [.. Art1062.Flavours.Select(Art1062.Wrapped)];
}
