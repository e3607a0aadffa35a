/*
 * Builds the ladder of jackpot plates, the rules panel, the boards that pop up over the screen,
 * and the jackpot popup. Its methods create the pictures, hand animators and texts to the machine,
 * and name the clips by which the machine plays them. In the first three, a clip is given a whole
 * group and the part of it to show, so a new picture has to join its group or no clip will switch
 * it. Plates, lights and JackpotWilds share one index, the grade.
 */
namespace Pelmora.Content.S1056;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine.S1056;
using SlotGame.UI;
using static Pelmora.Contract.Sheet1056;

/// <summary>The ladder of jackpots, the rules, and what is announced.</summary>
partial class Looks1056
{
    /// <summary>
    /// The chilies' numbers are ten above their multipliers: 1 gives 11, 3 gives 13 and 5 gives 15.
    /// Renumbering them in the sheet breaks this sum.
    /// </summary>
    static int ChiliOf(int multiplier) => Wild + multiplier - 1;

    static void AddJackpots(Cabinet<SlotMachine1056> cabinet)
    {
        Transform ladder = cabinet.JackpotPlates[0].Transform.Parent!.At(LeftX, 0);
        List<Component> fives = [], lights = [];
        foreach ((int grade, Image plate) in cabinet.JackpotPlates.Index())
        {
            plate.At(0, 196 - grade * 80, 226, 62);
            // Runs before the X5 label is added, since the search takes in the texts below the
            // plate. The first text is skipped here and gets a size of its own.
            foreach (Text text in plate.GetComponentsInChildren<Text>(true).Skip(1))
                text.Sized(180, 29);
            plate.GetComponentInChildren<Text>(true)!.At(-62, 14, 84, 20);
            lights.Add(plate.Glow(cabinet.Theme.Accent, 1).Sized(340, 130).Twinkling(0.1f, 0.3f).Hidden());
            (int left, int right) = JackpotWilds[grade];
            foreach ((int i, int id) in ((int[])[ChiliOf(left), Pepper, ChiliOf(right)]).Index())
                AddChili(plate, id).At(2 + i * 44, 27);
            Image five = plate.Picture(Art.Pearl(42, Tone.Blue)).At(-98, -10).Hidden();
            five.Label("X5", 22);
            fives.Add(five);
        }
        // Jackpot is an empty clip that only branches: the number in JackpotGrade picks the clip
        // that lights one plate and hides that plate's X5 badge. JackpotCancel puts out the lights
        // and leaves the badges alone.
        Animator animator = cabinet.Machine.uiJackpotAnimator = ladder.Animate(
        [
            new Clip("Idle").ShowOnly([.. fives, .. lights]), new Clip("Mode5x").ShowOnly([.. fives, .. lights], [.. fives]),
            new Clip("Jackpot"), new Clip("JackpotCancel").ShowOnly(lights),
            .. lights.Select((light, grade) => new Clip($"Grade {grade}").ShowOnly(lights, light).Hide(fives[grade])),
        ]);
        for (int grade = 0; grade < lights.Count; grade++)
            animator.Leads("Jackpot", $"Grade {grade}", "JackpotGrade", grade);

        // So small, a badge and its word would only be in the way.
        Image AddChili(Component plate, int id)
        {
            const float Share = 0.55f;
            Vector2 cell = cabinet.Layout.Cell;
            return plate.Picture(Art.PiecesOf(cabinet.Theme, Sheet.FindSymbol(id)!, cell).Picture, cell.X * Share, cell.Y * Share);
        }
    }

    static void AddRules(Cabinet<SlotMachine1056> cabinet)
    {
        RectTransform area = cabinet.Canvas.Box("rules").At(RightX, -64);
        List<Text> counts = [];
        Image idle = area.GlassPanel(cabinet.Theme, "3 RESPINS", 226, 290);
        cabinet.SymbolPicture(idle, Pepper, 0.62f).At(0, 58);
        idle.Label("DEAD CENTER", 18).At(0, 12, 184, 24);
        for (int i = 0; i < TopStep; i++)
            idle.Picture(Art.Icon("fire", 40)).At(i * 40 - 60, -34);
        idle.Label("FLAMES FILL THE POT:", 18).At(0, -72, 184, 24);
        idle.Title("PEPPER PAYS X5", 24).At(0, -100, 180, 30);
        Image respin = Running("RESPINS", Pepper), super = Running("SUPER RESPINS", HotPepper);
        Component[] all = [idle, respin, super];
        // Copied only now, after both calls of Running have added their number: first the respins,
        // then the super respins.
        cabinet.Machine.respinsLeftTexts = [.. counts];
        cabinet.Machine.uiBetAreaAnimator = area.Animate(Turn("Idle", idle), Turn("Respin", respin), Turn("Respin5x", super));

        Image Running(string headline, int symbol)
        {
            Image panel = area.GlassPanel(cabinet.Theme, headline, 226, 290).Hidden();
            panel.Glow(fire, 230).At(0, 24).Twinkling(0.4f, 0.6f);
            cabinet.SymbolPicture(panel, symbol, 0.86f).At(-46, 24).Breathing(0.06f, 0.6f);
            counts.Add(panel.Number("3", 96).At(54, 34, 90, 100));
            panel.Label("LEFT", 24).At(54, -24);
            panel.Label("A WIN ON THE LAST ONE", 18).At(0, -66, 166, 24);
            panel.Title("BRINGS ANOTHER", 23).At(0, -96, 160, 30);
            return panel;
        }

        Clip Turn(string name, Component shown) => new Clip(name).ShowOnly(all, shown).Pulse(shown, 1.08f);
    }

