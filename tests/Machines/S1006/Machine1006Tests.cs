/*
 * Follows scenario 1 into its respin, where the middle reel stands still with its seven lit, and
 * on to the end of the round. The first test then checks that the reel turns again, the second
 * that the bar still shows the win of the first spin.
 */
namespace Pelmora.Tests;

using SlotGame.Machine;

public sealed class Machine1006Tests : GamePlayTest
{
    [Fact]
    public void The_seven_stays_lit_on_a_standing_reel_for_its_respin_only()
    {
        EnterAndWait("1006");
        BaseReel middle = Machine.ReelGroup.GetReel(1)!;
        PressSpin(1);
        // At SPIN_STOP of the last respin the other reels are in play, which is when a held reel
        // can be told from a turning one.
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_STOP && Machine.Info.IsRespinEnd, 30));
        Assert.False(middle.IsBusy);
        Assert.Equal(("7", SymbolVisualType.Hit), (middle.GetMainSymbol(1).id, middle.GetMainSymbol(1).currentVisual.visualType));
        WaitForPlayer();
        Assert.Equal(Machine.Info.SpinResult.GetData()!.syms, ScreenPays.Read(Machine));
        PressSpin(6);
        Assert.True(Host.RunUntil(() => middle.IsBusy, 5));
    }

    [Fact]
    public void The_bar_keeps_the_win_of_the_whole_round_when_the_respin_wins_nothing()
    {
        EnterAndWait("1006");
        // Only a round whose first spin wins and whose respin doesn't will do. Others are passed
        // over, and sixty without a fitting one fail the test.
        for (int round = 0; round < 60; round++)
        {
            PressSpin(1);
            Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_START && Machine.Info.IsRespin, 60));
            // Read before the respin has its result, so this is the win of the first spin alone.
            long first = Machine.Info.TotalWinCoins;
            WaitForPlayer();
            if (first == 0 || Machine.Info.SpinResult.WinCoinsTotal > 0)
                continue;
            Assert.Equal(first, Bar.GetTotalWinCoins());
            CheckCoins();
            return;
        }
        Assert.Fail("No round won with its first spin alone");
    }
}
