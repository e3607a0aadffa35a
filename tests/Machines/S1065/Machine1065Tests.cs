/*
 * Checks the wishes, pick boards and free-spin windows of machine 1065, above all when the player
 * leaves in the middle and comes back. Each test forces a scenario through IdOf and runs until a
 * given state is reached. Those about returning then call StartAnew and enter again, so that what
 * they see has to be restored for the player. The rest compare the boards and windows with the
 * results held by the machine.
 */
namespace Pelmora.Tests;

using Keltro.Game;
using Pelmora.Contract;
using SlotGame.Machine;
using SlotGame.Machine.S1065;

public sealed class Machine1065Tests : GamePlayTest
{
    SlotMachine1065 Genie => (SlotMachine1065)Machine;

    [Theory, InlineData(SlotMachine1065.SUPER_PICK_GAME_STATE), InlineData(SlotMachine1065.JACKPOT_PICK_GAME_STATE)]
    public void A_pick_that_is_left_in_the_middle_pays_its_jackpot_once(string state)
    {
        EnterAndWait("1065");
        long before = AskForCoins(), bet = Machine.GetCurrentTotalBet();
        PressSpin(IdOf(Sheet1065.Wishes[^1]));
        Assert.True(Host.RunUntil(() => Machine.CurrentState == state, 120));
        long lines = Machine.Info.TotalWinCoins;
        // The jackpots are copied before the payment, as their amounts may change once one is won.
        long[] jackpots = [.. Machine.Info.jackpotCoins];

        for (int restart = 0; restart < 2; restart++)
        {
            StartAnew();
            EnterAndWait("1065");
            // Taking the bet and line wins out of the balance leaves the jackpot: from 1,000, with
            // a bet of 100, lines of 50 and a jackpot of 500, the player has 1,450, and 1,450 -
            // 1,000 + 100 - 50 = 500. The second restart would show 1,000 if it were paid again.
            Assert.Contains(AskForCoins() - before + bet - lines, jackpots);
        }
    }

    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void The_boards_end_on_what_the_server_has_decided(int wish)
    {
        EnterAndWait("1065");
        PressSpin(IdOf(Sheet1065.Wishes[wish]));
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachine1065.JACKPOT_PICK_GAME_STATE, 120));
        // Pick indexes count from 1, so wish 0 is won by the tiles with index 1.
        Assert.Equal([wish + 1], ListWinners(Genie.superPick));
        Assert.True(Host.RunUntil(() => SlotGame.Popup.PopupSystem.Instance.Count > 0, 120));
        // A jackpot index of 0 means that there is none, so a round without a double jackpot
        // expects a single winner.
        Assert.Equal(new[] { Genie.GetJackpotIndex(), Genie.GetDoubleJackpotIndex() }.Where(jackpot => jackpot > 0).Order(), ListWinners(Genie.jackpotPick));

        static IEnumerable<int> ListWinners(Pick1065 board)
        {
            // Each kind must lie on the board exactly three times, whether it wins or not.
            Assert.All(board.pickSymbolList.CountBy(tile => tile.GetPickIndex()), kind => Assert.Equal(3, kind.Value));
            return board.pickSymbolList.Where(tile => tile.ani.State == "Hit").Select(tile => tile.GetPickIndex()).Distinct().Order();
        }
    }

    [Fact]
    public void All_four_windows_stop_on_their_grids_and_open_as_the_server_counts()
    {
        EnterAndWait("1065");
        int mostWindows = 0, barTotal = 0;
        Machine.OnChangeFreespins.Add(count => barTotal = count.total);
        Machine.OnStateEnd.Add(state =>
        {
            // Results with a single enabled group are passed over; only those with several windows
            // have grids to compare.
            if (state != SlotMachineState.RESULT_START || Machine.MachineGroup.EnabledCount == 1)
                return;
            foreach ((int index, MultiReelFeatureItem1065 window) in Genie.multiReel.multiReelItemList.Index())
                Assert.Equal(Machine.Info.GetSymsAt(index)!.Select(id => $"{id}"), window.reelGroup.ListShown().Select(symbol => symbol.id));
            Assert.Equal(Machine.Info.FreespinTotalCount, barTotal);
            mostWindows = Genie.GetUnlockReelNum();
            // Thresholds count from the first window that is still closed: with one window open,
            // the next needs entry 0. With all open there is no further entry to read.
            if (mostWindows < Sheet1065.Windows)
                Assert.Equal(Genie.GetUnlockNeedNumList()[mostWindows - 1], Genie.multiReel.GetNextUnlockNeedNum());
        });
        Spin(IdOf("four windows"), 1200);
        Assert.Equal(Sheet1065.Windows, mostWindows);
        CheckCoins();
    }

    [Fact]
    public void Windows_keep_their_last_grids_for_who_has_come_back_to_them()
    {
        EnterAndWait("1065");
        PressSpin(IdOf(Scenario.FreeSpins));
        // The player leaves as the first free spin stops, so the windows already hold a grid that
        // must be there on return.
        Assert.True(Host.RunUntil(() => Machine is { CurrentReelMode: ReelMode.Free, CurrentState: SlotMachineState.SPIN_STOP }, 120));
        StartAnew();
        Enter("1065");
        Assert.True(Host.RunUntil(() => Machine is { CurrentState: SlotMachineState.FREESPIN_END }, 400));
        ReelGroup window = Genie.multiReel.multiReelItemList[0].reelGroup;
        string[] landed = [.. window.ListShown().Select(symbol => symbol.id)];
        // The landed grid is compared at every check until the free reels are hidden, so even a
        // brief change on the way out fails.
        Assert.True(Host.RunUntil(() =>
        {
            if (Genie.freeReel.ActiveInHierarchy)
                Assert.Equal(landed, window.ListShown().Select(symbol => symbol.id));
            return !Genie.freeReel.ActiveInHierarchy;
        }, 60));
    }

    [Fact]
    public void Who_comes_back_to_the_wheel_has_no_banners_before_it()
    {
        EnterAndWait("1065");
        PressSpin(IdOf(Scenario.FreeSpins));
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.FREESPIN_START, 120));
        StartAnew();
        Enter("1065");
        TakeHandsOff();
        // After the restart there may be no machine yet, so this is tested before its wheel is
        // asked for.
        Assert.True(Host.RunUntil(() => Machine is not null && Genie.freeWheel.spinButton.Interactable, 60));
        // A little more time is given, so that a banner about to slide in would have left its
        // hidden position by now.
        Host.Run(1);
        GameBannerUI banners = UI.GetComponentInChildren<GameBannerUI>(true)!;
        Assert.Equal(banners.hidePosX, banners.root.LocalPosition.X);
    }

    static int IdOf(string scenario) => Array.Find(Sheet1065.Sheet.Scenarios, row => row.Name == scenario)!.Id;
}
