/*
 * Builds the bubble pick: its backdrop, the boards of spots, the bubble that the player presses,
 * the progress plates and the copies of the pot's bubbles. AddPick does the wiring and hands the
 * finished pieces to the hidden PickFeature1048, while AddBoard, AddPickBubble and AddEntry each
 * make one kind of piece. The animator states mostly bear the classes' own trigger constants,
 * which is how those classes and these looks meet. The pot has to be built first, because the pick
 * borrows its bubble references.
 */
namespace Pelmora.Content.S1048;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1048;

/// <summary>The pick's boards, bubbles and display.</summary>
partial class Grotto1048
{
    void AddPick()
    {
        PickFeature1048 pick = Machine.pickFeature = Machine.Child<PickFeature1048>("pick").Hidden();
        pick.Sprite(Art.Well(Tone.Purple), SortingOrders.ReelGround + 2).At(0, Middle, Window.X, Window.Y);
        pick.Bubbles(Window.X - 40, 300, 5).At(0, Middle - Window.Y / 2 + 10).SortingOrder = SortingOrders.ReelGround + 3;
        Canvas canvas = cabinet.AddCanvas(pick, SortingOrders.Display);
        // The boards run from the most kinds down to one, so index 0 is the fullest board and the
        // last index holds a single kind.
        pick.pickBoardInfos = [.. Enumerable.Range(1, TopBubble1048.POT_VALUE_COUNT).Reverse().Select(kinds => AddBoard(canvas, kinds))];
        pick.bubblePool = canvas.Box("bubbles").SceneObject;
        pick.pickBubble = AddPickBubble(canvas);
        pick.dimdPanel = AddVeil(canvas);
        pick.startDelayTime = 1.7f;

        RectTransform hint = canvas.Box("hint").At(80, PotRow).Hidden();
        hint.Board(Theme, 700, 72);
        hint.Title("PICK UNTIL 3 BUBBLES MATCH", 40).At(0, 1, 640, 48).Breathing(0.04f, 1);
        pick.utilText = hint.SceneObject;

        pick.effectPool = pick.Child<Transform>("sparks").SceneObject;
        pick.pickEffect = pick.Child<PickEffect1048>("spark").Hidden();
        pick.pickEffect.LeaveOut(nameof(PickEffect1048.particles)).Sprite(Orb(Tone.White, 48), SortingOrders.Effect + 1).Wake(gold);

        pick.pickProgressHUD = cabinet.Canvas.Child<PickProgressHUD1048>("pick display").At(0, PlateRow).Hidden();
        // Place 0 lies two steps right of the centre, place 2 in the middle, and each further
        // place one step to the left.
        pick.pickProgressHUD.progressInfo = [.. Enumerable.Range(0, TopBubble1048.POT_VALUE_COUNT).Select(place => AddEntry(pick.pickProgressHUD.Box("entry").At((2 - place) * PlateStep, 0)))];
        pick.pickProgressHUD.LeaveOut(nameof(PickProgressHUD1048.ProgressInfo.colors));
        Machine.pickProgressHUD = pick.pickProgressHUD.SceneObject;

        TopBubblePick1048 copies = pick.topBubblePick = pick.Child<TopBubblePick1048>("copies").At(0, PotRow);
        // AddPot fills this array, and the copies take the same one, so an index means the same
        // grade in both.
        copies.bubbleRef = Machine.topBubble.bubbleReference;
        copies.bubblePool = copies.Child<Transform>("bubbles").SceneObject;
        copies.progressHUD = pick.pickProgressHUD;
        copies.mainCenterArea = Spots(copies, [0])[0];
        // The offsets are those of the spots in the pot, in the same order, so a side index means
        // the same place here as there.
        copies.sideArea = Spots(copies, spotsInPot);
    }

    /// <summary>A column of three for each kind; a single kind's lie in a row.</summary>
    BoardInfo1048 AddBoard(Component canvas, int kinds)
    {
        RectTransform board = canvas.Box($"{kinds} kinds").At(0, Middle);
        // With three to a kind, 5 kinds give 15 spots in 5 columns and 3 rows, 2 kinds give 6 in 3
        // columns and 2 rows, and 1 kind gives 3 in one row. The division leaves no remainder,
        // since columns is one of the two factors of count.
        int count = kinds * BoardInfo1048.PICK_COUNT_MAX, columns = Math.Max(kinds, BoardInfo1048.PICK_COUNT_MAX), rows = count / columns;
        // Spots fill row by row from the top left, centred on the board: on 5 by 3, spot 0 lies
        // two cells left and one row up, and spot 7 at the centre. The last value of Floating
        // changes from spot to spot, so that neighbours in a row don't bob together.
        return new()
        {
            mainBoardParent = board.SceneObject,
            mainBoards = [.. Enumerable.Range(0, count).Select(i =>
                board.Box("spot").At((i % columns - (columns - 1) / 2f) * Cell.X, ((rows - 1) / 2f - i / columns) * (Cell.Y - 4)).Floating(4, 1.7f + i % 4 * 0.3f))],
        };
    }

