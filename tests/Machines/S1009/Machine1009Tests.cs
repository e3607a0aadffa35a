/*
 * Checks the wilds that dolphins leave on machine 1009: in the record against the screen, in the
 * anticipation of a third dolphin, and in the trial panel. The base class gets the machine's sheet
 * and plays the scenarios, and CheckScreen adds the wilds to its comparison.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using SlotGame.Machine;
using SlotGame.Machine.S1009;

public sealed class Machine1009Tests() : ChangingSymbolsTest(Sheet1009.Sheet)
{
    [Fact]
    public void Dolphins_leave_wilds_on_exactly_the_cells_that_are_paid_as_such()
    {
        EnterOwn();
        List<long[]> extras = PlayAndReadScreens(1, 1, 2, 3, 1, 3);
        Assert.Contains(extras, spin => spin is [> 0]);
        // One spin with a single extra and a last one with more than two make sure that both cases
        // of CheckScreen have come up.
        Assert.True(extras[^1].Length > 2);
    }

    [Fact]
    public void With_two_dolphins_waiting_the_player_is_teased_with_the_third()
    {
        EnterOwn();
        bool isTeased = false;
        int waiting = 0;
        List<bool> hopes = [];
        ((SlotMachine1009)Machine).reelEffect.onReelEffecAppear.Add(e => isTeased |= e.presetIndex == SlotMachine1009.FreePreset);
        // The waiting dolphins are counted as the reels start, when the flag is lowered too. At
        // the end of the spin the flag is noted only if exactly one dolphin was missing.
        Machine.OnStateChange.Add(state =>
        {
            if (state == SlotMachineState.SPIN_UPDATE)
            {
                waiting = ReelCell.AllOf(Machine.reelGroup).Count(cell => cell.IsSticky);
                isTeased = false;
            }
            if (state == SlotMachineState.SPIN_END && waiting == Sheet1009.Pod - 1)
                hopes.Add(isTeased);
        });
        // Whether two dolphins wait is left to chance, so games are played until three such spins
        // are found, thirty at most.
        for (int game = 0; game < 30 && hopes.Count < 3; game++)
            Spin(3, 900);
        Assert.InRange(hopes.Count, 3, int.MaxValue);
        Assert.DoesNotContain(false, hopes);
    }

    [Fact]
    public void The_trial_panel_replays_leaps_and_takes_their_wilds_back()
    {
        EnterOwn();
        DolphinJumpSettings settings = ((SlotMachine1009)Machine).dolphinJumpSettings;
        settings.Jump(1);
        Host.Run(6);
        Assert.InRange(ScreenPays.Read(Machine).Count(id => id == Sheet1009.Wild), 5, 15);
        // Reset must take back what Jump left, until no wild is read from the screen.
        settings.Reset();
        Assert.DoesNotContain(Sheet1009.Wild, ScreenPays.Read(Machine));
    }

    protected override void CheckScreen()
    {
        base.CheckScreen();
        // Fewer than two extras mean no changed cells. Otherwise each is a mask of cells, and they
        // are merged: 3 and 6 give 7, so a cell in both is counted once.
        long wilds = Machine.Info.extras.Count < 2 ? 0 : Machine.Info.extras.Aggregate((all, mask) => all | mask);
        Assert.Equal(Pelmora.Server.Machines.Grid.With(Machine.Info.GetSyms()!, wilds, Sheet1009.Wild), ScreenPays.Read(Machine));
    }
}
