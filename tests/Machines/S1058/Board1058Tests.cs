/*
 * Tests the keno board of machine 1058 by finger, by its buttons and by the results that come
 * back. Touch and Drag move one simulated finger over the blocks, Marks reads what the board
 * holds, and the tests compare this with the marks, draw and hits in the machine's extras. The
 * finger stays down between touches until Drag lifts it, so touches in a row form one stroke.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Keltro.Popup;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server;
using SlotGame.Machine;
using SlotGame.Machine.S1058;
using SlotGame.Popup;
using Look = SlotGame.Machine.KenoBlockVisualType;

/// <summary>The keno board, its pot and its marks on their way to the server, on the plainest keno machine.</summary>
public sealed class Board1058Tests : GamePlayTest
{
    SlotMachine1058 Keno => (SlotMachine1058)Machine;
    KenoManager Board => Keno.kenoManager;

    /// <summary>
    /// Filled anew at each reading, so a list taken earlier doesn't follow later changes on the
    /// board.
    /// </summary>
    List<int> Marks
    {
        get
        {
            List<int> marks = [];
            Board.GetUserPickInfo(marks);
            return marks;
        }
    }

    protected override bool ClosesOffers => true;

    [Fact]
    public void A_finger_marks_and_unmarks_in_the_same_frame_up_to_ten()
    {
        EnterAndWait("1058");
        Host.Run(2);
        Keno.KenoUI!.OnEraseButtonClick();
        Assert.Empty(Marks);
        Assert.False(Bar.GetSpinButton().Interactable);
        KenoPayTable table = Keno.kenoUI.payTableUI;
        Assert.True(table.bestPays.ActiveSelf);
        // The pays are factors of the total bet: 40 at a bet of 1,000 must read as 40,000 with
        // separators.
        Assert.Equal(((int[])[40, 50, 80, 150]).Select(pay => $"{pay * Machine.Info.CurrentTotalBet:N0}"), table.bestPayTexts.Select(text => text.Content));
        Touch(1);
        Assert.Equal([1], Marks);
        // The finger is still down on 1, so this continues its stroke. Coming back to 3 doesn't
        // unmark it, and 19 is the tenth mark, so 20 and 30 stay free.
        Drag(2, 3, 4, 3, 14, 15, 16, 17, 18, 19, 20, 30);
        Assert.Equal([1, 2, 3, 4, 14, 15, 16, 17, 18, 19], Marks);
        Assert.Equal(Look.Idle, Board.GetBlock(20)!.CurrentState);
        // This stroke begins on a marked block and therefore only unmarks: 3 and 4 go, 5 stays
        // free. Eight marks remain, hence the rows from 8 down to 3.
        Drag(3, 4, 5);
        Assert.Equal([1, 2, 14, 15, 16, 17, 18, 19], Marks);
        Assert.Equal(["8", "7", "6", "5", "4", "3"], table.payTables.Where(row => row.jackpotObj.ActiveSelf).Select(row => row.jackpotNumber.Content));
        Assert.False(table.bestPays.ActiveSelf);
        Keno.KenoUI.OnQuickPickButtonClick();
        Assert.Equal(10, Marks.Distinct().Count());
    }

    [Fact]
    public void Marks_are_sent_when_they_change_and_the_balls_pile_up()
    {
        EnterAndWait("1058");
        int requests = 0;
        Machine.OnKenoRequest.Add(_ => requests++);
        Keno.KenoUI!.OnQuickPickButtonClick();
        Spin();
        Spin();
        Host.Run(1);
        // The second spin plays the same marks and must send no request of its own.
        Assert.Equal(1, requests);
        Assert.Equal(Marks, KenoSheet.Marks.AllIn(Machine.Info.extras).Select(mark => (int)mark));
        List<KenoBall> balls = Keno.kenoBallPot.GetComponentsInChildren<KenoBall>();
        Assert.Equal(KenoSheet.Draw.AllIn(Machine.Info.extras).Order(), balls.Select(ball => (long)ball.Number).Order());
        // Two touching balls are two radii apart. The nearest neighbour at 1.6 to 2.5 radii means
        // that no ball hangs alone or sinks deep into another.
        foreach (KenoBall ball in balls)
            Assert.InRange(balls.Where(other => other != ball).Min(other => Vector3.Distance(other.Transform.Position, ball.Transform.Position)) / ball.rigidBody.radius, 1.6, 2.5);
        LastBallRing ring = Keno.lastBallRings[0];
        Assert.Equal(Board.GetBlock((int)KenoSheet.Draw.AllIn(Machine.Info.extras).Last())!.Transform.Position, ring.Transform.Position);
        Assert.True(ring.SceneObject.ActiveSelf);
        Keno.KenoUI.OnEraseButtonClick();
        Assert.False(ring.SceneObject.ActiveSelf);
    }

    /// <summary>A pause can hold the spin after the button was pressed.</summary>
    [Fact]
    public void The_marks_on_the_board_are_the_ones_that_are_played()
    {
        EnterAndWait("1058");
        Keno.KenoUI!.OnQuickPickButtonClick();
        Machine.Pause();
        Bar.OnSpinButtonClick();
        Host.Step(2);
        Keno.KenoUI.OnEraseButtonClick();
        // Changed after the press but before the paused spin starts, so these marks must be
        // played. The stroke over 6 and 7 comes after the start and must change nothing.
        Drag(1, 2, 3, 4, 5);
        Machine.Resume();
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_START, 10));
        Drag(6, 7);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.RESULT_START, 30));
        Assert.Equal([1, 2, 3, 4, 5], Marks);
        // Entries of zero are no marks and are left out before comparing.
        Assert.Equal(Marks, KenoSheet.Marks.AllIn(Machine.Info.extras).Where(mark => mark > 0).Select(mark => (int)mark));
        WaitForPlayer();
    }

    [Fact]
    public void A_second_press_leaves_the_big_win_open()
    {
        EnterAndWait("1058");
        TakeHandsOff();
        PressSpin(Array.Find(Sheet1058.Sheet.Scenarios, row => row.Name == KenoSheet.ManyHits)!.Id);
        Assert.True(Host.RunUntil(() => PopupSystem.Instance.IsOpen<KenoWinPopup>(), 60));
        for (int frame = 0; frame < 20; frame++)
        {
            // Two frames down and two frames up make five presses in 20 frames. The finger is
            // lifted afterwards, and the popup must still be open 1.5 seconds later.
            Input.State.SetFinger(1, frame % 4 < 2, new Vector2(640, 360));
            Host.Step();
        }
        Input.State.SetFinger(1, false, new Vector2(640, 360));
        Host.Run(1.5);
        Assert.True(PopupSystem.Instance.IsOpen<KenoWinPopup>());
    }

    [Fact]
    public void The_mega_ball_is_heard_when_it_hits_a_mark()
    {
        EnterAndWait("1058");
        PressSpin(Array.Find(Sheet1058.Sheet.Scenarios, row => row.Name == Sheet1058.MegaBall)!.Id);
        Assert.True(Host.RunUntil(() => Keno.kenoBallPot.GetComponentsInChildren<KenoBall1058>().Exists(ball => ball.megaBallHitSound.IsInPlay()), 30));
        WaitForPlayer();
    }

    /// <summary>
    /// The request fails once by refusal and once by a lost answer. After the error popup the board
    /// has to take new marks and finish a spin with the hits of its result.
    /// </summary>
    [Theory, InlineData(FaultKind.Refuse), InlineData(FaultKind.LoseAnswer)]
    public void A_failed_pick_leaves_the_board_usable(FaultKind kind)
    {
        EnterAndWait("1058");
        Server.Faults.Add(new Fault(kind, "special"));
        Bar.OnSpinButtonClick();
        Assert.True(Host.RunUntil(() => PopupSystem.Instance.IsOpen<ErrorPopup>(), 120));
        Host.Run(0.2);
        Assert.True(Keno.KenoUI!.quickPickButton.Interactable);
        Keno.KenoUI.OnQuickPickButtonClick();
        Bar.OnSpinButtonClick();
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.RESULT_START, 30));
        Assert.Equal(KenoSheet.Hits.In(Machine.Info.extras), Board.HitCount);
    }

    /// <summary>
    /// Needs at least one number, since the finger is lifted over the last one. Without the lift
    /// the next drag would go on with this stroke and its way of marking.
    /// </summary>
    void Drag(params int[] numbers)
    {
        foreach (int number in numbers)
            Touch(number);
        Touch(numbers[^1], false);
        Host.Run(0.1);
    }

    void Touch(int number, bool isDown = true)
    {
        Input.State.SetFinger(1, isDown, DevTools.Traveller.PixelOf(Board.GetBlock(number)!)!.Value);
        long frame = Clock.Frame;
        // Waits for the next frame, so that the board has met this position before the finger
        // moves on. Otherwise blocks in the middle of a stroke would be missed.
        Host.RunUntil(() => Clock.Frame > frame);
    }
}
