/*
 * Covers the growing sea, the bubble pick and the sticky chests of the 1013 machine. One test
 * plays the outcome model directly with a seeded Dice; the others drive the machine itself. These
 * start a scenario by its number, wait with a time limit for a state or a popup, and then compare
 * what is shown with the record of the spin.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Server.Data;
using Pelmora.Server.Machines;
using SlotGame.Machine;
using SlotGame.Machine.S1013;
using SlotGame.UI;

public sealed class Machine1013Tests : GamePlayTest
{
    const int Chests = 1, Grand = 5, Mini = 8;

    SlotMachine1013 Garden => (SlotMachine1013)Machine;

    [Fact]
    public void The_sea_grows_level_by_level_and_goes_on_paying_at_the_top()
    {
        Outcomes1013 outcomes = new(Sheet1013.Sheet);
        MachineState state = outcomes.NewState(BetTable.Amounts[Sheet1013.OpenBet]);
        Dice dice = new(1);
        List<long> levels = [];
        // Rounds without a pick pay are played but leave no entry, so the list holds the level at
        // each of thirteen picks.
        while (levels.Count < 13)
        {
            Round round = new(state, dice);
            outcomes.Play(round);
            if (round.Pays.Exists(pay => pay.feature == Sheet1013.PickPay))
                levels.Add(Sheet1013.SeaLevel.In(round.Record.extras));
        }
        // The level rises by one with each pick and then stays at 12, while the last two picks are
        // still paid.
        Assert.Equal([2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 12, 12], levels);
    }

    /// <summary>
    /// The strides 1, 5 and 11 share no factor with 12, so i * stride % 12 reaches each bubble
    /// exactly once. Stride 5 goes 0, 5, 10, 3, 8 and so on.
    /// </summary>
    [Theory, InlineData(Grand, 1), InlineData(Mini, 5), InlineData(Mini, 11)]
    public void The_pick_ends_on_the_paid_jackpot_whatever_is_popped_and_the_sea_outlasts_a_restart(int scenario, int stride)
    {
        EnterAndWait("1013");
        Machine.DispatchTotalBetRequest(BetTable.Amounts[Sheet1013.OpenBet]);
        Host.Run(1);
        TakeHandsOff();
        PressSpin(scenario);
        PickBonus1013 pick = Garden.pickBonus;
        Assert.True(Host.RunUntil(() => pick.topPick.ActiveInHierarchy, 60));
        for (int i = 0; i < 12; i++)
            pick.bubbleButtonList[i * stride % 12].clicked.Invoke();
        // Just one kind may have been found three times, and its number is the distance of the
        // scenario from Grand: 5 gives kind 0 and 8 gives kind 3.
        Assert.Equal(scenario - Grand, Assert.Single(pick.ShownKinds.Where(kind => kind >= 0).CountBy(kind => kind), count => count.Value == 3).Key);
        Assert.True(Host.RunUntil(() => pick.resultRoot.ActiveInHierarchy, 20));
        // Kinds below zero are not left out here as they are above: once the result is up, each
        // value found must occur exactly three times.
        Assert.All(pick.ShownKinds.CountBy(kind => kind), count => Assert.Equal(3, count.Value));
        Assert.Equal(Machine.Info.SpinResult.WinCoinsFeature, pick.resultCoinText.GetNumber());
        pick.Collect();
        WaitForPlayer();
        CheckCoins();

        StartAnew();
        EnterAndWait("1013");
        // The one pick before the restart took the sea to level 2, so two fish are expected.
        Assert.Equal(2, Garden.mySea.levelInfoList.Count(level => level.fish!.ActiveSelf));
        Garden.seaHUD.OpenDetail();
        Assert.Equal(3, Garden.seaHUD.detail.listView.GetCount());
    }

    [Fact]
    public void Exactly_the_chests_of_the_record_stick()
    {
        EnterAndWait("1013");
        PressSpin(Chests);
        foreach (string state in (string[])[SlotMachine1013.BONUS_START, SlotMachine1013.BONUS_RESULT])
        {
            Assert.True(Host.RunUntil(() => Machine.CurrentState == state, 60));
            Assert.Equal(Machine.Info.GetSyms(), ScreenPays.Read(Machine));
            // Compares cell by cell, so a chest that fails to stick and another symbol that sticks
            // are both caught.
            Assert.Equal(Machine.Info.GetSyms()!.Select(id => id == Sheet1013.Chest), ReelCell.AllOf(Machine.reelGroup).Select(cell => cell.IsSticky));

            // Every win begins like this.
            Machine.reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
            Assert.All(ReelCell.AllOf(Machine.reelGroup).Where(cell => cell.IsSticky), cell =>
                Assert.True(cell.Shown.FindVisualGroup(SymbolVisualType.Etc2)!.GetElement(1)!.RootObject!.ActiveSelf));
        }
    }
}
