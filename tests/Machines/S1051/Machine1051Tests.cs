/*
 * Plays machine 1051, where diamonds on the base reels open mini slots that spin one after the
 * other. Most tests press spin with a scenario from the sheet, run the host until a certain state
 * is reached and look at reels, plates or lights in that state. Listeners on OnStateChange catch
 * what passes while Spin is still running. CheckCoins closes those tests in which the whole series
 * is played out.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Server.Data;
using SlotGame.DeveloperTools;
using SlotGame.Machine;
using SlotGame.Machine.S1051;
using SlotGame.UI;

public sealed class Machine1051Tests : GamePlayTest
{
    SlotMachine1051 Lodge => (SlotMachine1051)Machine;

    /// <summary>
    /// The order of the three symbols counts, and three different ones can win: 26, 25, 28 is row
    /// 0. The last case fits no row and gives -1.
    /// </summary>
    [Theory]
    [InlineData(26, 25, 28, 0), InlineData(27, 27, 25, 2), InlineData(29, 30, 30, 4), InlineData(25, 30, 25, 6), InlineData(25, 25, 25, 7), InlineData(29, 26, 29, -1)]
    public void A_mini_slots_line_wins_its_row_of_the_pay_table(int left, int middle, int right, int row) => Assert.Equal(row, Sheet1051.MiniRowOf([left, middle, right]));

    [Fact]
    public void Each_diamond_is_one_spin_of_its_own_mini_slot_which_stops_on_the_record()
    {
        EnterAndWait("1051");
        List<int> diamonds = [], played = [];
        // Base spins and mini slot spins reach the same RESULT_START. CurrentMiniSlot tells them
        // apart: null means the base reels, whose diamonds are noted by column, and otherwise the
        // slot in play is noted by index.
        Machine.OnStateChange.Add(state =>
        {
            if (state != SlotMachineState.RESULT_START)
                return;
            Assert.Equal(Machine.Info.GetSyms()!.Select(id => $"{id}"), Machine.MainMachine.reelGroup.ListShown().Select(symbol => symbol.id));
            if (Lodge.CurrentMiniSlot is { } slot)
                played.Add(slot.index);
            else
                diamonds.AddRange(ReelCell.AllOf(Machine.reelGroup).Where(cell => cell.Landed.isExtra).Select(cell => cell.Column));
        });
        Spin(Array.Find(Sheet1051.Sheet.Scenarios, row => row.Name == Sheet1051.AllMiniSlots)!.Id);
        // All five slots must take part, or the comparison below would cover only some of them.
        Assert.Equal(5, played.Distinct().Count());
        // Comparing the lists in order proves two things: a slot's index is the column of its
        // diamond, and the slots play in the order in which the cells are listed.
        Assert.Equal(diamonds, played);
        CheckCoins();
    }

    [Fact]
    public void A_big_win_that_a_developer_keeps_asking_for_leaves_the_mini_slots_alone()
    {
        EnterAndWait("1051");
        PressSpin(Array.Find(Sheet1051.Sheet.Scenarios, row => row.Name == Sheet1051.AllMiniSlots)!.Id);
        // The key is set after the spin has been pressed, so it is in force while the mini slots
        // play. The series must still reach IDLE, with the coins in agreement.
        CheatInfo.cheatkey = Array.Find(Sheet1051.Sheet.Scenarios, row => Scenario.Wins.ContainsKey(row.Name))!.Id;
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.IDLE, 900));
        CheckCoins();
    }

    [Fact]
    public void A_mini_slots_jackpot_leaves_the_plates_of_the_base_reels_alone()
    {
        EnterAndWait("1051");
        PressSpin(Array.Find(Sheet1051.Sheet.Scenarios, row => row.Name == Sheet1051.AllMiniSlots)!.Id);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.HIT_JACKPOT, 200));
        // The state has only just begun; the short run gives a wrong change of the plates or
        // lights time to show.
        Host.Run(0.2);
        // The machine has more than one JackpotHUD, and inactive ones are searched too. The one
        // over the mini slots is ruled out, which leaves the ladder of the base reels.
        JackpotHUD ladder = Machine.GetComponentsInChildren<JackpotHUD>(true).First(plates => plates != Lodge.topDiaJackpotHUD);
        Assert.Equal(Machine.Info.finalJackpotCoins, ladder.jackpotItemList.Select(plate => plate.coins));
        Assert.DoesNotContain(Machine.GetComponentInChildren<JackpotLights>(true)!.lights, light => light.ActiveSelf);
    }

    [Fact]
    public void A_mini_slots_jackpot_never_falls_before_it_is_won()
    {
        EnterAndWait("1051");
        // The plates are to be read after the machine has stood for a minute, not fresh from
        // entry.
        Host.Run(60);
        PressSpin(Array.Find(Sheet1051.Sheet.Scenarios, row => row.Name == Sheet1051.AllMiniSlots)!.Id);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.RESULT_START, 60));
        // The number on show may be below the plate's coins, since it can still be counting, but
        // it must not be above them or fall to zero.
        Assert.All(Lodge.topDiaJackpotHUD.jackpotItemList, plate => Assert.InRange(plate.text.GetNumber(), 1, plate.coins));
    }

    [Fact]
    public void Diamonds_that_have_been_spent_stay_so_while_scatters_celebrate()
    {
        EnterAndWait("1051");
        PressSpin(Array.Find(Sheet1051.Sheet.Scenarios, row => row.Name == Sheet1051.MiniSlotsAndScatters)!.Id);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SCATTER, 200));
        // The run goes past the delay of the scatter hit. The state is checked again afterwards,
        // because the diamonds are to be seen while the scatters still celebrate.
        Host.Run(Lodge.scatterHitDelayTime + 1.5);
        Assert.Equal(SlotMachineState.SCATTER, Machine.CurrentState);
        Symbol[] diamonds = [.. Machine.reelGroup.ListShown().Where(symbol => symbol.isExtra)];
        // Assert.All passes on an empty list, so there must be diamonds to look at.
        Assert.NotEmpty(diamonds);
        Assert.All(diamonds, diamond => Assert.Equal(SymbolVisualType.Etc1, diamond.currentVisual.visualType));
    }

    [Fact]
    public void The_gauge_survives_a_restart_and_its_lock_asks_for_the_bet_that_opens_it()
    {
        EnterAndWait("1051");
        // The free spins have to be won at the bet that opens the gauge, so that they light its
        // first lamp. The lowest bet then locks the gauge, and the restart is made in that
        // condition.
        BetAndWait(BetTable.Amounts[Sheet1051.UnlockBet]);
        Spin(Array.Find(Sheet1051.Sheet.Scenarios, row => row.Name == Scenario.FreeSpins)!.Id, 900);
        BetAndWait(BetTable.Lowest);
        Assert.True(Lodge.superBonusLockView.ActiveSelf);

        StartAnew();
        EnterAndWait("1051");
        Assert.True(Lodge.superBonusLockView.ActiveSelf);
        Lodge.ChangeTotalBetForUnlock();
        Host.Run(2);
        Assert.Equal(BetTable.Amounts[Sheet1051.UnlockBet], Machine.GetCurrentTotalBet());
        Assert.False(Lodge.superBonusLockView.ActiveSelf);
        // One lamp is lit for the one win of free spins, which shows that neither the lock nor the
        // restart has cleared the gauge.
        Assert.Single(Lodge.superBonusGage.Children, light => light.SceneObject.ActiveSelf);
    }

    void BetAndWait(long bet)
    {
        // Nothing is asserted here about the bet being taken; callers look at the lock or the bet
        // themselves.
        Machine.DispatchTotalBetRequest(bet);
        Host.Run(2);
    }
}
