namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine.S1062;
using SlotGame.Popup;

public sealed class FeatureSumTests : GamePlayTest
{
    /// <summary>It has grown coin by coin already, or the big win counts it.</summary>
    [Theory]
    [InlineData(1048, Sheet1048.LinkJackpots)]
    [InlineData(1049, "mega bonus")]
    [InlineData(1051, Sheet1051.AllMiniSlots)]
    [InlineData(1052, Scenario.FullLink)]
    [InlineData(1061, Scenario.FullLink)]
    [InlineData(1062, Sheet1062.FullCollect)]
    public void The_sum_of_a_feature_stands_on_its_board_at_once_before_a_big_win(int machine, string scenario)
    {
        ScenarioSheet row = Array.Find(MachineSheets.Find(machine)!.Scenarios, row => row.Name == scenario)!;
        EnterAndWait($"{machine}");
        if (row.LowestBet > 0)
        {
            long bet = Machine.Info.GetTotalBet(row.LowestBet);
            Bar.OnTotalBetChange.Invoke(bet);
            Assert.True(Host.RunUntil(() => Machine.Info.CurrentTotalBet == bet, 5));
            WaitForPlayer();
        }
        if (row.PaidSpins > 1)
            Spin(row.Id);

        Text? sum = null;
        long celebrated = 0;
        PopupSystem.Instance.onPopupOpen += popup => sum ??= (popup as ResultWinPopup)?.coinsText ?? (popup as MiniGameEndPopup1062)?.totalWin;
        Machine.OnBigWinOpened.Add(win => celebrated = win.coins);
        PressSpin(row.PaidSpins == 1 ? row.Id : -1);
        Assert.True(Host.RunUntil(() => sum is not null, 1200));
        Host.Run(0.3);
        string shown = sum!.Content;
        celebrated = 0;
        Assert.True(Host.RunUntil(() => celebrated > 0, 60));
        Assert.Equal(celebrated.ToComma(), shown);
    }
}
