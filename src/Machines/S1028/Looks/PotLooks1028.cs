/*
 * Builds the pot on the roof, the flight of wilds into it, the board of coins and the jackpot
 * popup, and wires them into Pot1028, WildCollector1028 and PotBonus1028. Add runs the steps in
 * order, and the pot comes first because the collector and the bonus take it from the machine. A
 * jackpot's grade is an index from 0 that tones, plates, coin faces and popup names share. Clip
 * and parameter names have to match the strings that Pot1028 and PotBonus1028 play.
 */
namespace Pelmora.Content.S1028;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1028;

/// <summary>The pot on the roof, the wilds' way into it, and its board of coins.</summary>
static class PotLooks1028
{
    /// <summary>
    /// The position is the jackpot's grade, and the length sets how many plates, coin faces and
    /// popup names are made, so there must be a jackpot on the sheet for each entry.
    /// </summary>
    static readonly Tone[] tones = [Tone.Red, Tone.Purple, Tone.Blue, Tone.Green];

    public static void Add(Cabinet<SlotMachine1028> cabinet)
    {
        SlotMachine1028 machine = cabinet.Machine;
        machine.jackpotWinType = JackpotWinType.Feature;
        // Sets machine.pot, which the collector and the bonus read below.
        AddPot(cabinet);

        WildCollector1028 collector = machine.wildCollector = machine.Child<WildCollector1028>("wild flights");
        collector.pot = machine.pot;
        WildEffect1028 flight = collector.moveEffectTemplate = machine.Child<WildEffect1028>("wild flight").Hidden();
        flight.curve = flight.Add<CurveMovement>();
        // Looping turns the burst into a trail, and world space leaves the sparks behind where
        // they were shed instead of dragging them along with the ingot.
        flight.particles = [Looks1028.Sparks(flight, 30).With(trail => trail.loop = trail.useWorldSpace = true)];
        flight.Streak(26);
        SpriteRenderer ingot = flight.Sprite(Art.Icon(Looks1028.Ingot, 80), SortingOrders.Effect + 1);
        // The clip outlasts the move by 0.1 seconds, in which the ingot shrinks from half size to
        // nothing at the pot's mouth.
        flight.Animate(new Clip("Fly", flight.durationMove + 0.1f).Along(ingot, AnimatedProperty.Scale, (0, 0.6f), (0.25f, 1.1f), (flight.durationMove, 0.5f), (flight.durationMove + 0.1f, 0)));

        PotBonus1028 bonus = machine.potBonus = machine.Child<PotBonus1028>("pot bonus");
        bonus.pot = machine.pot;
        // These replace the bonus's own defaults. After the last pick has turned, ShowMatchingCoin
        // now takes 1.2 + 1.2 + 0.5 = 2.9 seconds.
        bonus.potIntroDuration = 1.4f;
        bonus.coinFlipDuration = bonus.pickCompletedDelay = 1.2f;
        bonus.madeDelay = 0.5f;
        machine.bgmPot = machine.MachineMusic(Sounds.Music(cabinet.Theme, Arrangement.Bonus));
        AddBoard(cabinet, bonus);
        AddPopup(cabinet, bonus);
    }

    static string NameOf(int grade) => Sheet1028.Sheet.Jackpots[grade].Name.ToUpperInvariant();

    static void AddPot(Cabinet<SlotMachine1028> cabinet)
    {
        const float Smallest = 0.44f;
        float y = cabinet.Top - 24;
        // Scale and height start at the low ends of the ranges set below. They have to agree,
        // because UpdatePotLevel returns early at level 0 and would not correct them.
        Pot1028 pot = cabinet.Machine.pot = cabinet.Machine.Child<Pot1028>("roof").At(0, y).Scaled(Smallest);
        PotLook look = new(pot, Vessel(), cabinet.Theme.Accent, Looks1028.Ingot);
        pot.rangeScale = new(Smallest, 0.54f);
        pot.rangeYpos = new(y * Placing.Unit, (y + 6) * Placing.Unit);
        pot.potPoint = look.Mouth;
        pot.twinclePtc = Looks1028.Sparks(look.Mouth, 220);
        pot.coinAddedParticle = Looks1028.Sparks(look.Mouth, 120).With(coins => coins.sprites = [Art.Coin()]);
        pot.picIntroParticle = Looks1028.Sparks(look.Mouth, 500);
        // "Twincle" falls back to "Rest", from where a Free flag that is still set leads on to
        // "Freed". In the link the whole body shrinks away.
        pot.animPot = look.Root.AnimateFromRest(look.Rest("Rest"), look.Catch("Twincle").Then("Rest"), look.Burst("Picking").While("Pick"),
            new Clip("Away").Scale(look.Body, 1, 0).While("Link"), look.Rest("Freed").Fade(look.Glow, 0.8f, 0.8f)).Leads("Rest", "Freed", "Free", true).Leads("Freed", "Rest", "Free", false);
        int top = Sheet1028.Pot.TopLevel;
        // One clip for each level from 0 to the top, so top + 1 of them. Hide overrules the level,
        // which stays set underneath and shows again once Hide is off.
        pot.animLevel = look.Pile.Animate([new Clip("Rest"), new Clip("Hidden").Scale(look.Pile, 1, 0).While("Hide"),
            .. Enumerable.Range(0, top + 1).Select(level => Holding(level).When("PotLevel", level).Unless("Hide"))]);
        cabinet.Machine.potGrow = Looks1028.Lights(pot, 600, SortingOrders.Display - 22);

        // The pile grows from one level below to its own: level 1 goes from 0 to 1 / top, and
        // level 0 stays empty thanks to the Max. Floats keep the division from rounding down to 0.
        // Scaling from 1 to 1 undoes the 0 that "Hidden" leaves behind.
        Clip Holding(int level) => look.Holding(new Clip($"Level {level}", 0.5f), Math.Max(0, level - 1f) / top, (float)level / top).Scale(look.Pile, 1, 1);
    }

