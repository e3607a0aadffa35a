/*
 * Plays a free-game scenario on machine 1060 to its end. It checks that no popup is open when the
 * big win opens in FREESPIN_END, and that the bar agrees with the last payment.
 */
namespace Pelmora.Tests;

using SlotGame.Machine;
using SlotGame.Popup;

public sealed class Machine1060Tests : GamePlayTest
{
    [Fact]
    public void The_sum_of_all_free_games_leaves_its_board_before_the_big_win_and_the_bar_after_the_pay()
    {
        const int FreeGames = 1;
        EnterAndWait("1060");
        List<int> popups = [];
        Machine.OnBigWinOpened.Add(_ =>
        {
            if (Machine.CurrentState == SlotMachineState.FREESPIN_END)
                popups.Add(PopupSystem.Instance.Count);
        });
        (long Paid, long OnBar) last = default;
        // Each payment overwrites the one before, so what is compared is the bar as it stood
        // inside the callback of the final payment.
        Machine.OnEarnCoins.Add(coins => last = (coins, Bar.GetTotalWinCoins()));
        Spin(FreeGames, 600);
        Assert.Equal([0], popups);
        Assert.Equal(last.Paid, last.OnBar);
        CheckCoins();
    }
}
