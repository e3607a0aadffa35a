/*
 * Plants a known sum when the free spins end, then follows it: the board must show it in full
 * shortly after opening, and no popup may be open when the big win begins. The callbacks are added
 * before the spin is pressed, so neither moment is missed.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Popup;

public sealed class FreeSpinsSumTests : GamePlayTest
{
    /// <summary>Some machines celebrate it right after the board, others when their reels are back.</summary>
    [Theory]
    [InlineData(1004)]
    [InlineData(1041)]
    [InlineData(1042)]
    [InlineData(1047)]
    [InlineData(1049, Sheet1049.GreenSpins)]
    [InlineData(1059)]
    public void The_board_shows_at_once_what_a_big_win_will_count_and_is_gone_before_it(int machine, string scenario = Scenario.FreeSpins)
    {
        const long Sum = 123_456_789_000;
        EnterAndWait($"{machine}");
        Machine.OnStateChange.Add(state =>
        {
            // Replaces whatever the spins have really won, so the expected text doesn't depend on
            // luck.
            if (state == SlotMachineState.FREESPIN_END)
                Machine.Info.TotalWinCoins = Sum;
        });
        ResultWinPopup? board = null;
        PopupSystem.Instance.onPopupOpen += popup => board ??= popup as ResultWinPopup;
        PressSpin(Array.Find(MachineSheets.Find(machine)!.Scenarios, row => row.Name == scenario)!.Id);
        Assert.True(Host.RunUntil(() => board is not null, 1200));
        Host.Run(0.3);
        Assert.Equal(Sum.ToComma(), board!.coinsText.Content);
        int? popupsBefore = null;
        Machine.OnBigWinOpened.Add(_ => popupsBefore = PopupSystem.Instance.Count);
        // If no big win opens within 60 seconds the count stays null, and the comparison with 0
        // below fails.
        Host.RunUntil(() => popupsBefore is not null, 60);
        Assert.Equal(0, popupsBefore);
    }
}