    PickBubble1048 AddPickBubble(Component canvas)
    {
        const string Closed = "Closed";
        const float Size = 108;
        PickBubble1048 bubble = canvas.Child<PickBubble1048>("bubble").Hidden();
        Image light = bubble.Glow(gold, 200).Hidden();
        RectTransform open = bubble.Box("open").Hidden();
        // One badge for each star grade in rising order, so index 0 is grade 1. The printed number
        // falls as the grade rises.
        bubble.LeaveOut(nameof(bubble.colors)).nums = [.. StarGrades.Select(grade => open.Picture(Orb(gradeTones[grade], Size)).With(badge =>
        {
            badge.Picture(LinkEffects.Words($"{Sheet1048.NumberAndGrade - grade}", 54, 66)).At(0, 14);
            badge.Picture(LinkEffects.Words(NameOfJackpot(grade), 96, 32, Tone.White)).At(0, -26);
        }).SceneObject)];
        RectTransform shut = bubble.Box("shut");
        bubble.col = shut.PictureButton(Orb(Tone.White, Size)).Click(bubble.OnClicked);
        bubble.col.transition = ControlTransition.None;
        bubble.col.Picture(Art.Icon("crystal-ball", 62));
        // The spray waits hidden and starts by itself when it is shown, so the two opening clips
        // only have to show it.
        Particles pop = bubble.Spray(10, 420, Art.Bubble(), Art.Sparkle()).Hidden();
        pop.playOnAwake = true;
        bubble.bubblePickSound = bubble.Sound(Sounds.Pop);
        // The bubble rests in Closed until TRIGGER_PICK becomes 1 or 2. First lets the open face
        // grow from 0.4, while Again shrinks it from 1.6 and adds the light.
        bubble.anim = bubble.AnimateFromRest(
            new Clip(Closed, 0.5f).Scale(shut, 0, 1, Ease.OutBack),
            Opened("First", 0.6f).Show(pop).Scale(open, 0.4f, 1, Ease.OutBack, 0, 0.35f),
            Opened("Again", 0.6f).Show(pop).Scale(open, 1.6f, 1, Ease.OutBack, 0, 0.35f).Show(light).Flaring(light),
            Opened(PickBubble1048.TRIGGER_IDLE, 0.5f).Rocking(open, 7, 1.05f).Loops(),
            Opened(PickBubble1048.TRIGGER_HIT, 0.5f).Pulse(open, 1.15f).Show(light).Flaring(light).Loops(),
            Opened(PickBubble1048.TRIGGER_DIMD, 0.3f).Fade(open, 1, 0.35f).Scale(open, 1, 0.8f))
            .Leads(Closed, "First", PickBubble1048.TRIGGER_PICK, 1).Leads(Closed, "Again", PickBubble1048.TRIGGER_PICK, 2);
        return bubble;

        // Each state after Closed sets both faces itself, so it looks right whichever state came
        // before.
        Clip Opened(string name, float seconds) => new Clip(name, seconds).Hide(shut).Show(open);
    }

    PickProgressHUD1048.ProgressInfo AddEntry(RectTransform entry)
    {
        Image light = entry.Glow(gold, 200).Sized(270, 130).Hidden();
        RectTransform plate = entry.Box("plate");
        plate.Board(Theme, PlateStep - 2, 64);
        // This part stays hidden until a count state shows it; the on and off states only fade the
        // plate around it.
        RectTransform held = plate.Box("held").Hidden(), socket = held.Box("socket").At(-60, 0);
        Image[] pips = [.. Enumerable.Range(0, BoardInfo1048.PICK_COUNT_MAX).Select(i => held.Picture(Orb(Tone.White, 22)).At(24 * i + 2, -13).Picture(Art.Star(Tone.Gold, 28)).Hidden())];
        // The index is the number found: 0 is the opened plate without a lit pip, then one more
        // for each match. The clips below cut pips[..found] by that index, so the order has to
        // stay.
        string[] counts = [PickProgressHUD1048.TRIGGER_OPEN, .. pips.Select((_, i) => $"{i + 1} found")];
        PickProgressHUD1048.ProgressInfo info = new()
        {
            jackpotGrades = [.. StarGrades.Select(grade => socket.Picture(Orb(gradeTones[grade], 58)).With(ball => ball.Picture(LinkEffects.Words($"{Sheet1048.NumberAndGrade - grade}", 36, 44))).SceneObject)],
            jackpotCountText = held.Number("100,000,000", 23).At(26, 11, 112, 27),
            bubbleTarget = socket,
            anim = entry.Animate(
            [
                new Clip("Unused").Fade(plate, 0.45f, 0.45f), new Clip(PickProgressHUD1048.TRIGGER_ON).Fade(plate, 0.45f, 1),
                .. counts.Select((state, found) => new Clip(state).Show(held).ShowOnly(pips, pips[..found]).Pulse(plate, 1.12f)),
                new Clip(PickProgressHUD1048.TRIGGER_HIT, 0.4f).ShowOnly(pips, pips).Show(light).Flaring(light).Pulse(plate, 1.08f).Loops(),
                new Clip(PickProgressHUD1048.TRIGGER_OFF).Fade(plate, 1, 0.45f),
            ]),
        };
        // Leads go from each lower count to each higher one, so the gauge may jump, as from open
        // straight to 2 found. With three pips that makes 1 + 2 + 3 = 6 leads, and none of them
        // goes back.
        for (int to = 1; to < counts.Length; to++)
            foreach (string from in counts[..to])
                info.anim.Leads(from, counts[to], PickProgressHUD1048.TRIGGER_GAUGE, to);
        return info;
    }
}
