/*
 * Tests the trail machine 1047: the arithmetic of steps and wheel texts, the server's rounds along
 * the trail, and the wheel, map, sticky wilds and gauge lock on the screen. The server tests play
 * rounds with fixed dice and read the record's extras through the sheet. The screen tests mostly
 * begin with EnterWithTrail, because the gauge button opens the map only from the unlock bet on
 * and raises the bet below it. Restarts are used to show that the place on the trail comes back
 * from the server.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Server.Data;
using Pelmora.Server.Machines;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Machine.S1047;
using static SlotGame.Machine.S1047.SlotMachine1047;

public sealed class Machine1047Tests : GamePlayTest
{
    SlotMachine1047 Mine => (SlotMachine1047)Machine;

    /// <summary>
    /// Order 0 is the empty start, and a stage ends with its Mega step: 3 closes stage 0 and 4
    /// opens stage 1. Order 26 belongs to no stage and gives -1, while its kind still reads Epic.
    /// </summary>
    [Theory]
    [InlineData(0, 0, StepType.Empty), InlineData(2, 0, StepType.Wheel), InlineData(3, 0, StepType.Mega), InlineData(4, 1, StepType.Wheel)]
    [InlineData(18, 3, StepType.Mega), InlineData(24, 4, StepType.Wheel), InlineData(25, 4, StepType.Epic), InlineData(26, -1, StepType.Epic)]
    public void Steps_have_their_stage_and_kind(int order, int stage, StepType type) => Assert.Equal((stage, type), (GetStageIndexFrom(order), GetStepType(order)));

    /// <summary>
    /// The smallest amount chooses the unit for all. At bet 100 it is 500, so 2,000 is written in
    /// full; at bet 1000 it is 5,000, so all are written in K.
    /// </summary>
    [Theory, InlineData(100, "500 1,000 2,000 "), InlineData(1000, "5K 10K 20K ")]
    public void The_wheel_writes_all_amounts_in_the_unit_of_the_smallest(long bet, string written) =>
        Assert.Equal(written, string.Concat(Wheel1047.WriteAmounts([5 * bet, 10 * bet, 20 * bet]).Select(amount => amount + " ")));

    [Fact]
    public void The_trail_is_walked_past_its_last_step_and_each_stage_plays_the_spins_of_its_wheels()
    {
        Outcomes1047 outcomes = new(Sheet1047.Sheet);
        MachineState state = outcomes.NewState(BetTable.Amounts[Sheet1047.OpenBet]);
        Dice dice = new(1);
        long added = 0;
        // The loop has no step of its own: walked grows only in rounds that move along the trail.
        // Three more than the trail's length shows the wrap.
        for (int walked = 0; walked < Trail1047.Steps + 3;)
        {
            Round round = new(state, dice);
            outcomes.Play(round);
            long[] extras = round.Record.extras!;
            // A pot start of 0 marks a round without a step, which must not be counted.
            if (Sheet1047.PotStart.In(extras) == 0)
                continue;
            // Orders run from 1 to Steps. The first walk gives 0 + 1 = 1, and after the last step
            // the remainder is 0 again, so the order returns to 1.
            int order = walked++ % Trail1047.Steps + 1;
            Assert.Equal(order, Sheet1047.StepOrder.In(extras));
            // The spins won on the inner wheel are summed for wheel steps and for the step that
            // closes the stage, so this stands before the check of the kind.
            added += Sheet1047.InnerValues.In(extras, (int)Sheet1047.InnerStop.In(extras));
            if (GetStepType(order) == StepType.Wheel)
                continue;
            // The closing step plays its own fixed number of spins plus all that the stage has
            // gathered, after which the sum starts again.
            Assert.Equal(added + (order == Trail1047.Steps ? Sheet1047.EpicSpins : Sheet1047.MegaSpins), round.Record.free_total);
            added = 0;
        }
    }

    [Theory, InlineData(Sheet1047.Wheel), InlineData(Sheet1047.Mega), InlineData(Sheet1047.Epic)]
    public void Every_step_behind_the_player_has_added_spins(string scenario)
    {
        Outcomes1047 outcomes = new(Sheet1047.Sheet);
        Round round = new(outcomes.NewState(BetTable.Amounts[Sheet1047.OpenBet]), new Dice(1)) { Wanted = scenario };
        outcomes.Play(round);
        long[] extras = round.Record.extras!;
        // The first entries, as many as the order of the step reached, must be filled; a zero
        // among them would be a step without spins.
        Assert.DoesNotContain(0, Sheet1047.StepSpins.AllIn(extras).Take((int)Sheet1047.StepOrder.In(extras)));
    }

    [Fact]
    public void The_wheel_stops_on_what_was_paid_and_the_map_keeps_its_place_over_a_restart()
    {
        EnterWithTrail();
        PressSpin(IdOf(Sheet1047.DoubleWheel));
        // The wheel is read at the end of the result, before the machine goes on.
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.RESULT_END, 120));
        long win = Machine.Info.SpinResult.WinCoinsFeature, spins = Sheet1047.StepSpins.In(Machine.Info.extras, 1);
        // The value at the highest position is the one the wheel stopped on, for the outer ring
        // and for the inner one below.
        Assert.Equal(Wheel1047.WriteAmounts([win])[0], Mine.wheel.txtOuterValues.MaxBy(text => text.Transform.Position.Y)!.Content);
        Assert.Same(Mine.wheel.extraSpinMultiSprites[spins], Mine.wheel.imgInnerValues.MaxBy(image => image.Transform.Position.Y)!.Sprite);
        WaitForPlayer();

        StartAnew();
        EnterAndWait("1047");
        Mine.OnGaugeButtonClicked();
        Host.Run(1);
        UIMap1047 map = Mine.uiMap;
        Assert.Equal(map.steps[2].NaviPos, map.naviTransform.LocalPosition);
        // The list of spins counts from 0 and the map's steps from the empty start, so entries 0
        // and 1 belong to steps 1 and 2. Step 3 closes the stage and announces both sums on top of
        // the Mega spins.
        Assert.Equal($"{Sheet1047.MegaSpins + spins + Sheet1047.StepSpins.In(Machine.Info.extras, 0)}", map.steps[3].freeSpinCount!.Content);
        Mine.OnCloseButtonListener();
        Host.Run(1);
        Assert.False(map.SceneObject.ActiveSelf);
    }

    [Fact]
    public void Sticky_wilds_lie_where_the_server_holds_them_also_after_a_restart()
    {
        EnterWithTrail();
        PressSpin(IdOf(Sheet1047.Mega));
        CheckNextFreeSpin();
        StartAnew();
        // Enter is used without waiting, so that the free spin which starts by itself can still be
        // caught.
        Enter("1047");
        CheckNextFreeSpin();
        WaitForPlayer(400);
        CheckCoins();
        // Once the series is over, no cell may stay sticky or blank.
        Assert.DoesNotContain(ReelCell.AllOf(Machine.reelGroup), cell => cell.IsSticky || cell.Landed.isBlank);

        void CheckNextFreeSpin()
        {
            Assert.True(Host.RunUntil(() => Machine is { CurrentReelMode: ReelMode.Free, CurrentState: SlotMachineState.SPIN_START }, 120));
            // Builds a mask with one bit for a cell: sticky wilds in cells 0 and 6 give 1 + 64 =
            // 65, the form in which the server sends them.
            long held = Machine.reelGroup.ListShown(true).Select((symbol, cell) => symbol.id == SYMBOL_WILD_STICKY ? 1L << cell : 0).Sum();
            Assert.Equal(Sheet1047.StickyMask.In(Machine.Info.extras), held);
            // The wilds of the first stage must all be among those held, though others may have
            // joined them.
            Assert.Equal(Trail1047.WildsOf(0), held & Trail1047.WildsOf(0));
        }
    }

    [Fact]
    public void The_map_names_the_bet_that_will_count_and_Escape_closes_it()
    {
        EnterWithTrail();
        // Nothing has been gathered yet, so no earlier bet enters the average and the map should
        // name the chosen one.
        Assert.Equal(0, Sheet1047.GaugeCount.In(Machine.Info.extras));
        // Takes a neighbouring bet that keeps the trail open: one lower if there is room above the
        // unlock bet, otherwise one higher.
        long bet = Machine.GetCurrentTotalBet() > Mine.UnlockBet ? Machine.GetPrevTotalBet() : Machine.GetNextTotalBet();
        Bar.OnTotalBetChange.Invoke(bet);
        Assert.True(Host.RunUntil(() => Machine.GetCurrentTotalBet() == bet, 10));
        WaitForPlayer();
        TakeHandsOff();
        Mine.OnGaugeButtonClicked();
        Host.Run(1);
        Assert.Equal(bet.ToKMB(Wheel1047.ShortForm), Mine.uiMap.txtAverageBet.Content);
        BackButtonSystem.Instance.Back();
        Host.Run(1);
        Assert.False(Mine.uiMap.IsOpen);
        // Closing the map must also take its catcher off the stack, or the next back key would go
        // to a map that is gone.
        Assert.IsNotType<BackKeyCatcher>(BackButtonSystem.Instance.Pop());
    }

    [Fact]
    public void The_open_map_names_the_bet_that_is_chosen_meanwhile()
    {
        EnterWithTrail();
        TakeHandsOff();
        Mine.OnGaugeButtonClicked();
        Host.Run(1);
        long bet = Machine.GetNextTotalBet();
        Bar.OnTotalBetChange.Invoke(bet);
        Assert.True(Host.RunUntil(() => Machine.GetCurrentTotalBet() == bet, 10));
        // The map is not opened again, so its text has to follow the change of bet by itself.
        Assert.Equal(bet.ToKMB(Wheel1047.ShortForm), Mine.uiMap.txtAverageBet.Content);
    }

    [Fact]
    public void The_lock_answers_again_after_a_touch_during_auto_spin()
    {
        EnterAndWait("1047");
        Machine.DispatchTotalBetRequest(BetTable.Lowest);
        Assert.True(Host.RunUntil(() => Machine.GetCurrentTotalBet() == BetTable.Lowest, 5));
        Machine.AutoSpin = true;
        // This touch comes during auto spin. What matters is that it leaves nothing behind that
        // would block the next one.
        Mine.OnGaugeButtonClicked();
        Machine.AutoSpin = false;
        Mine.OnGaugeButtonClicked();
        Assert.True(Host.RunUntil(() => Machine.GetCurrentTotalBet() == Mine.UnlockBet, 5));
    }

    /// <summary>The reward of a mission that was reached before holds the machine, and no bet can be chosen until then.</summary>
    [Fact]
    public void The_lock_answers_again_after_a_touch_before_the_machine_was_free()
    {
        EnterAndWait("1047");
        Machine.DispatchTotalBetRequest(BetTable.Lowest);
        Assert.True(Host.RunUntil(() => Machine.GetCurrentTotalBet() == BetTable.Lowest, 5));
        StartAnew();
        Enter("1047");
        bool isHeld = false;
        Machine.OnStateEnd.Add(_ =>
        {
            // Pauses the machine once, at the first state that ends after the return. Without the
            // flag the later states would pause it again.
            if (!isHeld)
                UI.PauseMachine(isHeld = true);
        });
        Assert.True(Host.RunUntil(() => isHeld, 60));
        Mine.OnGaugeButtonClicked();
        Host.Run(1);
        UI.PauseMachine(false);
        Host.Run(1);
        WaitForPlayer();
        // The touch made while the machine was held is dropped and not carried out late, so the
        // bet is still the lowest.
        Assert.Equal(BetTable.Lowest, Machine.GetCurrentTotalBet());
        Mine.OnGaugeButtonClicked();
        Assert.True(Host.RunUntil(() => Machine.GetCurrentTotalBet() == Mine.UnlockBet, 5));
    }

    protected override void Prepare(Pelmora.Server.Players.Player newcomer) => Pelmora.Server.Players.Progress.Raise(newcomer, Sheet1047.Sheet.UnlockLevel);

    static int IdOf(string scenario) => Array.Find(Sheet1047.Sheet.Scenarios, row => row.Name == scenario)!.Id;

    void EnterWithTrail()
    {
        EnterAndWait("1047");
        // The button is pressed only below the unlock bet, since from there on it would open the
        // map.
        if (Machine.GetCurrentTotalBet() < Mine.UnlockBet)
            Mine.OnGaugeButtonClicked();
        Assert.True(Host.RunUntil(() => Machine.GetCurrentTotalBet() >= Mine.UnlockBet, 5));
        WaitForPlayer();
    }
}
