/*
 * Checks the lion of machine 1063: how he fills the first reel, what he collects, and how his
 * dance behaves when the player presses or skips. Each test forces a named scenario and then
 * watches for the FuLionSymbol1063, whose scene object becomes active when the lion appears.
 * TimeToLeap measures the stretch between the first line win and that moment, so that a skipped
 * and an unskipped round can be compared.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1063;
using SlotGame.UI;

public sealed class Machine1063Tests : GamePlayTest
{
    [Theory]
    [InlineData(Sheet1063.NudgeUp, false)]
    [InlineData(Sheet1063.NudgeDown, false)]
    [InlineData(Sheet1063.NudgeDown, true)]
    [InlineData(Sheet1063.FullLion, true)]
    [InlineData(Sheet1063.MysteryLion, false)]
    public void The_lion_fills_his_reel_and_collects_the_coins_that_are_shown(string scenario, bool isStopped)
    {
        EnterAndWait("1063");
        // Three dances on the same machine show whether anything of one lion is left over for the
        // next.
        for (int dance = 0; dance < 3; dance++)
        {
            PressSpin(Array.Find(Sheet1063.Sheet.Scenarios, row => row.Name == scenario)!.Id);
            // The reels have to be seen busy first, or the next wait could end before they have
            // begun to turn.
            Assert.True(Host.RunUntil(() => Machine.ReelGroup.IsBusy));
            Assert.True(Host.RunUntil(() =>
            {
                // The stop is asked for again at every check while the reels are busy, not just
                // once.
                if (isStopped && Machine.ReelGroup.IsBusy)
                    Machine.ForceStop();
                return !Machine.ReelGroup.IsBusy;
            }, 30));
            WaitForPlayer(120);

            int[] shown = ScreenPays.Read(Machine);
            long collected = Machine.Info.SpinResult.WinCoinsFeature;
            // Every cell whose index is a multiple of Reels lies in the first column, and there
            // the lion must stand from top to bottom.
            Assert.All(shown.Where((_, cell) => cell % Sheet1063.Reels == 0), id => Assert.Equal(Sheet1063.Lion, id));
            // The pays of all shown symbols are added up and multiplied by the bet per line, that
            // is the total bet divided by the number of lines.
            Assert.Equal(collected, shown.Sum(id => Sheet1063.PayOf(id)) * Machine.Info.CurrentTotalBet / Sheet1063.Sheet.Lines.Length);
            Assert.Equal(collected.ToString("N0"), Machine.GetComponentInChildren<FuLionSymbol1063>()!.sumText.Content);

            // He has left his drum.
            Assert.Equal(0, ((SlotMachine1063)Machine).normalFuLionCharacter.Transform.FindChild("body")!.LocalScale.X, 3);
        }
        CheckCoins();
    }

    [Fact]
    public void A_whole_lion_comes_to_life_when_his_reel_stands()
    {
        EnterAndWait("1063");
        PressSpin(Array.Find(Sheet1063.Sheet.Scenarios, row => row.Name == Sheet1063.FullLion)!.Id);
        Assert.True(Host.RunUntil(() => Machine.GetComponentInChildren<FuLionSymbol1063>() is { SceneObject.ActiveInHierarchy: true }, 30));
        // Only the first reel has to stand at this moment; nothing is asked of the others.
        Assert.Equal(ReelState.Idle, Machine.ReelGroup.GetReel(0)!.CurrentState);
        WaitForPlayer();
    }

    [Theory]
    [InlineData(Sheet1063.FullLion)]
    [InlineData(Sheet1063.MysteryLion)]
    public void The_machine_is_busy_while_the_lion_collects(string scenario)
    {
        EnterAndWait("1063");
        PressSpin(Array.Find(Sheet1063.Sheet.Scenarios, row => row.Name == scenario)!.Id);
        // A digit from 1 to 9 means that the sum has begun to grow; a missing lion, an empty text
        // or a bare 0 keeps the wait going.
        Assert.True(Host.RunUntil(() => Machine.GetComponentInChildren<FuLionSymbol1063>()?.sumText.Content.Any(digit => digit is >= '1' and <= '9') == true, 60));
        Assert.Equal((false, true), (Machine.IsInPlainPlay, Bar.GetSpinButton().GetComponent<LockShade>()!.IsUseless!()));
        WaitForPlayer();
    }

    [Fact]
    public void The_lines_before_a_leap_can_be_skipped()
    {
        // One limit serves both ways: with a skip the lion must come within a second, without one
        // he must take longer. This holds only as long as showing the lines takes over a second.
        const double LinesTake = 1;
        EnterAndWait("1063");
        Assert.InRange(TimeToLeap(true), 0.1, LinesTake);
        Assert.InRange(TimeToLeap(false), LinesTake, 10);
    }

    [Fact]
    public void A_press_during_the_dance_doesnt_cut_it_short_though_lines_have_won_before_it()
    {
        EnterAndWait("1063");
        PressSpin(Array.Find(Sheet1063.Sheet.Scenarios, row => row.Name == Sheet1063.MysteryLion)!.Id);
        Assert.True(Host.RunUntil(() => Machine.GetComponentInChildren<FuLionSymbol1063>() is { SceneObject.ActiveInHierarchy: true }, 60));
        // Lines have won before the lion came, so the machine itself would still allow a skip. The
        // handler is called directly, past the disabled button, and must leave skipResult unset.
        Assert.True(Machine.validSkipResult);
        Assert.False(Bar.GetSpinButtonInteractable());
        Bar.OnSpinButtonClick();
        Assert.False(Machine.skipResult);
        WaitForPlayer();
    }

    /// <summary>Seconds from the first winning line on.</summary>
    double TimeToLeap(bool isSkipped)
    {
        PressSpin(Array.Find(Sheet1063.Sheet.Scenarios, row => row.Name == Sheet1063.MysteryLion)!.Id);
        Assert.True(Host.RunUntil(() => Machine.CurrentState is SlotMachineState.HIT_WIN or SlotMachineState.HIT_BIGWIN, 30));
        double start = Clock.Now;
        bool isPressed = false;
        Assert.True(Host.RunUntil(() =>
        {
            // The skip is sent once, 0.2 seconds after the first line win, so that the lines are
            // already showing.
            if (isSkipped && !isPressed && Clock.Now > start + 0.2)
            {
                Machine.SkipResult();
                isPressed = true;
            }
            return Machine.GetComponentInChildren<FuLionSymbol1063>() is { SceneObject.ActiveInHierarchy: true };
        }, 30));
        // The end is taken before the round is played out, which must happen so that the next
        // measurement can start with a fresh spin.
        double end = Clock.Now;
        WaitForPlayer();
        return end - start;
    }

    protected override void Prepare(Server.Players.Player newcomer) => Pelmora.Server.Players.Progress.Raise(newcomer, Sheet1063.Sheet.UnlockLevel);
}
