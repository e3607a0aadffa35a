/*
 * Checks the box pick of the 1018 machine: that the opened boxes add up to the coins paid, that a
 * second pick starts afresh, and that a double press on START does no harm. Each test starts the
 * MorePicks scenario and waits for the start popup. From there one presses the boxes or leaves
 * them alone, one plays two rounds in a row, and one taps with a finger at the place of the button
 * on the screen.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1018;
using SlotGame.UI;

public sealed class Machine1018Tests : GamePlayTest
{
    /// <summary>
    /// The id is looked up by name, so the tests hold when scenarios are renumbered. A name that is
    /// missing from the sheet ends in a null reference.
    /// </summary>
    static int MorePicks => Array.Find(Sheet1018.Sheet.Scenarios, row => row.Name == Sheet1018.MorePicks)!.Id;

    /// <summary>From the first box on, from the last one back, and with no touch at all.</summary>
    [Theory, InlineData(1), InlineData(-1), InlineData(0)]
    public void The_boxes_add_up_to_what_was_paid_whatever_is_touched(int direction)
    {
        EnterAndWait("1018");
        TakeHandsOff();
        Machine.holdType = SlotMachine.HoldType.Off;
        PickBonus1018 pick = ((SlotMachine1018)Machine).pickBonus;
        PickBox1018[] boxes = direction < 0 ? [.. pick.pickBoxList.AsEnumerable().Reverse()] : pick.pickBoxList;
        PressSpin(MorePicks);
        Assert.True(Host.RunUntil(() => pick.popupStart.ActiveSelf, 120));
        // The condition also acts: each time it is asked, it presses the first box in the chosen
        // order that can be pressed. With direction 0 it only watches, and the game has to open
        // the boxes itself.
        Assert.True(Host.RunUntil(() =>
        {
            if (direction != 0)
                boxes.Select(box => box.GetComponent<Button>()!).FirstOrDefault(button => button.Interactable)?.clicked.Invoke();
            return pick.pickCountText.Content == "0" && boxes.Count(IsOpen) == Sheet1018.Picks.Length;
        }, 60));

        long paid = Machine.Info.SpinResult.WinCoinsFeature;
        long prize = Sheet1018.PickCoins.In(Machine.Info.extras);
        // The factors are added before they are multiplied: boxes of 1, 2 and 5 with a prize of
        // 100 make 800.
        Assert.Equal(paid, boxes.Sum(FactorOf) * prize);
        // The popup can be up before its sum is complete, so the wait includes the final text.
        Assert.True(Host.RunUntil(() => pick.popupResult.ActiveSelf && pick.resultCoinText.Content == $"{paid:N0}", 20));
        Assert.Equal(($"X {paid / prize}", $"{prize:N0} X {paid / prize}"), (pick.factorText.Content, pick.resultSumText.Content));
        WaitForPlayer();
        CheckCoins();

        // An open box shows one of three looks, while its factor is read from a label of its own
        // in FactorOf.
        static bool IsOpen(PickBox1018 box) => box.box3X.ActiveSelf || box.box5X.ActiveSelf || box.boxFail.ActiveSelf;

        // A box with none of the four labels, such as a failed one, adds 0 to the sum.
        static int FactorOf(PickBox1018 box) => box.value1X.ActiveSelf ? 1 : box.value2X.ActiveSelf ? 2 : box.value3X.ActiveSelf ? 3 : box.value5X.ActiveSelf ? 5 : 0;
    }

    [Fact]
    public void A_new_pick_begins_without_the_last_one_s_sum()
    {
        EnterAndWait("1018");
        TakeHandsOff();
        Machine.holdType = SlotMachine.HoldType.Off;
        PickBonus1018 pick = ((SlotMachine1018)Machine).pickBonus;
        // The second round is the one that counts, since only then is there an earlier sum and a
        // used popup to be reset.
        for (int round = 0; round < 2; round++)
        {
            PressSpin(MorePicks);
            Assert.True(Host.RunUntil(() => pick.popupStart.ActiveSelf, 120));
            Assert.Equal(1, pick.popupStart.GetComponent<CanvasGroup>()!.alpha);
            // Text and number are both checked, as a "?" on the screen would not show whether the
            // old number is still kept behind it.
            Assert.Equal(("?", 0), (pick.winText.Content, pick.winText.GetNumber()));
            Assert.True(Host.RunUntil(() => pick.popupResult.ActiveSelf, 60));
            Host.Run(0.1);
            Assert.All([pick.winText, pick.resultCoinText], sum => Assert.Equal(Machine.Info.SpinResult.WinCoinsFeature, sum.GetNumber()));
            WaitForPlayer();
        }
    }

    [Fact]
    public void Pressing_START_twice_opens_no_box()
    {
        EnterAndWait("1018");
        TakeHandsOff();
        PickBonus1018 pick = ((SlotMachine1018)Machine).pickBonus;
        PressSpin(MorePicks);
        Assert.True(Host.RunUntil(() => pick.popupStart.ActiveSelf, 120));
        Host.Run(1);
        Button start = pick.popupStart.GetComponentInChildren<Button>()!;
        // Looks for the cameras whose mask has the bit of the button's layer and takes the one
        // with the greatest depth. The shift is done before the &, so layer 5 tests bit 32.
        Camera camera = SceneObject.FindAll<Camera>().Where(camera => (camera.Mask & 1 << start.SceneObject.Layer) != 0).MaxBy(camera => camera.Depth)!;
        Vector3 seen = camera.WorldToScreen(start.Transform.TransformPoint(new(0, 20, 0)));
        // Both taps go to the same point, so the second one may meet whatever lies behind the
        // popup once START has been taken.
        for (int press = 0; press < 2; press++)
        {
            Host.Input.SetFinger(1, true, new(seen.X, seen.Y));
            Host.Run(0.05f);
            Host.Input.SetFinger(1, false, new(seen.X, seen.Y));
            Host.Run(0.05f);
        }
        Host.Run(2);
        // The count must still be at its start value, as an opened box would have lowered it.
        Assert.Equal((false, $"{Sheet1018.PICK_COUNT_START}"), (pick.popupStart.ActiveSelf, pick.pickCountText.Content));
    }
}
