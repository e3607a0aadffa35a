/*
 * Tests machine 1045, whose extra reel carries multipliers, both through the running game and
 * directly on the server's outcomes. The screen tests listen to state changes or hand the machine
 * damaged records, then compare the reel, the gauge and the reported errors with what was sent.
 * The last test needs no screen and plays rounds on a bare machine state. Errors are collected
 * during play, so a test that provokes one takes it with TakeErrors and checks it there.
 */
namespace Pelmora.Tests;

using Keltro.User;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Machines;
using SlotGame.Machine;
using SlotGame.Machine.S1045;

public sealed class Machine1045Tests : GamePlayTest
{
    SlotMachine1045 Sirens => (SlotMachine1045)Machine;

    [Theory]
    [InlineData(MultiplierReel.Mega, 11, "to 6")]
    [InlineData(MultiplierReel.Epic, 12, "to 2")]
    public void The_end_of_a_stage_clears_the_low_multipliers_and_opens_the_next_stage(string scenario, int lowest, string nextStage)
    {
        EnterAndWait("1045");
        BaseReel reel = Sirens.extraReelGroup.GetReel(0)!;
        List<int> seen = [];
        List<(string Shown, string Sent)> middles = [];
        // The listener is added before the spin because the whole series of free spins runs inside
        // that one call.
        Machine.OnStateChange.Add(state =>
        {
            // Gathers the entire strip and not just the visible symbols, so a low multiplier left
            // anywhere on it would be found.
            if (state == SlotMachineState.RESULT_END && Machine.CurrentReelMode == ReelMode.Free)
                seen.AddRange(Enumerable.Range(0, reel.AllSymbolsLength).Select(i => int.Parse(reel.GetSymbol(i).id)));
            // Row 1 of the reel is compared with extra value 1, the middle one of the three
            // symbols sent.
            if (state == SlotMachineState.RESULT_START)
                middles.Add((reel.GetMainSymbol(1).id, $"{Machine.Info.GetExtraValue(1)}"));
        });
        Spin(Array.Find(Sheet1045.Sheet.Scenarios, row => row.Name == scenario)!.Id);
        // Blanks are left out because they are no multipliers. Min throws on an empty list, so a
        // scenario without free spins fails here too.
        Assert.InRange(seen.Where(id => id != MultiplierReel.Blank).Min(), lowest, 16);
        Assert.All(middles, middle => Assert.Equal(middle.Sent, middle.Shown));
        Assert.True(Sirens.megaBonus.epicAnimator.Transform.FindChild(nextStage)!.SceneObject.ActiveInHierarchy);
        CheckCoins();
    }

    [Fact]
    public void A_low_bet_locks_the_gauge_and_its_button_raises_the_bet()
    {
        EnterAndWait("1045");
        SceneObject veil = Sirens.slotUI.epicgaugelockAnimator.Transform.FindChild("veil")!.SceneObject;
        Assert.False(veil.ActiveInHierarchy);
        Machine.DispatchTotalBetRequest(Machine.Info.GetTotalBet(0));
        Host.RunUntil(() => veil.ActiveInHierarchy);
        Spin(1);
        Assert.True(veil.ActiveInHierarchy);
        // A spin at the locked bet must leave the step at 0, as the gauge does not fill below the
        // unlock bet.
        Assert.Equal(0, Sheet1045.Step.In(Machine.Info.extras));
        Sirens.slotUI.OnUnlockButtonClicked();
        Host.RunUntil(() => !veil.ActiveInHierarchy);
        Assert.Equal(MultiplierReel.UnlockBet, Machine.Info.TotalBetIndex);
    }

    [Theory]
    [InlineData("too few extras", new long[] { 9, 10, 9 })]
    [InlineData("an unknown symbol", new long[] { 9, 77, 9, 0, 0, 0 })]
    [InlineData("pot level 6", new long[] { 9, 10, 9, 0, 0, 6 })]
    public void A_bad_record_is_refused_and_all_four_reels_land(string fault, long[] extras)
    {
        EnterAndWait("1045");
        // A harmless spin supplies a complete record, of which only the extras are then spoiled.
        Spin(Array.Find(Sheet1045.Sheet.Scenarios, row => row.Name == Scenario.NoWin)!.Id);
        SpinData record = Machine.Info.SpinResult.GetData()!;

        // The game's own answer to the error, a warning, would hold the reels.
        Machine.OnError.RemoveAll();
        PressSpin();
        // The record has to arrive while the reels turn, otherwise there would be nothing to land.
        Assert.True(Host.RunUntil(() => Machine.ReelGroup.IsBusy));
        record.extras = extras;
        Machine.StopSpin(record);
        // The multiplier reel belongs to a group of its own, so both groups are asked.
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.IDLE && !Machine.ReelGroup.IsBusy && !Sirens.extraReelGroup.IsBusy, 15));
        Assert.Contains(TakeErrors(), error => error.Contains(fault));
    }

    [Fact]
    public void An_unknown_symbol_on_the_multiplier_reel_is_refused_on_entering_too()
    {
        EnterAndWait("1045");
        // Spoils the column in the server's stored state, so that the unknown symbol arrives with
        // the entry itself and no spin is involved.
        Server.ChangePlayer(long.Parse(MyInfo.ID), player =>
            ((MultiplierReelState)player.Machines.Open(new Outcomes1045(Sheet1045.Sheet))).Column = [9, 77, 9]);
        StartAnew();
        Enter("1045");
        Assert.Contains("an unknown symbol", Assert.Single(TakeErrors()));
    }

    [Theory, InlineData("1045"), InlineData("1070")]
    public void A_machine_whose_pot_breaks_at_the_end_of_free_spins_goes_on(string slot)
    {
        EnterAndWait(slot);
        ((MultiplierReelMachine)Machine).potResetSound = null!;
        Spin(1);
        Assert.NotEmpty(TakeErrors());
        Spin();
        CheckCoins();
    }

    [Fact]
    public void Raising_the_bet_for_the_last_siren_plays_at_the_average()
    {
        Outcomes1045 outcomes = new(Sheet1045.Sheet);
        MachineState state = outcomes.NewState(6_000);
        Dice dice = new(1);
        outcomes.Play(new Round(state, dice) { Wanted = Scenario.FreeSpins });
        // The first series has to be played out before the bet may change for the next one.
        while (state.IsInSeries)
            outcomes.Play(new Round(state, dice));
        state.Bet = 100_000;
        outcomes.Play(new Round(state, dice) { Wanted = Scenario.FreeSpins });
        // One siren was won at 6,000 and the last at 100,000, so the series plays at (6,000 +
        // 100,000) / 2 = 53,000.
        Assert.Equal((MultiplierReel.MegaSpins, 53_000), (state.FreeTotal, state.BetInForce));
    }
}
