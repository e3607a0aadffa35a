/*
 * Builds the pick bonus and hands its parts to PickBonus1018: a hidden board with the count and
 * the boxes, a notice to start, a notice for the result, and two sounds. AddBoxes also sets
 * machine.pickBonus, which AddSidePanel relies on later. MakeBox turns each button of the board
 * into a PickBox1018, whose pictures and values lie hidden inside it and whose clips switch
 * between the shut cover and the opened inside.
 */
namespace Pelmora.Content.S1018;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1018;

/// <summary>The spirit boxes, in the window that the reels have left.</summary>
partial class Looks1018
{
    static void AddBoxes(Cabinet<SlotMachine1018> cabinet, Transform carried)
    {
        PickBonus1018 pick = cabinet.Machine.pickBonus = carried.Child<PickBonus1018>("pick");
        RectTransform board = pick.Box("board").Hidden(), count = board.Box("count").At(0, 148);
        pick.pickBonusPop = board.SceneObject;
        count.Board(cabinet.Theme, 360, 70);
        count.Label("PICKS LEFT", 36).At(-36, 1);
        pick.pickCountText = count.Title("3", 52).At(110, 2, 60, 60);
        // One box for each entry of BoxFactors, so the board grows with the sheet.
        pick.pickBoxList = [.. board.Box("boxes").At(0, -38).PickBoard(Sheet1018.BoxFactors.Length, 5, 124, 146, Art1018.Box(Tone.Coral, false)).Select(button => MakeBox(button, cabinet.Theme))];
        Clip start = new Clip("Start", cabinet.Machine.pickBoxAnimationTime).Scale(count, 0, 1, Ease.OutBack, 0, 0.4f);
        // Each box starts 0.05 seconds after the one before: the box at index 4 grows from 0.2 to
        // 0.55. The clip is pickBoxAnimationTime long, so that time has to cover the last box.
        for (int i = 0; i < pick.pickBoxList.Length; i++)
            start.Scale(pick.pickBoxList[i], 0, 1, Ease.OutBack, i * 0.05f, i * 0.05f + 0.35f);
        pick.Animate(new Clip("Rest"), start);

        PickNotice opening = cabinet.Stages.PickStart(cabinet.Theme, "SPIRIT BOXES", $"PICK {Sheet1018.PICK_COUNT_START} BOXES TO MULTIPLY THE PRIZE");
        opening.Button.Click(pick.OnClickedBtn_Start);
        opening.Root.TimesUpAfter(5);
        pick.popupStart = opening.Root.SceneObject;
        PickNotice result = cabinet.Stages.PickResult(cabinet.Theme, "BOX WIN", 0.6f);
        result.Button.Click(pick.OnClickedBtn_Collect);
        result.Root.TimesUpAfter(5);
        pick.popupResult = result.Root.SceneObject;
        pick.resultCoinText = result.Line.At(0, -24);
        pick.resultSumText = result.Body.Label("999,999,999 X 13", 25).At(0, -75, 600, 28);
        pick.bonus_pick_sound = pick.Sound(Sounds.ChestOpen);
        pick.bonus_pick_failure_sound = pick.Sound(Sounds.Error);
    }

    static PickBox1018 MakeBox(Button button, Theme theme)
    {
        PickBox1018 box = button.Add<PickBox1018>();
        // The cover is found by its place: the button's shut picture has to stay its first child.
        Transform cover = button.Transform.GetChild(0);
        RectTransform inside = button.Box("inside");
        Image light = inside.Rays(theme.Accent, 220);
        // The clips below switch only cover, inside and light, so the picture and the value that
        // fit a result have to be switched on through these fields.
        box.boxFail = Open(Tone.Grey);
        box.box3X = Open(Tone.Coral);
        box.box5X = Open(Tone.Gold);
        RectTransform value = inside.Box("value").At(0, 30);
        box.value1X = Factor(1);
        box.value2X = Factor(2);
        box.value3X = Factor(3);
        box.value5X = Factor(5);
        box.valueFail = value.Label("EMPTY", 32).Hidden().SceneObject;
        box.valueSpin = value.Title($"+{Sheet1018.AddedPicks}", 56).At(0, 10).With(more => more.Label("PICKS", 28).At(0, -38)).Hidden().SceneObject;
        button.Animate(
            new Clip("Shut").Show(cover).Hide(inside),
            Opened("Empty", PickBox1018.TRIGGER_INT_FAIL, 1).Hide(light).Along(inside, AnimatedProperty.RotationZ, (0, 0), (0.1f, 10), (0.2f, -10), (0.3f, 6), (0.45f, 0)),
            Opened("Picked", PickBox1018.TRIGGER_INT_PICK, 1).Show(light).Move(value, new(0, -40), default, Ease.OutBack).Scale(value, 0.2f, 1, Ease.OutBack),
            Opened("Left", PickBox1018.TRIGGER_INT_UNPICK, 0.55f).Hide(light).Scale(inside, 1, 0.8f));
        return box;

        SceneObject Open(Tone tone) => inside.Picture(Art1018.Box(tone, true)).Hidden().SceneObject;
        SceneObject Factor(int factor) => value.Title($"X{factor}", 68).Hidden().SceneObject;
        // Plays when TRIGGER_NAME holds this pick. The equal ends of the fade hold one alpha
        // throughout, so a box left unpicked stays at 0.55.
        Clip Opened(string name, int pick, float alpha) => new Clip(name, 0.45f).When(PickBox1018.TRIGGER_NAME, pick).Hide(cover).Show(inside).Fade(inside, alpha, alpha);
    }
}