    static void AddTopScreen(Cabinet<SlotMachine1056> cabinet)
    {
        SlotMachine1056 machine = cabinet.Machine;
        RectTransform screen = cabinet.Canvas.Box("top screen").At(0, -40);
        RectTransform respin = Board("Sizzling Respin", "fire"), super = Board("Super Respin", "fire:sapphire"), mode = Board("Super Bonus Mode", "fire:sapphire"), result = Board("Super Respin Win", "fire");
        respin.Title("3 RESPINS", 48).At(0, -44, 400, 60);
        super.Title("3 RESPINS, PEPPER X5", 40).At(0, -44, 400, 60);
        mode.Title("THE PEPPER PAYS X5", 40).At(0, -44, 400, 60);
        machine.respin5xResultText = result.Number("100,000,000", 58).At(0, -44, 400, 66).ShowsTotal();
        // Pass reads this list, so it has to be filled before the clips are made.
        Component[] all = [respin, super, mode, result];
        (string Trigger, Clip Clip)[] shows =
        [
            ("Respin", Pass(SlotMachine1056.ANIM_CLIP_TOPSCREEN_RESPIN, respin, 1.8f)),
            ("Respin5x", Pass(SlotMachine1056.ANIM_CLIP_TOPSCREEN_RESPIN5X, super, 2.2f)),
            ("Mode5x", Pass(SlotMachine1056.ANIM_CLIP_TOPSCREEN_MODE5X, mode, 2.4f)),
            ("Idle", Pass(SlotMachine1056.ANIM_CLIP_TOPSCREEN_RESPIN5XRESULT, result, 4)),
        ];
        machine.topScreenAnimator = screen.Animate([new Clip("Rest").ShowOnly(all), .. shows.Select(show => show.Clip)]);
        // The triggers differ from the clip names, and Idle is the one that shows the win of the
        // super respins.
        foreach ((string trigger, Clip clip) in shows)
            machine.topScreenAnimator.OnTrigger(trigger, "", clip.Name);

        RectTransform Board(string headline, string flame)
        {
            RectTransform board = screen.Box(headline).Hidden();
            // Five flames from -172 to 172, the middle one largest: 118, 134, 150, 134, 118. Their
            // breathing differs from one to the next, so they don't move in step.
            for (int i = -2; i <= 2; i++)
                board.Picture(Art.Icon(flame, 150 - Math.Abs(i) * 16)).At(i * 86, 124).Breathing(0.12f, 0.5f + 0.07f * i);
            board.Picture(ThemeArt.Plaque(cabinet.Theme), 470, 210);
            board.Picture(Art.Logo(cabinet.Theme with { Name = headline }, 420, 90)).At(0, 36);
            return board;
        }

        // The board grows to 1.1, settles at 1 and shrinks in the last 0.2 seconds: a show of 1.8
        // seconds holds from 0.32 to 1.6. The times have to rise, so a show needs more than 0.52
        // seconds.
        Clip Pass(string name, Component board, float seconds) => new Clip(name, seconds).ShowOnly(all, board)
            .Along(board, AnimatedProperty.Scale, (0, 0), (0.2f, 1.1f), (0.32f, 1), (seconds - 0.2f, 1), (seconds, 0)).Then("Rest");
    }

    static void AddJackpotPopup(Cabinet<SlotMachine1056> cabinet) => cabinet.AddJackpotPopup<JackpotPopup1056>(SlotMachine1056.POPUP_JACKPOT, card =>
    {
        JackpotPopup1056 popup = card.Popup;
        (popup.coinText, popup.grades, popup.popupSoundList) = (card.Number, card.Grades, [card.Fanfare]);
        // The popup looks for its counter on the same object as the number, so there has to be
        // one. Manual leaves the start to Open, which sets the final value first.
        SetNumberPlayer counter = card.Number.GetComponent<SetNumberPlayer>() ?? card.Number.Add<SetNumberPlayer>();
        (counter.text, counter.duration, counter.playType) = (card.Number, 3, SetNumberPlayer.PlayType.Manual);
        card.Caption.Content = "LINE WINS INCLUDED";
        popup.includeLinepayText = card.Caption.SceneObject;
        card.Button.Click(popup.Close);
        (popup.leftSymbolList, popup.centerSymbolList, popup.rightSymbolList) = (Column(-1, Wild, Wild3, Wild5), Column(0, Pepper, HotPepper), Column(1, Wild, Wild3, Wild5));

        // The order has to fit the popup's table: at the sides, places 0, 1 and 2 are the
        // multipliers 1, 3 and 5; in the middle, 0 is the plain pepper and 1 that of the X5 mode.
        List<SceneObject> Column(int place, params int[] symbols) => [.. symbols.Select(id => cabinet.SymbolPicture(card.Front, id, 0.58f).At(place * 80, 318).SceneObject)];
    });
}
