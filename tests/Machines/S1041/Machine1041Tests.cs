/*
 * Tests machine 1041's collection racks, golden reels and stars against the server's extras, over
 * many spins, bet changes and restarts. The HUD is read through the views of collectionHUD, and
 * ListGolden asks the reels themselves whether their golden wild is shown. Describe joins all of
 * this into one string, so that whole states can be compared at once.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using SlotGame.DeveloperTools;
using SlotGame.Machine;
using SlotGame.Machine.S1041;

public sealed class Machine1041Tests : GamePlayTest
{
    const int GoldenReel = 1, FreeSpins = 2, SuperFreeSpins = 3;

    SlotMachine1041 Own => (SlotMachine1041)Machine;

    [Fact]
    public void Racks_and_golden_reels_follow_the_server_and_the_screen_shows_what_is_paid()
    {
        EnterAndWait("1041");
        int goldenSpins = 0;
        for (int spin = 0; spin < 40; spin++)
        {
            // The first spin and the 21st are scripted, so that golden reels and super free spins
            // surely occur among the 40. The long wait leaves room for the free spins.
            Spin(spin == 0 ? GoldenReel : spin == 20 ? SuperFreeSpins : -1, 900);
            Host.Run(1.5);
            long[] extras = [.. Machine.Info.extras];
            int[] grid = Machine.Info.GetSyms()!;
            Assert.Equal(Sheet1041.Bars.AllIn(extras), Own.collectionHUD.GetCurrentCollectionViewList().Select(view => (long)view.GetGoldbarActiveCount()));
            Assert.Equal(Sheet1041.SpinsLeft.AllIn(extras), Own.collectionHUD.GetCurrentCollectionViewList().Select(view => (long)view.counter.GetInt("count")));
            Assert.Equal(Sheet1041.Stars.In(extras), Own.superBonusHUD.GetCount());
            // The grid begins with its top row, one id a reel, and an id from GoldenHat up there
            // means that the whole reel is golden.
            Assert.Equal(grid.Take(Sheet1041.Reels).Select(id => id >= Sheet1041.GoldenHat), ListGolden());
            ScreenPays.Check(Machine, Sheet1041.Sheet, Sheet1041.OnLine);
            goldenSpins += ListGolden().Contains(true) ? 1 : 0;
        }
        Assert.True(goldenSpins >= Sheet1041.GoldenSpins);
        CheckCoins();
    }

    [Fact]
    public void A_bar_that_a_quick_spin_has_left_out_is_lit_later()
    {
        EnterAndWait("1041");
        long[] Bars() => Sheet1041.Bars.AllIn(Machine.Info.extras);
        int reel = -1;
        for (int spin = 0; spin < 50 && reel < 0; spin++)
        {
            Spin();
            // Looks for a rack that is neither empty nor full. FindIndex gives -1 when there is
            // none, which keeps the loop spinning.
            reel = Array.FindIndex(Bars(), bars => bars is > 0 and < Sheet1041.FullBars);
        }
        Assert.InRange(reel, 0, Sheet1041.Reels - 1);
        Host.Run(1.5);
        // Puts out one bar by hand, so the view falls behind the server's count and the next spin
        // has to make up for it.
        Own.collectionHUD.GetView(reel).SetGoldbarActive(0, false, false, false);
        Spin();
        Host.Run(1.5);
        Assert.Equal(Bars(), Own.collectionHUD.GetCurrentCollectionViewList().Select(view => (long)view.GetGoldbarActiveCount()));
    }

    [Fact]
    public void What_a_bet_has_collected_comes_back_with_that_bet_and_after_a_restart()
    {
        EnterAndWait("1041");
        string empty = Describe();
        Spin(FreeSpins, 900);
        Spin(GoldenReel);
        Spin();
        Host.Run(2);
        string collected = Describe();
        // A golden reel must be part of the collected state, or its return could not be tested.
        Assert.Contains(true, ListGolden());
        long bet = Machine.GetCurrentTotalBet();

        ChangeBet(Machine.GetNextTotalBet());
        // The other bet has a collection of its own, still empty. Going back must bring the first
        // one up again without a spin.
        Assert.Equal(empty, Describe());
        Assert.DoesNotContain(Machine.ReelGroup.ListShown(), symbol => int.Parse(symbol.id) >= Sheet1041.GoldenHat);
        ChangeBet(bet);
        Assert.Equal(collected, Describe());

        StartAnew();
        EnterAndWait("1041");
        Assert.Equal(collected, Describe());
    }

    [Fact]
    public void A_reel_that_turns_golden_on_a_losing_auto_spin_shows_all_its_spins_before_the_first_is_used()
    {
        // The forced symbols are set before entering, because the auto spins begin on entry. They
        // are cleared once the first result starts, so that the later spins are not forced too.
        CheatInfo.symbols = [Sheet1041.ThreeBars, 2, 1, 1, 1, 7, 8, 1, 1, 1, 9, 3, 1, 1, 1];
        Enter("1041", autoSpinCount: 10);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.RESULT_START, 60));
        CheatInfo.symbols = null;
        Assert.Equal(0, Machine.Info.TotalWinCoins);
        List<int> shown = [Sheet1041.NotGolden];
        Assert.True(Host.RunUntil(() => Follow() && Machine.CurrentState == SlotMachineState.SPIN_END, 60));
        // The counter must be seen at 3 before the next spin uses one up. Going straight from not
        // golden to 2 would fail.
        Assert.Equal([Sheet1041.NotGolden, 3, 2], shown);

        // Returns true at every call, so the state alone decides when the wait ends. It stands
        // first in the condition so that it runs at each check.
        bool Follow()
        {
            int count = Own.collectionHUD.GetView(0).counter.GetInt("count");
            if (count != shown[^1])
                shown.Add(count);
            return true;
        }
    }

    protected override void Prepare(Server.Players.Player newcomer) => Pelmora.Server.Players.Progress.Raise(newcomer, Sheet1041.Sheet.UnlockLevel);

    void ChangeBet(long bet)
    {
        Machine.DispatchTotalBetRequest(bet);
        Assert.True(Host.RunUntil(() => Machine.GetCurrentTotalBet() == bet));
        Host.Run(1);
    }

    bool[] ListGolden() => [.. Machine.ReelGroup.reelInfoList.Select(info => info.reel.GetComponentInChildren<GoldenWild1041>()!.IsShow)];

    /// <summary>
    /// With one reel's three bars, a counter of 3 and gold showing, its part reads "3 3 True".
    /// </summary>
    string Describe() => $"{Own.superBonusHUD.GetCount()} stars, " + string.Join(", ", Own.collectionHUD.GetCurrentCollectionViewList()
        .Zip(ListGolden(), (view, isGolden) => $"{view.GetGoldbarActiveCount()} {view.counter.GetInt("count")} {isGolden}"));
}
