/*
 * Follows the wheel of machine 1005 from the choice of a grade through its countdown to the
 * payment, also across a new start and behind a popup. Most tests bring it up with Open, which
 * leaves it untouched at the start of its countdown, and then act through Picker. One test does
 * without the screen and plays the outcomes directly, to see what is refused there. The last two
 * look at the jackpot's plate and at the winning lines.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Machines;
using SlotGame.Machine;
using SlotGame.Machine.S1005;
using SlotGame.Popup;
using SlotGame.UI;

public sealed class Machine1005Tests : GamePlayTest
{
    /// <summary>
    /// Looked up at each use, since a new start brings another machine with a wheel of its own.
    /// </summary>
    WheelFeature Picker => ((SlotMachine1005)Machine).wheelFeature;

    [Fact]
    public void An_open_wheel_is_there_after_a_restart_spins_by_its_countdown_and_stops_on_what_is_paid()
    {
        Open(2);
        long coins = AskForCoins();
        StartAnew();
        Enter("1005");
        TakeHandsOff();
        Assert.True(Host.RunUntil(() => SceneObject.FindFirst<SlotMachine>()?.CurrentState == SlotMachineState.CHOICE_END, 60));
        Assert.Equal("GOLD WHEEL", Picker.gradeText.Content);
        // Gold pays three times the wedge: a prize of 5 at a bet of 1,000 adds 15,000 coins. The
        // wedge is read from where the wheel stands, so the picture and the payment must agree.
        Assert.Equal(coins + 3 * Sheet1005.Wedges[Wheels.AtPointer(Picker.wheel)].Prize * Machine.Info.CurrentTotalBet, AskForCoins());
        WaitForPlayer();
        Assert.Equal(WheelGrade.Bronze, ((SlotMachine1005)Machine).wheelView.GetCurrentGrade());
        CheckCoins();
    }

    [Fact]
    public void A_locked_grade_only_asks_for_more_points()
    {
        Open(1);
        Picker.SelectGrade((int)WheelGrade.Gold);
        Picker.StartSpin();
        // The tooltip must be fully visible within a second, while the wheel below remains idle.
        Assert.True(Host.RunUntil(() => Picker.needMorePointsTooltip.Color.A == 1, 1));
        Assert.Equal(Wheel.State.IdleState, Picker.wheel.currentState);
    }

    [Fact]
    public void The_countdown_spins_the_wheel_that_was_reached_when_a_locked_one_is_selected()
    {
        Open(4);
        // StartSpin isn't called, so only the countdown can bring the choice to its end. It has to
        // fall back from the locked gold to silver, the grade that was reached.
        Picker.SelectGrade((int)WheelGrade.Gold);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.CHOICE_END, 60));
        Assert.Equal("SILVER WHEEL", Picker.gradeText.Content);
    }

    [Fact]
    public void A_grade_beyond_the_points_is_refused_and_a_wheel_pays_once()
    {
        SheetMachine outcomes = MachineCatalogue.Make(Sheet1005.Sheet);
        State1005 state = (State1005)outcomes.NewState(1_000);
        Dice dice = new(1);
        outcomes.Play(new Round(state, dice) { Wanted = Sheet1005.Silver });
        // Silver is reached here, so choice 2 is refused and must leave the points as they are.
        // Choice 1 is then paid and takes all of them, after which even choice 0 is refused.
        Assert.Throws<Refusal>(() => outcomes.Choose(new Round(state, dice), 2));
        Assert.Equal(1_000, state.Points);
        outcomes.Choose(new Round(state, dice), 1);
        Assert.Equal(0, state.Points);
        Assert.Throws<Refusal>(() => outcomes.Choose(new Round(state, dice), 0));
    }

    [Fact]
    public void A_grade_that_is_touched_while_the_others_are_still_presented_stays_selected()
    {
        EnterAndWait("1005");
        TakeHandsOff();
        PressSpin(2);
        // Scenario 2 leads on to gold, so at silver the presentation is still under way. A
        // countdown of 29 tells that it is over, and by then it must not have replaced the touched
        // grade.
        Assert.True(Host.RunUntil(() => Picker.gradeText.Content == "SILVER WHEEL", 60));
        Picker.SelectGrade((int)WheelGrade.Bronze);
        Assert.True(Host.RunUntil(() => Picker.countDownText.Content == "29", 10));
        Assert.Equal("BRONZE WHEEL", Picker.gradeText.Content);
    }

    [Fact]
    public void The_countdown_rests_behind_a_popup()
    {
        Open(2);
        Machine.holdType = SlotMachine.HoldType.On;
        Machine.StartRoutine(Machine.AnnounceJackpot(0, 1_000));
        // Forty seconds are more than the countdown has left, so the wheel would have turned by
        // now if the time had gone on behind the popup.
        Host.Run(40);
        Assert.Equal(1, PopupSystem.Instance.Count);
        Assert.Equal(Wheel.State.IdleState, Picker.wheel.currentState);
        // Up to two seconds may pass before the popup holds the countdown.
        Assert.InRange(int.Parse(Picker.countDownText.Content), 27, 29);
    }

    [Fact]
    public void The_plate_of_a_jackpot_begins_anew_once_the_wheel_has_paid_it()
    {
        EnterAndWait("1005");
        JackpotHUD plates = Machine.GetComponentInChildren<JackpotHUD>(true)!;
        Spin(4);
        long won = Sheet1005.Coins.In(Machine.Info.choiceExtras), start = plates.GetCoins(0);
        // The plate must be below what was just paid, though not empty, to count as begun anew.
        Assert.InRange(start, 1, won - 1);
        Spin(7);
        // After one more spin it may have grown by one total bet at most, and must not fall.
        Assert.InRange(plates.GetCoins(0), start, start + Machine.Info.CurrentTotalBet);
    }

    [Fact]
    public void Lines_that_have_won_go_on_being_shown_while_sevens_fly_into_the_pot()
    {
        EnterAndWait("1005");
        // The scenario doesn't promise a win on the lines, so it is repeated until there is one to
        // show.
        do
            Spin(5);
        while (Machine.Info.SpinResult.WinCoinsHit == 0);
        Host.Run(3);
        Assert.True(Machine.IsRepeatWinningLinesOn());
        Assert.Contains(Machine.reelGroup.ListShown(), symbol => symbol.currentVisual.visualType == SymbolVisualType.Hit);
        Spin(7);
        Assert.False(Machine.IsRepeatWinningLinesOn());
    }

    void Open(int scenario)
    {
        EnterAndWait("1005");
        TakeHandsOff();
        PressSpin(scenario);
        // Waits for the button and for 29 together, so that a test starts with nearly the whole
        // countdown ahead. A scenario that opens no wheel fails here.
        Assert.True(Host.RunUntil(() => Picker.spinButton.IsActiveAndEnabled && Picker.countDownText.Content == "29", 60));
    }
}
