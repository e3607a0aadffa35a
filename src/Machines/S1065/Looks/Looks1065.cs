/*
 * Builds what the player sees and hears of this machine: the bundle joins the sheet and a theme
 * with a builder and a layout. The builder passes one cabinet through a chain of steps, here and
 * in the classes for the windows, the wheel and the picks, and they create scene objects and hang
 * them on fields of the shared machine. Movement is written as named clips. Where the next clip
 * depends on a number, Leads joins the clips through an integer named Step, so clip names and
 * numbers must stay in line.
 */
namespace Pelmora.Content.S1065;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1065;
using SlotGame.Popup;
using SlotGame.UI;
using static Pelmora.Content.S1065.Art1065;

/// <summary>Genie's Four Wishes: beside the reels stands a lamp, out of whose smoke the genie grows.</summary>
public static class Looks1065
{
    /// <summary>
    /// The last argument sets the layout: the free-spin set, Sets[1], gets small cells of 84 by 71,
    /// while the base cells are 126 by 120. Their centre moves 84 to the left and 50 down, which
    /// leaves the right side to the lamp.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1065>(Sheet1065.Sheet, new Theme("Genie's Four Wishes")
    {
        Scenery = Scenery.Desert,
        Time = TimeOfDay.Night,
        Shape = CabinetShape.Arch,
        Frame = FrameStyle.Gold,
        Ground = ReelGround.Stars,
        Typeface = Typeface.Regal,
        Letters = LetterSet.Jewels,
        Weather = Weather.Sparkles,
        Mood = Mood.Desert,
        Main = Color.Hex("4424a0"),
        Accent = Magic,
        Seed = 65,
        Hero = "genie + diya-lamp:gold@right",
        Without = Unasked.Signal | Unasked.ScatterSounds,
        Icons = new()
        {
            ["Princess"] = "desert-queen",
            ["Tiger"] = "tiger-face",
            ["Camel"] = "camel",
            ["Monkey"] = "monkey-face",
            ["Amphora"] = "amphora",
            ["Genie"] = Genie,
            ["Palace"] = "castle:gold",
            ["Sapphire"] = Sapphire,
        },
    }, cabinet =>
    {
        SlotMachine1065 machine = cabinet.Machine;
        // AddLamp later hangs the lamp beneath this same item, so switching off normalReel takes
        // the lamp with it.
        machine.normalReel = cabinet.Item.SceneObject;
        machine.firstSetSymbolList = "1,6,2,21,21,8,11,12,3,9,21,4,5,1,7";
        machine.machineItemsStopType = SlotMachine.MachineItemsStopType.Sequence;
        machine.jackpotHitDelayTime = 1.4f;

        // Whoever comes back sees the first screen.
        machine.MayLack(Proofs.SamePicture);
        machine.AddFreeJingles();
        AddSymbolLooks(cabinet);
        AddJackpots(cabinet);
        AddLamp(cabinet);
        AddTeases(cabinet);
        Windows1065.Add(cabinet);
        Wheel1065.Add(cabinet);
        Picks1065.Add(cabinet);
        AddPopups(cabinet);
    }, layout => layout.WithCell(Sheet1065.Sheet.Sets[1], 84, 71) with { Cell = new(126, 120), Center = new(-84, -50) });

    /// <summary>Arrives with a short flash, so that what it feeds answers at once.</summary>
    internal static MovableEffect Trail(this Component parent, Sprite picture, float size, float seconds) =>
        parent.Flight(picture, Magic, size, seconds).With(trail => trail.presets[0].endDuration = 0.12f).Hidden();

    static void AddSymbolLooks(Cabinet<SlotMachine1065> cabinet)
    {
        cabinet.AddLook(Sheet1065.Scatter, SymbolVisualType.Etc2, Pose.Glow);
        cabinet.AddLooks(Sheet1065.Wild, SymbolVisualType.Etc1, Pose.Appear, Pose.Appear);

        // In the small windows of free spins the pictures fill their cells, and the held wilds stand on gold.
        foreach (SymbolSheet sheet in cabinet.Sheet.Symbols)
        {
            // Each symbol gets a second renderer with its idle picture, entered in the Idle group
            // at FREE_SYMBOL_INDEX. Every symbol of the sheet therefore needs an Idle group with
            // an element at that index; a missing group or element throws here, while the cabinet
            // is built.
            Symbol symbol = cabinet.Symbol(sheet.Id);
            SpriteRenderer free = symbol.Sprite(Art.Symbol(cabinet.Theme, sheet, cabinet.Layout.Cell).Idle, SortingOrders.Symbol, "free");
            free.MaskInteraction = MaskInteraction.VisibleInside;
            // The gold lies one sorting order behind the picture. At 138 it is wider than the cell
            // of 126, so held wilds side by side leave no gap, and the mask cuts it at the edge of
            // the window.
            if (sheet.Id == Sheet1065.Wild)
                free.Sprite(Art.White(), SortingOrders.Symbol - 1, "gold").Sized(138, cabinet.Layout.Cell.Y).Tinted(Gold).MaskInteraction = MaskInteraction.VisibleInside;
            Array.Find(symbol.visualGroups, group => group.visualType == SymbolVisualType.Idle)!.elements[MultiReelFeatureItem1065.FREE_SYMBOL_INDEX].spriteRenderer = free;
        }
        Symbol sapphire = cabinet.Symbol(Sheet1065.Sapphire);
        sapphire.Add<JackpotSymbol1065>().jackpotNumText = [sapphire.Letters("", 58, SortingOrders.WinningSymbol + 8).At(0, 8, 80, 64)];
    }

    static void AddJackpots(Cabinet<SlotMachine1065> cabinet)
    {
        // The cabinet stands to the left, so the plates shrink to stay between it and the banners.
        const float Fit = 0.84f;
        // This is -84, the centre of the base cells; the plates follow it if the layout moves.
        float middle = cabinet.Layout.Center.X;
        JackpotHUD normal = cabinet.Machine.GetComponentInChildren<JackpotHUD>(true)!.At(middle, 182).Scaled(Fit);
        cabinet.Machine.normalJackpotHUD = Dress(cabinet, normal);
        RectTransform name = cabinet.BoxTitle(normal);
        // The title is placed inside the shrunken plates, so dividing by Fit undoes their scale.
        // For x, 84 / 0.84 = 100, which shrinks back to 84 and cancels the plates' -84: the title
        // stands in the middle of the screen at full size.
        name.At(-middle / Fit, -174 / Fit).Scaled(1 / Fit);
        // Dress takes the plates from the cabinet and not from its argument, so the order counts:
        // the normal display is dressed before this one is made.
        cabinet.Machine.freeJackpotHUD = Dress(cabinet, cabinet.AddJackpots(0, 256, 916));
    }

    /// <summary>
    /// Gives a jackpot display its own component, a canvas group for fading it as a whole, and one
    /// animator for each plate.
    /// </summary>
    static JackpotHUD1065 Dress(Cabinet<SlotMachine1065> cabinet, JackpotHUD plates)
    {
        JackpotHUD1065 display = plates.Add<JackpotHUD1065>();
        display.canvasGroup = plates.Add<CanvasGroup>();
        display.jackpotHud = plates;
        // The plates come with the top jackpot first, and grade counts down from there: with
        // TopJackpot at 9, grade 0 is labelled 9 and grade 4 is labelled 5. Reverse then puts the
        // lowest jackpot first, so index 0 in jackpotAni belongs to the smallest number of
        // sapphires.
        display.jackpotAni = [.. cabinet.JackpotPlates.Select((plate, grade) =>
        {
            plate.Picture(Art.Icon(Sapphire, 22)).At(56, 15);
            plate.Label($"{Sheet1065.TopJackpot - grade}", 21).At(37, 14);
            plate.GetComponentInChildren<Text>()!.At(-14, 13);
            Image light = plate.Glow(Gold).Sized(260, 120).Hidden();
            return plate.AnimateFromRest(new Clip("Idle"), new Clip("Hit", 0.5f).Show(light).Fade(light, 0.8f, 0.2f).Pulse(plate, 1.12f).Loops());
        }).Reverse()];
        return display;
    }

    static void AddLamp(Cabinet<SlotMachine1065> cabinet)
    {
        const int Order = SortingOrders.Frame + 10;
        SlotMachine1065 machine = cabinet.Machine;
        // As a child of the cabinet's item the lamp comes and goes with the base reels.
        Pot1065 pot = machine.pot = cabinet.Item.Child<Pot1065>("lamp").At(456, -128);
        SpriteRenderer glow = pot.Light(Art.Glow(), Magic.WithAlpha(0.4f), 260, Order);
        // The parts are nested: the smoke hangs on the spout and the genie on the smoke. Scaling
        // the smoke therefore scales and moves the genie too, and a pulse of the spout reaches
        // both.
        Transform spout = pot.Child<Transform>("spout").At(-83, 32), smoke = spout.Child<Transform>("smoke");
        smoke.Sprite(Smoke(), Order + 1).Swaying(3, 2.2f);
        Transform genie = smoke.Child<Transform>("genie").At(88, 176);
        genie.Sprite(Art.Icon(Genie, 180), Order + 2).Floating(6, 2.2f);
        smoke.Sparkles(120, 160, 5).At(80, 110).SortingOrder = Order + 3;
        Transform body = pot.Child<Transform>("body");
        body.Sprite(Lamp(), Order + 4).Scaled(0.8f);
        // Starts fully transparent and lies above the other parts of the lamp; the clips below
        // raise its alpha for a moment.
        SpriteRenderer flash = pot.Light(Art.Glow(), Color.White.WithAlpha(0), 260, Order + 5);
        Particles coins = pot.CoinFountain(40, 800).Hidden();
        coins.SortingOrder = Order + 3;
        pot.pot = body.SceneObject;

        // Level 0 counts too, so there is one more rest state than TopLevel.
        int[] steps = [.. Enumerable.Range(0, Sheet1065.Pot.TopLevel + 1)];
        // The clip outlasts the machine's hitPotDuration by half a second, and the genie's way
        // home is timed from this end.
        float end = machine.hitPotDuration + 0.5f;
        // Save, Up and Hit run into the short clip "step", from which the Step number picks the
        // rest to settle in. Each rest also clears what Hit may leave behind: coins, flash, tilt
        // and the genie's place. Sizes multiply through the nesting: at step 2 the smoke has 0.61
        // and the genie 0.7 of it, about 0.43. Hit's positions are in hundredths, so 0.88 and 1.76
        // are the genie's place at 88, 176. Its tilt swings between 8 and -8 and is back at 0
        // after 0.84 seconds.
        pot.ani = pot.Animate(
        [
            new Clip("step", 0.01f),
            .. steps.Select(step => new Clip($"rest {step}", 2).Loops().Hide(coins).Fade(flash, 0, 0).Turn(body, 0, 0).Move(genie, default, default).Pulse(body, 1.02f)
                .Scale(smoke, 0.35f + 0.13f * step, 0.35f + 0.13f * step).Scale(genie, step == 0 ? 0 : 0.5f + 0.1f * step, step == 0 ? 0 : 0.5f + 0.1f * step)
                .Along(glow, AnimatedProperty.Alpha, (0, 0.2f), (1, 0.3f + 0.12f * step), (2, 0.2f))),
            new Clip("Save", 0.35f).Pulse(body, 1.12f).Fade(flash, 0.7f, 0).Then("step"),
            new Clip("Up", 0.7f).Pulse(body, 1.2f).Pulse(spout, 1.3f).Fade(flash, 1, 0).Then("step"),
            new Clip("Hit", end).Show(coins).Fade(glow, 1, 1).Fade(flash, 1, 0, end: 1).Scale(smoke, 1, 1).Scale(genie, 1, 2.3f, Ease.OutBack, 0.6f, 1.3f)
                .Along(genie, AnimatedProperty.AnchoredX, (0, 0.88f), (0.6f, 0.88f), (1.3f, -3.4f), (end - 0.1f, -3.4f), (end, 0.88f))
                .Along(genie, AnimatedProperty.AnchoredY, (0, 1.76f), (0.6f, 1.76f), (1.3f, 0.6f), (end - 0.1f, 0.6f), (end, 1.76f))
                .Along(body, AnimatedProperty.RotationZ, [.. Enumerable.Range(0, 13).Select(i => (i * 0.07f, i % 12 == 0 ? 0f : i % 2 * 16 - 8))]).Then("step"),
        ]);

        // In free spins the lamp is away.
        pot.ani.keepsState = true;
        // Each rest can be reached from "step" and from the other rests, so a changed level shows
        // even when no clip was played. A rest doesn't lead to itself, as that would start it
        // again and again while Step stays the same.
        foreach (int step in steps)
            foreach (string from in steps.Where(other => other != step).Select(other => $"rest {other}").Append("step"))
                pot.ani.Leads(from, $"rest {step}", "Step", step);

        machine.trailEffectRoot = machine.Child<Transform>("wild trails").SceneObject;
        // Half a second of flight, to which Trail adds its short end of 0.12 seconds.
        machine.trailEffect = machine.Trail(Art.Star(Tone.Teal), 54, 0.5f);
        machine.sfxHitPot = machine.Sound(Sounds.ChestOpen);
    }

    /// <summary>The genie crosses the reels on his carpet before a good result; stars rain before a big win.</summary>
    static void AddTeases(Cabinet<SlotMachine1065> cabinet)
    {
        // Both the clip and the signal below take their times from this value, so the ride and its
        // announcement stay in step.
        const float Seconds = 1.8f;
        SlotMachine1065 machine = cabinet.Machine;
        SignalEffect signals = machine.Child<SignalEffect>("signals");
        // The outer object is the one the signal switches on, so it starts hidden; the clip moves
        // the inner rider and leaves the outer one in place.
        Transform flight = signals.Child<Transform>("carpet ride").Hidden(), rider = flight.Child<Transform>("rider");
        rider.Light(Art.Glow(), Magic, 420, SortingOrders.Effect);
        rider.Sprite(Carpet(Tone.Red), SortingOrders.Effect + 1).At(0, -110).Transform.LocalScale = new(2, 0.6f, 1);
        rider.Sprite(Art.Icon(Genie, 260), SortingOrders.Effect + 2).At(0, 14);
        Particles dust = rider.Sparkles(260, 120, 60).At(0, -90);
        // Sparkles stay where they were born while the rider flies on, which draws a tail. In
        // local space they would travel along with him.
        dust.useWorldSpace = true;
        dust.SortingOrder = SortingOrders.Effect;
        // The rider crosses from right to left, from 9.6 to -9.6. He covers 9 units in the first
        // half second, only 1.6 in the 0.8 seconds over the middle, and then hurries off, so he is
        // readable just where the reels are.
        flight.Animate(new Clip("Ride", Seconds)
            .Along(rider, AnimatedProperty.AnchoredX, (0, 9.6f), (0.5f, 0.6f), (Seconds - 0.5f, -1), (Seconds, -9.6f))
            .Along(rider, AnimatedProperty.AnchoredY, (0, -1.4f), (0.6f, 0.1f), (1.1f, -0.3f), (Seconds, 1.4f)));
        signals.spinList = [new() { id = "carpet ride", duration = Seconds, lifeTime = Seconds - 0.3f, target = flight.SceneObject, sound = signals.Sound(Sounds.Whoosh), conditions = [new()] }];
        machine.sfxMistery = machine.Sound(Sounds.Magic);

        // A coin fountain whose pictures are exchanged for stars and gems; it stays hidden until
        // the machine shows it as beforeBigwinEffect.
        Particles stars = machine.CoinFountain(46, 1350).At(0, -380).Hidden();
        stars.sprites = [Art.Star(Tone.Teal), Art.Star(), Art.Gem(Tone.Blue)];
        stars.SortingOrder = SortingOrders.Effect;
        machine.beforeBigwinEffect = stars.SceneObject;
    }

    static void AddPopups(Cabinet<SlotMachine1065> cabinet)
    {
        cabinet.AddStartPopup<FreeStartPopup1065>(SlotMachine1065.POPUP_FREE_START, "FREE SPINS", card =>
        {
            // The card's own number gives way to ready-made ones, but its parent is kept as the
            // place where they stand.
            Transform medal = card.Number.Hidden().Transform.Parent!;
            card.Popup.freeSpinTextType = FreeSpinPopup.FreeSpinTextType.None;
            // One object for each count above zero, in the sheet's order. The filter shifts the
            // positions: counts of 0, 0, 8 would leave a single object at index 0, so an index
            // here is not an index into Counts.
            card.Popup.freeSpinNumObjectList =
                [.. cabinet.Sheet.FreeSpins!.Counts.Where(spins => spins > 0).Select(spins => medal.Number($"{spins}", 150).At(0, 4, 200, 170).Breathing(0.06f, 1.2f).SceneObject)];
            card.Caption.Content = "WITH WILD REELS IN UP TO 4 WINDOWS";
        });
        cabinet.AddResultPopup<FreeEndPopup1065>(SlotMachine1065.POPUP_FREE_END, "TOTAL WIN", card => card.Popup.totalWinText = WireCount(card, 2.4f));

        // One step for each jackpot and one more for exceeding the top: with five jackpots and the
        // top at 9, the steps run from 5 to 10.
        int[] steps = [.. Enumerable.Range(Sheet1065.LeastJackpot, cabinet.Sheet.Jackpots.Length + 1)];
        JackpotPopup1065 jackpot = new Cards(cabinet.Theme, false, cabinet.Sheet).Jackpot<JackpotPopup1065>(SlotMachine1065.POPUP_JACKPOT, card =>
        {
            JackpotPopup1065 popup = card.Popup;
            popup.jackpotCoinText = WireCount(card, 4);
            popup.linePayObject = card.Front.Label("LINE WINS INCLUDED", 26).At(0, -196).SceneObject;
            // Six sounds, as many as there are steps; the top jackpot and the step beyond it share
            // the fanfare.
            popup.sfxOpen = [.. new[] { Sounds.LevelUp, Sounds.FreeSpinsEnd, Sounds.Win(Content.WinGrade.Big), Sounds.Win(Content.WinGrade.Huge) }.Select(clip => popup.Sound(clip)), card.Fanfare, card.Fanfare];
            Text more = card.Front.Title("MORE THAN 9 SAPPHIRES!", 44).At(0, -262).Hidden();
            Component[] grades = [.. card.Grades.targets.Select(grade => grade.Transform)];
            // Each step shows one grade and then goes on to "Climb". Below the top the button is
            // there from the start, as at 8; at 9 it never comes in this clip; at 10 the line
            // about more than 9 sapphires appears as well. EntryOf has to give a valid index into
            // the grades for step 10 too.
            card.States.AddRange(steps.Select(step => new Clip($"step {step}", 0.2f).Fade(card.Show.Stage, 0, 1).ShowOnly(grades, grades[JackpotHUD1065.EntryOf(step)])
                .During(card.Button, step < Sheet1065.TopJackpot ? 0 : Moments.Never).During(more, step > Sheet1065.TopJackpot ? 0 : Moments.Never).Then("Climb")));
        });
        // Only the steps listed above have a way out of "Open" here, so Step must hold one of them
        // when the popup opens.
        foreach (int step in steps)
            jackpot.ani.Leads("Open", $"step {step}", "Step", step);
        cabinet.AddPopup(jackpot);
    }

    /// <summary>
    /// Connects a counting popup with its card and returns the counter, which the caller stores in
    /// the field its popup type uses.
    /// </summary>
    static SetNumberPlayer WireCount<T>(Card<T> card, float seconds) where T : CountingPopup1065, new()
    {
        card.Popup.ani = card.Animator;
        card.Popup.closeButton = card.Button;
        card.Popup.winTextDuration = seconds;
        // The popup closes by itself four seconds after the count ends: at 6.4 seconds for the
        // free-spin total and at 8 for a jackpot.
        card.AutoCloser.duration = seconds + 4;
        // Close is called by name from within the clip; nameof keeps that name right when the
        // method is renamed.
        card.States.Add(new Clip("Skip", 0.1f).Call(0.05f, nameof(card.Popup.Close)));
        return card.Number.Counting(seconds);
    }
}