    static void AddBoard(Cabinet<SlotMachine1028> cabinet, PotBonus1028 bonus)
    {
        RectTransform board = cabinet.Stages.Box("pick").Hidden(), stage = board.Box("stage");
        bonus.potBgs = [cabinet.AddStageGround(stage, new Theme("Lantern Night over the lake") { Scenery = Scenery.DragonTemple, OwnScenery = Festival1028.Paint }, "ffffff").GetComponentInChildren<Image>(true)!];
        bonus.potBgDefaultColor = Color.White;
        bonus.potBgDimColor = Color.Hex("70506c");
        // The length has to cover the last coin: number 11 starts at 0.75 seconds and is full size
        // at 1.05. The ornaments and the coins add their own movements to this clip before the
        // stage gets it.
        Clip opening = new Clip("Open", 1.1f).Fade(stage, 0, 1, Ease.Linear, 0, 0.4f);
        AddOrnaments(stage, opening);
        stage.Picture(ThemeArt.Plaque(cabinet.Theme), 1010, 376).At(0, -26);
        stage.Word("MATCH 3 TO WIN A JACKPOT", cabinet.Theme.Main, 56, 860).At(0, 304);
        // Clear of the news that slide in at the side.
        Image[] plates = [.. tones.Select((_, grade) => stage.Picture(Art.JackpotPlate(cabinet.Theme, grade), 228, 86).Named(NameOf(grade)).At((grade - 1.5f) * 230, 212))];
        foreach ((int grade, Image plate) in plates.Index())
            plate.Label(NameOf(grade), 22).At(0, 18);
        // Kept in order of grade, because Open pairs the texts with the jackpots by position.
        bonus.jackpotTexts = [.. plates.Select(plate => plate.Number("100,000,000", 30).At(0, -10, 186, 36))];
        // The index given to OnCoinSelect is the coin's place in this same array, so the two must
        // not be sorted apart.
        bonus.coins = [.. stage.Box("coins").At(0, -26).PickBoard(12, 6, 158, 162, Art.Coin(150)).Select((button, i) =>
        {
            button.Transform.FindChild("cover")!.Hidden();
            opening.Scale(button, 0, 1, Ease.OutBack, 0.2f + i * 0.05f, 0.5f + i * 0.05f);
            return new PotBonus1028.PickCoin { button = button.Click(bonus.OnCoinSelect, i), skeleton = Faces().PutInto(button) };
        })];
        stage.Animate(opening);
        Clip[] won = [.. plates.Select((plate, grade) => new Clip($"Won {grade}", 0.6f).Pulse(plate, 1.2f).Loops())];
        // Leaving takes 0.8 of outDuration, so the fade is over before ShowResult switches the
        // board off.
        bonus.pickBoard = board.AnimateFromRest([new Clip("Picking").Fade(board, 1, 1), new Clip("Leave", bonus.outDuration * 0.8f).Fade(board, 1, 0), .. won]);
        // Grade steers the board: a won grade leads from "Picking" to its pulsing plate, and the
        // -1 set by ClosePopup leads from there to "Leave".
        foreach ((int grade, Clip clip) in won.Index())
            bonus.pickBoard.Leads("Picking", clip.Name, "Grade", grade, -1).Leads(clip.Name, "Leave", "Grade", -1, -1);
        // Added after the stage so that it covers it, and fully transparent until ShowMatchingCoin
        // fades it in.
        bonus.dimmed = board.Picture(Art.White(), 2400, 2400).Tinted(Color.Hex("03102e00")).Hidden();
    }

    /// <summary>Strings of lanterns drop in at the sides, and the pot rises between heaps of gold.</summary>
    static void AddOrnaments(RectTransform stage, Clip opening)
    {
        string[] lanterns = [Looks1028.Lantern, Looks1028.GoldLantern, Looks1028.JadeLantern, Looks1028.Lantern];
        RectTransform hoard = stage.Box("hoard");
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The two sides sway with 2.7 and 3.3, so they drift out of step.
            RectTransform hook = stage.Box("hook"), cord = hook.Box("cord").Swaying(1.5f, 3 + side * 0.3f);
            cord.Picture(Art.White(), 4, 600).Tinted(Color.Hex("ffd84a")).At(0, -300);
            foreach ((int i, string lantern) in lanterns.Index())
                cord.Picture(Art.Icon(lantern, 110)).At(0, -210 - i * 125).Swaying(5, 2.2f + i * 0.3f);
            opening.Move(hook, new(side * 574, 1100), new(side * 574, 490), Ease.OutBack, 0.1f, 0.8f);
            // Counts down so that the inner ingots are added last and overlap the outer ones. Odd
            // ones lie 22 lower and lean the other way.
            for (int i = 3; i >= 0; i--)
                hoard.Picture(Art.Icon(Looks1028.Ingot, 120)).At(side * (150 + i * 92), -10 - i % 2 * 22).Turned(side * (i % 2 * 20 - 10));
        }
        // The floating ingot comes before the vessel, whose rim then hides its lower part.
        hoard.Picture(Art.Icon(Looks1028.Ingot, 120)).At(0, 52).Floating(4);
        hoard.Picture(Vessel(), 180, 150).At(0, -14);
        opening.Move(hoard, new(0, -600), new(0, -292), Ease.OutCubic, 0, 0.6f);
    }

    static Sprite Vessel() => PotArt.Cauldron(Color.Hex("0e8a62"), Looks1028.Lantern);

    /// <summary>A figure's parts are measured as in the world, so those of the interface are scaled down.</summary>
    static Figure Faces()
    {
        RectTransform parts = Template.Ui<CanvasGroup>(0, 0, "coin").RectTransform;
        // Range starts at -1 for the face-down side, so the four grades give five faces. They are
        // named by the prefixes from which PlaySkeleton builds its motion names.
        RectTransform[] faces = [.. Enumerable.Range(-1, tones.Length + 1).Select(grade => parts.Box(PotBonus1028.PickCoin.GetPrefix(grade)).Scaled(Placing.Unit))];
        Figure figure = new("coin", parts);
        foreach ((int i, RectTransform face) in faces.Index())
        {
            face.Picture(Art.Coin(150));
            if (i == 0)
                face.Picture(Art.Icon(Looks1028.Lantern, 96));
            else
                face.Picture(Art.Pearl(132, tones[i - 1])).Title(NameOf(i - 1), 34).Sized(128, 44);
            figure.Moves(
                Move("matching", 1, 1).Pulse(face, i == 0 ? 1.03f : 1.12f).Loops(),
                Move("pick", 0.4f, 1).Scale(face, 0.1f, 1, Ease.OutBack),
                Move("hit", 0.5f, 1).Pulse(face, 1.22f).Loops(),
                Move("dim", 0.3f, 0.4f).Scale(face, 1, 0.9f));

            // Shows one face and hides the rest, so a change of motion also turns the coin: from
            // "nomal_matching" to "grand_pick", for example.
            Clip Move(string name, float seconds, float alpha) => new Clip($"{face.Name}_{name}", seconds).ShowOnly(faces, face).Fade(face, 1, alpha);
        }
        return figure;
    }

    static void AddPopup(Cabinet<SlotMachine1028> cabinet, PotBonus1028 bonus)
    {
        PickNotice notice = cabinet.Stages.PickResult(cabinet.Theme, "JACKPOT", 0.6f);
        bonus.jackpotValueText = notice.Line;
        bonus.popupCollectButton = notice.Button.Click(bonus.OnPopupCollect);
        bonus.coinParticles = [.. notice.Root.GetComponentsInChildren<Particles>(true)];
        notice.Hero.At(0, 252);
        // The names lie on top of one another, and the "Won" clip of the grade shows one of them.
        Image[] names = [.. tones.Select((tone, grade) => notice.Body.Picture(Art.Panel(tone), 340, 88).Named(NameOf(grade)).At(0, 150))];
        foreach ((int grade, Image name) in names.Index())
            name.Title(NameOf(grade), 64);
        bonus.popupDecoes = [.. new[] { -1, 1 }.Select(side =>
        {
            RectTransform parts = Template.Ui<CanvasGroup>(0, 0, "lantern").RectTransform;
            Image lantern = parts.Picture(Art.Icon(Looks1028.GoldLantern, 190)).Scaled(Placing.Unit);
            return new Figure("lantern", parts).Moves(new Clip("In", 0.4f).Scale(lantern, 0, 1, Ease.OutBack), new Clip("Idle", 1.2f).Pulse(lantern).Loops(), new Clip("Out").Scale(lantern, 1, 0))
                .PutInto(notice.Body).At(side * 450, 10);
        })];
        // "Collect" fades out in 0.5 seconds, within the outDuration after which ShowResult
        // switches the popup off.
        bonus.popup = notice.Root.Animate([.. names.Select((name, grade) => new Clip($"Won {grade}").Fade(notice.Root, 0, 1).ShowOnly(names, name).When("Grade", grade)), new Clip("Collect", 0.5f).Fade(notice.Root, 1, 0)]);
    }
}
